/*
 * Runs quests whose own Lua script takes part in the battle, and adds test functions to that
 * script while it runs. A test fetches the script from QuestLuaExecuter, loads a chunk and
 * executes it, which defines its functions; they then run as hooks of the battle or by
 * ExecuteCallback. Lua globals such as heard and said carry the results back. Where the quest's
 * own hook might still be at work, the test first waits until IsRunning is false.
 */
using LuaNative;
using Tessary.Lua;

namespace Vantrel.Tests;

/// <summary>A quest that has a script of its own, from its departure to its result.</summary>
public sealed class QuestScriptTests : PlayedGame
{
    /// <summary>
    /// Joins the clock's own script: it notes each hook, stages the first wave, and fails at each phase's end.
    /// </summary>
    const string Staging = """
        heard = ""
        local function note(...) heard = heard .. table.concat({ ... }, ":") .. " " end
        local clocksWaveIn = OnBattleWaveIn

        function OnNewPhase(phase, kind) note("phase", phase, kind) end
        function OnBattleWaveOut(_, wave, moment) note("out", wave, moment) end
        function OnEndPhase() local _ = nil + 1 end
        function OnBattleWaveIn(phase, wave, moment)
          note("in", wave, moment)
          clocksWaveIn(phase, wave, moment)
          if wave ~= 1 or moment ~= Moment.waveBegins then return end

          local own, foe = GetUnits(2)[1], GetUnits(1)[2]
          PreloadEffect(400400)
          coroutine.yield()
          note("effects", PlayEffect(400400, 0, 0, 0), PlayEffectToUnit(own, 400400, 151, true))
          StopEffect(1)
          FollowCamera(own, 0, 3, -8, 0.2)
          ExecProcess(own, 300, 6000, 100, 0)
          RemoveEnemy(foe, 1, -1, 10)
          coroutine.yield(0.5)
          note("foes", #GetUnits(1))
        end
        """;

    /// <summary>
    /// The bare yield hands over until the story has ended, and heard is set last, so reading
    /// "told" means that every line before it was carried out.
    /// </summary>
    const string Aside = """
        function aside()
          PlayAdv(4, true)
          coroutine.yield()
          FadeIn(0.2)
          DrawText("おしまい。")
          heard = "told"
        end
        """;

    [Fact]
    public void ItsHooksRunInTheirOrderAndOneThatFailsHoldsNothingUp()
    {
        SignUp();
        CloseLoginBonus();
        // The clock's quest opens only after these three; each has two waves, the second of which
        // is won in Finish.
        foreach (var quest in (string[])["はじめての配達", "雨傘たちの行列", "町じゅうが遅刻"])
        {
            Depart(quest);
            DecideWave(isWin: true);
            Finish();
        }
        Depart("大時計ゴロンボン");
        var script = QuestLuaExecuter.Instance!.GetScript();
        // Has to come after the quest's own script is loaded and before the first wave: the
        // staging keeps the present OnBattleWaveIn in a local, puts its own in its place and calls
        // the kept one from there.
        Assert.True(script.LoadScript(Staging, "staging"));
        script.Execute();

        var battle = AwaitFight();
        // The first wave's hook still waits half a second after it has removed a foe; only when it
        // is done do the number of foes and heard hold still.
        Until(() => !QuestLuaExecuter.Instance!.IsRunning());
        var foes = battle.EnemyParty.UnitList.Count;
        var own = battle.PlayerParty.UnitList[0];
        // The same unit that the script calls GetUnits(2)[1]: Lua counts from 1, the list here
        // from 0. Its buff is looked for as the trace of ExecProcess.
        Assert.True(own.Status.Buff.FindByBuffMstID(1, out _) >= 0);
        DecideWave(isWin: true);
        AwaitFight();
        play.Step(60);
        Assert.True(play.Sees("……いま、なんじか しりたいだけなんだろう。"));
        Until(() => !QuestLuaExecuter.Instance!.IsRunning());
        // note joins its values with colons and adds a space. Wave 1 comes in and goes out, and
        // the two effects return 1 and 2. Phase 2 has no "in" or "out", since no wave is fought in
        // it, and wave 2 belongs to phase 3. OnEndPhase fails each time, yet the next phase is
        // reached.
        Assert.Equal(
            $"in:1:2100 in:1:2110 effects:1:2 foes:{foes} "
            + "out:1:2200 out:1:2210 phase:2:1 phase:3:2 in:2:2100 in:2:2110 ",
            script.GetGlobalString("heard"));

        // The script speaks, and tells a story on the battle's own stage.
        Assert.True(script.LoadScript(Aside, "aside"));
        script.Execute();
        QuestLuaExecuter.Instance!.ExecuteCallback("aside");
        var step = battle.BattleElapsedFrame;
        Until(() => Story is { Exists: true, BacklogContent: var log } && log.GetLogs().Count > 0);
        // While the story is told the battle is hidden and hasn't counted a single frame since the
        // callback.
        Assert.Equal((false, step), (battle.Owner.ActiveInHierarchy, battle.BattleElapsedFrame));
        Skip(() => script.GetGlobalString("heard") == "told");
        See("おしまい。");
        Assert.True(battle.Owner.ActiveInHierarchy && Scenes.Find("stage_clocktower")!.Roots.All(root => root.Active));
        Finish();
        Assert.Equal(1, Store.UserQuestInfoList[4].ClearCnt);
    }

