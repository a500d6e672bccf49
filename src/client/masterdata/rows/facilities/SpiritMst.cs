/*
 * Spirit with its cage, hint and reward.
 */
namespace Tessary.Master;

[Table]
public partial struct SpiritMst
{
    [Key] public int SPIRIT_ID;
    [Text] public uint NAME;
    [Choice<SpiritType>] public int SPIRIT_TYPE;
    [Code] public uint CAGE_NAME; // scene object that holds the spirit
    [Item] public uint REWARD;
    [Text] public uint HINT_MESSAGE;
    /// <summary>
    /// A row id of ItemImportantMst, so other kinds of item cannot stand here.
    /// </summary>
    [Row<ItemImportantMst>] public uint ITEM_INFO;
    [Switches] public uint SWITCH_COMP;
    public uint crc32;
}
