namespace Tessary.Battle.Log;

/// <summary>
/// The queue between the rules and those who show their results. Processes, scripts and controls put records in; once
/// a step they are handed to the owner, who applies them to the units.
/// </summary>
public sealed partial class BattleLogManager(ILuaUnitManager manager)
{
    const int Capacity = 64;

    readonly List<BattleLog> logQueue = new(Capacity);
    readonly List<BattleLog> logDelayedList = new(Capacity);
    readonly Stack<int[]> spareInts = [];
    uint randSeed = 1;

    /// <summary>The recording tells what happens, so the rules make no records.</summary>
    public bool IsPlayback { get; private set; }

    BattleManager? Battle => manager as BattleManager;

    public void SetPlayback(bool on) => IsPlayback = on;

    /// <summary>The generator would never leave 0, so that seed counts as 1.</summary>
    public void InitRandSeed(int seed) => randSeed = seed == 0 ? 1 : (uint)seed;

    /// <summary>A seed for one action, from which its timeline draws.</summary>
    public int MakeRand()
    {
        randSeed = BattleUtils.MakeRand(randSeed);
        return (int)randSeed;
    }

    public void Enqueue(in BattleLog log) => (log.Delay > 0 ? logDelayedList : logQueue).Add(log);

    public bool IsStock() => logQueue.Count > 0;

    /// <summary>Drops all records.</summary>
    public void Clear()
    {
        foreach (var log in logQueue) Recycle(log);
        foreach (var log in logDelayedList) Recycle(log);
        logQueue.Clear();
        logDelayedList.Clear();
    }

    /// <summary>Such a record is due for the unit; delayed ones don't count.</summary>
    public bool IsContains(ILuaUnit unit, BtlLogType type)
    {
        foreach (ref var log in CollectionsMarshal.AsSpan(logQueue))
            if (log.Type == type && BattleLog.IsUnit(log._TargUnit, unit.GetUniqueID())) return true;
        return false;
    }

    /// <summary>One step: runs what is due, and what that gives rise to.</summary>
    public void ProcLog()
    {
        var delayed = CollectionsMarshal.AsSpan(logDelayedList);
        var waiting = 0;
        foreach (ref var log in delayed)
        {
            if (--log.Delay > 0) delayed[waiting++] = log;
            else logQueue.Add(log);
        }
        CollectionsMarshal.SetCount(logDelayedList, waiting);
        while (logQueue.Count > 0) Run(0);
    }

    /// <summary>Runs the records of one unit at once, delayed or not. What they give rise to waits.</summary>
    public void ProcLogForUnit(ILuaUnit unit, int subUnitId)
    {
        var code = BattleLog.EncodeUnit(unit.GetUniqueID(), subUnitId, DirectionType.Left);
        for (var i = 0; i < logDelayedList.Count; i++)
        {
            if (!IsAbout(logDelayedList[i], code)) continue;
            logQueue.Add(logDelayedList[i]);
            logDelayedList.RemoveAt(i--);
        }
        for (int i = 0, left = logQueue.Count; left > 0 && i < logQueue.Count; left--)
        {
            if (IsAbout(logQueue[i], code)) Run(i);
            else i++;
        }
    }

    /// <summary>Drops the unit's records, except the protected ones.</summary>
    public void RemoveLogForUnit(BattleUnit unit)
    {
        var code = BattleLog.EncodeUnit(unit.GetUniqueID(), unit.subUnitId, DirectionType.Left);
        Remove(logDelayedList);
        Remove(logQueue);

        void Remove(List<BattleLog> logs)
        {
            for (var i = logs.Count - 1; i >= 0; i--)
                if (IsAbout(logs[i], code) && !logs[i].GetFlag(LogFlag.Protected)) logs.RemoveAt(i);
        }
    }

    public BattleLog CreateLog(
        BtlLogType type, ILuaUnit? unit = null, int subUnitId = 0, DirectionType dir = DirectionType.Left,
        int delay = 0) => new()
        {
            Frame = Battle != null ? Battle.BattleElapsedFrame : 0,
            Type = type,
            Delay = delay,
            _TargUnit = IsThere(unit) ? BattleLog.EncodeUnit(unit.GetUniqueID(), subUnitId, dir) : default,
        };

    public static void SetRelatedUnit(ref BattleLog log, ILuaUnit? unit) =>
        log._RelatedUnit = IsThere(unit) ? BattleLog.EncodeUnit(unit.GetUniqueID(), 0, FacingOf(unit)) : default;

    static bool IsAbout(in BattleLog log, ushort code) => (log._TargUnit & ~1) == code;

    /// <summary>A bullet or a buff may outlive the unit that it came from.</summary>
    static bool IsThere([System.Diagnostics.CodeAnalysis.NotNullWhen(true)] ILuaUnit? unit) =>
        unit is BattleUnit ? (BattleUnit)unit != null && ((BattleUnit)unit).IsValid() : unit is not null;

    static DirectionType FacingOf(ILuaUnit? unit) =>
        unit is BattleUnit ? ((BattleUnit)unit).Direction : DirectionType.Left;

    /// <summary>A record about a unit as it stands.</summary>
    BattleLog About(BtlLogType type, ILuaUnit unit, int subUnitId = 0, int delay = 0) =>
        CreateLog(type, unit, subUnitId, FacingOf(unit), delay);

    /// <summary>A record about one body of a unit as it stands.</summary>
    BattleLog AboutBody(BtlLogType type, BattleUnit unit) => About(type, unit, unit.subUnitId);

    /// <summary>Queues a record of the rules, which are silent in a replay.</summary>
    void Post(BattleLog log, ILuaUnit? related = null)
    {
        if (!IsPlayback) PostAlways(log, related);
    }

    void PostAlways(BattleLog log, ILuaUnit? related = null)
    {
        SetRelatedUnit(ref log, related);
        Enqueue(log);
    }

    void Run(int index)
    {
        var log = logQueue[index];
        logQueue.RemoveAt(index);
        manager.ProcBattleLog(log);
        Recycle(log);
    }

    /// <summary>
    /// Hits come thick, so the next one takes over the numbers of the last; but a recording keeps them.
    /// </summary>
    void Recycle(in BattleLog log)
    {
        if (log is { Type: BtlLogType.Damage, intv: { } ints } && Battle != null && !Battle.IsArena)
            spareInts.Push(ints);
    }
}
