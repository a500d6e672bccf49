/*
 * Sets up the limited Lua environment of a script and meters each run of it. OpenSandbox, called
 * by Create once the state knows its owner number, opens the libraries and runs the Lua prelude
 * that wraps the costly functions. Resume then refills one budget, from which the count hook, the
 * allocator, calls into the game and the prelude's own payments all draw through Spend. When it
 * falls below zero the hook stops the script by a yield or by errors, and Execute reports the
 * failure from the negative budget.
 */
using System.Diagnostics;
using System.Text;
using Tessary.Battle;
using static LuaNative.DLL;

namespace LuaNative;

// What a script may use, and how much of it. It reaches no file, no process and no object of the game; one that
// loops or fills its memory fails, and nothing else does.
public sealed unsafe partial class LuaScript
{
    const long MaxBytes = 16 << 20;
    /// <summary>In instructions, from a resume to the next yield. Memory and calls into the game count, too.</summary>
    const long Budget = 10_000_000;
    /// <summary>
    /// Each firing of the hook takes this much from the budget, so plain code lasts for 10,000
    /// firings and is stopped at the next.
    /// </summary>
    const int HookInterval = 1000;
    const int CallCost = 500;
    /// <summary>
    /// In seconds. Few instructions can take long, such as comparing long texts; nothing else comes near.
    /// </summary>
    const int MostTime = 2;
    /// <summary>
    /// Growth is paid for and freeing refunds nothing: 80,000,000 bytes asked for in one run use up
    /// the budget, however little is held at a time.
    /// </summary>
    const int BytesPerInstruction = 8;

    static readonly (string Name, string Opener)[] openLibraries =
    [
        ("_G", "luaopen_base"), ("string", "luaopen_string"), ("table", "luaopen_table"), ("math", "luaopen_math"),
        ("coroutine", "luaopen_coroutine"),
    ];

    /// <summary>
    /// As a hook, this lets native code raise the error, so that the jump crosses no managed frame.
    /// </summary>
    static readonly nint raiseError = Export("lua_error");

    /// <summary>
    /// Create sets these as globals after the prelude has run, so "error" here replaces Lua's own
    /// and a script that calls it simply goes on.
    /// </summary>
    static readonly FunctionBind[] builtIns =
    [
        new("print", static _ => 0),
        new("warning", static _ => 0),
        new("error", static _ => 0),
        new("getTime", static script => script.Answer(script.elapsed)),
        new("exit", Exit),
        new("random", Random),
    ];

