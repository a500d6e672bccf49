/*
 * Runs Lua text inside real battles and compares what the script functions answer or change with
 * known numbers. `Start` sets up a duel. From there `Mind` loads text into one unit's own script,
 * while `Hit` makes a bullet's process scripted, gives its function a new body through
 * `Processes`, runs the bullet and returns the HP lost. The processes and global parameters are
 * reached through the shared `LuaGlobal.Instance`, so a battle has to be started before any script
 * is replaced.
 */
using LuaNative;
using Tessary.Battle.Bullet;
using Tessary.Battle.Data;
using Tessary.Battle.Process;
using Tessary.Lua;

namespace Vantrel.Tests;

/// <summary>Scripts in a real battle.</summary>
public sealed class ScriptTests : BattleTest
{
    /// <summary>
    /// The ids in the tests rest on this line-up: 1 and 2 are the party, 101 and 102 the monsters,
    /// and 7 and 999 name nobody.
    /// </summary>
    static Duel Start()
    {
        Spar([new(Ren), new(Hina)], Drop, Brolly);
        return new(Rig);
    }

    static BattleAILuaExecuter Mind(BattleUnit unit, string text)
    {
        unit.Mind.CreateScript();
        unit.Mind.Script!.RunScript(text, "test");
        return unit.Mind.Script;
    }

    /// <summary>Puts other functions in the place of "process.lua", until the next battle.</summary>
    static void Processes(string text)
    {
        // Gives the text to each process executer that the global owner holds, so it doesn't
        // matter which of them is asked to run the process.
        foreach (var executer in LuaGlobal.Instance!.Owner.Components.OfType<ProcessBaseLuaExecuter>())
            executer.RunScript(text, "test");
    }

    /// <summary>
    /// Builds Lua source that calls each function with five argument lists: none, unknown ids,
    /// wrong types, small numbers, and a monster's id. A function `f` becomes "f() f(999, 999, 999)
    /// f('x', {}, true) f(1, 1, 1) f(101, 1) ".
    /// </summary>
    static string CallsOf(params LuaScript.FunctionBind[][] tables) => string.Concat(
        from function in tables.SelectMany(table => table)
        from arguments in (string[])["", "999, 999, 999", "'x', {}, true", "1, 1, 1", "101, 1"]
        select $"{function.name}({arguments}) ");

    /// <summary>
    /// Each question is a list of Lua expressions, each answer their results joined by blanks. The
    /// row with `{ 3 }` shows that a stored table comes back with text keys and floating numbers:
    /// index '1' holds 3.0, and a unit without the parameter gives nil.
    /// </summary>
    [Theory]
    [InlineData("UnitGetHp(101), UnitGetMp(1), UnitGetValue(1, 33), UnitGetAtk(7)", "100000 100 100 0")]
    [InlineData("UnitGetName(7), UnitGetSide(1), UnitGetSide(101), UnitGetSide(101, true), UnitGetSide(7)",
        "nil 2 1 2 -1")]
    [InlineData("table.unpack(UnitGetList(0, 1))", "1 2 101 102")]
    [InlineData("#UnitAllys(), #UnitOpponents(101)", "1 2")]
    [InlineData("#UnitFindInCircle(0, 0, 99999, 1), UnitFindInCircle(101, 0, 0, 0, 3)[1]", "2 101")]
    [InlineData("UnitGetSkillID(1, 9, 1), UnitGetSkillID(1, 2)", "10100 10101")]
    [InlineData("UnitGetSkillElement(1, 1, 99), UnitGetSkillSlots(1)[1].index", "-1 1")]
    [InlineData("UnitAction(101, 4, 1), UnitAction(7, 9, 1), UnitAction(101, 9, 1), targetUnit", "0 0 1 101")]
    [InlineData("UnitGetElemResists(101)[6], UnitGetBadStatus(101)[20], #UnitGetBuffs(1), UnitGetBuffs(7)",
        "0 false 0 nil")]
    [InlineData("UnitSetGlobalParam(5, 'n', { 3 }), UnitGetGlobalParam(5, 'n')['1'], UnitGetGlobalParam(6, 'n')",
        "nil 3.0 nil")]
    [InlineData("AiParams[1].probability, AiParams[1].action[3], AiParams[1].action[4]", "5000 near nil")]
    [InlineData("AiParams[2].conds[1][3][2], #AiParams", "8 2")]
    public void AUnitsScriptAsks(string question, string answer)
    {
        // `table.pack` keeps the count in `n`, so a nil in the middle or at the end isn't lost.
        // `tostring` is needed because `table.concat` raises an error on nil and booleans.
        var mind = Mind(Start().Own, $$"""
            function ask()
              local answers = table.pack({{question}})
              for i = 1, answers.n do answers[i] = tostring(answers[i]) end
              return table.concat(answers, " ")
            end
            """);
        // Entries are parted by ";", their fields by "@", parts by ":" and lists by "!". "broken"
        // is dropped, which leaves two entries. In the first, 50 becomes the probability 5000 and
        // 1:3:near the action, whose fourth part is nil; in the second, 7!8 becomes the list {7,
        // 8}, hence the answer 8.
        mind.setAiParam("2@@50@1:3:near;broken;0@1:hp:7!8:0@10@1:1:any");
        mind.GetScript().PushGlobalFunction("ask");
        mind.GetScript().Execute();
        Assert.Equal(answer, mind.GetStackValue(0) ?? mind.GetScript().GetErrorMessage());
    }

