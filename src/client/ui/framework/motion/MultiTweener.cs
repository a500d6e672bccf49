/*
 * Runs one clock for a list of entries and sets each rectangle between its two places.
 * AddTransform fills the list, DoStart sets the clock and the first places, and Update then moves
 * everything until IsBusy turns false. The list outlasts a run, so the same entries can go back
 * with reverse.
 */
namespace Tessary.UI;

/// <summary>
/// Moves several rectangles together, each between places of its own. The owner steps it while it is busy.
/// </summary>
public class MultiTweener
{
    public enum InterpType
    {
        Linear = 0,
        EaseIn = 1,
        EaseOut = 2,
        EaseInOut = 3,
    }

    readonly record struct Entry(UIRect transform, Vector2 fromPos, Vector2 toPos);

    readonly List<Entry> entries = [];
    float elapsed, duration;
    bool reverse;
    InterpType interpType;

    public bool IsBusy { get; private set; }

    /// <summary>Whatever moved stays where it is.</summary>
    public void Clear() => entries.Clear();

    public void AddTransform(UIRect transform, Vector2 from, Vector2 to) => entries.Add(new(transform, from, to));

    /// <param name="duration">In seconds; 0 puts everything at its end at once.</param>
    public void DoStart(float duration, bool reverse, InterpType interpType)
    {
        IsBusy = duration != 0;
        if (IsBusy)
        {
            this.duration = duration;
            this.reverse = reverse;
            this.interpType = interpType;
            elapsed = 0;
        }
        // Busy, this is the starting place, else the end: forwards 0 or 1, in reverse 1 or 0.
        ApplyMove(reverse == IsBusy ? 1 : 0);
    }

    public void Update()
    {
        elapsed += Time.Delta;
        var share = elapsed / duration;
        if (share >= 1)
        {
            IsBusy = false;
            share = 1;
        }
        else share = Bend(share);
        // Bent first, then turned round, so a reversed EaseIn also starts slowly.
        ApplyMove(reverse ? 1 - share : share);
    }

    public void ApplyMove(float progress)
    {
        progress = Math.Clamp(progress, 0, 1);
        foreach (var entry in entries)
            if (entry.transform != null)
                entry.transform.AnchoredPosition = Vector2.Lerp(entry.fromPos, entry.toPos, progress);
    }

    /// <summary>
    /// EaseInOut joins two cubes at one half: 0.25 gives 0.0625, 0.75 gives 0.9375.
    /// </summary>
    float Bend(float share) => interpType switch
    {
        InterpType.EaseIn => Cube(share),
        InterpType.EaseOut => 1 - Cube(1 - share),
        InterpType.EaseInOut => share < 0.5f ? Cube(2 * share) / 2 : 1 - Cube(2 - 2 * share) / 2,
        _ => share,
    };

    static float Cube(float value) => value * value * value;
}
