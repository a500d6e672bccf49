using LuaNative;
using Tessary.Battle;
using Tessary.Scene;

namespace Tessary.Lua;

/// <summary>
/// Runs the script that stages a quest: "start" when it begins, hooks at its phases and around its waves, and whatever
/// units' scripts call. Phases and waves wait for it. One that fails has simply ended.
/// </summary>
public sealed partial class QuestLuaExecuter : LuaExecuter
{
    public enum ScriptPhase
    {
        Start = 0,
        Callback = 1,
        NewPhase = 10,
        BattleWaveInPreStart = 2100,
        BattleWaveInPostStart = 2110,
        BattleWaveOutLastAttack = 2200,
        BattleWaveOutPreFade = 2210,
        EndPhase = 3000,
    }

    /// <summary>A function of the script, from its call to its end.</summary>
    sealed class Course(ScriptPhase moment)
    {
        public ScriptPhase Moment = moment;
        public LuaScript.Strand Strand;

        /// <summary>By the script's clock.</summary>
        public float WakesAt;

        /// <summary>
        /// For how long quest or battle have stood still for it: since it last did anything but ask, and in all.
        /// </summary>
        public float Awaited, AwaitedInAll;

        /// <summary>It was begun in a wave, and isn't needed after it.</summary>
        public bool IsOfWave => Moment is ScriptPhase.Callback or ScriptPhase.BattleWaveInPreStart
            or ScriptPhase.BattleWaveInPostStart;
    }

    /// <summary>Seconds of its own pauses. Stories and loading don't count.</summary>
    const float MostAwaited = 60, MostAwaitedInAll = 900;

    public static readonly LuaScript.FunctionBind[] Functions =
        [.. LuaBinder.Of<QuestLuaExecuter>().Select(static function => NoteUse(function))];

    /// <summary>Those that run, side by side; the first is the oldest.</summary>
    readonly List<Course> courses = [];

    /// <summary>For functions to come.</summary>
    readonly Stack<LuaScript.Strand> idle = [];

    /// <summary>The one that is speaking right now.</summary>
    Course? current;

    string _scriptName = "";
    float clock, lastTime;
    bool available;
    bool waitBattlePhase, preloadBattle, waitCapture, isEffLoading, waitAdv;

    public static QuestLuaExecuter? Instance { get; private set; }

    [Context] static BattleManager? Battle => BattleManager.InstanceOrNull;

    /// <summary>Stands still while the player is in a menu, so that nothing the script shows is missed.</summary>
    protected override float Now
    {
        get
        {
            if (Battle is not { IsHeldByPlayer: true }) clock += Time.Now - lastTime;
            lastTime = Time.Now;
            return clock;
        }
    }

    static SceneController Scenes => AppManager.Instance.SceneController;

    static Dictionary<int, QuestPhaseInfo> Phases => DataManager.Instance.BattleSetupInfo?.PhaseList ?? [];

    public static QuestLuaExecuter CreateInstance() =>
        Instance != null ? Instance : Instance = AppManager.Instance.Owner.Add<QuestLuaExecuter>();

    public void LoadScript(string name)
    {
        _scriptName = name;
        LuaGlobal.CreateInstance().ScriptMng.LoadScript(name);
    }

    /// <summary>Once the text is loaded.</summary>
    public void PrepareScript()
    {
        LuaGlobal.CreateInstance().ScriptMng.Run(this, _scriptName);
        available = true;
        SetGlobalValues();
        Run("start", ScriptPhase.Start, STATE.FINISHED);
    }

    public override void Init()
    {
        manualUpdate = true;
        _funcTable = [.. Functions];
        base.Init();
    }

    /// <summary>Every frame.</summary>
    public void UpdateMe()
    {
        WatchStory();
        if (available && isRunning) UpdateScript();
    }

    public override void UpdateScript()
    {
        if (IsAnyWait() || Battle is { IsHeldByPlayer: true }) return;
        UpdateTimer();
        for (var i = 0; i < courses.Count;)
        {
            var course = courses[i];
            Step(course);
            if (i < courses.Count && courses[i] == course) i++;
        }
        isRunning = courses.Count > 0;
    }

    /// <summary>Something that the script has set going isn't over yet.</summary>
    public bool IsAnyWait()
    {
        var battle = Battle;
        waitBattlePhase &= battle != null && (!battle.Loading.AreUnitsReady || battle.IsFaderBusy());
        preloadBattle = preloadBattle && Scenes.GetScene<BattleScene>() is var scene
            && (scene == null || scene.IsLoading);
        waitCapture &= EncountEffect.Instance != null && EncountEffect.Instance.IsCaptureBusy();
        isEffLoading &= battle != null && battle.ScriptOrders.IsEffectLoading;
        return waitBattlePhase || preloadBattle || waitCapture || isEffLoading || waitAdv || leap is { IsDone: false };
    }

    public bool IsRunning() => IsAnyWait() || isRunning;

    public bool IsRunningForAdv() => !waitAdv && IsRunning();

    public void OnNewPhase(int phaseNo, int phaseType) =>
        Run("OnNewPhase", ScriptPhase.NewPhase, STATE.FINISHED, phaseNo, phaseType);

