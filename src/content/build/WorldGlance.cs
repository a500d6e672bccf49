using System.Security.Cryptography;
using System.Text;

namespace Vantrel.Content.Build;

/// <summary>
/// Tells by names, sizes and times whether sources, or what was built of them, have changed since the last good build:
/// reading them all would hold up every start of the game.
/// </summary>
sealed class WorldGlance(string worldFolder, string target)
{
    readonly string path = Path.Combine(target, "world.glance");

    // Finding the game's shapes loads all its classes, for good: only code that has changed is worth that.
    public bool IsCurrent =>
        File.Exists(path) && File.ReadAllLines(path) is [var sources, var built, var code, var shapes]
        && (code == BuilderVersion.Code || shapes == BuilderVersion.Whole)
        && sources == Take(SourceFile.PathsIn(worldFolder)) && built == Take(Built);

    /// <summary>Until the build has ended well.</summary>
    public void Forget() => File.Delete(path);

    public void Keep() => File.WriteAllLines(path,
        [Take(SourceFile.PathsIn(worldFolder)), Take(Built), BuilderVersion.Code, BuilderVersion.Whole]);

    IEnumerable<string> Built =>
        new[] { "builtin", "archives.json", "server.tables" }.Select(file => Path.Combine(target, file))
            .Concat(Directory.CreateDirectory(Path.Combine(target, "archives")).GetFiles()
                .Select(static file => file.FullName))
            .Where(File.Exists);

    static string Take(IEnumerable<string> paths)
    {
        var text = new StringBuilder();
        foreach (var file in paths.Order(StringComparer.Ordinal).Select(static path => new FileInfo(path)))
            text.Append('\n').Append(file.FullName).Append(' ').Append(file.Length).Append(' ')
                .Append(file.LastWriteTimeUtc.Ticks);
        return Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(text.ToString())));
    }
}
