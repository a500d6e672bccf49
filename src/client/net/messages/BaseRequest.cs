using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

/// <summary>
/// One action asked of the game server. The body is built when the request is first sent; a resend repeats the bytes.
/// </summary>
public abstract class BaseRequest(string requestId, string encodeKey, string url)
{
    readonly OrderedDictionary<string, JsonKeyValue> bodyList = [];

    /// <summary>What the request's analytics event says, if anything.</summary>
    protected List<string>? AnalyticsValue { get; private set; }

    protected static IAnalytics Analytics => ConnectHost.Current.Analytics;

    public string GetRequestID() => requestId;

    public string GetEncodeKey() => encodeKey;

    public string GetUrl() => url;

    public void SetAnalyticsValue(List<string>? value) => AnalyticsValue = value;

    /// <summary>Adds the request's own tables.</summary>
    protected abstract void CreateBody();

    /// <summary>Runs after the success callback.</summary>
    public virtual void OnKpiEvent() { }

    protected void AddBody(string code, JsonKeyValue table) => bodyList.Add(code, table);

    public byte[] CreateRequest()
    {
        var header = CreateHeader();
        CreateBody();
        CreateVersion();
        CreateSgnalKey();
        return EnvelopeCodec.EncodeEnvelope(new()
        {
            T_HEADER = header,
            T_BODY = new() { P_KEY = EnvelopeCodec.EncodeBody(bodyList) },
        });
    }

    byte[] CreateHeader() => EnvelopeCodec.EncodeTable(
        new([P_ACTION_TYPE, P_ACTION_REQ_ID, P_IV], [GetRequestID(), "1", GetEncodeKey()]));

    void CreateVersion() => AddBody(T_VERSION.ClassName(), T_VERSION.GetJson());

    void CreateSgnalKey() => AddBody(T_SIGNAL_KEY.ClassName(), T_SIGNAL_KEY.GetJson());
}