    [Fact]
    public void NoFunctionMindsWrongArguments()
    {
        // An error in any call would end the text before its last statement, so `done` proves that
        // all calls were survived.
        var d = Start();
        var ofUnits = CallsOf(BattleAIBaseLuaExecuter.CommonFunctions, BattleAILuaExecuter.AIFunctions);
        Assert.True(Mind(d.Own, ofUnits + "done = true").GetBoolValue("done"));

        var ofProcesses = CallsOf(ProcessBaseLuaExecuter.ProcFunctions, ProcessLuaExecuter.ControlFunctions);
        Hit(d, ofProcesses + "BulletControl(101, 102, { 7, 7 })");
        // These two are left out of the calls, but they still count in the table's length below.
        var ofQuests = CallsOf(
            [.. QuestLuaExecuter.Functions.Where(function => function.name is not ("ChangePhase" or "PlayAdv"))]);
        var quest = new SceneObject().Add<QuestLuaExecuter>();
        quest.RunScript(ofQuests + "done = true");
        Assert.True(quest.GetBoolValue("done"));

        // The text run through `Hit` sets no `done`, so a failing call there is found by its
        // warning.
        Assert.DoesNotContain(Rig.Warnings, warning => warning.Contains("has failed"));
        // Whoever adds or removes a script function has to change the count at the same place in
        // this list.
        Assert.Equal(
            [100, 13, 50, 12, 57],
            ((LuaScript.FunctionBind[][])
            [
                BattleAIBaseLuaExecuter.CommonFunctions, BattleAILuaExecuter.AIFunctions,
                ProcessBaseLuaExecuter.ProcFunctions,
                ProcessLuaExecuter.ControlFunctions, QuestLuaExecuter.Functions,
            ]).Select(table => table.Length));
    }

    /// <summary>
    /// In the first row the bullet's value is 42, so `values[1] * 2` deals 84. The endless loop is
    /// cut off but the 5 dealt before it stays. In the last row work 1 holds 9 and work 2 is unset,
    /// so 9 + 100 gives 109.
    /// </summary>
    [Theory]
    [InlineData("BulletControl(target, 102, { values[1] * 2, ProcGetParam(1) * 2 })", 84)]
    [InlineData("BulletControl(nil, 300, 1000) ProcControl2(1, nil, 2, nil, 111, { BulletGetAtk(), 1 })", 2000)]
    [InlineData("ProcControl(nil, 102, { 5, 5 })", 0)]
    [InlineData("BulletControl(target, 102, { 5, 5 }) while true do end", 5)]
    [InlineData("SetBulletWork(1, 9) BulletControl(target, 111, { GetBulletWork(1) + (GetBulletWork(2) or 100), 1 })",
        109)]
    public void AScriptedProcessActs(string body, int damage)
    {
        Assert.Equal(damage, Hit(Start(), body));
        // These are static and outlive the process. Even a script that was cut off must leave them
        // cleared, or the next process would start as if nested in this one.
        Assert.Equal((null, 0), (ProcessWork.current, ProcessLuaExecuter.ProcNest));
    }

    [Fact]
    public void AQuestionWithinAHitTakesNothingFromIt()
    {
        // The passive doubles the damage of the hit. Had the question used it up or taken over the
        // running hit's state, the blow would come out about half as strong.
        var d = Start().Passive(Allies[0], ProcTrigger.BulletHit, ProcOpeType.DmgPower, ProcessWork.Pct100);
        Assert.InRange(Hit(d, "UnitCalcSkillValue(target, 1, 1) BulletControl(target, 100, 10000)"), 1800, 2000);
    }

