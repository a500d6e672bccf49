using Tessary.Battle.Log;
using Tessary.Common.Rindle;
using static Ovrane.StateMachineDelegator;
using static Tessary.Lua.QuestLuaExecuter;

namespace Tessary.Battle;

/// <summary>
/// The show before a wave: camera, banners, enemies that appear and a party that runs in. A touch cuts it short.
/// </summary>
public sealed partial class BattleManager
{
    const int RunInDuration = 50, RunInDistance = 5000;
    const float FirstAppearInterval = 0.3f, AppearInterval = 0.2f;

    readonly MiniStateMachine waveInSm = new();

    void StartFirstWave()
    {
        Hud.FadeOut(0);
        CommonWaveStart(isFirst: true);
        if (IsArena)
        {
            if (QuestScript != null) QuestScript.OnBattleWaveIn(WaveCount, ScriptPhase.BattleWaveInPreStart);
            wave.WaitsForDisplay = true;
            StartMachine("arena", UpdateArenaUI);
            Hud.ShowCinesco();
        }
        LeaveFor(StateType.FirstStage);
    }

    void StartWaveIn()
    {
        Hud.HideCinesco();
        CommonWaveStart(isFirst: false);
        Common.FadeOut(0, null);
        Hud.FadeOut(0);
        LeaveFor(StateType.WaveIn);
    }

    void CommonWaveStart(bool isFirst)
    {
        Hud.ShowBossGauge(false);
        wave.ShowsStage = isFirst;
        reserveSkillUnits.Clear();
        if (IsArena)
            battleTimer.LimitTime = IsPlayback
                ? LogRec!.loadedData.GetInts(BtlLogData.IntIdx.LimitTime, 0)
                : BattleConstants.GetArenaLimitTime();
        foreach (var unit in AllUnits)
            if (IsArena || unit.Party == PlayerParty) PlaceForWave(unit, runsIn: !isFirst && !IsArena);
        ChooseOperationUnit();
        foreach (var party in PartyList) ShowUnitAura(party, false);
        waveInSm.Start(UpdateWaveIn);
        CountSurvivors();
        ForgetChanges();
    }

    void PlaceForWave(BattleUnit unit, bool runsIn)
    {
        unit.ChangeDirection(FacingOf(unit.Party), true);
        unit.SetPosition(unit.Party.GetInitialPosition(unit.DeckIndex));
        if (unit.HideFlg) return;
        if (!unit.IsAlive()) unit.ReserveNextState(BattleUnit.UnitState.Dead);
        else if (unit.shouldBeDisappear) unit.ShowSceneObject(false);
        else
        {
            unit.ShowShadow(true, true);
            unit.Show(true, true, false);
            unit.shouldBeShowStatus = true;
            unit.PlayIdleMotion();
            unit.ReserveNextState(BattleUnit.UnitState.Idle);
            unit.Rindle.SetDeathAlpha(1, 0);
            if (runsIn) unit.ShowSceneObject(false);
        }
    }

    DirectionType FacingOf(BaseBattleParty party) => party == PlayerParty ? DirectionType.Left : DirectionType.Right;

    /// <summary>One who stands; in a replay the leader, of the viewer's own side if they fought.</summary>
    void ChooseOperationUnit()
    {
        if (OperationUnit == null) return;
        var next = IsPlayback ? (OwnerParty ?? PlayerParty).UnitList.FirstOrDefault()
            : OperationUnit.IsAlive() ? null : OperationUnit.Party.GetNextAliveUnit(OperationUnit, true);
        if (next is not PlayerUnit unit || unit == OperationUnit) return;
        OperationUnit.OnChangeOperationUnit(false);
        OperationUnit = unit;
        unit.OnChangeOperationUnit(true);
        Hud.ResetAttackButton();
        Hud.UpdateUnitUI(unit);
    }

    void BattleStateWaveIn(Signal signal)
    {
        switch (signal)
        {
            case Signal.Enter:
                stateFlg = StateFlg.Paused;
                break;
            case Signal.Execute:
                wave.OpeningTime++;
                if (waveInSm.active) waveInSm.Update(BattleConstants.Fps);
                CheckChangeState();
                UpdateUnitState();
                UpdateUnitStatus();
                TimeLineMng.UpdateMe();
                Effects.UpdateMe();
                LateUpdateUnit();
                break;
        }
    }

