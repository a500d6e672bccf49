/*
 * Key item with its possession limit, kind and list settings; its descriptions sit in
 * ItemImportantExplainMst.
 */
namespace Tessary.Master;

[Table]
public partial struct ItemImportantMst
{
    [Key] public int ITEM_IMPORTANT_ID;
    [Text] public uint NAME;
    [Text] public uint NAME_SHORT;
    [YesNo] public int LIST_INVISIBLE;
    [Number(1)] public int MAX_POSSESSION;
    [Choice<ImportantItemType>] public int IMPORTANT_TYPE;
    [Number] public int CATEGORY;
    [Unused] public int DETAIL_BUTTON_TYPE;
    /// <summary>
    /// Declared as 0 to 10, so a value beyond 10 needs this range widened too.
    /// </summary>
    [Number(0, 10)] public int DETAIL_SYSTEM_TYPE;
    [Number, OrNone] public uint PARAM;
    [Unused] public uint REWARD;
    [Unused] public int FONT_TYPE;
    /// <summary>
    /// The fields are told apart by place alone, so leaving one out shifts those after it.
    /// </summary>
    [Code] public uint EXT_INFO; // book viewer: "background view:image:layout:colour:font:reading direction"
    [Number] public int SERIAL_NUM;
    [Row<AssetbundleMst>, OrNone] public int ICON_AB_ID;
    [Row<SwitchMst>, OrNone] public int SWITCH_ID;
    [Unused] public uint SWITCH_COMP;
    public uint crc32;
}
