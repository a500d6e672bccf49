/*
 * Overwrites the battle's static tuning values with what the master tables hold. LoadDefineMst
 * reads the single values itself and leaves water and arena to LoadWater and LoadArena; text
 * becomes a number through TryParse, or a list through Numbers. Lists are parsed into one shared
 * buffer, so each must be used up before the next is read. ContinueCost, the water items and
 * CanCaptureSpirit are set anew on each load.
 */
using Tessary.Master;

namespace Tessary.Battle.Constants;

public static partial class BattleConstants
{
    /// <summary>
    /// Takes what the define tables say. A key that is missing or no number leaves its value as it is.
    /// </summary>
    public static void LoadDefineMst()
    {
        var table = MasterUtil.GetBattleDefineMstAccessor();
        GetBattleDefineValue(ref DamageLimit, "BATTLE_DEFINE_DAMAGE_LIMIT", table);
        GetBattleDefineValue(ref ComboFrames, "BATTLE_DEFINE_COMBO_FRAME", table);
        GetBattleDefineValue(ref GuardFrames, "BATTLE_DEFINE_GUARD_FRAMES", table);
        GetBattleDefineRatio(ref GuardShieldRatio, "BATTLE_DEFINE_GUARD_SHIELD_RATIO", table);
        GetBattleDefineRatio(ref KillerDamageRatio, "BATTLE_DEFINE_KILLER_DAMAGE_RATIO", table);
        GetBattleDefineRatio(ref HealCriticalRatio, "BATTLE_DEFINE_HIEAL_CRITICAL_RATIO", table);
        GetBattleDefineRatio(ref DefRatioInBreak, "BATTLE_DEFINE_RATIO_IN_BREAK", table);
        GetBattleDefineValue(ref PoisonDotInterval, "BATTLE_DEFINE_POISON_DOT_INTERVAL", table);
        GetBattleDefineValue(ref PoisonDamageRatio, "BATTLE_DEFINE_POISON_DAMAGE_RATIO", table);
        GetBattleDefineValue(ref DeadlyPoisonDotInterval, "BATTLE_DEFINE_DEADLY_POISON_DOT_INTERVAL", table);
        GetBattleDefineValue(ref DeadlyPoisonDamageRatio, "BATTLE_DEFINE_DEADLY_POISON_DAMAGE_RATIO", table);
        GetBattleDefineValue(ref RageAtkEditRatio, "BATTLE_DEFINE_RAGE_ATK_EDIT_RATIO", table);
        GetBattleDefineValue(ref RageDefEditRatio, "BATTLE_DEFINE_RAGE_DEF_EDIT_RATIO", table);
        GetBattleDefineValue(ref PlayerBreakTime, "BATTLE_DEFINE_PLAYER_BREAK_TIME", table);
        GetBattleDefineValue(ref RestrictedForcedGravity, "BATTLE_DEFINE_RESTRICTED_FORCED_GRAVITY", table);
        GetBattleDefineValue(ref NormalForcedGravity, "BATTLE_DEFINE_NORMAL_FORCED_GRAVITY", table);
        GetBattleDefineValue(ref HitEffectLimit, "BATTLE_DEFINE_HIT_EFF_LIMIT", table);

        // Only a list of exactly three numbers counts: 1, 2, 30 gives 30. Any other length resets
        // the cost to 0 instead of keeping the old one.
        ContinueCost = Numbers("BATTLE_DEFINE_CONTINUE_COST", table) is [_, _, var cost] ? cost : 0;
        if (Numbers("BATTLE_DEFINE_SUMMON_GAUGE_INFO", table) is [var time, var value, var byDamage, ..])
        {
            SummonPointRecoveryTime = time;
            SummonPointRecoveryValue = value;
            SummonPointByDamage = byDamage;
        }

        var lineFrames = 0;
        GetBattleDefineValue(ref lineFrames, "BATTLE_DEFINE_PASSIVE_LINE_DURATION", table);
        // Frames at 60 per second: 90 gives 1.5. The float divisor keeps the fraction, and 0
        // leaves the duration as it was.
        if (lineFrames != 0) PassiveLineDuration = lineFrames / 60f;

        LoadWater(table);
        LoadArena(table);
        CanCaptureSpirit = HoldsSpiritItem() ? 1 : 0;
    }

