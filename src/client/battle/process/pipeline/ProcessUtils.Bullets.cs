/*
 * Takes a bullet's hit on a unit from the hit roll to the log. DoBulletProcess begins a root work
 * and hands it to Strike, which classifies the hit, wakes the passives of both sides, rolls for
 * hit, critical, guard and counter, runs the bullet's processes and pushes the outcome. The steps
 * share the work, its BulletProcParams and the target's unit work, so their order matters: the
 * rolls write flags that must stand before damage is pushed. The same path serves a preview when a
 * simulation is given; it then returns before stealing and logging. DoBeforeCreateBullet is a
 * separate entry that lets passives alter a bullet's status before it flies.
 */
using Tessary.Battle.Bullet;
using Tessary.Battle.Log;

namespace Tessary.Battle.Common;

// A bullet meets a unit.
public static partial class ProcessUtils
{
    /// <summary>What kind of hit it is.</summary>
    public struct BulletProcParams
    {
        public bool isAttack;
        public bool isHeal;
        public bool isPhysical;
        public bool isMagical;
        /// <summary>It can be guarded and countered.</summary>
        public bool isNormalDamage;
        public bool toOpponent;
        public bool availableTwoHands;
        /// <summary>The buff that has let a magic be critical.</summary>
        public Buff? criticalBuff;

        /// <summary>
        /// Without a skill row the role is null, so only a plain attack or a counter is an attack.
        /// A counter is physical, but it is normal damage only if its role is attack. A summon or
        /// special with the attack role is an attack, yet never normal damage. criticalBuff isn't
        /// touched here; RollCriticalAndDefence sets it.
        /// </summary>
        public void Setup(BulletController bullet, BattleUnit subjUnit, BattleUnit targUnit)
        {
            var (type, role) = ((SkillType)bullet.SkillType, bullet.SkillMst?.SkillRole);
            var isCounter = bullet.SkillType == BattleConstants.SkillTypeCounter;
            var isPlain = type == SkillType.SkillTypeAttack;
            isHeal = role == SkillRole.SkillRoleHeal;
            isAttack = role == SkillRole.SkillRoleAttack || isPlain || isCounter;
            availableTwoHands = type == SkillType.SkillTypeNorm || isPlain;
            isPhysical = availableTwoHands || isCounter;
            isMagical = type is SkillType.SkillTypeMagic or SkillType.SkillTypeCast;
            isNormalDamage = !isHeal && (role == SkillRole.SkillRoleAttack || isPlain)
                && type is not (SkillType.SkillTypeSummon or SkillType.SkillTypeSpecial);
            toOpponent = subjUnit.GetPartyType() != targUnit.GetPartyType();
        }
    }

    /// <summary>
    /// Relies on the order in which ProcTrigger is declared, both ends included: a value inserted
    /// between them counts as a bullet trigger.
    /// </summary>
    public static bool IsBulletTrigger(ProcTrigger trigger) =>
        trigger is >= ProcTrigger.BulletProcess and <= ProcTrigger.AfterCalcDamage;

    /// <summary>
    /// Also a range over the declaration order of ProcTrigger. IsBulletAttackTrigger builds on it,
    /// so a change here moves that answer too.
    /// </summary>
    public static bool IsProcessTrigger(ProcTrigger trigger) =>
        trigger is >= ProcTrigger.OnDefProcLot and <= ProcTrigger.AfterDefProcInvoke;

    /// <summary>The trigger belongs to the side that acts.</summary>
    public static bool IsBulletAttackTrigger(ProcTrigger trigger) => IsProcessTrigger(trigger) || trigger
        is ProcTrigger.BulletProcess or ProcTrigger.BulletHit or ProcTrigger.OnCalcAttack or ProcTrigger.AfterAttack
        or ProcTrigger.AfterCalcAttack or ProcTrigger.AfterSimpleAttack;

    /// <summary>
    /// Besides summing, SumOf notes the passives behind the flags for the log, so a call isn't free
    /// of side effects.
    /// </summary>
    public static int GetHitRatio(BattleUnit unit, bool offence, int actionID) =>
        SumOf(unit, offence ? BuffFlag.OfcHitRate : BuffFlag.DefHitRate, actionID);

