namespace Tessary.Master;

[Table]
public partial struct ArkMst
{
    [Key] public int ARK_ID;
    [Text] public uint NAME;
    [Text] public uint NAME_SHORT;
    [Text] public uint NAME_ML; // as in SkillMst
    [Choice<Rare>] public int RARE;
    // "level:purity:skill type:skill id" entries joined by ","
    [Numbers(4, int.MaxValue, Lists = ','), OrNone] public uint LEARNING_SKILL_INFO;
    [Number(1)] public int MAX_PURITY;
    [Number] public int DUPLICATE_PURITY_UP;
    [Items] public uint DUPLICATE_GET_ITEM; // given in place of an ark that the player has pure already
    [Item] public uint MAX_PURITY_GET_ITEM; // given once, when the ark has become pure
    [Number] public int SERIAL_NUM;
    [Row<AssetbundleMst>, OrNone] public int ARK_SS_AB_ID;
    [Asset(nameof(ARK_SS_AB_ID))] public uint ARK_SS_FILE_NAME; // illustration
    // where the illustration stands on a screen, "x:y:z"; so are the next two
    [Position, OrNone] public uint ARK_SS_DETAIL_OFFSET;
    [Position, OrNone] public uint ARK_SS_VIEW_OFFSET;
    [Position, OrNone] public uint ARK_SS_DICT_OFFSET;
    [Row<AssetbundleMst>, OrNone] public int LIST_ICON_AB_ID;
    [Unused] public int SWITCH_ID;
    public uint crc32;
}
