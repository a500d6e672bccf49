namespace Tessary.Master;

[StructLayout(LayoutKind.Sequential, Pack = 4)]
public struct LimitedEventBoostMst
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

    public readonly string? BOOST_INFOValue(IAccessHelper helper) => helper.GetString(BOOST_INFO);
    public readonly string? BOOST_TARGET_INFOValue(IAccessHelper helper) => helper.GetString(BOOST_TARGET_INFO);
}
