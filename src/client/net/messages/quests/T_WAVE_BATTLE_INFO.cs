/*
 * Reads the monsters of a quest's battle waves, with their phase, formation, behaviour and
 * treasures, and hands the rows to BattleDataInfo. Three columns pack a treasure into one text.
 * Treasure ties these to ParseDropItemInfo for reading and WriteTreasure for writing, so a change
 * of the format has to be made in both.
 */
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

[Wire("wEeA3Clz")]
public sealed class T_WAVE_BATTLE_INFO()
    : RecordTable<T_WAVE_BATTLE_INFO, WaveBattleInfo>(
    Column(P_PHASE_NO, (ref r) => ref r.PhaseNo),
    Column(P_PHASE_TYPE, (ref r) => ref r.PhaseType),
    Column(P_ADVENTURE_ID, (ref r) => ref r.AdventureID),
    Column(P_BATTLE_GROUP_ID, (ref r) => ref r.BattleGroupID),
    Column(P_BATTLE_FORMATION_RESOURCE_ID, (ref r) => ref r.BattleFormationID),
    Column(P_MONSTER_INDEX, (ref r) => ref r.MonsterIndex),
    Column(P_MONSTER_ID, (ref r) => ref r.MonsterID),
    Column(P_ENEMY_TYPE, (ref r) => ref r.EnemyType),
    Column(P_ENTRY_PATTERN, (ref r) => ref r.EntryPattern),
    Column(P_CAMERA_ZOOM_RATE, (ref r) => ref r.CameraZoomRate),
    Column(P_UNIT_SKILL_CAMERA, (ref r) => ref r.UseUnitSkillCamera),
    Column(P_DEAD_PATTERN, (ref r) => ref r.DeadPattern),
    Column(P_SUPER_ARMOR_VAL, (ref r) => ref r.SuperArmor),
    Column(P_FORCED_MOVE, (ref r) => ref r.ForcedMove),
    Treasure(P_DROP_TREASURE_INFO, (ref r) => ref r.DropTreasureInfo),
    Treasure(P_STEAL_TREASURE_INFO, (ref r) => ref r.StealTreasureInfo),
    Column(P_ENCOUNT_SPILIT_TYPE, (ref r) => ref r.EncountSpilitType),
    Column(P_FORBIDDEN_HP_DISP, (ref r) => ref r.ForbiddenHpDisp),
    Treasure(P_DROP_UNIT_SOUL_INFO, (ref r) => ref r.UnitSoulInfo),
    Column(P_DISP_AURA, (ref r) => ref r.DispAura))
{
    /// <summary>
    /// Gives Column a parser and a writer of its own, since a DropTreasureInfo spans several
    /// numbers in one text.
    /// </summary>
    static WireColumn<WaveBattleInfo> Treasure(string code, RowField<WaveBattleInfo, DropTreasureInfo> field) =>
        Column(code, field, WaveBattleInfoResponse.ParseDropItemInfo, WriteTreasure);

    /// <summary>
    /// Item type 0 means no treasure and becomes an empty text, which ParseDropItemInfo reads back
    /// as a new DropTreasureInfo. Otherwise the rarity is written even when it is 0: type 2, id 15,
    /// amount 3 gives 2:15:3:0.
    /// </summary>
    static string WriteTreasure(DropTreasureInfo treasure) =>
        treasure.ItemType == 0 ? "" : $"{treasure.ItemType}:{treasure.ItemID}:{treasure.Amount}:{treasure.Rarity}";
}

public sealed class WaveBattleInfoResponse : RowsResponse<T_WAVE_BATTLE_INFO, WaveBattleInfo>
{
    public override void Receive()
    {
        foreach (var row in Rows)
            DataManager.Instance.BattleDataInfo.SetWaveBattleInfo(row);
    }

    /// <summary>Type, id, amount and, if need be, rarity; an empty text stands for no treasure.</summary>
    public static DropTreasureInfo ParseDropItemInfo(string text)
    {
        var treasure = new DropTreasureInfo();
        // Has to return before the split, which would make one part of an empty text and so end in
        // the exception below.
        if (text.Length == 0) return treasure;
        var parts = text.Split(UtilityConst.Colon);
        // The text 2:15 has too few parts and throws; 2:15:3 is taken with rarity 0, and 2:15:3:4
        // with rarity 4. Parts after the fourth are ignored.
        if (parts.Length < 3) throw new WireFormatException("not a treasure");
        treasure.Set(Number(0), Number(1), Number(2), parts.Length > 3 ? Number(3) : 0);
        return treasure;

        // The invariant culture keeps the device's language settings out of it. A part that is no
        // number, or too large for an int, throws from int.Parse.
        int Number(int i) => int.Parse(parts[i], CultureInfo.InvariantCulture);
    }
}
