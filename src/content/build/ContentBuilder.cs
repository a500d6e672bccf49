using System.Security.Cryptography;
using System.Text.Json;
using Vantrel.Content.Checks;
using Vantrel.Content.Sheets;
using Vantrel.Platform;

namespace Vantrel.Content.Build;

/// <summary>
/// Builds the world's sources into what the game and the server read: "builtin" ships with the game ("world/app" and
/// the fonts); "archives" is downloaded, with its manifest and the list "archives.json". Folders below "world/archives"
/// are archives. From "world/server" come the tables and web pages that the server sends, "server.tables" and "pages".
/// </summary>
public sealed class ContentBuilder(string worldFolder, string target)
{
    public const string ManifestName = "manifestheader.bin.bytes";
    public const string MasterArchive = "mst";

    const int LockInterval = 100;

    readonly WorldGlance glance = new(worldFolder, target);
    readonly MistakeList mistakes = new();

    /// <summary>Told how many archives are done, and how many there are; by one thread at a time.</summary>
    public event Action<int, int>? Progressed;

    /// <summary>Another build writes into the same folder: this one waits for its end.</summary>
    public event Action? Waiting;

    /// <summary>Where half-finished work is kept for the next build.</summary>
    public string CacheFolder { get; init; } = Path.Combine(target, "cache");

    /// <summary>One cache for the game and its tests, which build the same world.</summary>
    public static string CacheBeside(string worldFolder) => Path.Combine(worldFolder, "..", "out", "world-cache");

    /// <summary>Whatever is wrong with the sources, as far as it was found in one go.</summary>
    public IReadOnlyList<ContentException> Mistakes => mistakes.All;

    /// <summary>Nothing has changed since the last good build.</summary>
    public bool IsCurrent => glance.IsCurrent;

    /// <summary>False when there are mistakes; what was built before stays then.</summary>
    /// <exception cref="IOException">Something can't be written.</exception>
    public bool Run()
    {
        if (IsCurrent) return true;
        using var own = AwaitFolder();
        if (IsCurrent) return true;
        try
        {
            glance.Forget();
            var world = World.Open(worldFolder);
            var builds = ListArchives(world).ToList();
            var cache = new ItemCache(world, CacheFolder);
            var done = 0;
            var archiving = builds.Select(build => new Action(() =>
            {
                mistakes.Try(() => build.Run(cache));
                lock (builds) Progressed?.Invoke(++done, builds.Count);
            }));
            BuildWork.SideBySide(
            [
                .. archiving,
                () => WorldCheck.Run(world, mistakes),
                () => mistakes.Try(() => ServedPages.Write(world, cache, Path.Combine(target, "pages"))),
                () => mistakes.Try(() => ProgramIcon.Write(world, Path.Combine(target, "program.ico"))),
            ]);
            byte[] served = [];
            mistakes.Try(() => served = ServedTables.Compile(world));
            if (Mistakes.Count > 0) return false;
            var archives = Describe(builds);
            if (Mistakes.Count > 0) return false;
            foreach (var build in builds) build.Keep();
            RemoveFormer(archives);
            File.WriteAllBytes(Path.Combine(target, "archives", ManifestName), ManifestWriter.Write(archives));
            File.WriteAllText(Path.Combine(target, "archives.json"), JsonSerializer.Serialize(archives));
            File.WriteAllBytes(Path.Combine(target, "server.tables"), served);
            glance.Keep();
            return true;
        }
        catch (ContentException mistake)
        {
            mistakes.Add(mistake);
            return false;
        }
        catch (AggregateException faults) when (faults.Flatten().InnerExceptions
            .FirstOrDefault(static fault => fault is IOException or UnauthorizedAccessException) is { } disk)
        {
            throw new IOException($"The world can't be built: {disk.Message}", disk);
        }
    }

    /// <summary>Whoever opens all archives would still find what their author has thrown away.</summary>
    void RemoveFormer(List<BuiltArchive> archives)
    {
        var known = archives.Select(static archive => archive.Name).Append(ManifestName).ToHashSet();
        foreach (var path in Directory.GetFiles(Path.Combine(target, "archives")))
            if (!known.Contains(Path.GetFileName(path).Replace(ArchiveBuild.StampEnding, ""))) File.Delete(path);
    }

    /// <summary>The start before this one may have been broken off, and its build still be running.</summary>
    IDisposable AwaitFolder()
    {
        if (FolderLock.TryTake(target) is { } free) return free;
        Waiting?.Invoke();
        while (true)
        {
            Thread.Sleep(LockInterval);
            if (FolderLock.TryTake(target) is { } left) return left;
        }
    }

