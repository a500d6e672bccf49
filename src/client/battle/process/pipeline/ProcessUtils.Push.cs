/*
 * Turns the damage and heal waiting in a ProcessWork into log entries. For a finished work,
 * DamageFactory walks the unit works, then the subject's, and hands each waiting hit to a
 * HitLogger, settling barriers, counters and misses on the way. DoSimpleDamage and DoSimpleHeal
 * build a small work of their own with one filled slot and log it directly, without the factory.
 * The available and treated marks on a hit decide whether it is still to be logged.
 */
using Tessary.Battle.Bullet;
using Tessary.Battle.Log;

namespace Tessary.Battle.Common;

// The hits that wait in a work go to the log, and so to the units.
public static partial class ProcessUtils
{
    /// <summary>True when something has reached the work's target.</summary>
    /// <param name="afterJob">What passives have added after the hit itself; nobody counters that.</param>
    public static bool PushDamageOrHeal(
        ProcessWork work, BulletController? bullet, BattleUnit? subjUnit, bool afterJob) =>
        work.manager is BattleManager manager
        && new DamageFactory(work, manager, bullet, subjUnit, afterJob).PushAll(autoSubj: false);

    /// <summary>
    /// Without a given subject, autoSubj lets hits on the work's subject look up their dealer by
    /// the id stored in the hit.
    /// </summary>
    public static bool PushDamageOrHealSimple(ProcessWork work) =>
        work.manager is BattleManager manager
        && new DamageFactory(work, manager, null, null, afterJob: true).PushAll(autoSubj: true);

    /// <summary>Damage that no skill deals, such as a poison's.</summary>
    public static void DoSimpleDamage(BattleManager manager, BattleUnit unit, int damage, bool saveLife)
    {
        using (var work = BeginSimple(manager, unit, out var uwk))
        {
            var slot = uwk.GetDamageIndex(ProcTrigger.BulletProcess, 0);
            Fill(ref uwk.Damages[slot].body, damage);
            uwk.Damages[slot].flags.SetFlag(LogFlag.SaveLife, saveLife);
            FlushPassiveIds(unit);
            // The slot is filled before the passives are evaluated and logged after them, so they
            // can still act on the waiting damage.
            work.passiveEvaluator.Evaluate(null, ProcTrigger.AfterSimpleAttack, unit, ProcTrigger.AfterSimpleDamage);
            new HitLogger(work, manager, null, unit, uwk, null, null).CreateSimpleDamageLog(slot);
            FlushPassiveIds(unit);
        }
        // Comes after the using block, when the work has already been disposed.
        ExitRootProcess(manager);
    }

    public static void DoSimpleHeal(BattleManager manager, BattleUnit unit, int heal)
    {
        using (var work = BeginSimple(manager, unit, out var uwk))
        {
            var slot = uwk.GetHealIndex(ProcTrigger.BulletProcess);
            Fill(ref uwk.Damages[slot].body, heal);
            new HitLogger(work, manager, null, unit, uwk, null, null).CreateSimpleHealLog(slot);
        }
        ExitRootProcess(manager);
    }

    static ProcessWork BeginSimple(BattleManager manager, BattleUnit unit, out ProcUnitWork uwk)
    {
        var work = ProcessWork.Begin(manager, BulletProcCallback, ProcPassiveSituation.Etc);
        work.SetSubjUnit(null);
        uwk = work.SetTargUnit(unit)!;
        return work;
    }

    static void Fill(ref ProcDmgHeal body, int value)
    {
        // Both the provisional and the final value are set, as no calculation follows that would
        // derive one from the other.
        body.SetTmpValue(value);
        body.SetValue(value);
        body.available = true;
    }

    static void FlushPassiveIds(BattleUnit? one, BattleUnit? other)
    {
        FlushPassiveIds(one);
        FlushPassiveIds(other);
    }

