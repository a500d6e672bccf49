/*
 * Works out what a hit takes from its target: by formula, as a fixed or drawn amount, as a share
 * of a gauge, or as all the HP that is left. The operations write into the target's ProcUnitWork
 * and return true even when they do nothing. Damages holds the steps they share. Those with a
 * fixed amount first strip flags such as Critical from the bullet's hit, then let passives act,
 * and only then settle the amount, so that order matters.
 */
using Tessary.Battle.Log;

namespace Tessary.Battle.Common;

/// <summary>Damage that can't stand on a unit as a buff.</summary>
public abstract class ProcOpeDamageHeal : ProcOpe
{
    /// <summary>
    /// Operations built on ProcOpeBuffGeneric instead of this class pass isMiss: true to their base
    /// for the same setting.
    /// </summary>
    protected ProcOpeDamageHeal() => isMiss = true;
}

/// <summary>Attack against defence. The parameter is the power.</summary>
public sealed class ProcOpePhysDmg : ProcOpeDamageHeal
{
    public override bool ProcControl(
        ProcessWork work, ProcUnitWork? sourceWork, ProcUnitWork destWork, ref ProcessResult result,
        ProcMethod method) =>
        Damages.ByFormula(work, sourceWork, destWork, isMagical: false);
}

public sealed class ProcOpeMagDmg() : ProcOpeBuffGeneric(BuffFlag.MagDmg, 1, isMiss: true)
{
    public override bool ProcControl(
        ProcessWork work, ProcUnitWork? sourceWork, ProcUnitWork destWork, ref ProcessResult result,
        ProcMethod method) =>
        Damages.ByFormula(work, sourceWork, destWork, isMagical: true);
}

public sealed class ProcOpePhysMPDmg() : ProcOpeMPDmg(isMagical: false);

public sealed class ProcOpeMagMPDmg() : ProcOpeMPDmg(isMagical: true);

public abstract class ProcOpeMPDmg(bool isMagical) : ProcOpeDamageHeal
{
    public override bool ProcControl(
        ProcessWork work, ProcUnitWork? sourceWork, ProcUnitWork destWork, ref ProcessResult result, ProcMethod method)
    {
        // A preview, or a hit without a source, leaves MP alone. The ratio is 1 and the hand 0, so
        // a second weapon adds no second hit here, unlike in Damages.ByFormula.
        if (work.IsReal && sourceWork != null) work.ProcControlDamage(isMagical, sourceWork, destWork, true, 1, 0);
        return true;
    }
}

/// <summary>An amount that no formula works out.</summary>
public abstract class ProcOpeAmountDmg(StatusType gauge) : ProcOpeDamageHeal
{
    public override bool ProcControl(
        ProcessWork work, ProcUnitWork? sourceWork, ProcUnitWork destWork, ref ProcessResult result, ProcMethod method)
    {
        // HP damage is worked out in previews too, while MP damage below is for real runs only.
        if (gauge == StatusType.Hp)
        {
            Damages.Strip(destWork, LogFlag.Critical);
            work.BeforeCalc(work.BulletOwner, destWork, forMP: false);
            // Amount is asked for after BeforeCalc, so a share is taken of the gauge as it stands
            // once that call is done.
            return Damages.Fixed(work, destWork, Amount(work, destWork, gauge));
        }
        if (!work.IsReal) return true;
        // MP damage has its own entry at MpDamageIndex, apart from the hit's HP entry, and strips
        // no flags. No bullet owner is passed on.
        work.BeforeCalc(null, destWork, forMP: true);
        work.CalcFixedDamage(destWork, ProcessWork.MpDamageIndex, Amount(work, destWork, gauge));
        return true;
    }

    /// <summary>Between the two parameters.</summary>
    protected virtual int Amount(ProcessWork work, ProcUnitWork destWork, StatusType of) => Damages.Drawn(work);
}

