namespace Tessary.Battle;

/// <summary>When enemies and party come in. A touch brings everybody there at once.</summary>
public sealed partial class BattleManager
{
    const float FirstAppearInterval = 0.3f, AppearInterval = 0.2f;

    public void OnCameraEvent(CameraAnimEvent ev)
    {
        if (ev == CameraAnimEvent.CancelAppear) Hud.CancelAppear();
        else if (ev == CameraAnimEvent.EnemyAppear) wave.Arrivals.BringEnemies(FirstAppearInterval);
    }

    /// <summary>What is still covered can't be skipped.</summary>
    void CancelAppear()
    {
        if (wave.IsCutShort || !wave.IsUncovered) return;
        wave.IsCutShort = true;
        wave.Arrivals.SkipToEnd();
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
        wave.Arrivals.RunIn();
    }
}
