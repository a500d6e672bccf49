namespace Tessary.Battle.Common;

// Operations that are nothing but a flag with values. Shares are ten-thousandths; the comments name the values.

// Damage

public sealed class ProcOpeDmgPower() : ProcOpeBuffSingleInt(BuffFlag.OfcDmgPower, BuffFlag.DefDmgPower);

public sealed class ProcOpeVitDmgPower() : ProcOpeBuffAddMul(BuffFlag.OfcVitDmgPower, BuffFlag.DefVitDmgPower, 2);

public sealed class ProcOpeHitRate() : ProcOpeBuffSingleInt(BuffFlag.OfcHitRate, BuffFlag.DefHitRate);

/// <summary>A kind of being; 0 to hurt it more, 1 to cancel that.</summary>
public sealed class ProcOpeKiller() : ProcOpeBuffGeneric(BuffFlag.OfcKiller, BuffFlag.DefKiller, 2)
{
    protected override bool forceAddFlag => true;
}

public sealed class ProcOpeKillerPower() : ProcOpeBuffSingleInt(BuffFlag.OfcKillerPower, BuffFlag.DefKillerPower);

public sealed class ProcOpeOverrideElement() : ProcOpeBuffSingleInt(BuffFlag.OverrideElement)
{
    protected override bool forceAddFlag => true;
}

/// <summary>Element, number of hits, least and most share of the hit that they follow.</summary>
public sealed class ProcOpeAdditionalDmg() : ProcOpeBuffGeneric(BuffFlag.AdditionalDmg, 4);

public sealed class ProcOpeMagicCritical() : ProcOpeBuffGeneric(BuffFlag.MagicCritical);

/// <summary>The share of a hit that each of two weapons deals.</summary>
public sealed class ProcOpeTwoHands() : ProcOpeBuffSingleInt(BuffFlag.TwoHands);

public sealed class ProcOpeScaleCollision() : ProcOpeBuffSingleInt(BuffFlag.ScaleCollision);

// Defence

public sealed class ProcOpeReductionPhysDmg() : ProcOpeBuffSingleInt(BuffFlag.ReductionPhysDmg);

public sealed class ProcOpeReductionMagDmg() : ProcOpeBuffSingleInt(BuffFlag.ReductionMagDmg);

/// <summary>Hits land, but deal nothing.</summary>
public sealed class ProcOpeInvalidDmg() : ProcOpeBuffGeneric(BuffFlag.InvalidDmg);

/// <summary>Opponents' hits pass through.</summary>
public sealed class ProcOpeInvincible() : ProcOpeBuffGeneric(BuffFlag.Invincible);

public sealed class ProcOpeInvertDmgHeal() : ProcOpeBuffGeneric(BuffFlag.InvertDmgHeal);

/// <summary>An element, and percent.</summary>
public sealed class ProcOpeElemResist() : ProcOpeBuffSingleInt(BuffFlag.ElemResist, keyed: true, forStatus: true);

/// <summary>A bad status, and steps: one halves its chance, two keep it off.</summary>
public sealed class ProcOpeStatusResist()
    : ProcOpeBuffSingleInt(BuffFlag.BadStatusResist, keyed: true, forStatus: true);

public sealed class ProcOpeBadStatusTime() : ProcOpeBuffSingleInt(BuffFlag.BadStatusTime, keyed: true);

public sealed class ProcOpeBreakTime() : ProcOpeBuffSingleInt(BuffFlag.BreakTime);

// Guard and counter

public sealed class ProcOpeAutoGuard() : ProcOpeBuffProbabilityAndValue(BuffFlag.AutoGuard);

public sealed class ProcOpeGuardRate() : ProcOpeBuffAddMul(BuffFlag.GuardRate)
{
    protected override bool forceAddFlag => true;
}

public sealed class ProcOpeGuardValue() : ProcOpeBuffAddMul(BuffFlag.GuardValue);

