/*
 * Moves the ring of cards by finger, arrow or its own momentum. While a finger drags, the
 * detector's callbacks lay the cards out through ApplyGachaPosition; afterwards a coroutine on the
 * glide machine drives MoveTo until a card is in the middle. StopGlide marks the ring as moved and
 * blocks the cards, and ComeToRest ends that state. carouselPosition is the committed place and
 * carouselResult the layout shown, so the two differ during a drag.
 */
using Tessary.UI.Shop;

namespace Tessary.UI.Gacha;

/// <summary>The ring follows the finger, glides on after it, and always comes to rest on a card.</summary>
public sealed partial class UIGachaCarousel
{
    const string GlideMachine = "glide";
    const uint Moving = UIGachaSelectPage.BUSY_GACHA_SWIPE | UIGachaSelectPage.BUSY_GACHA_AUTOSWIPE;
    const float AutoScrollDuration = 0.2f, InetiaFallbackDuration = 0.25f;
    const float LongestFling = 200, FlingSecondsPerUnit = 0.002f;

    /// <summary>During a drag, where it stood when the finger took it.</summary>
    float carouselPosition;
    /// <summary>
    /// The card at the last rest. StopGlide writes it only when the ring wasn't already moving, so
    /// catching a glide keeps the older value.
    /// </summary>
    int prevIndex;

    /// <summary>It was moved, and hasn't come to rest since.</summary>
    bool isGapDirty;

    public bool IsAutoScrollBusy() => basePage.IsBusy(UIGachaSelectPage.BUSY_GACHA_AUTOSWIPE);

    public bool IsDragged => dragDetector.IsDragging;

    /// <summary>
    /// A release glide sets just BUSY_GACHA_SWIPE, which isn't asked for here, so a new drag can
    /// catch it; an arrow's or a swipe's scroll can't be caught.
    /// </summary>
    bool FollowsFinger => ItemCount > 1 && !UIPageManager.Instance.IsOpenHomeMenu && !IsAutoScrollBusy();

    float UnitsPerPixel => basePage.Width / Screen.Width;

    /// <param name="direction">1 for the next card, −1 for the one before.</param>
    public void StartAutoScroll(int direction)
    {
        if (ItemCount < 2 || Math.Abs(direction) != 1) return;
        ApplyGachaPosition(carouselPosition);
        // Positions fall as the index rises: from 0, direction 1 leads to −540.
        ScrollTo(carouselResult.BasePosition - Stride * direction);
    }

    void OnScroll(UIGachaDragDetector detector, UIGachaDragDetector.ScrollPhase phase)
    {
        if (!FollowsFinger || !detector.IsScrollLockHorizontal) return;
        var dragged = carouselPosition + detector.DistanceVector.X * UnitsPerPixel;
        if (phase == UIGachaDragDetector.ScrollPhase.Locked)
        {
            StopGlide();
            // carouselPosition stays as it is, because DistanceVector counts from the start of the
            // drag and would otherwise be added again each frame.
            ApplyGachaPosition(dragged);
            return;
        }
        MoveTo(dragged);
        if (CurrentIndex != prevIndex) UISound.Play(SeId.Choice);
        // The last frame's step becomes the fling. At the limit of 200 units it lasts 200 × 0.002
        // = 0.4 seconds.
        StartDragRelease(Math.Clamp(detector.LastStep.X * UnitsPerPixel, -LongestFling, LongestFling));
    }

    void OnSwipe(UIGachaDragDetector detector, Vector2 swipeVector)
    {
        if (!FollowsFinger) return;
        var taken = new CarouselResult(carouselPosition, Stride, ItemCount).BasePosition;
        MoveTo(carouselPosition + detector.DistanceVector.X * UnitsPerPixel);
        ScrollTo(taken + Stride * swipeVector.X);
    }

    /// <summary>For a drag whose end it wasn't told.</summary>
    void CheckGapTrim()
    {
        if (!isGapDirty || dragDetector.IsDragging || basePage.IsBusy(Moving)) return;
        // carouselPosition still holds the start of the drag, so without this the glide would
        // first jump back there.
        carouselPosition = carouselResult.InputPosition;
        StartDragRelease(0);
    }

    void ScrollTo(float target)
    {
        UISound.Play(SeId.Choice);
        StartGlide(Moving, Glide(target, AutoScrollDuration, Easing.InOutCubic));
    }

    void StartDragRelease(float fling) => StartGlide(UIGachaSelectPage.BUSY_GACHA_SWIPE, Settle(fling));

    IEnumerator Settle(float fling)
    {
        yield return Glide(carouselPosition + fling, MathF.Abs(fling) * FlingSecondsPerUnit, Easing.InQuart);
        // BasePosition is read only once the fling has ended, so the ring settles by where it came
        // to, not by where it was let go.
        yield return Glide(carouselResult.BasePosition, InetiaFallbackDuration, Easing.OutQuad);
    }

    void StartGlide(uint busy, IEnumerator way)
    {
        // Has to come before SetBusy, since it clears the same bits.
        StopGlide();
        basePage.SetBusy(busy);
        msm.Run(GlideMachine, ComeToRest());

        IEnumerator ComeToRest()
        {
            yield return way;
            basePage.ClrBusy(Moving);
            isGapDirty = false;
            ApplyGachaBody();
        }
    }

    void StopGlide()
    {
        if (!isGapDirty) prevIndex = CurrentIndex;
        isGapDirty = true;
        msm.StopSM(GlideMachine);
        basePage.ClrBusy(Moving);
        SetSelectableBlock(true);
    }

    IEnumerator Glide(float inertiaPos, float inertiaDuration, Easing.CurveFunction curve)
    {
        var sourcePos = carouselPosition;
        for (var elapsed = Time.Delta; elapsed < inertiaDuration; elapsed += Time.Delta)
        {
            MoveTo(curve(sourcePos, inertiaPos, elapsed / inertiaDuration));
            yield return null;
        }
        MoveTo(inertiaPos);
    }

    void MoveTo(float position)
    {
        carouselPosition = position;
        ApplyGachaPosition(position);
    }
}
