namespace Tessary.Data;

/// <summary>One participant of a battle.</summary>
public struct PublicUserInfo
{
    public int UserID;
    public string HandleName;
    public int LeagueID;
    public int NumTrophies;
    public PublicUserUnit UserUnit;
    public int BeastID;
    public int BeastLv;
}