    public void OnEndPhase()
    {
        // What is running goes on, but now the quest waits for it.
        foreach (var course in courses)
            if (!course.IsOfWave) course.Moment = ScriptPhase.EndPhase;
        var type = Phases.TryGetValue(GetCurrentPhase(), out var info) ? info.PhaseType : (int)QuestPhaseType.Adventure;
        if (!waitAdv) Run("OnEndPhase", ScriptPhase.EndPhase, STATE.BEGIN_START, GetCurrentPhase(), type);
    }

    public void OnBattleWaveIn(int waveNo, ScriptPhase moment) =>
        Run("OnBattleWaveIn", moment, STATE.BEGIN_START, GetCurrentPhase(), waveNo, (int)moment);

    public void OnBattleWaveOut(int waveNo, ScriptPhase moment) =>
        Run("OnBattleWaveOut", moment, STATE.BEGIN_START, GetCurrentPhase(), waveNo, (int)moment);

    /// <summary>Its answer is there for <see cref="RetrieveValue"/>.</summary>
    public bool ExecuteCallback(string funcName, params ReadOnlySpan<object?> parameters) =>
        Run(funcName, ScriptPhase.Callback, STATE.FINISHED, parameters);

    public bool InvokeCallback(string funcName, params ReadOnlySpan<object?> parameters) =>
        Run(funcName, ScriptPhase.Callback, STATE.BEGIN_START, parameters);

    /// <summary>For a battle without a quest: the script is stepped, and its end leads to no other phase.</summary>
    public void SetBattleDebug()
    {
        foreach (var course in courses) course.Moment = ScriptPhase.Callback;
    }

    /// <summary>What was begun in the wave ends with it, and the words that it shows go.</summary>
    public void OnWaveOver()
    {
        foreach (var course in courses.FindAll(static course => course.IsOfWave))
        {
            End(course);
            Battle.IfExists?.Hud.HideText();
        }
    }

    public object? RetrieveValue() => GetStackValue(-1);

    protected override void OnDestroyed()
    {
        if (ReferenceEquals(Instance, this)) Instance = null;
        base.OnDestroyed();
    }

    void SetGlobalValues()
    {
        SetValue("NumPhases", Phases.Keys.DefaultIfEmpty().Max());
        SetValue("NumWaves", Phases.Keys.Count(IsBattlePhase));
    }

    static bool IsBattlePhase(int phaseNo) =>
        Phases.TryGetValue(phaseNo, out var info) && info.PhaseType == (int)QuestPhaseType.Battle;

    /// <param name="afterwards">
    /// Anything but finished lets a function that ends at once hold up its caller for a step.
    /// </param>
    bool Run(string function, ScriptPhase moment, STATE afterwards, params ReadOnlySpan<object?> arguments)
    {
        if (!available) return false;
        if (!_script.PushGlobalFunction(function)) return false;
        // The time in which the script was idle is no part of its first pause.
        UpdateTimer();
        var course = new Course(moment) { Strand = idle.TryPop(out var strand) ? strand : default };
        courses.Add(course);
        Resume(course, afterwards, arguments);
        return true;
    }

    void Step(Course course)
    {
        var waited = IsAwaited(course) ? Time.Delta : 0;
        course.Awaited += waited;
        course.AwaitedInAll += waited;
        if (course.Awaited >= MostAwaited || course.AwaitedInAll >= MostAwaitedInAll)
        {
            Vantrel.Log.Warn($"{_scriptName} holds the quest up for too long and was stopped.");
            Fail(course);
        }
        else if (elapsed >= course.WakesAt) Resume(course, STATE.FINISHED);
    }

    /// <summary>A scene may last, as long as something happens in it.</summary>
    static LuaScript.FunctionBind NoteUse(LuaScript.FunctionBind function) =>
        function.name.StartsWith("Get", StringComparison.Ordinal) ? function : function with
        {
            luaCall = script =>
            {
                if (script.component is QuestLuaExecuter { current: { } course }) course.Awaited = 0;
                return function.luaCall(script);
            },
        };

    static bool IsAwaited(Course course) =>
        course.Moment is ScriptPhase.Start or ScriptPhase.NewPhase or ScriptPhase.EndPhase
        || Battle is var battle && battle != null && battle.IsStoppedByScript;

    void Resume(Course course, STATE afterwards, params ReadOnlySpan<object?> arguments)
    {
        State = STATE.RUNNING_START;
        isRunning = true;
        _pauseTimer = 0;
        current = course;
        _script.Swap(ref course.Strand);
        var result = _script.Execute(arguments);
        _script.Swap(ref course.Strand);
        current = null;
        AfterResume(result, afterwards);
        course.WakesAt = elapsed + _pauseTimer;
        if (State == STATE.ERROR) Fail(course);
        else if (!isRunning || !courses.Contains(course)) End(course);
        if (_script.IsExited) courses.Clear();
        isRunning = courses.Count > 0;
    }

    /// <summary>What it has stopped, it can't lift any more.</summary>
    void Fail(Course course)
    {
        End(course);
        Battle.IfExists?.Pause.ReleaseFromScript();
    }

    void End(Course course)
    {
        courses.Remove(course);
        isRunning = courses.Count > 0;
        if (course != current) idle.Push(course.Strand);
    }
}
