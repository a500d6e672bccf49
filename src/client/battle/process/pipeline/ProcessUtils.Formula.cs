namespace Tessary.Battle.Common;

// The plain arithmetic of a hit.
public static partial class ProcessUtils
{
    /// <summary>Damage and heals scatter from this share up to the whole.</summary>
    public const float LeastSpread = 0.9f;

    const float DefenceBase = 0.9f;
    const float DefenceWeight = 10;
    const float DefenceWeightOnCritical = 6;
    const float DeepestWeakness = -9.99f;
    const int LeastSkillCost = 1000;

    public static int CalcDamage(float atk, float def, bool critical, float ratio) =>
        CalcDamage(atk, def, critical, ratio, BattleUtils.RandomRange(LeastSpread, 1));

    /// <summary>A defence as high as the attack leaves 35 % of it; on a critical hit 53 %.</summary>
    public static int CalcDamage(float atk, float def, bool critical, float ratio, float spread)
    {
        var weight = critical ? DefenceWeightOnCritical : DefenceWeight;
        var curve = atk > 0 ? atk * MathF.Pow(DefenceBase, def / atk * weight) : 0;
        return (int)(curve * ratio * spread);
    }

    /// <param name="ratio">In percent.</param>
    public static bool CalcCritical(int ratio) => ratio >= 1 && BattleUtils.RandomRange(0, 100) <= ratio;

    /// <summary>Always draws, so that changing a chance doesn't shift the rolls after it.</summary>
    public static bool CalcSuccess(float probability) => BattleUtils.RandomValue() <= probability && probability > 0;

    /// <summary>The share that the target's resistance takes away: 1 is immune, below 0 a weakness.</summary>
    public static float CalcElement(ElementType elem, BattleUnit target, in StatusParam targFinal, int actionID)
    {
        var byBuffs = target.GetBuff().CombineSingleIntFlagsWithFilter(BuffFlag.ElemResist, (int)elem);
        RetrieveUnitPassiveIds(target, actionID);
        return Math.Clamp((targFinal.ResistElem.GetValue(elem) + byBuffs) / 100f, DeepestWeakness, 1);
    }

    public static int ClampForHP(int value, bool noClampLow = false) =>
        Math.Max(Math.Min(value, BattleConstants.DamageLimit), noClampLow ? 0 : 1);

    public static int ClampForMP(int value) => Math.Clamp(value, 1, BattleConstants.MpDamageLimit);

    public static int CalcSkillCost(int cost) => cost < 1 ? cost : Math.Max(cost, LeastSkillCost);

    /// <summary>Who guards slides back and stays on the ground.</summary>
    public static void CalcGuardedKB(ref Vector2 kb) => kb = new(kb.X * 2, 0);

    /// <summary>An entry that the last search of the unit's flags has found.</summary>
    internal static (Buff Buff, int OpeIdx, int[] Values) FoundFlag(BattleUnit unit, int index)
    {
        var found = UnitBuffBase.Indices[index];
        var buff = unit.GetBuff().GetBuffByIndex(found.buffIdx, UnitBuffBase.BattleBank)!;
        return (buff, found.opeIdx, buff.GetValues(found.opeIdx) ?? []);
    }

    /// <summary>The sum of the unit's flags of one kind; their passives are noted.</summary>
    internal static int SumOf(BattleUnit? unit, BuffFlag flag, int actionID)
    {
        if (unit == null) return 0;
        var sum = unit.GetBuff().CombineSingleIntFlags(flag);
        RetrieveUnitPassiveIds(unit, actionID);
        return sum;
    }

    /// <summary>The same for flags that add and multiply.</summary>
    internal static BuffAddMul AddMulOf(BattleUnit? unit, BuffFlag flag, int actionID)
    {
        if (unit == null) return default;
        var sum = unit.GetBuff().CombineAddMulFlags(flag, 0);
        RetrieveUnitPassiveIds(unit, actionID);
        return sum;
    }
}
