/*
 * Runs a buff's process through DoProcess, either as a root work of its own or nested in a work
 * that is already under way. A nested run acts on a pushed clone of the parent, and its result
 * goes back through Restore before the using disposes the child. Passives noted earlier are
 * flushed before a process runs, so that the log shows them ahead of it. The flag helpers merge a
 * hit's transient flags with a unit's buffs in the static arrays of UnitBuffBase; these are shared
 * scratch space, so a count means something only until the next combination.
 */
using Tessary.Battle.Bullet;

namespace Tessary.Battle.Common;

// Runs that start from a buff.
public static partial class ProcessUtils
{
    /// <summary>A buff acts by itself: when it comes, at its interval, or when its owner has changed.</summary>
    public static void DoBuffProcess(Buff buff, ILuaUnitManager? manager, ILuaUnit unit)
    {
        using (var work = BeginPassives(manager, BulletProcCallback, null))
        {
            work.SetTargUnit(unit);
            work.SetBuffWork(buff, unit, setSubj: true);
            work.selfUnitId = work.targUnitId;
            work.procTrigger = buff.Trigger;
            work.hasTriggers = true;
            // A unit that isn't a BattleUnit still gets its process, but no triggers, no push of
            // damage and no effects.
            var owner = unit as BattleUnit;
            if (owner != null) work.unitTriggers = owner.Status.UnitTriggers;
            FlushPassiveIds(owner);

            DoProcess(work, buff);

            if (owner != null)
            {
                // The push needs a BattleUnit as subject. If something was pushed, the buff that
                // inverts damage and heals is noted as having taken part; without such a buff
                // FindFlag gives null, which AddUnitPassiveId ignores.
                if (work.subjWork?.unit is BattleUnit giver && PushDamageOrHeal(work, null, giver, false))
                    AddUnitPassiveId(owner, owner.Status.Buff.FindFlag(BuffFlag.InvertDmgHeal, out _), work.actionID);
                FlushPassiveIds(owner);
                PlayBuffEffects(work, buff, owner);
            }
        }
        // Stands outside the using block, so the work is disposed first. The nested runs below
        // leave this call to whoever began the root work.
        ExitRootProcess(manager);
    }

    /// <summary>A buff acts in the course of another work, on the same unit works.</summary>
    public static void EvaluateBuffProcess(
        ProcessWork parentWork, Buff buff, ILuaUnit unit, ProcPassiveSituation situation, bool pushDamageOrHeal)
    {
        using var work = RunNested(parentWork, buff, unit, situation, ownerActs: true);
        if (work == null) return;
        if (pushDamageOrHeal)
        {
            // Both stages are pushed from the child, with its own subject. With pushDamageOrHeal
            // false the caller has to push: PassiveEvaluator passes false, and Strike pushes
            // afterwards.
            PushDamageOrHeal(work, null, work.subjWork?.BattleUnit, afterJob: false);
            PushDamageOrHeal(work, null, work.subjWork?.BattleUnit, afterJob: true);
        }
        if (unit is BattleUnit owner)
        {
            // Noted before the flush below, so that the buff is shown together with its own
            // effects. Success alone isn't enough: the operation must also be one for the status.
            if (work is { succeeded: true, procOpe.forStatus: true }) AddUnitPassiveId(owner, buff, work.actionID);
            PlayBuffEffects(work, buff, owner);
            FlushPassiveIds(owner);
        }
        parentWork.Restore(work);
    }

    /// <summary>The same, but the parent's subject stays: whoever dropped something, for one.</summary>
    public static void EvaluateSimple(ProcessWork parentWork, Buff buff, BattleUnit unit)
    {
        // Unlike EvaluateBuffProcess, this neither pushes damage or heals nor notes the buff as
        // fired.
        using var work = RunNested(parentWork, buff, unit, ProcPassiveSituation.Passive, ownerActs: false);
        if (work == null) return;
        FlushPassiveIds(unit);
        PlayBuffEffects(work, buff, unit);
        parentWork.Restore(work);
    }

    /// <summary>Runs one process outside any skill, on the unit itself whatever the row aims at.</summary>
    public static bool ExecProcess(BattleManager manager, BattleUnit subj, BattleUnit targ, int processID,
        int[] parameters)
    {
        bool succeeded;
        using (var work = ProcessWork.Begin(manager, BulletProcCallback, ProcPassiveSituation.Passive))
        {
            work.SetTargUnit(targ);
            work.selfUnitId = work.SetSubjUnit(subj).stat.UniqueID;
            // Replaces the aim of the process row, so that it lands on targ, while self remains
            // the acting subj.
            work.overrideTarget = (int)ProcTargStat.TargStat;
            work.procTrigger = ProcTrigger.BulletProcess;
            var param = new ProcessParam { Probability = ProcessWork.Pct100, Params = parameters };
            work.currentProcess = MstManager.Instance.GetProcessMst(processID);
            param.FromProcessMst(work.currentProcess);
            succeeded = DoProcess(work, param);
            // Runs even when the process failed; only the return value tells the caller about
            // that.
            PushDamageOrHeal(work, null, null, afterJob: false);
        }
        ExitRootProcess(manager);
        return succeeded;
    }

