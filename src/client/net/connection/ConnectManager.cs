using Vantrel.Platform;

namespace Tessary.Connect;

/// <summary>
/// The one channel to the game server. It sends the queued requests one at a time, takes their replies over and runs
/// their callbacks. A request that fails is either sent again as it was, or it ends the run and the queue with it.
/// </summary>
public sealed partial class ConnectManager : Component
{
    const int SuccessResponseCode = 200;

    /// <summary>A longer limit than this many seconds is taken for a mistake.</summary>
    const int LongestTimeout = 10, UsualTimeout = 5;

    static ConnectManager? instance;

    readonly Queue<Api> apiQueue = new();
    readonly StateMachineDelegator state = new();
    readonly ReplyReader replies = new();

    Api? currentApi;
    Api? reserveApi;
    HttpRequest? request;
    byte[]? createReqData;
    bool isShowDialog;
    bool isErrorTransitionHandle;

    bool dispConnect;
    bool dispNoBackDrop;
    bool dispConnectControl = true;

    int timeoutBase;
    int retryTimeBase;
    double timeoutTime;
    double retryTime;
    long oldDownloadedBytes;

    /// <exception cref="InvalidOperationException">Before <see cref="Create"/> and after a reboot.</exception>
    public static ConnectManager Instance =>
        instance != null ? instance : throw new InvalidOperationException("There is no connection.");

    /// <summary>There is a connection, and it is busy.</summary>
    public static bool IsAtWork => instance != null && instance.IsBusy;

    /// <summary>From <see cref="ConnectStart"/> until the last queued request is answered or dropped.</summary>
    public bool Connecting { get; private set; }

    public bool IsBusy => Connecting || apiQueue.Count > 0;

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

    /// <summary>Queues a request; <see cref="ConnectStart"/> sends it.</summary>
    public void AddRequest(BaseRequest request, Action? success = null,
        Action<ResponseMessage.MSG_CMD>? error = null) =>
        apiQueue.Enqueue(new(request, success, error));

    /// <summary>
    /// Sends what is queued: from the next frame on and behind an indicator, or at once and unseen.
    /// </summary>
    public void ConnectStart(bool disp, bool noBackDrop)
    {
        isErrorTransitionHandle = false;
        Connecting = true;
        dispConnect = disp;
        dispNoBackDrop = noBackDrop;
        if (!disp && currentApi is null) state.Transition(StateConnect);
    }

    /// <summary>The screen that was kept waiting after a refusal has given way to another scene.</summary>
    public static void OnSceneChanged()
    {
        if (instance == null || !instance.isErrorTransitionHandle) return;
        instance.isErrorTransitionHandle = instance.Connecting = false;
    }

    /// <summary>Lets a caller show the indicator for as long as it wants.</summary>
    public void ShowConnectingSelf(bool show, bool noBackDrop)
    {
        dispConnectControl = !show;
        Host.ShowConnecting(show, noBackDrop);
    }

    protected override void OnCreated()
    {
        var config = Host.ConstConfig.Current;
        timeoutBase = (int)config.WebApiTimeout <= LongestTimeout ? (int)config.WebApiTimeout : UsualTimeout;
        retryTimeBase = (int)config.WebApiTimeoutInterval;
        state.Transition(StateWait);
    }

    protected override void OnUpdate() => state.UpdateMe();

    protected override void OnDestroyed() => ReleaseRequest();

    void StateWait(StateMachineDelegator.Signal signal)
    {
        if (signal != StateMachineDelegator.Signal.Execute || !Connecting || !dispConnect || isErrorTransitionHandle)
            return;
        if (dispConnectControl) Host.ShowConnecting(true, dispNoBackDrop);
        state.Transition(StateConnect);
    }

    void StateConnect(StateMachineDelegator.Signal signal)
    {
        if (signal == StateMachineDelegator.Signal.Enter && !SendRequest()) state.Transition(StateWait);
        else if (signal == StateMachineDelegator.Signal.Execute) ResponseWait();
    }

