/*
 * Maps a number between Min and Max to a place along the bar. Fingers arrive through Follow and
 * code through Value; both end in the same setter, which fits the number, arranges the parts and
 * tells listeners. Until creation, numbers are stored unfitted, because the range may not be known
 * yet.
 */
namespace Vantrel.UI;

public class Slider : Bar
{
    float min, max = 1, value;
    bool wholeNumbers;

    [Authored("anchored from the low end to the value", Optional = true)]
    public UIRect? Fill { get; set; }

    [Authored]
    public float Min { get => min; set => Change(ref min, value); }

    [Authored]
    public float Max { get => max; set => Change(ref max, value); }

    [Authored]
    public bool WholeNumbers { get => wholeNumbers; set => Change(ref wholeNumbers, value); }

    [Authored("between the two ends")]
    public float Value
    {
        get => value;
        set
        {
            // Content may set it before the range.
            var fitting = IsCreated ? Fit(value) : value;
            // Compared after fitting, so a drag within the same whole number or beyond an end
            // raises no event.
            if (this.value == fitting) return;
            this.value = fitting;
            Arrange();
            if (IsCreated) ValueChanged.Invoke(fitting);
        }
    }

    /// <summary>Called inside the write, by fingers and by code alike.</summary>
    [Authored(Optional = true)] public EventList<float> ValueChanged = new();

    /// <summary>
    /// An empty or inverted range puts the handle at the low end instead of dividing by zero.
    /// </summary>
    protected override float HandleShare => max > min ? Math.Clamp((value - min) / (max - min), 0, 1) : 0;

    /// <summary>
    /// Shares beyond 0 and 1 are cut by Fit. From 10 to 20, a share of 0.25 gives 12.5, or 13 with
    /// whole numbers.
    /// </summary>
    protected override void Follow(float handleShare) => Value = min + handleShare * (max - min);

    protected override void Arrange()
    {
        BarTrack.Place(Fill, Direction, 0, HandleShare);
        BarTrack.Place(Handle, Direction, HandleShare, HandleShare);
    }

    protected internal override void OnCreated()
    {
        // Writes the field, not the property, so that fitting raises no event. The base then
        // arranges the parts by the fitted value.
        value = Fit(value);
        base.OnCreated();
    }

    float Fit(float wanted)
    {
        if (wholeNumbers) wanted = MathF.Round(wanted, MidpointRounding.AwayFromZero);
        return MathF.Max(min, MathF.Min(wanted, max));
    }

    void Change<T>(ref T field, T to)
    {
        field = to;
        if (!IsCreated) return;
        // Fits the value to the new range and tells listeners if that changes it. Arrange follows
        // because the share can move even when the value stays.
        Value = value;
        Arrange();
    }
}
