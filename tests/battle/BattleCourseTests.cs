using Ovrane.Sound;
using Ovrane.Timeline;
using Tessary.Battle.Effect;
using Tessary.Common.Rindle;
using static Tessary.Battle.BattleManager;
using static Tessary.Data.BattleInfo;

namespace Vantrel.Tests;

/// <summary>What interrupts a fight, and what is left of one wave in the next.</summary>
public sealed class BattleCourseTests : BattleTest
{
    const int Comet = 1, Steam = 1, Unsent = 1402;

    readonly NotingHud hud = new();

    static int AnyResource => Tessary.Util.MasterUtil.GetQuestMst(Clock).BATTLE_SCRIPT_ID;

    [Fact]
    public void ASpecialThatComesWithABreakWaitsForItsShowAndStartsOnce()
    {
        Begin([GreatClock]);
        var (ren, clock) = (Allies[0], Enemies[0]);
        ren.AddEther(int.MaxValue / 2, 0);
        Battle.OnTouchSpecialBtn();
        Rig.Until(Battle.IsDisabledSpecial);
        Battle.OnEmptyVit(clock, ren, 0);
        Rig.Until(() => Battle.IsInBreak);
        Assert.Equal(0, hud.CutIns);
        Rig.Until(() => Battle.IsPlayingSpecial);
        Rig.Until(() => !Battle.IsPlayingSpecial);
        Assert.Equal((1, 1), (hud.CutIns, Progress.GetCombinedCounter(CounterID.NumSpecials)));
        Rig.Until(() => hud.BreakSum is not null && Battle.IsNowState(StateType.Main));
        Assert.True(hud.BreakSum > 0 && hud.IsEnable && hud.HasMenu);
    }

    [Fact]
    public void AWaveThatAScriptEndsInASpecialLeavesNothingBlocked()
    {
        Begin([GreatClock], [Drop]);
        Allies[0].AddEther(int.MaxValue / 2, 0);
        Battle.OnTouchSpecialBtn();
        Rig.Until(() => Battle.PauseByTimeline);
        Battle.WaveEnd(nextIsBattle: true);
        Assert.False(Battle.IsPlayTimeStopSkill() || Battle.IsDisabledSpecial() || Battle.IsDisabledSkill(0));
        Assert.DoesNotContain(Allies, unit => unit.IsBlocked());
    }

    [Theory]
    [InlineData(false, 0)]
    [InlineData(true, 1)]
    public void ABeastIsSummonedWithOrWithoutItsFilm(bool hasFilm, int films)
    {
        Begin([GreatClock]);
        var (party, hp) = (Battle.PlayerParty, Enemies[0].Status.GetHp());
        party.SummonSkill!.Mst.MovieResourceID = hasFilm ? AnyResource : 0;
        Battle.OnSelectSummon();
        Rig.Step(5);
        Assert.Empty(Progress.WaveBattleInfo.UsedSummons);

        party.IncSummonPoint(party.SummonPoint.Max);
        Battle.OnSelectSummon();
        Rig.Until(() => Enemies[0].Status.GetHp() < hp, seconds: 10);
        Rig.Until(() => !Battle.IsDisabledSkill(0), seconds: 10);
        Assert.Equal((films, 1), (hud.Films, Progress.WaveBattleInfo.UsedSummons[Comet]));
        Assert.False(party.SummonPoint.IsMax);
        Assert.True(hud.IsEnable && hud.HasMenu);
        Assert.True(Allies[0].Rindle.IsActiveAnime(AnimationType.IDEL_LEFT));
    }

    [Fact]
    public void AFilmThatAScriptCutsShortCoversNothing()
    {
        Begin([GreatClock], [Drop]);
        var party = Battle.PlayerParty;
        (party.SummonSkill!.Mst.MovieResourceID, hud.HasLongFilm) = (AnyResource, true);
        party.IncSummonPoint(party.SummonPoint.Max);
        Battle.OnSelectSummon();
        Rig.Until(() => Battle.Summoning);
        Battle.ForceLose(canContinue: true);
        Rig.Until(() => Battle.IsNowState(StateType.LastAttack));
        Assert.False(Battle.Summoning || Battle.IsDisabledSkill(0));
    }

    [Fact]
    public void ASummonThatFellsABrokenBossGivesTheMenuBack()
    {
        Begin([GreatClock, Kettle]);
        var (party, clock) = (Battle.PlayerParty, Enemies[0]);
        Battle.OnEmptyVit(clock, Allies[0], 0);
        Rig.Until(() => Battle.IsInBreak && Battle.IsNowState(StateType.Main));
        clock.Status.DecHp(clock.Status.GetHp() - 5, false);
        party.IncSummonPoint(party.SummonPoint.Max);
        Battle.OnSelectSummon();
        Rig.Until(() => !clock.IsAlive(), seconds: 10);
        Rig.Until(() => hud.HasMenu && hud.IsEnable, seconds: 5);
    }

