/*
 * Plays the battles of a real quest through restarts, defeats, paid continues and retreats, and
 * checks the battle, the stored quest data and the crystals afterwards. The constructor signs up
 * and departs, so each test begins on the way to the first fight, and most call AwaitFight before
 * they touch a unit. Resume and LoseAnswer both end the running program and finish in TakeUp,
 * which accepts the offer to resume and returns once a battle is initialized again. Tests compare
 * values noted before the restart with those read afresh from Battle and Store after it.
 */
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Tessary.Battle.Log;
using Tessary.Lua;
using Tessary.Scene;
using Vantrel.Platform;
using static Tessary.ActionkeyConst;
using static Tessary.Battle.BattleManager;
using static Tessary.Data.BattleInfo;

namespace Vantrel.Tests;

/// <summary>Battles of a quest that the server knows of: interrupted, lost and continued.</summary>
public sealed class QuestBattleTests : PlayedGame
{
    /// <summary>
    /// The test framework builds a new instance for each test, so every one of them starts with
    /// this first quest already under way.
    /// </summary>
    public QuestBattleTests()
    {
        SignUp();
        CloseLoginBonus();
        Depart("はじめての配達");
    }

    /// <summary>
    /// Read at each use rather than kept, so that lines after a restart ask the manager of the
    /// resumed battle.
    /// </summary>
    static BattleManager Battle => BattleManager.Instance;

    [Fact]
    public void AQuestGoesOnWithItsSecondWaveAfterARestart()
    {
        // Seven points of damage and one counted break make this state differ from a fresh start;
        // without them a party that was simply reset could pass the comparison below.
        AwaitFight().PlayerParty.UnitList[0].DecHp(7, false);
        Store.BattleDataInfo.WaveBattleInfo.IncrementCounter(CounterID.NumBreaks);
        DecideWave(isWin: true);
        var before = HpOf(AwaitFight());
        var playTime = Battle.GetPlayTime();

        Resume();
        Assert.Equal(before, HpOf(AwaitFight()));
        Assert.Equal((2, 1), (Battle.WaveCount, Store.BattleDataInfo.GetCombinedCounter(CounterID.NumBreaks)));
        // The resumed clock has to go on from the stored time, within 0.1, and not from zero.
        Assert.Equal(playTime, Battle.GetPlayTime(), 0.1);
        DecideWave(isWin: true);
        Skip(() => play.Sees("クエストクリア！"));
    }

    [Fact]
    public void AfterADefeatThatTheStoryIgnoresEverybodyStandsAgain()
    {
        // The list holds structs, so a reference into its storage is taken to change the entry
        // itself and not a copy. Index 0 is the story, index 1 the first battle. The reference is
        // good only while the list isn't resized.
        ref var first = ref CollectionsMarshal.AsSpan(Store.BattleDataInfo.QuestPhaseMstList)[1];
        first.IgnoreLose = 1;
        AwaitFight();
        FellParty();
        Skip(() => Battle.WaveCount == 2 && Battle.IsNowState(StateType.Main));
        Assert.All(Battle.PlayerParty.UnitList, unit => Assert.Equal(1, unit.Status.GetStatusRatio(StatusType.Hp)));
        // Full HP alone doesn't prove that a unit can act again, so an attack is ordered and has
        // to arrive as its intent.
        Battle.PlayerParty.UnitList[0].Commands.TouchAttackBtn();
        Until(() => Battle.PlayerParty.UnitList[0].Intent.Skill.IsAttack);

        // It counts, it is behind him, and the next one isn't ignored.
        Resume();
        AwaitFight();
        // Three deaths, one for each unit that FellParty felled in the first wave; the count
        // outlives both the revival and the restart.
        Assert.Equal((2, 3), (Battle.WaveCount, Store.BattleDataInfo.GetCombinedCounter(CounterID.NumDeaths)));
        FellParty();
        Continue();
        Until(() => Battle.IsNowState(StateType.Main));
        DecideWave(isWin: true);
        Skip(() => play.Sees("クエストクリア！"));
    }

    [Fact]
    public void WhoGivesUpLeavesTheQuestThoughTheStoryWouldGoOn()
    {
        // With this set a defeat would lead on to the next phase; giving up has to end on the map
        // all the same.
        ref var first = ref CollectionsMarshal.AsSpan(Store.BattleDataInfo.QuestPhaseMstList)[1];
        first.IgnoreLose = 1;
        AwaitFight().ReserveNextState(StateType.GiveUp);
        Until(IsOnMap);
    }

