namespace Tessary.Connect;

/// <summary>
/// One request and what becomes of it. It is over when its reply is stored, or when the player has read why there is
/// none; where that leads to another scene, only there. A routine waits for it with "yield return".
/// </summary>
public sealed class ServerCall : Operation
{
    readonly ISending[] changes;

    internal ServerCall(BaseRequest request, params ISending[] changes)
    {
        Request = request;
        this.changes = changes;
    }

    /// <summary>False also when a call before it failed and took it along.</summary>
    public bool Succeeded { get; private set; }

    /// <summary>What the server wants done after a refusal.</summary>
    public ResponseMessage.MSG_CMD Command { get; private set; }

    /// <summary>The refusal has led to another scene: the screen that asked has nothing left to do.</summary>
    public bool LeadsAway { get; private set; }

    internal BaseRequest Request { get; }

    /// <summary>What the player sees meanwhile.</summary>
    internal IDisposable? Sign { get; set; }

    /// <summary>Sends what the player has changed on the device, and then the request.</summary>
    public static ServerCall Send(BaseRequest request, WaitingSign sign = WaitingSign.Cover)
    {
        SendChanges(sign);
        return SendAlone(request, sign);
    }

    public static ServerCall SendAlone(BaseRequest request, WaitingSign sign = WaitingSign.Cover) =>
        ConnectManager.Instance.Add(new ServerCall(request), sign);

    /// <summary>Null when the server knows all that the player has changed. Else it succeeds with all of it.</summary>
    public static ServerCall? SendChanges(WaitingSign sign = WaitingSign.Cover)
    {
        ServerCall? last = null;
        foreach (var call in PendingChanges.Take()) last = ConnectManager.Instance.Add(call, sign);
        return last;
    }

    public static void Send(Component owner, BaseRequest request, Action succeeded, Action? refused = null) =>
        Send(request).Then(owner, succeeded, refused);

    /// <summary>Calls back one way or the other, unless the owner is gone by then.</summary>
    public void Then(Component owner, Action succeeded, Action? refused = null)
    {
        // Not on the owner itself, whose routines end when a page covers it.
        ConnectManager.Instance.StartRoutine(Await());

        IEnumerator Await()
        {
            yield return this;
            if (owner != null) (Succeeded ? succeeded : refused)?.Invoke();
        }
    }

    internal void Accept()
    {
        Settle(isAccepted: true);
        Succeeded = true;
    }

    internal void Refuse(ResponseMessage.MSG_CMD command, bool leadsAway)
    {
        Settle(isAccepted: false);
        Command = command;
        LeadsAway = leadsAway;
    }

    /// <summary>It ends without an answer, sent or not: the next request takes its changes along.</summary>
    internal void Drop()
    {
        foreach (var change in changes) change.PutBack();
    }

    /// <summary>Screens may have shown already what the server was asked for: now they look again.</summary>
    void Settle(bool isAccepted)
    {
        foreach (var sent in changes) sent.Settle(isAccepted);
        DataManager.Instance.OnEdited();
    }

    /// <summary>Whoever waits for it goes on.</summary>
    internal void End()
    {
        Sign?.Dispose();
        IsDone = true;
    }
}

/// <summary>What the player sees of a call, and whether touches wait for it.</summary>
public enum WaitingSign
{
    /// <summary>The player goes on, and waits only for what is asked for next.</summary>
    None,
    Sign,
    /// <summary>Nothing can be touched.</summary>
    Cover,
}
