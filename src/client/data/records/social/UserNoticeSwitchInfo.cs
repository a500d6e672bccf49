namespace Tessary.Data;

public struct UserNoticeSwitchInfo
{
    public string UserId;
    public int TargetYear;
    /// <summary>Flag text of the notices read in that year.</summary>
    public string SwitchInfo;
}