    [Fact]
    public void WhoeverHoldsOutLongEnoughWinsAndAQuestionTakesNoTimeFromIt()
    {
        AwaitFight();
        Until(() => !QuestLuaExecuter.Instance!.IsRunning());
        var script = QuestLuaExecuter.Instance!.GetScript();
        script.LoadScript("function hold() coroutine.yield(12) ForceWin(false) end function call() end", "hold");
        script.Execute();
        QuestLuaExecuter.Instance!.ExecuteCallback("hold");
        // Starts an empty callback while hold is still waiting. It must not displace hold, as the
        // test itself never decides this wave.
        QuestLuaExecuter.Instance!.ExecuteCallback("call");
        FellParty();
        See("立ち上がる");
        // 1800 frames, thirty seconds at sixty a second, are more than the 12 that hold waits for.
        // If the question took time from it, the wave would be over within the second that follows
        // the continue.
        play.Step(60 * 30);
        Continue();
        Until(() => Battle.IsNowState(StateType.Main));
        play.Step(60);
        Assert.True(Battle.IsNowState(StateType.Main));
        Skip(() => Battle.WaveCount == 2 && Battle.IsNowState(StateType.Main));
    }

    [Fact]
    public void ADefeatIsAskedAboutAgainAfterARestartAndItsContinueIsPaidOnce()
    {
        var crystals = Store.TotalDia;
        // Hurts a foe as well, so that the comparison after the restart covers both sides and not
        // just a party at zero.
        AwaitFight().EnemyParty.UnitList[0].DecHp(7, false);
        FellParty();
        See("立ち上がる");
        var fallen = HpOf(Battle);

        Resume();
        See("立ち上がる");
        Assert.Equal(fallen, HpOf(Battle));
        Continue();
        // The restart comes while the continue is being carried out. The resumed fight has to find
        // the party alive and the price taken once; a second charge would show as twice
        // ContinueCost.
        Until(() => Battle.IsNowState(StateType.Continue));

        Resume();
        Assert.All(AwaitFight().PlayerParty.UnitList, unit => Assert.True(unit.IsAlive()));
        Assert.Equal(crystals - BattleConstants.ContinueCost, Store.TotalDia);
        Assert.Equal(1, Store.BattleDataInfo.GetCombinedCounter(CounterID.NumContinue));
        DecideWave(isWin: true);
        DecideWave(isWin: true);
        Skip(() => play.Sees("クエストクリア！"));
    }

    [Fact]
    public void WhatTheServerBookedBeforeTheProgramEndedIsNotPaidAgain()
    {
        var crystals = Store.TotalDia;
        AwaitFight();
        FellParty();
        See("立ち上がる");
        LoseAnswer(URL_QUEST_CONTINUE, Continue);
        Assert.All(AwaitFight().PlayerParty.UnitList, unit => Assert.True(unit.IsAlive()));
        Assert.Equal(crystals - BattleConstants.ContinueCost, Store.TotalDia);
        DecideWave(isWin: true);
        DecideWave(isWin: true);
        LeaveResult();

        OpenDungeon(1);
        Tap("はじめての配達");
        Tap("OK");
        Tap("助っ人なしで行く");
        // The road was walked tap by tap, so that just this last one, which sends the start, falls
        // under the silent line.
        LoseAnswer(URL_S_QUEST_START, () => Tap("出発！"));
        Assert.Equal(1, AwaitFight().WaveCount);
        DecideWave(isWin: true);
        DecideWave(isWin: true);
        LeaveResult();
        // One clear from the run with the lost continue and one from the run with the lost start;
        // neither is dropped or counted twice.
        Assert.Equal(2, Store.UserQuestInfoList[11].ClearCnt);
    }

    [Fact]
    public void AContinueThatIsRefusedLeadsBackToTheQuestion()
    {
        AwaitFight();
        // Tells the server of a retreat while the battle here goes on, so that the continue asked
        // for below is refused.
        var retreat = ServerCall.SendAlone(new QuestRequest.GiveUp());
        Until(() => retreat.IsDone);
        FellParty();
        Continue();
        Tap("OK");
        Until(() => play.CanTap("あきらめる"));
        Assert.DoesNotContain(Battle.PlayerParty.UnitList, unit => unit.IsAlive());
    }

    [Fact]
    public void AllFourQuestsLeadToTheirResults()
    {
        // Each entry is the quest to depart for after the current one is cleared. The first was
        // begun by the constructor, and null ends the round without another departure.
        foreach (var next in (string?[])["雨傘たちの行列", "町じゅうが遅刻", "大時計ゴロンボン", null])
        {
            DecideWave(isWin: true);
            DecideWave(isWin: true);
            LeaveResult();
            if (next is not null) Depart(next);
        }
        Assert.Equal(4, Store.UserQuestInfoList.Values.Count(quest => quest.ClearCnt == 1));
    }