    [Fact]
    public void AFallenLeaderIsReplacedThoughTheBreaksSumCoversTheChange()
    {
        Rig.Begin(new() { Party = [new(Ren, 20), new(Hina, 20)], Waves = [[GreatClock]], Auto = false });
        foreach (var unit in Battle.AllUnits) unit.luaExecuter = null;
        Battle.OnEmptyVit(Enemies[0], Allies[0], 0);
        Rig.Until(() => Battle.IsInBreak && Battle.IsNowState(StateType.Main));
        Allies[0].DecHp(Allies[0].Status.GetHp(), saveLife: false);
        Allies[0].ReserveNextState(BattleUnit.UnitState.Dead);
        Rig.Step(80);
        Battle.OnEndBreak();
        Rig.Until(() => Battle.IsNowState(StateType.BreakEnd));
        Rig.Until(() => Battle.OperationUnit == Allies[1], seconds: 5);
    }

    [Fact]
    public void AFallenLeaderIsReplacedThoughASpecialHoldsItsFall()
    {
        Begin([GreatClock]);
        var (ren, hina) = (Allies[0], Allies[1]);
        hina.AddEther(int.MaxValue / 2, 0);
        hina.TouchSpecial();
        ren.ProcLogDead(null, 0, 0);
        Rig.Until(() => Battle.IsPlayingSpecial);
        Rig.Until(() => !Battle.IsPlayingSpecial);
        Assert.False(ren.IsDead);
        Rig.Until(() => Battle.OperationUnit == hina, seconds: 0.1f);
    }

    [Fact]
    public void ADefeatIsToldSoonThoughTheLastToFallIsHidden()
    {
        Spar([new(Ren, 20)], Drop);
        Allies[0].ProcLogDead(null, 0, 0);
        Rig.Step(30);
        Allies[0].ShowSceneObject(false);
        Rig.Until(() => Battle.IsNowState(StateType.Lose), seconds: 5);
    }

    [Fact]
    public void ADefeatIsAskedAboutOnceThoughAFoeFallsAfterIt()
    {
        Spar([new(Ren, 20)], Drop, Drop);
        Enemies[0].ProcLogDead(null, 0, damageTime: 240);
        Allies[0].ProcLogDead(null, 0, 0);
        Rig.Until(() => Battle.IsNowState(StateType.Lose));
        Rig.AfterFrame = () => Assert.Equal(StateType.Lose, Battle.GetNowState());
        Rig.Until(() => Enemies[0].IsDead);
    }

    [Fact]
    public void ItsFactorOnThePlayersVolumesGoesWithIt()
    {
        var own = DataManager.Instance.SoundSetting.seVolume * 0.01f;
        Begin([Drop]);
        Assert.Equal(own * 0.8f, SoundManager.GetCategoryVolume(SoundCategory.Se), 0.001);
        Battle.Dispose();
        Assert.Equal(own, SoundManager.GetCategoryVolume(SoundCategory.Se), 0.001);
    }

    [Fact]
    public void AWonWaveCountsOnce()
    {
        Begin([Drop], [Drop]);
        Progress.WaveBattleInfo.IncrementCounter(CounterID.NumGuards);
        Battle.ForceWin(questClear: false);
        Rig.AfterFrame = () => Assert.Equal(1, Progress.GetCombinedCounter(CounterID.NumGuards));
        Rig.Until(() => Battle.WaveCount == 2 && Battle.waveStarted);
    }

    [Fact]
    public void AWaveThatIsWonWhileItIsBroughtInIsOverSoon()
    {
        Begin([Drop], [Drop, Brolly], [Drop]);
        Battle.ForceWin(questClear: false);
        Rig.Until(() => Enemies.Exists(static unit => unit.IsUnitState(BattleUnit.UnitState.Appear)));
        Battle.ForceWin(questClear: false);
        Rig.Until(() => Battle.IsNowState(StateType.WaveOut), seconds: 5);
    }

    [Fact]
    public void ATouchBringsEverybodyOnStageAtOnce()
    {
        Begin([Drop], [Drop, Brolly]);
        Battle.ForceWin(questClear: false);
        Rig.Until(() => Battle.IsNowState(StateType.WaveIn));
        Rig.Step(20);
        Battle.OnTouchFullscreen();
        Rig.Step(2);
        Rig.AfterFrame = () => Assert.All(Allies, unit =>
            Assert.True(unit.Owner.Active && unit.GetPosition() == unit.Party.GetInitialPosition(unit.DeckIndex)));
        Rig.Until(() => Battle.IsNowState(StateType.Start), seconds: 2);
        Assert.All(Enemies, unit => Assert.True(unit.Owner.Active && unit.Trans.LocalScale.Y > 0));
    }

