using System.Diagnostics;
using Tessary.Battle;
using Tessary.Battle.Log;

namespace Tessary.UI.Calc;

/// <summary>
/// Lets the battle's passives work on units outside a battle, so that screens show what a battle will begin with. Feed
/// the units, then call <see cref="UpdateMe"/> every frame until it answers true.
/// </summary>
public sealed class UIPassiveManager : ILuaUnitManager, IPassiveManager, IDisposable
{
    /// <summary>Frames in which the scripts should have come.</summary>
    const int Patience = 60;

    static readonly TimeSpan shareOfAFrame = TimeSpan.FromMilliseconds(4);

    /// <summary>Null for a place that nobody takes.</summary>
    readonly List<UIPassiveUnit?> Party = [];

    BattleLogManager? LogMng;
    int newUid;

    public int NumWaves => 1;

    static bool IsBattleRunning => LuaGlobal.Instance != null && LuaGlobal.Instance.Manager is BattleManager;

    public static UIPassiveManager Create()
    {
        var manager = new UIPassiveManager();
        manager.Init();
        return manager;
    }

    /// <summary>
    /// Works a status out that nobody waits for: with the first one come the scripts, and all code that takes part.
    /// </summary>
    public static IEnumerator Prepare(UnitDressInfo dressInfo)
    {
        using var manager = Create();
        manager.AddUnitSingle(dressInfo).SetupWhole(dressInfo);
        for (var left = Patience; left > 0 && !manager.UpdateMe(); left--) yield return null;
    }

    public void Init()
    {
        LogMng = new BattleLogManager(this);
        if (!IsBattleRunning) MstManager.Instance.Init();
        DisposeParty();
        newUid = 0;
    }

    public UIPassiveUnit AddUnitInParty(UnitDressInfo dressInfo, int index)
    {
        while (Party.Count < index) Party.Add(null);
        var unit = AddUnit(dressInfo, index);
        unit.PartyUnits = Party;
        return unit;
    }

    public UIPassiveUnit AddUnitSingle(UnitDressInfo dressInfo) => AddUnit(dressInfo, Party.Count);

    /// <summary>Takes as many steps for each unit as a frame has time for; true when all are ready.</summary>
    public bool UpdateMe()
    {
        var start = Stopwatch.GetTimestamp();
        while (Stopwatch.GetElapsedTime(start) < shareOfAFrame)
        {
            var isDone = true;
            foreach (var unit in Party)
            {
                if (unit is null || unit.IsReady) continue;
                // The scripts serve one manager at a time, and a login or a quest may have dropped them.
                if (!TakeScripts(this)) return false;
                isDone &= unit.CalcStatus();
            }
            if (isDone) return true;
        }
        return false;
    }

    public UIPassiveUnit? GetUnitByID(int id)
    {
        foreach (var unit in Party)
            if (unit?.UniqueID == id) return unit;
        return null;
    }

    public void DisposeParty()
    {
        foreach (var unit in Party) unit?.Destroy();
        Party.Clear();
    }

    public void Dispose()
    {
        DisposeParty();
        LogMng = null;
    }

    public ILuaUnit? GetLuaOperationUnit() => Party.Find(static unit => unit is not null);
    public int GetWaveCount() => 1;
    public float GetWaveElapsedTime() => 0;
    public float GetWaveLimitTime() => 1;
    public BattleLogManager? GetLogManager() => LogMng;
    public bool IsForbidResurrect() => true;

    public void ProcBattleLog(BattleLog log)
    {
        log.GetTargUnit(out var target, out _, out _);
        log.GetRelatedUnit(out var related, out _, out _);
        if (GetUnitByID(target) is not { } unit) return;
        switch (log.Type)
        {
            case BtlLogType.Buff: unit.ProcLogBuff(log); break;
            case BtlLogType.EditParam: unit.ProcLogEditParam(log); break;
            case BtlLogType.AddFlag: unit.ProcLogAddFlag(log, GetUnitByID(related)); break;
        }
    }

    public void CleanupBuff(Buff.CleanLevel level)
    {
        foreach (var unit in Party) unit?.GetBuff().Cleanup(level);
    }

    ILuaUnit? ILuaUnitManager.GetUnitByID(int uniqueId) => GetUnitByID(uniqueId);
    IPassiveUnit? IPassiveManager.GetUnitByID(int uid) => GetUnitByID(uid);
    IPassiveUnit IPassiveManager.AddUnitSingle(UnitDressInfo dressInfo) => AddUnitSingle(dressInfo);

    UIPassiveUnit AddUnit(UnitDressInfo dressInfo, int index)
    {
        var unit = new UIPassiveUnit(this, ++newUid, index);
        unit.Setup(dressInfo, false);
        Party.Add(unit);
        return unit;
    }

    /// <returns>They are ready to run.</returns>
    static bool TakeScripts(UIPassiveManager manager)
    {
        if (IsBattleRunning) return false;
        var scripts = LuaGlobal.CreateInstance();
        if (scripts.Manager != manager) scripts.Init(manager, false);
        scripts.AsyncPrepareScript();
        return scripts.IsReady();
    }
}
