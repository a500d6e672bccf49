/*
 * Builds a reduced copy of the sample world for tests that need its data but not its drawings. The
 * first use of Folder makes SharedWorld call WriteSources and build the result; later uses in the
 * process get the same path.
 */
namespace Vantrel.Tests;

/// <summary>The rules of the world, without its art.</summary>
static class TestWorld
{
    static readonly Lazy<string> built = new(static () => SharedWorld.Get("rules", WriteSources));

    public static string Folder => built.Value;

    static string WriteSources(string root)
    {
        var world = SampleWorld.FindSources();
        var sources = Path.Combine(root, "rules", "world");
        // Starting empty drops files that have since left the world, and File.Copy below would
        // throw on one that already exists. SharedWorld calls this while holding its turn, so no
        // other test process is writing here.
        if (Directory.Exists(sources)) Directory.Delete(sources, recursive: true);
        Directory.CreateDirectory(sources);
        File.Copy(Path.Combine(world, "palette.txt"), Path.Combine(sources, "palette.txt"));
        foreach (var part in (string[])["fonts", "master", "server"])
            foreach (var file in Directory.GetFiles(Path.Combine(world, part), "*", SearchOption.AllDirectories))
            {
                if (Path.GetExtension(file) == ".drawing") continue;
                var copy = Path.Combine(sources, Path.GetRelativePath(world, file));
                Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
                File.Copy(file, copy);
            }
        // The world's banners need its art.
        var banner = Path.Combine(sources, "server/pages/notice/plain.drawing");
        // Creates no folders: the loop must already have copied some other file into
        // server/pages/notice.
        File.WriteAllText(banner, "cookies size=8,8\n  circle at=4,4 r=3 fill=sand\n");
        // As old as ever: it is no reason to build again.
        File.SetLastWriteTimeUtc(banner, DateTime.UnixEpoch);
        return sources;
    }
}
