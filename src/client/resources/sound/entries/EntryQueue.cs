/*
 * Collects requests in a fixed array and carries them out once a frame, when SoundManager.OnUpdate
 * calls Work after the request bank's step. Work first releases what waited in reserve, then goes
 * through the new entries. Execute sends commands to the voices of both pools and to waiting
 * sounds, while a play takes a voice from one pool or, if its sound must still load, a place in
 * reserve.
 */
namespace Ovrane.Sound;

/// <summary>
/// What was asked for since the last frame, worked off in that order. A play whose sound is still on its way waits in
/// reserve, with all that is asked of it meanwhile.
/// </summary>
sealed class EntryQueue(RequestBank bank, VoicePool onMemory, VoicePool stream)
{
    const int DefaultEntrySize = 128, ReserveSize = 16;

    readonly Entry[] entrys = new Entry[DefaultEntrySize];
    readonly Entry[] reserveEntrys = new Entry[ReserveSize], released = new Entry[ReserveSize];
    int entryCount, reserveEntryCount;

    /// <summary>False when the queue is full.</summary>
    public bool TryAdd(in Entry entry)
    {
        if (entryCount == entrys.Length) return false;
        entrys[entryCount++] = entry;
        return true;
    }

    public void Work()
    {
        // Released sounds start first, so this frame's commands already find them among the
        // voices.
        Release();
        // The count is read anew on each turn, so an entry that a completion callback adds
        // meanwhile is still carried out before the array is cleared.
        for (var i = 0; i < entryCount; i++) Execute(entrys[i], hasWaited: false);
        Array.Clear(entrys, 0, entryCount);
        entryCount = 0;
    }

    void Release()
    {
        var count = 0;
        var kept = 0;
        for (var i = 0; i < reserveEntryCount; i++)
        {
            ref var entry = ref reserveEntrys[i];
            // Commands kept for a waiting sound share its element and request, so they leave
            // together with it and in order. Kept entries close up in place: with busy, ready,
            // busy, the third moves to slot 1 and the second is released.
            if (entry.Element!.IsBusy || !entry.Key.Request!.IsReady) reserveEntrys[kept++] = entry;
            else released[count++] = entry;
        }
        Array.Clear(reserveEntrys, kept, reserveEntryCount - kept);
        reserveEntryCount = kept;
        for (var i = 0; i < count; i++) Execute(released[i], hasWaited: true);
        Array.Clear(released, 0, count);
    }

    bool TryReserve(in Entry entry)
    {
        if (reserveEntryCount == reserveEntrys.Length) return false;
        reserveEntrys[reserveEntryCount++] = entry;
        return true;
    }

    void Execute(in Entry entry, bool hasWaited)
    {
        if (entry.Command == SoundCommand.None) return;
        if (entry.Command != SoundCommand.Play)
        {
            Control(onMemory, entry);
            Control(stream, entry);
            // A command that has waited already carries the full key of its one sound, so it isn't
            // passed on again.
            if (!hasWaited) ControlWaiting(entry);
        }
        else if (entry.Element!.Command is not (SoundCommand.Play or SoundCommand.FadeIn))
        {
            ControlGroup(onMemory, entry);
            ControlGroup(stream, entry);
        }
        else if (!TryPlay(entry, hasWaited)) entry.CallbackSoundComplete?.Invoke();
    }

    /// <summary>
    /// True also when the play was put in reserve; false makes Execute call the completion
    /// callback.
    /// </summary>
    bool TryPlay(in Entry entry, bool hasWaited)
    {
        var request = entry.Key.Request!;
        var element = entry.Element!;
        if (!request.IsReady) return false;
        if (!element.IsReady)
        {
            // Only streaming load types are loaded on demand, and only once: a sound still not
            // ready after its wait has failed.
            if (hasWaited || !SoundManager.IsLoadTypeStreaming(element.LoadType)) return false;
            bank.LoadAudio(request, element, isAwaited: false);
            if (element.IsBusy) return TryReserve(entry);
            if (!element.IsReady) return false;
        }
        // The clip decides the pool here, not the load type.
        var pool = element.AudioClip!.IsStreamed ? stream : onMemory;
        if (pool.IsBooked(request, element.ReqNo) || !pool.MakeRoom(entry.Key, element)) return false;
        var voice = pool.Pop();
        if (voice == null) return false;
        voice.Prepare(entry, element);
        return true;
    }

    static void Control(VoicePool pool, in Entry entry)
    {
        // Goes backwards and limits the index in case Obey shortens the active list. If i is 3 and
        // only 2 voices remain, the next index is 1.
        for (var i = pool.ActiveCount - 1; i >= 0; i = Math.Min(i, pool.ActiveCount) - 1)
            if (entry.Key.IsRequestKeyMatching(pool.AtActive(i).Key)) pool.AtActive(i).Obey(entry);
    }

    /// <summary>
    /// Sounds that wait are dropped when they should stop, and hear of the rest when they have started.
    /// </summary>
    void ControlWaiting(in Entry entry)
    {
        // The count is taken beforehand because TryReserve appends to this same array.
        for (int i = 0, count = reserveEntryCount; i < count; i++)
        {
            ref var waiting = ref reserveEntrys[i];
            if (waiting.Command != SoundCommand.Play || !entry.Key.IsRequestKeyMatching(waiting.Key)) continue;
            // The slot stays taken until the load is over; Execute then skips it without a
            // callback.
            if (entry.Command is SoundCommand.Stop or SoundCommand.FadeOut) waiting.Command = SoundCommand.None;
            else TryReserve(entry with { Key = waiting.Key, Element = waiting.Element });
        }
    }

    /// <summary>Some elements are no sound themselves, but change those of their group.</summary>
    static void ControlGroup(VoicePool pool, in Entry entry)
    {
        var element = entry.Element!;
        // The element's own command, fade time and volume replace those of the play, while the key
        // stays.
        var command = entry with
        {
            Command = element.Command, FadeTime = element.FadeTime, TargetVolume = element.Volume,
        };
        for (var i = pool.ActiveCount - 1; i >= 0; i = Math.Min(i, pool.ActiveCount) - 1)
            if (pool.AtActive(i).IsRequestIdsMatching(entry.Key, element)) pool.AtActive(i).Obey(command);
    }
}
