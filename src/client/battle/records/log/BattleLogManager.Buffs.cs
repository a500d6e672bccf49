namespace Tessary.Battle.Log;

/// <summary>Which buffs a process takes away.</summary>
public record struct LogRemoveBuff(int RemoveTarg, int RemoveGroup);

/// <summary>A kind of equipment that a passive allows or forbids.</summary>
public record struct LogEquipPropriety(EquipType EquipType, bool Enabled);

/// <summary>The records of what changes a unit's status: buffs, bad statuses and edits.</summary>
public sealed partial class BattleLogManager
{
    /// <summary>The key of the current MP among the status values of a record.</summary>
    public const int CurrentMpKey = 1001;
    /// <summary>Its bit among those of the changed values.</summary>
    public const int CurrentMpBit = 24;
    /// <summary>The numbers of a status record before its pairs of key and value.</summary>
    public const int UnitStatsHead = 4;

    bool CanShowPassives => !IsPlayback && Battle != null && Battle.waveStarted;

    public void CreateBuff(ILuaUnit unit, in ProcessResult result, int[]? parameters, ILuaUnit? subject)
    {
        var log = About(BtlLogType.Buff, unit, delay: result.Delay);
        log.InitForBuff(result.Edit, result.ProcessID, parameters);
        Post(log, subject);
    }

    public void CreateExtendBuffTimeLog(ILuaUnit unit, int buffUID, int life) =>
        Post(About(BtlLogType.BuffTime, unit) with { intv = [buffUID, life] });

    public void CreateRemoveBuffLog(ILuaUnit unit, int buffUID) =>
        Post(About(BtlLogType.RemoveBuff, unit) with { intv = [buffUID] });

    public void CreateFlag(ILuaUnit unit, ILuaUnit? subj, in ProcessResult result, ProcTrigger trigger)
    {
        var log = About(BtlLogType.AddFlag, unit);
        log.InitForBuffFlag(result, trigger);
        if (result.option is int[] values) log.procParams = [.. values];
        Post(log, subj);
    }

    public void CreateAddBadStatusLog(ILuaUnit unit, in ProcessResult result) =>
        Post(About(BtlLogType.AddBadStatus, unit) with
        {
            intv = [result.Value, result.Edit.Add],
            flag = result.Flags.Flg & LogFlag.Resisted,
        });

    public void CreateRemoveBadStatusLog(ILuaUnit unit, BadStatusType type) =>
        Post(About(BtlLogType.RemoveBadStatus, unit) with { intv = [(int)type] });

    public void CreateEditParamLog(ILuaUnit unit, in ProcessResult result, Buff? ownerBuff)
    {
        var log = About(BtlLogType.EditParam, unit);
        log.InitForEditParam(result.Edit with { LastValue = 0 }, ownerBuff?.Info.BuffUID ?? 0);
        Post(log);
    }

    public void CreateEditSpLog(ILuaUnit unit, in ProcessResult result) =>
        Post(About(BtlLogType.EditSp, unit) with { intv = [result.Edit.Add, result.Edit.Mul, result.Value] });

    public void CreateEditEtherLog(ILuaUnit unit, in ProcessResult result) =>
        Post(About(BtlLogType.EditEther, unit) with { intv = [result.Edit.Add, result.Edit.Mul, result.ActionID] });

    public void CreateShowPassiveLog(List<PassiveLineInfo> lines)
    {
        if (!CanShowPassives) return;
        var ints = new int[lines.Count * 2];
        for (var i = 0; i < lines.Count; i++)
        {
            ints[i * 2] = lines[i].uid;
            ints[i * 2 + 1] = lines[i].id;
        }
        Post(CreateLog(BtlLogType.ShowPassive) with { intv = ints });
    }

    /// <param name="timelineIDs">Pairs of a timeline and its segment.</param>
    /// <param name="len">How many pairs.</param>
    public void CreateEffTimelineLog(BattleUnit unit, BattleUnit? target, ReadOnlySpan<int> timelineIDs, int len)
    {
        if (len == 0 || !CanShowPassives) return;
        var ints = new int[len * 3];
        for (var i = 0; i < len; i++)
        {
            timelineIDs.Slice(i * 2, 2).CopyTo(ints.AsSpan(i * 3));
            ints[i * 3 + 2] = Battle!.TimeLineMng.GetNewPUID();
        }
        Post(About(BtlLogType.EffTimeline, unit) with { intv = ints }, target);
    }

    /// <summary>Tells a replay, which runs no passives, the values of a unit that have changed.</summary>
    /// <param name="chgStatFlag">
    /// A bit for each changed value, by its place in the table of keys; so the next two.
    /// </param>
    public void CreateUnitStatusLog(
        ILuaUnit unit, int chgStatFlag, int chgElmFlag, int chgBadStatFlag, int disables, in StatusParam status,
        in CurrentStatus current)
    {
        var stats = int.PopCount(chgStatFlag);
        var elements = int.PopCount(chgElmFlag);
        var badStatuses = int.PopCount(chgBadStatFlag);
        var ints = new int[UnitStatsHead + (stats + elements + badStatuses) * 2];
        ints[0] = stats;
        ints[1] = elements;
        ints[2] = badStatuses;
        ints[3] = disables;
        var next = UnitStatsHead;
        foreach (var key in Keys(BattleConstants.StatusParamKeys, chgStatFlag))
            Add(key, status.GetValue((StatusType)key));
        if (new Bits(chgStatFlag)[CurrentMpBit]) Add(CurrentMpKey, current.Mp);
        foreach (var key in Keys(BattleConstants.ElementKeys, chgElmFlag))
            Add(key, status.ResistElem.GetValue((ElementType)key));
        foreach (var key in Keys(BattleConstants.BadStatusKeys, chgBadStatFlag))
            Add(key, status.ResistStat.GetValue((BadStatusType)key));
        PostAlways(CreateLog(BtlLogType.UnitStats, unit) with { intv = ints });

        void Add(int key, int value)
        {
            ints[next++] = key;
            ints[next++] = value;
        }

        static IEnumerable<int> Keys(BattleConstants.StatPair[] table, int changed) =>
            table.Where((_, place) => new Bits(changed)[place]).Select(pair => pair.key);
    }
}
