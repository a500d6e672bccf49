using LuaNative;

namespace Tessary.Battle;

/// <summary>The skills that units cast and perform, and the damage that each has done.</summary>
public sealed class SkillsUnderWay
{
    /// <param name="TargetId">0 for none.</param>
    readonly record struct Entry(int UnitId, int TargetId, int Puid, BattleSkill Skill, bool IsCast, int Party);

    readonly List<Entry> entries = [];

    /// <summary>By play id.</summary>
    readonly Dictionary<int, int> damages = [];

    /// <summary>A skill's main action takes the place of its casting.</summary>
    public void Register(BattleUnit unit, BattleSkill skill, int puid, bool isCast)
    {
        if (puid == 0) return;
        var target = unit.TargetUnit != null ? unit.TargetUnit.GetUniqueID() : 0;
        var entry = new Entry(unit.GetUniqueID(), target, puid, skill, isCast, unit.Party.UserIndex);
        for (var i = 0; i < entries.Count && !isCast; i++)
        {
            if (entries[i] is not { IsCast: true } cast || cast.UnitId != entry.UnitId || cast.Skill.RUID != skill.RUID)
                continue;
            entries[i] = entry;
            return;
        }
        entries.Add(entry);
    }

    public void Unregister(BattleUnit unit, int puid)
    {
        for (var i = 0; i < entries.Count; i++)
        {
            if (entries[i].Puid != puid || entries[i].UnitId != unit.GetUniqueID()) continue;
            entries.RemoveAt(i);
            return;
        }
    }

    /// <summary>For scripts: a row for each skill that the party has under way.</summary>
    public void GetActiveSkills(Table table, int partyIndex, bool includeStandby)
    {
        foreach (var (uid, tid, _, skill, isCast, party) in entries)
            if (party == partyIndex && (includeStandby || !isCast))
                table.Add(table.GetValueList().Count + 1,
                    Table.Of(skill.SlotIndex + 1, skill.Mst.SkillType, skill.Index + 1, tid, uid, isCast));
    }

    public void AddDamage(int puid, int damage) => damages[puid] = GetDamage(puid) + damage;

    public int GetDamage(int puid) => damages.GetValueOrDefault(puid);

    public void ClearDamages() => damages.Clear();

    public void Clear() => entries.Clear();
}
