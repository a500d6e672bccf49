using System.Security.Cryptography;
using System.Text;

namespace Vantrel.Content.Build;

/// <summary>
/// Tells by names, sizes and times whether any source has changed since the last good build: reading them all would
/// hold up every start of the game.
/// </summary>
sealed class WorldGlance(string worldFolder, string target)
{
    readonly string path = Path.Combine(target, "world.glance");

    // Finding the game's shapes loads all its classes, for good: only code that has changed is worth that.
    public bool IsCurrent =>
        File.Exists(path) && File.ReadAllLines(path) is [var sources, var code, var shapes]
        && (code == BuilderVersion.Code || shapes == BuilderVersion.Whole) && sources == Take();

    /// <summary>Until the build has ended well.</summary>
    public void Forget() => File.Delete(path);

    public void Keep() => File.WriteAllLines(path, [Take(), BuilderVersion.Code, BuilderVersion.Whole]);

    string Take()
    {
        var text = new StringBuilder();
        foreach (var file in SourceFile.PathsIn(worldFolder).Order(StringComparer.Ordinal)
            .Select(static path => new FileInfo(path)))
            text.Append('\n').Append(file.FullName).Append(' ').Append(file.Length).Append(' ')
                .Append(file.LastWriteTimeUtc.Ticks);
        return Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(text.ToString())));
    }
}