public sealed class ProcOpeFixDmg() : ProcOpeAmountDmg(StatusType.Hp);

public sealed class ProcOpeFixMPDmg() : ProcOpeAmountDmg(StatusType.Mp);

/// <summary>A share of what the unit has, and one of the most that it can have.</summary>
public abstract class ProcOpeShareDmg(StatusType gauge) : ProcOpeAmountDmg(gauge)
{
    protected override int Amount(ProcessWork work, ProcUnitWork destWork, StatusType of) =>
        Damages.Shares(work, destWork, of);
}

public sealed class ProcOpePctDmg() : ProcOpeShareDmg(StatusType.Hp);

public sealed class ProcOpePctMPDmg() : ProcOpeShareDmg(StatusType.Mp);

/// <summary>The same, but only the target's passives have a say.</summary>
public sealed class ProcOpeSimplePctDmg() : ProcOpeBuffGeneric(BuffFlag.SimplePctDmg, 2, isMiss: true)
{
    public override bool ProcControl(
        ProcessWork work, ProcUnitWork? sourceWork, ProcUnitWork destWork, ref ProcessResult result, ProcMethod method)
    {
        // Guarded goes as well as Critical, where ProcOpeAmountDmg takes off Critical alone.
        Damages.Strip(destWork, LogFlag.Critical | LogFlag.Guarded);
        if (work.WakesPassives)
            work.passiveEvaluator.Evaluate(null, ProcTrigger.OnCalcAttack, destWork.BattleUnit,
                ProcTrigger.OnCalcDamage);
        return Damages.Fixed(work, destWork, Damages.Shares(work, destWork, StatusType.Hp));
    }
}

/// <summary>An amount that nothing changes, and whether it may kill.</summary>
public sealed class ProcOpeSimpleDmg() : ProcOpeBuffGeneric(BuffFlag.SimpleDmg, 2, isMiss: true)
{
    public override bool ProcControl(
        ProcessWork work, ProcUnitWork? sourceWork, ProcUnitWork destWork, ref ProcessResult result, ProcMethod method)
    {
        // The flags are cleared on the entry that is written below, not through Strip, which would
        // go to the bullet's entry.
        var index = destWork.GetDamageIndex(work.procTrigger, 0);
        destWork.Damages[index].flags.SetFlag(LogFlag.Critical | LogFlag.Guarded, false);
        work.BeforeCalc(work.BulletOwner, destWork, forMP: false);

        ref var hit = ref destWork.Damages[index];
        // The first parameter goes unchanged into the log's Atk, the temporary value and Settle.
        // With parameters 500 and 0 the hit is 500 and carries SaveLife; with 500 and 1 it is 500
        // without that flag.
        var amount = hit.flags.Atk = work.parameters[0];
        if (work.parameters[1] == 0) hit.flags.SetFlag(LogFlag.SaveLife, true);
        hit.body.SetTmpValue(amount);
        ProcessWork.Settle(ref hit, work.subjWork, amount);
        return true;
    }
}

/// <summary>The parameter says whether a number is shown.</summary>
public sealed class ProcOpeSuddenDeath() : ProcOpeBuffGeneric(BuffFlag.SuddenDeath, isMiss: true)
{
    public override bool ProcControl(
        ProcessWork work, ProcUnitWork? sourceWork, ProcUnitWork destWork, ref ProcessResult result, ProcMethod method)
    {
        Damages.Strip(destWork, LogFlag.Critical | LogFlag.Guarded);
        // Kept in deathDamage, apart from the Damages entries. The value is the HP of this moment,
        // and a parameter of 0 sets NoDamagePop.
        ref var death = ref destWork.deathDamage;
        death.body.Value = death.flags.Atk = destWork.stat.Current.Hp;
        death.flags.SetFlag(LogFlag.NoDamagePop, work.parameters[0] == 0);
        // An assignment, not a comparison: it marks the damage as available and returns true.
        return death.body.available = true;
    }
}

