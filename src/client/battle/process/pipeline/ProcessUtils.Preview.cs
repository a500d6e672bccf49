/*
 * Works out beforehand what a skill would do, as damage and heal or as a list of buffs.
 * CalcSkillValue sends the skill's bullets through DoBulletProcess with a DamageSimulationInfo
 * attached, which sums the hits by unit. GetSkillBuffs runs no bullets: it walks the process lists
 * behind them and lets GetBuffInfo collect buffs, with AskScript running those processes that are
 * scripts. Both dispose their work first and then call Restore, which puts back the damage
 * contexts and the records saved through BeforeWriting.
 */
using Tessary.Battle.Bullet;
using Tessary.Battle.Log;

namespace Tessary.Battle.Common;

// What a skill would do, for scripts that choose one. Nothing of it reaches the battle.
public static partial class ProcessUtils
{
    /// <summary>Lets all of the skill's bullets hit, with real rolls. False for a skill without bullets.</summary>
    public static bool CalcSkillValue(BattleUnit ownUnit, BattleUnit targ, BattleSkill skill, out int damage,
        out int heal)
    {
        damage = heal = 0;
        var manager = BattleManager.InstanceOrNull;
        var bullets = BulletManager.InstanceOrNull;
        if (manager == null || bullets == null || BulletsOf(skill) is not { } entries) return false;

        var simulation = new DamageSimulationInfo();
        // The order matters: the target takes slot 1, which is read back at the end. If a unit
        // aims at itself, both slots match its id and both get the full sum, so slot 1 still holds
        // the right total.
        simulation.AddUnit(ownUnit);
        simulation.AddUnit(targ);
        // The passives that shape each bullet take the simulation from this work.
        using (BeginBullet(manager, ProcPassiveSituation.Etc, simulation))
            foreach (var entry in entries)
            {
                var param = new BulletCreateParam { skillLv = skill.SkillLv, target = targ, skillMst = skill.Mst };
                var bullet = bullets.MakePreview(entry.clip, ownUnit, param);
                // A bullet that could not be made skips its own entry and leaves the others to
                // count. With a hitCount of 3, the same bullet is processed three times and the
                // results add up.
                for (var i = 0; i < entry.hitCount && bullet != null; i++)
                    DoBulletProcess(manager, bullet, targ, simulation);
            }
        // Restore leaves the sums in infos alone, so they can be read after it.
        simulation.Restore();
        damage = simulation.infos[1].damage;
        heal = simulation.infos[1].heal;
        return true;
    }

    /// <summary>The buffs that the skill may give, as often as it does; null for a skill without bullets.</summary>
    public static List<BuffMst>? GetSkillBuffs(BattleUnit ownUnit, BattleSkill skill)
    {
        if (BulletsOf(skill) is not { } entries) return null;
        List<BuffMst> results = [];
        var simulation = new DamageSimulationInfo();
        using (var work =
            ProcessWork.Begin(BattleManager.InstanceOrNull, BulletProcCallback, ProcPassiveSituation.Bullet))
        {
            work.enabledBulletPassive = true;
            work.simulateLv = ProcessWork.Collecting;
            work.simulation = simulation;
            work.procTrigger = ProcTrigger.BulletProcess;
            work.currentProbability = 1;
            // No target is known here, so the user fills that role too. Subject and bullet then
            // share one further unit work, made from the user's own status.
            var targWork = work.SetTargUnit(ownUnit);
            work.subjWork = work.bulletWork = work.NewUnitWork(ownUnit.GetStatusParam(), ownUnit);
            work.selfUnitId = work.targUnitId;
            work.scriptParam = new(null, work.targUnitId, targWork, ownUnit);

            foreach (var entry in entries)
            {
                var bulletId = entry.clip.bulletId;
                // In index mode the clip's id is exchanged for another through the ref argument;
                // an entry for which that fails gives no buffs.
                if (skill.Mst.IndexMode && !skill.Mst.GetBulletIdByIndex(ref bulletId)) continue;
                var level = MstManager.Instance.GetBulletLvMst(bulletId, skill.SkillLv);
                foreach (ref var info in CollectionsMarshal.AsSpan(level.ProcessInfos))
                {
                    // The loop variable is a ref into the list's storage, so the looked-up master
                    // stays in the entry and later passes skip the lookup.
                    work.currentProcess = info.ProcessMst ??= MstManager.Instance.GetProcessMst(info.ProcessID);
                    work.procParam = ParamOf(info, 0);
                    work.SetParameters(info.Parameters);
                    GetBuffInfo(work, results, inProcess: false);
                }
            }
        }
        simulation.Restore();
        return results;
    }

