using System.Security.Cryptography;
using System.Text;

namespace Vantrel.Content.Build;

/// <summary>A file of the world. Its place is told relative to the world's folder.</summary>
public sealed class SourceFile(string root, string fullPath)
{
    string? text, checksum;

    public string FullPath { get; } = fullPath;
    public string Place { get; } = Path.GetRelativePath(root, fullPath).Replace('\\', '/');
    /// <summary>Of the downloaded archives; empty for all else.</summary>
    public string Archive => Place.Split('/') is ["archives", var name, ..] ? name : "";
    public string Extension { get; } = Path.GetExtension(fullPath);
    public string Stem { get; } = Path.GetFileNameWithoutExtension(fullPath);
    public string Checksum => checksum ??= Convert.ToHexString(SHA256.HashData(Bytes).AsSpan(0, 16));
    public byte[] Bytes => File.ReadAllBytes(FullPath);
    public string Text => text ??= File.ReadAllText(FullPath, Encoding.UTF8);
}
