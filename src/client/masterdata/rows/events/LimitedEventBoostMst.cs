namespace Tessary.Master;

[Table]
public partial struct LimitedEventBoostMst
{
    public ulong COMPOSITE_KEY;
    public int EVENT_BOOST_ID;
    public int EVENT_ID;
    public uint BOOST_INFO; // "item type:id" of what is boosted
    public uint BOOST_TARGET_INFO; // "item type:id" of what there is more of
    public int BOOST_COE;
    public int EXP_BOOST_COE;
    public int AP_BOOST_COE;
    public uint crc32;
}
