/*
 * Decides the side effects of a hit on a unit: whether it is guarded, countered, swallowed by a
 * barrier, pushes the target back, or would kill. Most answers come from searching the target's
 * buffs for a flag, and the passives behind the flags found are noted so they can be shown.
 * CheckDamage must see a hit before it is booked, as it compares it with the health left after
 * earlier ones. DoAdditionalDamage needs the damaged mark that PushDamage sets, so it belongs
 * after the push. Works that only simulate go through much of the same code without using up
 * counts.
 */
using Tessary.Battle.Bullet;
using Tessary.Battle.Log;
using static Tessary.Battle.Unit.BattleUnit;

namespace Tessary.Battle.Common;

// What a hit sets off beside its damage: guard, counter, knock-back, barrier, a last stand, theft, more hits.
public static partial class ProcessUtils
{
    const int ReraiseDelay = 30;
    const int BarrierHitSegment = 4;
    const int MaxAdditionalHits = 100;
    const int FirstAdditionalDelay = 12;
    const int NextAdditionalDelay = 6;

    /// <param name="guardRatio">The share of the damage that the guard takes away.</param>
    static bool CheckAutoGuard(
        BattleUnit targUnit, ProcUnitWork uwk, bool isMagical, out float guardRatio,
        List<TransientFlag>? transientFlags)
    {
        guardRatio = 0;
        if (!targUnit.CanGuardState() || targUnit.damageContext.GetHp() <= 0) return false;
        // A guard that is held applies without a roll and has its own share for magic, so
        // MagicGuardable matters just for the rolled guard below.
        var held = isMagical ? targUnit.Status.Guard.MagicalShare : targUnit.Status.Guard.PhysicalShare;
        if (held > 0)
        {
            guardRatio = held;
            return true;
        }
        if (isMagical && !Has(targUnit, BuffFlag.MagicGuardable, ref uwk.guardPassives)) return false;
        if (Roll(targUnit, BuffFlag.AutoGuard, BuffFlag.GuardRate, BuffFlag.GuardValue, ref uwk.guardPassives,
            transientFlags) is not { } value)
            return false;
        // The rolled value is capped so that a guard takes away no more than the whole damage and
        // never adds to it.
        guardRatio = Math.Clamp(value * ProcessWork.IntToPercent, 0, 1);
        return true;
    }

    /// <param name="value">By how much the counter's attack is raised.</param>
    static bool CheckCounter(
        BattleUnit targUnit, ProcUnitWork uwk, bool isMagical, out int value, List<TransientFlag>? transientFlags)
    {
        value = 0;
        if (!targUnit.CanCounterState()) return false;
        if (isMagical && !Has(targUnit, BuffFlag.MagicCounter, ref uwk.counterPassives)) return false;
        var rolled = Roll(targUnit, BuffFlag.Counter, BuffFlag.CounterRate, BuffFlag.CounterValue,
            ref uwk.counterPassives, transientFlags);
        value = rolled ?? 0;
        // A successful roll may carry a value of 0, so success is told by null and not by the
        // value.
        return rolled != null;
    }

    public static void SetKnockBack(
        BattleUnit targUnit, ProcUnitWork uwk, ref ProcDamage damage, BulletController? bullet)
    {
        // A hit without a bullet ends here too and is marked as withstood; its KnockBack is left
        // as it was.
        if (bullet == null || bullet.BulletMst == null || !CheckCanKnockBack(bullet, targUnit, uwk))
        {
            damage.flags.SetFlag(LogFlag.CanKnockBack, false);
            damage.flags.SetFlag(LogFlag.SuperArmor, true);
            return;
        }
        var push = new Vector2(bullet.BulletMst.KnockBack.x, bullet.BulletMst.KnockBack.y);
        // Units of scale 1 or less get the plain push. With a scale of 3 and a kbScale of 0.5 the
        // factor is 2 * 0.5 + 1 = 2. The guard reduction below works on the scaled push.
        if (bullet.useKbScale && targUnit.UnitScale > 1) push *= (targUnit.UnitScale - 1) * bullet.kbScale + 1;
        if (damage.flags.GetFlag(LogFlag.Guarded)) CalcGuardedKB(ref push);
        damage.flags.KnockBack = push;
        damage.flags.SetFlag(LogFlag.CanKnockBack, true);
        damage.flags.SetFlag(LogFlag.AntiKB, bullet.AntiKB);
    }

