using System.Diagnostics;

namespace Vantrel.Bench;

static class World
{
    /// <summary>The game as it was built together with the benchmarks.</summary>
    public static string Program
    {
        get
        {
            // bench/bin/Release/net10.0 → src/vantrel/bin/Release/net10.0
            var own = new DirectoryInfo(AppContext.BaseDirectory);
            var root = own.Parent!.Parent!.Parent!.Parent!.FullName;
            return Path.Combine(root, "src/vantrel/bin", own.Parent.Name, own.Name, "vantrel");
        }
    }

    /// <summary>Where the game finds its built world.</summary>
    public static string Folder => Path.Combine(Path.GetDirectoryName(Program)!, "data");

    /// <returns><see cref="Folder"/>, up to date.</returns>
    public static string Build()
    {
        using (var builder = Process.Start(Program, "--build")) builder.WaitForExit();
        return Folder;
    }

    /// <summary>A file of the world's sources, wherever in the repository this runs.</summary>
    public static string Find(string file)
    {
        for (var folder = AppContext.BaseDirectory; folder is not null; folder = Path.GetDirectoryName(folder))
            if (Path.Combine(folder, "world", file) is var path && File.Exists(path)) return path;
        throw new FileNotFoundException(file);
    }
}
