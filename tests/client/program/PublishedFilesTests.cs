/*
 * Builds a small published folder, changes one file in it and checks what
 * PublishedFiles.FindLacking reports. The constructor writes a whole copy first, so each case
 * differs from it by a single file.
 */
using Vantrel.Platform;
using Vantrel.Program;

namespace Vantrel.Tests;

public class PublishedFilesTests : EngineTest
{
    /// <summary>
    /// Spaces and letters beyond ASCII in the path are there on purpose.
    /// </summary>
    readonly string folder = Directory.CreateDirectory(Path.Combine(Folders.Temporary, "my copy コピー")).FullName;

    public PublishedFilesTests()
    {
        // Each line gives a length in bytes and a path, and "end" shows that the list itself is
        // complete.
        Write("files.txt", "5 game.dll\n4 data/some page.html\nend\n");
        Write("game.dll", "12345");
        Write("data/some page.html", "a\nb\n");
    }

    void Write(string name, string text)
    {
        var path = Path.Combine(folder, name);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllText(path, text);
    }

    [Theory]
    [InlineData("Thumbs.db", "added")]
    [InlineData("data/some page.html", "a\r\nb\r\n")]
    [InlineData("files.txt", "5 game.dll\r\n4 data/some page.html\r\nend")]
    public void AGoodCopyIsWhole(string name, string text)
    {
        Write(name, text);
        Assert.Empty(PublishedFiles.FindLacking(folder));
    }

    [Theory]
    [InlineData("game.dll", "123", "5 game.dll")]
    [InlineData("game.dll", "of another version", "5 game.dll")]
    [InlineData("data/some page.html", null, "4 data/some page.html")]
    [InlineData("files.txt", "5 game.dll\n", "files.txt")]
    [InlineData("files.txt", "", "files.txt")]
    [InlineData("files.txt", null, "files.txt")]
    public void ABrokenOffCopyIsNot(string name, string? text, string lacking)
    {
        if (text is null) File.Delete(Path.Combine(folder, name));
        else Write(name, text);
        Assert.Equal([lacking], PublishedFiles.FindLacking(folder));
    }
}
