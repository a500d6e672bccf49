using LuaNative;
using Tessary.Battle.Bullet;
using static LuaNative.LuaScript;

namespace Tessary.Battle.Process;

/// <summary>
/// Runs "process1203" or "buff12" of "process.lua" for the rows that ask for a script. The row does nothing by itself
/// then: the script carries out operations and gives buffs with the functions here.
/// </summary>
public sealed class ProcessLuaExecuter : ProcessBaseLuaExecuter
{
    public static readonly FunctionBind[] ControlFunctions = LuaBinder.Of<ProcessLuaExecuter>();

    static readonly Dictionary<(string Kind, int Id), string> functionNames = [];
    static readonly int[] TmpParams = new int[ProcessWork.MAX_PARAMS];

    /// <summary>So many of these scripts are running, one inside the other.</summary>
    public static int ProcNest { get; private set; }

    public static void Reset() => ProcNest = 0;

    /// <summary>One number or a table of them, until the next call. A text is the name of a muzzle.</summary>
    public static ReadOnlySpan<int> GetIntParams(LuaScript script, int index)
    {
        var count = 0;
        if (script.GetType(index) is LUATYPE.NIL or LUATYPE.BOOLEAN or LUATYPE.NUMBER) Take(index);
        using var scan = script.BeginTableScan(index);
        while (count < TmpParams.Length && scan.Next()) Take(-1);
        return TmpParams.AsSpan(0, count);

        void Take(int at)
        {
            int? value = script.GetType(at) switch
            {
                LUATYPE.NIL or LUATYPE.BOOLEAN => script.GetBool(at) ? 1 : 0,
                LUATYPE.NUMBER => script.GetInt(at),
                LUATYPE.STRING => BattleUtils.MuzzleNameToInt(script.GetString(at)!),
                _ => null,
            };
            if (value is { } number) TmpParams[count++] = number;
        }
    }

    public void ExecuteProcess(int processID, int target, ReadOnlySpan<int> parameters, ILuaUnit? own) =>
        Execute(("process", processID), target, parameters, own);

    public void ExecuteBuff(int buffID, int target, ReadOnlySpan<int> parameters, ILuaUnit? own) =>
        Execute(("buff", buffID), target, parameters, own);

    public void SetUnitTriggers(UnitTriggers triggers) => SetValue("triggers", MakeUnitTriggers(triggers));

    protected override void InitFunctionTable(List<FunctionBind> list)
    {
        base.InitFunctionTable(list);
        list.AddRange(ControlFunctions);
    }

    void Execute((string Kind, int Id) row, int target, ReadOnlySpan<int> parameters, ILuaUnit? own)
    {
        if (!functionNames.TryGetValue(row, out var name)) name = functionNames[row] = $"{row.Kind}{row.Id}";
        ProcNest++;
        Call(name, own, target, parameters);
        ProcNest--;
    }

    /// <summary>On the unit itself, for good.</summary>
    [Published]
    bool ProcControl(ProcessWork work, int? unit, int? ope, LuaArg values) =>
        Control(work, ProcControls.ProcControl, unit, ope, values);

    /// <summary>On the unit itself, until the trigger fires again.</summary>
    [Published]
    bool ProcControlC(ProcessWork work, int? unit, int? ope, LuaArg values) =>
        Control(work, ProcControls.ProcControlC, unit, ope, values);

    /// <summary>For this hit.</summary>
    [Published]
    bool BulletControl(ProcessWork work, int? unit, int? ope, LuaArg values) =>
        Control(work, ProcControls.BulletControl, unit ?? work.subjUnitId, ope, values);

    /// <summary>For this hit, on a copy.</summary>
    [Published]
    bool Buff2Bullet(ProcessWork work, int? unit, int? ope, LuaArg values) =>
        Control(work, ProcControls.Buff2Bullet, unit ?? work.subjUnitId, ope, values);

