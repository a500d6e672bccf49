using System.Text.Json;

namespace Vantrel.Content.Build;

/// <summary>
/// What a built archive was made from and what it holds; lies beside it, so that the next build can leave it alone.
/// </summary>
public sealed class ArchiveStamp
{
    /// <summary>Checksum by place of the source.</summary>
    public Dictionary<string, string> Sources { get; init; } = [];
    /// <summary>"kind name" of each asset.</summary>
    public List<string> Assets { get; init; } = [];
    public List<NeededAsset> Needs { get; init; } = [];
    /// <summary>The texture of each sprite.</summary>
    public Dictionary<string, string> Sheets { get; init; } = [];
    /// <summary>The sprites of each skeleton, a skin at a time.</summary>
    public List<List<NeededAsset>> Figures { get; init; } = [];

    public static ArchiveStamp? Read(string path)
    {
        try
        {
            return File.Exists(path) ? JsonSerializer.Deserialize<ArchiveStamp>(File.ReadAllText(path)) : null;
        }
        catch (JsonException)
        {
            return null;
        }
    }

    public void Write(string path) => File.WriteAllText(path, JsonSerializer.Serialize(this));
}