    /// <summary>Takes away or bounds whatever runs where the hook can't stop it.</summary>
    const string Prelude = """
        local library, draw, spend = ...
        local assert, load, pcall, setmetatable, type = assert, load, pcall, setmetatable, type
        local rawget, rawlen, rawset = rawget, rawlen, rawset
        local gsub, rep, concat, sort, unpack = string.gsub, string.rep, table.concat, table.sort, table.unpack
        local floor, log, tostring = math.floor, math.log, tostring
        dofile, loadfile, collectgarbage, warn, string.dump = nil

        function _G.load(text, name, _, ...) return load(text, name, "t", ...) end

        local loaded = {}
        function require(name)
          if loaded[name] == nil then
            loaded[name] = true
            loaded[name] = assert(load(assert(library(name), "no such library"), "=" .. name, "t"))() or true
          end
          return loaded[name]
        end

        -- The battle's chance, so that the same seed gives the same battle.
        function math.randomseed() end
        function math.random(least, most)
          if not least then return draw() end
          if not most then least, most = 1, least end
          return least + floor(draw() * (most - least + 1))
        end

        -- Finalizers and message handlers run without the hook.
        function _G.setmetatable(t, meta)
          assert(type(meta) ~= "table" or rawget(meta, "__gc") == nil, "no finalizers")
          return setmetatable(t, meta)
        end
        local function handled(handler, ok, ...)
          if ok then return true, ... end
          return false, (handler(...))
        end
        function xpcall(f, handler, ...) return handled(handler, pcall(f, ...)) end

        -- What texts do by themselves is counted on below.
        getmetatable("").__metatable = false

        -- So do the library's own loops: they are paid for beforehand, and get plain tables, which stay as they are.
        local function pay(steps)
          if steps > 1000 then assert(spend(steps), "too much at once") end
        end
        function string.rep(text, count, between)
          pay(count / 4)
          return rep(text, count, between)
        end
        for _, name in ipairs { "find", "match", "gmatch", "gsub" } do
          local search = string[name]
          string[name] = function(text, pattern, ...)
            local _, repeats = gsub(pattern, "[*+?-]", "")
            local _, pairs = gsub(pattern, "%%[b1-9]", "")
            pay((#tostring(text) + 1) ^ (repeats + pairs + 1) * #tostring(pattern) / 8)
            return search(text, pattern, ...)
          end
        end
        local function copy(t, first, last)
          local plain = {}
          for i = first, last do plain[i - first + 1] = rawget(t, i) end
          return plain
        end
        function table.concat(t, between, first, last)
          first, last = first or 1, last or rawlen(t)
          pay(last - first)
          return concat(copy(t, first, last), between, 1, last - first + 1)
        end
        function table.sort(t, less)
          local count = rawlen(t)
          pay(4 * count * log(count + 1, 2))
          local sorted = copy(t, 1, count)
          sort(sorted, less)
          for i = 1, count do rawset(t, i, sorted[i]) end
        end
        function table.unpack(t, first, last)
          last = last or #t
          pay(last - (first or 1))
          return unpack(t, first, last)
        end
        local function move(from, first, last, at, to)
          to = to or from
          local a, b, step = 0, last - first, 1
          if at > first then a, b, step = b, a, -1 end
          for i = a, b, step do to[at + i] = from[first + i] end
          return to
        end
        table.move = move
        function table.insert(t, ...)
          local at, value = ...
          if select("#", ...) == 1 then at, value = #t + 1, at end
          move(t, at, #t, at + 1)[at] = value
        end
        function table.remove(t, at)
          local last = #t
          at = at or last
          local value = t[at]
          if at <= last then move(t, at + 1, last, at)[last] = nil end
          return value
        end
        """;

    /// <summary>
    /// The bytes are counted over the whole life of the state, also outside a run; the other two
    /// are set anew by each Resume.
    /// </summary>
    long bytesInUse, budget, resumedAt;
    /// <summary>Only now may memory be refused: the error that follows jumps out of whoever has asked.</summary>
    bool inScript;

    /// <summary>
    /// A yield forced by the hook has the same status as the script's own; only the negative budget
    /// tells them apart.
    /// </summary>
    bool IsOverLimit => budget < 0;

    /// <summary>For a function of the game that is dear: counts as so many instructions more.</summary>
    public bool Spend(long instructions) => (budget -= instructions) >= 0;

    void OpenSandbox()
    {
        // Each call leaves its library on the stack as well as in a global; LoadScript clears
        // these away.
        foreach (var (name, opener) in openLibraries)
            fixed (byte* library = Encoding.UTF8.GetBytes(name + "\0"))
                luaL_requiref(L, library, Export(opener), 1);
        LoadScript(Prelude, "sandbox");
        // The prelude takes the three functions as library, draw and spend, in this order. It
        // keeps them in locals, so they get no global names.
        PushFunction(new("library", ScriptLoader));
        // A float holds whole numbers up to 1 << 24 exactly, so the division loses nothing:
        // 8,388,608 gives 0.5.
        PushFunction(
            new("draw", static script => script.Answer(BattleRandom.Fight.Range(0, 1 << 24) / (float)(1 << 24))));
        PushFunction(new("spend", static script =>
        {
            // The cap keeps a huge price, such as 1e300, within a long. A refused price has still
            // been taken, so the run fails even if the script catches the error.
            script.PushBool(script.Spend((long)Math.Min(script.GetNumber(0), Budget)));
            return 1;
        }));
        // Anything but END means that the prelude stopped halfway, with some functions still
        // unbounded; no script may start on such a state.
        if (Execute(3) != LUASTATE.END) throw new InvalidOperationException(errorMessage);
    }

