namespace Tessary.Data;

public struct LimitedEventQuestResult
{
    public int EventId;
    public int AddEventPoint;
    public string BoostUnitDressInfo;
}
