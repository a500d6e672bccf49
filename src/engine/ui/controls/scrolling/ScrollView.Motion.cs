/*
 * Moves the content of scroll views once per frame. Step first lets a held bar lead, then either
 * measures the speed of a dragging finger or lets the content glide on with that speed, and at
 * last tells bars and listeners if anything changed. Velocity links the two phases: a drag fills
 * it, gliding uses it up.
 */
namespace Vantrel.UI;

public partial class ScrollView
{
    // How fast the measured speed of a finger follows its real one, a second.
    const float SpeedGain = 20;

    /// <summary>
    /// Where the content was at the end of the last step; the distance from there gives the
    /// finger's speed.
    /// </summary>
    Vector2 lastPosition;
    bool isSpeedKnown;
    (Rect View, Rect Content) told;

    /// <summary>Late in the frame, in real time: lists also scroll while the game stands.</summary>
    internal static void StepAll()
    {
        // The count is read anew each turn, so the list may change while listeners run.
        for (var i = 0; i < active.Count; i++)
            if (!active[i].IsDestroyed) Guard.Run(active[i], static c => ((ScrollView)c).Step(Time.UnscaledDelta));
    }

    void Step(float seconds)
    {
        if (Content == null) return;
        FollowBars();
        // Without elapsed time there is no speed to measure, but bars and listeners are still
        // served.
        if (seconds > 0)
        {
            if (IsDragging) MeasureSpeed(seconds);
            else Glide(seconds);
        }
        lastPosition = Content.AnchoredPosition;
        TellChange();
    }

    void MeasureSpeed(float seconds)
    {
        if (!Inertia || seconds <= 0) return;
        var speed = (Content!.AnchoredPosition - lastPosition) / seconds;
        // The first measurement is taken whole, as there is nothing to blend with. Later ones
        // count by elapsed time: at 1/60 s the weight is 1 - e^(-1/3), about 0.28.
        Velocity = isSpeedKnown ? Vector2.Lerp(Velocity, speed, 1 - MathF.Exp(-SpeedGain * seconds)) : speed;
        isSpeedKnown = true;
    }

    void Glide(float seconds)
    {
        var position = Content!.AnchoredPosition;
        var excess = Movement == ScrollMovement.Unrestricted ? Vector2.Zero : ExcessAt(position);
        if (excess == Vector2.Zero && Velocity == Vector2.Zero) return;
        var velocity = Velocity;
        GlideAxis(ref position.X, ref velocity.X, excess.X, seconds);
        GlideAxis(ref position.Y, ref velocity.Y, excess.Y, seconds);
        // Takes back what went beyond an end and stops only the axis that hit it; the other glides
        // on.
        if (Movement == ScrollMovement.Clamped && ExcessAt(position) is var beyond && beyond != Vector2.Zero)
        {
            position -= beyond;
            velocity = new Vector2(beyond.X == 0 ? velocity.X : 0, beyond.Y == 0 ? velocity.Y : 0);
        }
        MoveTo(position);
        Velocity = velocity;
    }

    void GlideAxis(ref float position, ref float velocity, float excess, float seconds)
    {
        if (excess != 0 && Movement == ScrollMovement.Elastic)
        {
            SpringBack(ref position, ref velocity, excess, seconds);
            return;
        }
        // DecelerationRate is the share of speed left after one second: with 0.25, a speed of 100
        // is 50 after half a second.
        velocity = Inertia ? velocity * MathF.Pow(DecelerationRate, seconds) : 0;
        // The power never reaches zero by itself, so slow movement is ended here.
        if (MathF.Abs(velocity) < 1) velocity = 0;
        position += velocity * seconds;
    }

    /// <summary>A spring that is damped so that it never swings.</summary>
    void SpringBack(ref float position, ref float velocity, float excess, float seconds)
    {
        var rest = position - excess;
        // The lower bound keeps an Elasticity of 0 from dividing by zero.
        var stiffness = 2 / MathF.Max(Elasticity, 0.001f);
        // Exact solution of a critically damped spring, so long frames don't make it unstable.
        // Push needs the old velocity and excess, so it comes first. With excess 10, no velocity,
        // stiffness 20 and 0.05 s, push is 10 and the excess falls to 20/e, about 7.4.
        var push = (velocity + stiffness * excess) * seconds;
        var left = MathF.Exp(-stiffness * seconds);
        velocity = (velocity - stiffness * push) * left;
        excess = (excess + push) * left;
        // Ends the approach, which would otherwise go on in ever smaller steps.
        if (MathF.Abs(excess) < 0.1f && MathF.Abs(velocity) < 10)
        {
            excess = 0;
            velocity = 0;
        }
        position = rest + excess;
    }

    void TellChange()
    {
        var now = Measure();
        // Compares both rectangles, so a change of size is told as well as a movement.
        if (now == told) return;
        told = now;
        ShowInBars(now.View, now.Content);
        ValueChanged.Invoke(NormalizedPosition);
    }
}