    /// <summary>One push: walks the unit works and decides what of them is logged.</summary>
    struct DamageFactory(
        ProcessWork work, BattleManager manager, BulletController? bullet, BattleUnit? subjUnit, bool afterJob)
    {
        bool damageOrHeal;

        /// <param name="autoSubj">Hits on the subject tell by themselves who has dealt them.</param>
        public bool PushAll(bool autoSubj)
        {
            // Passives that a lethal hit wakes may bring more units in.
            for (int i = 0, count = work.unitWork.Count; i < count; i++)
            {
                // Access by index with a count taken beforehand visits the units present at the
                // start; an enumerator could fail when the collection grows.
                var (uid, uwk) = work.unitWork.GetAt(i);
                PushDamageOrHeal(uid, uwk, autoSubj: false);
            }
            if (work.subjWork is { } subject) PushDamageOrHeal(work.subjUnitId, subject, autoSubj);
            return damageOrHeal;
        }

        void PushDamageOrHeal(int uid, ProcUnitWork uwk, bool autoSubj)
        {
            if (uwk.unit is not BattleUnit targ) return;
            var invertDmgHeal = targ.Status.Buff.FindFlag(BuffFlag.InvertDmgHeal, out _);
            // Units other than the work's target are logged without the bullet, so they don't
            // change its knock-back state either.
            var ownBullet = targ.GetUniqueID() == work.targUnitId ? bullet : null;
            var logger = new HitLogger(work, manager, subjUnit, targ, uwk, ownBullet, invertDmgHeal);
            if (uwk.deathDamage.body.available)
            {
                (logger with { Bullet = bullet }).CreateSuddenDeathLog();
                // Counts for whichever unit it is, whereas ordinary damage and heal count for the
                // work's target alone.
                damageOrHeal = true;
            }
            else
            {
                // The single | makes both calls run even if the first returns true. The id is
                // compared last, so a bystander's heal is still logged but leaves damageOrHeal as
                // it was.
                damageOrHeal |= (PushDamage(logger, autoSubj) | PushHeal(logger, autoSubj)) && uid == work.targUnitId;
                if (work.simulation == null && uwk.mpDamage.body.available)
                    logger.CreateMpDamageLog(noHpDamage: !damageOrHeal);
            }
            // What follows would reserve counters and write misses, which a simulation must not
            // do.
            if (work.simulation != null) return;

            if (!afterJob && uwk.counter) ReserveCounter(targ, uwk);
            // A miss is logged in the after-push, and only if that push has had nothing to show so
            // far. Setting damageOrHeal keeps further missed units from logging another.
            if (afterJob && !damageOrHeal && uwk.miss && bullet != null)
            {
                manager.LogMng.CreateDamageLog(subjUnit, targ, work.bullet, Missed(bullet), 0, false);
                damageOrHeal = true;
            }
        }

        readonly bool PushDamage(in HitLogger logger, bool autoSubj)
        {
            var uwk = logger.Uwk;
            var pushed = false;
            for (var i = 0; i < uwk.damages.Count; i++)
            {
                var hit = uwk.damages[i];
                if (hit.isHeal) continue;
                // One damage entry that is not available is enough to cancel the counter, so this
                // stands before the entry is skipped.
                uwk.counter &= hit.body.available;
                if (!hit.body.available || hit.body.treated) continue;

                pushed = true;
                // An absorbed hit still counts as pushed, but it is marked treated so that a later
                // push passes over it, and it provokes no counter. A hit that breaks through goes
                // on to the log.
                if (CalcKBBarrier(work, logger.Targ, uwk, i, out var absorbed, !work.IsReal) && absorbed)
                {
                    uwk.Damages[i].body.treated = true;
                    uwk.counter = false;
                    continue;
                }
                (logger with { Subj = SubjectOf(hit, autoSubj) }).CreateDamageLog(i);
                uwk.damaged = true;
                // Read from the slot again after logging, not from the local taken before it.
                if (!afterJob && logger.Bullet != null)
                    logger.Bullet.CanKnockBack = uwk.Damages[i].flags.GetFlag(LogFlag.CanKnockBack);
            }
            return pushed;
        }

        readonly bool PushHeal(in HitLogger logger, bool autoSubj)
        {
            var uwk = logger.Uwk;
            var pushed = false;
            for (var i = 0; i < uwk.damages.Count; i++)
            {
                if (uwk.damages[i] is not { isHeal: true, body: { available: true, treated: false } } hit) continue;
                pushed = uwk.treatedLog = true;
                (logger with { Subj = SubjectOf(hit, autoSubj) }).CreateHealLog(i);
            }
            return pushed;
        }

        readonly void ReserveCounter(BattleUnit targ, ProcUnitWork uwk)
        {
            // A negative index means that there is no entry to name a dealer, and the push's own
            // subject is used. If that is null as well, nothing is reserved.
            var index = uwk.GetDamageOrHealIndex();
            var attacker = index >= 0 ? SubjectOf(uwk.damages[index], autoSubj: true) : subjUnit;
            if (attacker != null) targ.Counter.Reserve(attacker, uwk.counterAtk, uwk.counterPassives, work.actionID);
        }

        readonly BattleUnit? SubjectOf(in ProcDamage hit, bool autoSubj) =>
            subjUnit == null && autoSubj ? work.GetUnit(hit.body.subjId) as BattleUnit : subjUnit;
    }
}