    /// <summary>
    /// Asking for a skill's value or buffs runs its scripted processes too, yet what these write to
    /// the bullet works must not stay.
    /// </summary>
    [Fact]
    public void AQuestionCountsNothing()
    {
        var d = Start();
        var skill = d.Own.Status.SkillList[0];
        var bullets = (BulletCollection)AssetManager.Instance.GetSkillTimeline(skill.SkillID, true)!
            .GetChildById(ProcessUtils.MainSegment)!.options!;
        // In index mode the clip holds an index, which is turned into the bullet's id in place;
        // the process has to be added to the row of that real id.
        var id = bullets.bulletList[0].clip.bulletId;
        if (skill.Mst.IndexMode) skill.Mst.GetBulletIdByIndex(ref id);
        var processes = MstManager.Instance.GetBulletLvMst(id, skill.SkillLv).ProcessInfos;
        var row = d.Row(new(0));
        row.Script = true;
        processes.Add(new() { ProcessID = row.ProcessId, Probability = ProcessWork.Pct100, Parameters = [] });
        Processes($"function process{row.ProcessId}() SetBulletWork(1, (GetBulletWork(1) or 0) + 1) asked = true end");
        ProcessUtils.CalcSkillValue(d.Own, d.Foe, skill, out _, out _);
        ProcessUtils.GetSkillBuffs(d.Own, skill);
        // The list belongs to the master data, which other tests use as well, so the added process
        // is taken out before anything is asserted.
        processes.RemoveAt(processes.Count - 1);
        Assert.All(d.Own.BulletWorks.OfWave, static record => Assert.Equal(0, record.Flag));
        // `Assert.All` passes on an empty list, so this shows that there were records to check.
        Assert.NotEmpty(d.Own.BulletWorks.OfWave);
    }

    /// <summary>
    /// Covers empty text, a syntax error, errors at load and in a callback, endless loops, waits
    /// where none are expected, and a table that grows without end.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("this is no script")]
    [InlineData("exit()")]
    [InlineData("function start() exit() end")]
    [InlineData("function onNewWave() local _ = nil + 1 end")]
    [InlineData("function onNewWave() while true do end end")]
    [InlineData("function onNewWave() coroutine.yield(2) end")]
    [InlineData("function update() while true do coroutine.yield(1000) end end")]
    [InlineData("function update() local kept = {} while true do kept[#kept + 1] = {} end end")]
    public void NoScriptHoldsUpTheBattle(string text)
    {
        Rig.Load(new() { Party = [new(Ren, 20)], Waves = [[Drop], [Drop]], Hud = new QuietHud() });
        // The second wave's monsters don't exist yet at the start, so new scripts are looked for
        // after each frame. The `replaced` mark is kept in the script itself and stops a second
        // replacement.
        Rig.AfterFrame = () =>
        {
            foreach (var enemy in Enemies)
                if (enemy.Mind.Script != null && !enemy.Mind.Script.GetBoolValue("replaced"))
                {
                    // Lua fills the missing value with nil, so this clears both functions and none
                    // of the monster's own is left beside the new text.
                    Mind(enemy, "update, onNewWave = nil");
                    Mind(enemy, text).SetValue("replaced", true);
                }
        };
        Assert.Equal(TrialBattle.Ending.Won, Rig.Finish(120));
    }

    [Fact]
    public void OnlyMarkedValuesReachTheNextBattle()
    {
        // Only unit 7 is marked to be kept, so the value of unit 5 is dropped. Saving hands the
        // values out once; the second call gives null.
        Mind(Start().Own, "UnitSetGlobalParam(5, 'a', 1) UnitSetGlobalParam(7, 'b', 'x') UnitKeepGlobalParam(7, true)");
        Assert.Equal("{7={b=x}}", $"{LuaGlobal.Instance!.SaveAIGlobalParam()}");
        Assert.Null(LuaGlobal.Instance.SaveAIGlobalParam());
    }

    /// <summary>
    /// The loss is counted from `Duel.FullHp`, so the foe has to be at full HP when the bullet
    /// strikes.
    /// </summary>
    static int Hit(Duel d, string body)
    {
        var bullet = d.Aim(d.Own, d.Foe, new Made(0, 42));
        var row = MstManager.Instance.GetProcessMst(bullet.BulletLvMst!.ProcessInfos[0].ProcessID);
        row.Script = true;
        // The script is found by the function's name, which has to carry the row's process id. The
        // row must also be marked with `Script`, as done above.
        Processes($"function process{row.ProcessId}(target, values) {body} end");
        ProcessUtils.DoBulletProcess(Battle, bullet, d.Foe, null);
        d.Settle(40);
        return Duel.FullHp - d.Foe.Status.GetHp();
    }
}
