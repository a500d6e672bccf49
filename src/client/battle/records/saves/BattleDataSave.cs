/*
 * Copies the quest's running totals into plain int arrays for a save and puts them back.
 * BattleDataSave holds the overall numbers and two BattleInfoSave records, one for the running
 * wave and one for the total; Save fills them from the DataManager. Load goes the other way, and
 * LoadCheck runs the same reading on a new BattleDataInfo. Numbers are known by their place alone,
 * so the order in each Save must match that in its Load.
 */
namespace Tessary.Battle.Log;

/// <summary>What a quest has brought so far: booty, statistics, missions, and what its scripts remember.</summary>
public sealed class BattleDataSave
{
    const int Sides = 2;

    /// <summary>Time and booty.</summary>
    public int[] inf1 = [];
    /// <summary>Hits, damage, greatest damage and kills of both sides.</summary>
    public int[] inf2 = [];
    public int[] mis = [];
    /// <summary>The running wave, and all before it.</summary>
    public BattleInfoSave wbi = new(), tbi = new();
    public LuaTableUtil tbl = new();

    /// <summary>
    /// Empty when there is no mission manager, so both saving and loading then pass over the
    /// missions.
    /// </summary>
    static Span<QuestMissionInfo> Missions => CollectionsMarshal.AsSpan(QuestMissionManager.InstanceOrNull?.Missions);

    public void Save()
    {
        var data = DataManager.Instance.BattleDataInfo;
        inf1 =
        [
            BattleSave.Milliseconds(data.BattleTime), data.TotalGotZel, data.TotalOrigGotZel, data.TotalItemNormal,
            data.TotalItemRare, data.TotalUnitSoul, data.TotalBlueSoul, data.TotalRedSoul,
        ];
        // Two numbers from each array in turn, so places 4 and 5 are MaxDamages.
        inf2 = [.. ScoresOf(data).SelectMany(sides => sides)];
        wbi.Save(data.WaveBattleInfo);
        tbi.Save(data.TotalBattleInfo);
        mis = [.. Missions.ToArray().Select(mission => (int)mission.status)];
        // A new table, so that nothing of an earlier save stays behind when the scripts have none
        // now.
        tbl = new();
        if (data.GlobalParam is { IsValid: true } table) tbl.Save(table);
    }

    /// <summary>Into the quest that is being fought.</summary>
    public bool Load()
    {
        if (!Load(DataManager.Instance.BattleDataInfo)) return false;
        // Statuses are matched by place, and the shorter of the two lists sets the end.
        for (var i = 0; i < Math.Min(Missions.Length, mis.Length); i++) Missions[i].status = (MissionStatus)mis[i];
        return true;
    }

    /// <summary>Changes nothing in the game.</summary>
    public bool LoadCheck() => Load(new());

    /// <returns>False for a damaged record; one from before the first battle holds nothing, and is fine.</returns>
    public bool Load(BattleDataInfo data)
    {
        if (inf1 is []) return true;
        var scores = ScoresOf(data);
        // Eight scores are needed, but six numbers will do for the rest; a record without the last
        // two leaves the blue and red souls as they are in data.
        if (inf1.Length < 6 || inf2.Length < scores.Length * Sides) return false;
        data.BattleTime = inf1[0] * 0.001f;
        data.TotalGotZel = inf1[1];
        data.TotalOrigGotZel = inf1[2];
        data.TotalItemNormal = inf1[3];
        data.TotalItemRare = inf1[4];
        data.TotalUnitSoul = inf1[5];
        if (inf1.Length >= 8)
        {
            data.TotalBlueSoul = inf1[6];
            data.TotalRedSoul = inf1[7];
        }
        for (var i = 0; i < scores.Length; i++) inf2.AsSpan(i * Sides, Sides).CopyTo(scores[i]);
        data.GlobalParam = tbl.Load(LuaTableUtil.Root);
        return wbi.Load(data.WaveBattleInfo) && tbi.Load(data.TotalBattleInfo);
    }

