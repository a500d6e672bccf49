/*
 * Drives a script through a small state machine. RunScript prepares the script and runs its text,
 * after which OnUpdate calls UpdateScript, unless manualUpdate leaves the stepping to an owner. A
 * BEGIN state pushes the function to call, the matching RUNNING state executes or resumes it, and
 * AfterResume picks the next state from the outcome. A yield keeps the RUNNING state and may set
 * _pauseTimer, which UpdateTimer counts down before the script is resumed. The marked methods at
 * the end are what LuaBinder uses to move arguments and results.
 */
using static LuaNative.LuaScript;

namespace LuaNative;

/// <summary>
/// Owns a script and steps it: "start" once, then its update function again and again. Each of them may yield, and
/// pauses for as many seconds as it yields. A class of this kind gives scripts its <see cref="PublishedAttribute"/>
/// methods.
/// </summary>
public class LuaExecuter : Component
{
    public enum STATE { IDLE, BEGIN_START, RUNNING_START, BEGIN_UPDATE, RUNNING_UPDATE, END_UPDATE, FINISHED, ERROR }

    /// <summary>Up to here a float holds every whole number.</summary>
    const int FloatPrecision = 1 << 23;
    /// <summary>
    /// Only an excess over a whole number is forgiven: 3.00005 is read as an int, but 2.99995 stays
    /// a float.
    /// </summary>
    const double WholeTolerance = 0.0001;

    public string UpdateFuncName = "update";

    protected readonly LuaScript _script;
    /// <summary>
    /// Has to be set before the first Init, which hands it to the script on creation; later calls
    /// of Init don't create the script again.
    /// </summary>
    protected List<FunctionBind>? _funcTable;
    /// <summary>
    /// Seconds left to pause; at zero or below the script may go on.
    /// </summary>
    protected float _pauseTimer;

    float _prevTime, _deltaTime;

    public LuaExecuter() => _script = new(this);

    public STATE State { get; protected set; }

    /// <summary>
    /// Gates OnUpdate, while State tells which function is due or under way.
    /// </summary>
    public bool isRunning { get; protected set; }

    /// <summary>Seconds since the last <see cref="Init"/>.</summary>
    public float elapsed { get; private set; }

    /// <summary>Its owner steps it.</summary>
    public bool manualUpdate { get; protected set; }

    /// <summary>The clock by which the script pauses, in seconds.</summary>
    protected virtual float Now => Time.Now;

    public LuaScript GetScript() => _script;

    public float GetPauseTimer() => _pauseTimer;

    public virtual void Init()
    {
        isRunning = true;
        State = STATE.BEGIN_START;
        // The first step then measures from here and not from the clock's zero.
        _prevTime = Now;
        elapsed = _pauseTimer = _deltaTime = 0;
        if (!_script.IsCreated) _script.Create(_funcTable);
    }

    /// <summary>Runs the text, which defines the script's functions.</summary>
    public void RunScript(string text, string? scriptName = null)
    {
        Init();
        if (_script.LoadScript(text, scriptName) && _script.Execute() == LUASTATE.ERROR) isRunning = false;
    }

    public void AddLibrary(string name, string text) => _script.AddLibrary(name, text);

    /// <summary>True while the script pauses.</summary>
    public bool UpdateTimer()
    {
        var now = Now;
        // A clock that steps back counts as standing still, so elapsed never shrinks and a pause
        // never grows.
        _deltaTime = MathF.Max(now - _prevTime, 0);
        _prevTime = now;
        elapsed += _deltaTime;
        _script.AddTime(_deltaTime);
        // With 0.5 seconds to pause and steps of 0.2, the first two calls leave 0.3 and 0.1 and
        // answer true, and the third answers false. What is overshot isn't taken off the next
        // pause.
        return _pauseTimer > 0 && (_pauseTimer -= _deltaTime) > 0;
    }

    public virtual void UpdateScript()
    {
        if (UpdateTimer()) return;
        // Without a "start" the state moves on and this step ends, so the update function is first
        // looked up in the next step.
        if (State == STATE.BEGIN_START && !CreateCoroutine("start", STATE.RUNNING_START, STATE.BEGIN_UPDATE)) return;
        // When the function is missing, the state becomes FINISHED by default and later steps only
        // move the clock.
        if (State == STATE.BEGIN_UPDATE
            && (UpdateFuncName == "" || !CreateCoroutine(UpdateFuncName, STATE.RUNNING_UPDATE, STATE.FINISHED)))
            return;

        if (State == STATE.RUNNING_START) AfterResume(_script.Execute(), STATE.BEGIN_UPDATE);
        else if (State == STATE.RUNNING_UPDATE)
        {
            // A fresh call gets this as its argument, a resumed one as the result of its yield. It
            // is the time of the last timer step alone, so after a long pause it doesn't include
            // the whole wait.
            _script.PushFloat(_deltaTime);
            AfterResume(_script.Execute(1), STATE.BEGIN_UPDATE);
        }
    }

    public bool GotoState(string name)
    {
        // Otherwise the new state would have to sit out the pause of the old one.
        if (isRunning) _pauseTimer = 0;
        return isRunning && _script.GotoState(name, false);
    }

    public string GetCurrentState() => _script.GetCurrentState();

    public void SetValue(string name, int value) => Store(name, value, static (script, v) => script.PushInt(v));

    public void SetValue(string name, bool value) => Store(name, value, static (script, v) => script.PushBool(v));

    public void SetValue(string name, float value) => Store(name, value, static (script, v) => script.PushFloat(v));