    void UpdateWaveIn(MiniStateMachine sm)
    {
        const int Begin = 0, Terrain = 1, Warn = 2, Warning = 3, Reveal = 4, StageCamera = 5, CameraEnd = 7, Rest = 8;
        const float RevealDelay = 0.2f, WarningTime = 3, RestTime = 1;
        // So many steps before the camera's end the display slides in.
        var slideInLead = IsPlayback ? 150 : 20;
        switch (sm.phase)
        {
            case Begin:
                if (resumeMode || showTerrainEffect || WaveCount == 1) SetupTerrainEffect();
                sm.phase = Terrain;
                break;
            case Terrain when !IsLoadingTerrain(sm.elapsed):
                if (terrainEffect is { } display)
                    display.Owner.Active = WaveCount > 1 && !showTerrainEffect
                        && (useLimitTime || display.ShouldBeKeepShow());
                sm.phase = Warn;
                break;
            case Warn when showBossWarning:
                Common.FadeOut(0, null);
                Hud.PlayBossWarning();
                sm.phase = Warning;
                break;
            case Warn when sm.elapsed >= RevealDelay:
            case Warning when sm.elapsed >= WarningTime:
                sm.phase = Reveal;
                break;
            case Reveal:
                RevealWave();
                if (IsArena) sm.Stop();
                else sm.phase = wave.ShowsStage ? StageCamera : CameraEnd;
                break;
            case StageCamera when wave.CameraLength - wave.OpeningTime <= slideInLead || wave.IsCutShort:
                SlideInUI();
                sm.phase = CameraEnd;
                break;
            case CameraEnd when !CameraMng.IsPlayingAnime() && !Hud.IsFaderBusy():
                sm.phase = Rest;
                break;
            case Rest when sm.elapsed >= RestTime:
                ShowNormalCamera();
                sm.Stop();
                break;
        }
    }

    void RevealWave()
    {
        wave.OpeningTime = 0;
        (wave.IsUncovered, touchedFullScreen) = (true, false);
        if (IsArena)
        {
            Hud.HideUI(IsPlayback);
            Hud.FadeIn(0.2f);
            ShowWaveIn();
            return;
        }
        if (wave.ShowsStage) RevealFirstWave();
        else RevealLaterWave();
        StartMachine("showWaveIn", UpdateShowWaveIn);
        StartMachine("showEnemy", UpdateShowEnemy);
        if (QuestScript != null) QuestScript.OnBattleWaveIn(WaveCount, ScriptPhase.BattleWaveInPreStart);
    }

    void RevealFirstWave()
    {
        Hud.ShowCinesco();
        Hud.HideUI();
        CameraMng.PlayBattleStartAnime();
        wave.CameraLength = OpeningSteps;
        Hud.FadeIn(0.4f);
        Hud.HideWaveFade();
        ShowUnitAura(PlayerParty, true);
    }

    void RevealLaterWave()
    {
        Hud.FadeIn(fadeOutFull ? FadeInDuration : 0);
        if (fadeOutFull) Hud.HideWaveFade();
        else Hud.WaveChangeFadeIn(FadeInDuration);
        Hud.HideCinesco();
        Hud.ShowUI();
        PlayWaveInCamera();
        StartAppearance(AppearInterval);
        StartMachine("startRunIn", UpdateStartRunInPlayerUnits);
    }

    void UpdateShowWaveIn(MiniStateMachine sm)
    {
        const int BeforeTerrain = 20, BeforeCameraEnd = 180;
        var start = showTerrainEffect ? BeforeTerrain : wave.CameraLength - BeforeCameraEnd;
        if (wave.OpeningTime < start && !wave.IsCutShort) return;
        sm.Stop();
        ShowWaveIn();
    }

    void UpdateShowEnemy(MiniStateMachine sm)
    {
        const float Lead = 0.5f;
        if (sm.elapsed < CameraMng.StageCameraLength - Lead && !wave.HasAppearance) return;
        sm.Stop();
        StartAppearPerformance();
    }