    [Fact]
    public void AMonsterIsRobbedOnce()
    {
        Begin([Drop]);
        var monster = Progress.WaveBattleInfoList[0];
        monster.StealTreasureInfo.Set((int)CmnItemType.CmnItemTypeItemMaterial, 1, 1, (int)DropItemRarity.Normal);
        Progress.WaveBattleInfoList[0] = monster;
        Assert.True(Battle.CheckStealItem(monster.MonsterIndex, Drop, out var rarity));
        Assert.False(Battle.CheckStealItem(monster.MonsterIndex, Drop, out _));
        Assert.Equal((DropItemRarity.Normal, 1), (rarity, Progress.TotalItemNormal));
        Assert.Single(Progress.WaveBattleInfo.DropTreasureInfos);
    }

    [Fact]
    public void ATerrainWithoutADisplayWorksOnThePartyAlone()
    {
        Begin([Drop]);
        var (own, enemy) = (Defence(Allies[0]), Defence(Enemies[0]));
        Battle.LoadTerrainEffectForScript(Steam);
        Rig.Step(10);
        Assert.Equal(TerrainEffectType.Hot, Battle.GetTerrainType(out _));
        Assert.True(Defence(Allies[0]) < own && Defence(Enemies[0]) == enemy);

        static int Defence(BattleUnit unit) => unit.GetNowStatus(StatusType.Def, true);
    }

    [Fact]
    public void ScriptsLetUnitsLeaveComeBackAndChange()
    {
        Begin([Drop, Brolly, Kettle]);
        var (drop, brolly, kettle) = (Enemies[0], Enemies[1], Enemies[2]);
        Battle.ReplaceEnemyUnit(drop.GetUniqueID(), kettle.DeckIndex, keepCurrentParam: false);
        Assert.True(Battle.RemovePlayerUnit(1, AppearType.Fade, -1, 10, removeParty: true));
        Assert.False(Battle.RemovePlayerUnit(3, AppearType.Fade, -1, 10, removeParty: true));
        Battle.RemoveEnemyUnit(brolly.GetUniqueID(), AppearType.Fade, -1, 10, removeParty: false);
        Rig.Until(() => Allies.Count == 1 && brolly.HideFlg, seconds: 2);
        Assert.Equal(kettle.Status.GetHp(), drop.Status.GetHp());

        Assert.Equal(brolly.GetUniqueID(), Battle.AddEnemyUnit(brolly.DeckIndex, AppearType.Fade, 10));
        var id = Battle.AddPlayerUnit(1, 1);
        Rig.Until(() => Battle.initializedUnits);
        Battle.AppearUnit(id, AppearType.Run, -1, 30);
        Rig.Until(() => brolly.IsUnitState(BattleUnit.UnitState.Idle) && Allies[1].IsExist && !Allies[1].IsBusy(),
            seconds: 5);
    }

    [Fact]
    public void AQuestsGuestHasEachSkillOnce()
    {
        Rig.Begin(new() { Quest = Unsent, Auto = false, Hud = hud });
        var guest = Allies.Single(unit => unit.IsNpc);
        Assert.Distinct(guest.Status.SkillSlot.Values.Select(skill => skill.Mst.SkillId));
    }

    [Fact]
    public void MissionsAreDecidedAsSoonAsTheyCanBe()
    {
        Begin([Drop]);
        var missions = QuestMissionManager.Instance.Missions;
        Progress.WaveBattleInfo.CollectComboCount(5);
        Progress.TotalBattleInfo.IncrementCounter(CounterID.NumDeaths);
        Rig.Step(3);
        Assert.Equal([MissionStatus.Failed, MissionStatus.Achieved, MissionStatus.InProgress],
            missions.Select(mission => mission.status));
        QuestMissionManager.Instance.Evaluate(isFinally: true);
        Assert.Equal(MissionStatus.Achieved, missions[2].status);
        Assert.Equal([missions[1].missionName], hud.Banners);
    }

    [Fact]
    public void ASpiritComesOutAndIsCaught()
    {
        BeginHaunted();
        Rig.Until(() => Battle.Hud.spiritPanel!.Owner.Active, seconds: 10);
        Assert.InRange(Battle.BattleElapsedFrame, 290, 600);
        Assert.False(Battle.OnTouchSpirit());
        BattleConstants.CanCaptureSpirit = 1;
        Assert.True(Battle.OnTouchSpirit());
        Assert.Equal([SpiritType.SpiritTypeFire], Progress.WaveBattleInfo.CapturedSpirits);
    }

