namespace Tessary.Master;

[Table]
public partial struct NpcMst
{
    public int NPC_ID;
    public uint NAME;
    public int LV;
    public int HP;
    public int MP;
    public int ATK;
    public int DEF;
    public int MATK;
    public int MDEF;
    public uint RESIST_ELEM_INFO; // resistance list
    public uint RESIST_STATUS_INFO; // resistance list
    public int ETHER_DROP_REGIST;
    public int FORCED_MOVE;
    public int SEX;
    public int CHARACTER_TYPE;
    public int VIT;
    public int MOVE_SPEED;
    public int CRITICAL_RATE;
    public int SCALE;
    public int UNIT_DRESS_ID;
    public int CHARACTER_ID;
    public uint CHARACTER_SUB_INFO; // as in UnitDressMst
    public int AI_RESOURCE_ID;
    public uint PRESET_SKILL; // skill id of the normal attack
    public uint SKILL_INFO; // "skill id:level:skill id:level"
    public uint MAGIC_INFO; // skill ids joined by ","
    public uint EQUIP_INFO; // equipment id of each slot, joined by ":"; 0 leaves a slot empty
    public uint ARK_INFO; // "ark id:level"
    public uint PASSIVE_SKILL_INFO; // passive skill ids joined by ","
    public uint SKILL_SLOT_INFO; // skill ids joined by ","
    public uint crc32;
}
