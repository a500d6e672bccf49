using System.Security.Cryptography;
using SharpCompress.Compressors.LZMA;

namespace Vantrel.Server.Rules;

/// <summary>An archive that the game downloads, as the content builder lists it.</summary>
/// <param name="Hash">Of the file as it will lie in the game's cache.</param>
public sealed record ServedArchive(string Name, string Hash, int Size)
{
    public const string MasterName = "mst";

    // The packer takes twenty times this much memory.
    const int Dictionary = 1 << 16;

    /// <summary>The archive of the master sheets has a version of its own.</summary>
    public bool IsMaster => Name == MasterName;

    /// <summary>
    /// Rules and scripts are small and pack well: they travel packed, and lie scrambled in the cache.
    /// </summary>
    public bool IsPacked => Name is MasterName or "lua";

    /// <summary>What it is scrambled with, two hexadecimal digits a byte; empty for a plain one.</summary>
    public string Salt { get; private init; } = "";

    /// <summary>What is sent for a packed one.</summary>
    public Lazy<byte[]>? Packed { get; private init; }

    /// <summary>The same content always gives the same file, so that no start downloads it anew.</summary>
    /// <exception cref="InvalidDataException">It isn't what the list says.</exception>
    public ServedArchive Pack(byte[] content)
    {
        if (Convert.ToHexStringLower(MD5.HashData(content)) != Hash)
            throw new InvalidDataException($"The archive {Name} is damaged.");
        var key = SHA256.HashData(content)[..16];
        for (var i = 0; i < content.Length; i++) content[i] ^= key[i % key.Length];
        return this with
        {
            Hash = Convert.ToHexStringLower(MD5.HashData(content)),
            Salt = Convert.ToHexStringLower(key),
            Packed = new(() => Lzma(content)),
        };
    }

    static byte[] Lzma(byte[] content)
    {
        var data = new MemoryStream();
        byte[] properties;
        using (var encoder = LzmaStream.Create(new LzmaEncoderProperties(eos: false, Dictionary), false, data))
        {
            encoder.Write(content, 0, content.Length);
            properties = encoder.Properties;
        }
        return [.. properties, .. BitConverter.GetBytes((long)content.Length), .. data.ToArray()];
    }
}
