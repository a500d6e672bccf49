/*
 * Carries out process results other than damage and heal, by adding buffs, changing stats, raising
 * flags or writing to the log. BulletProcCallback picks the handler, first by method and then by
 * command. Stat edits and flags are handled ahead of the log check because they also shape the
 * work or the bullet in a simulation, while the remaining commands need a real work with a log.
 * Flags and stat edits that belong to the running buff end in Activate.
 */
using Tessary.Battle.Log;

namespace Tessary.Battle.Common;

// What becomes of the results that are neither damage nor heal.
public static partial class ProcessUtils
{
    /// <summary>The <see cref="ProcCallback"/> of everything that happens in a battle.</summary>
    public static void BulletProcCallback(
        ProcessWork work, ProcUnitWork? subjWork, ProcUnitWork targWork, ProcTargStat targType, ProcessResult result,
        ProcMethod method)
    {
        if (method == ProcMethod.Buff) AddBuff(work, subjWork?.unit, targWork, result);
        else if (result.Command == BtlLogType.EditParam) EditParam(work, targWork, targType, result);
        else if (result.Command == BtlLogType.AddFlag) AddFlag(work, subjWork?.unit, targWork, result, method);
        else if (LogOf(work) is { } log && targWork.unit is BattleUnit target)
            switch (result.Command)
            {
                // A resurrection from a temporary buff is kept as a flag on that buff; any other
                // goes straight to the log.
                case BtlLogType.Resurrect when work.buff?.Info.Affiliation == (int)PassiveAffiliation.Temp:
                    work.buff.ActivateFlag(
                        BuffFlag.Resurrect, default, work.FlagLife(method), -1, work.parameters, 1);
                    break;
                case BtlLogType.Resurrect: log.CreateResurrectLog(target, result); break;
                case BtlLogType.AddBadStatus: log.CreateAddBadStatusLog(target, result); break;
                case BtlLogType.RemoveBadStatus: target.Status.RecoveryBadStatus((BadStatusType)result.Value); break;
                case BtlLogType.MpHeal: log.CreateMpHealLog(target, work.bullet, result); break;
                case BtlLogType.RemoveBuff: target.ProcLogRemoveBuff((LogRemoveBuff)result.option!); break;
                case BtlLogType.EditSp: log.CreateEditSpLog(target, result); break;
                case BtlLogType.EditEther: log.CreateEditEtherLog(target, result); break;
            }
    }

    /// <summary>None for a simulation.</summary>
    static BattleLogManager? LogOf(ProcessWork work) => work.IsReal ? work.manager?.GetLogManager() : null;

    static void AddBuff(ProcessWork work, ILuaUnit? subject, ProcUnitWork targWork, ProcessResult result)
    {
        // Cleared first, so that a simulation or a refused buff doesn't leave the previous one
        // standing.
        work.AddedBuff = null;
        if (targWork.unit is not BattleUnit target || LogOf(work) is not { } log) return;
        // The first parameter was the buff's life.
        var values = work.parameters[1..];
        // Without a subject, the target counts as the giver of its own buff.
        subject ??= target;
        work.AddedBuff = target.AddBuff(result.Edit, result.ProcessID, values, subject);
        if (work.AddedBuff is not { } buff) return;
        if (work.bullet != null) buff.ProcOpe?.skillRole = work.bullet.SkillMst?.SkillRole ?? 0;
        // The result must carry the new buff's id before it is logged.
        result.Edit.Info.BuffUID = buff.Info.BuffUID;
        log.CreateBuff(target, result, values, subject);
    }