    int Resume(int numArgs, out int numResults)
    {
        budget = Budget;
        resumedAt = Stopwatch.GetTimestamp();
        // A hook belongs to one thread, and main has none to pass on. Coroutines that the script
        // makes inherit this one.
        lua_sethook(coroutine, (nint)(delegate* unmanaged<nint, nint, void>)&Count, CountHook, HookInterval);
        int count;
        // Refusing memory outside lua_resume would raise an error with nothing to catch it. The
        // other flag keeps callbacks from starting, loading or releasing this script meanwhile.
        running = inScript = true;
        var status = lua_resume(coroutine, 0, numArgs, &count);
        running = inScript = false;
        numResults = count;
        return status;
    }

    [UnmanagedCallersOnly]
    static void Count(nint thread, nint debug)
    {
        var script = LuaDataToInstance(thread);
        // Time is looked at only here, between instructions; −1 makes the Spend below fail and
        // IsOverLimit hold afterwards.
        if (Stopwatch.GetElapsedTime(script.resumedAt).TotalSeconds > MostTime) script.budget = -1;
        if (script.Spend(HookInterval)) return;
        // Only the script's outermost coroutine yields to the host; one made by the script would
        // yield to the script itself.
        if (thread == script.coroutine && lua_isyieldable(thread) != 0)
        {
            // Within a hook this call returns, and the yield takes place after the hook has ended,
            // so it must carry no results and nothing may follow.
            _ = lua_yieldk(thread, 0, 0, 0);
            return;
        }
        // No way back to the host from here: so every instruction fails, until nothing is left to catch it.
        lua_sethook(thread, raiseError, CountHook, 1);
        // Once the error has ended an inner coroutine, the outer one would go on; with this hook
        // it fails at its next instruction.
        lua_sethook(script.coroutine, raiseError, CountHook, 1);
    }

    /// <summary>
    /// Lua's allocator: a new size of zero frees the block, and null for any other size means
    /// refusal, with the old block left intact.
    /// </summary>
    [UnmanagedCallersOnly]
    static void* Allocate(nint owner, void* block, nuint oldSize, nuint newSize)
    {
        var script = OwnerDataToInstance(owner);
        // For a new block Lua passes the kind of object as the old size, so it mustn't be
        // subtracted. From 64 to 96 bytes the growth is 32, which costs 4 instructions.
        var growth = (long)newSize - (block == null ? 0 : (long)oldSize);
        // Shrinking and freeing are never refused, as Lua relies on them. After a refusal Lua
        // collects garbage and tries again before it raises its memory error.
        if (growth > 0 && script.inScript
            && (growth > MaxBytes - script.bytesInUse || !script.Spend(growth / BytesPerInstruction)))
            return null;
        script.bytesInUse += growth;
        if (newSize != 0) return NativeMemory.Realloc(block, newSize);
        NativeMemory.Free(block);
        return null;
    }

    /// <summary>
    /// An unknown name gives nil, on which the assert in the prelude's "require" fails.
    /// </summary>
    static int ScriptLoader(LuaScript script)
    {
        script.PushString(_libraries.GetValueOrDefault(script.GetString(0) ?? ""));
        return 1;
    }

    /// <summary>
    /// Only sets the flag: the function runs on to its next yield or end, and Execute resumes
    /// nothing more until LoadScript clears it.
    /// </summary>
    static int Exit(LuaScript script)
    {
        script.IsExited = true;
        return 0;
    }

    /// <summary>From 1 or the first argument up to the last or 100; the upper end itself hardly ever comes.</summary>
    static int Random(LuaScript script)
    {
        var count = script.GetStackCount();
        var least = count > 1 ? script.GetFloat(0) : 1;
        var most = count > 0 ? script.GetFloat(count > 1 ? 1 : 0) : 100;
        // The cast cuts off the fraction: random(6) draws between 1 and 6, and 5.98 becomes 5.
        script.PushInt((int)BattleRandom.Fight.Range(least, most));
        return 1;
    }

    int Answer(float value)
    {
        PushFloat(value);
        return 1;
    }
}
