using Tessary.Battle.Log;

namespace Tessary.Battle.Common;

// How much a hit takes or gives. The amounts go into the target's work; no unit is touched here.
public sealed partial class ProcessWork
{
    /// <summary>In place of an index into a unit work's hits: its MP damage.</summary>
    public const int MpDamageIndex = -1;

    /// <summary>From this resistance or weakness on, the number shows it.</summary>
    const float MarkedElement = 0.5f;
    /// <summary>So much resistance halves the chance of a bad status; it is one point of a buff.</summary>
    const int ResistStep = 50;

    /// <summary>The work of a bullet whose passives may still join in.</summary>
    public bool WakesPassives => enabledBulletPassive && !isFailed;

    public BattleUnit? BulletOwner => bullet != null ? bullet.Owner as BattleUnit : null;

    public static int ToIntDamage(float value) => (int)MathF.Round(value);

    /// <summary>Damage by attack against defence, at the power of the first parameter.</summary>
    public void ProcControlDamage(
        bool isMagical, ProcUnitWork subjWork, ProcUnitWork targWork, bool forMP, float dmgRatio, int weaponIndex)
    {
        BeforeCalc(subjWork.BattleUnit, targWork, forMP);
        float atk = subjWork.stat.GetMaxStatus(isMagical ? StatusType.Mag : StatusType.Atk, final: true);
        float def = targWork.stat.GetMaxStatus(isMagical ? StatusType.Mdef : StatusType.Def, final: true);
        if (bullet != null && bullet.atkRatio != 0) atk = MathF.Max((1 + bullet.atkRatio * IntToPercent) * atk, 0);

        var ratio = parameters[0] * IntToPercent * dmgRatio;
        var dmgIdx = forMP ? MpDamageIndex : targWork.GetDamageIndex(procTrigger, weaponIndex);
        CalcDamage(subjWork, targWork, dmgIdx, atk, def, ratio, isMagical, forMP ? 0 : weaponIndex);
        isFailed = false;
    }

    /// <summary>True when the target is immune to the hit's element.</summary>
    public bool CalcDamage(
        ProcUnitWork subjWork, ProcUnitWork targWork, int dmgIdx, float atk, float def, float ratio, bool isMagical,
        int weaponIndex)
    {
        if (targWork.unit is not BattleUnit targ) return false;
        var subj = subjWork.BattleUnit;
        var forMP = dmgIdx == MpDamageIndex;
        ref var hit = ref Hit(targWork, dmgIdx);
        if (targ.IsBoss() && hit.flags.GetFlag(LogFlag.InBreak)) def *= BattleConstants.DefRatioInBreak;

        bool immune = false, invalid = false;
        if (!forMP)
        {
            hit.flags.Atk = (int)atk;
            immune = !ApplyElement(ref ratio, subj, targWork, ref hit, weaponIndex);
            if (!immune)
            {
                CalcKiller(ref ratio, subj, targ, ref hit);
                CheckDamagePower(subj, ref ratio, isOffence: true);
                CheckDamagePower(targ, ref ratio, isOffence: false);
                invalid = CheckReductionDamage(targ, ref ratio, isMagical);
            }
        }
        var value = immune ? 1 : ProcessUtils.CalcDamage(atk, def, hit.flags.GetFlag(LogFlag.Critical), ratio);
        value = invalid ? 0 : Math.Max(value, 1);

        if (targ.GetUniqueID() == targUnitId)
        {
            if (!forMP) hit.body.SetTmpValue(value);
            AfterCalc(targWork, forMP);
            hit = ref Hit(targWork, dmgIdx);
            if (!forMP) value = hit.body.TmpValue;
        }
        hit.flags.noClampDmgLow |= invalid;
        value = invalid ? 0 : Math.Max(value, 1);

        if (!forMP && isNormalDamage) value = ApplyGuard(value, targ, targWork, ref hit, isMagical);
        Settle(ref hit, subjWork, value);
        return immune;
    }

