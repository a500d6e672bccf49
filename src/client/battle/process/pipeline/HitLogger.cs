/*
 * Carries waiting HP damage and heals out of the process: it clamps the amount, charges it to the
 * target's damageContext and hands a ProcessResult to the battle log, or to the simulation when
 * there is one. The methods that take a slot mark its entry as treated, build the result with
 * DamageResult or HealResult, and pass it on to Hurt or Heal, which a swapping buff can exchange.
 * Hurt goes through Suffer, where the real loss is decided. Flags must be settled on the hit
 * before its result is built, because the result takes a copy of them. MP damage goes straight to
 * the log.
 */
using Tessary.Battle.Bullet;
using Tessary.Battle.Log;
using static Tessary.Battle.Common.ProcessUtils;

namespace Tessary.Battle.Common;

/// <summary>
/// Turns the hits on one unit into records of the log, or into a preview's sums. The unit only loses its HP when the
/// log is read; until then its damage context tells later hits of the same step how much is left.
/// </summary>
/// <param name="Invert">The target's buff that swaps damage and heals.</param>
readonly record struct HitLogger(
    ProcessWork Work, BattleManager Manager, BattleUnit? Subj, BattleUnit Targ, ProcUnitWork Uwk,
    BulletController? Bullet, Buff? Invert)
{
    BattleLogManager Log => Manager.LogMng;

    /// <summary>
    /// Null in a real run. When set, the steps that count hits, note guard passives or feed the
    /// target's memory are skipped, but damageContext is charged all the same, so later hits see
    /// the HP that is left.
    /// </summary>
    DamageSimulationInfo? Preview => Work.simulation;

    /// <summary>The most that leaves the unit alive, after all hits that still wait.</summary>
    int MostSurvived => Math.Max(Targ.damageContext.GetHp() - Uwk.GetTotalDamage(damageOnly: true) - 1, 0);

    public void CreateDamageLog(int slot)
    {
        ref var hit = ref Uwk.Damages[slot];
        // GetTotalDamage skips treated hits; without the mark, MostSurvived would count this hit
        // against itself.
        hit.body.treated = true;
        // A guarded hit cancels the counter. This is tested before WearShield, which takes the
        // Guarded flag away when the guard breaks.
        Uwk.counter &= !hit.flags.GetFlag(LogFlag.Guarded);
        if (Targ.Counter.IsReserved || Targ.Counter.IsRunning || Uwk.counter || Bullet == null)
            hit.flags.SetFlag(LogFlag.SuperArmor, true);
        else SetKnockBack(Targ, Uwk, ref hit, Bullet);

        var shield = Bullet != null ? WearShield(ref hit) : 0;
        var vit = Bullet != null ? WearBreakGauge(ref hit) : 0;
        // Knock-back, super armor and a broken guard have to be on the hit by now: SetupForDamage
        // copies the flags, and later changes to the hit wouldn't reach the result.
        var result = DamageResult(ref hit, hit.flags.noClampDmgLow);
        result.GSDamage = shield;
        result.VitDamage = vit;
        ShowCritical(hit);
        Uwk.counter &= hit.flags.GetFlag(LogFlag.NormalDamage);
        if (Bullet != null && Preview == null)
            result.PopDelay = Targ.HitCounts.AddHit(true, out result.HitCount,
                Math.Max(PopDelayOf(Bullet), result.Delay));

        Uwk.treatedLog = true;
        // The pattern with lost always matches and only names the loss, so Hurt also runs in
        // previews and without a bullet.
        if (Invert != null) Heal(result, healer: null);
        else if (Hurt(ref result, hit.weaponIndex) is var lost && Bullet != null && Preview == null)
        {
            if (lost > 0 && Subj != null && Subj.GetPartyType() != Targ.GetPartyType())
                Targ.Status.Memory.AddDamage(Subj, result.Flags.Element, lost);
            // The skill's tally takes the whole record, the target's memory only the real loss: an
            // endured hit of 150 on 100 HP, with nothing else waiting, counts as 150 here and 99
            // there.
            if (Bullet.GetFamilyPUID() is not 0 and var puid) Manager.SkillsUnderWay.AddDamage(puid, result.Value);
        }
        AddUnitPassiveId(Targ, Invert, Work.actionID);
    }

    /// <summary>
    /// Swapped by Invert, the heal is charged as damage and can be endured, yet it keeps the count
    /// that AddHeal gave it.
    /// </summary>
    public void CreateHealLog(int slot)
    {
        var result = HealResult(ref Uwk.Damages[slot]);
        if (Preview == null) result.HitCount = Targ.HitCounts.AddHeal();
        if (Invert != null) Hurt(ref result, Uwk.Damages[slot].weaponIndex);
        else Heal(result, Subj);
        AddUnitPassiveId(Targ, Invert, Work.actionID);
    }

    /// <summary>
    /// Leaves out knock-back, shield and break gauge, and doesn't ask Invert. An amount of 0 is
    /// raised to 1.
    /// </summary>
    public void CreateSimpleDamageLog(int slot)
    {
        var result = DamageResult(ref Uwk.Damages[slot], noClampLow: false);
        Hurt(ref result, 0);
    }

    public void CreateSimpleHealLog(int slot)
    {
        var result = HealResult(ref Uwk.Damages[slot]);
        Heal(result, healer: null);
    }

    /// <summary>Whatever else waits for the unit is dropped.</summary>
    public void CreateSuddenDeathLog()
    {
        // Sets the amounts to 0 but leaves the entries in the list, so slot numbers stay valid and
        // GetTotalDamage gives 0.
        Uwk.ClearDamages();
        var death = Uwk.deathDamage;
        Uwk.deathDamage.Clear();
        SetKnockBack(Targ, Uwk, ref death, Bullet);
        death.flags.SetFlag(LogFlag.Clipped, true);
        var result = new ProcessResult();
        result.SetupForDamage(death.body, death.flags, Work.actionID);
        // The answer isn't used: the whole death damage is charged below, so enduring doesn't cap
        // it.
        CheckDamage(Work, Targ, Uwk, ref result, Bullet, forSuddenDeath: true);
        if (Bullet != null)
        {
            Bullet.LastAttack = true;
            result.Delay = Math.Max(PopDelayOf(Bullet), result.Delay);
        }

        if (Preview != null) Preview.AddDeathDamage(Targ);
        else Log.CreateSuddenDeathLog(Subj, Targ, Bullet, result);
        Targ.damageContext.AddDamage(death.body.Value);
        Uwk.counter = false;
        Uwk.treatedLog = true;
    }

    public void CreateMpDamageLog(bool noHpDamage)
    {
        // A copy of the struct, so clearing the field leaves it intact. Nothing is charged to
        // damageContext, which tracks HP.
        var hit = Uwk.mpDamage;
        Uwk.mpDamage.Clear();
        hit.body.Value = ClampForHP(hit.body.Value, hit.flags.noClampDmgLow);
        var result = new ProcessResult { HitCount = Targ.HitCounts.Hits };
        result.SetupForSimpleDamage(hit.body, Work.actionID);
        ShowCritical(hit);
        if (Invert != null) Log.CreateMpHealLog(Targ, Bullet, result);
        else Log.CreateMpDamageLog(Subj, Targ, Bullet, result, noHpDamage);
        AddUnitPassiveId(Targ, Invert, Work.actionID);
    }

    /// <summary>One of the small hits that follow another.</summary>
    public void CreateAdditionalDamage(ProcessResult result)
    {
        // The result came by value: what CheckDamage changes goes into the record, not back to the
        // caller.
        Suffer(ref result);
        if (Preview != null) Preview.AddDamage(Targ, result);
        else Log.CreateAdditionalDamage(Subj, Targ, result);
    }

    ProcessResult DamageResult(ref ProcDamage hit, bool noClampLow)
    {
        hit.body.treated = true;
        hit.body.Value = ClampForHP(hit.body.Value, noClampLow);
        // With 100 HP and another 20 waiting, a hit of 150 becomes 79.
        if (hit.flags.GetFlag(LogFlag.SaveLife)) hit.body.Value = Math.Min(hit.body.Value, MostSurvived);
        var result = new ProcessResult();
        result.SetupForDamage(hit.body, hit.flags, Work.actionID);
        return result;
    }

    ProcessResult HealResult(ref ProcDamage hit)
    {
        hit.body.treated = true;
        hit.body.Value = ClampForHP(hit.body.Value);
        // SetupForHeal doesn't take the flags as SetupForDamage does, so they are set here.
        var result = new ProcessResult { Flags = hit.flags };
        result.SetupForHeal(hit.body, Work.actionID);
        return result;
    }

    /// <summary>What the unit really loses: the record keeps the whole amount even when it endures.</summary>
    int Suffer(ref ProcessResult result)
    {
        // Worked out before AddDamage, since MostSurvived needs the HP from before this hit.
        var lost = CheckDamage(Work, Targ, Uwk, ref result, Bullet, forSuddenDeath: false)
            ? MostSurvived
            : result.Value;
        Targ.damageContext.AddDamage(lost);
        return lost;
    }

    int Hurt(ref ProcessResult result, int weaponIndex)
    {
        var lost = Suffer(ref result);
        if (Preview != null) Preview.AddDamage(Targ, result);
        else if (Bullet != null) Log.CreateDamageLog(Subj, Targ, Bullet, result, weaponIndex, false);
        else Log.CreateSimpleDamage(Targ, result);
        return lost;
    }

    void Heal(in ProcessResult result, BattleUnit? healer)
    {
        Targ.damageContext.AddHeal(result.Value, Targ.GetMaxStatus(StatusType.Hp, true));
        if (Preview != null) Preview.AddHeal(Targ, result);
        else Log.CreateHealLog(Targ, Bullet, result, healer);
    }

    int WearShield(ref ProcDamage hit)
    {
        // The sum over the frame's hits; Guard.Now isn't lowered here, so Now less this is what is
        // left. A broken guard uses up the rest: Now 50, worn 20 and a damage of 10 give 30.
        ref var worn = ref Targ.damageContext.gsDamageInFrame;
        var damage = hit.guardDamage;
        if (Uwk.guardBroken)
        {
            damage = Math.Max(damage, Targ.Status.Guard.Now - worn);
            hit.flags.SetFlag(LogFlag.Guarded, false);
            if (Preview == null) Targ.Status.Guard.ForgetHit();
        }
        else if (Preview == null && hit.flags.GetFlag(LogFlag.Guarded))
            Targ.FiredPassives.Add(Uwk.guardPassives.Ids, Work.actionID);
        worn += damage;
        return damage;
    }

    int WearBreakGauge(ref ProcDamage hit)
    {
        float power = Uwk.vitDamage;
        ProcessWork.CheckVitDamagePower(Subj, ref power, isOffence: true, Work.actionID);
        ProcessWork.CheckVitDamagePower(Targ, ref power, isOffence: false, Work.actionID);
        // Rounded once, after both sides have changed the power.
        var damage = ProcessWork.ToIntDamage(power);
        var left = Uwk.stat.Current.Vit - Targ.damageContext.vitDamageInFrame;
        // Only the hit that empties the gauge starts the break: with Vit 30 and 20 worn, 15 does;
        // the next finds -5 left and doesn't.
        hit.Break |= left > 0 && damage >= left;
        Targ.damageContext.vitDamageInFrame += damage;
        return damage;
    }

    void ShowCritical(in ProcDamage hit)
    {
        if (hit.flags.GetFlag(LogFlag.Critical))
            AddUnitPassiveId(Subj, Work.GetRootWork().bulletProcParams.criticalBuff, Work.actionID);
    }
}