    /// <summary>True when the hit lands.</summary>
    public static bool DoBulletProcess(
        BattleManager manager, BulletController bullet, BattleUnit targUnit, DamageSimulationInfo? simulation)
    {
        // Leaves before a work is begun, so there is nothing for ExitRootProcess to close.
        if (bullet.Owner is not BattleUnit subj || bullet.BulletLvMst == null) return false;
        bool landed;
        using (var work = BeginBullet(manager, ProcPassiveSituation.Bullet, simulation))
        {
            work.actionID = bullet.actionID;
            work.SetTargUnit(targUnit)!.vitDamage = bullet.BulletLvMst.VitDamage;
            work.SetBullet(bullet);
            // The bullet object keeps the results of its processes, so they are emptied before
            // each strike.
            bullet.ClearForProcess();
            bullet.ProcessSucceeds.Clear();
            landed = Strike(work, manager, bullet, subj, targUnit);
        }
        ExitRootProcess(manager);
        return landed;
    }

    /// <summary>
    /// Runs the bullet's processes that listen to this trigger, in list order. One that fails marks
    /// the whole work as failed, but those after it still run.
    /// </summary>
    public static void DoBulletProcessWithTrigger(ProcessWork work, BulletController bullet, ProcTrigger trigger)
    {
        // The loop goes by reference so that the row looked up below is kept in the list's own
        // entry. A bullet without a level row gives an empty span.
        foreach (ref var info in CollectionsMarshal.AsSpan(bullet.BulletLvMst?.ProcessInfos))
        {
            var row = info.ProcessMst ??= MstManager.Instance.GetProcessMst(info.ProcessID);
            if (row.Trigger != (int)trigger) continue;
            (work.currentProcess, work.procTrigger) = (row, trigger);
            if (!DoProcess(work, ParamOf(info, bullet.SkillMst?.SkillId ?? 0))) work.isFailed = true;
        }
    }

    /// <summary>Everybody's passives may change a new bullet and the status that it carries.</summary>
    public static void DoBeforeCreateBullet(BattleManager manager, BulletController bullet, ref ProcStatus bulletStatus)
    {
        // The simulation of the running work is read before the new one begins, so a bullet
        // created during a preview is previewed too.
        using (var work = BeginBullet(manager, ProcPassiveSituation.CreateBullet, ProcessWork.current?.simulation))
        {
            var owner = bullet.Owner as BattleUnit;
            work.bullet = bullet;
            // Sample and work are two separate unit works built from the same status. Only the
            // sample is copied back at the end.
            work.bulletSample = work.NewUnitWork(bulletStatus, owner);
            work.bulletWork = work.NewUnitWork(bulletStatus, owner);
            FlushPassiveIds(owner);
            foreach (var party in manager.PartyList)
                foreach (var unit in party.UnitList)
                {
                    if (!StandsOnItsFeet(unit)) continue;
                    // Each unit is self and target in turn, so its own buffs are evaluated from
                    // its own point of view against the one shared bullet.
                    work.selfUnitId = work.targUnitId = unit.GetUniqueID();
                    unit.Status.Buff.Evaluate(work, ProcPassiveSituation.CreateBullet, ProcTrigger.BeforeCreateBullet,
                        EvaluateBuffProcess, false);
                }
            // Hands over the status's own AddMuls, or an empty one if it has none, as the place
            // for the copied modifiers.
            bulletStatus.CopyFrom(work.bulletSample.stat, bulletStatus.AddMuls ?? []);
        }
        ExitRootProcess(manager);
    }

    /// <summary>Logs the timelines that the work has gathered: the prior ones alone, if there are any.</summary>
    public static void PlayEffectTimeline(ProcessWork work)
    {
        var infos = work.effTimelineInfos;
        if (infos.Count > 0 && work is { IsReal: true, manager: BattleManager manager })
        {
            // If A is prior and B is not, only A is logged; if neither is, both are. Entries
            // without an owner are left out either way.
            var onlyPrior = infos.Exists(static info => info.isPrior);
            foreach (var info in infos)
                if (info.owner != null && (info.isPrior || !onlyPrior))
                    manager.LogMng.CreateEffTimelineLog(info.owner, info.target, [info.timeline, info.segment], 1);
        }
        // Runs in a preview as well, so that gathered timelines can't be played by a later call on
        // the same work.
        work.ClearEffectProcess();
    }

