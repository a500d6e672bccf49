namespace Tessary.Connect;

public struct UserMissionInfo
{
    public string UserId;
    public string ClearInfo;
}
