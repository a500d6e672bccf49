/*
 * Plays battles step by step and checks how their waves, openings, scripts, missions and spirits
 * go on. A test begins a battle, mostly forces a wave's outcome instead of fighting for it, and
 * then steps until the state it is after is reached. Where something must hold along the way and
 * not just at the end, the check hangs on Rig.AfterFrame. Time limits given to Rig.Until are often
 * part of what is tested.
 */
using Ovrane.Sound;
using static Tessary.Battle.BattleManager;
using static Tessary.Data.BattleInfo;

namespace Vantrel.Tests;

/// <summary>How waves follow each other, and what a quest and its script do to a battle.</summary>
public sealed class BattleCourseTests : BattleTest
{
    const int Steam = 1, Unsent = 1402;

    /// <summary>
    /// xUnit makes a new instance for each test, so the notes start empty.
    /// </summary>
    readonly NotingHud hud = new();

    [Fact]
    public void ItsFactorOnThePlayersVolumesGoesWithIt()
    {
        // The setting is a percentage: 80 gives 0.8, so 0.64 is expected during the battle and 0.8
        // again after it.
        var own = DataManager.Instance.SoundSetting.seVolume * 0.01f;
        Begin(hud, [Drop]);
        Assert.Equal(own * 0.8f, SoundManager.GetCategoryVolume(SoundCategory.Se), 0.001);
        Battle.Dispose();
        Assert.Equal(own, SoundManager.GetCategoryVolume(SoundCategory.Se), 0.001);
    }

    [Fact]
    public void AWonWaveCountsOnce()
    {
        Begin(hud, [Drop], [Drop]);
        // One guard is counted in the first wave. The combined count must stay 1 in each frame of
        // the change: 2 would mean that the wave is counted both as finished and as current, 0
        // that it was lost in between.
        Progress.WaveBattleInfo.IncrementCounter(CounterID.NumGuards);
        Battle.ForceWin(questClear: false);
        Rig.AfterFrame = () => Assert.Equal(1, Progress.GetCombinedCounter(CounterID.NumGuards));
        Rig.Until(() => Battle.WaveCount == 2 && Battle.waveStarted);
    }

    [Fact]
    public void BetweenWavesTheButtonsAreDimAndShineOnceTheyAnswer()
    {
        Begin(hud, [Drop], [Drop]);
        // Bright buttons are awaited first, or dimness left from the opening could pass for the
        // one between waves.
        Rig.Until(() => !hud.IsDim, seconds: 1);
        Battle.ForceWin(questClear: false);
        Rig.Until(() => hud.IsDim, seconds: 1);
        Rig.Until(() => !hud.IsDim, seconds: 30);
        // Checked in the step in which the buttons brighten, so they may not shine before they
        // answer.
        Assert.Equal((2, true), (Battle.WaveCount, Battle.Allows(HudTouches.Skills)));
    }

    [Fact]
    public void AWaveThatIsWonWhileItIsBroughtInIsOverSoon()
    {
        Begin(hud, [Drop], [Drop, Brolly], [Drop]);
        Battle.ForceWin(questClear: false);
        // The second win has to come while an enemy is still appearing; a moment later this would
        // be an ordinary victory.
        Rig.Until(() => Enemies.Exists(static unit => unit.IsUnitState(BattleUnit.UnitState.Appear)));
        Battle.ForceWin(questClear: false);
        Rig.Until(() => Battle.IsNowState(StateType.WaveOut), seconds: 5);
    }

    [Fact]
    public void ATouchBringsEverybodyOnStageAtOnce()
    {
        Begin(hud, [Drop], [Drop, Brolly]);
        Battle.ForceWin(questClear: false);
        Rig.Until(() => Battle.IsNowState(StateType.WaveIn));
        // Lets the entrance get under way, so that the touch has something to cut short.
        Rig.Step(20);
        Battle.OnTouchFullscreen();
        Rig.Step(2);
        // Two steps after the touch, allies must already stand in their places, and stay there up
        // to Start. Somebody still walking in fails, even if he arrives in time.
        Rig.AfterFrame = () => Assert.All(Allies, unit =>
            Assert.True(unit.Owner.Active && unit.GetPosition() == unit.Party.GetInitialPosition(unit.DeckIndex)));
        Rig.Until(() => Battle.IsNowState(StateType.Start), seconds: 2);
        // An enemy can be active and yet scaled to nothing, hence the look at its height.
        Assert.All(Enemies, unit => Assert.True(unit.Owner.Active && unit.Trans.LocalScale.Y > 0));
    }