    /// <summary>The banner, and from there the way to the fight.</summary>
    void ShowWaveIn()
    {
        if (wave.HasBanner) return;
        wave.HasBanner = true;
        if (shouldBeShowWaveUI) Hud.PlayWaveInAnime();
        StartMachine("showBattleStart", UpdateShowBattleStart);
    }

    void UpdateShowBattleStart(MiniStateMachine sm)
    {
        const int Banner = 0, BeforeTerrain = 1, Terrain = 3, Paused = 4, Camera = 5, SlideIn = 6, BossCamera = 8,
            Ready = 9;
        const int SlideInLead = 72;
        const float BannerTime = 1.6f, RunInShare = 0.95f;
        wave.SinceBanner += Time.Delta;
        switch (sm.phase)
        {
            case Banner when showTerrainEffect && sm.elapsed >= (wave.IsCutShort ? 1 : 1.5f):
                SetupTimerUI();
                wave.HoldsGauges = false;
                SlideInUI();
                sm.phase = BeforeTerrain;
                break;
            case Banner when !showTerrainEffect && sm.elapsed >= 0.3f:
                SetupTimerUI();
                sm.phase = Paused;
                break;
            case BeforeTerrain when sm.elapsed >= 0.3f:
                touchedFullScreen = false;
                terrainEffect?.ShowEffect();
                sm.phase = Terrain;
                break;
            case Terrain:
                if (terrainEffect?.IsFinished() != false || IsOverdue(sm.elapsed, "the terrain's announcement"))
                    sm.phase = BossCamera;
                else if (TakeTouch()) terrainEffect.Skip();
                break;
            case Paused when !battlePaused:
                sm.phase = Camera;
                break;
            case Camera when TakeTouch() || wave.IsCutShort || wave.OpeningTime >= wave.CameraLength - SlideInLead:
                wave.HoldsGauges = false;
                if (!IsArena) SlideInUI();
                sm.phase = SlideIn;
                break;
            case SlideIn when sm.elapsed >= 0.5f:
                sm.phase = IsArena ? Ready : BossCamera;
                break;
            case BossCamera
                when bossOpCamera is null || !CameraMng.IsPlayingAnime() || IsOverdue(sm.elapsed, "the boss's camera"):
                StartAppearPerformance();
                ShowNormalCamera();
                sm.phase = Ready;
                break;
            case Ready when (wave.RunInProgress >= RunInShare && wave.SinceBanner >= BannerTime && !wave.WaitsForDisplay
                && wave.Appearance is not { IsDone: false })
                || IsOverdue(sm.elapsed, "the wave's opening"):
                sm.Stop();
                FinishWaveIn();
                break;
        }
    }

    void FinishWaveIn()
    {
        wave.IsOpened = true;
        ActionStart();
        if (!IsArena) Hud.PlayBattleStartAnime();
        if (OperationUnit == null) return;
        if (IsPlayback)
        {
            SelectWatchingUnit(OperationUnit, isFirst: true);
            Hud.ShowControlPanel();
        }
        else PlayVoiceWithPosition(OperationUnit, VoiceTag.battle_start, OperationUnit.GetPosition(), false, 1);
        if (WaveCount == 1 && IsActiveTutorial(TutorialPlace.BattleStarted))
            EnterTutorial(TutorialPlace.BattleStarted, 1.5f);
    }

    public void SlideInUI()
    {
        Hud.SlideInUI();
        Hud.FadeOutCinesco();
        if (EnemyParty.GetBossUnit() != null) Hud.SlideInBossGauge();
    }

    void ShowNormalCamera()
    {
        if (wave.ShowsFight) return;
        wave.ShowsFight = true;
        StopCurrentCamera();
        CameraMng.ResetLastAttack();
        if (wave.ShowsStage) CameraMng.ResetCamera();
    }

    public void OnCameraEvent(CameraAnimEvent ev)
    {
        if (ev == CameraAnimEvent.CancelAppear) Hud.CancelAppear();
        else if (ev == CameraAnimEvent.EnemyAppear) StartAppearPerformance();
    }

    void StartAppearPerformance() => StartAppearance(FirstAppearInterval);

