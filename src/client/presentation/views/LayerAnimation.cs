/*
 * Looks up animation clips by name and runs them in the slots of one ClipMixer, which InitMixer
 * creates at start or at the first play. The array currentAnims is made together with the mixer,
 * one entry for each slot, so its length also tells whether there is a mixer. Calls for a slot
 * outside it do nothing, or answer 0, null or false.
 */
namespace Tessary.Common;

/// <summary>
/// Plays named clips in numbered slots on its object's animator, all slots at once. Templates call it.
/// </summary>
public sealed class LayerAnimation : Component
{
    [AuthoredRecord]
    public struct AnimEntry
    {
        public string name;
        public AnimationClip clip;
    }

    [Authored] List<AnimEntry> animations = [];
    [Authored] int maxSlots = 4;

    Animator? animator;
    ClipMixer? mixer;
    string?[] currentAnims = [];

    /// <summary>Without an animator nothing ever plays.</summary>
    public void InitMixer()
    {
        if (mixer != null) return;
        animator = Get<Animator>();
        if (animator != null)
        {
            mixer = new ClipMixer(animator, maxSlots);
            currentAnims = new string?[maxSlots];
        }
    }

    /// <summary>For a template's events, which hand over one value: a name, or with its slot "name:1".</summary>
    public void Play(string clip)
    {
        // "wave:1" plays wave in slot 1. A text with no colon, or with several, is taken whole as
        // a name for slot 0.
        if (clip.Split(':') is [var name, var slot]) Play(name, int.Parse(slot, CultureInfo.InvariantCulture));
        else Play(clip, 0);
    }

    public void Play(string name, int slot)
    {
        // The first entry of that name wins; an unknown name leaves the slot as it is.
        if (animations.FindIndex(entry => entry.name == name) is >= 0 and var index)
            PlayClip(name, animations[index].clip, slot);
    }

    public void PlayClip(string name, AnimationClip clip, int slot)
    {
        InitMixer();
        if (!Has(slot)) return;
        currentAnims[slot] = name;
        // Undoes PauseAnimator, and for all slots at once, as they share the animator.
        animator!.Speed = 1;
        animator.Enabled = true;
        mixer!.Play(slot, clip);
    }

    public void SetTime(int slot, float time)
    {
        if (NodeOf(slot) is { } node) node.Time = time;
    }

    /// <summary>
    /// An empty slot gives 0 here and in GetDuration, so IsPlaying compares 0 &lt; 0 and answers
    /// false.
    /// </summary>
    public float GetTime(int slot) => NodeOf(slot)?.Time ?? 0;
    public float GetDuration(int slot) => NodeOf(slot)?.Length ?? 0;
    public string? GetAnimName(int slot) => Has(slot) ? currentAnims[slot] : null;

    /// <param name="slot">Below 0 for all.</param>
    public void Stop(int slot)
    {
        for (var i = 0; i < currentAnims.Length; i++)
            if (slot < 0 || slot == i) StopClip(i);
    }

    public void StopClip(int slot)
    {
        if (!Has(slot)) return;
        mixer!.Stop(slot);
        currentAnims[slot] = null;
    }

    /// <param name="slot">Below 0 for any.</param>
    public bool IsPlaying(int slot) =>
        slot < 0 ? Enumerable.Range(0, currentAnims.Length).Any(IsPlaying) : GetTime(slot) < GetDuration(slot);

    public void PauseAnimator() => animator.IfExists?.Enabled = false;

    protected override void OnStart() => InitMixer();

    /// <summary>
    /// The cast turns -1 into 4294967295, so one comparison rejects both ends. Until a mixer exists
    /// the length is 0 and no slot passes, which is why callers may use mixer and animator without
    /// a null test.
    /// </summary>
    bool Has(int slot) => (uint)slot < currentAnims.Length;

    ClipNode? NodeOf(int slot) => Has(slot) ? mixer![slot] : null;
}
