/*
 * Builds the content for the server tests on the first use of Folder and keeps it for the rest of
 * the process. Rules and fonts are gathered in a temporary folder, the server's drawings are left
 * out, and ContentBuilder makes the data from them. A build with mistakes fails with their
 * messages.
 */
using Vantrel.Content.Build;

namespace Vantrel.Tests;

/// <summary>The rules of the world, without its art. Built once for all tests.</summary>
static class TestWorld
{
    static readonly Lazy<string> folder = new(Build);

    public static string Folder => folder.Value;

    static string Build()
    {
        var world = SampleWorld.FindSources();
        var root = Directory.CreateTempSubdirectory("served").FullName;
        // The tests share the folder, so it is removed only when the process ends. The links in it
        // are deleted as links; what they point to stays.
        AppDomain.CurrentDomain.ProcessExit += (_, _) => Directory.Delete(root, recursive: true);
        var sources = Directory.CreateDirectory(Path.Combine(root, "world")).FullName;
        File.Copy(Path.Combine(world, "palette.txt"), Path.Combine(sources, "palette.txt"));
        foreach (var part in new[] { "fonts", "master" })
            Directory.CreateSymbolicLink(Path.Combine(sources, part), Path.Combine(world, part));
        foreach (var file in Directory.GetFiles(Path.Combine(world, "server"), "*", SearchOption.AllDirectories))
        {
            var copy = Path.Combine(sources, Path.GetRelativePath(world, file));
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            if (Path.GetExtension(file) != ".drawing") File.Copy(file, copy);
        }
        // The world's banners need its art.
        File.WriteAllText(Path.Combine(sources, "server/pages/notice/plain.drawing"),
            "cookies size=8,8\n  circle at=4,4 r=3 fill=sand\n");
        var builder = new ContentBuilder(sources, Path.Combine(root, "data"));
        Assert.True(builder.Run(), string.Join("\n", builder.Mistakes.Select(static mistake => mistake.Message)));
        return Path.Combine(root, "data");
    }
}
