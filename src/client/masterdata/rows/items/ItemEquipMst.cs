namespace Tessary.Master;

[Table]
public partial struct ItemEquipMst
{
    public int ITEM_EQUIP_ID;
    public uint NAME;
    public uint NAME_SHORT;
    public int RARE;
    public int EQUIP_TYPE;
    public int SEX;
    public int ELEM;
    public uint PARAMETER_INFO; // number list of HP, MP, ATK, DEF, MATK, MDEF
    public uint RESIST_ELEM_INFO; // resistance list
    public uint RESIST_STATUS_INFO; // resistance list
    public uint PASSIVE_SKILL_INFO; // passive skill id
    public int UNIT_DRESS_ID;
    public uint EXT_PARAM; // "1:n" ties the armour to the n-th character of a unit of several
    public int SERIAL_NUM;
    public int ICON_AB_ID;
    public int SWITCH_ID;
    public uint crc32;
}
