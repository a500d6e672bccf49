namespace Tessary.Master;

/// <summary>A playable form of a unit; what the player owns are these.</summary>
[StructLayout(LayoutKind.Sequential, Pack = 4)]
public struct UnitDressMst
{
    public int UNIT_DRESS_ID;
    public uint NAME;
    public uint NAME_SHORT;
    public uint NAME_FULL;
    public uint DRESS_NAME; // shown beside the unit's name
    public int UNIT_ID;
    public int DISPORDER;
    public uint EQUIP_TYPE_INFO; // equipment type of each slot, joined by ","
    public uint ACCE_OPEN_INFO; // levels that open accessory slots 1 and 2, "lv:lv"
    public int GROWTH_ID;
    public uint PARAMETER_INFO; // "base-growth" of HP, MP, ATK, DEF, MATK, MDEF, joined by ","; growth in 1/10000
    public uint RESIST_ELEM_INFO; // resistance list
    public uint RESIST_STATUS_INFO; // resistance list
    public int ETHER_DROP_RESIST;
    public int FORCED_MOVE;
    public int CHARACTER_TYPE;
    public int VIT;
    public int MOVE_SPEED;
    public int MOVE_CURVE_TYPE;
    public int CRITICAL_RATE;
    public int SCALE;
    public uint PRESET_SKILL; // skill id of the normal attack
    public uint SKILL_SLOT_INFO; // skill ids joined by ":"
    public uint PERSONAL_SKILL; // passive skill ids joined by ":"
    public uint CHARACTER_INFO; // "index:character id" of each character, joined by "@"
    public uint CHARACTER_SUB_INFO; // the sub unit that fights beside it
    public uint LIBERATE_INFO; // item: the unit souls that free the unit
    public uint DUPLICATE_GET_ITEM;
    public int SKILL_COST;
    public int MAGIC_COST;
    public uint COST_UP_INFO; // item that raises the skill cost limit
    public uint CONQUER_QUEST_REWARD_INFO; // item
    public int LIST_DISP;
    public int ALWAYS_DISP;
    public int AI_RESOURCE_ID;
    public int ARCHIVE_INDEX;
    public uint SWITCH_INFO; // switch id
    public uint crc32;

    public readonly string? NAMEValue(IAccessHelper helper) => helper.GetString(NAME);
    public readonly string? NAME_SHORTValue(IAccessHelper helper) => helper.GetString(NAME_SHORT);
    public readonly string? NAME_FULLValue(IAccessHelper helper) => helper.GetString(NAME_FULL);
    public readonly string? DRESS_NAMEValue(IAccessHelper helper) => helper.GetString(DRESS_NAME);
    public readonly string? EQUIP_TYPE_INFOValue(IAccessHelper helper) => helper.GetString(EQUIP_TYPE_INFO);
    public readonly string? ACCE_OPEN_INFOValue(IAccessHelper helper) => helper.GetString(ACCE_OPEN_INFO);
    public readonly string? PARAMETER_INFOValue(IAccessHelper helper) => helper.GetString(PARAMETER_INFO);
    public readonly string? RESIST_ELEM_INFOValue(IAccessHelper helper) => helper.GetString(RESIST_ELEM_INFO);
    public readonly string? RESIST_STATUS_INFOValue(IAccessHelper helper) => helper.GetString(RESIST_STATUS_INFO);
    public readonly string? PRESET_SKILLValue(IAccessHelper helper) => helper.GetString(PRESET_SKILL);
    public readonly string? SKILL_SLOT_INFOValue(IAccessHelper helper) => helper.GetString(SKILL_SLOT_INFO);
    public readonly string? PERSONAL_SKILLValue(IAccessHelper helper) => helper.GetString(PERSONAL_SKILL);
    public readonly string? CHARACTER_INFOValue(IAccessHelper helper) => helper.GetString(CHARACTER_INFO);
    public readonly string? CHARACTER_SUB_INFOValue(IAccessHelper helper) => helper.GetString(CHARACTER_SUB_INFO);
    public readonly string? LIBERATE_INFOValue(IAccessHelper helper) => helper.GetString(LIBERATE_INFO);
    public readonly string? DUPLICATE_GET_ITEMValue(IAccessHelper helper) => helper.GetString(DUPLICATE_GET_ITEM);
    public readonly string? COST_UP_INFOValue(IAccessHelper helper) => helper.GetString(COST_UP_INFO);
    public readonly string? CONQUER_QUEST_REWARD_INFOValue(IAccessHelper helper) =>
        helper.GetString(CONQUER_QUEST_REWARD_INFO);
    public readonly string? SWITCH_INFOValue(IAccessHelper helper) => helper.GetString(SWITCH_INFO);
}
