namespace Tessary.Master;

[Table]
public partial struct LimitedEventMst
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
}
