using System.Text;
using static LuaNative.DLL;

namespace LuaNative;

/// <summary>A function of the game that scripts may call. It answers how many results it has pushed.</summary>
public delegate int LuaCall(LuaScript script);

/// <summary>
/// One Lua state. It runs one function at a time, as a coroutine: <see cref="PushGlobalFunction"/> chooses it, and
/// each <see cref="Execute(int)"/> lets it run until it yields or ends; <see cref="Swap"/> lets several take turns.
/// Scripts are downloaded code: see the sandbox.
/// </summary>
public sealed unsafe partial class LuaScript(LuaExecuter? component = null)
{
    public enum LUASTATE { ERROR = -1, END = 0, YIELD = 1 }

    public readonly record struct FunctionBind(string name, LuaCall luaCall);

    /// <summary>What a function runs on, and where it stands. One whose function has ended takes another.</summary>
    public record struct Strand
    {
        internal nint coroutine;
        internal int key;
        internal bool suspended;
    }

    /// <summary>From here on the registry keeps the coroutines from being collected.</summary>
    const int FirstCoroutineKey = 3;

    static readonly Dictionary<string, string> _libraries = [];
    /// <summary>A script's place here is the number by which Lua's calls find it.</summary>
    static readonly List<LuaScript?> instances = [];

    readonly List<FunctionBind> functions = [];
    nint main;
    Strand strand;
    int lastCoroutineKey = FirstCoroutineKey - 1;
    /// <summary>The stack that is read and written: in a callback the caller's, else the main thread's.</summary>
    nint L;
    bool _shouldBeReset, running;
    string scriptName = "", errorMessage = "", state = "";
    float elapsed;

    public LuaExecuter? component { get; private set; } = component;

    /// <summary>The script has called "exit".</summary>
    public bool IsExited { get; private set; }

    public bool IsCreated => main != 0;

    nint coroutine => strand.coroutine;

    public static void ClearCommonLibralries() => _libraries.Clear();

    /// <summary>Why the text wouldn't load; null when it would. Nothing runs, and any thread may ask.</summary>
    public static string? FindMistake(string text, string name)
    {
        var reader = new LuaScript { L = luaL_newstate(), scriptName = name };
        var mistake = reader.Compile(text) ? null : reader.GetString(-1);
        lua_close(reader.L);
        return mistake;
    }

    /// <summary>All scripts share the libraries; the first text under a name stays.</summary>
    public void AddLibrary(string name, string text) => _libraries.TryAdd(name.Replace(".lua", ""), text);

    public bool Create(IEnumerable<FunctionBind>? functionTable)
    {
        var owner = RegisterInstance(this);
        L = main = lua_newstate(&Allocate, owner);
        if (main == 0) return false;
        OwnerData(main) = owner;

        OpenSandbox();
        foreach (var (name, call) in builtIns.Concat(functionTable ?? [])) AddFunction(name, call);
        elapsed = 0;
        return true;
    }

    public void AddFunction(string name, LuaCall call)
    {
        PushFunction(new(name, call));
        SetGlobal(name);
    }

    public void Release()
    {
        if (running) throw new InvalidOperationException($"{scriptName} is still running.");
        if (main != 0) lua_close(main);
        if (instances.IndexOf(this) is >= 0 and var owner) instances[owner] = null;
        main = 0;
        strand = default;
        L = 0;
        component = null;
        errorMessage = "";
        functions.Clear();
    }

    /// <summary>Compiles the text; the next <see cref="Execute(int)"/> runs it.</summary>
    public bool LoadScript(string text, string? name)
    {
        if (!IsCreated || running) return false;
        IsExited = false;
        scriptName = name ?? "script";
        lua_settop(L, 0);
        _shouldBeReset = Compile(text);
        if (!_shouldBeReset) Fail(GetString(-1));
        return _shouldBeReset;
    }

    /// <param name="forExec">The next <see cref="Execute(int)"/> starts it, and drops what was running before.</param>
    public bool PushGlobalFunction(string name, bool forExec = true)
    {
        if (!IsCreated || forExec && running) return false;
        var found = GetGlobal(name, clearStack: forExec) == LUATYPE.FUNCTION;
        if (!found) PopStack(1);
        if (forExec) _shouldBeReset = found;
        return found;
    }

