namespace Tessary.Scene;

/// <summary>
/// Turns a finger's drags into a position on the map, lets it glide on, and tells taps from drags. Positions are in
/// the map's units, from the middle of what can be reached.
/// </summary>
public sealed partial class AreaMapScrollRect : Component, IPointerDown, IPointerUp, IBeginDrag, IDrag, IEndDrag,
    IScrollingOwner
{
    /// <summary>A press moves the map only after a moment, unless it follows another one closely.</summary>
    const float PreTapTime = 0.15f, IgnoreTapTime = 0.2f;

    const float TapTime = 1, TapReach = 16, SlowFlingTime = 0.8f, LeastFling = 0.1f, LongestCoast = 0.5f;
    const float LeastFlingStepSquared = 20, RestingSpeed = 0.2f, BrakeFactor = 6;

    [Authored("0 glides for ever")] public float DecelerationRate = 0.1f;
    [Authored("units a second")] public float MaxVelocity = 50;
    [Authored("1 keeps the ground under the finger")] public float dragScale = 0.5f;

    Vector2 firstPosition, lastStep, pointDownPos, movingVelocity;
    float touchTime, pointDownTime, pointUpElapsed, movingTimer, scrollScale = 1;
    bool dragEnabled, shouldBeReleasePoints, pointDown, brake;

    public bool IsDragging { get; private set; }

    /// <summary>It glides.</summary>
    public bool isScrolling { get; private set; }

    /// <summary>Until the point is taken.</summary>
    public bool Tapped { get; private set; }

    bool TakesDrags => dragEnabled && !shouldBeReleasePoints && !isLocked && !interpAnim && Enabled;

    float UnitsPerPixel => dragScale * frustumSize.Y / Screen.Height;

    public Vector2 GetTappedPoint()
    {
        Tapped = false;
        return pointDownPos;
    }

    public void SetScrollScale(float scale) => scrollScale = scale;

    /// <summary>Fingers that are down when it is enabled don't count.</summary>
    public void EnableDrag(bool enabled)
    {
        if (enabled == dragEnabled) return;
        dragEnabled = enabled;
        pointUpElapsed = 0;
        if (enabled) shouldBeReleasePoints = true;
        else if (IsDragging) IsDragging = isScrolling = false;
        else pointDown = false;
    }

    /// <summary>A fling beyond the top speed keeps that for a while.</summary>
    public void MoveScroll(Vector2 velocity)
    {
        isScrolling = true;
        var fastest = Math.Max(Math.Abs(velocity.X), Math.Abs(velocity.Y));
        movingTimer = Math.Clamp(fastest / MaxVelocity - 1, 0, LongestCoast);
        movingVelocity = scrollScale * velocity;
    }

    public void OnPointerDown(PointerEvent e)
    {
        if (!dragEnabled) return;
        if (isScrolling)
        {
            pointUpElapsed = 0;
            brake = true;
        }
        pointDown = true;
        pointDownTime = Time.Now;
        pointDownPos = e.Position;
    }

    public void OnPointerUp(PointerEvent e)
    {
        if (!isScrolling && pointDown && Time.Now - pointDownTime < TapTime) Tapped = true;
        pointDown = false;
        Rest();
    }

    public void OnBeginDrag(PointerEvent e)
    {
        if (!TakesDrags) return;
        firstPosition = e.Position;
        touchTime = Time.Now;
        IsDragging = true;
        isScrolling = false;
    }

    public void OnDrag(PointerEvent e)
    {
        if (Vector2.Distance(e.Position, pointDownPos) >= TapReach) pointDown = false;
        if (!TakesDrags || !IsDragging) return;
        lastStep = e.Delta;
        // What may still become a tap leaves the map where it is.
        if (pointDown && pointUpElapsed >= IgnoreTapTime && Time.Now - pointDownTime < PreTapTime) return;
        brake = false;
        ClampContent(contentPos - e.Delta * UnitsPerPixel * scrollScale, rebounds: false);
    }

    public void OnEndDrag(PointerEvent e)
    {
        if (!IsDragging) return;
        IsDragging = false;
        var seconds = Time.Now - touchTime;
        if (lastStep.LengthSquared() < LeastFlingStepSquared || seconds <= 0) return;
        var velocity = (firstPosition - e.Position) * UnitsPerPixel / seconds / (seconds >= SlowFlingTime ? 2 : 1);
        if (Math.Abs(velocity.X) >= LeastFling || Math.Abs(velocity.Y) >= LeastFling) MoveScroll(velocity);
    }

    protected override void OnUpdate()
    {
        if (interpAnim) UpdateLock();
        else if (isScrolling) Glide();
        else if (!IsDragging && rebound != Vector2.Zero) ClampContent(contentPos, rebounds: true);
        if (!pointDown) pointUpElapsed += Time.Delta;
        if (Input.Touches.IsEmpty) shouldBeReleasePoints = false;
    }

    protected override void OnDisabled() => IsDragging = isScrolling = pointDown = false;

    void Glide()
    {
        var top = new Vector2(MaxVelocity * scrollScale);
        var step = Vector2.Clamp(movingVelocity, -top, top) * Time.Delta;
        movingTimer -= Time.Delta;
        if (movingTimer <= 0 && DecelerationRate > 0)
        {
            // Friction grows with the speed, but a very fast glide has the least.
            var speed = 0.2f * movingVelocity.Length();
            var friction = float.Lerp(16, 24,
                speed < 1 ? 1 - (1 - speed) * (1 - speed) : 0) * (brake ? BrakeFactor : 1);
            movingVelocity *= Math.Clamp(1 - Time.Delta * DecelerationRate * friction, 0, 1);
        }
        if (movingVelocity.Length() <= RestingSpeed) Rest();
        ClampContent(contentPos + step, rebounds: true);
    }

    void Rest()
    {
        isScrolling = false;
        brake = false;
        pointUpElapsed = 0;
    }
}
