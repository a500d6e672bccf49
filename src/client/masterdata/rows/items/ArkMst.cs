namespace Tessary.Master;

[Table]
public partial struct ArkMst
{
    public int ARK_ID;
    public uint NAME;
    public uint NAME_SHORT;
    public uint NAME_ML; // as in SkillMst
    public int RARE;
    public uint LEARNING_SKILL_INFO; // "level:purity:skill type:skill id" entries joined by ","
    public int MAX_PURITY;
    public int DUPLICATE_PURITY_UP;
    public uint DUPLICATE_GET_ITEM; // given in place of an ark that the player has pure already
    public uint MAX_PURITY_GET_ITEM; // given once, when the ark has become pure
    public int SERIAL_NUM;
    public int ARK_SS_AB_ID;
    public uint ARK_SS_FILE_NAME; // illustration, in archive ARK_SS_AB_ID
    public uint ARK_SS_DETAIL_OFFSET; // where the illustration stands on a screen, "x:y:z"; so are the next two
    public uint ARK_SS_VIEW_OFFSET;
    public uint ARK_SS_DICT_OFFSET;
    public int LIST_ICON_AB_ID;
    public int SWITCH_ID;
    public uint crc32;
}
