namespace Tessary.Battle.Unit;

/// <summary>
/// A bad status with its life and its effect on the unit's figure. By itself it does nothing but be there.
/// </summary>
public class BadStatusBase(BadStatusType type)
{
    /// <summary>The effect goes over to its looping part after this many frames.</summary>
    const int LoopAfter = 39, LoopTrigger = 9;
    const int TwitchInterval = 60;

    public readonly BadStatusType Type = type;
    public int Duration;
    public bool Active;
    /// <summary>It has done what it does in this step.</summary>
    public bool Treated;
    /// <summary>Frames left.</summary>
    public float Life;
    /// <summary>Frames that it was ever active: a new infliction keeps the old beat.</summary>
    public int ProcTime;
    /// <summary>Its effect on the unit; 0 for none.</summary>
    public int EffID;

    bool addedLoopEff;

    public virtual void Set(BattleUnit unit, int duration)
    {
        (Duration, Life, Active) = (duration, duration, true);
        EffID = unit.StatusMarks.Add(Type, EffID, 0);
        BattleUtils.PlaySe(BattleConstants.BadStatusKeys[BattleConstants.BadStatusToIndex(Type)].seId, false, 1);
    }

    /// <summary>Its effect was stopped with all others.</summary>
    public void ShowAgain(BattleUnit unit) => (EffID, addedLoopEff) = (unit.StatusMarks.Add(Type, 0, 0), false);

    public virtual void Recovery(BattleUnit unit)
    {
        Active = addedLoopEff = false;
        RemoveEffect(unit);
    }

    public virtual void OnProc(BattleManager manager, BattleUnit unit)
    {
    }

    public virtual void EvaluateAddMuls(List<LogEditParam> addMuls, List<LogEditParam> debuffAddMuls)
    {
    }

    /// <returns>Its life is over.</returns>
    public bool UpdateMe(float speed)
    {
        if (Life <= 0) Active = false;
        else (Life, ProcTime, Treated) = (Life - speed, ProcTime + 1, false);
        return !Active;
    }

    public int GetElapsed() => Duration - (int)MathF.Floor(Life);

    public void RemoveEffect(BattleUnit unit)
    {
        if (EffID > 0) unit.StatusMarks.Remove(Type);
        EffID = 0;
    }

    protected void LoopEffect(BattleUnit unit)
    {
        if (addedLoopEff || ProcTime <= LoopAfter) return;
        addedLoopEff = true;
        EffID = unit.StatusMarks.Add(Type, EffID, LoopTrigger);
    }

    /// <summary>True once for every so many frames.</summary>
    protected bool IsDue(int interval)
    {
        if (Treated) return false;
        Treated = interval == 0 ? ProcTime == 0 : ProcTime % interval == 0;
        return Treated;
    }

    protected void Twitch(BattleUnit unit)
    {
        if (IsDue(TwitchInterval)) unit.Recoil.PlayDamageMotion();
    }
}

/// <summary>Takes a share of the unit's HP now and then, but never the last point.</summary>
public class BadStatusPoison(BadStatusType type) : BadStatusBase(type)
{
    const int MaxDamage = 999;

    protected virtual int dotInterval => BattleConstants.PoisonDotInterval;

    protected virtual int DamageRatio => BattleConstants.PoisonDamageRatio;

    public int GetDamage(BattleUnit unit) =>
        (int)Math.Min((long)unit.GetMaxStatus(StatusType.Hp, true) * DamageRatio / BuffAddMul.Whole, MaxDamage);

    public override void OnProc(BattleManager manager, BattleUnit unit)
    {
        LoopEffect(unit);
        if (!IsDue(dotInterval)) return;
        if (unit.Status.Buff.FindFlag(BuffFlag.InvertDmgHeal, out _) is null)
            ProcessUtils.DoSimpleDamage(manager, unit, GetDamage(unit), true);
        else ProcessUtils.DoSimpleHeal(manager, unit, GetDamage(unit));
    }
}

public sealed class BadStatusDeadlyPoison() : BadStatusPoison(BadStatusType.DeadlyPoison)
{
    protected override int dotInterval => BattleConstants.DeadlyPoisonDotInterval;

    protected override int DamageRatio => BattleConstants.DeadlyPoisonDamageRatio;
}

public sealed class BadStatusParalysis() : BadStatusBase(BadStatusType.Paralysis)
{
    public override void Set(BattleUnit unit, int duration)
    {
        base.Set(unit, duration);
        unit.Recoil.PlayDamageMotion();
    }

    public override void OnProc(BattleManager manager, BattleUnit unit)
    {
        LoopEffect(unit);
        Twitch(unit);
    }
}

public sealed class BadStatusFreeze() : BadStatusBase(BadStatusType.Freeze)
{
    public override void Set(BattleUnit unit, int duration)
    {
        base.Set(unit, duration);
        unit.Recoil.PlayDamageMotion();
    }

    public override void Recovery(BattleUnit unit)
    {
        base.Recovery(unit);
        unit.Rindle.Rindle.MotionSpeed = 1;
    }

    public override void OnProc(BattleManager manager, BattleUnit unit)
    {
        unit.Rindle.Rindle.MotionSpeed = 0;
        Twitch(unit);
    }
}

/// <summary>The unit hits harder, and is hit harder.</summary>
public sealed class BadStatusRage() : BadStatusBase(BadStatusType.Rage)
{
    public override void Set(BattleUnit unit, int duration)
    {
        base.Set(unit, duration);
        unit.Status.battleDirty = true;
    }

    public override void Recovery(BattleUnit unit)
    {
        base.Recovery(unit);
        unit.Status.battleDirty = true;
    }

    public override void EvaluateAddMuls(List<LogEditParam> addMuls, List<LogEditParam> debuffAddMuls)
    {
        Add(StatusType.Atk, BattleConstants.RageAtkEditRatio);
        Add(StatusType.Def, BattleConstants.RageDefEditRatio);

        void Add(StatusType type, int ratio) =>
            (ratio < 0 ? debuffAddMuls : addMuls).Add(new() { StatType = type, Mul = ratio });
    }
}
