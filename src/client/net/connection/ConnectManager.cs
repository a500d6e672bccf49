using Vantrel.Platform;
using static Tessary.Data.ResponseMessage;

namespace Tessary.Connect;

/// <summary>
/// The one channel to the game server. It sends one call at a time and takes its reply over. A call that fails is
/// either sent again as it was, or it ends, and with it those that wait behind it.
/// </summary>
public sealed partial class ConnectManager : Component
{
    const int SuccessResponseCode = 200;

    /// <summary>A longer limit than this many seconds is taken for a mistake.</summary>
    const int LongestTimeout = 10, UsualTimeout = 5;

    enum Reply { None, Garbled, Message, Data }

    static ConnectManager? instance;

    /// <summary>The first one is under way.</summary>
    readonly List<ServerCall> calls = [];
    readonly Held<WaitingSign> signs = new(WaitingSign.None, static (one, other) => one > other ? one : other);

    WaitingSign shownSign;
    HttpRequest? request;

    /// <summary>A message has the player's attention, or what follows from it.</summary>
    bool isTelling;
    /// <summary>Another scene is on its way, and the calls of this one wait for it.</summary>
    bool isLeaving;
    /// <summary>The game ends, and nobody reads messages any more.</summary>
    bool isEnding;
    MSG_CMD command;

    /// <exception cref="InvalidOperationException">Before <see cref="Create"/> and after a reboot.</exception>
    public static ConnectManager Instance =>
        instance != null ? instance : throw new InvalidOperationException("There is no connection.");

    /// <summary>Something is asked of the server, be it without the player's knowledge.</summary>
    public static bool IsAtWork => instance != null && instance.calls.Count > 0;

    /// <summary>The player waits for the server: what is tapped now doesn't count.</summary>
    public static bool IsAwaited => instance != null && instance.signs.IsHeld;

    static IConnectHost Host => ConnectHost.Current;

    public static ConnectManager Create()
    {
        if (instance != null) return instance;
        var owner = new SceneObject(nameof(ConnectManager));
        Scenes.KeepAlive(owner);
        return instance = owner.Add<ConnectManager>();
    }

    public static void Destroy()
    {
        if (instance != null) Destroy(instance.Owner);
        instance = null;
    }

    /// <summary>The screen that was kept waiting after a refusal has given way to another scene.</summary>
    public static void OnSceneChanged()
    {
        if (instance != null && instance.isLeaving) instance.LetGo();
    }

    /// <summary>
    /// Sends what the player has changed while nobody waits for it: a page was left, or the program ends.
    /// </summary>
    public static void SendChanges()
    {
        if (instance != null) ServerCall.SendChanges(WaitingSign.None);
    }

    /// <summary>As <see cref="SendChanges"/>, also when a message has kept them waiting.</summary>
    public static void SendLastChanges()
    {
        instance.IfExists?.isEnding = true;
        FinishChanges();
    }

    /// <summary>The engine waits a moment for all that is on its way.</summary>
    static void FinishChanges()
    {
        SendChanges();
        if (IsAtWork) Engine.Finish(instance!.calls[^1]);
    }

    /// <summary>Lets the player wait from one call to the next, or for other things.</summary>
    public Held<WaitingSign>.Hold Hold(WaitingSign sign, Component owner) => signs.Take(sign, owner);

    internal ServerCall Add(ServerCall call, WaitingSign sign)
    {
        if (sign != WaitingSign.None) call.Sign = signs.Take(sign);
        calls.Add(call);
        if (isLeaving) call.Drop();
        return call;
    }

    protected override void OnCreated() => StartRoutine(Work());

    /// <summary>A cover goes a frame later than its call: by then, whoever waited for it has gone on.</summary>
    protected override void OnUpdate() => ShowSign();

    protected override void OnApplicationPaused(bool paused)
    {
        if (paused) FinishChanges();
    }

    protected override void OnApplicationQuit() => SendLastChanges();

