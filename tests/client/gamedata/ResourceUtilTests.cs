/*
 * Checks the banner cache on disk: saving, reading back as textures, and clearing out what is no
 * longer named. Files are written through SaveFileToCacheStorage into one folder per cache type
 * below the temporary folder, and the tests then compare the names left there.
 */
using Vantrel.Platform;
using static Tessary.Util.ResourceUtil;

namespace Vantrel.Tests;

public class ResourceUtilTests : RulesTest
{
    /// <summary>
    /// Sorted by ordinal value, since the order of a directory listing is not guaranteed.
    /// </summary>
    static string[] Cached(string folder) =>
        [.. Directory.GetFiles($"{Folders.Temporary}/{folder}").Select(path =>
            Path.GetFileName(path)!).Order(StringComparer.Ordinal)];

    /// <summary>
    /// The content is a single byte, which is no picture; that serves where names matter, and as
    /// the damaged banner.
    /// </summary>
    static void Save(CacheType type, params string[] names)
    {
        foreach (var name in names)
            SaveFileToCacheStorage(name, type, [1]);
    }

    [Fact]
    public void BannersAreReadBackAsPictures()
    {
        var path = Path.Combine(Folders.Temporary, "picture.png");
        Png.Write(path, 2, 1, [255, 0, 0, 255, 0, 255, 0, 255]);
        SaveFileToCacheStorage(GetFileName("/notice/evt_01.png"), CacheType.Shop, File.ReadAllBytes(path));
        Save(CacheType.Shop, "damaged.png");

        Assert.Equal(["damaged.png", "evt_01.png"], Cached("shop"));
        Assert.True(GetBannerTexture("evt_01.png", CacheType.Shop, out var texture));
        Assert.Equal(2, texture.Width);
        // A file that can't be decoded gives false but still a texture, one pixel wide, so the
        // caller has something to draw.
        Assert.False(GetBannerTexture("damaged.png", CacheType.Shop, out texture));
        Assert.Equal(1, texture.Width);
        Assert.False(GetBannerTexture("evt_01.png", CacheType.Notice, out _));
    }

    [Fact]
    public void NamesCannotLeaveTheFolder()
    {
        // Folder parts are cut off, so the first name lands as evil.png in the shop folder. The
        // other two leave no file name and are not stored.
        Save(CacheType.Shop, "../../evil.png", "..", "");

        Assert.Equal(["evil.png"], Cached("shop"));
    }

    [Fact]
    public void OnlyNamedBannersStay()
    {
        Save(CacheType.Shop, "a.png", "b.png", "A.PNG");
        // Names are compared with their case, so A.PNG goes although a.png is kept.
        UnUsedFileDelete(CacheType.Shop, ["a.png"]);
        Assert.Equal(["a.png"], Cached("shop"));

        InitClearShopCache([]);
        Assert.Empty(Cached("shop"));
        AllCacheFileDelete();
        // Clearing the caches must leave the folders in place for later saves.
        Assert.True(Directory.Exists($"{Folders.Temporary}/loginBonus"));
    }

    [Fact]
    public void BannersOfRunningEventsStay()
    {
        Tables.Add(
            sheet =>
                new LimitedEventDungeonMst { EVENT_ID = 5, DUNGEON_ID = 1, ICON_PATH = sheet.Text("/notice/c.png") },
            sheet => new LimitedEventDungeonMst { EVENT_ID = 6, DUNGEON_ID = 2,
                ICON_PATH = sheet.Text("/notice/d.png") }).Load();
        // Icons are kept from three sources: the dungeon schedule (a), the event schedule (b) and
        // the dungeons of a scheduled event (c, through event 5). Event 6 is not scheduled, so
        // d.png goes. The empty path must do no harm.
        Store.DungeonEventScheduleMstList.Add(new() { IconPath = "/notice/a.png" });
        Store.DungeonEventScheduleMstList.Add(new() { IconPath = "" });
        Store.LimitedEventScheduleMstList.Add(new() { EventId = 5, IconPath = "/notice/b.png" });
        Save(CacheType.EventDungeon, "a.png", "b.png", "c.png", "d.png");
        InitClearEventDungeonCache();

        Assert.Equal(["a.png", "b.png", "c.png"], Cached("eventDungeon"));
    }
}