    /// <summary>An armour as high as the bullet's force withstands it.</summary>
    public static bool CheckCanKnockBack(BulletController bullet, BattleUnit targUnit, ProcUnitWork targWork)
    {
        if (!targUnit.CheckForcedMove() || bullet.BulletLvMst is not { } force) return false;
        var manager = BattleManager.InstanceOrNull;
        // During the main state, a blocker and the user of a special cannot be pushed at all.
        // Without a battle manager this exception is passed over.
        if (targUnit.nowState == UnitState.Main && manager != null
            && (manager.SkillTurns.IsBlocker(targUnit) || manager.Specials.IsUser(targUnit)))
            return false;
        // A unit on standby is measured by its cast armour, any other by its ordinary armour. The
        // comparison is strict: armour 3 holds against force 3 and yields to 4.
        return targUnit.nowState == UnitState.Standby
            ? targWork.stat.GetMaxStatus(StatusType.CastSuperArmor, final: true) < force.CastSuperArmor
            : targWork.stat.GetMaxStatus(StatusType.SuperArmor, final: true) < force.SuperArmor;
    }

    /// <summary>A barrier swallows hits until one is more than it has left; that one passes whole.</summary>
    /// <returns>Whether the hit has met a barrier.</returns>
    public static bool CalcKBBarrier(
        ProcessWork work, BattleUnit targUnit, ProcUnitWork uwk, int dmgIdx, out bool noDamage, bool simulated)
    {
        noDamage = false;
        var amount = uwk.Damages[dmgIdx].body.Value;
        if (amount < 1 || targUnit.Status.Buff.FindFlag(BuffFlag.KBBarrier, out _) is not { } barrier) return false;
        var left = barrier.ReduceAmount(amount, simulated);
        // An unchanged amount means that the barrier did not take the hit, so no effect is shown,
        // yet the method still returns true. Callers have to look at noDamage as well.
        if (left != amount) work.CheckEffectBuff(barrier, targUnit, BarrierHitSegment);
        noDamage = left == 0;
        if (noDamage) uwk.Damages[dmgIdx].guardDamage = uwk.vitDamage = 0;
        return true;
    }

    /// <summary>Looks whether the hit would be the unit's end. True when it endures; it may also rise again.</summary>
    public static bool CheckDamage(
        ProcessWork work, BattleUnit unit, ProcUnitWork uwk, ref ProcessResult result, BulletController? bullet,
        bool forSuddenDeath)
    {
        var level = work.IsSimulated();
        if (level == ProcessWork.Collecting || !unit.Status.IsAlive || unit.damageContext.dieInFrame) return false;
        var left = unit.damageContext.GetHp() - uwk.GetTotalDamage(damageOnly: false);
        // With 100 health and 70 already booked, 30 is left: a hit of 30 is lethal, one of 29 is
        // not. If nothing is left, an earlier hit has already been the lethal one.
        if (left <= 0 || result.Value < left) return false;

        // Evaluated before the Endure flags are searched, so a flag that these passives raise at
        // once is taken into account.
        work.passiveEvaluator.Evaluate(
            work.subjWork?.BattleUnit, ProcTrigger.GivingLethalDamage, unit, ProcTrigger.ReceiveLethalDamage);
        if (!forSuddenDeath && Endures(work, unit))
        {
            result.Flags.SetFlag(LogFlag.SaveLife, true);
            return true;
        }
        // Set in a preview too, so that its later hits stop at the check above; the simulation's
        // Restore puts the damage context back.
        unit.damageContext.dieInFrame = true;
        if (level == ProcessWork.Previewing) return false;

        if (Rises(work, unit, uwk)) result.Flags.SetFlag(LogFlag.Resurrect, true);
        else bullet.IfExists?.LastAttack = true;
        return false;
    }

    public static void DoSteal(
        BattleUnit subjUnit, BattleUnit targUnit, int passiveID, int timelineID, int actionID)
    {
        if (subjUnit is PlayerUnit && targUnit is EnemyUnit
            && Booty.CheckStealItem(targUnit.DeckIndex, targUnit.Status.UnitID, out _))
            subjUnit.FiredPassives.Add(passiveID, actionID, timelineID, MainSegment);
    }

    /// <summary>The small hits that the attacker's buffs add to one that has hurt.</summary>
    public static void DoAdditionalDamage(BattleManager manager, ProcessWork work, BattleUnit subjUnit)
    {
        if (work.GetUnitWork(work.targUnitId) is not { damaged: true, unit: BattleUnit target } uwk
            || uwk.Damages is not [{ body: { available: true, Value: > 0 and var baseDamage } }, ..])
            return;
        var buffs = subjUnit.GetBuff();
        // FindAllFlags leaves its finds in a static buffer. They are copied to the stack because
        // another search during the loop would overwrite them.
        var count = buffs.FindAllFlags(BuffFlag.AdditionalDmg, debuffs: false);
        Span<BuffOpeIndex> found = stackalloc BuffOpeIndex[count];
        UnitBuffBase.Indices.AsSpan(0, count).CopyTo(found);

        // GenerateAdditionalDamage reads FinalStatus for the element, so it has to be calculated
        // before the loop.
        uwk.stat.CalcFinalStatus();
        foreach (var flag in found)
        {
            if (buffs.GetBuffByIndex(flag.buffIdx, UnitBuffBase.BattleBank) is not { } buff) continue;
            GenerateAdditionalDamage(
                new(work, manager, subjUnit, target, uwk, null, null), buff.GetValues(flag.opeIdx), baseDamage);
            AddUnitPassiveId(subjUnit, buff, work.actionID);
        }
    }

