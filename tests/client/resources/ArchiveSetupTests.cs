/*
 * Takes the game's archive setup through its whole course: fetching the manifest, working out what
 * to download, downloading, and reacting to faults by message boxes. The constructor provides a
 * host that records boxes and calls, a server configuration and the version numbers that go into
 * the addresses. Tests offer archives, call Start, which builds the version table and begins the
 * setup, and then step until a box or a state appears. SetupDownloadAssetBundles comes after that,
 * for the archives themselves.
 */
using Ovrane.Localization;
using Tessary.Resources;

namespace Vantrel.Tests.Resources;

public class ArchiveSetupTests : ArchiveTest
{
    readonly TestHost host = new();
    readonly TestApplication application = new SceneObject("application").Add<TestApplication>();

    public ArchiveSetupTests()
    {
        host.ConstConfig = new ConstConfig($$"""
            { "Servers": [{ "Name": "Default", "ResourceURI": "{{ServerUrl}}", "DownloadTimeout": 60, "DownloadConnectionTimeout": 5,
              "ExcludeAssetBundles": ["unused"] }] }
            """);
        ConnectHost.Current = host;
        LanguageManager.CreateInstance(application.Owner, new ResourceGroupManager());
        // The resource version ends up in the address as "Standard7" and the table version as
        // "Master3", while the token goes along as a header.
        DataManager.Instance.UnifiedVersionInfo = new() { Token = "ticket", MstVersion = 3, RscVersion = 7 };
    }

    public override void Dispose()
    {
        // The language manager and the data manager are shared by the whole process, so they must
        // be gone before the next test builds its own.
        LanguageManager.Destroy();
        DataManager.Destroy();
        base.Dispose();
    }

    [Fact]
    public void ARefusedDownloadLeadsToTheTitle()
    {
        // The manifest is not served, so the first request meets this status. A refusal leads to a
        // reboot after the box and must not be tried again.
        MissingStatus = 403;
        Offer("ui", Archive("page"));
        Start();
        StepUntil(() => host.Boxes.Count == 1);
        CloseBox();
        Step(300);
        Assert.Contains("reboot", host.Calls);
        Assert.Single(Machine.Http.Sent);
    }

    [Fact]
    public void FaultsAreToldAndTriedAgainUntilAllIsThere()
    {
        Offer("ui", Archive("page"));
        Offer("mst", Archive("table"));
        Offer("unused", Archive("nothing"));
        Offer("lang_fr", Archive("page"));
        var setup = Start();
        StepUntil(() => host.Boxes.Count == 1);
        CloseBox();
        // An answer that arrives but is no manifest has to be treated as a fault too, with a
        // second box.
        Served[AssetBundleManager.ManifestName] = "<html>maintenance</html>"u8.ToArray();
        StepUntil(() => host.Boxes.Count == 2);
        Assert.False(setup.IsAssetBundleManagerInitialized);
        ServeManifest();
        CloseBox();
        StepUntil(() => setup.IsAssetBundleManagerInitialized);
        // "unused" is excluded by the configuration and "lang_fr" belongs to another language, so
        // neither counts towards the size.
        Assert.Equal(Served["ui"].Length + Served["mst"].Length, setup.DownloadSize);

        var missing = Served["mst"];
        Served.Remove("mst");
        setup.SetupDownloadAssetBundles(showDisp: true);
        StepUntil(() => host.Boxes.Count == 3);
        // Nothing may be retried while the box is open, or further boxes would pile up.
        Step(300);
        Assert.Equal(3, host.Boxes.Count);
        Served["mst"] = missing;
        CloseBox();
        StepUntil(() => setup.IsDownloadedAssetBundles);
        Assert.Equal(["on", "off"], [application.Shown[0], application.Shown[^1]]);
        Assert.All(Machine.Http.Sent, static request => Assert.Equal("ticket", request.Headers["Token"]));
        Assert.Contains(Machine.Http.Sent, static request => request.Url == $"{ServerUrl}Master3/Android/mst");

        Machine.Http.Sent.Clear();
        // A second start asks for the manifest again and finds the archives in the cache.
        setup.DestroyAssetBundleManager();
        setup = Start();
        setup.SetupDownloadAssetBundles(showDisp: true);
        StepUntil(() => setup.IsDownloadedAssetBundles);
        Assert.Equal([$"{ServerUrl}Standard7/Android/{AssetBundleManager.ManifestName}"],
            Machine.Http.Sent.Select(static request => request.Url));
    }

