using Tessary.Battle.Log;

namespace Tessary.Battle.Common;

/// <summary>By the healer's mind: what is added to it, the power, and whether the amount scatters.</summary>
public sealed class ProcOpeRecover() : ProcOpeBuffGeneric(BuffFlag.Recover, 3, isMiss: true)
{
    public override bool ProcControl(
        ProcessWork work, ProcUnitWork? sourceWork, ProcUnitWork destWork, ref ProcessResult result, ProcMethod method)
    {
        if (destWork.inSick) return false;
        long mind = sourceWork?.stat.GetMaxStatus(StatusType.Mdef, final: true) ?? 0;
        var amount = (double)((mind + work.parameters[0]) * work.parameters[1]) / ProcessWork.Pct100;
        if (work.parameters[2] != 0) amount *= BattleUtils.RandomRange(ProcessUtils.LeastSpread, 1);
        work.ProcControlHeal(sourceWork, destWork, destWork.GetHealIndex(work.procTrigger), (int)amount);
        return true;
    }
}

/// <summary>An amount, and a share of the most HP.</summary>
public sealed class ProcOpePctRecover() : ProcOpeBuffGeneric(BuffFlag.PctRecover, 2, isMiss: true)
{
    public override bool ProcControl(
        ProcessWork work, ProcUnitWork? sourceWork, ProcUnitWork destWork, ref ProcessResult result, ProcMethod method)
    {
        if (destWork.inSick) return false;
        var amount = (int)Math.Round(destWork.ShareOfMax(StatusType.Hp, work.parameters[1]) + work.parameters[0]);
        work.ProcControlHeal(sourceWork, destWork, destWork.GetHealIndex(work.procTrigger), amount);
        return true;
    }
}

/// <summary>A share of the damage that the bullet has dealt.</summary>
public sealed class ProcOpeDrain() : ProcOpeBuffSingleInt(BuffFlag.Drain)
{
    public override bool ProcControl(
        ProcessWork work, ProcUnitWork? sourceWork, ProcUnitWork destWork, ref ProcessResult result, ProcMethod method)
    {
        if (destWork.inSick) return false;
        var amount = (int)((long)work.GetLastDamage() * work.parameters[0] / ProcessWork.Pct100);
        work.ProcControlHeal(sourceWork, destWork, destWork.GetHealIndex(work.procTrigger), amount);
        return true;
    }
}

/// <summary>Points, and a share of the most MP.</summary>
public sealed class ProcOpeMpRecover() : ProcOpeBuffGeneric(BuffFlag.MpRecover, 2, isMiss: true)
{
    public override bool ProcControl(
        ProcessWork work, ProcUnitWork? sourceWork, ProcUnitWork destWork, ref ProcessResult result, ProcMethod method)
    {
        if (!work.IsReal || destWork.unit is not BattleUnit unit) return true;
        var share = Math.Ceiling(destWork.ShareOfMax(StatusType.Mp, work.parameters[1]));
        var amount = (float)((long)work.parameters[0] * BattleUnitStatus.MpUnit + share);
        work.ProcControlMpHeal(sourceWork, destWork, ref amount);
        result.Command = BtlLogType.MpHeal;
        result.Value = (int)MathF.Round(amount) / BattleUnitStatus.MpUnit;
        result.NoBullet = work.buff != null;
        result.ActionID = work.actionID;
        work.isFailed = false;
        return true;
    }
}

/// <summary>The share of HP to rise with, and the frames at which the fade starts and ends.</summary>
public sealed class ProcOpeResurrect() : ProcOpeBuffGeneric(BuffFlag.Resurrect, 3, isMiss: true)
{
    public override bool ProcControl(
        ProcessWork work, ProcUnitWork? sourceWork, ProcUnitWork destWork, ref ProcessResult result, ProcMethod method)
    {
        if (work.IsReal && destWork.unit is BattleUnit unit && !unit.IsAliveEx(false))
            Fill(ref result, work, destWork, work.parameters[0], work.parameters[1], work.parameters[2], buff);
        return true;
    }

    internal static void Fill(
        ref ProcessResult result, ProcessWork work, ProcUnitWork destWork, int share, int fadeStart, int fadeEnd,
        Buff? by)
    {
        result.Command = BtlLogType.Resurrect;
        result.ActionID = work.actionID;
        result.Value = (int)Math.Max(destWork.ShareOfMax(StatusType.Hp, share), 1);
        result.option = new ResurrectParam
        {
            fadeStart = fadeStart, fadeEnd = fadeEnd, buffUID = by?.Info.BuffUID ?? 0,
        };
    }
}