    [Fact]
    public void BattleAndMapLeaveTheMemoryWithTheirScenes()
    {
        DecideWave(isWin: true);
        var battle = Watch<BattleManager>();
        DecideWave(isWin: true);
        LeaveResult();
        var map = Watch<AreaMapScene>();
        var scenes = AppManager.Instance.SceneController;
        scenes.ShrinkScene(SceneTypes.Home, null, null, true);
        Until(() => scenes.GetCurrentScene() is HomeScene { Enabled: true });
        GC.Collect();
        Assert.Equal((false, false), (battle.IsAlive, map.IsAlive));

        // Not inlined, so that no strong reference to the found object lingers in the test's own
        // frame and keeps it from being collected.
        [MethodImpl(MethodImplOptions.NoInlining)]
        static WeakReference Watch<T>() where T : Component => new(SceneObject.FindComponent<T>()!.Owner);
    }

    [Fact]
    public void StoriesLieBetweenWavesAndAfterThem()
    {
        var quest = Store.BattleDataInfo;
        var story = quest.QuestPhaseMstList[0];
        var last = quest.QuestPhaseMstList[2];
        // Turns story, battle, battle into story, battle, story, battle, story: the second battle
        // moves from phase 3 to 4, and copies of the story take 3 and 5.
        quest.QuestPhaseMstList[2] = story with { PhaseNo = 3 };
        quest.QuestPhaseMstList.AddRange(last with { PhaseNo = 4 }, story with { PhaseNo = 5 });
        // The wave's setup is keyed by phase number and has to move along with its phase.
        Store.BattleSetupInfo!.PhaseList.Remove(3, out var wave);
        Store.BattleSetupInfo.PhaseList[4] = wave;

        DecideWave(isWin: true);
        Skip(() => Story != null);
        // Waves count battles and not phases: phase 4 is wave 2 of 2.
        Assert.Equal((2, 2), (AwaitFight().WaveCount, Battle.NumWaves));
        DecideWave(isWin: true);
        Skip(() => Story != null);
        Skip(() => play.Sees("クエストクリア！"));
    }

    [Fact]
    public void ADefeatThatTheStoryIgnoresLeadsOnToTheNextPhase()
    {
        var phases = Store.BattleDataInfo.QuestPhaseMstList;
        phases[1] = phases[1] with { IgnoreLose = 1 };
        // The second battle becomes a story, so the ignored defeat in phase 2 is followed by a
        // story and then by the result, with no wave won.
        phases[2] = phases[0] with { PhaseNo = 3 };
        AwaitFight();
        FellParty();
        Until(() => Story != null);
        Skip(() => play.Sees("クエストクリア！"));
    }

    static int[] HpOf(BattleManager battle) =>
        [.. battle.PartyList.SelectMany(party => party.UnitList).Select(unit => unit.Status.GetHp())];

    /// <summary>
    /// Deals each unit damage equal to the HP it has left, in the first foe's name and through the
    /// battle's log, so that the fall takes the battle's own course.
    /// </summary>
    static void FellParty()
    {
        foreach (var unit in Battle.PlayerParty.UnitList)
            Battle.LogMng.CreateAdditionalDamage(Battle.EnemyParty.UnitList[0], unit,
                new() { Value = unit.Status.GetHp() });
    }

    void Continue()
    {
        Tap("立ち上がる");
        Tap("continue");
    }

    /// <summary>The server has done it, and the program ends before it is told; then the quest is taken up.</summary>
    void LoseAnswer(string url, Action ask)
    {
        // The order matters: the line is exchanged before the request goes out, the program ends
        // only after the answer was swallowed, and the normal carrier is back before the next
        // start.
        var line = new SilentLine(Machine, url);
        HttpRequest.Carrier = line;
        ask();
        Until(() => line.IsSilent);
        HttpRequest.Carrier = Machine.Http;
        Kill();
        TakeUp();
    }

    void Resume()
    {
        Reboot();
        TakeUp();
    }

    /// <summary>
    /// Returns as soon as a battle is initialized, which may be before the fight or at the question
    /// after a defeat; the caller waits for whichever it expects.
    /// </summary>
    void TakeUp()
    {
        LeaveTitle();
        Tap("再開する");
        Skip(() => BattleManager.IsValid && Battle.initializedAll);
    }
}
