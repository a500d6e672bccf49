/*
 * Checks how ResourceGroupManager loads and releases assets by named group, and when that closes
 * their archives. Each test offers an archive, opens a filled store, adds assets to groups and
 * then loads them. An archive stays open as long as one loaded group uses it, which OpenArchives
 * shows after each release.
 */
using Tessary.Resources;

namespace Vantrel.Tests.Resources;

public class ResourceGroupManagerTests : ArchiveTest
{
    readonly ResourceGroupManager groups = new();

    [Fact]
    public void AGroupLoadsAndReleasesItsAssetsTogether()
    {
        var names = Enumerable.Range(0, 20).Select(static i => $"asset{i}").ToArray();
        Offer("ui", Archive(names));
        OpenFilledStore();
        Assert.True(groups.AddArray("page", "ui", names, typeof(TextAsset)));
        // Names are compared without regard to case, so this is the asset3 that the group already
        // has.
        Assert.False(groups.Add("page", "ui", "ASSET3", typeof(TextAsset)));
        // Neither this asset nor the archive "lost" exists. The load must still finish, and the
        // missing asset is then null.
        groups.Add("page", "ui", "missing", typeof(TextAsset));
        groups.Add("page", "lost", "asset", typeof(TextAsset));
        groups.Add("other", "ui", "asset3", typeof(TextAsset));
        var page = groups.LoadGroupAsync("page")!;
        var other = groups.LoadGroupAsync("other")!;
        Assert.Same(page, groups.LoadGroupAsync("page"));
        Finish(page);
        Finish(other);
        Assert.Equal(names, names.Select(name => page.GetAsset<TextAsset>("ui", name)!.Text));
        Assert.Equal("asset3", page.GetAsset<TextAsset>("ui", "Asset3")!.Text);
        Assert.Null(page.GetAsset<TextAsset>("ui", "missing"));
        Assert.Null(page.GetAsset<Texture>("ui", "asset3"));

        Assert.True(groups.RemoveGroup("page"));
        // The other group still holds asset3 from the same archive.
        Assert.Equal(["ui"], OpenArchives);
        Assert.False(groups.HasGroup("page"));
        groups.RemoveGroup("other");
        Assert.Empty(OpenArchives);
    }

    [Fact]
    public void AGroupReleasedInTheMiddleOfItsLoadLeavesOthersTheirArchive()
    {
        var names = Enumerable.Range(0, 20).Select(static i => $"asset{i}").ToArray();
        Offer("ui", Archive(names));
        OpenFilledStore();
        groups.Add("kept", "ui", "asset1", typeof(TextAsset));
        Finish(groups.LoadGroupAsync("kept"));
        groups.AddArray("page", "ui", names, typeof(TextAsset));
        var page = groups.LoadGroupAsync("page")!;
        // No frame has passed since the load began. Its operation must still come to an end, or
        // whoever waits for it would wait forever.
        groups.UnloadGroup("page");
        Finish(page);
        // A few more frames give late parts of the load the chance to close the archive wrongly.
        Step(5);
        Assert.Equal(["ui"], OpenArchives);
        groups.UnloadGroup("kept");
        Assert.Empty(OpenArchives);
    }

    [Fact]
    public void OnlyALoadedGroupIsEmptiedByItsRelease()
    {
        Offer("ui", Archive("asset"));
        OpenFilledStore();
        groups.Add("page", "ui", "asset", typeof(TextAsset));
        // The group was never loaded, so the release succeeds but keeps its contents, and adding
        // the same asset again is refused as a duplicate.
        Assert.True(groups.UnloadGroup("page"));
        Assert.False(groups.Add("page", "ui", "asset", typeof(TextAsset)));
        groups.LoadGroupAsync("page");
        // Once a load has begun, the release empties the group, and there is nothing left to load.
        groups.UnloadGroup("page");
        Assert.Null(groups.LoadGroupAsync("page"));
        Assert.Null(groups.LoadGroupAsync("unknown"));
        Assert.False(groups.UnloadGroup("unknown") || groups.RemoveGroup("unknown"));
    }
}