    /// <summary>Neither element, power nor guard changes it.</summary>
    public void CalcFixedDamage(ProcUnitWork targWork, int dmgIdx, int amount)
    {
        Hit(targWork, dmgIdx).flags.SetFlag(LogFlag.Guarded, false);
        Hit(targWork, dmgIdx).body.SetTmpValue(amount);
        if (targWork.stat.UniqueID == targUnitId) AfterCalc(targWork, dmgIdx == MpDamageIndex);
        ref var hit = ref Hit(targWork, dmgIdx);
        Settle(ref hit, subjWork, hit.body.TmpValue);
    }

    public void ProcControlHeal(ProcUnitWork? subjWork, ProcUnitWork targWork, int healIdx, int value)
    {
        ref var hit = ref Hit(targWork, healIdx);
        var heal = value * (hit.flags.GetFlag(LogFlag.Critical) ? BattleConstants.HealCriticalRatio : 1);
        CheckHealPower(subjWork?.BattleUnit, ref heal, isOffence: true);
        CheckHealPower(targWork.BattleUnit, ref heal, isOffence: false);
        hit.body.SetTmpValue(ToIntDamage(heal));

        AfterCalc(targWork, forMP: false);
        hit = ref Hit(targWork, healIdx);
        hit.body.Delay = 0;
        hit.body.HitEffectId = 0;
        Settle(ref hit, subjWork, hit.body.TmpValue);
    }

    public void ProcControlMpHeal(ProcUnitWork? subjWork, ProcUnitWork targWork, ref float value)
    {
        CheckMpHealPower(subjWork?.BattleUnit, ref value, isOffence: true);
        CheckMpHealPower(targWork.BattleUnit, ref value, isOffence: false);
    }

    /// <summary>What the target's resistance leaves of the chance of a bad status.</summary>
    /// <param name="receiver">Who gets it, if not the target.</param>
    public float GetBadStatusResistRatio(BadStatusType type, ProcUnitWork? receiver = null)
    {
        if (receiver?.unit is null || receiver.unit.GetUniqueID() == targUnitId) receiver = GetUnitWork(targUnitId);
        if (receiver is not { unit: { } unit } targWork) return 1;
        var resist = targWork.stat.Status.ResistStat.GetValue(type);
        if (unit is BattleUnit target)
        {
            resist += ResistStep
                * target.GetBuff().CombineSingleIntFlagsWithFilter(BuffFlag.BadStatusResist, (int)type);
            ProcessUtils.RetrieveUnitPassiveIds(target, actionID);
        }
        else resist += unit.GetStatusParam().Status.ResistStat.GetValue(type);
        return resist >= UnitResistStatus.Max
            ? 0
            : MathF.Pow(2, Math.Max(resist, UnitResistStatus.Min) / -(float)ResistStep);
    }

    /// <summary>The bullet's hit on the target; an empty one when there is none.</summary>
    public ProcDamage GetBulletHit(bool heal) => BulletHit(heal) is [var hit] ? hit : default;

    public int GetProcDamage() => GetBulletHit(heal: false).body.TmpValue;
    public int GetOrgProcDamage() => GetBulletHit(heal: false).body.OrgTmpValue;
    public int GetLastDamage() => GetBulletHit(heal: false).body.Value;
    public int GetProcHeal() => GetBulletHit(heal: true).body.TmpValue;
    public int GetOrgProcHeal() => GetBulletHit(heal: true).body.OrgTmpValue;
    public int GetLastHeal() => GetBulletHit(heal: true).body.Value;

    public void SetProcDamage(int value)
    {
        foreach (ref var hit in BulletHit(heal: false)) hit.body.TmpValue = value;
    }

    public void SetProcHeal(int value)
    {
        foreach (ref var hit in BulletHit(heal: true)) hit.body.TmpValue = value;
    }

    /// <summary>The bullet's own processes and both sides' passives, before the numbers are read.</summary>
    public void BeforeCalc(BattleUnit? attacker, ProcUnitWork targWork, bool forMP)
    {
        if (!WakesPassives) return;
        RunAside(ProcTrigger.OnCalcAttack);
        if (!forMP)
            passiveEvaluator.Evaluate(attacker, ProcTrigger.OnCalcAttack, targWork.BattleUnit,
                ProcTrigger.OnCalcDamage);
    }

