namespace Tessary.Connect;

public struct NoticeMst
{
    public int NoticeId;
    public int Platform;
    public int NoticeType;
    public int IconType;
    public string IconPath;
    public string Title;
    public int Priority;
    public string Url;
    public int ForcedDispInHome;
    public int DispInTitle;
    public int DispInDate;
    public int DispInBanner;
    public int PathFull;
    public long DispDate;
    public long Startdate;
    public long Enddate;
    public int CreateYear;
    public int SwitchIndex;
}
