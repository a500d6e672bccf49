namespace Tessary.Connect;

/// <summary>Lets the registered jobs send pending changes ahead of a screen's own request.</summary>
public sealed class RequestManager : SingletonComponent<RequestManager>
{
    readonly List<RequestJob> jobs = [];
    bool isBatchOpen;
    Action? finishCallback;

    public IReadOnlyList<RequestJob> Jobs => jobs;

    /// <summary>A batch that this manager started is under way.</summary>
    public bool IsBusy { get; private set; }

    public void RegisterJob(RequestJob job)
    {
        if (jobs.Contains(job)) return;
        var index = jobs.FindIndex(other => other.priority > job.priority);
        jobs.Insert(index < 0 ? jobs.Count : index, job);
    }

    public RequestJob? FindJob(string name) => jobs.Find(job => job.name == name);

    /// <summary>
    /// Queues the requests of every job with something to send, and tells whether there was any. With
    /// <paramref name="autoStart"/> they go out at once, otherwise with whatever the caller queues next.
    /// </summary>
    public bool BatchRequest(bool autoStart, Action? finishCallback)
    {
        var any = false;
        foreach (var job in jobs)
        {
            job.shouldBeRequest = job.Query();
            if (!job.shouldBeRequest) continue;
            any = isBatchOpen = true;
            List<BaseRequest> requests = job.multiRequest ? job.GetRequests() : [job.GetRequest()];
            foreach (var request in requests)
                ConnectManager.Instance.AddRequest(request, job.successCallback, job.errorCallback);
        }
        if (autoStart && any) ConnectStart(finishCallback);
        return any;
    }

    public void ConnectStart(Action? finishCallback)
    {
        this.finishCallback = finishCallback;
        IsBusy = isBatchOpen = true;
        ConnectManager.Instance.ConnectStart(true, false);
    }

    /// <summary>Ends a batch once the connection is idle, whoever started it.</summary>
    protected override void OnUpdate()
    {
        if (!isBatchOpen || ConnectManager.IsAtWork) return;
        IsBusy = isBatchOpen = false;
        foreach (var job in jobs)
        {
            if (job.shouldBeRequest) job.OnFinished();
        }
        Callbacks.CallOnce(ref finishCallback);
    }
}
