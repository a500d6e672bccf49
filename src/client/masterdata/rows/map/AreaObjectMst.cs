/*
 * Object in an area that a tap can find, with a cost, a reward and a story that are each optional.
 */
namespace Tessary.Master;

[Table]
public partial struct AreaObjectMst
{
    [Key] public int AREA_OBJECT_ID;
    [Text] public uint NAME;
    [Row<AreaMst>] public int AREA_ID;
    [Number(0, 2)] public int AREA_OBJECT_TYPE;
    [Unused] public uint AREA_OBJECT_NAME;
    /// <summary>
    /// Value 2 relies on ADVENTURE_ID, which may be none, so set the two together.
    /// </summary>
    [Number(0, 2)] public int EXECUTE_TYPE; // what a tap does: 0 nothing, 1 finds it, 2 tells its story first
    [Item, OrNone] public uint COST;
    [Item, OrNone] public uint REWARD;
    [Row<AdventureMst>, OrNone] public int ADVENTURE_ID;
    [YesNo] public int AFTER_VISIBLE;
    [Unused] public int SERIAL_NUM;
    [Unused] public int RESOURCE_ID;
    [Switches] public uint SWITCH_NEED;
    [Switches] public uint SWITCH_COMP;
    public uint crc32;
}
