namespace Tessary.Connect;

/// <summary>
/// A screen's request, sent behind whatever the registered jobs hold. It is done when the connection rests again: the
/// reply is stored, or the player has read why there is none. A routine waits for it with "yield return".
/// </summary>
public sealed class ServerCall : Operation
{
    bool isOver;

    ServerCall() { }

    /// <summary>False also when a request before it failed and took it along.</summary>
    public bool Succeeded { get; private set; }

    /// <summary>What the server wants done after a refusal.</summary>
    public ResponseMessage.MSG_CMD Command { get; private set; }

    public override bool IsDone => isOver |= !ConnectManager.IsAtWork;

    public static ServerCall Send(BaseRequest request)
    {
        RequestManager.Instance.BatchRequest(false, null);
        return SendAlone(request);
    }

    /// <summary>Without the jobs' requests.</summary>
    public static ServerCall SendAlone(BaseRequest request)
    {
        var call = new ServerCall();
        ConnectManager.Instance.AddRequest(request, () => call.Succeeded = true, command => call.Command = command);
        ConnectManager.Instance.ConnectStart(true, false);
        return call;
    }

    /// <summary>Calls back one way or the other, unless the owner is gone by then.</summary>
    public static void Send(Component owner, BaseRequest request, Action succeeded, Action? refused = null)
    {
        var call = Send(request);
        // Not on the owner itself, whose routines end when a page covers it.
        ConnectManager.Instance.StartRoutine(Await());

        IEnumerator Await()
        {
            yield return call;
            if (owner != null) (call.Succeeded ? succeeded : refused)?.Invoke();
        }
    }
}
