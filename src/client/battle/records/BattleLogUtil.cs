/*
 * Turns text into packed bytes and back, puts a checksum in front of them, and moves the result
 * through files or Base64 text. SaveVersion packs three version parts into one int. The checksum
 * is only carried here, neither computed nor compared: LoadFile hands it to the recorder together
 * with the data. ReadRecord and WriteFile turn the faults that IsFileFault names into null or a
 * warning; others pass through to the caller.
 */
using System.Buffers.Binary;
using System.IO.Compression;
using System.Text;
using System.Text.Json;
using Vantrel.Platform;

namespace Tessary.Battle.Log;

/// <summary>The version of a battle's file, in one number.</summary>
public struct SaveVersion
{
    /// <summary>
    /// Major lies in bits 24 to 30, minor in 12 to 21 and revision in 0 to 9. Version 2.5.7 is 2
    /// &lt;&lt; 24 | 5 &lt;&lt; 12 | 7, which is 33574919. Changing a shift or mask changes how
    /// stored numbers are read.
    /// </summary>
    const int MajorMask = 0x7F, PartMask = 0x3FF, MajorShift = 24, MinorShift = 12;

    public int v;

    public int Major { readonly get => v >> MajorShift & MajorMask; set => Set(MajorShift, MajorMask, value); }

    public int Minor { readonly get => v >> MinorShift & PartMask; set => Set(MinorShift, PartMask, value); }

    public int Revision { readonly get => v & PartMask; set => Set(0, PartMask, value); }

    /// <summary>
    /// The revision is left out, so it may differ between two compatible versions.
    /// </summary>
    public readonly bool IsCompatible(SaveVersion other) => Major == other.Major && Minor == other.Minor;

    /// <summary>
    /// Empties the part's bits before filling them, leaving the other parts alone. Bits beyond the
    /// mask are cut off, so a minor of 1024 becomes 0.
    /// </summary>
    void Set(int shift, int mask, int value) => v = v & ~(mask << shift) | (value & mask) << shift;
}

/// <summary>The bytes of the resume file and of the arena's record: packed JSON with a checksum.</summary>
public static class BattleLogUtil
{
    /// <summary>Records are downloaded, and a few bytes can unpack into any size.</summary>
    const int MaxTextBytes = 64 << 20;

    public static byte[] CompressText(string text)
    {
        using var packed = new MemoryStream();
        // The inner using ends before ToArray, because DeflateStream writes its last bytes only
        // when it is disposed.
        using (var deflate = new DeflateStream(packed, CompressionLevel.Optimal))
            deflate.Write(Encoding.UTF8.GetBytes(text));
        return packed.ToArray();
    }

    /// <exception cref="InvalidDataException"/>
    public static string DecompressText(byte[] packed)
    {
        using var inflate = new DeflateStream(new MemoryStream(packed), CompressionMode.Decompress);
        using var text = new MemoryStream();
        Span<byte> block = stackalloc byte[4096];
        while (inflate.Read(block) is > 0 and var count)
        {
            // The check comes before the write, so the text can pass 64 MiB by at most one block
            // of 4096 bytes, and its length always fits an int.
            if (text.Length > MaxTextBytes) throw new InvalidDataException("The text is too long.");
            text.Write(block[..count]);
        }
        // GetBuffer saves a copy but is usually longer than the text, hence the explicit length.
        return Encoding.UTF8.GetString(text.GetBuffer(), 0, (int)text.Length);
    }

    /// <summary>Scrambles the bytes, or unscrambles them.</summary>
    public static void CryptBytes(Span<byte> bytes, uint seed)
    {
        for (var i = 0; i < bytes.Length; i++)
        {
            // Each state of the generator serves four bytes, lowest byte first. XOR with the same
            // sequence undoes itself, so both directions need the same seed and must start at the
            // same first byte.
            if (i % sizeof(uint) == 0) seed = BattleUtils.MakeRand(seed);
            bytes[i] ^= (byte)(seed >> i % sizeof(uint) * 8);
        }
    }

    public static void WriteUint(byte[] bytes, int ofs, uint value) =>
        BinaryPrimitives.WriteUInt32LittleEndian(bytes.AsSpan(ofs), value);

    public static uint ReadUint(byte[] bytes, int ofs) => BinaryPrimitives.ReadUInt32LittleEndian(bytes.AsSpan(ofs));

    public static byte[] ConvertToFile(byte[] data, uint crc)
    {
        // The four zeros make room for the checksum, which is stored little-endian on every
        // machine.
        byte[] file = [0, 0, 0, 0, .. data];
        WriteUint(file, 0, crc);
        return file;
    }

    /// <returns>Null when there is nothing behind the checksum.</returns>
    public static byte[]? ConvertFromFile(byte[] file, out uint crc)
    {
        // Four bytes or fewer hold no data: the result is null and crc is 0, even if a whole
        // checksum is there.
        var hasData = file.Length > sizeof(uint);
        crc = hasData ? ReadUint(file, 0) : 0;
        return hasData ? file[sizeof(uint)..] : null;
    }

    public static string ConvertToUploadData(byte[] data, uint crc) => Convert.ToBase64String(ConvertToFile(data, crc));

    public static byte[]? ConvertFromUploadData(string? text, out uint crc)
    {
        // Base64 never decodes to more bytes than it has characters, so this buffer is large
        // enough. Null, empty or malformed text ends as an empty file and thus as null.
        var file = new byte[text?.Length ?? 0];
        return ConvertFromFile(Convert.TryFromBase64Chars(text, file, out var length) ? file[..length] : [], out crc);
    }

    /// <summary>Gets the record ready that a developer has put into the temporary folder.</summary>
    public static bool LoadFile(BattleLogRecorder recorder) =>
        ReadRecord(Path.Combine(Folders.Temporary, BattleConstants.LogFileName), out var crc) is { } data
        && recorder.LoadInMemory(data, crc) == BtlLogData.Result.Ok;

    internal static byte[]? ReadRecord(string path, out uint crc)
    {
        try
        {
            // A missing file is read as an empty one, so callers get the same null and 0 as for a
            // file that can't be read.
            return ConvertFromFile(File.Exists(path) ? File.ReadAllBytes(path) : [], out crc);
        }
        catch (Exception fault) when (IsFileFault(fault))
        {
            crc = 0;
            return null;
        }
    }

    /// <summary>The battle goes on whether or not its file could be written.</summary>
    internal static void WriteFile(string path, byte[] bytes)
    {
        try
        {
            WholeFile.Write(path, bytes);
        }
        catch (Exception fault) when (IsFileFault(fault))
        {
            Vantrel.Log.Warn($"{Path.GetFileName(path)} wasn't written: {fault.Message}");
        }
    }

    /// <summary>
    /// InvalidDataException, which DecompressText throws, is no IOException and has to be named;
    /// missing files and folders are covered by IOException.
    /// </summary>
    internal static bool IsFileFault(Exception fault) => fault
        is IOException or UnauthorizedAccessException or InvalidDataException or JsonException;
}
