/*
 * Brings both sides onto the field before a wave. BringEnemies starts a routine that gives the
 * enemies their Appear state in turn, while RunIn starts a machine that slides the runners to
 * their initial positions. Both work once per instance, because their flags are never reset.
 * IsOver combines the two, and SkipToEnd jumps to the final state.
 */
using Tessary.Common.Rindle;

namespace Tessary.Battle;

/// <summary>Before a wave its enemies appear one after another, and the party runs in.</summary>
sealed class Arrivals(BattleManager battle, MiniStateMachines machines)
{
    const string RunInMachine = "runIn";
    const int RunInDuration = 50, RunInDistance = 5000;

    Routine? enemies;
    bool hasRunIn;
    /// <summary>
    /// Starts at 1 so that a party that doesn't run in never holds up IsOver.
    /// </summary>
    float runInProgress = 1;

    public bool HaveEnemiesBegun { get; private set; }

    /// <summary>
    /// True a little before the runners arrive, and also before anything has begun.
    /// </summary>
    public bool IsOver => runInProgress >= 0.95f && enemies is not { IsDone: false };

    /// <param name="interval">Seconds between two of them.</param>
    public void BringEnemies(float interval)
    {
        if (HaveEnemiesBegun) return;
        HaveEnemiesBegun = true;
        // In an arena just the flag is set, and IsOver has no enemies to wait for.
        if (!battle.IsArena) enemies = battle.StartRoutine(Appear(interval));
    }

    public void RunIn()
    {
        if (hasRunIn) return;
        hasRunIn = true;
        BattleManager.ShowUnitAura(battle.PlayerParty, true);
        foreach (var unit in battle.PlayerParty.UnitList.Where(static unit => unit.RunsIn))
        {
            unit.Visibility.ComeIntoView();
            unit.Rindle.SetDeathAlpha(1, 0);
            unit.Rindle.PlayAnime(AnimationType.MOVE_LEFT, true);
        }
        // Placed before the machine's first step, so that nobody is seen at the goal and IsOver
        // turns false at once.
        PlaceRunners(0);
        machines.GetSM(RunInMachine).Start(sm =>
        {
            PlaceRunners(sm.GetProgress(RunInDuration * BattleConstants.Fps));
            if (runInProgress >= 1) sm.Stop();
        });
    }

    /// <summary>Everybody is there at once.</summary>
    public void SkipToEnd()
    {
        // With both flags set, a later BringEnemies or RunIn does nothing.
        HaveEnemiesBegun = hasRunIn = true;
        Stop();
        foreach (var unit in battle.EnemyParty.UnitList) unit.Entrance.SkipToEnd();
        machines.StopSM(RunInMachine);
        foreach (var unit in battle.PlayerParty.UnitList)
            if (unit.RunsIn) unit.Visibility.ShowFigure(true);
        PlaceRunners(1);
    }

    /// <summary>Nobody else appears.</summary>
    public void Stop()
    {
        battle.StopRoutine(enemies);
        enemies = null;
    }

    IEnumerator Appear(float interval)
    {
        // Scripts may add enemies meanwhile.
        foreach (var unit in battle.EnemyParty.UnitList.ToArray())
        {
            if (unit == null || unit.HideFlg) continue;
            for (var waited = 0f; waited < interval; waited += Time.Delta) yield return null;
            // The unit may have gone during the wait, so it is checked again.
            unit.IfExists?.ReserveNextState(BattleUnit.UnitState.Appear);
        }
        BattleManager.ShowUnitAura(battle.EnemyParty, true);
    }

    void PlaceRunners(float progress)
    {
        runInProgress = progress;
        // The offset shrinks from 5000 at progress 0 through 2500 at 0.5 to none at 1.
        var offset = new IntVector((int)((1 - progress) * RunInDistance), 0, 0);
        foreach (var unit in battle.PlayerParty.UnitList)
        {
            if (!unit.RunsIn) continue;
            unit.SetPosition(battle.PlayerParty.GetInitialPosition(unit.DeckIndex) + offset);
            // Ends the looping run that RunIn started.
            if (progress >= 1) unit.PlayIdleMotion();
        }
    }
}
