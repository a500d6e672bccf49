using System.Reflection;
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

/// <summary>
/// One action asked of the game server. The body is built when the request is first sent; a resend repeats the bytes.
/// </summary>
public abstract class BaseRequest
{
    readonly ServerActionAttribute action;
    readonly OrderedDictionary<string, JsonKeyValue> bodyList = [];

    protected BaseRequest() => action = GetType().GetCustomAttribute<ServerActionAttribute>()
        ?? throw new InvalidOperationException($"{GetType().Name} doesn't say which [ServerAction] it asks for.");

    /// <summary>What the request's analytics event says, if anything.</summary>
    protected List<string>? AnalyticsValue { get; private set; }

    protected static IAnalytics Analytics => ConnectHost.Current.Analytics;

    public string GetRequestID() => action.Id;

    public string GetEncodeKey() => action.Key;

    public string GetUrl() => action.Url;

    /// <summary>By which dialogs name the request when it fails.</summary>
    public string GetErrorCode() => "C" + action.Error;

    public void SetAnalyticsValue(List<string>? value) => AnalyticsValue = value;

    /// <summary>Where a refusal leads that says nothing of it.</summary>
    public virtual Processing AfterRefusal => Processing.Top;

    /// <summary>Its own screen tells what didn't fit into the bags.</summary>
    public virtual bool TellsOverflow => false;

    /// <summary>Adds the request's own tables.</summary>
    protected abstract void CreateBody();

    /// <summary>The server has done it.</summary>
    public virtual void OnKpiEvent() { }

    protected void AddBody(JsonKeyValue table) => bodyList.Add(table.Code, table);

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

    void CreateVersion() => AddBody(T_VERSION.GetJson());

    void CreateSgnalKey() => AddBody(T_SIGNAL_KEY.GetJson());
}

/// <summary>Where the player goes on after a refusal.</summary>
public enum Processing
{
    /// <summary>The screen stays.</summary>
    Ignore = 0,
    Title = 1,
    Home = 2,
    /// <summary>The current scene, loaded anew.</summary>
    Top = 3,
}
