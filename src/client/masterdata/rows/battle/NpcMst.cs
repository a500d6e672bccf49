namespace Tessary.Master;

[StructLayout(LayoutKind.Sequential, Pack = 4)]
public struct NpcMst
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

    public readonly string? NAMEValue(IAccessHelper helper) => helper.GetString(NAME);
    public readonly string? RESIST_ELEM_INFOValue(IAccessHelper helper) => helper.GetString(RESIST_ELEM_INFO);
    public readonly string? RESIST_STATUS_INFOValue(IAccessHelper helper) => helper.GetString(RESIST_STATUS_INFO);
    public readonly string? CHARACTER_SUB_INFOValue(IAccessHelper helper) => helper.GetString(CHARACTER_SUB_INFO);
    public readonly string? PRESET_SKILLValue(IAccessHelper helper) => helper.GetString(PRESET_SKILL);
    public readonly string? SKILL_INFOValue(IAccessHelper helper) => helper.GetString(SKILL_INFO);
    public readonly string? MAGIC_INFOValue(IAccessHelper helper) => helper.GetString(MAGIC_INFO);
    public readonly string? EQUIP_INFOValue(IAccessHelper helper) => helper.GetString(EQUIP_INFO);
    public readonly string? ARK_INFOValue(IAccessHelper helper) => helper.GetString(ARK_INFO);
    public readonly string? PASSIVE_SKILL_INFOValue(IAccessHelper helper) => helper.GetString(PASSIVE_SKILL_INFO);
    public readonly string? SKILL_SLOT_INFOValue(IAccessHelper helper) => helper.GetString(SKILL_SLOT_INFO);
}