    public static void GetBattleDefineValue(ref int value, string key, Accessor<BattleDefineMst> accessor)
    {
        // TryParse sets its out number to 0 when it fails, so it must not write to value directly.
        if (TryParse(MasterUtil.GetBattleDefineMstValue(key, accessor), out var number)) value = number;
    }

    /// <summary>
    /// Turns ten-thousandths into a factor: 15000 gives 1.5. PoisonDamageRatio and the Rage ratios
    /// go through GetBattleDefineValue instead and stay whole table numbers.
    /// </summary>
    public static void GetBattleDefineRatio(ref float value, string key, Accessor<BattleDefineMst> accessor)
    {
        if (TryParse(MasterUtil.GetBattleDefineMstValue(key, accessor), out var number))
            value = number * ProcessWork.IntToPercent;
    }

    public static void GetDefineValue(ref int value, string key)
    {
        if (TryParse(MasterUtil.GetDefineMstValue(key), out var number)) value = number;
    }

    static void LoadWater(Accessor<BattleDefineMst> table)
    {
        GetBattleDefineValue(ref TerrainWaterLimitTime, "BATTLE_DEFINE_TERRAIN_WATER_LIMIT_TIME", table);
        string[] keys = ["BATTLE_DEFINE_TERRAIN_WATER_EFFECT_ITEM", "BATTLE_DEFINE_TERRAIN_WATER_HARD_EFFECT_ITEM"];
        List<TerrainItemInfo> items = [];
        foreach (var key in keys)
            if (Numbers(key, table) is [var type, var id, var param, ..]) items.Add(new((CmnItemType)type, id, param));
        // A list with fewer than three numbers has been left out, so an item's index does not tell
        // which key it came from. With no valid list the result is empty.
        terrainEffItemInfos = [.. items];
    }

    static void LoadArena(Accessor<BattleDefineMst> table)
    {
        GetBattleDefineValue(ref ArenaBgID, "BATTLE_DEFINE_ARENA_BG_ID", table);
        GetBattleDefineValue(ref ArenaBgmID, "BATTLE_DEFINE_ARENA_BGM_ID", table);
        GetBattleDefineValue(ref ArenaLimitTime, "BATTLE_DEFINE_ARENA_LIMIT_TIME", table);

        // Each number is optional by its place: a single one sets ArenaInitialMp and leaves
        // ArenaInitialMpPct. Both have to be read before gauge, whose parsing reuses the buffer
        // that initial points into.
        var initial = Numbers("BATTLE_DEFINE_ARENA_INITIAL_MP", table);
        if (initial.Length > 0) ArenaInitialMp = initial[0];
        if (initial.Length > 1) ArenaInitialMpPct = initial[1];

        var gauge = Numbers("BATTLE_DEFINE_ARENA_MP_GAUGE_INFO", table);
        if (gauge.Length > 0) ArenaMpRecoverFrame = gauge[0];
        if (gauge.Length > 1) ArenaMpRecoverValue = gauge[1];
        if (gauge.Length > 2) ArenaMpRecoverValuePct = gauge[2];
    }

    static bool HoldsSpiritItem()
    {
        // Stays 0 when the define is missing, and the first test then gives false before any item
        // is looked up.
        var id = 0;
        GetDefineValue(ref id, "DEFINE_ENCOUNT_SPIRIT_INFO");
        return id >= 1 && MasterUtil.TryGetItemImportantMst(out var item, id) && MasterUtil.GetSwitch(item.SWITCH_ID);
    }

    /// <summary>
    /// The view is cut to the parsed count, so leftovers of a longer list stay out.
    /// </summary>
    static ReadOnlySpan<int> Numbers(string key, Accessor<BattleDefineMst> table) =>
        BattleUtils.TmpValues.AsSpan(0, BattleUtils.ParseIntArray(MasterUtil.GetBattleDefineMstValue(key, table)));

    /// <summary>
    /// Null, text such as 1.5 and numbers beyond the range of int give false; the invariant culture
    /// keeps the device's language out of the result.
    /// </summary>
    static bool TryParse(string? text, out int number) => int.TryParse(text, CultureInfo.InvariantCulture, out number);
}
