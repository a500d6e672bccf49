namespace Tessary.Battle.Unit;

// What every step does to a unit besides running its state.
public abstract partial class BattleUnit
{
    /// <summary>
    /// Hits and heals within so many steps of each other count as one volley, and their numbers line up.
    /// </summary>
    const int HitWindow = 24, HealWindow = 30;

    const int MostHeals = 10, HealsAfterMost = 4;
    const int BreakFlashFrames = 8;

    static readonly Color BreakColor = new(1, 0.2f, 0);

    /// <summary>The damage that still waits in the log.</summary>
    public DamageContext damageContext;

    public BulletHitInfo BulletHitInfo;
    public int HealHitCount;

    int healElapsed;
    int lastDamageFrame;

    /// <summary>The steps of the break's flash so far; −1 while there is none.</summary>
    int breakColorElapsed = -1;

    /// <summary>The hits it has taken in a row.</summary>
    public int ComboCount { get; set; }

    public virtual void UpdateStatus(bool timePaused)
    {
        if (HideFlg || IsBlocked())
        {
            if (!HideFlg) Rindle.UpdateColor();
            if (Rindle.Rindle.UpdateWhenHidden() && HideFlg) ShowSceneObject(false);
            return;
        }
        if (!timePaused)
        {
            Status.UpdateMe(manager.IsPlayback);
            if (ComboCount > 0 && ++lastDamageFrame > BattleConstants.ComboFrames) ComboCount = 0;
        }
        UpdatePauseFreeStatus(timePaused);
        Status.UpdateEveryPassives(timePaused);
        Status.UnitTriggers.Clear();

        Status.UpdateBattleStatus(manager.IsPlayback);
        damageContext.currentHp = Status.GetHp();

        UpdateVolleys();
        Effects.Step();
        StatusMarks.Step();
        if (!timePaused && manager.ShouldBeUpdateArenaMpRecover() && Status.ArenaRecoverMp()) OnUpdateMp();
        if (manager.IsRecording) Status.SampleBattleStatus();
        UpdateMagicCostRate();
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

    public void UpdateStatusMinimum(bool paused) => StatusMarks.Step();

    public void UpdateStatusBeforeWaveStart()
    {
        if (!Status.UpdateBattleStatus(manager.IsPlayback)) return;
        NpcAdded = false;
        Status.ClipNowValue();
    }

    public void EvaluateTimeEvents()
    {
        Status.BadStatus.Evaluate();
        var drift = FindFlags(BuffFlag.UnitDrift, UnitBuffBase.FindFilter.GetVal);
        (driftDir, driftValue) = (drift.par1, drift.par2);
        mover.UpdateDrift(drift.flag, driftDir, driftValue);
    }

    public void LateUpdateMe()
    {
        if (HideFlg) return;
        ForgetHits();
        if (attachment?.Step() == true) shouldBeApplyScale = true;
        if (!moveBlock) ApplyMoveParameters();
        if (!moveBlock && !IsBlocked()) GiveWay();
        UpdateScale();
        if (!IsBlocked() && Status.IsAlive) Counter.Step();
        SkillTint.Apply(Rindle, steps: true);
    }

    /// <summary>The log has brought it all that it was dealt.</summary>
    void ForgetHits()
    {
        damageContext = new() { currentHp = Status.GetHp() };
        // For a blow that a barrier swallowed the guard never went up.
        if (guardTime < 1) Status.ClearGuarded();
    }

    /// <summary>Counts a hit of the volley and gives the delay of its number.</summary>
    public int AddBulletHitCount(bool resetDelay, out int hitCount, int baseDelay)
    {
        hitCount = BulletHitInfo.hitCount++;
        BulletHitInfo.hitFrame = 0;
        return BulletHitInfo.hitDelay = resetDelay ? baseDelay : baseDelay + BulletHitInfo.hitDelay;
    }

    void UpdateVolleys()
    {
        if (BulletHitInfo.hitCount > 0 && ++BulletHitInfo.hitFrame > HitWindow) BulletHitInfo.Clear();
        if (HealHitCount > MostHeals) HealHitCount = HealsAfterMost;
        if (HealHitCount > 0 && ++healElapsed > HealWindow) HealHitCount = healElapsed = 0;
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
