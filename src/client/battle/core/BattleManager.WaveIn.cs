/*
 * Brings a wave in. StartFirstWave and StartWaveIn share CommonWaveStart, which resets the gauge
 * and skill turns and places the units, and then leave for their state. BattleStateWaveIn drives
 * the wave's opening as a routine, and FinishWaveIn lets the action begin. In the arena the
 * opening also waits for the display, until ArenaStart releases it.
 */
using Tessary.Battle.Log;
using static Ovrane.StateMachineDelegator;
using static Tessary.Lua.QuestLuaExecuter;

namespace Tessary.Battle;

/// <summary>A wave's units stand in their places, and its opening is shown.</summary>
public sealed partial class BattleManager
{
    void StartFirstWave()
    {
        Hud.FadeOut(0);
        CommonWaveStart(isFirst: true);
        if (IsArena)
        {
            if (QuestScript != null) QuestScript.OnBattleWaveIn(WaveCount, ScriptPhase.BattleWaveInPreStart);
            // Set before the machine is started, since UpdateArenaUI may itself call ArenaStart,
            // which clears it.
            wave.Opening.WaitsForDisplay = true;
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
        wave.Opening.ShowsStage = isFirst;
        SkillTurns.Clear();
        // A replay takes the limit from its record, so that it doesn't hang on the present
        // constant.
        if (IsArena)
            battleTimer.LimitTime = IsPlayback
                ? LogRec!.loadedData.GetInts(BtlLogData.IntIdx.LimitTime, 0)
                : BattleConstants.GetArenaLimitTime();
        // Outside the arena only the player's units are placed here. They run in on later waves
        // but not on the first, and in the arena nobody does.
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
        // Hidden units get their place and direction, but neither state nor motion.
        if (unit.HideFlg) return;
        if (!unit.IsAlive()) unit.ReserveNextState(BattleUnit.UnitState.Dead);
        else if (unit.Presence.IsLeaving) unit.Visibility.ShowFigure(false);
        else
        {
            unit.Visibility.ComeIntoView();
            unit.Visibility.HasPlate = true;
            unit.PlayIdleMotion();
            unit.ReserveNextState(BattleUnit.UnitState.Idle);
            unit.Rindle.SetDeathAlpha(1, 0);
            // One that runs in is made ready like the others, but its figure is kept out of sight
            // for now.
            if (runsIn) unit.Visibility.ShowFigure(false);
        }
    }

    DirectionType FacingOf(BaseBattleParty party) => party == PlayerParty ? DirectionType.Left : DirectionType.Right;

    void BattleStateWaveIn(Signal signal)
    {
        switch (signal)
        {
            case Signal.Enter:
                // While stateFlg isn't 0, ShouldBeUnitWait holds and no unit may begin anything.
                stateFlg = StateFlg.Paused;
                show.Run(wave.Opening.Run());
                break;
            case Signal.Execute:
                wave.Opening.Step();
                // The opening's routine moves on only here, once for each Execute.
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

    void FinishWaveIn()
    {
        ActionStart();
        if (!IsArena) Hud.PlayBattleStartAnime();
        // Without an operation unit there is neither a voice nor the first wave's lesson.
        if (OperationUnit == null) return;
        if (IsPlayback)
        {
            Replay.SelectWatchingUnit(OperationUnit, isFirst: true);
            Hud.ShowControlPanel();
        }
        else Sounds.PlayVoiceWithPosition(OperationUnit, VoiceTag.battle_start, OperationUnit.GetPosition(), 1);
        if (WaveCount == 1) Lessons.Enter(TutorialPlace.BattleStarted, 1.5f);
    }

    public void SlideInUI()
    {
        Hud.SlideInUI();
        Hud.FadeOutCinesco();
        // CommonWaveStart has hidden the gauge, and it comes back only for a wave with a boss.
        if (EnemyParty.GetBossUnit() != null) Hud.SlideInBossGauge();
    }

    /// <summary>The display leads through the arena's opening, and calls the next four.</summary>
    void UpdateArenaUI(MiniStateMachine sm)
    {
        // The machine runs again until a tenth of a second has passed, then stops itself, so what
        // follows happens once.
        if (sm.elapsed < 0.1f) return;
        sm.Stop();
        if (!SavePoints.IsResuming) ArenaShowOffense();
        // When this returns false no display will lead on, so the opening is released at once. A
        // resumed battle skips the view of the offense.
        if (!Hud.ShowArenaUI(SavePoints.IsResuming)) ArenaStart();
    }

    public void ArenaShowOffense() => ArenaShow(PlayerParty);
    public void ArenaShowDefense() => ArenaShow(EnemyParty);
    public void ArenaShowCenter() => CameraMoves.PlayArenaOpening(PlayerParty, isCenter: true);
    public void ArenaStart() => wave.Opening.WaitsForDisplay = false;

    void ArenaShow(BaseBattleParty party)
    {
        // CommonWaveStart has put out the auras of both parties; each lights up again as it is
        // shown.
        ShowUnitAura(party, true);
        CameraMoves.PlayArenaOpening(party, isCenter: false);
    }
}
