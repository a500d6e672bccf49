using System.Security.Cryptography;
using System.Text;

namespace Vantrel.Content.Build;

/// <summary>
/// Tells by names, sizes and times whether any source has changed since the last good build: reading them all would
/// hold up every start of the game.
/// </summary>
sealed class WorldGlance(string worldFolder, string target, string builderVersion)
{
    readonly string path = Path.Combine(target, "world.glance");

    public bool IsCurrent => File.Exists(path) && File.ReadAllText(path) == Take();

    /// <summary>Until the build has ended well.</summary>
    public void Forget() => File.Delete(path);

    public void Keep() => File.WriteAllText(path, Take());

    string Take()
    {
        var text = new StringBuilder(builderVersion);
        foreach (var file in new DirectoryInfo(worldFolder).EnumerateFiles("*", SearchOption.AllDirectories)
            .OrderBy(static file => file.FullName, StringComparer.Ordinal))
            text.Append('\n').Append(file.FullName).Append(' ').Append(file.Length).Append(' ')
                .Append(file.LastWriteTimeUtc.Ticks);
        return Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(text.ToString())));
    }
}
