/*
 * Runs Lua scripts in a small host and checks that they can't hang the engine, reach more than
 * they are given or disturb each other. Run puts a Host on a new scene object and runs the text at
 * once; functions named start and update are then driven by Step. Host publishes a few methods to
 * the scripts, and Say collects what they pass in Heard, which the tests compare together with the
 * state.
 */
using LuaNative;
using static LuaNative.LuaExecuter;

namespace Vantrel.Tests;

public class SandboxTests : EngineTest
{
    sealed class Host : LuaExecuter
    {
        public readonly List<string> Heard = [];

        /// <summary>
        /// Needs asks for a Random, and this gives none. The script then gets 0 and nil instead of
        /// the method's own results, so "{ Needs() }" is heard as "{1=0}".
        /// </summary>
        [Context] static Random? Absent => null;

        public override void Init()
        {
            // The functions are bound before the base sets itself up, so that they are in place by
            // then.
            _funcTable = [.. LuaBinder.Of<Host>()];
            base.Init();
        }

        [Published] void Say(LuaArg value) => Heard.Add($"{GetStackValue(value.Index) ?? "nil"}");
        /// <summary>
        /// Both names call this one method, and the pair arrives in Lua as two results. Split(7.9)
        /// cuts the number to 7 and halves it to 3; Halve(9, 3) has True as its second result.
        /// </summary>
        [Published("Split", "Halve")]
        static (int, bool) Split(int number, int by = 2) => (number / by, number % by == 0);
        [Published] static int Throw() => throw new InvalidOperationException();
        [Published] static (int, Table) Needs(Random _) => (1, []);
        [Published] Table Echo(LuaArg table) => _script.GetTable(table.Index);
    }

    static Host Run(string text)
    {
        var host = new SceneObject().Add<Host>();
        host.RunScript(text, "test");
        return host;
    }

    /// <summary>
    /// The bodies loop, recurse or use up memory without end, or stay long inside a single library
    /// call. Several wrap the loop in pcall, a coroutine or a metamethod, since a script that could
    /// catch its own stop would simply go on. The last one is a plain error, which must end in the
    /// same state.
    /// </summary>
    [Theory]
    [InlineData("while true do end")]
    [InlineData("while true do pcall(function() while true do end end) end")]
    [InlineData("while true do xpcall(function() while true do end end, function() while true do end end) end")]
    [InlineData("table.sort({ 1, 2, 3 }, function() while true do pcall(function() while true do end end) end end)")]
    [InlineData("local function deeper() while true do pcall(coroutine.wrap(deeper)) end end deeper()")]
    [InlineData("while true do pcall(coroutine.wrap(function() for i = 1, 900 do end end)) end")]
    [InlineData("while true do Split(4) end")]
    [InlineData("local function down() return 1 + down() end down()")]
    [InlineData("local text = 'x' while true do text = text .. text end")]
    [InlineData("kept = {} while true do kept[#kept + 1] = ('x'):rep(100000) coroutine.yield() end")]
    [InlineData("local _ = (''):rep(1 << 60)")]
    [InlineData("local _ = ('a'):rep(30000):find('.-.-.-.-b')")]
    [InlineData("local _ = ('('):rep(50000):find('%b()')")]
    [InlineData("while true do pcall(string.rep, '', 1 << 24) end")]
    [InlineData("while true do pcall(table.unpack, {}, 1, 400000) end")]
    [InlineData("local t = {} for i = 1, 100000 do t[i] = -i end while true do table.sort(t) end")]
    [InlineData("while true do Echo(table.pack(('x'):rep(9000):byte(1, -1))) end")]
    [InlineData("table.move({}, 1, 1 << 60, 1)")]
    [InlineData("table.insert(setmetatable({}, { __len = function() return 1 << 60 end }), 1, 1)")]
    [InlineData("setmetatable({}, { __gc = function() while true do end end })")]
    [InlineData("local _ <close> = setmetatable({}, { __close = function() while true do end end }) while true do end")]
    [InlineData("table.concat(setmetatable({}, { __index = function() return '' end }), '', 1, 1 << 60)")]
    [InlineData("getmetatable('').__tostring = function() return '' end ('a'):rep(30000):find('.-.-.-.-b')")]
    [InlineData("getmetatable('').__div = function() return 0 end ('').rep('', '1e18')")]
    [InlineData("local n = 1 table.sort(setmetatable({}, { __len = function() n = n << 9 return n end })) n = n + nil")]
    [InlineData("local _ = nil + 1")]
    public void ARunawayScriptEndsAlone(string body)
    {
        // Run only defines update here, so the body first runs inside Step, beside the other
        // script.
        var runaway = Run($"function update() {body} end");
        var other = Run("function update() Say(1) end");
        Step(200);
        Assert.Equal((STATE.ERROR, false), (runaway.State, runaway.isRunning));
        // The other script speaks once a frame and may miss at most two of the 200.
        Assert.InRange(other.Heard.Count, 198, 200);
        // Destroying the host must end as well, even when the script has left a looping __gc
        // handler behind.
        EngineObject.Destroy(runaway.Owner);
        Step(1);
    }

