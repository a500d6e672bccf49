/*
 * Changes an amount of damage or healing by what the flags of both sides, and the bullet's
 * killers, make of it. CalcDamage sends its ratio through CalcKiller, then CheckDamagePower for
 * each side, then CheckReductionDamage; heals go through the heal powers of giver and receiver.
 * Most of these methods alter the amount in place and note the passives behind the flags under
 * actionID. A flag search leaves its finds in shared storage, so they must be used up before the
 * next search.
 */
using Tessary.Battle.Bullet;
using Tessary.Battle.Log;
using static Tessary.Battle.Bullet.BulletController;
using static Tessary.Battle.Common.ProcessUtils;

namespace Tessary.Battle.Common;

// What the buffs of both sides make of an amount.
public sealed partial class ProcessWork
{
    /// <summary>
    /// Bounds the stack buffer in CalcKiller; types of the target beyond this many are ignored.
    /// </summary>
    const int MaxCharTypes = 32;
    // The second value of a killer flag.
    const int KillerOn = 0, KillerOff = 1;

    /// <summary>A hit on a kind of being that the attacker is made against hurts more.</summary>
    public void CalcKiller(ref float ratio, BattleUnit? subjUnit, BattleUnit targUnit, ref ProcDamage damage)
    {
        // A target without types can't be hit by a killer, and the ratio stays as it is.
        if (targUnit.Status.CharTypes is not [_, ..] charTypes) return;
        Span<int> killers = stackalloc int[Math.Min(charTypes.Count, MaxCharTypes)];
        for (var i = 0; i < killers.Length; i++) killers[i] = (int)charTypes[i];

        ReadOnlySpan<KillerInfo> added = bullet != null ? bullet.AddedKiller.AsSpan(0, bullet.NumKillers) : [];
        // Protection is struck out before any killer is tried, and 0 marks a struck type. With
        // types 3 and 7, a flag of (3, KillerOff) leaves 0 and 7: a killer of 3 then finds
        // nothing, one of 7 still does.
        CheckKillerOff(targUnit, BuffFlag.DefKiller, killers);
        foreach (var killer in added)
            if (killer.mode == KillerOff && killers.IndexOf(killer.type) is >= 0 and var place) killers[place] = 0;
        // This has to be the last search before KillsByBuffs, which reads the same finds again by
        // index.
        var numFlags = CheckKillerOff(subjUnit, BuffFlag.OfcKiller, killers);
        if (!KillsByBullet(subjUnit, added, killers) && !KillsByBuffs(subjUnit, numFlags, killers)) return;

        damage.flags.SetFlag(LogFlag.Weak, true);
        var power = CheckKillerPower(subjUnit, isOffence: true) + CheckKillerPower(targUnit, isOffence: false);
        // Both sides' powers are added first: 0.5 from the attacker and -0.2 from the target give
        // 1.3 times the killer ratio. A sum of -1 or less gives 0.
        ratio *= BattleConstants.KillerDamageRatio * MathF.Max(power + 1, 0);
    }

    public float CheckKillerPower(BattleUnit? unit, bool isOffence) =>
        SumOf(unit, isOffence ? BuffFlag.OfcKillerPower : BuffFlag.DefKillerPower, actionID) * IntToPercent;

    public void CheckDamagePower(BattleUnit? unit, ref float damage, bool isOffence)
    {
        // Groups multiply rather than add: 0.5 and 0.2 give 1.5 * 1.2 = 1.8. Each factor stops at
        // 0, so two negative ones can't make a positive.
        foreach (var power in GroupsOf(unit, isOffence ? BuffFlag.OfcDmgPower : BuffFlag.DefDmgPower))
            damage *= MathF.Max(1 + power.Int * IntToPercent, 0);
    }

    /// <summary>True when the target takes no damage at all.</summary>
    public bool CheckReductionDamage(BattleUnit targUnit, ref float damage, bool magDmg)
    {
        // The answer matters as well as the 0: CalcDamage lifts other results to at least 1, and
        // only true lets the hit stay at 0.
        if (targUnit.Status.Buff.FindFlag(BuffFlag.InvalidDmg, out _) is { } ward)
        {
            AddUnitPassiveId(targUnit, ward, actionID);
            damage = 0;
            return true;
        }
        // Each group takes its share of what the last one left: 0.5 and 0.2 leave 0.5 * 0.8 = 0.4.
        foreach (var reduction in GroupsOf(targUnit, magDmg ? BuffFlag.ReductionMagDmg : BuffFlag.ReductionPhysDmg))
            damage *= 1 - reduction.Int * IntToPercent;
        return false;
    }