    static void EditParam(ProcessWork work, ProcUnitWork targWork, ProcTargStat targType, ProcessResult result)
    {
        ref var edit = ref result.Edit;
        // Edits that don't concern the work's own stats, and SpeedOverride in any case, go to the
        // log for the unit itself and have no effect in a simulation.
        if (!IsWorkType(targType) || edit.StatType == ProcessWork.SpeedOverride)
        {
            if (targWork.unit != null) LogOf(work)?.CreateEditParamLog(targWork.unit, result, work.buff);
            return;
        }
        if (!work.IsReal)
        {
            edit.Info.Affiliation = (int)PassiveAffiliation.Simulate;
            // Edits that last for one process keep that life; longer ones are marked as simulated
            // so that they can be told from real ones.
            if (edit.Info.LifeType != LifeType.Process) edit.Info.LifeType = LifeType.Simulate;
        }

        ref var stat = ref targWork.stat;
        var (armor, castArmor) = (stat.LentSuperArmor, stat.LentCastSuperArmor);
        // Lent armour does not add up, the highest counts: with 3 lent, an edit of 5 gives 5 and
        // an edit of 2 leaves 3. The other kind of armour is passed on unchanged.
        if (edit.StatType == StatusType.SuperArmor) stat.LendArmor(Math.Max(armor, edit.Add), castArmor);
        else if (edit.StatType == StatusType.CastSuperArmor) stat.LendArmor(armor, Math.Max(castArmor, edit.Add));
        else stat.AddEdit(edit);
        Activate(work, edit.Info.LifeType, work.parameters);
    }

    static void AddFlag(
        ProcessWork work, ILuaUnit? subject, ProcUnitWork targWork, ProcessResult result, ProcMethod method)
    {
        var (buff, bullet, target) = (work.buff, work.bullet, targWork.unit);
        var values = result.option as int[] ?? work.parameters;
        var life = work.FlagLife(method);
        var onOwner = buff != null && buff.OwnerUnit == target;
        var forThisHit = method == ProcMethod.Process;
        switch (result.BuffFlag)
        {
            case BuffFlag.OfcHitRate or BuffFlag.DefHitRate:
                // The bullet takes the rate if the flag is aimed at someone other than the buff's
                // owner. The break then lets the flag go on to the log below, unlike the cases
                // that return.
                if (buff != null && !onOwner && bullet != null) bullet.HitRateAdd += values[0];
                break;
            case BuffFlag.ProcProbability or BuffFlag.ProcEditParam or BuffFlag.ProcReplaceParam:
            // The condition belongs to AdditionalDmg alone; the three flags above it come here
            // with or without a buff.
            case BuffFlag.AdditionalDmg when buff != null:
                Activate(work, life, values);
                return;
            case BuffFlag.GuardRate or BuffFlag.GuardValue or BuffFlag.CounterRate or BuffFlag.CounterValue
                when forThisHit && buff != null && !onOwner:
                if (bullet != null && target != null) bullet.AddTransientFlag(target, buff, result);
                // Returns even without a bullet: a flag meant for this one hit must not fall
                // through and be logged as a lasting one.
                return;
            case BuffFlag.OfcKiller or BuffFlag.DefKiller when forThisHit:
                var showsPassive = buff is not { byScript: true };
                if (bullet != null)
                    bullet.AddKiller(result.Edit, values[0], values[1], showsPassive, result.TimelineID,
                        result.TimelineSeg);
                return;
            case BuffFlag.OverrideElement when forThisHit:
                bullet.IfExists?.OverrideElement = values[0];
                return;
        }

        // The owner's flag is raised on the running buff directly, in a simulation too. For
        // another unit it goes through the log, so a simulation drops it.
        if (onOwner) Activate(work, life, values);
        else if (target != null && LogOf(work) is { } log)
        {
            var origin = buff?.ProcOpe;
            result.ProcessID = origin?.processID ?? 0;
            log.CreateFlag(target, subject, result, origin?.trigger ?? 0);
        }
    }

    /// <summary>The running buff raises the running operation's flag.</summary>
    static void Activate(ProcessWork work, LifeType life, int[] values)
    {
        // Nothing happens unless an operation is running. The flag is chosen by the work's
        // parameters, while the values stored with it may come from the result.
        if (work.procOpe is not { } ope) return;
        work.buff?.ActivateFlag(
            ope.GetOpeFlag(work.parameters), ope.GetCombineInfo(), life, ope.valueTypeIndex, values, 1);
    }
}
