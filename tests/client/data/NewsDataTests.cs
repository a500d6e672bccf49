/*
 * Checks notices, their banners, the program's links and the player's mails. Notices come from
 * Store.NoticeMstList, with read flags kept by year, and NewsDataHolder sorts them, counts the new
 * ones and picks banners for a place in the program. Whether one is new depends on the server's
 * time as well, so tests set Host.ServerTime before reading. Mails are kept as shared objects that
 * Store.OnEdited adds, updates and removes.
 */
using Vantrel.Platform;

namespace Vantrel.Tests;

public class NewsDataTests : RulesTest
{
    [Fact]
    public void NoticesAreNewWhileTheyAreOpenAndUnread()
    {
        Host.ServerTime = 100;
        Store.NoticeMstList.AddRange(
        [
            new() { NoticeId = 1, CreateYear = 2025, Startdate = 100, Enddate = 100, SwitchIndex = 0, NoticeType = 1 },
            new() { NoticeId = 2, CreateYear = 2025, Startdate = 50, Enddate = 200, SwitchIndex = 1 },
            new() { NoticeId = 3, CreateYear = 2025, Startdate = 101, Enddate = 200, SwitchIndex = 2, Platform = 2 },
            new() { NoticeId = 4, CreateYear = 2025, Startdate = 50, Enddate = 200, SwitchIndex = 3, Platform = 1 },
        ]);
        Store.UserNoticeSwitchInfoList[2025] = new() { SwitchInfo = "4" };
        // Notice 1 is open for the single second 100. Notice 2 is read through flag 1, notice 3 is
        // listed though it starts later, and notice 4 is left out for its platform.
        Assert.Equal([(1, true), (2, false), (3, false)],
            NewsDataHolder.GetSortData().Select(news => (news.Mst.NoticeId, news.IsNew)));
        Assert.Equal((1, 0), (NewsDataHolder.GetNewCount(1), NewsDataHolder.GetNewCount(0)));

        Host.ServerTime = 101;
        // Notice 1 drops out of the count as soon as its time is over, but notice 3, open from
        // 101, joins only after OnEdited.
        Assert.Equal(0, NewsDataHolder.GetNewCount(-1));
        Store.OnEdited();
        Assert.Equal(1, NewsDataHolder.GetNewCount(-1));
    }

    [Fact]
    public void BannersStayOnTheDiskWhileANoticeShowsThem()
    {
        var folder = Folders.Temporary + "/notice/";
        Directory.CreateDirectory(folder);
        foreach (var file in (string[])["a.png", "old.png"])
            File.WriteAllText(folder + file, "");
        Store.NoticeMstList.AddRange(
        [
            new()
            {
                NoticeId = 1, CreateYear = 2026, Priority = 9, IconPath = "a.png", DispInBanner = 1, Url = "n",
                PathFull = 1, Enddate = uint.MaxValue,
            },
            new()
            {
                NoticeId = 2, CreateYear = 2025, Priority = 1, IconPath = "b.png", DispInBanner = 1, Url = "n",
                DispInTitle = 1, Enddate = uint.MaxValue,
            },
            new() { NoticeId = 3, CreateYear = 2025, Priority = 2, DispInBanner = 1, Enddate = uint.MaxValue },
            new() { NoticeId = 4, CreateYear = 2024, IconPath = "over.png", DispInBanner = 1, Enddate = -1 },
        ]);
        NewsDataHolder.DropOldBanners();
        Assert.Equal(["a.png"], Directory.GetFiles(folder).Select(Path.GetFileName));
        // Years go upward, and within 2025 priority 2 stands before 1.
        Assert.Equal([4, 3, 2, 1], NewsDataHolder.GetSortData().Select(news => news.Mst.NoticeId));
        // PathFull leaves the address of notice 1 as it is, while that of notice 2 gets the notice
        // folder in front. Notice 3 has no picture and notice 4 has ended.
        Assert.Equal(["/notice/n", "n"],
            NewsDataHolder.GetBannerData(NewsLocation.HomeNewsPage).Select(news => news.Url));
        Assert.Equal(2, Assert.Single(NewsDataHolder.GetBannerData(NewsLocation.TitleDialog)).Mst.NoticeId);
    }

    [Fact]
    public void LinksShipWithTheProgram()
    {
        SampleWorld.Open();
        Assert.All(NewsDataHolder.GetDataToSNS(), link => Assert.StartsWith("https://", link.Url));
        // Assert.All also passes on an empty list, so this makes sure there were links to look at.
        Assert.NotEmpty(NewsDataHolder.GetDataToSNS());
    }

    [Fact]
    public void MailsComeAndGo()
    {
        Store.UserMailInfoList.AddRange(
            [new() { MailId = 1, AttachInfo = "41:7:5,30:x:1,42:1,31:0:500" },
                new() { MailId = 2, Readymd = 20250401 }]);
        Store.OnEdited();
        Assert.Equal([true, false], MessageDataHolder.All.Select(static mail => mail.IsNew));
        var mail = MessageDataHolder.All[0];
        // An unreadable id or a missing field drops just that attachment. Id 0 is kept, as with
        // the 500 of type 31.
        Assert.Equal([(7, 5), (0, 500)], mail.AttachItems!.Select(item => (item.itemId, item.quantity)));

        Store.UserMailInfoList[0] = new() { MailId = 1, Readymd = 20250402 };
        Store.OnEdited();
        Assert.Same(mail, MessageDataHolder.All[0]);
        Assert.False(mail.IsNew);
        Assert.Null(mail.AttachItems);
        Store.UserMailInfoList.RemoveAt(0);
        Store.OnEdited();
        Assert.Equal("2", Assert.Single(MessageDataHolder.All).MailId);
    }
}
