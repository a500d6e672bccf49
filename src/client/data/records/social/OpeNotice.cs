namespace Tessary.Connect;

public struct OpeNotice
{
    public string NoticeIdList;
    public string NoticeCategory;
}
