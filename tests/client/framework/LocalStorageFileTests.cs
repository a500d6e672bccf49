/*
 * Checks that LocalStorageFile saves, finds, loads and deletes files below the persistent folder,
 * reporting failures as false. Each test points that shared folder setting at its own temporary
 * directory and puts it back before removing the directory.
 */
using Tessary.Common;
using Vantrel.Platform;

namespace Vantrel.Tests.Framework;

public sealed class LocalStorageFileTests : IDisposable
{
    readonly string before = Folders.Persistent;
    readonly DirectoryInfo folder = Directory.CreateTempSubdirectory();

    public LocalStorageFileTests() => Folders.Persistent = folder.FullName;

    public void Dispose()
    {
        Folders.Persistent = before;
        folder.Delete(true);
    }

    [Fact]
    public void AFileCountsOnceItWasLookedUp()
    {
        var file = new LocalStorageFile(@"data\profile.bin", false);
        Assert.True(file.SaveBinary([1, 2]));
        Assert.True(File.Exists(Path.Combine(folder.FullName, "data", "profile.bin")));
        // Saving does not make the object aware of the file: until ExistCheck, loading fails and
        // Delete leaves the file in place.
        Assert.False(file.LoadBinary(out var bytes));
        file.Delete();
        Assert.True(file.ExistCheck());
        Assert.True(file.LoadBinary(out bytes));
        Assert.Equal([1, 2], bytes);
        file.Delete();
        Assert.False(file.ExistCheck());
    }

    [Fact]
    public void FailuresAreAnswers()
    {
        Assert.True(new LocalStorageFile("taken", false).SaveText("日本"));
        // A file already has the name the folder would need, so saving fails without throwing.
        Assert.False(new LocalStorageFile("taken/inside.txt", false).SaveText("x"));

        var file = new LocalStorageFile("taken", false);
        // The file vanishes after the object was made; the text is then empty, not null.
        File.Delete(Path.Combine(folder.FullName, "taken"));
        Assert.False(file.LoadText(out var text));
        Assert.Equal("", text);
    }
}
