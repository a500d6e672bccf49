namespace Tessary.Master;

[Table]
public partial struct LimitedEventBoostMst
{
    public ulong COMPOSITE_KEY;
    [Key] public int EVENT_BOOST_ID;
    [Row<LimitedEventMst>] public int EVENT_ID;
    [KindOfItem] public uint BOOST_INFO; // "item type:id" of what is boosted
    [KindOfItem, OrNone] public uint BOOST_TARGET_INFO; // "item type:id" of what there is more of
    [Number] public int BOOST_COE;
    [Number] public int EXP_BOOST_COE;
    [Number] public int AP_BOOST_COE;
    public uint crc32;
}
