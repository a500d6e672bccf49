namespace Tessary.Master;

/// <summary>A playable form of a unit; what the player owns are these.</summary>
[Table]
public partial struct UnitDressMst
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
}