    internal static int PopDelayOf(BulletController bullet) => bullet.BulletMst?.PopDelay ?? 0;

    static ProcessWork BeginBullet(BattleManager manager, ProcPassiveSituation situation,
        DamageSimulationInfo? simulation)
    {
        var work = ProcessWork.Begin(manager, BulletProcCallback, situation);
        (work.enabledBulletPassive, work.simulation) = (true, simulation);
        // Both simulation and simulateLv mark a preview and have to be set together.
        work.simulateLv = simulation != null ? ProcessWork.Previewing : 0;
        return work;
    }

    /// <summary>
    /// Needs info.ProcessMst to be filled already; DoBulletProcessWithTrigger does that just before
    /// the call.
    /// </summary>
    static ProcessParam ParamOf(in BulletLvMst.ProcessInfo info, int skillID)
    {
        var param = new ProcessParam { LocalID = skillID, Probability = info.Probability, Params = info.Parameters };
        param.FromProcessMst(info.ProcessMst!);
        return param;
    }

    static bool Strike(ProcessWork work, BattleManager manager, BulletController bullet, BattleUnit subj,
        BattleUnit targ)
    {
        // A reference into the work, not a copy: what Setup and the rolls write here is seen by
        // everything that gets the work.
        ref var kind = ref work.bulletProcParams;
        kind.Setup(bullet, subj, targ);
        (work.isNormalDamage, work.availableTwoHands) = (kind.isNormalDamage, kind.availableTwoHands);
        FlushPassiveIds(subj, targ);
        var targWork = work.GetUnitWork(work.targUnitId)!;
        // Asks for the first damage entry before any process runs; RollCriticalAndDefence writes
        // its flags to entry 0.
        if (kind.isAttack) targWork.GetDamageIndex(ProcTrigger.BulletProcess, 0);
        if (kind.isHeal) targWork.GetHealIndex(ProcTrigger.BulletProcess);

        // Comes before the check for invincibility and before the hit roll, so these triggers fire
        // even when the bullet then does nothing.
        Wake(ProcTrigger.BulletHit, ProcTrigger.BulletWasHit);
        // Only opponents are stopped by it, so an ally's heal still arrives. This way out logs no
        // miss.
        if (kind.toOpponent && targ.Status.Buff.FindFlag(BuffFlag.Invincible, out _) != null) return false;

        var pushed = false;
        work.isHit = RollHit(work, bullet, subj, targ);
        if (work.isHit)
        {
            if (kind.isAttack || kind.isHeal) RollCriticalAndDefence(work, bullet, subj, targ, targWork);
            DoBulletProcessWithTrigger(work, bullet, ProcTrigger.BulletProcess);
            // Whether anything was pushed is remembered, because a hit that pushed nothing may
            // still need LogShove.
            pushed = PushDamageOrHeal(work, bullet, subj, afterJob: false);
            work.afterBullet = true;
            Wake(ProcTrigger.AfterAttack, ProcTrigger.AfterDamage);
            // The second stage takes what the processes and passives of AfterAttack and
            // AfterDamage have added, so it must follow that Wake.
            PushDamageOrHeal(work, null, subj, afterJob: true);
            DoAdditionalDamage(manager, work, subj);
        }
        // A preview ends here with its answer; everything below changes units or writes to the
        // log.
        if (!work.IsReal) return work.isHit;

        if (bullet.Steal) DoSteal(subj, targ, bullet.StealPassiveID, bullet.StealTimelineID, work.actionID);
        if (!HasMissed(work))
        {
            if (!pushed && bullet.IsNoDamage()) LogShove(work, manager, bullet, subj, targ, targWork);
        }
        else if (kind.isHeal) manager.LogMng.CreateHealLog(targ, bullet, Missed(bullet), null);
        else manager.LogMng.CreateDamageLog(subj, targ, bullet, Missed(bullet), 0, false);
        FlushPassiveIds(subj, targ);
        PlayEffectTimeline(work);
        return work.isHit;

        // In a preview neither the bullet's trigger processes nor any passives run. Otherwise the
        // bullet's own come first, then those of both units, merged by priority.
        void Wake(ProcTrigger attack, ProcTrigger defence)
        {
            if (!work.IsReal) return;
            DoBulletProcessWithTrigger(work, bullet, attack);
            work.passiveEvaluator.Evaluate(subj, attack, targ, defence);
        }
    }