    [Fact]
    public void TheNextStartCanOpenWhatTheLastOneHasLeft()
    {
        var setup = new ArchiveSetup(application);
        setup.SetupEarlyAssetBundleManager();
        // With an empty cache there is nothing to open early.
        Assert.False(setup.IsUsedEarlyAssetBundleManager);
        foreach (var name in new[] { "mst", "bg_loading" }) Offer(name, Archive(name));
        ServeManifest();
        setup = Start();
        setup.SetupDownloadAssetBundles(showDisp: false);
        StepUntil(() => setup.IsDownloadedAssetBundles);
        setup.DestroyAssetBundleManager();
        Machine.Http.Sent.Clear();
        // This time the cache holds both archives, so one can be loaded without a single request.
        setup.SetupEarlyAssetBundleManager();
        Assert.True(setup.IsUsedEarlyAssetBundleManager);
        var stage = AssetBundleManager.LoadAssetAsync("bg_loading", "bg_loading", null);
        Finish(stage);
        Assert.Equal("bg_loading", stage.GetAsset<TextAsset>()!.Text);
        Assert.Empty(Machine.Http.Sent);
    }

    [Fact]
    public void WithoutRoomTheGameStartsOver()
    {
        Offer("ui", Archive("page"));
        ServeManifest();
        // Too little for the archive, so the download must stop before it begins: the one request
        // sent is the manifest's.
        Machine.FreeSpace = 16384;
        var setup = Start();
        setup.SetupDownloadAssetBundles(showDisp: true);
        StepUntil(() => host.Boxes.Count == 1);
        host.Pressed!();
        Step(300);
        Assert.Equal(["reboot"], host.Calls);
        Assert.Single(Machine.Http.Sent);
    }

    [Fact]
    public void DownloadsWithoutAWordAreTriedAgainWithoutOne()
    {
        Offer("ui", Archive("page"));
        ServeManifest();
        Served.Remove("ui");
        var setup = Start();
        setup.SetupDownloadAssetBundles(showDisp: false);
        // In about seven seconds the manifest is asked for once and "ui" two or three times. The
        // tries are thus spaced out, and without a display they bring up no box.
        Step(2 + 7 * 60);
        Assert.InRange(Machine.Http.Sent.Count, 3, 4);
        Assert.False(setup.IsDownloadedAssetBundles);
        Assert.Empty(host.Boxes);
    }

    [Fact]
    public void PackedArchivesNeedRoomToBeUnpacked()
    {
        Offer("plain", new byte[10000]);
        Offer("packed", new byte[40000]);
        Listed["packed"] = new(AssetBundleFileInfo.State.RegisterOnly, "Standard", 7, "", 40000, compression: 1);
        OpenStore();
        // Sizes are rounded up to blocks of 16384: 10000 bytes take one and 40000 take three,
        // which makes four. Unpacking needs three more for the second copy of the packed file,
        // hence seven. The last number is the plain sum of bytes.
        Assert.Equal(new ArchiveSpace(Machine.FreeSpace, 16384 * 4, 16384 * 7, 50000), ArchiveSpace.Of(Store));
    }

    [Fact]
    public void TheTutorialsTablesAreAllKnown() => Assert.Equal(99, AppManager.GetTutorialMasterInfos().Length);

    /// <summary>
    /// Copies the listing into the version table as it stands now, so archives must be offered
    /// before this is called. The manifest is left out, and "mst" gets a group of its own.
    /// </summary>
    ArchiveSetup Start()
    {
        DataManager.Instance.ABVersionDataMst = [
            .. Listed.Where(static file => file.Key != AssetBundleManager.ManifestName).Select(static file =>
            new ABVersionDataMst
            {
                GroupID = file.Key == "mst" ? 1 : 2, Name = file.Key, Hash = file.Value.Hash,
                Size = (int)file.Value.Size,
            })];
        var setup = new ArchiveSetup(application);
        setup.SetupAssetBundleManager();
        return setup;
    }

    /// <summary>
    /// Needs an open box to press. The steps afterwards, a little under three seconds, give the
    /// setup time to act on it.
    /// </summary>
    void CloseBox()
    {
        host.Pressed!();
        Step(170);
    }
}
