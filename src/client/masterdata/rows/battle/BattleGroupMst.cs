/*
 * Puts a monster into a battle, with its way of entering and dying and what it drops. A group
 * spans several rows, told apart by MONSTER_INDEX.
 */
namespace Tessary.Master;

[Table]
public partial struct BattleGroupMst
{
    public ulong COMPOSITE_KEY;
    [Key] public int BATTLE_GROUP_ID;
    [Key] public int MONSTER_INDEX;
    [Number(1, 2)] public int ENEMY_TYPE;
    [Number] public int ENTRY_PATTERN;
    [Number] public int CAMERA_ZOOM_RATE;
    [YesNo] public int UNIT_SKILL_CAMERA;
    [Number] public int DEAD_PATTERN;
    [YesNo] public int FORBIDDEN_HP_DISP;
    [YesNo] public int DISP_AURA;
    [Row<MonsterMst>] public int MONSTER_ID;
    [Number] public int SUPER_ARMOR_VAL;
    /// <summary>
    /// Runs up to 10000, so it is not a percentage as EffectMst.SCALE is; UNIT_SOUL_DROP_RATE has
    /// the same range.
    /// </summary>
    [Number(0, 10000)] public int ITEM_DROP_RATE;
    [Items] public uint NORMAL_ITEM_DROP_INFO;
    [Items] public uint RARE_ITEM_DROP_INFO;
    [Number(0, 10000)] public int UNIT_SOUL_DROP_RATE;
    [Items] public uint UNIT_SOUL_DROP_INFO;
    public uint crc32;
}
