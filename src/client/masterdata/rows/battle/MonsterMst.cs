namespace Tessary.Master;

[Table]
public partial struct MonsterMst
{
    public int MONSTER_ID;
    public uint NAME;
    public int LV;
    public int HP;
    public int MP;
    public int SP;
    public int ATK;
    public int DEF;
    public int MATK;
    public int MDEF;
    public int VIT;
    public int CHARACTER_TYPE;
    public int MOVE_SPEED;
    public int MOVE_CURVE_TYPE;
    public int CRITICAL_RATE;
    public uint RESIST_ELEM_INFO; // resistance list
    public uint RESIST_STATUS_INFO; // resistance list
    public int SCALE_TYPE;
    public int SCALE;
    public int ATTACK_ROLE;
    public int ETHER_DROP_RESIST;
    public int FORCED_MOVE;
    public int BREAK_TIME;
    public int UNIT_EXP;
    public uint SUB_UNIT_BEHAVIOR; // three numbers joined by ":"; the third: 1 for an AI of its own
    public int REWARD_ZEL;
    public int REWARD_AP;
    public int REWARD_BLUE_SOUL;
    public int REWARD_RED_SOUL;
    public int MONSTER_DICT_ID;
    public int INHERIT_UNIT_DRESS_ID;
    public int AI_RESOURCE_ID;
    public int AI_ID;
    public uint SKILL_SLOT_INFO; // skill ids joined by ":"
    public uint PASSIVE_SKILL_INFO; // number lists joined by "-", each led by a passive skill id
    public uint crc32;
}
