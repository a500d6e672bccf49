/*
 * Keeps requests by their handle and takes their sounds through loading and unloading. Register
 * starts loads at once, while Unregister only flags elements and queues their requests; Step has
 * to be called again and again, because it does the flagged unloads and finishes the loads that
 * are done. An awaited load is counted both here and on its request, and the IsReady of each rests
 * on that count.
 */
using Vantrel.Assets;
using Vantrel.Audio;

namespace Ovrane.Sound;

/// <summary>Knows the registered requests, and loads and unloads their sounds.</summary>
/// <param name="stop">Ends what plays before its sound is unloaded.</param>
sealed class RequestBank(Action<SoundKey> stop)
{
    readonly Dictionary<uint, SoundRequest> requests = [];
    readonly List<ReadData> requestRegisterList = [];
    readonly List<SoundRequest> requestRemoveQueue = [];
    int requestBusyCount;

    /// <summary>No awaited load and no unload is under way.</summary>
    public bool IsReady => requestBusyCount == 0 && requestRemoveQueue.Count == 0;

    public IReadOnlyDictionary<uint, SoundRequest> Requests => requests;

    /// <summary>Loads its sounds, or those of some load types, unless they are there.</summary>
    public void Register(SoundRequest request, int[]? loadTypes)
    {
        request.IsRegistered = true;
        requests[request.HandleID] = request;
        foreach (var element in request)
        {
            if (loadTypes != null && !loadTypes.Contains(element.LoadType)) continue;
            // Calls off an unload that was asked for but not done yet. The request may still be
            // queued, but Unload then passes over this element.
            element.shouldBeUnload = false;
            if (element.CanLoad) LoadAudio(request, element, isAwaited: true);
        }
    }

    /// <summary>
    /// A load that isn't awaited is finished by Step as well, but neither IsReady waits for it.
    /// </summary>
    public void LoadAudio(SoundRequest request, Element element, bool isAwaited)
    {
        if (element.IsBusy || element.IsReady) return;
        if (element.BundleName.Length == 0)
        {
            // A built-in sound is there at once, so it never enters the list or the counts. The
            // name is cut at its first dot: "a.b.wav" asks for "a".
            element.AudioClip = BuiltIn.Get<AudioClip>(element.ResourceName.Split('.')[0]);
            element.state = element.AudioClip != null ? Element.State.Loaded : Element.State.Error;
            return;
        }
        element.state = Element.State.Loading;
        requestRegisterList.Add(new ReadData(request, element, isAwaited));
        if (isAwaited) Await(request, 1);
    }

    /// <summary>Sounds that are still on their way are unloaded when they have come.</summary>
    public void Unregister(int[] loadTypes)
    {
        foreach (var request in requests.Values)
        {
            var isConcerned = false;
            foreach (var element in request)
            {
                if (!loadTypes.Contains(element.LoadType)) continue;
                isConcerned = element.shouldBeUnload = true;
            }
            if (isConcerned && !requestRemoveQueue.Contains(request)) requestRemoveQueue.Add(request);
        }
    }

    public void Step()
    {
        // Backwards, so that RemoveAt shifts only entries already visited. Unloads go first: a
        // flagged sound whose load finishes below is unloaded by a later Step.
        for (var i = requestRemoveQueue.Count - 1; i >= 0; i--)
            if (Unload(requestRemoveQueue[i])) requestRemoveQueue.RemoveAt(i);
        for (var i = requestRegisterList.Count - 1; i >= 0; i--)
        {
            var load = requestRegisterList[i];
            if (!load.IsDone) continue;
            requestRegisterList.RemoveAt(i);
            load.Finish();
            // Comes after Finish, so that the request can't count as ready before Finish has run.
            if (load.IsAwaited) Await(load.Request, -1);
        }
    }

    void Await(SoundRequest request, int change)
    {
        requestBusyCount += change;
        request.AwaitedLoads += change;
    }

    /// <summary>False while some of it still loads.</summary>
    bool Unload(SoundRequest request)
    {
        var isDone = true;
        foreach (var element in request)
        {
            // A busy element keeps the request queued, flagged or not, while the others are still
            // unloaded in this pass.
            if (element.IsBusy) isDone = false;
            else if (element.shouldBeUnload) Unload(request, element);
        }
        return isDone;
    }

    void Unload(SoundRequest request, Element element)
    {
        if (element.AudioClip != null)
        {
            stop(new SoundKey(request, element.ReqNo, SoundKey.WildCard));
            element.AudioClip.UnloadData();
            element.state = Element.State.Empty;
        }
        element.AudioClip = null;
        element.IntroAudio = null;
        element.shouldBeUnload = false;
    }
}