    [Fact]
    public void ATouchCutsItsOwnOpeningShortAndNoLaterOne()
    {
        // Four runs of one quest, with and without a touch in either opening. The first touch may
        // not alter the boss's time, whether or not the boss's opening is touched too; only the
        // latter shortens it. Comparing exact steps needs runs that repeat exactly.
        var whole = TimeBoss(false, false);
        Assert.Equal(whole, TimeBoss(true, false));
        var cut = TimeBoss(false, true);
        Assert.Equal(cut, TimeBoss(true, true));
        Assert.True(cut < whole);

        // Steps until the fight with the boss, whose opening has a camera of its own.
        int TimeBoss(bool touchesFirst, bool touchesBoss)
        {
            Rig.Load(new() { Quest = Clock, Party = [new(Ren, 30)], Auto = false, Hud = hud });
            if (touchesFirst) TouchOpening(StateType.FirstStage);
            Rig.Until(static () => Battle.IsNowState(StateType.Main));
            Battle.ForceWin(questClear: false);
            Rig.Until(static () => Battle.IsNowState(StateType.WaveIn));
            var steps = 0;
            // Counting begins at the boss's WaveIn, which keeps the first opening's length out of
            // the result.
            Rig.AfterFrame = () => steps++;
            if (touchesBoss) TouchOpening(StateType.WaveIn);
            Rig.Until(static () => Battle.IsNowState(StateType.Main));
            return steps;
        }

        static void TouchOpening(StateType opening)
        {
            Rig.Until(() => Battle.IsNowState(opening));
            // The same delay in each run, so that shortened openings can be compared.
            Rig.Step(230);
            Battle.OnTouchFullscreen();
        }
    }

    [Fact]
    public void AVictoryWaitsForNoScriptThatHoldsOnlyTheDisplayAndItsPoseForNoTapBeforeIt()
    {
        const int TheDisplay = 2;
        Begin(hud, [Drop], [Drop]);
        // Nothing here lifts this hold again, so reaching WaveOut shows that the victory didn't
        // wait for it.
        Battle.Pause.WaitBattle(TheDisplay);
        Battle.ForceWin(questClear: false);
        Rig.AfterFrame = () =>
        {
            // Taps in each frame of the last attack, all of them too early for the pose.
            if (Battle.IsNowState(StateType.LastAttack)) Battle.OnTouchFullscreen();
        };
        Rig.Until(() => Battle.IsNowState(StateType.WaveOut), seconds: 10);
        // Had an early tap been remembered, it would have moved the battle on from WaveOut by now.
        Rig.Step(150);
        Assert.True(Battle.IsNowState(StateType.WaveOut));
    }

    [Fact]
    public void AMonsterIsRobbedOnce()
    {
        Begin(hud, [Drop]);
        // The entry is taken out, given one thing to steal and put back, which also works if the
        // list hands out a copy.
        var monster = Progress.WaveBattleInfoList[0];
        monster.StealTreasureInfo.Set((int)CmnItemType.CmnItemTypeItemMaterial, 1, 1, (int)DropItemRarity.Normal);
        Progress.WaveBattleInfoList[0] = monster;
        Assert.True(Booty.CheckStealItem(monster.MonsterIndex, Drop, out var rarity));
        Assert.False(Booty.CheckStealItem(monster.MonsterIndex, Drop, out _));
        // The failed second try may leave no trace: one item in total and one treasure, not two.
        Assert.Equal((DropItemRarity.Normal, 1), (rarity, Progress.TotalItemNormal));
        Assert.Single(Progress.WaveBattleInfo.DropTreasureInfos);
    }

    [Fact]
    public void ATerrainWithoutADisplayWorksOnThePartyAlone()
    {
        Begin(hud, [Drop]);
        var own = Defence(Allies[0]);
        var enemy = Defence(Enemies[0]);
        Battle.Terrain.ChangeTo(Steam);
        Rig.Step(10);
        Assert.Equal(TerrainEffectType.Hot, Battle.Terrain.Type);
        // The enemy is the control: his defence must stay exactly the same while the ally's falls.
        Assert.True(Defence(Allies[0]) < own && Defence(Enemies[0]) == enemy);

        static int Defence(BattleUnit unit) => unit.GetNowStatus(StatusType.Def, true);
    }

    [Fact]
    public void ScriptsLetUnitsLeaveComeBackAndChange()
    {
        Begin(hud, [Drop, Brolly, Kettle]);
        var drop = Enemies[0];
        var brolly = Enemies[1];
        var kettle = Enemies[2];
        // The object stays the same but takes over kettle's values, so drop can still be asked for
        // its HP below.
        Battle.Roster.ReplaceEnemyUnit(drop.GetUniqueID(), kettle.DeckIndex, keepCurrentParam: false);
        Assert.True(Battle.Roster.RemovePlayerUnit(1, AppearType.Fade, -1, 10, removeParty: true));
        Assert.False(Battle.Roster.RemovePlayerUnit(3, AppearType.Fade, -1, 10, removeParty: true));
        // Not removed from the party, brolly is merely hidden. That is why it can return under the
        // same ID, while the ally has to be added anew.
        Battle.Roster.RemoveEnemyUnit(brolly.GetUniqueID(), AppearType.Fade, -1, 10, removeParty: false);
        Rig.Until(() => Allies.Count == 1 && brolly.HideFlg, seconds: 2);
        Assert.Equal(kettle.Status.GetHp(), drop.Status.GetHp());

        Assert.Equal(brolly.GetUniqueID(), Battle.Roster.AddEnemyUnit(brolly.DeckIndex, AppearType.Fade, 10));
        var id = Battle.Roster.AddPlayerUnit(1, 1);
        // The added ally must be loaded before it can be told to appear.
        Rig.Until(() => Battle.Loading.AreUnitsReady);
        Battle.Roster.AppearUnit(id, AppearType.Run, -1, 30);
        Rig.Until(() => brolly.IsUnitState(BattleUnit.UnitState.Idle) && Allies[1].IsExist && !Allies[1].IsBusy(),
            seconds: 5);
    }

