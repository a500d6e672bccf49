namespace Ovrane.Sound;

/// <summary>A fixed number of voices; those in use in the order they were taken.</summary>
public sealed class VoicePool
{
    /// <summary>When no voice is free, sounds that end so soon make room.</summary>
    const float EndAllowance = 0.1f;

    readonly Stack<Voice> emptys = new();
    readonly List<Voice> active;

    public VoicePool(SceneObject parent, int size)
    {
        active = new List<Voice>(size);
        for (var i = size - 1; i >= 0; i--)
        {
            var voice = new SceneObject($"vo_{i}", parent).Add<Voice>();
            voice.Pool = this;
            voice.PoolIndex = i;
            voice.Owner.Active = false;
            emptys.Push(voice);
        }
    }

    public int ActiveCount => active.Count;

    public Voice AtActive(int index) => active[index];

    /// <summary>None when all voices are in use.</summary>
    public Voice? Pop()
    {
        for (var i = active.Count - 1; i >= 0 && emptys.Count == 0; i = Below(i))
            active[i].StopByRemainTime(EndAllowance);
        if (!emptys.TryPop(out var voice)) return null;
        active.Add(voice);
        return voice;
    }

    /// <summary>False for one that is free already.</summary>
    public bool Put(Voice voice)
    {
        if (!active.Remove(voice)) return false;
        emptys.Push(voice);
        return true;
    }

    public void OnMove(float deltaTime)
    {
        for (var i = active.Count - 1; i >= 0; i = Below(i)) active[i].OnMove(deltaTime);
    }

    /// <summary>Brings its sounds to the volume that the category has now.</summary>
    public void FadeCategory(SoundCategory category, float time)
    {
        foreach (var voice in active)
            if (voice.Category == category)
                voice.CategoryVolume.StartFade(SoundManager.GetCategoryVolume(category), time);
    }

    public Voice? Find(uint handle)
    {
        foreach (var voice in active)
            if (voice.Key.HandleId == handle) return voice;
        return null;
    }

    /// <summary>The sound started so recently that it can't start again.</summary>
    public bool IsBooked(SoundRequest request, uint reqNo)
    {
        foreach (var voice in active)
            if (voice.IsBooked && voice.Key.Request == request && voice.Key.ReqNo == reqNo) return true;
        return false;
    }

    /// <summary>
    /// Stops the least important sounds of the element's group until its limit leaves room for another.
    /// </summary>
    public bool MakeRoom(in SoundKey key, Element element)
    {
        while (element.Limits > 0)
        {
            Voice? least = null;
            var count = 0;
            foreach (var voice in active)
            {
                if (!voice.IsRequestIdsMatching(key, element)) continue;
                count++;
                if (least == null || voice.Priority > least.Priority) least = voice;
            }
            if (least == null || count < element.Limits) return true;
            if (element.PrioMode == 1 || (int)element.Priority > least.Priority) return false;
            least.DoStop();
        }
        return true;
    }

    /// <summary>Who is told of an end may end others.</summary>
    int Below(int index) => Math.Min(index, active.Count) - 1;
}
