namespace Tessary.Connect;

/// <summary>Sends one kind of change that the player makes on the device first.</summary>
public abstract class RequestJob
{
    /// <summary>Lower goes first.</summary>
    public int priority = 128;
    /// <summary>The job had something to send in the last batch.</summary>
    public bool shouldBeRequest;
    public string name = "";
    /// <summary>The job sends what <see cref="GetRequests"/> lists.</summary>
    public bool multiRequest;
    public Action? successCallback;
    public Action<ResponseMessage.MSG_CMD>? errorCallback;

    /// <summary>Whether there is something to send.</summary>
    public abstract bool Query();

    public abstract BaseRequest GetRequest();

    /// <summary>The batch is over, well or not.</summary>
    public virtual void OnFinished() { }

    public virtual List<BaseRequest> GetRequests() => [];

    /// <summary>Registers a job under its name; further calls do nothing.</summary>
    protected static void Register<T>(string name) where T : RequestJob, new()
    {
        var manager = RequestManager.Instance;
        if (manager.FindJob(name) is null) manager.RegisterJob(new T { name = name });
    }
}