    /// <summary>The same once the amount is known; they may change it.</summary>
    void AfterCalc(ProcUnitWork targWork, bool forMP)
    {
        if (!WakesPassives) return;
        RunAside(ProcTrigger.AfterCalcAttack);
        if (!forMP)
            passiveEvaluator.Evaluate(
                BulletOwner, ProcTrigger.AfterCalcAttack, targWork.BattleUnit, ProcTrigger.AfterCalcDamage);
    }

    /// <summary>
    /// Runs the bullet's processes of a trigger in the middle of another, which then goes on as it was.
    /// </summary>
    void RunAside(ProcTrigger trigger)
    {
        if (bullet == null || procTrigger == trigger) return;
        var running = (currentProcess, procParam, procTrigger, procOpe, succeeded, numParams);
        Span<int> values = stackalloc int[MAX_PARAMS];
        parameters.CopyTo(values);
        ProcessUtils.DoBulletProcessWithTrigger(this, bullet, trigger);
        values.CopyTo(parameters);
        (currentProcess, procParam, procTrigger, procOpe, succeeded, numParams) = running;
    }

    static ref ProcDamage Hit(ProcUnitWork work, int index) =>
        ref index == MpDamageIndex ? ref work.mpDamage : ref work.Damages[index];

    /// <summary>One or none.</summary>
    Span<ProcDamage> BulletHit(bool heal)
    {
        var work = GetUnitWork(targUnitId);
        var index = (heal ? work?.GetBulletHealIndex() : work?.GetBulletDamageIndex()) ?? -1;
        return index < 0 ? [] : work!.Damages.Slice(index, 1);
    }

    /// <summary>Adds the amount to the hit, which counts from now on.</summary>
    public static void Settle(ref ProcDamage hit, ProcUnitWork? subjWork, int value)
    {
        if (subjWork?.unit != null) hit.body.subjId = subjWork.unit.GetUniqueID();
        hit.body.Value = (int)Math.Min((long)hit.body.Value + value, int.MaxValue);
        hit.body.available = true;
    }

    /// <summary>False when the target is immune.</summary>
    bool ApplyElement(ref float ratio, BattleUnit? subj, ProcUnitWork targWork, ref ProcDamage hit, int weaponIndex)
    {
        var element = 0;
        if (subj != null && subj.Status.Buff.FindFlag(BuffFlag.OverrideElement, out var opeIdx) is { } imbued)
            element = imbued.GetValues(opeIdx) is [var first, ..] ? first : 0;
        if (element == 0 && bullet != null) element = (int)bullet.GetSkillElement(weaponIndex);
        hit.flags.Element = (ElementType)element;

        var resist = ProcessUtils.CalcElement(hit.flags.Element, targWork.BattleUnit!, targWork.stat.FinalStatus,
            actionID);
        if (resist >= 1)
        {
            hit.flags.SetFlag(LogFlag.Resisted, true);
            return false;
        }
        ratio *= 1 - resist;
        if (MathF.Abs(resist) >= MarkedElement) hit.body.WeakType = resist < 0 ? ProcDmgHeal.Weak : ProcDmgHeal.Resists;
        return true;
    }

    /// <summary>A guard lessens the hit, unless the hit is more than its shield has left.</summary>
    int ApplyGuard(int value, BattleUnit targ, ProcUnitWork targWork, ref ProcDamage hit, bool isMagical)
    {
        hit.flags.SetFlag(LogFlag.NormalDamage, true);
        if (value <= 0 || !hit.flags.GetFlag(LogFlag.Guarded)) return value;
        hit.guardDamage += value;
        var shield = targ.Status.Guard.Now - targ.damageContext.gsDamageInFrame;
        if (shield >= 1 && shield <= hit.guardDamage)
        {
            hit.flags.SetFlag(LogFlag.Guarded, false);
            targWork.guardBroken = true;
            return value;
        }
        if (IsReal && isMagical) targ.Status.Guard.MagicalShare = hit.flags.guardRatio;
        else if (IsReal) targ.Status.Guard.PhysicalShare = hit.flags.guardRatio;
        return ToIntDamage(value * (1 - hit.flags.guardRatio));
    }
}
