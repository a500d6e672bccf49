using Tessary.Battle.Log;
using static Ovrane.StateMachineDelegator;
using static Tessary.Lua.QuestLuaExecuter;

namespace Tessary.Battle;

/// <summary>The show before a wave: camera, banners and the way to the fight.</summary>
public sealed partial class BattleManager
{
    const float BannerTime = 1.6f;

    const int BossWarningAnim = 1;

    bool showBossWarning;
    int lastWarningPhaseNo;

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
        SkillTurns.Clear();
        if (IsArena)
            battleTimer.LimitTime = IsPlayback
                ? LogRec!.loadedData.GetInts(BtlLogData.IntIdx.LimitTime, 0)
                : BattleConstants.GetArenaLimitTime();
        foreach (var unit in AllUnits)
            if (IsArena || unit.Party == PlayerParty) PlaceForWave(unit, runsIn: !isFirst && !IsArena);
        ChooseOperationUnit();
        foreach (var party in PartyList) ShowUnitAura(party, false);
        Changes.CountSurvivors();
        Changes.Forget();
    }

    void PlaceForWave(BattleUnit unit, bool runsIn)
    {
        unit.ChangeDirection(FacingOf(unit.Party), true);
        unit.SetPosition(unit.Party.GetInitialPosition(unit.DeckIndex));
        if (unit.HideFlg) return;
        if (!unit.IsAlive()) unit.ReserveNextState(BattleUnit.UnitState.Dead);
        else if (unit.Presence.IsLeaving) unit.ShowSceneObject(false);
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

    /// <summary>Once a phase.</summary>
    void CheckBossWarning(QuestPhaseMst phase)
    {
        showBossWarning = phase.PhaseNo != lastWarningPhaseNo && phase.WaveStartAnimType == BossWarningAnim
            && !wave.FollowsEncounter;
        if (showBossWarning) lastWarningPhaseNo = phase.PhaseNo;
    }

    void BattleStateWaveIn(Signal signal)
    {
        switch (signal)
        {
            case Signal.Enter:
                stateFlg = StateFlg.Paused;
                show.Run(Open(wave));
                break;
            case Signal.Execute:
                wave.OpeningTime++;
                show.Update(BattleConstants.Fps);
                CheckChangeState();
                UpdateUnitState();
                UpdateUnitStatus();
                TimeLineMng.UpdateMe();
                Effects.UpdateMe();
                LateUpdateUnit();
                break;
        }
    }

    IEnumerator Open(Wave wave)
    {
        const float RevealDelay = 0.2f, WarningTime = 3, RestTime = 1;
        if (resumeMode || Terrain.IsAnnounced || WaveCount == 1) Terrain.SetUpDisplay();
        do yield return null;
        while (Terrain.IsLoading(show.elapsed));
        if (Terrain.Display is { } display)
            display.Owner.Active = WaveCount > 1 && !Terrain.IsAnnounced
                && (Terrain.TimeLimit > 0 || display.ShouldBeKeepShow());
        if (showBossWarning)
        {
            yield return null;
            Common.FadeOut(0, null);
            Hud.PlayBossWarning();
        }
        yield return Wait.Seconds(showBossWarning ? WarningTime : RevealDelay);
        yield return null;
        RevealWave();
        if (IsArena) yield break;

        yield return null;
        if (wave.ShowsStage)
        {
            // So many steps before the camera's end the display slides in.
            var slideInLead = IsPlayback ? 150 : 20;
            while (wave.CameraLength - wave.OpeningTime > slideInLead && !wave.IsCutShort) yield return null;
            SlideInUI();
            yield return null;
        }
        while (CameraMng.IsPlayingAnime() || Hud.IsFaderBusy()) yield return null;
        yield return Wait.Seconds(RestTime);
        ShowNormalCamera();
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
        wave.Arrivals.BringEnemies(AppearInterval);
        StartMachine("startRunIn", UpdateStartRunInPlayerUnits);
    }

    void UpdateShowWaveIn(MiniStateMachine sm)
    {
        const int BeforeTerrain = 20, BeforeCameraEnd = 180;
        var start = Terrain.IsAnnounced ? BeforeTerrain : wave.CameraLength - BeforeCameraEnd;
        if (wave.OpeningTime < start && !wave.IsCutShort) return;
        sm.Stop();
        ShowWaveIn();
    }

    void UpdateShowEnemy(MiniStateMachine sm)
    {
        const float Lead = 0.5f;
        if (sm.elapsed < CameraMng.StageCameraLength - Lead && !wave.Arrivals.HaveEnemiesBegun) return;
        sm.Stop();
        wave.Arrivals.BringEnemies(FirstAppearInterval);
    }

    /// <summary>The banner, and from there the way to the fight.</summary>
    void ShowWaveIn()
    {
        if (wave.HasBanner) return;
        wave.HasBanner = true;
        if (Rules.ShowsWaves) Hud.PlayWaveInAnime();
        StartMachine("banner", static sm =>
        {
            if (sm.elapsed >= BannerTime) sm.Stop();
        });
        msm.Run("showBattleStart", LeadIntoFight(wave));
    }

    IEnumerator LeadIntoFight(Wave wave)
    {
        var clock = msm.GetSM("showBattleStart");
        while (clock.elapsed < (!Terrain.IsAnnounced ? 0.3f : wave.IsCutShort ? 1 : 1.5f)) yield return null;
        Terrain.BeginTimeLimit();
        var showsTerrain = Terrain.IsAnnounced;
        if (showsTerrain)
        {
            wave.HoldsGauges = false;
            SlideInUI();
            yield return Wait.Seconds(0.3f);
            touchedFullScreen = false;
            Terrain.Display?.ShowEffect();
            yield return WaitFor("the terrain's announcement", () =>
            {
                if (Terrain.Display?.IsFinished() != false) return true;
                if (TakeTouch()) Terrain.Display.Skip();
                return false;
            });
        }
        else
        {
            const int SlideInLead = 72;
            do yield return null;
            while (Pause.IsOn);
            do yield return null;
            while (!TakeTouch() && !wave.IsCutShort && wave.OpeningTime < wave.CameraLength - SlideInLead);
            wave.HoldsGauges = false;
            if (!IsArena) SlideInUI();
            yield return Wait.Seconds(0.5f);
        }
        if (showsTerrain || !IsArena)
        {
            yield return WaitFor("the boss's camera", () => !CameraMoves.HasBossOpening || !CameraMng.IsPlayingAnime());
            wave.Arrivals.BringEnemies(FirstAppearInterval);
            ShowNormalCamera();
        }
        yield return WaitFor("the wave's opening", () => wave.Arrivals.IsOver && !msm.IsActiveSM("banner")
            && !wave.WaitsForDisplay);
        FinishWaveIn();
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
        if (WaveCount == 1) Lessons.Enter(TutorialPlace.BattleStarted, 1.5f);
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
        CameraMoves.Stop();
        CameraMng.ResetLastAttack();
        if (wave.ShowsStage) CameraMng.ResetCamera();
    }
}
