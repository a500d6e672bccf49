namespace Tessary.Data;

public struct UserConquerQuestInfo
{
    public string UserId;
    public int ConquerQuestId;
    public int UnitDressId;
    public int ConquerTimeId;
    public string ConquerCleartime;
}