    void StartAppearance(float interval)
    {
        if (wave.HasAppearance) return;
        wave.HasAppearance = true;
        if (!IsArena) wave.Appearance = StartRoutine(EmergenceEnemy(interval));
    }

    IEnumerator EmergenceEnemy(float interval)
    {
        // Scripts may add enemies meanwhile.
        foreach (var unit in EnemyParty.UnitList.ToArray())
        {
            if (unit == null || unit.HideFlg) continue;
            for (var waited = 0f; waited < interval; waited += Time.Delta) yield return null;
            if (unit != null) unit.ReserveNextState(BattleUnit.UnitState.Appear);
        }
        ShowUnitAura(EnemyParty, true);
    }

    /// <summary>Everybody is there at once. What is still covered can't be skipped.</summary>
    void CancelAppear()
    {
        if (wave.IsCutShort || !wave.IsUncovered) return;
        wave.IsCutShort = wave.HasAppearance = true;
        StopRoutine(wave.Appearance);
        wave.Appearance = null;
        foreach (var unit in EnemyParty.UnitList) unit.CancelAppear();
        CancelRunIn();
        Effects.Stop();
        foreach (var party in PartyList)
        {
            ShowUnitAura(party, false);
            ShowUnitAura(party, true);
        }
        if (stateType == StateType.FirstStage) CameraMng.CancelAppear();
        bossOpCameraPlayer?.PlayFinalCamera();
        bossOpCameraPlayer = null;
        ShowWaveIn();
    }

    void UpdateStartRunInPlayerUnits(MiniStateMachine sm)
    {
        // The camera's cue comes sooner, where there is one.
        const float LatestStart = 1.3f;
        if (sm.elapsed < LatestStart) return;
        sm.Stop();
        RunInPlayerUnits();
    }

    void RunInPlayerUnits()
    {
        if (wave.HasRunIn) return;
        wave.HasRunIn = true;
        ShowUnitAura(PlayerParty, true);
        foreach (var unit in PlayerParty.UnitList.Where(RunsIn))
        {
            unit.Show(true, true, false);
            unit.Rindle.SetDeathAlpha(1, 0);
            unit.Rindle.PlayAnime(AnimationType.MOVE_LEFT, true);
        }
        PlaceRunners(0);
        StartMachine("runIn", UpdateRunIn);
    }

    void UpdateRunIn(MiniStateMachine sm)
    {
        PlaceRunners(sm.GetProgress(RunInDuration * BattleConstants.Fps));
        if (wave.RunInProgress >= 1) sm.Stop();
    }

    void CancelRunIn()
    {
        wave.HasRunIn = true;
        msm.StopSM("runIn");
        foreach (var unit in PlayerParty.UnitList.Where(RunsIn)) unit.ShowSceneObject(true);
        PlaceRunners(1);
    }

    void PlaceRunners(float progress)
    {
        wave.RunInProgress = progress;
        var offset = new IntVector((int)((1 - progress) * RunInDistance), 0, 0);
        foreach (var unit in PlayerParty.UnitList)
        {
            if (!RunsIn(unit)) continue;
            unit.SetPosition(PlayerParty.GetInitialPosition(unit.DeckIndex) + offset);
            if (progress >= 1) unit.PlayIdleMotion();
        }
    }

    static bool RunsIn(BattleUnit unit) => !unit.HideFlg && unit.IsAlive() && !unit.shouldBeDisappear;

    /// <summary>The display leads through the arena's opening, and calls the next four.</summary>
    void UpdateArenaUI(MiniStateMachine sm)
    {
        if (sm.elapsed < 0.1f) return;
        sm.Stop();
        if (!resumeMode) ArenaShowOffense();
        if (!Hud.ShowArenaUI(resumeMode)) ArenaStart();
    }

    public void ArenaShowOffense() => ArenaShow(PlayerParty);
    public void ArenaShowDefense() => ArenaShow(EnemyParty);
    public void ArenaShowCenter() => PlayArenaOpCamera(PlayerParty, isCenter: true);
    public void ArenaStart() => wave.WaitsForDisplay = false;

    void ArenaShow(BaseBattleParty party)
    {
        ShowUnitAura(party, true);
        PlayArenaOpCamera(party, isCenter: false);
    }
}