    /// <summary>
    /// These are the arrays of data themselves, so Load writes straight through them.
    /// </summary>
    static int[][] ScoresOf(BattleDataInfo data) => [data.TotalHits, data.TotalDamages, data.MaxDamages, data.NumKills];
}

/// <summary>Numbers in a row; of a dictionary, keys and values in turn.</summary>
public struct IntArraySave
{
    public int[]? p;
}

/// <summary>The statistics of one wave or of several.</summary>
public sealed class BattleInfoSave
{
    public int[] inf1 = [];
    public IntArraySave[] inf2 = [];
    /// <summary>Monsters knocked down.</summary>
    public IntArraySave[] kdm = [];
    /// <summary>Monsters met, treasures, unit souls, thefts and spirits.</summary>
    public int[] ecm = [], drt = [], uso = [], stf = [], spr = [];

    public void Save(BattleInfo info)
    {
        inf1 = [.. info.Counter];
        // A map of 7 to 2 and 9 to 1 becomes 7, 2, 9, 1.
        inf2 = Array.ConvertAll(MapsOf(info), map =>
            new IntArraySave { p = [.. map.SelectMany(pair => (int[])[pair.Key, pair.Value])] });
        kdm = [.. info.KnockDownMonsterIds.Select(
            monster => new IntArraySave { p = [monster.MonsterId, monster.Count] })];
        ecm = [.. info.EncountMonsterIds];
        stf = [.. info.StoleFlag];
        drt = SaveDropTreasurInfo(info.DropTreasureInfos);
        uso = SaveDropTreasurInfo(info.UnitSoulInfos);
        spr = [.. info.CapturedSpirits.Select(spirit => (int)spirit)];
    }

    public bool Load(BattleInfo info)
    {
        // Comes first, because the maps and knock-down counts below are added to rather than
        // replaced.
        info.Init();
        var maps = MapsOf(info);
        // Fewer counters than info has are fine, more are refused; so is a record with fewer maps
        // than MapsOf lists.
        if (inf2.Length < maps.Length || !inf1.AsSpan().TryCopyTo(info.Counter)) return false;
        // An odd number at the end of a row has no partner and is skipped.
        foreach (var (map, saved) in maps.Zip(inf2))
        foreach (var pair in (saved.p ?? []).Chunk(2))
            if (pair is [var key, var value]) map[key] = value;
        foreach (var monster in kdm)
            if (monster.p is [var id, var count]) info.AddKnockDownMonsterId(id, count);
        info.EncountMonsterIds = [.. ecm];
        info.StoleFlag = [.. stf];
        info.DropTreasureInfos = LoadDropTreasurInfo(drt);
        info.UnitSoulInfos = LoadDropTreasurInfo(uso);
        info.CapturedSpirits = [.. spr.Select(spirit => (SpiritType)spirit)];
        return true;
    }

    /// <summary>
    /// The place in this list is the place in inf2, and the dictionaries are info's own, so Load
    /// fills them directly.
    /// </summary>
    static Dictionary<int, int>[] MapsOf(BattleInfo info) =>
    [
        info.UsedSkills, info.UsedPassives, info.UsedSummons, info.UsedMagics, info.UsedMagicLevels,
        info.UnitUsedSkills, info.UnitUsedMagics, info.UnitUsedSpecials, info.UnitMaxDamages, info.UnitMaxHeals,
    ];

    static int[] SaveDropTreasurInfo(List<DropTreasureInfo> list) =>
        [.. list.SelectMany(drop => (int[])[drop.ItemType, drop.ItemID, drop.Amount, drop.Rarity])];

    /// <summary>
    /// Drops come in fours; of 9 numbers the last is left over and ignored.
    /// </summary>
    static List<DropTreasureInfo> LoadDropTreasurInfo(int[] ints) =>
    [
        .. from drop in ints.Chunk(4)
           where drop.Length == 4
           select new DropTreasureInfo { ItemType = drop[0], ItemID = drop[1], Amount = drop[2], Rarity = drop[3] },
    ];
}
