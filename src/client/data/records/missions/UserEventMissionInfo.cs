namespace Tessary.Connect;

public struct UserEventMissionInfo
{
    public string UserId;
    public string ClearInfo;
}
