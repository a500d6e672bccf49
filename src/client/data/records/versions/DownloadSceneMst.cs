namespace Tessary.Connect;

public struct DownloadSceneMst
{
    public int Id;
    public string Name;
    public int BattleBgId;
    public int[] HourZoneInfo;
    public string switchNeed;
    public string switchForbidden;
}