    /// <summary>
    /// An error raised by the script's own error call doesn't stop it, so 'on' is heard. A table
    /// that passes through Echo comes back with text keys, which is why ['2'] finds 20. In the list
    /// example { 1, 2, 3 } becomes { 1, 9, 2, 3 }, and moving its first entry to the end gives { 9,
    /// 2, 3, 1 }. The last table contains itself three times, and copying it must still end.
    /// </summary>
    [Theory]
    [InlineData("io or os or debug or package or dofile or loadfile or string.dump or collectgarbage", "nil")]
    [InlineData("load('\\27Lua', 'x', 'b')", "nil")]
    [InlineData("load('return 4')()", "4")]
    [InlineData("(pcall(require, 'io'))", "False")]
    [InlineData("require('shared').answer", "42")]
    [InlineData("error('never heard') or 'on'", "on")]
    [InlineData("(Split(7.9))", "3")]
    [InlineData("select(2, Halve(9, 3))", "True")]
    [InlineData("Throw()", "nil")]
    [InlineData("{ Needs() }", "{1=0}")]
    [InlineData("Echo { 10, 20, x = 'a', f = Say }['2']", "20")]
    [InlineData("3.00005", "3")]
    [InlineData("2.5", "2.5")]
    [InlineData("load('t = { 1, 2, 3 } table.insert(t, 2, 9) table.insert(t, table.remove(t, 1)) return t')()",
        "{1=9, 2=2, 3=3, 4=1}")]
    [InlineData("(function() local t = {} t.a, t.b, t.c = t, t, t return Echo(t) ~= nil end)()", "True")]
    public void ScriptsSeeOnlyWhatIsTheirs(string expression, string expected)
    {
        // Libraries are shared between scripts: one added through this object is found by the
        // host's own script. Clearing them first keeps the cases independent.
        LuaScript.ClearCommonLibralries();
        new LuaScript().AddLibrary("shared.lua", "return { answer = 42 }");
        Assert.Equal([expected], Run($"Say({expression})").Heard);
    }

    [Fact]
    public void TheHostRunsNoMetamethodOfAScript()
    {
        // Both handlers on the global table loop forever, so a read or write by the host that went
        // through them would never return normally.
        var host = Run(
            "local loop = function() while true do end end setmetatable(_G, { __index = loop, __newindex = loop })");
        host.SetValue("number", 3);
        for (var i = 0; i < 100; i++) Assert.False(host.GetBoolValue("missing"));
        Step(3);
        Assert.Equal((3, STATE.FINISHED), (host.GetIntValue("number"), host.State));
    }

    [Fact]
    public void AScriptThatIsNotThereYetHasNoValues() =>
        Assert.Equal((null, 0), (new LuaScript().GetGlobalString("x"), new LuaScript().GetGlobalInt("x")));

    [Fact]
    public void ChanceIsTheBattles()
    {
        // Each number holds both rolls: a 4 and a 57 make 4057. Equal seeds must repeat all
        // twenty, while the third run goes on from where the second stopped.
        const string Dice = "for i = 1, 20 do Say(math.random(6) * 1000 + random(1, 100)) end";
        BattleRandom.Seed(5);
        var first = Run(Dice).Heard;
        BattleRandom.Seed(5);
        Assert.Equal(first, Run(Dice).Heard);
        Assert.NotEqual(first, Run(Dice).Heard);
    }

    [Fact]
    public void StartRunsOnceThenUpdateUntilExit()
    {
        var host = Run("""
            function start() Say("start") coroutine.yield(0.5) Say("woken") end
            function update(dt) Say(dt > 0) count = (count or 0) + 1 if count == 2 then exit() end end
            """);
        // The first 25 steps end within the half second that start sleeps, and the next 25 go
        // beyond it. Only then does update begin, and its second call exits, so no third True
        // follows.
        Step(25);
        Assert.Equal(["start"], host.Heard);
        Step(25);
        Assert.Equal(["start", "woken", "True", "True"], host.Heard);
        Assert.Equal((STATE.FINISHED, false), (host.State, host.isRunning));
    }

    [Fact]
    public void ATableKeepsBothKindsOfKeysAndIsCopiedDeeply()
    {
        // The text "1" and the number 1 are different keys, and only the number is printed in
        // brackets.
        var table = new Table { ["1"] = "text", [1] = new Table { ["inner"] = 1 } };
        var copy = table.Clone();
        // Had the copy shared the inner table, the original would now show 2 as well.
        copy[1].Table!["inner"] = 2;
        copy.Remove("1");
        Assert.Equal(("{1=text, [1]={inner=1}}", "{[1]={inner=2}}"), ($"{table}", $"{copy}"));

        table.modified = false;
        // Setting the value that is already there doesn't count as a change.
        table["1"] = "text";
        Assert.False(table.modified);
    }
}
