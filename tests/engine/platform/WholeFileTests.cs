using Vantrel.Platform;

namespace Vantrel.Tests;

public sealed class WholeFileTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("files").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void FilesThatBelongTogetherAreAllNewAfterAStopBetweenThem()
    {
        WholeFile.Write(folder, [("giver", "old"u8.ToArray())]);
        // What can't be replaced stops the writing half-way.
        Directory.CreateDirectory(Path.Combine(folder, "taker"));
        Assert.ThrowsAny<Exception>(() =>
            WholeFile.Write(folder, [("giver", "new"u8.ToArray()), ("taker", "new"u8.ToArray())]));
        Directory.Delete(Path.Combine(folder, "taker"));

        WholeFile.Finish(folder);
        Assert.Equal("new", Read("giver"));
        Assert.Equal("new", Read("taker"));
        Assert.Equal(2, Directory.GetFiles(folder).Length);
    }

    [Fact]
    public void AFileThatWasWrittenSinceIsNotReplacedByAnEarlierOne()
    {
        Directory.CreateDirectory(Path.Combine(folder, "taker"));
        Assert.ThrowsAny<Exception>(() =>
            WholeFile.Write(folder, [("giver", "old"u8.ToArray()), ("taker", "old"u8.ToArray())]));
        Directory.Delete(Path.Combine(folder, "taker"));

        WholeFile.Write(folder, [("giver", "new"u8.ToArray())]);
        WholeFile.Finish(folder);
        Assert.Equal("new", Read("giver"));
        Assert.False(File.Exists(Path.Combine(folder, "taker")));
    }

    string Read(string name) => File.ReadAllText(Path.Combine(folder, name));
}
