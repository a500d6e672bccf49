using LuaNative;
using Tessary.Battle.Bullet;

namespace Tessary.Battle.Process;

/// <summary>What the scripts of processes and conditions may ask about the process that has called them.</summary>
public abstract partial class ProcessBaseLuaExecuter : BattleAIBaseLuaExecuter
{
    public static readonly LuaScript.FunctionBind[] ProcFunctions = LuaBinder.Of<ProcessBaseLuaExecuter>();

    protected override bool isProcess => true;

    [Context] protected static ProcessWork? Work => ProcessWork.current;

    [Context] protected static BulletController? Bullet => Work != null && Work.bullet != null ? Work.bullet : null;

    [Context] protected static Buff? Buff => Work?.buff;

    /// <summary>The process that the running passive watches.</summary>
    static ProcessWork? TargProc => Work is { situation: ProcPassiveSituation.Process } work ? work.parentWork : null;

    /// <summary>These scripts run only when they are called.</summary>
    public override void UpdateScript() { }

    protected override void InitFunctionTable(List<LuaScript.FunctionBind> list) => list.AddRange(ProcFunctions);

    /// <summary>Calls a function with a target and parameters; null when the script has none of that name.</summary>
    protected LuaScript.LUASTATE? Call(string function, ILuaUnit? own, int target, ReadOnlySpan<int> parameters)
    {
        if (!_script.PushGlobalFunction(function)) return null;
        ownUnit = own;
        if (own != null) SetValue("ownUnit", own.GetUniqueID());
        SetGlobalVariables();
        _script.PushInt(target);
        _script.PushArray(parameters);
        return _script.Execute(2);
    }

    void SetGlobalVariables()
    {
        var (method, operation, source, dest) = Work switch
        {
            { currentProcess: { } row } => (row.Method, row.Operation, row.SourceType, row.DestType),
            { buff.BuffMst: { } row } => (row.Method, row.Operation, row.SourceType, row.DestType),
            _ => default,
        };
        SetValue("procTrigger", (int)(Work?.procTrigger ?? 0));
        SetValue("procSubj", Work?.subjUnitId ?? 0);
        SetValue("procMethod", method);
        SetValue("procOperation", operation);
        SetValue("procSource", source);
        SetValue("procTarget", dest);
    }

    [Published] static int ProcGetOwner(ProcessWork work) => work.subjUnitId;
    [Published] static int ProcGetTarget(ProcessWork work) => work.targUnitId;
    [Published] static int ProcGetParam(ProcessWork work, int n) => work.parameters.ElementAtOrDefault(n - 1);
    [Published] static int ProcGetLastDamage(ProcessWork work) => work.GetLastDamage();
    [Published] static int ProcGetLastHeal(ProcessWork work) => work.GetLastHeal();
    [Published] static int ProcGetProcDamage(ProcessWork work) => work.GetProcDamage();
    [Published] static int ProcGetProcHeal(ProcessWork work) => work.GetProcHeal();
    [Published] static int ProcGetOrgProcDamage(ProcessWork work) => work.GetOrgProcDamage();
    [Published] static int ProcGetOrgProcHeal(ProcessWork work) => work.GetOrgProcHeal();
    [Published] static int[]? ProcGetBehaviours() => BehavioursOf(Work);

    /// <summary>The own unit, and the slot, type and index of the skill that it is at.</summary>
    [Published]
    (ILuaUnit?, int, int, int) ProcGetOwnerActiveSkill() =>
        ownUnit is BattleUnit own && own.GetActiveSkill() is { } skill
            ? (own, skill.SlotIndex + 1, skill.Mst.SkillType, skill.Index + 1)
            : default;

    /// <summary>Who has given the running buff, and who has it.</summary>
    [Published]
    static (int?, int?) ProcGetBuffUnit(Buff buff) =>
        buff.isExactlyBuff ? (buff.subjStatus.UniqueID, buff.ownerStatus.UniqueID) : (null, null);

    /// <param name="asStored">Without what the running process has changed.</param>
    [Published]
    static int BuffGetValue(ProcessWork work, Buff buff, int id, StatusType value, bool asStored = false,
        bool final = true)
    {
        var (giver, owner) = asStored ? default : (work.buffSubjWork?.stat, work.buffTargWork?.stat);
        foreach (var status in (ReadOnlySpan<ProcStatus?>)[giver, owner, buff.subjStatus, buff.ownerStatus])
            if (status?.UniqueID == id) return ValueOf(status.Value, value, final);
        return 0;
    }

