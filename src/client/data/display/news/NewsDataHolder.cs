using Tessary.Master;
using Vantrel.Assets;

namespace Tessary.UI.Data;

/// <summary>The notices that the server tells of.</summary>
public static class NewsDataHolder
{
    public const string NoticeFrontUrl = ResourceUtil.NoticeFrontUrl;
    public const string SnsMstBinFilePath = "Common/Mst/SNS_MST.bin";

    const int EveryPlatform = 0, ThisPlatform = 2, SnsNoticeType = 3;

    static readonly FromStore<UINewsData[]> all = new(static () =>
    [
        .. DataManager.Instance.NoticeMstList
            .Where(static notice => notice.Platform is EveryPlatform or ThisPlatform).Select(ConvertToUiData)
            .OrderBy(static news => news.Mst.CreateYear)
            .ThenByDescending(static news => news.Mst.Priority).ThenByDescending(static news => news.DateTime),
    ]);

    static List<UINewsData>? snsMstList;

    /// <summary>Forgets the banners on the disk that no notice shows any more.</summary>
    public static void DropOldBanners()
    {
        var banners = all.Value.Select(static news => news.Banner).Where(static banner => banner != "");
        ResourceUtil.UnUsedFileDelete(ResourceUtil.CacheType.Notice, [.. banners.Select(ResourceUtil.GetFileName)]);
    }

    public static UINewsData ConvertToUiData(NoticeMst mst)
    {
        var start = UIConst.ConvertDateTime(mst.Startdate);
        var end = UIConst.ConvertDateTime(mst.Enddate);
        return new()
        {
            Mst = mst,
            Type = mst.NoticeType,
            Url = mst.PathFull >= 1 ? mst.Url : NoticeFrontUrl + mst.Url,
            Banner = string.IsNullOrEmpty(mst.IconPath) ? "" : NoticeFrontUrl + mst.IconPath,
            DateTime = UIConst.ConvertDateTime(mst.DispDate),
            StartTime = start,
            EndTime = end,
            IsNew = !DataManager.Instance.IsNoticeSwitch(mst.CreateYear, start, end, mst.SwitchIndex),
        };
    }

    public static UINewsData[] GetSortData() => all.Value;

    /// <summary>What the banners of a place show.</summary>
    public static UINewsData[] GetBannerData(NewsLocation location) => Array.FindAll(GetSortData(), news =>
        news.Banner != "" && news.Mst.DispInBanner > 0 && news.IsShownAt(location));

    /// <summary>The links to social networks, which ship with the program.</summary>
    public static UINewsData[] GetDataToSNS() => [.. snsMstList ??= ReadSNS()];

    /// <summary>For the player who has signed on.</summary>
    /// <returns>False for what was read before.</returns>
    public static bool MarkRead(UINewsData news)
    {
        if (!news.IsNew) return false;
        news.IsNew = false;
        DataManager.Instance.ReadNotice(news.Mst);
        return true;
    }

    /// <param name="noticeType">Negative for all.</param>
    public static int GetNewCount(int noticeType) => all.Value.Count(news =>
        news.IsNew && (noticeType < 0 || news.Type == noticeType)
            && UIConst.IsInsideTime(news.StartTime, news.EndTime));

    static List<UINewsData> ReadSNS()
    {
        var links = new List<UINewsData>();
        var sheet = BuiltIn.Get<TextAsset>(SnsMstBinFilePath);
        if (sheet == null)
        {
            Log.Error($"The program has no links: {SnsMstBinFilePath} is missing.");
            return links;
        }
        var texts = new Accessor<SnsMst>(sheet.Bytes) { PicksLanguage = true };
        foreach (var row in texts)
        {
            links.Add(new()
            {
                Mst = new() { NoticeType = SnsNoticeType, Title = row.NAMEValue(texts)!, PathFull = 1 },
                Type = SnsNoticeType,
                Url = row.URLValue(texts)!,
                Banner = row.BANNER_NAMEValue(texts) ?? "",
            });
        }
        EngineObject.Destroy(sheet);
        return links;
    }
}

/// <summary>Where news are shown.</summary>
public enum NewsLocation
{
    TitleDialog = 0,
    HomeNewsPage = 1,
}

/// <summary>A notice as the news list shows it.</summary>
public class UINewsData : UIData
{
    public NoticeMst Mst;
    /// <summary>The tab under which it stands.</summary>
    public int Type;
    public string Url;
    /// <summary>Empty for none.</summary>
    public string Banner;
    public DateTime DateTime;
    public DateTime StartTime;
    public DateTime EndTime;
    /// <summary>It is open, and the player hasn't read it.</summary>
    public bool IsNew;

    public bool IsShownAt(NewsLocation location) =>
        UIConst.IsInsideTime(StartTime, EndTime) && (location != NewsLocation.TitleDialog || Mst.DispInTitle > 0);
}
