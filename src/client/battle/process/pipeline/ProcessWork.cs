using Tessary.Battle.Bullet;

namespace Tessary.Battle.Common;

/// <summary>
/// One run of processes: who acts on whom, the units' copies that operations work on, the running process and how
/// it went. An entry point takes one with <see cref="Begin"/> and disposes it; what runs inside (a passive, a
/// script's call) gets a <see cref="Clone"/>. Disposed works are used again, so a hit makes no garbage.
/// </summary>
public sealed partial class ProcessWork : IDisposable
{
    public const float IntToPercent = 0.0001f;
    public const int Pct100 = 10000;
    /// <summary>In place of a unit's id: the work's target.</summary>
    public const int TargUnitID = -2;
    /// <summary>In place of a unit's id: the work's subject.</summary>
    public const int SubjUnitID = -3;
    public const int MAX_PARAMS = 10;
    /// <summary>An edit of this type sets the speed to its post-add.</summary>
    public const StatusType SpeedOverride = (StatusType)1006;
    /// <summary>A <see cref="simulateLv"/>: no operation runs, buffs are only named.</summary>
    public const int Collecting = 1;
    /// <summary>A <see cref="simulateLv"/>: damage is worked out, but reaches nobody.</summary>
    public const int Previewing = 2;

    static readonly Stack<ProcessWork> idle = [];

    public static int NewProcOpeUID;

    /// <summary>The work that scripts act on; null between processes.</summary>
    public static ProcessWork? current { get; private set; }

    public ILuaUnitManager? manager;
    public ProcCallback? callback;
    public BulletController? bullet;
    /// <summary>Whatever the caller wants its callback to know.</summary>
    public object? data;
    public DamageSimulationInfo? simulation;
    public int simulateLv;
    public ProcPassiveSituation situation;
    public int actionID;
    public int selfUnitId;
    public int targUnitId;
    public ProcessWork? parentWork;
    /// <summary>Of a full copy: the work that it copies.</summary>
    public ProcessWork? rootWork;
    /// <summary>Marks the buffs that change this work's processes.</summary>
    public int procOpeUID;

    public ProcessMst? currentProcess;
    public ProcessParam procParam;
    public ProcTrigger procTrigger;
    public float currentProbability;
    public int[] parameters = new int[MAX_PARAMS];
    public int numParams;
    /// <summary>In place of the process's own list of which parameters buffs may change.</summary>
    public int[]? overridedProcBehaviours;
    /// <summary>A <see cref="ProcTargStat"/> in place of the process's own, when 1 or more.</summary>
    public int overrideTarget;
    public ProcOpe? procOpe;
    public ProcScriptParam scriptParam;

    public Buff? buff;
    public int buffGroup;
    /// <summary>The buff that is being given, during <see cref="BuffControl"/>.</summary>
    public BuffMst? targBuffMst;
    public Buff? AddedBuff;
    public UnitTriggers unitTriggers;
    public bool hasTriggers;

    public ProcessUtils.BulletProcParams bulletProcParams;
    public bool enabledBulletPassive;
    public bool isHit;
    public bool isNormalDamage;
    public bool availableTwoHands;
    public bool afterBullet;
    public bool succeeded;
    /// <summary>A process has failed: those after it do nothing, unless they damage or heal.</summary>
    public bool isFailed;

    public readonly List<ProcTimelineInfo> effTimelineInfos = [];

    PassiveEvaluator? evaluator;
    ProcessWork? former;

    ProcessWork() { }

    public int subjUnitId => subjWork?.stat.UniqueID ?? 0;

    public PassiveEvaluator passiveEvaluator => evaluator ??= new(this);

    public static void Reset()
    {
        current = null;
        NewProcOpeUID = 0;
    }

    /// <summary>A root work, which is <see cref="current"/> until it is disposed.</summary>
    public static ProcessWork Begin(ILuaUnitManager? manager, ProcCallback? callback, ProcPassiveSituation situation)
    {
        var work = Take(situation);
        work.manager = manager;
        work.callback = callback;
        return Push(work);
    }

    /// <summary>Makes the work <see cref="current"/> until it is disposed.</summary>
    public static ProcessWork Push(ProcessWork work)
    {
        work.former = current;
        return current = work;
    }

    /// <param name="fullCopy">It goes on with this work's process; otherwise it is for another one.</param>
    /// <param name="simulated">It works on copies of the unit works.</param>
    public ProcessWork Clone(ProcPassiveSituation situation, bool fullCopy = false, bool simulated = false)
    {
        var child = fullCopy ? FullCopy(situation) : Take(situation);
        child.manager = manager;
        child.bullet = bullet;
        child.callback = callback;
        child.data = data;
        child.selfUnitId = selfUnitId;
        child.targUnitId = targUnitId;
        child.actionID = actionID;
        child.afterBullet = afterBullet;
        child.simulateLv = simulateLv;
        child.simulation = simulation;
        child.parentWork = this;
        child.InheritUnitWorks(this, simulated);
        return child;
    }

    public void Dispose()
    {
        if (current == this) current = former;
        // A full copy shares its lists with the work that it copies.
        if (rootWork != null) return;

        Clear();
        ReleaseUnitWorks();
        idle.Push(this);
    }

    public ProcessWork GetRootWork() => parentWork?.GetRootWork() ?? this;

    /// <summary>0, <see cref="Collecting"/> or <see cref="Previewing"/>: of this work or the nearest above.</summary>
    public int IsSimulated() => simulateLv >= 1 ? simulateLv : parentWork?.IsSimulated() ?? 0;

    /// <summary>What it does reaches the battle.</summary>
    public bool IsReal => IsSimulated() == 0;

    public void SetParameters(ReadOnlySpan<int> values)
    {
        numParams = Math.Min(values.Length, MAX_PARAMS);
        values[..numParams].CopyTo(parameters);
        parameters.AsSpan(numParams).Clear();
    }

    static ProcessWork Take(ProcPassiveSituation situation)
    {
        if (!idle.TryPop(out var work)) work = new();
        work.situation = situation;
        work.isHit = true;
        work.overrideTarget = -1;
        work.procOpeUID = ++NewProcOpeUID;
        return work;
    }

    /// <summary>An idle work holds on to nothing of the battle.</summary>
    void Clear()
    {
        manager = null;
        callback = null;
        bullet = null;
        data = null;
        simulation = null;
        parentWork = null;
        former = null;
        currentProcess = null;
        procOpe = null;
        overridedProcBehaviours = null;
        buff = null;
        targBuffMst = null;
        AddedBuff = null;
        procParam = default;
        scriptParam = default;
        unitTriggers = default;
        bulletProcParams = default;
        procTrigger = 0;
        currentProbability = 0;
        simulateLv = actionID = selfUnitId = targUnitId = buffGroup = 0;
        enabledBulletPassive = isNormalDamage = availableTwoHands = afterBullet = false;
        succeeded = isFailed = hasTriggers = false;
        SetParameters([]);
        ClearEffectProcess();
    }

    ProcessWork FullCopy(ProcPassiveSituation situation)
    {
        var copy = (ProcessWork)MemberwiseClone();
        copy.situation = situation;
        copy.rootWork = this;
        copy.evaluator = null;
        copy.unitWork = [];
        copy.parameters = new int[MAX_PARAMS];
        return copy;
    }
}

/// <summary>With what the last process would call its script.</summary>
public readonly record struct ProcScriptParam(BuffMst? buffMst, int targId, ProcUnitWork? targWork, ILuaUnit? selfUnit);
