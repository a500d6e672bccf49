namespace Tessary.Connect;

public struct UserOrbInfo
{
    public string UserId;
    public int OrbId;
    public int OrbCnt;
    public string OrbUseDate;
}
