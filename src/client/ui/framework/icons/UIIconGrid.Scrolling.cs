/*
 * Moves the content of a list by finger. A drag only shows the content at an offset from
 * contentPos, and the release decides whether that offset is kept. A quick flick then starts a
 * glide, which GlideOn carries on frame by frame, writing contentPos itself. Each move goes
 * through ShowAt, so the scroll bar keeps up with the content.
 */
namespace Tessary.UI.Base;

public abstract partial class UIIconGrid
{
    const float SmallestHandle = 0.02f;

    /// <summary>Content that has got this slow stops.</summary>
    const float SlowestGlide = 10;

    float movingVelocity, movingLimitter;

    void UpdateScrollTouch()
    {
        if (!isFollowing)
        {
            TakeUpTouch(isInside: true);
            return;
        }
        var pulled = Pulled.Y * UnitsPerPixel.Y;
        var y = Math.Clamp(contentPos.Y + pulled, ScrollVertClip.X, ScrollVertClip.Y);
        if (gestureInfo.IsUp)
        {
            LetGo();
            if (selectable) EndScroll(y, pulled);
        }
        else if (gestureInfo.IsDrag)
        {
            moving = false;
            if (selectable) ShowAt(y);
        }
    }

    void EndScroll(float y, float pulled)
    {
        // The share of the screen's height that was pulled. On a screen 1000 pixels high, 15
        // pixels without a flick put the list back, while 20 are kept.
        var way = MathF.Abs(Pulled.Y) / Screen.Height;
        var isFlick = IsFlick(way, 0.04f, 0.4f);
        // A tap leaves the list where it was.
        if (isFlick || way >= 0.02f) contentPos.Y = y;
        ShowAt(contentPos.Y);
        if (isFlick) MoveScroll(pulled / MathF.Max(gestureInfo.DeltaTime, 0.001f));
    }

    /// <param name="velocity">Canvas units a second.</param>
    void MoveScroll(float velocity)
    {
        moving = true;
        movingElapsed = 0;
        movingVelocity = velocity;
        // A viewport 600 high and a velocity of 1800 give 1800 / 600 / 3 = 1 second, with 2 as the
        // most.
        movingDuration = MathF.Min(MathF.Abs(velocity) / Viewport!.Height / 3, 2);
        movingLimitter = Viewport.Height * 1.6f;
    }

    void GlideOn()
    {
        var seconds = Time.UnscaledDelta;
        movingElapsed += seconds;
        // The first 0.1 seconds pass without braking; then the brake grows to its full strength
        // over movingDuration. At full strength, a frame of 0.02 seconds leaves 0.98 cubed, about
        // 94% of the velocity.
        var left = 1 - seconds * Math.Clamp((movingElapsed - 0.1f) / movingDuration, 0, 1);
        movingVelocity *= left * left * left;
        if (MathF.Abs(movingVelocity) <= SlowestGlide) moving = false;
        // Only the step is limited, not the stored velocity, so a very fast flick runs at the
        // limit until braking brings it below.
        var y = contentPos.Y + seconds * Math.Clamp(movingVelocity, -movingLimitter, movingLimitter);
        if (y <= ScrollVertClip.X || y >= ScrollVertClip.Y) moving = false;
        contentPos.Y = Math.Clamp(y, ScrollVertClip.X, ScrollVertClip.Y);
        ShowAt(contentPos.Y);
    }

    void ShowAt(float y)
    {
        PlaceContent(contentPos with { Y = y });
        ShowInScrollBar(y);
    }

    void ShowInScrollBar(float y)
    {
        if (VScrollBar == null || Viewport == null || Content == null) return;
        var height = (int)Viewport.Height;
        var room = (int)(ScrollVertClip.Y - ScrollVertClip.X);
        // A height of 600 with 1400 of room gives 600 / 2000 = 0.3. Without room the size is 1,
        // which hides the handle below.
        VScrollBar.Size = height + room > 0 ? Math.Clamp((float)height / (height + room), SmallestHandle, 1) : 1;
        VScrollBar.Value = room > 0 ? (y - ScrollVertClip.X) / room : 0;
        VScrollBar.Handle.IfExists?.Owner.Active = VScrollBar.Size < 1;
    }
}
