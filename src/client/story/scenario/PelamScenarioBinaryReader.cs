using System.Buffers.Binary;
using System.Runtime.CompilerServices;
using System.Text;
using Ovrane.Localization;

namespace Ovrane.Pelam;

/// <summary>Where a message's speaker and text stand in the pool.</summary>
public readonly record struct MessageInfo(uint nameOffset, uint textOffset);

/// <summary>
/// Reads a scenario file: records of a code, a count and parameters, then a pool of texts. A command that asks for more
/// than its record holds gets its fallbacks, so older files stay good.
/// </summary>
public sealed class PelamScenarioBinaryReader
{
    const int Word = 4, NoLimit = -1;
    const int SingleLanguageStart = 32, LanguageTable = 16, BlockHeader = 16;

    readonly byte[] scenarioBytes;
    readonly uint offsetToBinarySheet, numToBinarySheet, offsetToStringPool;

    /// <summary>None in a file of one language.</summary>
    readonly List<string>? languageOrder;

    long nowBytesIdx;
    int readCount, readLimit = NoLimit;

    public PelamScenarioBinaryReader(byte[] bytes)
    {
        scenarioBytes = bytes;
        if (WordAt(4) == 0)
        {
            nowBytesIdx = SingleLanguageStart;
            offsetToBinarySheet = WordAt(16);
            offsetToStringPool = WordAt(24);
            return;
        }
        long start = offsetToBinarySheet = WordAt(8);
        nowBytesIdx = start + BlockHeader;
        numToBinarySheet = WordAt(start + 4);
        offsetToStringPool = WordAt(start + 8);
        languageOrder = [];
        var languageNum = WordAt(12);
        for (var at = LanguageTable; languageOrder.Count < languageNum && at + Word <= bytes.Length; at += Word)
            languageOrder.Add(Encoding.ASCII.GetString(bytes, at, Word).Split('\0')[0]);
    }

    /// <summary>Messages come in the file's first language where it lacks this one.</summary>
    public string LanguageCode { get; init; } = nameof(Language.ja);

    /// <summary>A file that is cut off ends there.</summary>
    public int GetCommand() => nowBytesIdx + Word > scenarioBytes.Length ? (int)ScenarioCommand.EOD : (int)Next();

    public uint GetMsgOffset() => Next();
    public uint GetBinaryDataNum() => numToBinarySheet;

    public void StartReadLimit(int readLimit)
    {
        readCount = 0;
        this.readLimit = readLimit;
    }

    /// <summary>Passes over the parameters that nobody has read.</summary>
    public void EndReadLimit()
    {
        nowBytesIdx += Math.Max((long)readLimit - readCount, 0) * Word;
        StartReadLimit(NoLimit);
    }

    public bool IsReadLimitCheck() => readLimit != NoLimit && readCount >= readLimit;

    /// <summary>Counts a parameter as read, unless there is none left.</summary>
    public bool IsReadLimit()
    {
        if (IsReadLimitCheck()) return true;
        readCount++;
        return false;
    }

    public int GetInt32Value(int instead = 0) => IsReadLimit() ? instead : (int)Next();
    public uint GetUInt32Value(uint instead = 0) => IsReadLimit() ? instead : Next();
    public bool GetIntBoolValue(bool instead = false) => IsReadLimit() ? instead : Next() == 1;
    public float GetFloatValue(float instead = 0) => IsReadLimit() ? instead : BitConverter.UInt32BitsToSingle(Next());
    public Vector3 GetFloatValueToVector3(float instead) => new(GetFloatValue(instead));
    public Vector2 GetVector2Value(float instead = 0) => new(GetFloatValue(instead), GetFloatValue(instead));
    public Vector3 GetVector3Value(float instead = 0) => new(GetVector2Value(instead), GetFloatValue(instead));

    public T GetEnumValue<T>(T instead = default) where T : struct, Enum =>
        IsReadLimit() ? instead : Unsafe.BitCast<uint, T>(Next());

    public bool GetEnumSwitchValue(bool instead = false) => GetIntBoolValue(instead);
    public string? GetStringValue(string instead = "") => IsReadLimit() ? instead : GetStringFromPool(Next());
    public Color GetColorValue() => PelamUtility.ConvertStringToColor(GetStringFromPool(GetUInt32Value()));

    public MessageInfo GetMessageInfo(uint instead = 0)
    {
        if (languageOrder is null) return new(instead, GetUInt32Value());
        if (IsReadLimit()) return new(instead, instead);
        var pair = nowBytesIdx + Math.Max(languageOrder.IndexOf(LanguageCode), 0) * 2 * Word;
        nowBytesIdx += languageOrder.Count * 2 * Word;
        return new(WordAt(pair), WordAt(pair + Word));
    }

    /// <summary>None for a text that the file ends in.</summary>
    public string? GetStringFromPool(uint offset)
    {
        var rest = scenarioBytes.AsSpan(
            (int)Math.Min((long)offsetToBinarySheet + offsetToStringPool + offset, scenarioBytes.Length));
        return rest.IndexOf((byte)0) is >= 0 and var length ? Encoding.UTF8.GetString(rest[..length]) : null;
    }

    uint Next() => WordAt((nowBytesIdx += Word) - Word);

    uint WordAt(long place) => place + Word > scenarioBytes.Length
        ? 0
        : BinaryPrimitives.ReadUInt32LittleEndian(scenarioBytes.AsSpan((int)place));
}
