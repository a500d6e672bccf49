/*
 * Common ground of the network tests: it drops the singletons that hold data, installs a host that
 * records what it is asked to do, and builds replies in the wire format. Reply and Message encode
 * their tables first, then Envelope adds the header and encodes the whole, so a reader has to
 * decode in two steps as well.
 */
using Codes = Tessary.ConnectkeyConst;

namespace Vantrel.Tests;

/// <summary>A fresh store, and a way to write replies as the server does.</summary>
public abstract class NetTest : GameTest
{
    private protected readonly TestHost Host = new();

    protected NetTest()
    {
        // These singletons are static and would carry their data from one test into the next.
        MasterManager.Destroy();
        DataManager.Destroy();
        ResponseMessage.Destroy();
        ConnectHost.Current = Host;
    }

    protected static DataManager Store => DataManager.Instance;

    /// <summary>
    /// Fills the store by the same path as a real reply, but without any transfer.
    /// </summary>
    protected static void Receive(string code, JsonKeyValue table) => ReplyReader.UnPack(Reply((code, table)));

    /// <summary>The first row of a table that the request sends.</summary>
    protected static string?[] Sent(BaseRequest request, string code) =>
        EnvelopeCodec.DecodeBody(EnvelopeCodec.DecodeEnvelope(request.CreateRequest()).T_BODY!.P_KEY)[code].P_VALUES[0];

    /// <summary>
    /// Without arguments this is still a valid reply, with an empty body.
    /// </summary>
    protected static byte[] Reply(params (string Code, JsonKeyValue Table)[] body) => Envelope(new()
    {
        T_BODY = new()
        {
            P_KEY = EnvelopeCodec.EncodeBody(new(body.Select(t => KeyValuePair.Create(t.Code, t.Table)))),
        },
    });

    /// <summary>
    /// Leaves out T_BODY: a message takes the place of data.
    /// </summary>
    protected static byte[] Message(ResponseMessage.MSG_TYPE type, ResponseMessage.MSG_CMD command,
        string errorCode = "") => Envelope(new()
    {
        T_MESSAGE = EnvelopeCodec.EncodeTables([T_MESSAGE.GetJson(type, command, "text", "https://page", errorCode)]),
    });

    /// <summary>
    /// The header is set here for all kinds of reply. The time is a string so that a test can pass
    /// one that is no number.
    /// </summary>
    protected static byte[] Envelope(JsonRequestData envelope, string serverTime = "1700000000")
    {
        envelope.T_HEADER = EnvelopeCodec.EncodeTables([new([Codes.P_STATE, Codes.P_SERVER_TIME], ["0", serverTime])]);
        return EnvelopeCodec.EncodeEnvelope(envelope);
    }
}
