/*
 * Checks that WholeFile replaces a group of files as one: all new or all old, even when the work
 * stops halfway. Finish completes or clears up what an interrupted Write left in the folder. Each
 * test has its own temporary folder, deleted in Dispose.
 */
using Vantrel.Platform;

namespace Vantrel.Tests;

public sealed class WholeFileTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("files").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void FilesThatBelongTogetherAreAllNewAfterAStopBetweenThem()
    {
        WholeFile.Write(folder, [("giver", "old"u8.ToArray()), ("taker", "old"u8.ToArray())]);
        // Builds by hand the state after a stop: "agreed" lists the group, giver is already
        // replaced and taker's new content still waits beside it.
        File.WriteAllText(Path.Combine(folder, "agreed"), "giver\ntaker");
        File.WriteAllText(Path.Combine(folder, "giver"), "new");
        File.WriteAllText(Path.Combine(folder, "taker.new"), "new");

        WholeFile.Finish(folder);
        Assert.Equal(("new", "new", "old"), (Read("giver"), Read("taker"), Read("taker.before")));
        // giver, taker and taker.before; the list itself must be gone.
        Assert.Equal(3, Directory.GetFiles(folder).Length);
    }

    [Fact]
    public void WhenOneCannotBeReplacedTheOthersComeBack()
    {
        WholeFile.Write(folder, [("giver", "old"u8.ToArray())]);
        // A folder in taker's place can't be replaced by a file, so the write fails and giver must
        // return to its old content.
        Directory.CreateDirectory(Path.Combine(folder, "taker"));
        Assert.ThrowsAny<IOException>(() =>
            WholeFile.Write(folder, [("giver", "new"u8.ToArray()), ("taker", "new"u8.ToArray())]));
        WholeFile.Finish(folder);
        Assert.Equal("old", Read("giver"));
        Assert.Single(Directory.GetFiles(folder));
    }

    [Fact]
    public void AFileThatWasWrittenSinceIsNotReplacedByAnEarlierOne()
    {
        Directory.CreateDirectory(Path.Combine(folder, "taker"));
        Assert.ThrowsAny<Exception>(() =>
            WholeFile.Write(folder, [("giver", "old"u8.ToArray()), ("taker", "old"u8.ToArray())]));
        // With the obstacle gone, the failed group could now be completed, but that would put the
        // older giver over the newer one.
        Directory.Delete(Path.Combine(folder, "taker"));

        WholeFile.Write(folder, [("giver", "new"u8.ToArray())]);
        WholeFile.Finish(folder);
        Assert.Equal("new", Read("giver"));
        Assert.False(File.Exists(Path.Combine(folder, "taker")));
    }

    string Read(string name) => File.ReadAllText(Path.Combine(folder, name));
}
