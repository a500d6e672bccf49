/*
 * Lets scripts interfere with a running quest and checks that its phases still follow in order and
 * that it ends. TrialQuest starts the quest as a routine; once its script exists, a test loads
 * more Lua into it and executes that, which defines or replaces the hooks. From then on the test
 * drives the frames itself. The theory wins each fight as soon as it is open and writes down its
 * phase, so the list of phases fought is the result.
 */
using Tessary.Lua;

namespace Vantrel.Tests;

/// <summary>Whatever a quest's script does at whatever moment, each phase is fought once and in its turn.</summary>
public sealed class QuestCourseTests : PlayedGame
{
    /// <summary>Has a story, and then four battles.</summary>
    const int Quest = 9901;

    /// <summary>
    /// Bounds the loop at 60 frames a second, 18000 in all, so that a quest which hangs fails the
    /// assertion instead of running on without end.
    /// </summary>
    const int MostSeconds = 300;

    /// <summary>A battle from the start, and a story that asks something.</summary>
    const int Delivery = 11, LateTown = 3;

    /// <summary>Where no window lies.</summary>
    static readonly Vector2 beside = new(60, 900);

    [Fact]
    public void AStoryOverABattleGetsItsAnswer()
    {
        SignUp();
        CloseLoginBonus();
        AppManager.Instance.StartRoutine(TrialQuest.Run(Delivery));
        AwaitFight();
        var staging = QuestLuaExecuter.Instance!.GetScript();
        // PlayAdv stands outside any function, so the story begins with Execute and not with a
        // hook.
        Assert.True(staging.LoadScript($"PlayAdv({LateTown}, false)", "question"));
        staging.Execute();
        // Taps where no window lies to move the text on until the choice can be tapped; a tap on a
        // window might answer it unseen.
        Until(() =>
        {
            play.Tap(beside);
            return play.CanTap("食べる");
        });
        play.Tap("食べる");
        // The story has to be gone and its hold on the battle's time released, or the fight would
        // stay frozen.
        Until(() =>
        {
            SkipStory();
            return Story is null && !BattleManager.Instance.TimeStops.IsAny;
        });
    }

