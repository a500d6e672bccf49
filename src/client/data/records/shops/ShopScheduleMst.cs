namespace Tessary.Connect;

public struct ShopScheduleMst
{
    public int ShopScheduleId;
    public string Name;
    public int ShopGroupId;
    public string IconPath;
    public int Disporder;
    public long CloseDate;
    public long Startdate;
    /// <summary>0 for a shop without end.</summary>
    public long Enddate;
}
