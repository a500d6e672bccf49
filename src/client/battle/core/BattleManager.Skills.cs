using LuaNative;

namespace Tessary.Battle;

/// <summary>Whose skill may begin, and which are under way.</summary>
public sealed partial class BattleManager
{
    /// <param name="tid">The id of its target; 0 for none.</param>
    readonly record struct UnitSkillEntry(int uid, int tid, int puid, BattleSkill skill, bool isStandby,
        int partyIndex);

    readonly List<UnitSkillEntry> unitSkillEntries = [];

    /// <summary>Those whose casting is done, in their turn.</summary>
    readonly List<BattleUnit> reserveSkillUnits = [];

    /// <summary>By play id.</summary>
    readonly Dictionary<int, int> SkillTotalDamages = [];

    /// <summary>The play that blocks all other actions; 0 for none.</summary>
    int disableActionPuid;

    BattleUnit? disableActionOwner;

    public void DisableAllAction(int puid, BattleUnit? owner) =>
        (disableActionPuid, disableActionOwner) = (puid, owner);

    public void EnableAllAction() => (disableActionPuid, disableActionOwner) = (0, null);

    void LiftBlockOf(int puid)
    {
        if (puid != 0 && puid == disableActionPuid) EnableAllAction();
    }

    public bool IsTimeStopOwner(BattleUnit unit) => unit == disableActionOwner;
    public bool IsDisabledSkill(int excludePuid) => disableActionPuid != 0 && disableActionPuid != excludePuid;
    public bool IsPlayTimeStopSkill() => PauseByTimeline || SpecialUseUnit != null || reserveSkillUnits.Count > 0;

    public void ReserveSkillMain(BattleUnit unit)
    {
        if (!reserveSkillUnits.Contains(unit)) reserveSkillUnits.Add(unit);
    }

    /// <summary>When it is the unit's turn, it leaves the queue.</summary>
    public bool CanPlaySkillMain(BattleUnit unit, int puid)
    {
        if (IsDisabledSkill(puid)) return false;
        // Nobody waits for a unit that has left the battle.
        reserveSkillUnits.RemoveAll(static waiting => waiting == null);
        return reserveSkillUnits.Count == 0 || (reserveSkillUnits[0] == unit && reserveSkillUnits.Remove(unit));
    }

    public void CancelSkillMain(BattleUnit unit)
    {
        reserveSkillUnits.Remove(unit);
        ReservedSpecialUnits.Remove(unit);
    }

    /// <summary>A skill's main action takes the place of its casting.</summary>
    public void RegisterUseSkill(BattleUnit unit, BattleSkill skill, int puid, bool isStandby)
    {
        if (puid == 0) return;
        var entry = new UnitSkillEntry(IdOf(unit), IdOf(unit.TargetUnit), puid, skill, isStandby, unit.Party.UserIndex);
        for (var i = 0; i < unitSkillEntries.Count && !isStandby; i++)
        {
            if (unitSkillEntries[i] is not { isStandby: true } cast || cast.uid != entry.uid
                || cast.skill.RUID != skill.RUID)
                continue;
            unitSkillEntries[i] = entry;
            return;
        }
        unitSkillEntries.Add(entry);
    }

    public void UnregisterUseSkill(BattleUnit unit, int puid, bool isStandby)
    {
        for (var i = 0; i < unitSkillEntries.Count; i++)
        {
            if (unitSkillEntries[i].puid != puid || unitSkillEntries[i].uid != IdOf(unit)) continue;
            unitSkillEntries.RemoveAt(i);
            return;
        }
    }

    /// <summary>For scripts: a row for each skill that the party has under way.</summary>
    public void GetActiveSkills(Table table, int partyIndex, bool includeStandby)
    {
        foreach (var (uid, tid, _, skill, isStandby, party) in unitSkillEntries)
            if (party == partyIndex && (includeStandby || !isStandby))
                table.Add(table.GetValueList().Count + 1,
                    Table.Of(skill.SlotIndex + 1, skill.Mst.SkillType, skill.Index + 1, tid, uid, isStandby));
    }

    public void AddSkillDamage(int puid, int damage, int targUID) =>
        SkillTotalDamages[puid] = GetSkillTotalDamageByPUID(puid) + damage;

    public int GetSkillTotalDamageByPUID(int puid) => SkillTotalDamages.GetValueOrDefault(puid);

    void ClearSkillDamages() => SkillTotalDamages.Clear();

    void ClearUseSkills() => unitSkillEntries.Clear();

    /// <summary>No skill of a wave holds up the next.</summary>
    void ClearSkills()
    {
        reserveSkillUnits.Clear();
        ClearSpecialQueue();
        ClearSkillDamages();
        ClearUseSkills();
        foreach (var puid in timeStopPuids.ToArray()) EndTimeStop(puid, null);
        if (SpecialUseUnit != null) CheckSpecial(SpecialUseUnit);
        (SpecialUseUnit, film, hitStopTime) = (null, null, 0);
        SetHitStop(false);
        EnableAllAction();
    }
}
