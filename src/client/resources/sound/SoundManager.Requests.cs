namespace Ovrane.Sound;

public sealed partial class SoundManager
{
    /// <summary>Each request by its handle.</summary>
    public IReadOnlyDictionary<uint, SoundRequest> GetManagedSoundRequests() => requestBank.Requests;

    public SoundRequest? FindSoundRequest(uint id) => requestBank.Requests.GetValueOrDefault(id);

    public static bool IsLoadTypeStreaming(int loadType) => loadType is 1 or 9;

    public uint RegisterSoundRequest(SoundRequest request) => RegisterSoundRequestByLoadTypes(request, null);

    /// <summary>Makes its sounds known, and loads those of the load types that aren't there yet.</summary>
    /// <param name="loadTypes">None for all.</param>
    /// <returns>The handle of the request.</returns>
    public uint RegisterSoundRequestByLoadTypes(SoundRequest request, int[]? loadTypes)
    {
        requestBank.Register(request, loadTypes);
        return request.HandleID;
    }

    /// <param name="requestReadyControl">The request isn't ready until the sound has come.</param>
    public void RegisterSoundElement(SoundRequest request, Element element, bool requestReadyControl) =>
        requestBank.LoadAudio(request, element, requestReadyControl);

    public void UnregisterSoundRequestByLoadTypes(int[] loadTypes) => requestBank.Unregister(loadTypes);

    /// <summary>False, with the reason in the coord, when it can't play.</summary>
    public bool Request(SoundRequest request, uint reqNo, uint thisId, ref Coord coord, SoundExpression? expression,
        SoundComplete? onComplete)
    {
        var element = request.GetElement(reqNo);
        coord.IsLoop = element is { IsLoop: true };
        coord.ErrorCode = element == null ? ErrorCode.NoRequestID
            : element.IsLoop && !coord.AllowLoop ? ErrorCode.LoopSound
            : ErrorCode.Success;
        if (coord.ErrorCode != ErrorCode.Success) return false;
        var handle = GetNewSoundId();
        var isTaken = entrys.TryAdd(new Entry
        {
            Key = new SoundKey(request, reqNo, thisId, handle),
            Command = SoundCommand.Play,
            Element = element,
            Coord = coord,
            Expression = expression,
            CallbackSoundComplete = onComplete,
        });
        (coord.Handle, coord.ErrorCode) = isTaken ? (handle, ErrorCode.Success) : (0, ErrorCode.NoVacancy);
        return isTaken;
    }

    public void Stop(SoundKey key) => entrys.TryAdd(new Entry { Key = key, Command = SoundCommand.Stop });

    /// <summary>One sound rises to its own volume, all sounds of a request to where each was.</summary>
    public void FadeIn(SoundKey key, float time) =>
        entrys.TryAdd(new Entry
        {
            Key = key, Command = SoundCommand.FadeIn, FadeTime = time, TargetVolume = key.IsWholeRequest ? -1 : 1,
        });

    public void FadeOut(SoundKey key, float time) =>
        entrys.TryAdd(new Entry { Key = key, Command = SoundCommand.FadeOut, FadeTime = time });

    /// <param name="volume">A share of the sound's own volume.</param>
    public void MoveVol(SoundKey key, float time, float volume, SoundFadeComplete? onComplete = null) =>
        entrys.TryAdd(new Entry
        {
            Key = key, Command = SoundCommand.MoveVol, FadeTime = time, TargetVolume = volume,
            FadeCallback = onComplete,
        });

    /// <param name="flag">A bit for each owner that holds the sounds; they go on when all have let go.</param>
    public void Pause(SoundKey key, uint flag) =>
        entrys.TryAdd(new Entry { Key = key, Command = SoundCommand.Pause, Flag = flag });

    public void Resume(SoundKey key, uint flag) =>
        entrys.TryAdd(new Entry { Key = key, Command = SoundCommand.Resume, Flag = flag });
}

/// <summary>The sound ended by itself or couldn't start. Nothing is told of sounds that were stopped.</summary>
public delegate void SoundComplete();

/// <summary>A fade of that sound is over.</summary>
public delegate void SoundFadeComplete(uint handle);
