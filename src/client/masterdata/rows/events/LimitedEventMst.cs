namespace Tessary.Master;

[StructLayout(LayoutKind.Sequential, Pack = 4)]
public struct LimitedEventMst
{
    public int EVENT_ID;
    public uint NAME;
    public int EVENT_TYPE;
    public uint EVENT_STARTDATE; // date
    public uint EVENT_ENDDATE; // date
    public uint PUBLISH_ENDDATE; // date
    public int EVENT_SHOP_GROUP_ID;
    public int USE_ORB;
    public int HAS_RANKING;
    public int NOTICE_ID;
    public uint crc32;

    public readonly string? NAMEValue(IAccessHelper helper) => helper.GetString(NAME);
    public readonly string? EVENT_STARTDATEValue(IAccessHelper helper) => helper.GetString(EVENT_STARTDATE);
    public readonly string? EVENT_ENDDATEValue(IAccessHelper helper) => helper.GetString(EVENT_ENDDATE);
    public readonly string? PUBLISH_ENDDATEValue(IAccessHelper helper) => helper.GetString(PUBLISH_ENDDATE);
}
