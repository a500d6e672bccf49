namespace Tessary.Master;

[StructLayout(LayoutKind.Sequential, Pack = 4)]
public struct LimitedEventDungeonMst
{
    public ulong COMPOSITE_KEY;
    public int EVENT_ID;
    public int DUNGEON_ID;
    public uint STARTDATE; // date
    public uint ENDDATE; // date
    public uint ICON_PATH; // banner image
    public uint crc32;

    public readonly string? STARTDATEValue(IAccessHelper helper) => helper.GetString(STARTDATE);
    public readonly string? ENDDATEValue(IAccessHelper helper) => helper.GetString(ENDDATE);
    public readonly string? ICON_PATHValue(IAccessHelper helper) => helper.GetString(ICON_PATH);
}