public sealed class ProcOpeGuardShieldEdit() : ProcOpeBuffAddMul(BuffFlag.GuardShieldEdit);

public sealed class ProcOpeMagicGuardable() : ProcOpeBuffGeneric(BuffFlag.MagicGuardable);

public sealed class ProcOpeCounter() : ProcOpeBuffProbabilityAndValue(BuffFlag.Counter);

public sealed class ProcOpeCounterRate() : ProcOpeBuffAddMul(BuffFlag.CounterRate);

public sealed class ProcOpeCounterValue() : ProcOpeBuffAddMul(BuffFlag.CounterValue);

public sealed class ProcOpeMagicCounter() : ProcOpeBuffGeneric(BuffFlag.MagicCounter);

// Recovery

/// <summary>Only a mark for scripts: a buff that heals by itself runs a recovery at an interval.</summary>
public sealed class ProcOpeRegene() : ProcOpeBuffAddMul(BuffFlag.Regene);

public sealed class ProcOpeSpRecovVal() : ProcOpeBuffAddMul(BuffFlag.SpRecoverValue, forStatus: true);

public sealed class ProcOpeSpRecovInterval() : ProcOpeBuffSingleInt(BuffFlag.SpRecoverInterval);

public sealed class ProcOpeHpRecovPower() : ProcOpeRecovPower(BuffFlag.OfcHpHealPower, BuffFlag.DefHpHealPower);

public sealed class ProcOpeMpRecovPower() : ProcOpeRecovPower(BuffFlag.OfcMpHealPower, BuffFlag.DefMpHealPower);

/// <summary>It stays on the side that it has taken first.</summary>
public abstract class ProcOpeRecovPower(BuffFlag giving, BuffFlag taking) : ProcOpeBuffSingleInt(giving, taking)
{
    protected override void FixFlag(BuffFlag flag)
    {
        if (this.flag == BuffFlag.None) base.FixFlag(flag);
    }
}

public sealed class ProcOpeEtherRecovPower() : ProcOpeBuffAddMul(BuffFlag.EtherRecovPower);

public sealed class ProcOpeSummonRecovPower() : ProcOpeBuffSingleInt(BuffFlag.SummonRecovPower);

// Magic

public sealed class ProcOpeShorteningCast() : ProcOpeBuffSingleInt(BuffFlag.ShorteningCast);

/// <summary>A skill's role, add and multiply.</summary>
public sealed class ProcOpeReductionMpCost() : ProcOpeBuffAddMul(BuffFlag.SkillRole, 4, keyed: true)
{
    protected override bool MoreHarms => true;
}

public sealed class ProcOpePreCast() : ProcOpeBuffGeneric(BuffFlag.PreCast, 1);

public sealed class ProcOpePreCastSpeed() : ProcOpeBuffAddMul(BuffFlag.PreCastSpeed, keyed: true)
{
    protected override bool MoreHarms => true;

    public override BuffCombineInfo GetCombineInfo() => base.GetCombineInfo() with { negative = true };
}

// The unit itself

public sealed class ProcOpeSpdEdit() : ProcOpeBuffGeneric(BuffFlag.SpdEdit, 2);

public sealed class ProcOpeSpdFix() : ProcOpeBuffGeneric(BuffFlag.SpdFix, 1, forStatus: true);

/// <summary>How much the unit attracts its opponents.</summary>
public sealed class ProcOpeTargetability() : ProcOpeBuffSingleInt(BuffFlag.Targetability);

/// <summary>Which kinds of action it may not take.</summary>
public sealed class ProcOpeUncontrol() : ProcOpeBuffGeneric(BuffFlag.Uncontrol, 1);

public sealed class ProcOpeAddCharaType() : ProcOpeBuffGeneric(BuffFlag.AddCharaType, 1, keyed: true);

public sealed class ProcOpeUnitDrift() : ProcOpeBuffGeneric(BuffFlag.UnitDrift, 2);
