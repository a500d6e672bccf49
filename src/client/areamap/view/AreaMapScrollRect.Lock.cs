namespace Tessary.Scene;

/// <summary>Locked, the content rests at a fixed place and takes no drags. Unlocked, it returns.</summary>
public sealed partial class AreaMapScrollRect
{
    public static readonly Vector2 LockedPosition = new(-0.5f, 1.6f);

    /// <summary>Where the content was before it was locked.</summary>
    Vector2 interpPos = LockedPosition;

    float interpTime, interpElapsed;
    bool isLocked, interpAnim;

    /// <param name="interpTime">Seconds of the way there, or back; 0 for at once.</param>
    public void ScrollLock(bool locked, float interpTime)
    {
        if (locked == isLocked) return;
        if (locked) interpPos = contentPos;
        isLocked = locked;
        IsDragging = false;
        this.interpTime = interpTime;
        interpElapsed = 0;
        interpAnim = interpTime > 0;
        ApplyLock(interpAnim ? 0 : 1);
    }

    void UpdateLock()
    {
        interpElapsed += Time.Delta;
        interpAnim = interpElapsed < interpTime;
        ApplyLock(Ease.OutCubic.Bend(Math.Min(interpElapsed / interpTime, 1)));
    }

    void ApplyLock(float share) =>
        SetContentPosition(Vector2.Lerp(interpPos, LockedPosition, isLocked ? share : 1 - share));
}
