namespace Tessary.Master;

[Table]
public partial struct ItemEquipMst
{
    [Key] public int ITEM_EQUIP_ID;
    [Text] public uint NAME;
    [Text] public uint NAME_SHORT;
    [Number(1, 6)] public int RARE;
    [Choice<EquipType>] public int EQUIP_TYPE;
    [Number(0, 3)] public int SEX;
    [Choice<ElementType>] public int ELEM;
    [Numbers(6)] public uint PARAMETER_INFO; // HP, MP, ATK, DEF, MATK, MDEF
    [Numbers(6)] public uint RESIST_ELEM_INFO;
    [Numbers(6)] public uint RESIST_STATUS_INFO;
    [Rows<PassiveSkillMst>(':')] public uint PASSIVE_SKILL_INFO;
    [Row<UnitDressMst>, OrNone] public int UNIT_DRESS_ID;
    [Numbers(2), OrNone] public uint EXT_PARAM; // "1:n" ties the armour to the n-th character of a unit of several
    [Number] public int SERIAL_NUM;
    [Row<AssetbundleMst>, OrNone] public int ICON_AB_ID;
    [Row<SwitchMst>, OrNone] public int SWITCH_ID;
    public uint crc32;
}
