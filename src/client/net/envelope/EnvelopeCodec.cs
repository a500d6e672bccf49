/*
 * Writes and reads the message formats by hand, member by member. Each public method hands a Write
 * or Read method to the generic Encode or Decode, which set up the buffer and turn the library's
 * read errors into WireFormatException. The formats nest: an envelope holds byte strings that are
 * encoded messages themselves, so a caller decodes the envelope first and then each part with the
 * method that fits it. Record readers take members in any order and skip names they don't know.
 */
using System.Buffers;
using MessagePack;
using static Tessary.ConnectkeyConst;
using BodyTables = System.Collections.Generic.OrderedDictionary<string, Tessary.Connect.JsonKeyValue>;

namespace Tessary.Connect;

/// <summary>
/// The envelope and its parts as MessagePack. Records are maps from member name to value. Client and server both speak
/// through here; what cannot be read fails with a <see cref="WireFormatException"/>.
/// </summary>
public static class EnvelopeCodec
{
    /// <summary>
    /// The writer and reader are ref structs that carry their own position. They must go by
    /// reference, which Action and Func can't express; a copy would leave the caller's position
    /// behind.
    /// </summary>
    delegate void Encoder<T>(ref MessagePackWriter writer, T value);

    delegate T Decoder<T>(ref MessagePackReader reader);

    public static byte[] EncodeTable(JsonKeyValue table) => Encode(table, WriteTable);

    public static JsonKeyValue DecodeTable(ReadOnlyMemory<byte> data) => Decode(data, ReadTable);

    public static byte[] EncodeTables(IReadOnlyList<JsonKeyValue> tables) => Encode(tables, WriteTables);

    public static JsonKeyValue[] DecodeTables(ReadOnlyMemory<byte> data) => Decode(data, ReadTables);

    public static byte[] EncodeBody(BodyTables tables) => Encode(tables, WriteBody);

    public static BodyTables DecodeBody(ReadOnlyMemory<byte> data) => Decode(data, ReadBody);

    public static byte[] EncodeEnvelope(JsonRequestData envelope) => Encode(envelope, WriteEnvelope);

    public static JsonRequestData DecodeEnvelope(ReadOnlyMemory<byte> data) => Decode(data, ReadEnvelope);

    static byte[] Encode<T>(T value, Encoder<T> encoder)
    {
        var buffer = new ArrayBufferWriter<byte>();
        var writer = new MessagePackWriter(buffer);
        encoder(ref writer, value);
        // The writer may still hold bytes that the buffer hasn't been told of; without the flush
        // WrittenSpan could lack the end.
        writer.Flush();
        return buffer.WrittenSpan.ToArray();
    }

    static T Decode<T>(ReadOnlyMemory<byte> data, Decoder<T> decoder)
    {
        var reader = new MessagePackReader(data);
        try
        {
            return decoder(ref reader);
        }
        catch (Exception e) when (e is MessagePackSerializationException or EndOfStreamException or OverflowException)
        {
            // A value of the wrong kind, a message that ends early and a number out of range
            // arrive as these exceptions. Callers such as TakeReply then have one type to catch
            // for unreadable data.
            throw new WireFormatException("unreadable message", e);
        }
    }

    /// <summary>
    /// Columns "id" and "name" with the rows "1", "A" and "2", null become a map of two members: an
    /// array of 2 texts, and an array of 2 arrays with 2 texts each. The null is written as nil.
    /// </summary>
    static void WriteTable(ref MessagePackWriter writer, JsonKeyValue table)
    {
        writer.WriteMapHeader(2);
        writer.Write(P_KEYS);
        WriteTexts(ref writer, table.P_KEYS);
        writer.Write(P_VALUES);
        writer.WriteArrayHeader(table.P_VALUES.Length);
        foreach (var row in table.P_VALUES)
            WriteTexts(ref writer, row);
    }

    /// <summary>
    /// A member that is missing or nil leaves the value a new JsonKeyValue starts with.
    /// </summary>
    static JsonKeyValue ReadTable(ref MessagePackReader reader)
    {
        var table = new JsonKeyValue();
        for (var members = reader.ReadMapHeader(); members > 0; members--)
        {
            switch (reader.ReadString())
            {
                // The guard consumes a nil when there is one. The name then falls to the shared
                // case below, which does nothing, and the reader already stands at the next name.
                case P_KEYS when !reader.TryReadNil():
                    table.P_KEYS = ReadTexts(ref reader)!;
                    // ReadTexts lets null through because cells may be null; column codes may not,
                    // so they are checked here.
                    if (Array.IndexOf(table.P_KEYS, null) >= 0)
                        throw new WireFormatException("a column without a code");
                    break;
                case P_VALUES when !reader.TryReadNil():
                    // The count is only a claim: memory follows what is really there.
                    var rows = new List<string?[]>();
                    for (var left = reader.ReadArrayHeader(); left > 0; left--) rows.Add(ReadTexts(ref reader));
                    table.P_VALUES = [.. rows];
                    break;
                case P_KEYS or P_VALUES:
                    break;
                default:
                    // The value must be passed over whole, nested parts included, or the next
                    // ReadString would start in the middle of it.
                    reader.Skip();
                    break;
            }
        }
        return table;
    }

    static void WriteTexts(ref MessagePackWriter writer, string?[] texts)
    {
        writer.WriteArrayHeader(texts.Length);
        foreach (var text in texts)
            writer.Write(text);
    }