    public void SetValue(string name, string value) => Store(name, value, static (script, v) => script.PushString(v));

    public void SetValue(string name, Table value) => Store(name, value, static (script, v) => script.PushTable(v));

    public bool GetBoolValue(string name) => _script.IsCreated && _script.GetGlobalBool(name);

    public int GetIntValue(string name) => _script.IsCreated ? _script.GetGlobalInt(name) : 0;

    /// <summary>A bool, an int, a float, a text or a <see cref="Table"/>; null for anything else.</summary>
    public object? GetStackValue(int index) => _script.GetType(index) switch
    {
        LUATYPE.BOOLEAN => _script.GetBool(index),
        LUATYPE.NUMBER when Math.Abs(_script.GetNumber(index)) is var size
            && (size > FloatPrecision || size % 1 < WholeTolerance) => _script.GetInt(index),
        LUATYPE.NUMBER => _script.GetFloat(index),
        LUATYPE.STRING => _script.GetString(index),
        LUATYPE.TABLE => _script.GetTable(index),
        _ => null,
    };

    protected override void OnUpdate()
    {
        // The owner's own steps may move the timer in the same frame too. Each call adds only what
        // has passed since the one before, so no time counts twice.
        if (isRunning && manualUpdate) UpdateTimer();
        else if (isRunning) UpdateScript();
    }

    protected override void OnDestroyed()
    {
        _script.Release();
        _funcTable = null;
        // Keeps OnUpdate from stepping the released script.
        isRunning = false;
    }

    protected bool CreateCoroutine(string funcName, STATE nextStat, STATE otherStat)
    {
        // A function that is found stays on the script's stack for the next Execute, so nothing
        // may be pushed in between except its arguments.
        var found = _script.PushGlobalFunction(funcName);
        State = found ? nextStat : OnEmptyCoroutine(otherStat);
        return found;
    }

    protected void AfterResume(LUASTATE result, STATE nextStat)
    {
        // Checked first, so that a script that has exited counts as finished whatever its last
        // result was.
        if (_script.IsExited)
        {
            State = STATE.FINISHED;
            isRunning = OnFinishScript(true, true);
        }
        else if (result == LUASTATE.ERROR)
        {
            State = STATE.ERROR;
            isRunning = false;
        }
        else if (result == LUASTATE.END)
        {
            State = nextStat;
            // By default the executer runs on unless the next state is FINISHED: a finished
            // "start" leads to BEGIN_UPDATE and keeps it running.
            isRunning = OnFinishScript(false, nextStat == STATE.FINISHED);
        }
        else if (_script.GetType(0) == LUATYPE.NUMBER) _pauseTimer = MathF.Max(_script.GetFloat(0), 0);
    }

    /// <summary>The script lacks the function; answers the state to go on in.</summary>
    protected virtual STATE OnEmptyCoroutine(STATE otherStat) => otherStat;

    /// <summary>A function has ended; answers whether the executer runs on.</summary>
    protected virtual bool OnFinishScript(bool isExited, bool nextFinished) => !nextFinished;

    /// <summary>
    /// LuaBinder finds a reader by its return type, with enums read as int, and insists on exactly
    /// one. A second reader for a type, or none, makes the published function throw when it is
    /// compiled at its first call. A private one here would not be found from a derived class.
    /// </summary>
    [Argument] protected int ReadInt(int index) => _script.GetInt(index);
    [Argument] protected float ReadFloat(int index) => _script.GetFloat(index);
    [Argument] protected bool ReadBool(int index) => _script.GetBool(index);
    [Argument] protected string? ReadString(int index) => _script.GetString(index);
    [Argument] protected LuaArg ReadArg(int index) => new(index);
    /// <summary>
    /// Null for whatever isn't a number, so a method can tell a missing argument from 0.
    /// </summary>
    [Argument] protected int? SafeGetInt(int index) => _script.GetType(index) == LUATYPE.NUMBER ? ReadInt(index) : null;

    /// <summary>
    /// Chosen by exact parameter type. The compiled function reports a fixed number of results, one
    /// for each part of a tuple, so a Push must leave exactly one value, even for null.
    /// </summary>
    [Result] protected void Push(int value) => _script.PushInt(value);
    [Result] protected void Push(float value) => _script.PushFloat(value);
    [Result] protected void Push(bool value) => _script.PushBool(value);
    [Result] protected void Push(string? value) => _script.PushString(value);
    [Result] protected void Push(int[]? values) => _script.PushObject(values);
    [Result] protected void Push(Table? value) => _script.PushObject(value);
    [Result] protected void Push(object? value) => _script.PushObject(value);
    [Result] protected void Push(DynValue? value) => _script.PushValue(value ?? DynValue.Nil);

    [Result]
    protected void Push(int? value)
    {
        if (value is { } number) _script.PushInt(number);
        else _script.PushNil();
    }

    [Result]
    protected void Push(List<int>? values)
    {
        // Reads the list's own storage without a copy, so the list must not change during the
        // call.
        if (values != null) _script.PushArray(CollectionsMarshal.AsSpan(values));
        else _script.PushNil();
    }

    /// <summary>
    /// The value travels as an argument, so the callers' lambdas capture nothing and make no
    /// garbage. Before the script is created the value is dropped, not kept for later.
    /// </summary>
    void Store<T>(string name, T value, Action<LuaScript, T> push)
    {
        if (!_script.IsCreated) return;
        push(_script, value);
        _script.SetGlobal(name);
    }
}
