/*
 * Serves archives from memory through the fake HTTP machine and opens a bundle store on them for
 * derived tests to load from. Offer records a file in three places that have to agree: the answers
 * by name, the list that the store is refreshed from and the rows of the manifest. OpenStore then
 * serves that manifest, initializes the manager, and downloads and loads the manifest;
 * OpenFilledStore also downloads what is still outstanding. Archives are offered before the store
 * is opened, since the list is handed over at that point. The manager is static, so Dispose
 * destroys it after each test.
 */
using System.Security.Cryptography;
using Tessary.Resources;
using Vantrel.Content.Build;
using Vantrel.Platform;

namespace Vantrel.Tests.Resources;

/// <summary>A server with a few archives, and the store that fetches them.</summary>
public abstract class ArchiveTest : GameTest
{
    /// <summary>What the server answers for a file that it doesn't have.</summary>
    protected int MissingStatus { get; set; } = 503;

    protected const string ServerUrl = "http://resources/";

    /// <summary>What the server sends, by archive.</summary>
    protected Dictionary<string, byte[]> Served { get; } = [];

    protected Dictionary<string, AssetBundleFileInfo> Listed { get; } = [];

    readonly List<BuiltArchive> manifest = [];

    protected ArchiveTest() => Machine.Http.Answer = request =>
        Served.TryGetValue(NameOf(request), out var file)
            ? FakeHttp.Reply(file)
            : FakeHttp.Reply("nothing here", MissingStatus);

    protected static AssetBundleVirtualStorage Store => AssetBundleManager.VirtualStorage!;

    /// <summary>
    /// Takes what follows the fourth dot. The limit of five keeps later dots in that part, so
    /// "a.b.c.d.ui.hd" gives "ui.hd"; a name with fewer dots throws.
    /// </summary>
    protected static IEnumerable<string> OpenArchives =>
        Archives.Open.Select(static archive => archive.Name.Split('.', 5)[4]).Order();

    protected static string CacheFolder => Path.Combine(Folders.Persistent, "Android");

    protected static IEnumerable<string> CachedFiles =>
        Directory.Exists(CacheFolder) ? Directory.GetFiles(CacheFolder, "*", SearchOption.AllDirectories)
            .Select(path => Path.GetFileName(path)!).Order() : [];

    public override void Dispose()
    {
        AssetBundleManager.Destroy();
        base.Dispose();
    }

    /// <summary>An archive of texts, each holding its own name.</summary>
    protected static byte[] Archive(params string[] texts)
    {
        var writer = new ArchiveWriter();
        foreach (var text in texts) writer.Add(text, "text", System.Text.Encoding.UTF8.GetBytes(text));
        var file = new MemoryStream();
        writer.Write(file);
        return file.ToArray();
    }

    protected void Offer(string name, byte[] file, params string[] needs)
    {
        Served[name] = file;
        var hash = Convert.ToHexStringLower(MD5.HashData(file));
        Listed[name] = new(AssetBundleFileInfo.State.RegisterOnly, "Standard", 7, hash, (uint)file.Length);
        // The dictionaries overwrite an earlier offer by themselves, but the list would keep both
        // rows, and a manifest that names an archive twice is refused when read.
        manifest.RemoveAll(archive => archive.Name == name);
        manifest.Add(new BuiltArchive(name, hash, file.Length, needs));
    }

    /// <summary>Makes the store as each start of the game does, up to the read manifest.</summary>
    protected void OpenStore(bool noThreads = true)
    {
        ServeManifest();
        // The manifest has no row of its own, so it is listed by hand, before the refresh that
        // reads the list.
        Listed[AssetBundleManager.ManifestName] = new(AssetBundleFileInfo.State.StoreLocalStorage, "Standard", 7, "",
            0);
        AssetBundleManager.Initialize(Folders.Persistent, ServerUrl, null, hasVersion: true, forceNoCompressed: false,
            noThreads);
        Store.RefreshFromAssetBundleFileInfos(Listed, out _);
        Finish(Download());
        Assert.True(AssetBundleManager.LoadManifest());
        Store.AllAssetBundleStoreToStorage();
    }

    protected void ServeManifest() => Served[AssetBundleManager.ManifestName] = ManifestWriter.Write(manifest);

    protected void OpenFilledStore()
    {
        OpenStore();
        // Download can give null, which Finish can't take because it reads IsDone from it.
        if (Download() is { } download) Finish(download);
    }

    protected static AssetBundleSmartDownloadOperation? Download(int connectingTimeout = 5) =>
        Store.SyncDownload(60, uint.MaxValue, 131072, connectingTimeout);

    protected static void Finish(AssetBundleLoadOperation? operation) => StepUntil(() => operation!.IsDone);

    /// <summary>
    /// Without a slash LastIndexOf gives -1, so the whole address is the name.
    /// </summary>
    protected static string NameOf(HttpRequest request) => request.Url[(request.Url.LastIndexOf('/') + 1)..];
}