    // A buff has five places for a script's numbers, and so has each process on each unit; they are nil until written.
    [Published] static int? GetBuffWork(Buff buff, int n) => Written(buff.GetWork(n - 1, out var isNil), isNil);
    // What a preview writes is put back after it.
    [Published]
    static void SetBuffWork(Buff buff, int n, int value)
    {
        Work?.simulation?.BeforeWriting(buff);
        buff.SetWork(n - 1, value);
    }

    [Published]
    int? GetBulletWork(ProcessWork work, int n, bool inQuest = false) =>
        OwnBulletWork(work, inQuest) is { } record ? Written(record.GetWork(n - 1, out var isNil), isNil) : null;

    [Published]
    void SetBulletWork(ProcessWork work, int n, int value, bool inQuest = false)
    {
        if (OwnBulletWork(work, inQuest) is not { } record) return;
        work.simulation?.BeforeWriting(record);
        record.SetWork(n - 1, value);
    }

    [Published]
    static Table UnitGetStatEdit(BattleUnit? unit, LuaArg _, StatusType type, bool isDebuff) =>
        unit != null ? RetrieveAddMuls(unit.GetStatusParam(), type, isDebuff) : [];

    [Published] static int GetTargProcProbability() => (int)((TargProc?.currentProbability ?? 0) * ProcessWork.Pct100);
    [Published] static int[]? GetTargProcParameters(bool root = false) => Watched(root)?.parameters;
    [Published] static int[]? GetTargProcBehaviours() => BehavioursOf(TargProc);
    [Published] static int[]? GetTargProcCategories() => TargProc?.currentProcess?.Categories;

    [Published]
    static List<BuffMst> GetTargProcBuffs(bool root = false)
    {
        List<BuffMst> rows = [];
        if (Watched(root) is { } process) ProcessUtils.GetBuffInfo(process, rows, inProcess: true);
        return rows;
    }

    static ProcessWork? Watched(bool root) => (root ? TargProc?.rootWork : null) ?? TargProc;

    static int[]? BehavioursOf(ProcessWork? work) =>
        work?.overridedProcBehaviours ?? work?.currentProcess?.ParamBehaviour;

    static int? Written(int value, bool isNil) => isNil ? null : value;

    /// <summary>
    /// Add, multiply and post-add of the strongest edit of each group, under the text of its category.
    /// </summary>
    static Table RetrieveAddMuls(in ProcStatus status, StatusType type, bool isDebuff)
    {
        List<LogEditParam> merged = [];
        foreach (var edit in status.GetAddMuls() ?? [])
            if (edit.StatType == type && edit.Info.IsDebuff == isDebuff)
                LogEditParam.ModifyAddMuls(merged, edit, status.Status, true);
        return
        [
            .. merged.Select(static edit => new TablePair(
                edit.BuffCategory.ToString(CultureInfo.InvariantCulture), Table.Of(edit.Add, edit.Mul, edit.PostAdd))),
        ];
    }

    BulletWork? OwnBulletWork(ProcessWork work, bool inQuest)
    {
        var (affiliation, localID) = work.buff is { } buff ? (buff.Info.Affiliation, buff.Info.LocalID)
            : work.bullet == null ? (work.procParam.Affiliation, work.procParam.LocalID)
            : (0, work.bullet.BulletMst?.BulletId ?? 0);
        return localID != 0 && ownUnit is BattleUnit own
            ? own.BulletWorks.Get(affiliation, localID, work.procParam.ProcessID, inQuest)
            : null;
    }
}

/// <summary>Runs the functions of "condition.lua".</summary>
public sealed class ConditionLuaExecuter : ProcessBaseLuaExecuter
{
    /// <param name="intRet">A condition may answer with a number, which counts as true.</param>
    public bool ExecuteCondition(ILuaUnit? owner, string funcName, int target, ReadOnlySpan<int> parameters,
        out int intRet)
    {
        var answered = Call(funcName, owner, target, parameters) is not (null or LuaScript.LUASTATE.ERROR);
        intRet = answered ? SafeGetInt(0) ?? 0 : 0;
        return answered && ReadBool(0);
    }
}
