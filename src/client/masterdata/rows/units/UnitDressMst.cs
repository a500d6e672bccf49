namespace Tessary.Master;

/// <summary>A playable form of a unit; what the player owns are these.</summary>
[Table]
public partial struct UnitDressMst
{
    [Key] public int UNIT_DRESS_ID;
    [Text] public uint NAME;
    [Text] public uint NAME_SHORT;
    [Text] public uint NAME_FULL;
    [Text] public uint DRESS_NAME; // shown beside the unit's name
    [Row<UnitMst>] public int UNIT_ID;
    [Number] public int DISPORDER;
    [Numbers(ApartBy = ','), OrNone] public uint EQUIP_TYPE_INFO; // equipment type of each slot
    [Numbers(2)] public uint ACCE_OPEN_INFO; // levels that open accessory slots 1 and 2, "lv:lv"
    [Row<GrowthMst>] public int GROWTH_ID;
    // "base-growth" of HP, MP, ATK, DEF, MATK, MDEF, joined by ","; growth in 1/10000
    [Numbers(2, ApartBy = '-', Lists = ',')] public uint PARAMETER_INFO;
    [Numbers(1, 6), OrNone] public uint RESIST_ELEM_INFO;
    [Numbers(1, 20), OrNone] public uint RESIST_STATUS_INFO;
    [Unused] public int ETHER_DROP_RESIST;
    [Number(0, 3)] public int FORCED_MOVE;
    [Row<CharacterTypeMst>] public int CHARACTER_TYPE;
    [Number] public int VIT;
    [Number] public int MOVE_SPEED;
    [Number] public int MOVE_CURVE_TYPE;
    [Number] public int CRITICAL_RATE;
    [Number] public int SCALE;
    [Row<SkillMst>] public uint PRESET_SKILL;
    [Rows<SkillMst>(':')] public uint SKILL_SLOT_INFO;
    [Rows<PassiveSkillMst>(':')] public uint PERSONAL_SKILL;
    [Rows<CharacterMst>('@', Place = 1)] public uint CHARACTER_INFO; // "index:character id" of each character
    [Rows<CharacterMst>(':')] public uint CHARACTER_SUB_INFO; // further bodies, which its timelines show
    [Item] public uint LIBERATE_INFO; // the unit souls that free the unit
    [Items] public uint DUPLICATE_GET_ITEM;
    [Number] public int SKILL_COST;
    [Number] public int MAGIC_COST;
    [Item] public uint COST_UP_INFO; // raises the skill cost limit
    [Item] public uint CONQUER_QUEST_REWARD_INFO;
    [YesNo] public int LIST_DISP;
    [YesNo] public int ALWAYS_DISP;
    [Row<ResourceMst>, OrNone] public int AI_RESOURCE_ID;
    [Unused] public int ARCHIVE_INDEX;
    [Row<SwitchMst>, OrNone] public uint SWITCH_INFO;
    public uint crc32;
}
