namespace Tessary.Battle.Unit;

// What every step does to a unit besides running its state.
public abstract partial class BattleUnit
{
    const int BreakFlashFrames = 8;

    static readonly Color BreakColor = new(1, 0.6f, 0.5f);

    /// <summary>The damage that still waits in the log.</summary>
    public DamageContext damageContext;

    /// <summary>The steps of the break's flash so far; −1 while there is none.</summary>
    int breakColorElapsed = -1;

    public virtual void UpdateStatus(bool timePaused)
    {
        if (HideFlg || Holds.IsBlocked)
        {
            if (!HideFlg) Rindle.UpdateColor();
            if (Rindle.Rindle.UpdateWhenHidden() && HideFlg) ShowSceneObject(false);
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
        if (!timePaused && manager.ShouldBeUpdateArenaMpRecover() && Status.ArenaRecoverMp()) OnUpdateMp();
        if (manager.IsRecording) Status.SampleBattleStatus();
        BuffEffects.Step();
        Costs.Step();
        Aura.Step();
        UpdateBreakColor();
    }

    /// <summary>Guard and break run out even while the result is shown.</summary>
    public void UpdatePauseFreeStatus(bool timePaused)
    {
        if (timePaused && !manager.IsBattleJudged()) return;
        UpdateGuardTime();
        Status.UpdateBreak();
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
        (driftDir, driftValue) = (drift.par1, drift.par2);
        mover.UpdateDrift(drift.flag, driftDir, driftValue);
    }

    public void LateUpdateMe()
    {
        if (HideFlg) return;
        ForgetHits();
        if (attachment?.Step() == true) shouldBeApplyScale = true;
        if (!Holds.IsFixed) ApplyMoveParameters();
        if (!Holds.IsFixed && !Holds.IsBlocked) GiveWay();
        UpdateScale();
        if (!Holds.IsBlocked && Status.IsAlive) Counter.Step();
        SkillTint.Apply(Rindle, steps: true);
    }

    /// <summary>The log has brought it all that it was dealt.</summary>
    void ForgetHits()
    {
        damageContext = new() { currentHp = Status.GetHp() };
        // For a blow that a barrier swallowed the guard never went up.
        if (guardTime < 1) Status.ClearGuarded();
    }

    /// <summary>Flashes twice, when its break gauge is empty.</summary>
    public void DrawMiniBreak() => breakColorElapsed = 0;

    void UpdateBreakColor()
    {
        if (breakColorElapsed < 0) return;
        var beat = ++breakColorElapsed / BreakFlashFrames;
        Rindle.SetBreakColor(beat is 0 or 2 ? BreakColor : Color.White);
        if (beat > 2) breakColorElapsed = -1;
    }
}
