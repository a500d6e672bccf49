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
        AppDomain.CurrentDomain.ProcessExit += (_, _) => Directory.Delete(root, recursive: true);
        var sources = Directory.CreateDirectory(Path.Combine(root, "world")).FullName;
        File.Copy(Path.Combine(world, "palette.txt"), Path.Combine(sources, "palette.txt"));
        foreach (var part in new[] { "fonts", "master", "server" })
            Directory.CreateSymbolicLink(Path.Combine(sources, part), Path.Combine(world, part));
        var builder = new ContentBuilder(sources, Path.Combine(root, "data"));
        Assert.True(builder.Run(), string.Join("\n", builder.Mistakes.Select(static mistake => mistake.Message)));
        return Path.Combine(root, "data");
    }
}