    /// <summary>
    /// Each row gives a script and the phases that are then fought. Phase 1 is the story and never
    /// appears. ChangePhase(4, 0) at the end of phase 2 leaves out 3, which gives "2 4 5". A hook
    /// that fails or never returns costs no phase, so those rows expect "2 3 4 5". ForceWin(true)
    /// ends the quest at once, hence "2". In the last row phases 2 and 3 are won while their waves
    /// come in, before a fight opens, hence "4 5".
    /// </summary>
    [Theory]
    [InlineData("", "2 3 4 5")]
    [InlineData("function OnEndPhase(phase) if phase == 2 then ChangePhase(4, 0) end end", "2 4 5")]
    [InlineData("function OnEndPhase(n) if n == 2 then ChangePhase(4, 1, 10) coroutine.yield(1) end end", "2 4 5")]
    [InlineData("function OnEndPhase(phase) if phase == 2 then ChangePhase(3, 1, 20) end end", "2 3 4 5")]
    [InlineData("function OnEndPhase(n) if n == 2 then ChangePhase(4, 0) PlayAdv(4, true) end end", "2 4 5")]
    [InlineData("function OnBattleWaveOut(n) if n == 2 then ChangePhase(4, 0) PlayAdv(4, true) end end", "2 4 5")]
    [InlineData("function OnNewPhase(phase) if phase == 3 then ChangePhase(5, 0) end end", "2 5")]
    [InlineData("function OnNewPhase(phase) if phase == 3 then coroutine.yield(1) ChangePhase(5, 0) end end", "2 5")]
    [InlineData("function OnNewPhase(phase) if phase == 3 then PlayAdv(4, false) end end", "2 3 4 5")]
    [InlineData("function OnBattleWaveOut(n, _, at) if n == 2 and at == 2200 then ChangePhase(4, 0) end end", "2 4 5")]
    [InlineData("function OnBattleWaveOut(n, _, at) if n == 2 and at == 2210 then ChangePhase(4, 0) end end", "2 4 5")]
    [InlineData("function OnBattleWaveIn(n, _, at) if n == 3 and at == 2100 then ChangePhase(5, 0) end end", "2 5")]
    [InlineData("function OnBattleWaveIn(n, _, at) if n == 3 and at == 2110 then ChangePhase(5, 0) end end", "2 5")]
    [InlineData("function OnBattleWaveIn(phase) TimeStop(true) FadeOut(0.1) local _ = nil + 1 end", "2 3 4 5")]
    [InlineData("function OnEndPhase() while true do coroutine.yield(1) end end", "2 3 4 5")]
    [InlineData("function OnBattleWaveOut(n) while n == 2 do coroutine.yield(1) end end function OnEndPhase() end",
        "2 3 4 5")]
    [InlineData("function OnBattleWaveOut(n) if n == 2 then PlayAdv(4, true) coroutine.yield() end "
        + "while n == 2 do coroutine.yield(1) end end function OnEndPhase() end", "2 3 4 5")]
    [InlineData("function OnBattleWaveIn() while true do coroutine.yield(1) end end", "2 3 4 5")]
    [InlineData("function OnEndPhase(n) if n == 2 then for _ = 1, 40 do FadeOut(0) coroutine.yield(2) end "
        + "ChangePhase(4, 0) end end", "2 4 5")]
    [InlineData("function OnBattleWaveOut(n, _, at) if n == 2 and at == 2200 then ForceLose(false) end end", "2 3 4 5")]
    [InlineData("function OnBattleWaveOut(n, _, at) if n == 2 and at == 2210 then ForceWin(false) end end", "2 3 4 5")]
    [InlineData("function OnBattleWaveOut(n, _, at) if n == 2 and at == 2210 then ForceWin(true) end end", "2")]
    [InlineData("function OnEndPhase() ForceWin(false) end function OnNewPhase() ForceLose(false) end", "2 3 4 5")]
    [InlineData("function OnBattleWaveIn(n, _, at) if n < 4 and at == 2100 then ForceWin(false) end end", "4 5")]
    public void AScriptLeadsTheWay(string script, string expected)
    {
        SignUp();
        CloseLoginBonus();
        AppManager.Instance.StartRoutine(TrialQuest.Run(Quest));
        // The opening story leaves time to put the script in place before the first battle calls a
        // hook.
        Until(() => Story is { Exists: true });
        var staging = QuestLuaExecuter.Instance!.GetScript();
        // Clears the quest's own two hooks first, in the same chunk, so that they don't mix with
        // the row's, which may define them anew.
        Assert.True(staging.LoadScript($"OnNewPhase, OnBattleWaveIn = nil {script}", "course"));
        staging.Execute();

        var fought = new List<int>();
        for (var frame = 0; QuestPhaseDirector.InstanceOrNull != null && frame < 60 * MostSeconds; frame++)
        {
            SkipStory();
            if (BattleManager.IsValid && BattleManager.Instance is { initializedAll: true } battle)
            {
                battle.OnTouchFullscreen();
                // After ForceWin the state may still be Main for some frames; the check for a
                // judged battle keeps a phase from being noted twice, so a repeated number means
                // that it was really fought again.
                if (battle.IsNowState(BattleManager.StateType.Main) && !battle.IsBattleJudged())
                {
                    // A script may have stopped time and then failed, as one row does; no stop may
                    // be left once the fight is open.
                    Assert.False(battle.TimeStops.IsAny);
                    fought.Add(Store.BattleDataInfo.PhaseNo);
                    battle.ForceWin(questClear: false);
                }
            }
            play.Step();
        }
        // One clear is expected of every row, also where the script forced a defeat or skipped
        // phases.
        Assert.Equal((expected, 1),
            (string.Join(' ', fought), Store.UserQuestInfoList.GetValueOrDefault(Quest).ClearCnt));
    }
}
