/*
 * Holds the wire format in place: the bytes of a request's envelope and header, the tables that
 * the base class puts in each body, the shape of the code names, and the way of a table through
 * Write and Read. The header is compared as raw bytes, because decoding alone would also accept
 * another encoding of the same content.
 */
using Codes = Tessary.ConnectkeyConst;

namespace Vantrel.Tests;

public class EnvelopeTests : NetTest
{
    /// <summary>
    /// Adds no table of its own, so the body shows just what the base class contributes. The
    /// attribute's "action" and "key" come back in the header's row.
    /// </summary>
    [ServerAction("PLAIN", "path", "action", "key")]
    sealed class PlainRequest : BaseRequest
    {
        protected override void CreateBody() { }
    }

    [Fact]
    public void ARequestHasTheAgreedBytes()
    {
        // Must be set before the request is built; it comes back as "7" in the second version row.
        Store.UnifiedVersionInfo.UnifiedVersionID = 7;

        var bytes = new PlainRequest().CreateRequest();

        // {"T_HEADER": bin, "T_MESSAGE": nil, "T_BODY": {"P_KEY": bin}}
        byte[] start = [0x83, 0xA8, .. "T_HEADER"u8, 0xC4];
        Assert.Equal(start, bytes[..start.Length]);
        var envelope = EnvelopeCodec.DecodeEnvelope(bytes);
        byte[] header =
        [
            0x82, 0xA6, .. "P_KEYS"u8, 0x93, 0xA8, .. "rHdpg9z4"u8, 0xA8, .. "sW4A8nTd"u8, 0xA8, .. "Kip19Ydk"u8,
            0xA8, .. "P_VALUES"u8, 0x91, 0x93, 0xA6, .. "action"u8, 0xA1, .. "1"u8, 0xA3, .. "key"u8,
        ];
        Assert.Equal(header, envelope.T_HEADER);
        Assert.Null(envelope.T_MESSAGE);

        var body = EnvelopeCodec.DecodeBody(envelope.T_BODY!.P_KEY);
        Assert.Equal([Codes.T_VERSION, Codes.T_SIGNAL_KEY], body.Keys);
        Assert.Equal(["F_VERSION_ANDROID", "Android", "1000000"], body[Codes.T_VERSION].P_VALUES[0]);
        Assert.Equal([Codes.P_UNIFIED_VERSION_ID, null, "7"], body[Codes.T_VERSION].P_VALUES[1]);
        // No reply has handed out a key yet. The table is sent all the same, with null in its
        // cell.
        Assert.Equal([null], body[Codes.T_SIGNAL_KEY].P_VALUES[0]);
    }

    [Fact]
    public void EveryCodeHasOneName()
    {
        var codes = new[] { typeof(ConnectkeyConst), typeof(ActionkeyConst) }
            .SelectMany(registry => registry.GetFields())
            .Select(field => (field.Name, Code: (string)field.GetRawConstantValue()!))
            .ToList();

        Assert.Equal(codes.Count, codes.Select(c => c.Code).Distinct().Count());
        // Three shapes are allowed: a code equal to its name; for URL_ names a slash, eight
        // characters and ".php"; otherwise letters and digits, 16 of them if the name starts with
        // A and 8 if not.
        Assert.All(codes, c => Assert.True(
            c.Code == c.Name
            || c.Name.StartsWith("URL_") && c.Code is ['/', .. { Length: 8 }, '.', 'p', 'h', 'p']
            || c.Code.All(char.IsAsciiLetterOrDigit) && c.Code.Length == (c.Name[0] == 'A' ? 16 : 8), c.Name));
    }

    [Fact]
    public void ATableReadsWhatItWrote()
    {
        // Chosen for values that are easily lost on the way: empty strings, a name outside ASCII
        // and a negative number.
        var device = new OpeDevice
        {
            RegisterId = "id", DeviceId = "", RegisterPassword = "", HandleName = "名前", RegisterState = -2,
            FriendId = 5,
        };

        Assert.Equal([device], T_OPE_DEVICE.Read(T_OPE_DEVICE.Write([device])));
    }
}
