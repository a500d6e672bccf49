namespace Tessary.Battle.Unit;

// What every step does to a unit besides running its state.
public abstract partial class BattleUnit
{
    /// <summary>The damage that still waits in the log.</summary>
    public DamageContext damageContext;

    public virtual void UpdateStatus(bool timePaused)
    {
        if (HideFlg || Holds.IsBlocked)
        {
            if (!HideFlg) Rindle.UpdateColor();
            if (Rindle.Rindle.UpdateWhenHidden() && HideFlg) Visibility.ShowFigure(false);
            return;
        }
        if (!timePaused)
        {
            Status.UpdateMe(manager.IsPlayback);
            HitCounts.StepCombo();
        }
        UpdatePauseFreeStatus(timePaused);
        Status.UpdateEveryPassives(timePaused);
        Status.UnitTriggers.Clear();

        Status.UpdateBattleStatus(manager.IsPlayback);
        damageContext.currentHp = Status.GetHp();

        HitCounts.Step();
        Effects.Step();
        StatusMarks.Step();
        if (!timePaused && manager.ShouldBeUpdateArenaMpRecover() && Status.ArenaRecoverMp()) Hud.UpdateMp();
        if (manager.IsRecording) Status.SampleBattleStatus();
        BuffEffects.Step();
        Costs.Step();
        Aura.Step();
        Break.StepFlash();
    }

    /// <summary>Guard and break run out even while the result is shown.</summary>
    void UpdatePauseFreeStatus(bool timePaused)
    {
        if (timePaused && !manager.IsBattleJudged()) return;
        Recoil.StepGuard();
        Status.ShortenBreak(1);
    }

    public void UpdateStatusMinimum() => StatusMarks.Step();

    public void UpdateStatusBeforeWaveStart()
    {
        if (!Status.UpdateBattleStatus(manager.IsPlayback)) return;
        NpcAdded = false;
        Status.ClipNowValue();
    }

    public void EvaluateTimeEvents()
    {
        Status.BadStatus.Evaluate();
        var drift = Status.Buff.FindAllFlagsWithFilter(BuffFlag.UnitDrift, UnitBuffBase.FindFilter.GetVal, 0);
        mover.UpdateDrift(drift.flag, drift.par1, drift.par2);
    }

    public void LateUpdateMe()
    {
        if (HideFlg) return;
        ForgetHits();
        if (attachment?.Step() == true) Size.Outdate();
        if (!Holds.IsFixed)
        {
            mover.Step();
            ReplayedWalk.Step();
        }
        if (!Holds.IsFixed && !Holds.IsBlocked) Elbowroom.GiveWay();
        Size.Step();
        if (!Holds.IsBlocked && Status.IsAlive) Counter.Step();
        SkillTint.Apply(Rindle, steps: true);
    }

    /// <summary>The log has brought it all that it was dealt.</summary>
    void ForgetHits()
    {
        damageContext = new() { currentHp = Status.GetHp() };
        // For a blow that a barrier swallowed the guard never went up.
        if (!Recoil.IsGuarding) Status.Guard.ForgetHit();
    }
}
