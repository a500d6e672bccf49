using static Tessary.Battle.Unit.BattleUnit;

namespace Tessary.Battle.Log;

/// <summary>A party with its summon gauge and its units.</summary>
public sealed class BattlePartySave
{
    public int smn;
    public List<BattleUnitSave> unts = [];

    static Dictionary<int, UnitInfo> Deck => DataManager.Instance.BattleSetupInfo!.UserInfo[0].UserUnit.UnitInfoList;

    public static BattlePartySave Save(BaseBattleParty party) =>
        new() { smn = party.SummonPoint.Now, unts = party.UnitList.ConvertAll(BattleUnitSave.Save) };

    public bool LoadCheck() => unts.TrueForAll(unit => unit?.LoadCheck() == true);

    /// <summary>Lets the set-up make the non-player characters that had joined, in their places.</summary>
    public void CheckForQuest()
    {
        foreach (var record in unts)
            if (record.Has(SaveFlg.IsNpc) && FindInDeck(record, out var key, out var info)) Deck[key] = info;
    }

    /// <summary>A unit that the player's party lacks is made anew; an enemy that isn't there stays away.</summary>
    public bool Load(BaseBattleParty party)
    {
        party.SummonPoint.Now = smn;
        foreach (var record in unts)
        {
            if (party.GetUnitByID(record.UniqueID, out var unit)
                || (party is PlayerParty { IsPlayer: true } players && FindInDeck(record, out var key, out var info)
                    && party.GetUnitByID(players.AddPlayerUnit(key, info), out unit)))
                unit.Restore(record);
        }
        return true;
    }

    static bool FindInDeck(BattleUnitSave record, out int key, out UnitInfo info)
    {
        var isNpc = record.Has(SaveFlg.IsNpc);
        key = isNpc ? BattleUtils.GetNpcKey(record.UnitID)
            : BattleUtils.GetUnitKey(record.UnitID, record.Has(SaveFlg.IsSupport));
        if (!Deck.TryGetValue(key, out info)) return false;
        if (isNpc)
        {
            info.Visible = record.Has(SaveFlg.IsExist);
            info.UnitIndex = record.DeckIndex;
        }
        return true;
    }
}

/// <summary>A unit. The unit writes up to <see cref="bas"/>, its status the rest.</summary>
public sealed class BattleUnitSave
{
    /// <summary>Place and facing; flags and counters; those it has exiled.</summary>
    public int[] loc = [], upar = [], exi = [];
    /// <summary>What its scripts keep for the wave, and for the quest.</summary>
    public BulletWorkSave[] bwk = [], bwkq = [];
    /// <summary>Who it is; its gauges; the points and stacks of its skills.</summary>
    public int[] bas = [], cur = [], sp = [], sps = [];
    public BuffSave[] bfs = [];
    public LogEditEquipSave[] eeq = [];
    /// <summary>The edits of the unit's passives, of its ark's, and of the battle.</summary>
    public BuffAddMulSave[]? uams, aams, bams;
    /// <summary>Its character types; the damage it has taken.</summary>
    public int[] ct = [], dhs = [];
    /// <summary>Its actions, and the same by skill type, with the types and their numbers in the next.</summary>
    public BattleActionRecordSave[] acs = [], asks = [];
    public int[] asis = [];

    public int UniqueID => bas[0];

    public int UnitID => bas[1];

    public int DeckIndex => bas.ElementAtOrDefault(4);

    public static BattleUnitSave Save(BattleUnit unit)
    {
        var record = new BattleUnitSave();
        unit.Save(record);
        unit.Status.Save(record);
        return record;
    }

    public bool Has(SaveFlg flag) => (upar[0] & (int)flag) != 0;

    public bool LoadCheck() => bas.Length > 3 && loc.Length > 3 && upar.Length > 9 && cur.Length > 10
        && Array.TrueForAll(bfs, buff => buff?.LoadCheck() == true);
}

/// <summary>How a side stood at the end of an arena battle, for a report that is yet to be sent.</summary>
public sealed class ArenaPartySave
{
    public int uid;
    public List<ArenaUnitSave> unts = [];

    public static ArenaPartySave Save(BaseBattleParty party, int userID) =>
        new() { uid = userID, unts = party.UnitList.ConvertAll(ArenaUnitSave.Save) };
}

public struct ArenaUnitSave
{
    public int[]? ints;

    public readonly bool IsAlive => (ints.At(0) & 1) != 0;

    public readonly int UnitDressID => ints.At(1);

    public readonly int NumKilled => ints.At(2);

    public static ArenaUnitSave Save(BattleUnit unit) =>
        new() { ints = [unit.IsAlive() ? 1 : 0, unit.Status.UnitDressID, unit.killCount] };
}