    /// <summary>
    /// The interval is the first condition parameter, taken from the buff's row or from its
    /// process's row. With [5, ..] a timer of 4 gives false and 5 gives true; a missing or empty
    /// array never matches.
    /// </summary>
    public static bool CheckBuffInterval(Buff buff, int timer) =>
        (buff.isExactlyBuff ? buff.BuffMst?.CondParam : buff.ProcOpe?.ProcessMst?.CondParam)
        is [var interval, ..] && timer >= interval;

    /// <summary>The sum of a unit's flags of one kind and of those that the running hit has given it.</summary>
    public static BuffAddMul CombineAddMulFlags(
        BuffFlag flag, ILuaUnit unit, UnitBuffBase buffs, List<TransientFlag>? flags)
    {
        // From here on count is the number of filled slots in UnitBuffBase's arrays. Each
        // transient flag of this unit and kind joins a slot or opens a new one, and the final sum
        // runs over all of them.
        var count = buffs.CombineBuffs(buffs.FindAllFlags(flag), 0);
        foreach (ref var given in CollectionsMarshal.AsSpan(flags))
            if (given.unit == unit && given.flag == flag) count = CombineTransient(given, count);
        return UnitBuffBase.CombineAddMulsSimple(count);
    }

    /// <summary>
    /// Returns the new number of filled slots: one more if the flag opened a slot, otherwise count
    /// unchanged. A flag without a buff or with fewer than three values is passed over.
    /// </summary>
    static int CombineTransient(in TransientFlag given, int count)
    {
        if (given is not { buff: not null, values: [var add, var mul, var postAdd, ..] }) return count;
        var group = given.buff.BuffGroup;
        var isDebuff = ProcessWork.IsDebuff(add, mul, postAdd);
        // Group 0 never shares a slot, so the search starts at the end. Other groups look for a
        // slot with the same group and the same debuff side. With two slots filled and group 7 in
        // neither, slot becomes 2 and count 3; a second flag of group 7 then finds slot 2 and
        // count stays 3.
        var slot = group == 0 ? count : 0;
        while (slot < count && !UnitBuffBase.BuffGroups[slot].Equals(group, isDebuff)) slot++;
        // No match and no room left: the flag is dropped, as writing further would run past the
        // arrays.
        if (slot == UnitBuffBase.MaxIndices) return count;
        if (slot == count)
        {
            // The arrays still hold values of earlier combinations, so a new slot is cleared
            // before anything is merged into it.
            UnitBuffBase.ClearBuffParam(count++);
            UnitBuffBase.BuffGroups[slot] = new() { group = group, isDebuff = isDebuff };
        }

        var counts = Buff.CombineOptionAddMul(ref UnitBuffBase.BuffOptions[slot], 0, given.values, 0, 3, isDebuff);
        var passiveID = given.buff.byScript ? 0 : given.buff.Info.PassiveID;
        // A source is noted only if its values counted, if it has a passive or a timeline to show,
        // and if there is room. RetrieveUnitPassiveIds reads these entries later.
        if (counts && (passiveID | given.timelineID) != 0 && UnitBuffBase.PassiveIdIndex < UnitBuffBase.MaxIndices)
            UnitBuffBase.BuffPassiveIDs[UnitBuffBase.PassiveIdIndex++] =
                new() { passiveID = passiveID, timelineID = given.timelineID, timelineSegment = given.timelineSeg };
        return count;
    }

    /// <summary>The child work after the buff has run in it; null for a buff that is gone meanwhile.</summary>
    static ProcessWork? RunNested(
        ProcessWork parentWork, Buff buff, ILuaUnit unit, ProcPassiveSituation situation, bool ownerActs)
    {
        // Checked before anything is pushed, so the callers can return on null with nothing to
        // undo.
        var group = buff.SafeGetBuffGroup(out var isAvailable);
        if (!isAvailable) return null;
        FlushPassiveIds(unit as BattleUnit);

        // The caller owns the pushed work and must dispose it; both callers hold it in a using.
        // Changes stay in the clone until they call Restore.
        var work = ProcessWork.Push(parentWork.Clone(situation));
        work.SetUnit(unit);
        work.SetBuffWork(buff, unit, ownerActs);
        work.buffGroup = group;
        work.selfUnitId = unit.GetUniqueID();
        work.procOpe = buff.ProcOpe;
        work.procTrigger = buff.Trigger;
        DoProcess(work, buff);
        return work;
    }

    static void PlayBuffEffects(ProcessWork work, Buff buff, BattleUnit owner)
    {
        // A failed process plays nothing, and the timelines it gathered aren't cleared here
        // either.
        if (!work.succeeded) return;
        work.CheckEffectBuff(buff, owner);
        PlayEffectTimeline(work);
    }
}
