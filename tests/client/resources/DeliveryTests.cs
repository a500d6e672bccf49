/*
 * Builds archives from small source files on disk, serves them from a loopback server and lets
 * ArchiveSetup download them into the persistent folder. The constructor writes the sources and
 * sets the static carrier, host and language manager that the set-up works with. Build has to run
 * before Start, because it fills the list that Start turns into the version table. Start only
 * begins the download, and StepUntil drives it on. The replies are queued in the order of the
 * requests: the manifest first, then the archives as archives.json lists them.
 */
using System.Text.Json;
using Ovrane.Localization;
using Tessary.Resources;
using Vantrel.Content.Build;
using Vantrel.Platform;

namespace Vantrel.Tests.Resources;

/// <summary>From the world's sources over a real connection into a scene.</summary>
public class DeliveryTests : GameTest
{
    readonly string root = Directory.CreateTempSubdirectory("delivery").FullName;
    readonly TestHost host = new();
    readonly TestApplication application = new SceneObject("application").Add<TestApplication>();

    /// <summary>
    /// Empty until Build has run. Its order is also the order in which the tests queue the files.
    /// </summary>
    List<BuiltArchive> archives = [];

    string ArchiveFolder => Path.Combine(root, "out/archives");

    public DeliveryTests()
    {
        HttpRequest.Carrier = new SystemHttp();
        ConnectHost.Current = host;
        LanguageManager.CreateInstance(application.Owner, new ResourceGroupManager());
        Write("palette.txt", "ink #000000\nred #ff0000");
        Write("app/title.txt", "");
        // The box is centred at 2,2 and so covers the whole 4 by 4 drawing, which makes its first
        // pixel red. The button below refers to this dot and the page to the button, each from
        // another folder, so loading the page has to follow the whole chain.
        Write("archives/art/dot.drawing", "dot size=4,4\n  box at=2,2 size=4,4 fill=red line=none");
        Write("archives/parts/button.ui", "button size=10,10\n  + SpriteRenderer Sprite=dot");
        Write("archives/ui/page.ui", "page size=50,50\n  + DropDown List=@button Row=@button");
        Write("archives/ui/note.txt", "hello");
    }

    public override void Dispose()
    {
        AssetBundleManager.Destroy();
        LanguageManager.Destroy();
        DataManager.Destroy();
        base.Dispose();
        Directory.Delete(root, recursive: true);
    }

    [Fact]
    public void AKilledDownloadGoesOnWhereItStood()
    {
        Build();
        var files = archives.ConvertAll(archive => File.ReadAllBytes(Path.Combine(ArchiveFolder, archive.Name)));
        var manifest = File.ReadAllBytes(Path.Combine(ArchiveFolder, ContentBuilder.ManifestName));
        using var first = new LoopbackServer();
        first.Then(manifest).Then(files[0]).Then(stream =>
        {
            // Announces the full length but sends only 20 bytes and then holds the connection
            // open, so the download hangs in the middle of the second archive.
            LoopbackServer.Write(stream, files[1][..20], files[1].Length);
            first.Sleep(stream);
        });
        Start(first);
        // The three files are the manifest, the finished first archive and the begun second one.
        StepUntil(() => Cached().Length == 3, 10000);
        Kill();

        using var second = new LoopbackServer();
        second.Then(manifest);
        // Two faults come before the good files: first a reply that ends after 20 bytes, then one
        // of the right length whose last byte is inverted, so that only its content can give it
        // away.
        second.Then(stream => LoopbackServer.Write(stream, files[1][..20], files[1].Length));
        second.Then([.. files[1][..^1], (byte)~files[1][^1]]);
        foreach (var file in files[1..]) second.Then(file);
        var setup = Start(second);
        // Each fault halts the set-up at a message box, and pressing its button makes it ask
        // again. The number of boxes therefore has to reach 1 and then 2 before the good replies
        // are used.
        for (var faults = 1; faults <= 2; faults++)
        {
            StepUntil(() => host.Boxes.Count == faults, 10000);
            host.Pressed!();
        }
        StepUntil(() => setup.IsDownloadedAssetBundles, 10000);
        Assert.DoesNotContain(second.Requests, request => request.Path.EndsWith($"/{archives[0].Name}"));
        // The one more is the manifest; a partial file left behind would make the count too high.
        Assert.Equal(archives.Count + 1, Cached().Length);
    }

    [Fact]
    public void ATemplateArrivesWithAllThatItRefersTo()
    {
        using var server = new LoopbackServer();
        Build();
        foreach (var name in archives.Select(static archive => archive.Name).Prepend(ContentBuilder.ManifestName))
            server.Then(File.ReadAllBytes(Path.Combine(ArchiveFolder, name)));
        var setup = Start(server);
        StepUntil(() => setup.IsDownloadedAssetBundles, 10000);
        var groups = new ResourceGroupManager();
        groups.Add("screen", "ui", "page", typeof(SceneObject));
        var load = groups.LoadGroupAsync("screen")!;
        StepUntil(() => load.IsDone);
        var page = load.GetAsset<SceneObject>("ui", "page")!;
        // The page was fetched before the release and is used after it, so it must hold its sprite
        // and pixels without an open archive.
        groups.RemoveGroup("screen");
        Assert.Empty(Archives.Open);
        var sprite = page.Get<DropDown>()!.List!.Get<SpriteRenderer>()!.Sprite!;
        Assert.Equal([255, 0, 0, 255], sprite.Texture.Pixels!.AsSpan(0, 4).ToArray());
    }

    static string[] Cached() => Directory.GetFiles(Folders.Persistent, "*", SearchOption.AllDirectories);

    ArchiveSetup Start(LoopbackServer server)
    {
        // With two dollar signs single braces are plain JSON, and only the doubled ones insert the
        // address.
        host.ConstConfig = new ConstConfig($$"""
            { "Servers": [{ "Name": "Default", "ResourceURI": "{{server.Url}}", "DownloadConnectionTimeout": 1000 }] }
            """);
        DataManager.Instance.ABVersionDataMst = [.. archives.Select(static archive =>
            new ABVersionDataMst { GroupID = 2, Name = archive.Name, Hash = archive.Hash, Size = (int)archive.Size })];
        var setup = new ArchiveSetup(application);
        setup.SetupDownloadAssetBundles(showDisp: true);
        return setup;
    }

    /// <summary>Leaves the disk as a program does that ends at this moment.</summary>
    static void Kill()
    {
        // The folder is moved before the manager is destroyed, so that any clearing up at the old
        // path no longer finds the half-written files. The next Start reads them from the new
        // path.
        var left = Folders.Persistent;
        Folders.Persistent += " afterwards";
        Directory.Move(left, Folders.Persistent);
        AssetBundleManager.Destroy();
    }

    void Write(string place, string text)
    {
        var path = Path.Combine(root, place);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllText(path, text);
    }

    void Build()
    {
        var builder = new ContentBuilder(root, Path.Combine(root, "out"));
        // A failed build shows the builder's own messages as the reason of the failed test.
        Assert.True(builder.Run(), string.Join("\n", builder.Mistakes.Select(static mistake => mistake.Message)));
        archives = JsonSerializer.Deserialize<List<BuiltArchive>>(
            File.ReadAllText(Path.Combine(root, "out/archives.json")))!;
    }
}