    static void GenerateAdditionalDamage(in HitLogger logger, int[]? values, int baseDamage)
    {
        // Fewer than four values give no extra hits.
        if (values is not [var element, var hits, var leastShare, var mostShare, ..]) return;
        var work = logger.Work;
        var target = logger.Targ;
        var factor = 1 - CalcElement((ElementType)element, target, logger.Uwk.stat.FinalStatus, work.actionID);
        // The lower bound is rounded down but is at least 1, the upper is rounded up and never
        // below the lower. For a base of 15 with shares of a tenth and a quarter, 1.5 becomes 1
        // and 3.75 becomes 4. The products are long so that a large base cannot overflow.
        var least = Math.Max((long)baseDamage * leastShare / ProcessWork.Pct100, 1);
        var most = Math.Max(((long)baseDamage * mostShare + ProcessWork.Pct100 - 1) / ProcessWork.Pct100, least);

        for (var i = 0; i < Math.Min(hits, MaxAdditionalHits); i++)
        {
            var result = new ProcessResult();
            // CalcElement gives the share that is resisted. At full resistance or more the hit is
            // still logged, with value 0 and marked as resisted.
            if (factor > 0) result.Value = ClampForHP((int)(factor * BattleUtils.RandomRange(least, most)));
            else result.Flags.SetFlag(LogFlag.Resisted | LogFlag.NoDamage, true);
            // A simulated hit keeps a delay and a count of 0 and leaves the target's hit counter
            // untouched.
            if (work.IsReal)
                result.Delay = target.HitCounts.AddHit(
                    false, out result.HitCount, i == 0 ? FirstAdditionalDelay : NextAdditionalDelay);
            logger.CreateAdditionalDamage(result);
        }
    }

    static bool Has(BattleUnit unit, BuffFlag flag, ref ProcPassiveInfo passives)
    {
        var buff = unit.Status.Buff.FindFlag(flag, out _);
        // A buff raised by script satisfies the check but adds no passive to show.
        if (buff is { byScript: false }) passives.Add(new(buff.Info.PassiveID, buff.EffTimelineID, MainSegment));
        return buff != null;
    }

    /// <summary>Rolls the unit's flags of a chance and a value, with the flags that raise either.</summary>
    /// <param name="passives">Gets those behind the flags, to be shown when it comes to what was rolled for.</param>
    static int? Roll(
        BattleUnit unit, BuffFlag flag, BuffFlag rateFlag, BuffFlag valueFlag, ref ProcPassiveInfo passives,
        List<TransientFlag>? given)
    {
        var buffs = unit.GetBuff();
        var rateEdit = CombineAddMulFlags(rateFlag, unit, buffs, given);
        // Each search is followed by its own AddFound before the next search runs; keep these
        // pairs together. After a failed roll, the passives that raised the chance stay in the
        // list.
        passives.AddFound();
        if (!buffs.CheckProbabilityAndValue(flag, 0, out var value, rateEdit)) return null;
        passives.AddFound();
        var valueEdit = CombineAddMulFlags(valueFlag, unit, buffs, given);
        passives.AddFound();
        return valueEdit.Calc(value);
    }

    static bool Endures(ProcessWork work, BattleUnit unit)
    {
        var count = unit.GetBuff().FindAllFlags(BuffFlag.Endure, debuffs: false);
        for (var i = 0; i < count; i++)
        {
            var (buff, opeIdx, _) = FoundFlag(unit, i);
            // The first flag with a use left saves the unit and the rest are not spent. A
            // simulation asks without counting the use.
            if (!ProcOpeLastStand.IncrementCount(buff, opeIdx, unit, counts: work.IsReal)) continue;
            AddUnitPassiveId(unit, buff, work.actionID);
            return true;
        }
        return false;
    }

    static bool Rises(ProcessWork work, BattleUnit unit, ProcUnitWork uwk)
    {
        if (work.manager is not BattleManager manager) return false;
        var count = unit.GetBuff().FindAllFlags(BuffFlag.Reraise, debuffs: false);
        for (var i = 0; i < count; i++)
        {
            var (buff, opeIdx, _) = FoundFlag(unit, i);
            if (!ProcOpeLastStand.IncrementCount(buff, opeIdx, unit)) continue;
            var result = new ProcessResult { Delay = ReraiseDelay };
            ProcOpeReraise.DoReraise(buff, work, uwk, ref result, opeIdx);
            // The log reserves the revival, unless the battle forbids it.
            manager.LogMng.CreateResurrectLog(unit, result);
            // The first usable flag settles the matter, even when the revival turns out not to be
            // promised; no other flag is tried.
            return unit.Revival.IsPromised;
        }
        return false;
    }
}
