namespace Vantrel.Bench;

static class World
{
    /// <summary>A file of the world's sources, wherever in the repository this runs.</summary>
    public static string Find(string file)
    {
        for (var folder = AppContext.BaseDirectory; folder is not null; folder = Path.GetDirectoryName(folder))
            if (Path.Combine(folder, "world", file) is var path && File.Exists(path)) return path;
        throw new FileNotFoundException(file);
    }
}
