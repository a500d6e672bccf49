namespace Tessary.Master;

[Table]
public partial struct BattleGroupMst
{
    public ulong COMPOSITE_KEY;
    public int BATTLE_GROUP_ID;
    public int MONSTER_INDEX;
    public int ENEMY_TYPE;
    public int ENTRY_PATTERN;
    public int CAMERA_ZOOM_RATE;
    public int UNIT_SKILL_CAMERA;
    public int DEAD_PATTERN;
    public int FORBIDDEN_HP_DISP;
    public int DISP_AURA;
    public int MONSTER_ID;
    public int SUPER_ARMOR_VAL;
    public int ITEM_DROP_RATE;
    public uint NORMAL_ITEM_DROP_INFO;
    public uint RARE_ITEM_DROP_INFO;
    public int UNIT_SOUL_DROP_RATE;
    public uint UNIT_SOUL_DROP_INFO;
    public uint crc32;
}