    [Fact]
    public void AQuestsGuestHasEachSkillOnce()
    {
        Rig.Begin(new() { Quest = Unsent, Auto = false, Hud = hud });
        // Single also fails if the quest brings no guest or several.
        var guest = Allies.Single(unit => unit.IsNpc);
        Assert.Distinct(guest.Status.SkillSlot.Values.Select(skill => skill.Mst.SkillId));
    }

    [Fact]
    public void MissionsAreDecidedAsSoonAsTheyCanBe()
    {
        Begin(hud, [Drop]);
        var missions = QuestMissionManager.Instance.Missions;
        // A combo of five and a death are entered directly, which spares the test a fight that
        // produces them.
        Progress.WaveBattleInfo.CollectComboCount(5);
        Progress.TotalBattleInfo.IncrementCounter(CounterID.NumDeaths);
        Rig.Step(3);
        Assert.Equal([MissionStatus.Failed, MissionStatus.Achieved, MissionStatus.InProgress],
            missions.Select(mission => mission.status));
        // The third mission can't be decided before the end, so only the final evaluation settles
        // it.
        QuestMissionManager.Instance.Evaluate(isFinally: true);
        Assert.Equal(MissionStatus.Achieved, missions[2].status);
        // Only the mission achieved during the battle has a banner; neither the failed one nor the
        // one settled at the end may add another.
        Assert.Equal([missions[1].missionName], hud.Banners);
    }

    [Fact]
    public void ASpiritComesOutAndIsCaught()
    {
        BeginHaunted();
        Rig.Until(() => Battle.Hud.spiritPanel!.Owner.Active, seconds: 10);
        Assert.InRange(Battle.BattleElapsedFrame, 290, 600);
        Assert.False(Battle.OnTouchSpirit());
        // The same spirit refuses the touch before this and accepts it after, with no step in
        // between.
        BattleConstants.CanCaptureSpirit = 1;
        Assert.True(Battle.OnTouchSpirit());
        Assert.Equal([SpiritType.SpiritTypeFire], Progress.WaveBattleInfo.CapturedSpirits);
    }

    [Fact]
    public void ADashThatAWaveWasToEndWithGoesWithThatWave()
    {
        Begin(hud, [Drop], [Drop], [Drop]);
        Battle.Exit.PrepareDash();
        Rig.Step(30);
        // The wave is ended by hand and not won, so the prepared dash is still unused when the
        // second wave begins.
        Battle.Waves.End(nextIsBattle: true);
        Progress.PhaseNo = 2;
        Battle.Waves.StartBattle();
        Rig.Until(() => Battle.IsNowState(StateType.Main));
        Battle.ForceWin(questClear: false);
        // From the second victory to the third wave, the leftover dash may not break out in any
        // frame.
        Rig.AfterFrame = () => Assert.False(Battle.Exit.IsDashing);
        Rig.Until(() => Battle.WaveCount == 3);
    }

    [Fact]
    public void ASpiritComesOutAfterAContinueToo()
    {
        BeginHaunted();
        Battle.ForceLose(canContinue: true);
        Continue();
        var spirit = Battle.Hud.spiritPanel!.Owner;
        Rig.Until(() => spirit.Active, seconds: 12);
        // The panel must go with its wave, even though the spirit wasn't caught.
        Battle.Waves.End(nextIsBattle: true);
        Assert.False(spirit.Active);
    }

    /// <summary>In the second wave, where a spirit of fire will come out.</summary>
    static void BeginHaunted()
    {
        Rig.Begin(new() { Party = [new(Gou)], Waves = [[Drop], [Drop]], Auto = false });
        // Phases are numbered from 1, so 2 is the second wave. It has to be altered before the
        // victory that brings it in.
        var monsters = Battle.BattleInfo.PhaseList[2].Wave!;
        monsters[0] = monsters[0] with { EncountSpilitType = (int)SpiritType.SpiritTypeFire };
        Battle.ForceWin(questClear: false);
        Rig.Until(() => Battle.WaveCount == 2 && Battle.waveStarted);
        // With nobody acting, the fight can't be over before the spirit comes.
        foreach (var unit in Battle.AllUnits) unit.Mind.Script = null;
    }
}