    /// <summary>
    /// Adds the buffs that the work's process gives. A script is run to find out, with nothing carried out.
    /// </summary>
    public static void GetBuffInfo(ProcessWork work, List<BuffMst> results, bool inProcess)
    {
        // The first case that fits wins: a buff already known to the work, then a plain Buff
        // process whose Operation is the buff's id, then a script. A buff met twice is added
        // twice.
        if (work.targBuffMst != null) results.Add(work.targBuffMst);
        else if (work.currentProcess is { Script: false, Method: (int)ProcMethod.Buff,
            Operation: not 0 and var buffID })
            results.Add(MstManager.Instance.GetBuffMst(buffID));
        else if (work.currentProcess is { Script: true } && work.scriptParam.buffMst == null)
            AskScript(work, results, inProcess ? ProcPassiveSituation.Process : work.situation);
    }

    static void AskScript(ProcessWork work, List<BuffMst> results, ProcPassiveSituation situation)
    {
        // The script runs in a pushed clone that is disposed on return, so the caller's work keeps
        // its own callback and simulation level.
        using var child = ProcessWork.Push(work.Clone(situation, simulated: true));
        child.currentProcess = work.currentProcess;
        child.procParam = work.procParam;
        child.procTrigger = work.procTrigger;
        child.currentProbability = work.currentProbability;
        child.scriptParam = work.scriptParam;
        child.hasTriggers = work.hasTriggers;
        child.unitTriggers = work.unitTriggers;
        child.succeeded = true;
        child.simulateLv = ProcessWork.Collecting;
        child.SetParameters(work.parameters);
        // Taking the callback's place means that results end here instead of in
        // BulletProcCallback; anything but a buff with an id is dropped.
        child.callback = (_, _, _, _, result, method) =>
        {
            if (method == ProcMethod.Buff && result.Edit.BuffID != 0)
                results.Add(MstManager.Instance.GetBuffMst(result.Edit.BuffID));
        };
        RunScript(child);
    }

    static List<BulletCollection.BulletEntry>? BulletsOf(BattleSkill skill) =>
        (AssetManager.Instance.GetSkillTimeline(skill.SkillID,
            true)?.GetChildById(MainSegment)?.options as BulletCollection)
        ?.bulletList;
}

/// <summary>Takes the hits of a preview in place of the log, and puts back what they have touched.</summary>
public sealed class DamageSimulationInfo
{
    public struct Info
    {
        public BattleUnit unit;
        public int damage;
        public int heal;
        public bool suddenDeath;
        public DamageContext damageContext;
    }

    /// <summary>Who acts and who is hit; they may be the same unit.</summary>
    public readonly Info[] infos = new Info[2];
    int numUnits;

    /// <summary>Puts back what scripts have written, by the record that they wrote into.</summary>
    Dictionary<object, Action>? written;

    /// <summary>
    /// Slots not yet filled are left out, since their unit is null and IsOf would fail on them.
    /// </summary>
    Span<Info> Units => infos.AsSpan(0, numUnits);

    /// <summary>
    /// There is room for two units; a third call would run past the array.
    /// </summary>
    public void AddUnit(BattleUnit unit) =>
        infos[numUnits++] = new() { unit = unit, damageContext = unit.damageContext };

    public void Restore()
    {
        foreach (var info in Units) info.unit.damageContext = info.damageContext;
        if (written is not null)
            foreach (var putBack in written.Values) putBack();
        if (BattleManager.InstanceOrNull is not { Exists: true } manager) return;
        // Goes to all units of the battle, not just the two added here, because a bullet's
        // processes can involve others.
        foreach (var unit in manager.AllUnits) unit.GetBuff().Forget(this);
    }

    public void BeforeWriting(BulletWork record)
    {
        // Must be called before the record is changed. The array is cloned because later writes
        // may go into it in place, and TryAdd keeps the first copy: if a value goes from 1 to 5 to
        // 9 with a call before each write, Restore brings back 1.
        var values = (int[])record.Work.Clone();
        var flag = record.Flag;
        (written ??= []).TryAdd(record, () =>
        {
            record.Work = values;
            record.Flag = flag;
        });
    }

    public void BeforeWriting(Buff record)
    {
        var values = (int[])record.BuffWork.Clone();
        var flag = record.BuffWorkFlag;
        (written ??= []).TryAdd(record, () =>
        {
            record.BuffWork = values;
            record.BuffWorkFlag = flag;
        });
    }

    public void AddDamage(BattleUnit unit, in ProcessResult result)
    {
        foreach (ref var info in Units)
            if (IsOf(info, unit)) info.damage += result.Value;
    }

    public void AddHeal(BattleUnit unit, in ProcessResult result)
    {
        foreach (ref var info in Units)
            if (IsOf(info, unit)) info.heal += result.Value;
    }

    public void AddDeathDamage(BattleUnit unit)
    {
        foreach (ref var info in Units) info.suddenDeath |= IsOf(info, unit);
    }

    public bool IsTargUnit(BattleUnit? unit)
    {
        // A missing unit counts as a match.
        if (unit == null) return true;
        foreach (ref var info in Units)
            if (IsOf(info, unit)) return true;
        return false;
    }

    static bool IsOf(in Info info, BattleUnit unit) => info.unit.GetUniqueID() == unit.GetUniqueID();
}
