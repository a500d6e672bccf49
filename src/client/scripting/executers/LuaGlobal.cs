using LuaNative;
using Tessary.Battle.Process;

namespace Tessary.Battle.Common;

/// <summary>
/// What the scripts of a quest's battles share: their texts, the executers of processes and conditions, and the values
/// that the units' scripts leave for each other.
/// </summary>
public sealed class LuaGlobal : Component
{
    /// <summary>A state is busy while it runs, so each level of scripted processes has its own.</summary>
    public const int MaxProcNest = 4;

    /// <summary>What the scripts may leave for each other altogether.</summary>
    const int MostValues = 1000, MostBytes = 16 << 20;

    ProcessLuaExecuter[] ProcessLua = [];
    ConditionLuaExecuter? ConditionLua;
    /// <summary>A table of named values under each number, which is kept as text.</summary>
    Table? GlobalParam;
    readonly HashSet<string> GlobalParamKeepIds = [];
    int valuesKept, bytesKept;
    bool shouldBePrepare;
    Routine? preparing;

    public static LuaGlobal? Instance { get; private set; }

    public ScriptManager ScriptMng { get; } = new();

    /// <summary>Whom the scripts serve.</summary>
    public ILuaUnitManager? Manager { get; private set; }

    IEnumerable<ProcessBaseLuaExecuter> Executers => ConditionLua != null ? [.. ProcessLua, ConditionLua] : [];

    public static LuaGlobal CreateInstance() =>
        Instance != null ? Instance : Instance = AppManager.Instance.Owner.GetOrAdd<LuaGlobal>();

    /// <summary>Binds the scripts to a battle, a screen or nothing; the first call makes the executers.</summary>
    public void Init(ILuaUnitManager? manager, bool isArena)
    {
        if (ConditionLua == null)
        {
            ProcessLua = [.. Enumerable.Range(0, MaxProcNest).Select(_ => Owner.Add<ProcessLuaExecuter>())];
            ConditionLua = Owner.Add<ConditionLuaExecuter>();
            ScriptMng.Init();
            shouldBePrepare = true;
        }
        Manager = manager;
        foreach (var executer in Executers)
        {
            executer.manager = manager;
            executer.isArena = isArena;
        }
        ProcessLuaExecuter.Reset();
        BattleAIBaseLuaExecuter.CommonInit();
    }

    public void AsyncPrepareScript()
    {
        if (shouldBePrepare && preparing is null or { IsDone: true }) preparing = StartRoutine(LoadAndPrepare());
    }

    /// <summary>Once the texts are loaded.</summary>
    public void PrepareScript()
    {
        if (!shouldBePrepare) return;
        shouldBePrepare = false;
        foreach (var executer in ProcessLua) ScriptMng.Run(executer, ScriptManager.PROCESS_LUA);
        if (ConditionLua != null) ScriptMng.Run(ConditionLua, ScriptManager.CONDITION_LUA);
    }

    public bool IsReady() => !shouldBePrepare;

    /// <summary>Null when scripted processes are nested too deep.</summary>
    public ProcessLuaExecuter? GetProcessLuaExecuter() =>
        ProcessLuaExecuter.ProcNest < ProcessLua.Length ? ProcessLua[ProcessLuaExecuter.ProcNest] : null;

    public ConditionLuaExecuter? GetConditionLuaExecuter() => ConditionLua;

    public void Clear()
    {
        foreach (var executer in Executers) executer.Clear();
    }

    public void Dispose()
    {
        Clear();
        foreach (var executer in Executers) Destroy(executer);
        StopRoutine(preparing);
        ProcessLua = [];
        ConditionLua = null;
        Manager = null;
        preparing = null;
        LoadAIGlobalParam(null);
        ScriptMng.Dispose();
        BattleAIBaseLuaExecuter.CommonInit();
        LuaScript.ClearCommonLibralries();
    }

    public DynValue? GetAIGlobalParam(int key, string valueName) => GetAIGlobalParamToTable(key)?[valueName];

    public Table? GetAIGlobalParamToTable(int key) => GlobalParam?[KeyText(key)].Table;

    public void SetAIGlobalParam(int key, string valueName, DynValue value)
    {
        if (GetAIGlobalParamToTable(key) is not { } values) (GlobalParam ??= [])[KeyText(key)] = values = [];
        var before = values.GetPair(valueName);
        var count = valuesKept + (before.IsNil ? 1 : 0);
        var bytes = bytesKept + value.Size - (before.IsNil ? 0 : before.Value.Size);
        if (count > MostValues || bytes > MostBytes)
        {
            Vantrel.Log.Once($"Scripts keep too much: {valueName} was left out.");
            return;
        }
        valuesKept = count;
        bytesKept = bytes;
        values[valueName] = value;
    }

    public void RemoveAIGlobalParam(int key)
    {
        GlobalParam?.Remove(KeyText(key));
        Count();
    }

    /// <summary>The mark holds for one change of phase.</summary>
    public void SetAIGlobalParamKeep(int key, bool keep)
    {
        if (keep) GlobalParamKeepIds.Add(KeyText(key));
        else GlobalParamKeepIds.Remove(KeyText(key));
    }

    /// <summary>Drops the values that aren't marked, and answers a copy of the rest; null for none.</summary>
    public Table? SaveAIGlobalParam()
    {
        GlobalParam?.GetValueList().RemoveAll(pair => !GlobalParamKeepIds.Contains(pair.Key ?? ""));
        GlobalParamKeepIds.Clear();
        if (GlobalParam is { IsValid: false }) GlobalParam = null;
        Count();
        return CopyAIGlobalParam();
    }

    /// <summary>A copy of all values; null for none.</summary>
    public Table? CopyAIGlobalParam() => GlobalParam is { IsValid: true } ? GlobalParam.Clone() : null;

    public void LoadAIGlobalParam(Table? saved)
    {
        GlobalParam = saved?.Clone();
        GlobalParamKeepIds.Clear();
        Count();
    }

    protected override void OnDestroyed()
    {
        Dispose();
        Instance = null;
    }

    void Count()
    {
        valuesKept = GlobalParam?.Sum(static pair => pair.Value.Table?.GetValueList().Count ?? 0) ?? 0;
        bytesKept = GlobalParam?.Size ?? 0;
    }

    static string KeyText(int key) => key.ToString(CultureInfo.InvariantCulture);

    IEnumerator LoadAndPrepare()
    {
        yield return ScriptMng.CreateScript();
        PrepareScript();
    }
}
