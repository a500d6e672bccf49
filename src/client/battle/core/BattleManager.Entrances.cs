using Tessary.Common.Rindle;

namespace Tessary.Battle;

/// <summary>
/// Before a wave, enemies appear and the party runs in. A touch brings everybody there at once.
/// </summary>
public sealed partial class BattleManager
{
    const int RunInDuration = 50, RunInDistance = 5000;
    const float FirstAppearInterval = 0.3f, AppearInterval = 0.2f;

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
        CameraMoves.SkipBossOpening();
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
        foreach (var unit in PlayerParty.UnitList.Where(static unit => unit.RunsIn))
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
        foreach (var unit in PlayerParty.UnitList.Where(static unit => unit.RunsIn)) unit.ShowSceneObject(true);
        PlaceRunners(1);
    }

    void PlaceRunners(float progress)
    {
        wave.RunInProgress = progress;
        var offset = new IntVector((int)((1 - progress) * RunInDistance), 0, 0);
        foreach (var unit in PlayerParty.UnitList)
        {
            if (!unit.RunsIn) continue;
            unit.SetPosition(PlayerParty.GetInitialPosition(unit.DeckIndex) + offset);
            if (progress >= 1) unit.PlayIdleMotion();
        }
    }
}
