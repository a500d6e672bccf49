namespace Tessary.UI;

/// <summary>
/// Plays named presets, up to eight at once: each moves, turns, scales and colours some objects, once or over and over.
/// Its owner steps it.
/// </summary>
public partial class UISelectableAnimation : Component
{
    const int WorkBufferSize = 8;

    [Authored("off, nothing starts or goes on")] bool isValid = true;
    [Authored] Anime[] presets = [];

    readonly Dictionary<uint, Anime> animPreset = [];
    readonly AnimWork[] animWorks = [.. Enumerable.Range(0, WorkBufferSize).Select(static _ => new AnimWork())];
    /// <summary>In the order in which they started.</summary>
    readonly List<AnimWork> animWorksLL = new(WorkBufferSize);

    public bool IsValid => isValid;

    public int BusyCount => animWorksLL.Count;

    public bool IsPlaying => BusyCount > 0;

    /// <summary>0 for an empty name.</summary>
    public static uint GetID(string name) => name.Length > 0 ? CRC32.Compute(name) : 0;

    public Anime[] GetAnimePresets() => presets;

    public Anime? GetAnimePriset(string name) => Array.Find(presets, preset => preset.name == name);

    public bool StartAnime(string name, Action? endCallback) => StartAnime(GetID(name), endCallback);

    /// <summary>
    /// False when there is no such preset, or no room for it. One that runs starts over from where its objects are, and
    /// forgets its old callback.
    /// </summary>
    public bool StartAnime(uint id, Action? endCallback)
    {
        if (!isValid || !animPreset.TryGetValue(id, out var preset)) return false;
        if (preset.actType == ActionType.Disable) return false;
        var work = Find(id);
        if (work is null)
        {
            work = Array.Find(animWorks, static work => !work.isWork);
            if (work is null) return false;
            animWorksLL.Add(work);
        }
        work.Start(id, preset, endCallback);
        return true;
    }

    /// <summary>At the next step, after a last move.</summary>
    public void StopAnime(uint id)
    {
        if (isValid && Find(id) is { } work) work.stopReq = true;
    }

    public void StopAnime(string name) => StopAnime(GetID(name));

    public void StopAll()
    {
        foreach (var work in animWorksLL) work.stopReq = true;
    }

    /// <param name="deltaTime">In seconds.</param>
    public void update(float deltaTime)
    {
        if (!isValid) return;
        // What a callback starts waits for the next step.
        for (int at = 0, left = animWorksLL.Count; left > 0; left--)
        {
            var work = animWorksLL[at];
            if (work.Step(deltaTime))
            {
                at++;
                continue;
            }
            work.End();
            animWorksLL.RemoveAt(at);
        }
    }

    AnimWork? Find(uint id)
    {
        foreach (var work in animWorksLL)
            if (work.id == id) return work;
        return null;
    }

    protected override void OnCreated()
    {
        foreach (var preset in presets)
            if (GetID(preset.name) is > 0 and var id) animPreset.TryAdd(id, preset);
    }
}