    protected override void OnDestroyed()
    {
        ReleaseRequest();
        foreach (var call in calls) call.End();
        calls.Clear();
    }

    void ShowSign()
    {
        var sign = isTelling ? WaitingSign.None : signs.Value;
        if (sign == shownSign) return;
        shownSign = sign;
        Host.ShowConnecting(sign != WaitingSign.None, sign == WaitingSign.Sign);
    }

    IEnumerator Work()
    {
        while (true)
        {
            while (calls.Count == 0 || isLeaving) yield return null;
            yield return Serve(calls[0]);
        }
    }

    IEnumerator Serve(ServerCall call)
    {
        var asked = call.Request;
        // The server knows a request that comes again by its bytes.
        var body = asked.CreateRequest();
        var reply = Reply.None;
        while (reply != Reply.Data)
        {
            var wasGarbled = reply == Reply.Garbled;
            var isLast = isEnding;
            yield return Transfer(asked, body);
            reply = TakeReply(asked);
            ReleaseRequest();
            // It may have been damaged on its way, and the server has it still.
            if (reply == Reply.Data || (reply == Reply.Garbled && !wasGarbled)) continue;
            if (reply == Reply.Message) yield return TellMessage(asked);
            else if (!isLast) yield return TellFailure(asked, isFinal: reply == Reply.Garbled);
            if (reply == Reply.Message ? command != MSG_CMD.CMD_RETRY : isLast)
            {
                if (reply == Reply.Message) call.Refuse(command, isLeaving);
                else call.Drop();
                // Those behind it count on it, and were never sent.
                foreach (var unsent in calls.Skip(1)) unsent.Drop();
                if (!isLeaving) LetGo();
                if (isEnding) FinishChanges();
                isEnding = false;
                yield break;
            }
            yield return Pause();
        }
        if (DataManager.Instance.ItemOverflowInfoList.Count > 0 && !asked.TellsOverflow) yield return TellOverflow();
        calls.Remove(call);
        call.Accept();
        call.End();
        asked.OnKpiEvent();
    }

    /// <summary>Until all has come, or nothing more does.</summary>
    IEnumerator Transfer(BaseRequest asked, byte[] body)
    {
        request = new HttpRequest(Host.ConstConfig.Current.AppURI + asked.GetUrl(), body)
        {
            Headers = { ["Content-type"] = "application/x-msgpack" },
        };
        request.Send();
        var limit = (int)Host.ConstConfig.Current.WebApiTimeout;
        if (limit > LongestTimeout) limit = UsualTimeout;
        var silence = new TransferSilence();
        while (!request.IsDone)
        {
            if (silence.IsLongerThan(limit, request.ReceivedBytes) && asked is not DebugToolRequest) yield break;
            yield return null;
        }
    }

    Reply TakeReply(BaseRequest asked)
    {
        if (request is not { IsDone: true, Status: SuccessResponseCode }) return Reply.None;
        try
        {
            return ReplyReader.UnPack(request.Data) ? Reply.Data : Reply.Message;
        }
        catch (WireFormatException fault)
        {
            Log.Warn($"{asked.GetType().Name}: {fault.Message}");
        }
        catch (Exception fault)
        {
            Log.Error(asked.GetType().Name, fault);
        }
        return Reply.Garbled;
    }

    IEnumerator Pause()
    {
        var end = Time.Real + (int)Host.ConstConfig.Current.WebApiTimeoutInterval;
        while (Time.Real < end && !isEnding) yield return null;
    }

    /// <summary>All calls have ended, answered or not: whoever waits goes on.</summary>
    void LetGo()
    {
        foreach (var call in calls) call.End();
        calls.Clear();
        isTelling = isLeaving = false;
    }

    /// <summary>Breaks off the transfer, if one is under way.</summary>
    void ReleaseRequest()
    {
        request?.Dispose();
        request = null;
    }
}