    public static void CheckVitDamagePower(BattleUnit? unit, ref float damage, bool isOffence, int actionID)
    {
        var power = AddMulOf(unit, isOffence ? BuffFlag.OfcVitDmgPower : BuffFlag.DefVitDmgPower, actionID);
        // The order counts: 100 with add 20, mul worth 0.5 and postAdd 5 gives 120 * 1.5 + 5 =
        // 185.
        damage = (damage + power.add) * (1 + power.mul * IntToPercent) + power.postAdd;
    }

    /// <summary>
    /// Unlike damage power, the flags of one side are summed before multiplying: 0.5 and 0.2 give
    /// 1.7.
    /// </summary>
    public void CheckHealPower(BattleUnit? unit, ref float heal, bool isOffence) =>
        heal *= 1 + SumOf(unit, isOffence ? BuffFlag.OfcHpHealPower : BuffFlag.DefHpHealPower, actionID) * IntToPercent;

    public void CheckMpHealPower(BattleUnit? unit, ref float heal, bool isOffence) =>
        heal *= 1 + SumOf(unit, isOffence ? BuffFlag.OfcMpHealPower : BuffFlag.DefMpHealPower, actionID) * IntToPercent;

    /// <summary>
    /// Returns the sums unapplied, with mul not yet scaled by IntToPercent.
    /// </summary>
    public static BuffAddMul CheckEtherPower(BattleUnit? unit, int actionID) =>
        AddMulOf(unit, BuffFlag.EtherRecovPower, actionID);

    /// <summary>One value for each group of the unit's flags, until the next search.</summary>
    ReadOnlySpan<BuffOption> GroupsOf(BattleUnit? unit, BuffFlag flag)
    {
        if (unit == null) return [];
        var buffs = unit.GetBuff();
        var count = buffs.CombineBuffs(buffs.FindAllFlags(flag), 0);
        RetrieveUnitPassiveIds(unit, actionID);
        // A view of a static buffer, not a copy: a caller must not search flags while it loops
        // over it.
        return UnitBuffBase.BuffOptions.AsSpan(0, count);
    }

    /// <summary>Strikes out the types that the unit's flags protect; answers how many flags it found.</summary>
    static int CheckKillerOff(BattleUnit? unit, BuffFlag flag, Span<int> killers)
    {
        if (unit == null) return 0;
        var count = unit.GetBuff().FindAllFlags(flag);
        for (var i = 0; i < count; i++)
            if (FoundFlag(unit, i).Values is [var type, KillerOff, ..]) killers.Replace(type, 0);
        // Counts the KillerOn flags too, since KillsByBuffs walks the whole list.
        return count;
    }

    bool KillsByBullet(BattleUnit? subj, ReadOnlySpan<KillerInfo> added, ReadOnlySpan<int> killers)
    {
        // The skill's own killer comes first and notes no passive; of the added ones, the first
        // that fits is noted and ends the search.
        if (bullet != null && Kills(bullet.SkillMst?.KillerValue ?? 0, killers)) return true;
        foreach (var killer in added)
        {
            if (killer.mode != KillerOn || !Kills(killer.type, killers)) continue;
            AddUnitPassiveId(subj, killer.passiveID, actionID, killer.timelineID, killer.segment);
            return true;
        }
        return false;
    }

    bool KillsByBuffs(BattleUnit? subj, int numFlags, ReadOnlySpan<int> killers)
    {
        var kills = false;
        for (var i = 0; i < numFlags; i++)
        {
            // subj can't be null here, because a missing unit gives numFlags 0. The loop goes on
            // after a match so that each fitting flag's passive is noted.
            var (killer, _, values) = FoundFlag(subj!, i);
            if (values is not [var type, KillerOn, ..] || !Kills(type, killers)) continue;
            AddUnitPassiveId(subj, killer, actionID);
            kills = true;
        }
        return kills;
    }

    /// <summary>
    /// Type 0 must be refused, or it would match the struck places.
    /// </summary>
    static bool Kills(int type, ReadOnlySpan<int> killers) => type != 0 && killers.Contains(type);
}
