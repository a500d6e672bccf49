using System.Security.Cryptography;
using System.Text;
using System.Text.RegularExpressions;

namespace Vantrel.Content.Build;

/// <summary>A file of the world. Its place is told relative to the world's folder.</summary>
public sealed class SourceFile(string root, string fullPath)
{
    static readonly EnumerationOptions everywhere = new() { RecurseSubdirectories = true, IgnoreInaccessible = false };

    string? text, checksum;

    public string FullPath { get; } = fullPath;
    public string Place { get; } = Path.GetRelativePath(root, fullPath).Replace('\\', '/');
    /// <summary>Of the downloaded archives; empty for all else.</summary>
    public string Archive => Place.Split('/') is ["archives", var name, ..] ? name : "";
    public string Extension { get; } = Path.GetExtension(fullPath);
    public string Stem { get; } = Path.GetFileNameWithoutExtension(fullPath);
    public string Checksum => checksum ??= Convert.ToHexString(SHA256.HashData(Bytes).AsSpan(0, 16));
    /// <summary>Without the mark that some editors put before a text.</summary>
    public byte[] Bytes =>
        File.ReadAllBytes(FullPath) is var all && all is [0xef, 0xbb, 0xbf, .. var marked] ? marked : all;
    public string Text => text ??= File.ReadAllText(FullPath, Encoding.UTF8);

    /// <summary>
    /// Everything below a folder, but not what is hidden or what editors lay beside an open file: "kona.ui~".
    /// </summary>
    public static IEnumerable<string> PathsIn(string folder, string pattern = "*") =>
        Directory.EnumerateFiles(folder, pattern, everywhere)
            .Where(static path => Path.GetFileName(path) is not ([.., '~'] or ['#', ..]));

    /// <summary>The first line that speaks of the first of these names that it has; 0 for none.</summary>
    public int LineOf(params ReadOnlySpan<string> names)
    {
        foreach (var name in names)
            if (Regex.Match(Text, $@"(?<![\w-]){Regex.Escape(name)}(?![\w-])") is { Success: true, Index: var at })
                return Text.AsSpan(0, at).Count('\n') + 1;
        return 0;
    }
}
