using Vantrel.Assets;
using Vantrel.Platform;
using ShopScheduleMst = Tessary.Connect.ShopScheduleMst;

namespace Tessary.Util;

/// <summary>
/// Keeps the banner pictures that come from servers on the disk, until no schedule names them any more.
/// </summary>
public static class ResourceUtil
{
    public enum CacheType
    {
        Notice = 0,
        EventDungeon = 1,
        Shop = 2,
        LoginBonus = 3,
        Max = 4,
    }

    public const string CacheStorageNoticeDirectoryName = "/notice/";
    public const string CacheStorageEventDungeonDirectoryName = "/eventDungeon/";
    public const string CacheStorageShopDirectoryName = "/shop/";
    public const string CacheStorageLoginBonusDirectoryName = "/loginBonus/";

    /// <summary>Goes before the banner names that servers send.</summary>
    public const string NoticeFrontUrl = "/notice/";

    public static string GetCacheName(CacheType type) => type switch
    {
        CacheType.Notice => CacheStorageNoticeDirectoryName,
        CacheType.EventDungeon => CacheStorageEventDungeonDirectoryName,
        CacheType.Shop => CacheStorageShopDirectoryName,
        CacheType.LoginBonus => CacheStorageLoginBonusDirectoryName,
        _ => "",
    };

    public static string GetFileName(string path) => Path.GetFileName(path);

    public static bool IsValidFileName(string fileName)
    {
        try
        {
            Path.GetFullPath(fileName);
            return true;
        }
        catch (Exception fault) when (fault is ArgumentException or NotSupportedException or IOException)
        {
            return false;
        }
    }

    /// <summary>False and an empty texture when the banner isn't there or damaged.</summary>
    public static bool GetBannerTexture(string fileName, CacheType type, out Texture texture)
    {
        var path = FilePath(type, fileName);
        try
        {
            // A first start has none: a thrown exception for each would hold the page.
            if (File.Exists(path))
            {
                texture = TextureFile.Open(File.ReadAllBytes(path));
                return true;
            }
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException or InvalidDataException)
        {
            // It is downloaded again.
        }
        texture = new Texture(1, 1, new byte[4]);
        return false;
    }

    /// <summary>A banner that can't be kept is downloaded again next time.</summary>
    public static void SaveFileToCacheStorage(string fileName, CacheType type, byte[] fileData)
    {
        var path = FilePath(type, fileName);
        Try(() =>
        {
            CheckDirectory(Folders.Temporary + GetCacheName(type));
            // Such as "..".
            if (Directory.Exists(path)) return;
            // Never half of it: what is read back isn't looked at before it is drawn.
            File.WriteAllBytes(path + WholeFile.Draft, fileData);
            File.Move(path + WholeFile.Draft, path, overwrite: true);
        });
    }

    /// <summary>The game goes on without its cache, whoever holds a file of it.</summary>
    static void Try(Action change)
    {
        try
        {
            change();
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            Log.Once($"The banners' cache can't be changed: {fault.Message}");
        }
    }

    public static void CheckDirectory(string path) => Directory.CreateDirectory(path);

    /// <summary>Keeps only the named files of one kind.</summary>
    public static void UnUsedFileDelete(CacheType type, string[] useFileName)
    {
        var folder = Folders.Temporary + GetCacheName(type);
        Try(() => CheckDirectory(folder));
        if (!Directory.Exists(folder)) return;
        foreach (var path in Directory.GetFiles(folder))
            if (Array.IndexOf(useFileName, Path.GetFileName(path)) < 0) Try(() => File.Delete(path));
    }

    public static void AllCacheFileDelete()
    {
        for (var type = CacheType.Notice; type < CacheType.Max; type++)
            UnUsedFileDelete(type, []);
    }

    public static void InitClearEventDungeonCache()
    {
        var banners = new List<string?>();
        foreach (var schedule in DataManager.Instance.DungeonEventScheduleMstList)
            banners.Add(schedule.IconPath);
        foreach (var schedule in DataManager.Instance.LimitedEventScheduleMstList)
        {
            banners.Add(schedule.IconPath);
            foreach (var dungeon in MasterUtil.GetLimitedEventDungeonMstList(schedule.EventId))
                banners.Add(dungeon.ICON_PATHValue());
        }
        Keep(CacheType.EventDungeon, banners);
    }

    public static void InitClearShopCache(List<ShopScheduleMst> datas) =>
        Keep(CacheType.Shop, datas.Select(shop => shop.IconPath));

    static void Keep(CacheType type, IEnumerable<string?> banners) =>
        UnUsedFileDelete(type, [.. banners.OfType<string>().Select(GetFileName)]);

    /// <summary>Banner names come from servers: no folder in them counts.</summary>
    static string FilePath(CacheType type, string fileName) =>
        Folders.Temporary + GetCacheName(type) + GetFileName(fileName);
}
