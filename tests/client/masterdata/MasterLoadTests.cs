/*
 * Drives MasterSet and MasterManager through a load without real asset bundles, with the test
 * class itself as the loader. A set queues asset names through Add, asks for the group, polls
 * IsDone on Update and then takes the bytes from archive. A test fills archive and flips done to
 * decide when the load ends and what it brings.
 */
using Ovrane.BinarySheet;
using Tessary.Resources;

namespace Vantrel.Tests;

public class MasterLoadTests : ILoadGroups, ILoadedGroup
{
    readonly Dictionary<string, byte[]> archive = [];
    readonly List<string> queued = [];
    bool done;

    /// <summary>
    /// Both are static and outlive a test, so each one installs itself as the loader and drops the
    /// previous manager.
    /// </summary>
    public MasterLoadTests()
    {
        MasterSet.LoadGroups = this;
        MasterManager.Destroy();
    }

    static MasterSet.Info Entry<T>(uint id) => new(id, typeof(T).Name, typeof(T));

    [Fact]
    public void AllTablesAppearInTheFrameThatEndsTheLoad()
    {
        archive["AreaMst.bin.bytes"] = HandSheet.Keyed(DataType.Int32, "");
        archive["LandMst.bin.bytes"] = HandSheet.Keyed(DataType.Int32, "");
        var manager = MasterManager.Instance;
        manager.Update();
        Assert.False(manager.HasCurrent || manager.IsInitialized);

        // The third entry reuses id 1 with another row type, to show below that the first one
        // keeps the id.
        manager.Attach(new MasterSet([Entry<AreaMst>(1), Entry<LandMst>(2), Entry<LandMst>(1)]));
        manager.Update();
        Assert.True(manager.HasCurrent);
        Assert.False(manager.IsInitialized);
        // The set is attached but still loading, so no table is visible yet.
        Assert.Null(manager.Current.GetAccessor(1));

        done = true;
        manager.Update();
        Assert.True(manager.IsInitialized);
        // The set has removed its group, which clears the queue.
        Assert.Empty(queued);
        var areas = manager.Current.GetAccessor<AreaMst>(1);
        Assert.NotNull(areas);
        Assert.NotNull(manager.Current.GetAccessor<LandMst>(2));

        manager.Dispose();
        Assert.False(manager.HasCurrent);
        // Disposing the manager lets go of the set but leaves accessors already handed out
        // readable.
        Assert.True(areas.IsValid);
    }

    [Fact]
    public void FilesThatAreNoSheetsLeaveTheirTablesOut()
    {
        var row = new byte[12];
        // In turn: a sheet short of one byte, a web page, a sheet with a broken marker and, for
        // WorldMst, no file at all. None of them stops the load or the good table 5.
        archive["AreaMst.bin.bytes"] = HandSheet.Keyed(DataType.Int32, "", row, row)[..^1];
        archive["LandMst.bin.bytes"] = "<html>not found</html>, and some more bytes to be long enough"u8.ToArray();
        archive["OrbMst.bin.bytes"] = HandSheet.Keyed(DataType.Int32, "");
        archive["OrbMst.bin.bytes"][0] = 0;
        archive["SnsMst.bin.bytes"] = HandSheet.Keyed(DataType.Int32, "");
        done = true;
        var set = new MasterSet(
            [Entry<AreaMst>(1), Entry<LandMst>(2), Entry<OrbMst>(3), Entry<WorldMst>(4), Entry<SnsMst>(5)]);
        set.Update();
        Assert.True(set.IsDone);
        Assert.Equal([5], Enumerable.Range(1, 5).Where(id => set.AccessorManager.GetAccessor((uint)id) != null));
    }

    /// <summary>
    /// With nothing queued, LoadGroupAsync returns null, and the set has to be done without an
    /// Update.
    /// </summary>
    [Fact]
    public void AnEmptyLoadIsDoneAtOnce() => Assert.True(new MasterSet([]).IsDone);

    bool ILoadGroups.Add(string groupName, string assetBundleName, string assetName, Type assetType)
    {
        Assert.Equal(("master", "mst"), (groupName, assetBundleName));
        queued.Add(assetName);
        return true;
    }

    ILoadedGroup? ILoadGroups.LoadGroupAsync(string groupName) => queued.Count == 0 ? null : this;

    bool ILoadGroups.RemoveGroup(string groupName)
    {
        queued.Clear();
        return true;
    }

    bool ILoadedGroup.IsDone => done;

    /// <summary>
    /// A missing asset, or a T that TextAsset is not, gives null.
    /// </summary>
    T? ILoadedGroup.GetAsset<T>(string assetBundleName, string assetName) where T : class =>
        archive.TryGetValue(assetName, out var bytes) ? new TextAsset(bytes) as T : null;

    void IDisposable.Dispose()
    {
    }
}