/// <summary>
/// Waits for a lethal hit, as often as its second value says; without end for 0. Another cast brings no new uses.
/// </summary>
public abstract class ProcOpeLastStand(BuffFlag flag, int numValues) : ProcOpeBuffGeneric(flag, numValues)
{
    /// <summary>Keeps the counts apart from what scripts store for the same passive.</summary>
    const int CountAffiliation = 1000;

    /// <summary>False when all uses are spent.</summary>
    /// <param name="counts">False only asks.</param>
    public static bool IncrementCount(Buff buff, int opeIdx, BattleUnit unit, bool counts = true) =>
        Use(buff, buff.GetValues(opeIdx), unit, counts);

    protected override int? Amount(int[] values) => values is [_, >= 1 and var uses, ..] ? uses : null;

    /// <summary>Raises the flag, if a use is left.</summary>
    protected bool Arm(Buff holder, ProcessWork work, BattleUnit unit, ProcMethod method)
    {
        if (!Use(holder, work.parameters, unit, counts: false)) return false;
        Activate(holder, work, ProcessWork.Trigger2Life(trigger, method));
        return true;
    }

    static bool Use(Buff buff, int[]? values, BattleUnit unit, bool counts)
    {
        var uses = unit.BulletWorks.Get(
            buff.Info.Affiliation + CountAffiliation, buff.Info.LocalID, buff.ProcOpe?.processID ?? 0, false);
        var used = uses.GetWork(0, out _);
        if (values is [_, > 0 and var most, ..] && used >= most) return false;
        if (counts) uses.SetWork(0, used + 1);
        return true;
    }
}

/// <summary>The share of HP to rise with, the uses, and the start and end of the fade.</summary>
public sealed class ProcOpeReraise() : ProcOpeLastStand(BuffFlag.Reraise, 4)
{
    public override bool ProcControl(
        ProcessWork work, ProcUnitWork? sourceWork, ProcUnitWork destWork, ref ProcessResult result, ProcMethod method)
    {
        if (!work.IsReal || destWork.unit is not BattleUnit unit || (buff ?? work.buff) is not { } holder) return true;
        return holder.IsWaiting ? Arm(holder, work, unit, method) : !holder.IsAvailable;
    }

    public static void DoReraise(Buff buff, ProcessWork work, ProcUnitWork destWork, ref ProcessResult result,
        int opeIdx)
    {
        var values = CopyParam(buff.GetValues(opeIdx), 4);
        ProcOpeResurrect.Fill(ref result, work, destWork, values[0], values[2], values[3], buff);
    }
}

/// <summary>Leaves 1 HP: the share of HP from which on it holds, and the uses.</summary>
public sealed class ProcOpeEndure() : ProcOpeLastStand(BuffFlag.Endure, 2)
{
    public override bool ProcControl(
        ProcessWork work, ProcUnitWork? sourceWork, ProcUnitWork destWork, ref ProcessResult result, ProcMethod method)
    {
        if (!work.IsReal || destWork.unit is not BattleUnit unit
            || (buff ?? work.buff) is not { IsWaiting: true } holder)
            return true;
        var left = unit.damageContext.GetHp() - destWork.GetTotalDamage(damageOnly: false);
        return left >= destWork.ShareOfMax(StatusType.Hp, work.parameters[0]) && Arm(holder, work, unit, method);
    }
}

/// <summary>Swallows so much damage.</summary>
public sealed class ProcOpeKBBarrier() : ProcOpeBuffGeneric(BuffFlag.KBBarrier, 1)
{
    public override bool ProcControl(
        ProcessWork work, ProcUnitWork? sourceWork, ProcUnitWork destWork, ref ProcessResult result, ProcMethod method)
    {
        if (buff == null) work.SetAddFlag(ref result, flag, isDebuff, method);
        else if (buff.IsWaiting)
            Activate(buff, work, work.procTrigger == ProcTrigger.OnAddedBuff ? LifeType.Amount : work.FlagLife(method));
        return true;
    }

    protected override int? Amount(int[] values) => values is [var amount, ..] ? amount : 0;
}