    /// <summary>From any status to any other. When it fails, the whole process has failed.</summary>
    [Published]
    bool ProcControl2(
        ProcessWork work, ProcTargStat source, int? srcUnit, ProcTargStat dest, int? dstUnit, ProcOpeType ope,
        LuaArg values, ProcMethod method = ProcMethod.Process)
    {
        using var copy = CopyWith(work, values);
        var done = copy.ProcControl(ope, method, source, srcUnit ?? work.targUnitId, dest, dstUnit ?? work.targUnitId);
        work.AddProcSucceeded(ope, done);
        work.succeeded &= done;
        work.Restore(copy);
        return done;
    }

    /// <param name="values">The buff's frames, then its values.</param>
    [Published]
    bool BuffControl(ProcessWork work, int target, int buffID, LuaArg values, int continuousTrigger, LuaArg behaviours)
    {
        using var copy = CopyWith(work, values);
        if (_script.GetStackCount() > behaviours.Index)
            copy.overridedProcBehaviours = [.. GetIntParams(_script, behaviours.Index)];
        var done = copy.BuffControl(buffID, target, continuousTrigger);
        work.Restore(copy);
        return done;
    }

    /// <summary>Each operation of the bullet so far, and whether it has succeeded.</summary>
    [Published]
    static Table ProcGetSucceeded(BulletController bullet) =>
        Table.Of(bullet.ProcessSucceeds.Select(static DynValue (done) => Table.Of(done.operation, done.succeeded)));

    [Published]
    static void ProcEditProcDamage(ProcessWork work, int value)
    {
        if (work.succeeded) work.SetProcDamage(value);
    }

    [Published]
    static void ProcEditProcHeal(ProcessWork work, int value)
    {
        if (work.succeeded) work.SetProcHeal(value);
    }

    /// <summary>A segment of the timeline that the row names; on the process's target unless units are given.</summary>
    [Published]
    void PlayProcTimeline(ProcessWork work, int segment, int? owner, int? target)
    {
        if (!work.IsReal) return;
        var timeline = work.buff is { isExactlyBuff: true } buff
            ? buff.BuffMst?.TimelineID
            : work.currentProcess?.TimelineID;
        work.AddEffTimeline(timeline ?? 0, isPrior: true, segment, Named(owner), Named(target));

        BattleUnit? Named(int? id) => work.GetUnit(id ?? work.targUnitId) as BattleUnit;
    }

    [Published]
    void PlayPassiveLine(BattleManager battle, ProcessWork work, Buff buff, int? owner)
    {
        var passive = buff.Info.PassiveID;
        if (work is { IsReal: true, succeeded: true } && passive != 0
            && !battle.PassiveLines.Contains(passive, work.actionID)
            && (owner is { } id ? GetUnitByID(id) : buff.OwnerUnit) is BattleUnit unit)
            battle.PassiveLines.Add(unit, passive, work.actionID);
    }

    [Published]
    static void LoadStat2Work(ProcessWork work, ProcTargStat srcType, int srcUnit, int? dstType, int? dstUnit) =>
        work.LoadStat2Work(srcType, srcUnit, (ProcTargStat?)dstType ?? ProcessWork.StatType2Work(srcType),
            dstUnit ?? srcUnit);

    bool Control(ProcessWork work, ProcControls control, int? unit, int? operation, LuaArg values)
    {
        if (unit is not { } dstUnit || (ProcOpeType?)(operation ?? work.currentProcess?.Operation) is not { } ope)
            return false;
        GetProcParams(work, values);
        var method = work.ConvertProcMethod(control, out var source, out var dest, dstUnit);
        var done = work.ProcControl(ope, method, source, work.subjUnitId, dest, dstUnit);
        work.AddProcSucceeded(ope, done);
        return done;
    }

    ProcessWork CopyWith(ProcessWork work, LuaArg values)
    {
        var copy = ProcessWork.Push(work.Clone(work.situation, fullCopy: true));
        GetProcParams(copy, values);
        return copy;
    }

    /// <summary>The script's values become the work's parameters.</summary>
    void GetProcParams(ProcessWork work, LuaArg values) => work.SetParameters(GetIntParams(_script, values.Index));
}