    static bool RollHit(ProcessWork work, BulletController bullet, BattleUnit subj, BattleUnit targ)
    {
        // All parts add up in units of Pct100. Darkness halves the finished sum, not the base: a
        // sum of 120 % becomes 60 %, for physical attacks only. At 0 or below CalcSuccess always
        // answers false.
        var chance = ProcessWork.Pct100 + bullet.HitRateAdd
            + GetHitRatio(subj, offence: true, work.actionID) + GetHitRatio(targ, offence: false, work.actionID);
        if (work.bulletProcParams is { isAttack: true, isPhysical: true }
            && subj.Status.IsBadStatus(BadStatusType.Darkness))
            chance /= 2;
        return CalcSuccess(chance / (float)ProcessWork.Pct100);
    }

    static void RollCriticalAndDefence(
        ProcessWork work, BulletController bullet, BattleUnit subj, BattleUnit targ, ProcUnitWork targWork)
    {
        ref var kind = ref work.bulletProcParams;
        // Points into the damage entry itself, so the flags and the guard ratio set below need no
        // writing back.
        ref var flags = ref targWork.Damages[0].flags;
        flags.SetFlag(LogFlag.InSpecial, bullet.SkillType == (int)SkillType.SkillTypeSpecial);
        flags.SetFlag(LogFlag.InBreak, targ.Status.IsInBreak);

        var magicCritical = subj.Status.Buff.FindFlag(BuffFlag.MagicCritical, out _);
        // Magic can be critical only with a MagicCritical flag on the subject; physical hits need
        // none. The chance is read from the bullet's final status, not from the unit's.
        if ((kind.isPhysical || magicCritical != null)
            && CalcCritical(work.bulletWork!.stat.GetMaxStatus(StatusType.Critical, final: true)))
        {
            flags.SetFlag(LogFlag.Critical, true);
            if (!kind.isPhysical) kind.criticalBuff = magicCritical;
        }

        if (work.IsReal) targ.Counter.Cancel();
        // Heals, summons, specials and counters without the attack role stop here: they are
        // neither guarded nor countered.
        if (!kind.isNormalDamage) return;
        if (bullet.BulletLvMst!.Guard
            && CheckAutoGuard(targ, targWork, kind.isMagical, out flags.guardRatio, bullet.transientFlags))
            flags.SetFlag(LogFlag.Guarded, true);
        targWork.counter = CheckCounter(targ, targWork, kind.isMagical, out targWork.counterAtk, bullet.transientFlags);
    }

    /// <summary>
    /// A unit whose log is already treated settles it as no miss, even if another unit is marked as
    /// missed. Otherwise a failed hit roll or one marked unit is enough.
    /// </summary>
    static bool HasMissed(ProcessWork work)
    {
        var missed = !work.isHit;
        foreach (var (_, uwk) in work.unitWork)
        {
            if (uwk.treatedLog) return false;
            missed |= uwk.miss;
        }
        return missed;
    }

    static ProcessResult Missed(BulletController bullet) =>
        new() { Delay = PopDelayOf(bullet), Flags = { Flg = LogFlag.Miss } };

    /// <summary>A bullet that does no damage may still throw its target.</summary>
    static void LogShove(
        ProcessWork work, BattleManager manager, BulletController bullet, BattleUnit subj, BattleUnit targ,
        ProcUnitWork targWork)
    {
        // Starts from an empty damage record, so only knock back, its flags and the delay reach
        // the log.
        var shove = new ProcDamage();
        SetKnockBack(targ, targWork, ref shove, bullet);
        shove.flags.SetFlag(LogFlag.AntiKB, bullet.AntiKB);
        bullet.CanKnockBack = shove.flags.GetFlag(LogFlag.CanKnockBack);
        var result = new ProcessResult();
        result.SetupForDamage(shove.body, shove.flags, work.actionID);
        // Waits for the later of the two: with a pop delay of 10 and a death delay of 25 the shove
        // is logged with 25.
        result.Delay = Math.Max(PopDelayOf(bullet), targWork.deathDamage.body.Delay);
        manager.LogMng.CreateDamageLog(subj, targ, bullet, result, 0, true);
    }
}