    public LUASTATE Execute(ReadOnlySpan<object?> args)
    {
        foreach (var arg in args) PushObject(arg);
        return Execute(args.Length);
    }

    /// <summary>The arguments lie on the stack; afterwards it holds what was yielded or returned.</summary>
    public LUASTATE Execute(int numArgs = 0)
    {
        if (!IsCreated || running) return LUASTATE.ERROR;
        var starts = _shouldBeReset;
        _shouldBeReset = false;
        if (IsExited || !starts && !strand.suspended)
        {
            lua_settop(main, 0);
            return LUASTATE.END;
        }
        if (starts && (coroutine == 0 || strand.suspended))
        {
            if (strand.key == 0) strand.key = ++lastCoroutineKey;
            strand.coroutine = lua_newthread(main);
            lua_rawseti(main, Registry, strand.key);
        }
        Move(main, coroutine, starts ? numArgs + 1 : numArgs);
        lua_settop(main, 0);

        var status = Resume(numArgs, out var numResults);
        strand.suspended = status == Yielded;
        if (IsOverLimit) return Fail($"{scriptName} was stopped: it takes too long.");
        if (status is not (Ok or Yielded))
        {
            Move(coroutine, main, 1);
            return Fail(GetString(-1));
        }
        Move(coroutine, main, numResults);
        return strand.suspended ? LUASTATE.YIELD : LUASTATE.END;
    }

    /// <summary>Takes up another function; the one before stays where it is.</summary>
    public void Swap(ref Strand other) => (strand, other) = (other, strand);

    public string GetErrorMessage() => errorMessage;

    public void AddTime(float seconds) => elapsed += seconds;

    public bool GotoState(string name, bool forceChange)
    {
        var changes = forceChange || state != name;
        state = name;
        return changes;
    }

    public string GetCurrentState() => state;

    /// <summary>Gives the script the first free number.</summary>
    static int RegisterInstance(LuaScript script)
    {
        if (!instances.Contains(null)) instances.Add(null);
        var owner = instances.IndexOf(null);
        instances[owner] = script;
        return owner;
    }

    static LuaScript OwnerDataToInstance(nint owner) => instances[(int)owner]!;

    static LuaScript LuaDataToInstance(nint thread) => OwnerDataToInstance(OwnerData(thread));

    /// <summary>Pushes the text as a function, or what is wrong with it. Compiled code isn't taken.</summary>
    bool Compile(string text)
    {
        var bytes = Encoding.UTF8.GetBytes(text);
        fixed (byte* source = bytes, name = Encoding.UTF8.GetBytes($"={scriptName}\0"), textOnly = "t\0"u8)
            return luaL_loadbufferx(L, source, (nuint)bytes.Length, name, textOnly) == Ok;
    }

    static void Move(nint from, nint to, int count)
    {
        if (lua_checkstack(to, count) != 0) lua_xmove(from, to, count);
    }

    /// <summary>The coroutine is dropped as it is: closing it would run more of the script.</summary>
    LUASTATE Fail(string? message)
    {
        message ??= $"{scriptName} has failed.";
        if (message != errorMessage) Vantrel.Log.Warn(message);
        errorMessage = message;
        strand.coroutine = 0;
        strand.suspended = false;
        lua_settop(main, 0);
        return LUASTATE.ERROR;
    }

    void PushFunction(FunctionBind function)
    {
        PushInt(functions.Count);
        lua_pushcclosure(L, &Call, 1);
        functions.Add(function);
    }

    [UnmanagedCallersOnly]
    static int Call(nint thread)
    {
        var script = LuaDataToInstance(thread);
        var (name, call) = script.functions[(int)lua_tonumberx(thread, FirstUpvalue, null)];
        if (!script.Spend(CallCost)) return 0;
        script.L = thread;
        script.inScript = false;
        try
        {
            return call(script);
        }
        catch (Exception error)
        {
            // Let out, it would end the program. The script gets nil.
            Vantrel.Log.Warn($"{script.scriptName}: {name} has failed: {error}");
            return 0;
        }
        finally
        {
            script.L = script.main;
            script.inScript = true;
        }
    }
}