    [Fact]
    public void AScriptLeapsToAnotherPhaseOutOfTheFight()
    {
        SignUp();
        CloseLoginBonus();
        Ask(new UpdateSwitchInfoRequest(["1001,1002,1003,1004,6001,6002,6003,6004,6005,6006,6007"]));
        Depart("宛先のない手紙");
        var battle = AwaitFight();
        var script = QuestLuaExecuter.Instance!.GetScript();
        var shared = LuaGlobal.Instance!;
        Until(() => !QuestLuaExecuter.Instance!.IsRunning());

        // Stepped without a quest's course, a script that has ended leads to no other phase.
        QuestLuaExecuter.Instance!.SetBattleDebug();
        play.Step(10);
        Assert.Equal((1, false), (Store.BattleDataInfo.PhaseNo, QuestLuaExecuter.Instance.IsRunning()));

        Assert.True(script.LoadScript("function leap() ChangePhase(3, 1, 10) end", "leap"));
        script.Execute();
        // Both keys get a value, but only 5 is marked to be kept; after the leap 6 must be gone,
        // which the printed table shows.
        foreach (var key in (int[])[5, 6]) shared.SetAIGlobalParam(key, "left by", DynValue.NewString("a unit"));
        shared.SetAIGlobalParamKeep(5, true);
        QuestLuaExecuter.BattleFadeOutFull(false);
        Assert.False(battle.Exit.CoversAll);
        QuestLuaExecuter.Instance!.ExecuteCallback("leap");
        // Without this AwaitFight could be content with the fight that is about to be left.
        Until(() => !battle.IsNowState(BattleManager.StateType.Main));
        // The leap goes from phase 1 to 3, and the wave count follows the phase, though wave 2 was
        // never fought.
        Assert.Equal((3, 3), (AwaitFight().WaveCount, Store.BattleDataInfo.PhaseNo));
        Assert.Equal("{5={left by=a unit}}", $"{shared.CopyAIGlobalParam()}");
        Finish();
        Assert.Equal(1, Store.UserQuestInfoList[1401].ClearCnt);
    }

    [Fact]
    public void ALessonInTheFightWaitsWhileThePlayerChoosesATarget()
    {
        SignUp();
        CloseLoginBonus();
        Depart("はじめての配達");
        var battle = AwaitFight();
        Until(() => play.Sees("「ねらう」で、相手をえらべます。"));
        // Not while somebody's special holds the fight.
        Until(() =>
        {
            battle.OnTouchTarget();
            return battle.IsNowState(BattleManager.StateType.TargetSelect);
        });
        // Ten seconds in which the lesson must be hidden. It has to wait and not run out unseen,
        // as it is still running and visible after the choice.
        play.Step(600);
        Assert.False(play.Sees("「ねらう」で、相手をえらべます。"));
        battle.Hud.SelectCurrent();
        Until(() => battle.IsNowState(BattleManager.StateType.Main));
        play.Step(30);
        Assert.True(QuestLuaExecuter.Instance!.IsRunning());
        Assert.True(play.Sees("「ねらう」で、相手をえらべます。"));
        Until(() => !QuestLuaExecuter.Instance!.IsRunning());
    }

    [Fact]
    public void AScriptThatHoldsTheFightIsntStoppedBecauseThePlayerIsInAMenu()
    {
        SignUp();
        CloseLoginBonus();
        Depart("はじめての配達");
        var battle = AwaitFight();
        var script = QuestLuaExecuter.Instance!.GetScript();
        script.LoadScript("function speak() TimeStop(true) coroutine.yield(5) TimeStop(false) said = 1 end", "speak");
        script.Execute();
        QuestLuaExecuter.Instance!.ExecuteCallback("speak");
        battle.OnTouchMenu();
        Until(() => battle.IsNowState(BattleManager.StateType.Menu));
        // Seventy seconds in the menu, far more than the 5 that speak waits for. said is set only
        // after time is released, so it proves that the script ran to its end and wasn't cut off.
        play.Step(60 * 70);
        play.Press(Key.Escape);
        Until(() => script.GetGlobalInt("said") == 1);
        Assert.False(battle.TimeStops.IsAny);
    }

    /// <summary>
    /// Wins one wave and leaves the result, so it may be called only when a single wave remains.
    /// </summary>
    void Finish()
    {
        DecideWave(isWin: true);
        LeaveResult();
    }
}
