using Tessary.Battle.Bullet;

namespace Tessary.Battle.Common;

/// <summary>Raises its flag and also does something at once, which a preview must not.</summary>
public abstract class ProcOpeFlagAndDeed(BuffFlag flag, int numValues, bool keyed = false)
    : ProcOpeBuffGeneric(flag, numValues, keyed)
{
    public override bool ProcControl(
        ProcessWork work, ProcUnitWork? sourceWork, ProcUnitWork destWork, ref ProcessResult result, ProcMethod method)
    {
        if (!work.IsReal) return true;
        base.ProcControl(work, sourceWork, destWork, ref result, method);
        Do(work, destWork.BattleUnit, work.parameters);
        return true;
    }

    protected abstract void Do(ProcessWork work, BattleUnit? target, int[] values);
}

/// <summary>A bad status, and the frames that it lasts longer.</summary>
public sealed class ProcOpeAddBadStatusTime() : ProcOpeFlagAndDeed(BuffFlag.AddBadStatusTime, 2, keyed: true)
{
    protected override void Do(ProcessWork work, BattleUnit? target, int[] values) =>
        target.IfExists?.ExtendBadStatusTime((BadStatusType)values[0], values[1]);
}

/// <summary>Buffs, debuffs or both, the frames that they last longer, and which buff.</summary>
public sealed class ProcOpeAddBuffTime() : ProcOpeFlagAndDeed(BuffFlag.AddBuffTime, 3)
{
    protected override void Do(ProcessWork work, BattleUnit? target, int[] values) =>
        target.IfExists?.ExtendBuffTime(values[0], values[1], values[2]);
}

/// <summary>Whether the bullet ends with its hit.</summary>
public sealed class ProcOpeChgBulletDelOnHit() : ProcOpeFlagAndDeed(BuffFlag.ChgBulletDelOnHit, 1)
{
    protected override void Do(ProcessWork work, BattleUnit? target, int[] values) =>
        work.bullet.IfExists?.deleteOnHit = values[0] != 0;
}

/// <summary>Adds to the money won so far and multiplies it; never above what was dropped.</summary>
public sealed class ProcOpeZelControl() : ProcOpeFlagAndDeed(BuffFlag.ZelControl, 1)
{
    protected override void Do(ProcessWork work, BattleUnit? target, int[] values)
    {
        var battle = DataManager.Instance.BattleDataInfo;
        battle.ModifyGotZel(BuffAddMul.Calc(battle.TotalGotZel, values[0], values[1], 0));
    }
}

/// <summary>Turns a bullet that is being made: the side that it hits from now on, and its new target.</summary>
public sealed class ProcOpeChgBulletTarg() : ProcOpeBuffGeneric(BuffFlag.ChgBulletTarg, 2)
{
    public override bool ProcControl(
        ProcessWork work, ProcUnitWork? sourceWork, ProcUnitWork destWork, ref ProcessResult result, ProcMethod method)
    {
        var bullet = work.bullet;
        var side = (TargetSide)work.parameters[0];
        if (!work.IsReal || bullet == null || work.GetRootWork().situation == ProcPassiveSituation.Bullet
            || work.GetUnit(work.parameters[1]) is not BattleUnit target)
            return true;
        bullet.TargetUnit = target;
        if (side != TargetSide.AllOrNone) bullet.TargetSide = bullet.HitSide = side;
        return true;
    }
}

public sealed class ProcOpeSteal() : ProcOpeBuffGeneric(BuffFlag.Steal)
{
    public override bool ProcControl(
        ProcessWork work, ProcUnitWork? sourceWork, ProcUnitWork destWork, ref ProcessResult result, ProcMethod method)
    {
        if (!work.IsReal || work.bullet == null) return true;
        work.bullet.Steal = true;
        work.bullet.StealTimelineID = work.currentProcess?.TimelineID ?? 0;
        if (buff is not { byScript: true }) work.bullet.StealPassiveID = work.procParam.PassiveID;
        return true;
    }
}

/// <summary>Changes what some magics cost: which ones, add and multiply.</summary>
public abstract class ProcOpeMpCost(BuffFlag flag) : ProcOpeBuffAddMul(flag, keyed: true)
{
    protected override bool MoreHarms => true;

    public override bool ProcControl(
        ProcessWork work, ProcUnitWork? sourceWork, ProcUnitWork destWork, ref ProcessResult result,
        ProcMethod method) =>
        !work.IsReal || base.ProcControl(work, sourceWork, destWork, ref result, method);
}

public sealed class ProcOpeMpCostElem() : ProcOpeMpCost(BuffFlag.MpCostElem);

public sealed class ProcOpeMpCostID() : ProcOpeMpCost(BuffFlag.MpCostID);

/// <summary>Changes the chance of the process that has woken it.</summary>
public sealed class ProcOpeProcProbability() : ProcOpeBuffAddMul(BuffFlag.ProcProbability)
{
    public override bool ProcControl(
        ProcessWork work, ProcUnitWork? sourceWork, ProcUnitWork destWork, ref ProcessResult result, ProcMethod method)
    {
        work.SetProcOpeUID(work.buff);
        return base.ProcControl(work, sourceWork, destWork, ref result, method);
    }
}

/// <summary>Changes that process's parameters of one meaning: the meaning, add, multiply, add after.</summary>
public sealed class ProcOpeProcEditParam() : ProcOpeBuffAddMul(BuffFlag.ProcEditParam, 4)
{
    public override bool ProcControl(
        ProcessWork work, ProcUnitWork? sourceWork, ProcUnitWork destWork, ref ProcessResult result, ProcMethod method)
    {
        work.SetProcOpeUID(work.buff);
        return base.ProcControl(work, sourceWork, destWork, ref result, method);
    }

    protected override bool Harms(int[] values) => false;
}

/// <summary>Replaces them: the meaning and the new value.</summary>
public sealed class ProcOpeProcReplaceParam() : ProcOpeBuffSingleInt(BuffFlag.ProcReplaceParam, keyed: true)
{
    public override bool ProcControl(
        ProcessWork work, ProcUnitWork? sourceWork, ProcUnitWork destWork, ref ProcessResult result, ProcMethod method)
    {
        work.SetProcOpeUID(work.buff);
        return base.ProcControl(work, sourceWork, destWork, ref result, method);
    }

    protected override bool Harms(int[] values) => false;
}