    [Fact]
    public void ADashThatAWaveWasToEndWithGoesWithThatWave()
    {
        Begin([Drop], [Drop], [Drop]);
        Battle.PrepareWaveChange();
        Rig.Step(30);
        Battle.WaveEnd(nextIsBattle: true);
        Progress.PhaseNo = 2;
        Battle.StartBattle();
        Rig.Until(() => Battle.IsNowState(StateType.Main));
        Battle.ForceWin(questClear: false);
        Rig.AfterFrame = () => Assert.False(Battle.IsDashing);
        Rig.Until(() => Battle.WaveCount == 3);
    }

    [Fact]
    public void ATimeUpThatTheStoryIgnoresGivesTheNextWaveTheWholeLimit()
    {
        Rig.Begin(new() { Waves = [[GreatClock], [Drop]], IgnoresDefeats = true, Hud = hud });
        var limit = Battle.GetWaveLimitTime();
        Battle.battleTimer.TotalElapsedTime = limit;
        Rig.Until(() => Battle.IsNowState(StateType.TimeUp));
        Rig.Until(() => Battle.WaveCount == 2 && Battle.IsNowState(StateType.Main));
        Assert.Equal(limit, Battle.GetWaveRemainTime(), 0.1);
    }

    [Fact]
    public void ASpiritComesOutAfterAContinueToo()
    {
        BeginHaunted();
        Battle.ForceLose(canContinue: true);
        Continue();
        var spirit = Battle.Hud.spiritPanel!.Owner;
        Rig.Until(() => spirit.Active, seconds: 12);
        Battle.WaveEnd(nextIsBattle: true);
        Assert.False(spirit.Active);
    }

    [Fact]
    public void AContinueBringsBackWhoeverWasCarriedOffAndTheMarksOfWhatFoesSuffer()
    {
        Begin([GreatClock]);
        var (ren, clock) = (Allies[0], Enemies[0]);
        clock.SetBadStatus(BadStatusType.Freeze, 100_000);
        clock.SetExiledUnit(ren, forExile: true);
        ren.Presence.IsExiled = true;
        ren.Show(false, true, false);
        Rig.Step(10);
        Assert.True(HasMark());
        foreach (var unit in Allies) unit.ProcLogDead(clock, 0, 0);
        Continue();
        Rig.Step(120);
        Assert.True(HasMark());
        Assert.All(Allies, static unit => Assert.True(unit.Stands && unit.Owner.Active, unit.UnitName));

        bool HasMark() => EffectManager.Instance.ActiveEffects.Exists(effect => effect.Owner == (ITLUnit)clock);
    }

    static void Continue()
    {
        Rig.Until(() => Rig.IsAskedToContinue);
        Rig.Answer(UiMsg.MSG_BTL_DLG_LOSE_003);
        Rig.Until(() =>
        {
            if (Rig.Play.CanTap("continue")) Rig.Play.Tap("continue");
            return Battle.IsNowState(StateType.Main);
        });
    }

    /// <summary>Nobody acts unless told to.</summary>
    void Begin(params int[][] waves)
    {
        Rig.Begin(new()
        {
            Party = [new(Ren, 20), new(Hina, 20)], Beast = Comet, Waves = waves, Auto = false, Hud = hud,
        });
        foreach (var unit in Battle.AllUnits) unit.luaExecuter = null;
    }

    /// <summary>In the second wave, where a spirit of fire will come out.</summary>
    static void BeginHaunted()
    {
        Rig.Begin(new() { Party = [new(Gou)], Waves = [[Drop], [Drop]], Auto = false });
        var monsters = Battle.BattleInfo.PhaseList[2].Wave!;
        monsters[0] = monsters[0] with { EncountSpilitType = (int)SpiritType.SpiritTypeFire };
        Battle.ForceWin(questClear: false);
        Rig.Until(() => Battle.WaveCount == 2 && Battle.waveStarted);
        foreach (var unit in Battle.AllUnits) unit.luaExecuter = null;
    }

    internal sealed class NotingHud : IBattleHud
    {
        public readonly List<string> Banners = [];
        public int CutIns, Films;
        public bool HasLongFilm;
        public int? BreakSum;

        HudAccess access;

        public bool IsEnable => (access.Touches & HudTouches.Commands) != 0;

        public bool HasMenu => (access.Touches & HudTouches.Menu) != 0;

        public void Allow(HudAccess access) => this.access = access;
        public void PlayCutIn(int unitDressID, int characterIndex) => CutIns++;
        public void PlayMovie() => Films++;
        public bool IsPlayingMovie() => HasLongFilm;
        public void ShowBreakDamage(int value) => BreakSum = value;
        public void ShowMissionBanner(string text, float delay) => Banners.Add(text);
    }
}