    void StateSuccess(StateMachineDelegator.Signal signal)
    {
        if (signal == StateMachineDelegator.Signal.Enter)
        {
            isShowDialog = DataManager.Instance.ItemOverflowInfoList.Count > 0 && !IsItemOverflowDialogException();
            if (isShowDialog) Host.OpenItemOverflowInfoDialog(DialogEnd);
        }
        else if (signal == StateMachineDelegator.Signal.Execute && !isShowDialog)
        {
            try
            {
                currentApi!.ConnectSuccess();
            }
            finally
            {
                currentApi = null;
                state.Transition(StateConnect);
            }
        }
    }

    void StateError(StateMachineDelegator.Signal signal)
    {
        switch (signal)
        {
            case StateMachineDelegator.Signal.Enter:
                ShowDialog();
                break;
            case StateMachineDelegator.Signal.Execute when !isShowDialog && reserveApi is not null:
                state.Transition(RetryWait);
                break;
            case StateMachineDelegator.Signal.Execute when !isShowDialog:
                // The callback comes last: what it queues belongs to a new run.
                var failed = currentApi!;
                currentApi = null;
                apiQueue.Clear();
                state.Transition(StateWait);
                failed.ConnectError();
                break;
            case StateMachineDelegator.Signal.Exit when reserveApi is null:
                ConnectEnd();
                break;
        }
    }

    /// <summary>The dialog's button leads on.</summary>
    void HttpErrorWait(StateMachineDelegator.Signal signal) { }

    void RetryWait(StateMachineDelegator.Signal signal)
    {
        if (signal == StateMachineDelegator.Signal.Enter)
        {
            retryTime = Time.Real + retryTimeBase;
        }
        else if (signal == StateMachineDelegator.Signal.Execute && Time.Real >= retryTime)
        {
            (reserveApi, currentApi) = (currentApi, null);
            ConnectStart(false, false);
        }
    }

    /// <summary>Sends the call set aside or the next of the queue; false when there is none.</summary>
    bool SendRequest()
    {
        if (reserveApi is not null)
        {
            (currentApi, reserveApi) = (reserveApi, null);
        }
        else if (apiQueue.TryDequeue(out currentApi))
        {
            createReqData = null;
        }
        else
        {
            ConnectEnd();
            return false;
        }
        createReqData ??= currentApi.Request.CreateRequest();
        request = new HttpRequest(Host.ConstConfig.Current.AppURI + currentApi.Request.GetUrl(), createReqData)
        {
            Headers = { ["Content-type"] = "application/x-msgpack" },
        };
        request.Send();
        timeoutTime = Time.Real;
        oldDownloadedBytes = 0;
        return true;
    }

    void ResponseWait()
    {
        if (request is null)
        {
            DispHttpErrorDialog(isTitle: true);
        }
        else if (request.IsDone)
        {
            if (request.Status == SuccessResponseCode) TakeReply(request.Data);
            else DispHttpErrorDialog(isTitle: false);
            ReleaseRequest();
        }
        else if (request.ReceivedBytes != oldDownloadedBytes || currentApi!.Request is DebugToolRequest)
        {
            timeoutTime = Time.Real;
            oldDownloadedBytes = request.ReceivedBytes;
        }
        else if ((int)(Time.Real - timeoutTime) > timeoutBase)
        {
            ReleaseRequest();
            DispHttpErrorDialog(isTitle: false);
        }
    }

    void TakeReply(ReadOnlyMemory<byte> reply)
    {
        try
        {
            state.Transition(replies.UnPack(reply) ? StateSuccess : StateError);
        }
        catch (WireFormatException fault)
        {
            Log.Warn($"{currentApi!.Name}: {fault.Message}");
            DispHttpErrorDialog(isTitle: true);
        }
        catch (Exception fault)
        {
            Log.Error(currentApi!.Name, fault);
            DispHttpErrorDialog(isTitle: true);
        }
    }

    void ConnectEnd()
    {
        if (dispConnectControl) Host.ShowConnecting(false, false);
        if (!isErrorTransitionHandle) Connecting = false;
    }

    /// <summary>Breaks off the transfer, if one is under way.</summary>
    void ReleaseRequest()
    {
        request?.Dispose();
        request = null;
    }

    void DialogEnd() => isShowDialog = false;
}
