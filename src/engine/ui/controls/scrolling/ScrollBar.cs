namespace Vantrel.UI;

/// <summary>Shows which part of something is seen; its handle is as long as that part.</summary>
public class ScrollBar : Bar
{
    float value, size = 1;

    public ScrollBar() => Direction = BarDirection.BottomToTop;

    /// <summary>0 to 1 over the room that the handle leaves.</summary>
    [Authored("place of the handle, 0 to 1")]
    public float Value
    {
        get => value;
        set
        {
            value = Math.Clamp(value, 0, 1);
            if (this.value == value) return;
            this.value = value;
            Arrange();
            if (IsCreated) ValueChanged.Invoke(value);
        }
    }

    [Authored("length of the handle, 0 to 1")]
    public float Size
    {
        get => size;
        set
        {
            size = Math.Clamp(value, 0, 1);
            Arrange();
        }
    }

    /// <summary>Called inside the write, by fingers and by code alike.</summary>
    [Authored(Optional = true)] public EventList<float> ValueChanged = new();

    protected override float HandleShare => value * (1 - size) + size / 2;

    protected override void Follow(float handleShare)
    {
        if (size < 1) Value = (handleShare - size / 2) / (1 - size);
    }

    protected override void Arrange() =>
        BarTrack.Place(Handle, Direction, HandleShare - size / 2, HandleShare + size / 2);
}