    IEnumerable<ArchiveBuild> ListArchives(World world)
    {
        yield return new ArchiveBuild(world, "", ["app", "fonts"], Path.Combine(target, "builtin"), isBuiltIn: true);
        yield return new ArchiveBuild(world, MasterArchive, ["master"],
            Path.Combine(target, "archives", MasterArchive));
        yield return new ArchiveBuild(world, "samples", ["samples"], Path.Combine(target, "archives", "samples"));
        var folders = world.Files.Select(static file => file.Place.Split('/'))
            .Where(static place => place is ["archives", _, _, ..]);
        foreach (var folder in folders.Select(static place => place[1]).Distinct())
            yield return new ArchiveBuild(world, folder, [$"archives/{folder}"],
                Path.Combine(target, "archives", folder));
    }

    /// <summary>Finds for each archive the others that hold what it asks for.</summary>
    List<BuiltArchive> Describe(List<ArchiveBuild> builds)
    {
        // Built-in resources are found first, wherever else an asset of that name lies.
        var places = new Dictionary<string, string>(StringComparer.OrdinalIgnoreCase);
        foreach (var build in Enumerable.Reverse(builds))
            foreach (var asset in build.Stamp.Assets) places[asset] = build.Name;
        var needed = new Dictionary<string, SortedSet<string>>();
        foreach (var build in builds)
        {
            var own = build.Stamp.Assets.ToHashSet(StringComparer.OrdinalIgnoreCase);
            var needs = new SortedSet<string>(StringComparer.Ordinal);
            foreach (var need in build.Stamp.Needs)
            {
                if (need.Archive is not null)
                {
                    CheckPlace(need, builds);
                    continue;
                }
                var asset = $"{need.Kind} {need.Name}";
                if (own.Contains(asset)) continue;
                if (!places.TryGetValue(asset, out var place))
                    mistakes.Add(new ContentException(need.File, need.Line, $"no {need.Kind} \"{need.Name}\""
                        + Likeness.Hint(need.Name, NamesOf(need.Kind))));
                else if (place.Length > 0) needs.Add(place);
                else continue;
                if (build.Name.Length == 0 && place is { Length: > 0 })
                    mistakes.Add(new ContentException(need.File, need.Line,
                        $"built-in resources can't use \"{need.Name}\" of archive {place}"));
            }
            needed.Add(build.Name, needs);
            foreach (var sprites in build.Stamp.Figures) CheckSheets(sprites, [build, .. builds]);
        }

        IEnumerable<string> NamesOf(string kind) =>
            places.Keys.Where(asset => asset.StartsWith($"{kind} ", StringComparison.Ordinal))
                .Select(asset => asset[(kind.Length + 1)..]);

        return builds.Where(static build => build.Name.Length > 0).Select(build =>
        {
            var bytes = File.ReadAllBytes(build.Built);
            return new BuiltArchive(build.Name, Convert.ToHexStringLower(MD5.HashData(bytes)), bytes.Length,
                ListAllNeeds(build.Name, needed));
        }).ToList();
    }

    /// <summary>A figure is drawn with one texture: what lies on another would be missing from it.</summary>
    /// <param name="builds">In the order in which sprites are looked for.</param>
    void CheckSheets(List<NeededAsset> sprites, List<ArchiveBuild> builds)
    {
        var sheets = sprites.GroupBy(sprite => builds
                .Select(build => build.Stamp.Sheets.GetValueOrDefault(sprite.Name))
                .FirstOrDefault(static sheet => sheet is not null))
            .Where(static sheet => sheet.Key is not null).Select(static sheet => sheet.First()).ToList();
        if (sheets is [var one, var other, ..])
            mistakes.Add(new ContentException(one.File, one.Line,
                $"\"{one.Name}\" and \"{other.Name}\" lie on two sheets: draw a figure's parts in one file"));
    }

    /// <summary>Rules may be built without the art that they speak of, for tests.</summary>
    void CheckPlace(NeededAsset need, List<ArchiveBuild> builds)
    {
        if (!builds.Exists(static build => build.IsArt)) return;
        if (builds.Find(build => build.Name == need.Archive) is not { } archive)
            mistakes.Add(new ContentException(need.File, need.Line, $"no archive \"{need.Archive}\""));
        else if (!archive.Stamp.Assets.Exists(asset => IsNamed(asset.AsSpan(asset.IndexOf(' ') + 1), need.Name)))
            mistakes.Add(new ContentException(need.File, need.Line, $"archive {need.Archive} has no \"{need.Name}\""));
    }

    /// <summary>With or without extension, as the game finds it.</summary>
    static bool IsNamed(ReadOnlySpan<char> asset, string name) =>
        asset.StartsWith(name, StringComparison.OrdinalIgnoreCase)
            && (asset.Length == name.Length || asset[name.Length] == '.');

    /// <summary>With what the needed archives need themselves: the game opens just what the list says.</summary>
    static List<string> ListAllNeeds(string archive, Dictionary<string, SortedSet<string>> needed)
    {
        var all = new SortedSet<string>(StringComparer.Ordinal);
        var open = new Stack<string>(needed[archive]);
        while (open.TryPop(out var need))
            if (need != archive && all.Add(need))
                foreach (var further in needed[need]) open.Push(further);
        return [.. all];
    }
}
