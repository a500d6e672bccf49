namespace Tessary.Util;

public static partial class UnitUtil
{
    public const int MaximumLimitbreakLv = 5;
    public const int MaximumAwakeLv = 5;

    const int StatusNumbers = 6;

    /// <summary>An outfit's own status at a level: all 0 where its growth table ends.</summary>
    public static int[] GetUnitBasicStatus(int unitDressId, int unitDressLv)
    {
        var status = new int[StatusNumbers];
        var dress = MasterUtil.GetUnitDressMst(unitDressId);
        var growth = MasterUtil.GetGrowthMst(dress.GROWTH_ID).GROWTH_RATEValue();
        var rates = growth?.Split(UtilityConst.Connma) ?? [];
        if (unitDressLv < 1 || unitDressLv > rates.Length
            || !int.TryParse(rates[unitDressLv - 1], CultureInfo.InvariantCulture, out var rate))
            return status;

        var entries = dress.PARAMETER_INFOValue()?.Split(UtilityConst.Connma) ?? [];
        for (var i = 0; i < Math.Min(entries.Length, StatusNumbers); i++)
            status[i] = Grow(entries[i], rate);
        return status;
    }

    /// <summary>What all awakenings up to a level add.</summary>
    public static int[] GetUnitAwakenStatus(int unitDressId, int awakeLv)
    {
        var status = new int[StatusNumbers];
        for (var lv = 1; lv <= awakeLv; lv++)
        {
            var row = MasterUtil.GetUnitDressAwakeMst(unitDressId, lv);
            ReadOnlySpan<int> bonus = [row.HP, row.MP, row.ATK, row.DEF, row.MATK, row.MDEF];
            for (var i = 0; i < StatusNumbers; i++)
                status[i] += bonus[i];
        }
        return status;
    }

    /// <summary>The highest level that the limit breaks open to the player allow.</summary>
    public static int GetMaxLimitbreakLv(int unitDressId)
    {
        if (unitDressId == 0) return 0;
        var highest = 1;
        for (var lv = 1; lv <= MaximumLimitbreakLv; lv++)
        {
            var row = MasterUtil.GetUnitDressLimitbreakMst(unitDressId, lv);
            if (row.NEXT_LV < 1 || !DataManager.Instance.IsSwitch(row.SWITCH_NEEDValue(), true)) break;
            highest = row.NEXT_LV;
        }
        return highest;
    }

    public static int GetMaxAwakeLv(int unitDressId) => unitDressId == 0 ? 0 : MaximumAwakeLv;

    /// <summary>The level at which an outfit has grown out; 0 when its limit breaks have no end.</summary>
    public static int GetMaximumLv(int unitDressId)
    {
        for (var lv = 1; unitDressId != 0 && lv <= MaximumLimitbreakLv; lv++)
        {
            var row = MasterUtil.GetUnitDressLimitbreakMst(unitDressId, lv);
            if (row.NEXT_LV == 0) return row.MAX_LV;
        }
        return 0;
    }

    /// <summary>The highest level that the outfit's present limit break allows.</summary>
    public static int GetUnitDressMaxLevel(UnitDressInfo info) =>
        MasterUtil.GetUnitDressLimitbreakMst(info.UnitDressID, info.LimitbreakLv).MAX_LV;

    /// <summary>The experience from each level to the next.</summary>
    public static int[] GetUnitExpMap(int dressId)
    {
        var growth = MasterUtil.GetGrowthMst(MasterUtil.GetUnitDressMst(dressId).GROWTH_ID);
        return CommonUtil.SplitSwitchString(growth.EXP_MAPValue()) ?? [];
    }

    /// <summary>How much the player's outfit can carry; false when it isn't the player's.</summary>
    public static bool GetUnitBasicSkillCostCaps(int unitDressId, out int magicCost, out int skillCost)
    {
        magicCost = skillCost = 0;
        if (!DataManager.Instance.UserUnit.PublicInfo.UnitDressInfoList.TryGetValue(unitDressId, out var info))
            return false;
        var dress = MasterUtil.GetUnitDressMst(unitDressId);
        magicCost = dress.MAGIC_COST + info.CostGrowthMagic;
        skillCost = dress.SKILL_COST + info.CostGrowthSkill;
        return true;
    }

    /// <param name="entry">
    /// As in "100-15000": the value at the start, and what each step of growth adds in 1/10000.
    /// </param>
    static int Grow(string entry, int rate)
    {
        // Both numbers may be negative.
        var hyphen = entry.IndexOf(UtilityConst.Hyphen, Math.Min(1, entry.Length));
        if (hyphen < 0) return 0;
        _ = int.TryParse(entry.AsSpan(0, hyphen), CultureInfo.InvariantCulture, out var start);
        _ = int.TryParse(entry.AsSpan(hyphen + 1), CultureInfo.InvariantCulture, out var growth);
        return (int)(MathF.Round(growth / 10000f * rate) + start);
    }

    static void Add(ref StatusParam status, ReadOnlySpan<int> numbers)
    {
        status.Hp += numbers[0];
        status.Mp += numbers[1];
        status.Atk += numbers[2];
        status.Def += numbers[3];
        status.Matk += numbers[4];
        status.Mdef += numbers[5];
    }
}