public sealed class ProcOpeGuardBreak() : ProcOpeBuffGeneric(BuffFlag.GuardBreak)
{
    public override bool ProcControl(
        ProcessWork work, ProcUnitWork? sourceWork, ProcUnitWork destWork, ref ProcessResult result, ProcMethod method)
    {
        // Once true, guardBroken stays true: a second run finds the flag gone and gets false from
        // Strip, but the |= keeps the earlier result. Strip runs in either case.
        destWork.guardBroken |= Damages.Strip(destWork, LogFlag.Guarded);
        return true;
    }
}

/// <summary>What the damage operations have in common.</summary>
static class Damages
{
    /// <summary>Lets the upper end come up, but never more.</summary>
    const float NearlyHalf = 0.4999f;

    /// <summary>Who fights with two weapons hits with each.</summary>
    public static bool ByFormula(ProcessWork work, ProcUnitWork? source, ProcUnitWork dest, bool isMagical)
    {
        // The formula needs an attacker; without one nothing is calculated, yet the operation
        // still counts as handled.
        if (source == null) return true;
        var status = source.unit is BattleUnit unit ? unit.Status : null;
        var twice = work is { procTrigger: ProcTrigger.BulletProcess, availableTwoHands: true }
            && status is { IsTwoHands: true };
        // Two rounds only for a bullet that allows it and a unit that has two weapons: hands 0 and
        // 1, each at TwoHandsDamageRatio. In other cases there is one round with hand 0 at ratio
        // 1.
        for (var hand = 0; hand < (twice ? 2 : 1); hand++)
            work.ProcControlDamage(isMagical, source, dest, false, twice ? status!.TwoHandsDamageRatio : 1, hand);
        return true;
    }

    public static bool Fixed(ProcessWork work, ProcUnitWork dest, int amount)
    {
        // Writes to hand 0's entry for the current trigger, then clears isFailed so that the
        // process counts as having worked.
        work.CalcFixedDamage(dest, dest.GetDamageIndex(work.procTrigger, 0), amount);
        work.isFailed = false;
        return true;
    }

    /// <summary>
    /// Parameters 10 and 12 span 10 to 12.4999 before rounding down: a random value of 0.5 gives
    /// 11.25 and so 11, one of 0.9 gives 12.2499 and so 12. Equal ends give that very number.
    /// </summary>
    public static int Drawn(ProcessWork work) =>
        (int)Math.Floor(
            double.Lerp(work.parameters[0], work.parameters[1] + (double)NearlyHalf, BattleUtils.RandomValue()));

    /// <summary>In HP, or in whole points of MP.</summary>
    public static int Shares(ProcessWork work, ProcUnitWork dest, StatusType type)
    {
        // The casts to long keep large gauges times large shares from overflowing an int. With 300
        // of 1000 HP, a tenth of Pct100 and a twentieth of it, the result is 30 + 50 = 80.
        var parts = (long)dest.stat.GetNowStatus(type, true) * work.parameters[0]
            + (long)dest.stat.GetMaxStatus(type, true) * work.parameters[1];
        // Divides as double, so the fraction survives until Round, which takes an exact half to
        // the even number: 2.5 becomes 2.
        return (int)Math.Round(
            (double)parts / ProcessWork.Pct100 / (type == StatusType.Mp ? BattleUnitStatus.MpUnit : 1));
    }

    /// <summary>Takes flags off the bullet's hit; true when it had one of them.</summary>
    public static bool Strip(ProcUnitWork dest, LogFlag flags)
    {
        // A negative index means that there is no bullet hit to change; nothing is touched then.
        if (dest.GetBulletDamageIndex() is not (>= 0 and var index)) return false;
        var had = dest.Damages[index].flags.GetFlag(flags);
        dest.Damages[index].flags.SetFlag(flags, false);
        return had;
    }
}