    /// <summary>
    /// A nil element becomes a null text, but a nil in place of the array itself has no array
    /// header and fails.
    /// </summary>
    static string?[] ReadTexts(ref MessagePackReader reader)
    {
        var texts = new string?[reader.ReadArrayHeader()];
        for (var i = 0; i < texts.Length; i++)
            texts[i] = reader.ReadString();
        return texts;
    }

    static void WriteTables(ref MessagePackWriter writer, IReadOnlyList<JsonKeyValue> tables)
    {
        writer.WriteArrayHeader(tables.Count);
        foreach (var table in tables)
            WriteTable(ref writer, table);
    }

    static JsonKeyValue[] ReadTables(ref MessagePackReader reader)
    {
        var tables = new JsonKeyValue[reader.ReadArrayHeader()];
        for (var i = 0; i < tables.Length; i++)
            tables[i] = ReadTable(ref reader);
        return tables;
    }

    /// <summary>
    /// Tables go out in the order in which they were added, which OrderedDictionary keeps, and
    /// ReadBody rebuilds them in that order.
    /// </summary>
    static void WriteBody(ref MessagePackWriter writer, BodyTables tables)
    {
        writer.WriteMapHeader(tables.Count);
        foreach (var (code, table) in tables)
        {
            writer.Write(code);
            WriteTable(ref writer, table);
        }
    }

    static BodyTables ReadBody(ref MessagePackReader reader)
    {
        var tables = new BodyTables();
        for (var count = reader.ReadMapHeader(); count > 0; count--)
        {
            // The code is read before its table, as it was written. A nil code fails at once, and
            // TryAdd refuses a repeated one: with the codes "a", "b", "a" the third entry fails
            // instead of replacing the first.
            if (reader.ReadString() is not { } code || !tables.TryAdd(code, ReadTable(ref reader)))
                throw new WireFormatException("a table without a code of its own");
        }
        return tables;
    }

    /// <summary>
    /// Null members are written as nil rather than left out, so the count of 3 holds on both ways
    /// out of the method.
    /// </summary>
    static void WriteEnvelope(ref MessagePackWriter writer, JsonRequestData envelope)
    {
        writer.WriteMapHeader(3);
        writer.Write(T_HEADER);
        writer.Write(envelope.T_HEADER);
        writer.Write(ConnectkeyConst.T_MESSAGE);
        writer.Write(envelope.T_MESSAGE);
        writer.Write(ConnectkeyConst.T_BODY);
        if (envelope.T_BODY is null)
        {
            writer.WriteNil();
            return;
        }
        // The body is a record of its own, with the encoded tables as its single member.
        writer.WriteMapHeader(1);
        writer.Write(P_KEY);
        writer.Write(envelope.T_BODY.P_KEY);
    }

    /// <summary>
    /// Missing and nil members both end as null, so a caller must check a part before decoding it.
    /// If a name is repeated, the last value stands.
    /// </summary>
    static JsonRequestData ReadEnvelope(ref MessagePackReader reader)
    {
        var envelope = new JsonRequestData();
        for (var members = reader.ReadMapHeader(); members > 0; members--)
        {
            switch (reader.ReadString())
            {
                case T_HEADER:
                    envelope.T_HEADER = ReadBytes(ref reader);
                    break;
                case ConnectkeyConst.T_MESSAGE:
                    envelope.T_MESSAGE = ReadBytes(ref reader);
                    break;
                case ConnectkeyConst.T_BODY:
                    // Nil has to be tested first, because ReadMapHeader would fail on it.
                    envelope.T_BODY = reader.TryReadNil() ? null : ReadBodyRecord(ref reader);
                    break;
                default:
                    reader.Skip();
                    break;
            }
        }
        return envelope;
    }

    /// <summary>
    /// A body record without P_KEY gives an object whose P_KEY is null, which differs from an
    /// envelope whose body is null.
    /// </summary>
    static T_BODY ReadBodyRecord(ref MessagePackReader reader)
    {
        var body = new T_BODY();
        for (var members = reader.ReadMapHeader(); members > 0; members--)
        {
            if (reader.ReadString() == P_KEY) body.P_KEY = ReadBytes(ref reader);
            else reader.Skip();
        }
        return body;
    }

    /// <summary>
    /// ReadBytes gives a view of the input, or null for nil. The copy lets the result outlive the
    /// received buffer.
    /// </summary>
    static byte[]? ReadBytes(ref MessagePackReader reader) => reader.ReadBytes()?.ToArray();
}

/// <summary>
/// The envelope of every request and reply. Its members hold encoded tables: one table as a request's header, an array
/// of them as a reply's header and as a server message.
/// </summary>
public sealed class JsonRequestData
{
    /// <summary>
    /// DecodeTable reads this in a request, DecodeTables in a reply; the bytes themselves don't
    /// tell which one fits.
    /// </summary>
    public byte[]? T_HEADER;
    public byte[]? T_MESSAGE;
    /// <summary>
    /// Null when the envelope has no body or a nil one.
    /// </summary>
    public T_BODY? T_BODY;
}

/// <summary>
/// Adds one level between envelope and tables: a reader goes through T_BODY to P_KEY and hands
/// those bytes to DecodeBody.
/// </summary>
public sealed class T_BODY
{
    /// <summary>The encoded map from table code to table.</summary>
    public byte[]? P_KEY;
}
