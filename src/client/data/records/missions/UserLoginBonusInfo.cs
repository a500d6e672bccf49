namespace Tessary.Data;

public struct UserLoginBonusInfo
{
    public int UserId;
    public int LoginBonusScheduleId;
    public int StartYmd;
    public int LastAccessYmd;
    public int LastIndex;
    public int ResetCnt;
    public string SwitchInfo;
}
