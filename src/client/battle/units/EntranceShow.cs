/*
 * Moves, fades, tints and squashes a unit while it enters or leaves, as one coroutine at a time on
 * a small state machine. Entrance first sets the type, and with Plan the duration; on entering its
 * state it calls Stop and then ComeIn or GoOut, which choose the coroutine by type. From then on
 * it calls Step once per update until that returns false. Runs and leaps first call PlanWay, which
 * fixes the two ends, the length, the height and the crouch that Place and the loops then read.
 */
using Tessary.Battle.Effect;

namespace Tessary.Battle.Unit;

/// <summary>What is seen while a unit comes onto the field, or leaves it.</summary>
sealed class EntranceShow(BattleUnit unit)
{
    const float EffectScale = 2;
    const int MaterializeFrames = 90;
    /// <summary>
    /// Compared with show.elapsed, which Update advances, and so not counted in steps like the
    /// frame constants.
    /// </summary>
    const float MaterializeDelay = 0.5f;

    /// <summary>How long a monster takes to rise from the ground, or to sink into it.</summary>
    const float GrowFrames = 24;

    const int MonsterSe = 100250;
    const int MonsterColor = 21, SummonColor = 20;

    /// <summary>How far beyond the picture's edge a run or a leap begins or ends, in scene units.</summary>
    const float OutOfSightBias = 2;

    /// <summary>It runs in and out at this share of its speed.</summary>
    const float Pace = 0.6f;

    const float HighestLeap = 4;
    const float Squash = 0.7f;

    readonly MiniStateMachine show = new();

    /// <summary>In steps; for a run or a leap, −1 takes as long as the way needs, and −n at most n.</summary>
    int duration;

    Vector3 start, goal;
    bool isWayPlanned;
    float leapHeight;

    /// <summary>In steps, before a leap or after it.</summary>
    float crouchTime;

    /// <summary>
    /// Entrance.SetType sets this alone; the duration then keeps its last value, 0 at first.
    /// </summary>
    public AppearType Type { get; set; } = AppearType.Enemy;

    public void Plan(AppearType type, int duration)
    {
        Type = type;
        this.duration = duration;
    }

    public void Stop() => show.Stop();

    /// <summary>False when no show runs any more.</summary>
    public bool Step()
    {
        // Comes before the check, so that the model is still updated while a unit that has arrived
        // waits for the wave to start.
        unit.Rindle.UpdateMe();
        if (!show.active) return false;
        // Fps serves as the length of a step: Elbowroom, too, multiplies a speed per second by it
        // to get the way of one step.
        show.Update(BattleUnit.Fps);
        return true;
    }

    public void SkipToEnd()
    {
        // Without a running show there is nothing to cut short, and the unit is left as it is.
        if (show.active) show.Run(End());

        IEnumerator End()
        {
            Arrive();
            // Only RunIn swaps the idle motion for the walk, so only a skipped run has to swap it
            // back.
            if (Type == AppearType.Run) unit.PlayIdleMotion();
            yield break;
        }
    }

    public void ComeIn()
    {
        // JumpOut ends without clearing this. Were it still set, skipping the new show before its
        // PlanWay would throw the unit to the goal of the old one.
        isWayPlanned = false;
        switch (Type)
        {
            case AppearType.Quick:
                Settle(1);
                show.Run(Flows.Steps(0));
                break;
            case AppearType.Run:
                Settle(0);
                show.Run(RunIn());
                break;
            case AppearType.Jump:
                Settle(0);
                show.Run(JumpIn());
                break;
            case AppearType.Enemy:
                PlayEffect(BattleConstants.MonsterAppearEffectID, MonsterColor, stopFrame: 120, behind: true);
                // Size zero, transparent and black is the state that Materialize starts from; it
                // holds until the delay is over.
                unit.Size.Stretch(0);
                unit.Rindle.SetDeathAlpha(0, 0);
                unit.Rindle.SetDimmedColor(Color.Black);
                BattleUtils.PlaySe(MonsterSe);
                show.Run(Materialize(grows: true));
                break;
            case AppearType.Summon:
                PlayEffect(BattleConstants.NpcAppearEffectID, SummonColor, stopFrame: 120);
                unit.Rindle.SetDeathAlpha(0, 0);
                show.Run(Materialize(grows: false));
                break;
            default:
                unit.Rindle.SetDeathAlpha(1, duration);
                unit.Rindle.SetDimmedColor(Color.Black);
                // True colours are back at half time, full opacity only at the end: with a
                // duration of 40, after 20 and 40 steps.
                unit.Rindle.FadeDimmedColor(Color.White, duration / 2);
                unit.Size.Apply();
                show.Run(Flows.Steps(duration - 1));
                break;
        }
    }

    public void GoOut()
    {
        switch (Type)
        {
            case AppearType.Quick:
                unit.Visibility.Show(false, forGood: true);
                show.Run(Flows.Steps(0));
                break;
            case AppearType.Run:
                show.Run(RunOut());
                break;
            case AppearType.Jump:
                show.Run(JumpOut());
                break;
            case AppearType.Enemy:
                PlayEffect(BattleConstants.MonsterAppearEffectID, 0, stopFrame: 70);
                show.Run(Sink());
                break;
            case AppearType.Summon:
                PlayEffect(BattleConstants.NpcAppearEffectID, SummonColor, stopFrame: 90);
                show.Run(FadeInEffect());
                break;
            default:
                unit.Rindle.SetDeathAlpha(0, duration);
                // Black is reached before it has quite vanished: with a duration of 30, after 20
                // steps.
                unit.Rindle.FadeDimmedColor(Color.Black, 2 * duration / 3);
                show.Run(Flows.Steps(duration - 1));
                break;
        }
    }

    void PlayEffect(int effectId, int color, int stopFrame, bool behind = false)
    {
        var spark = unit.Effects.Play(effectId, unit.position.ToVector3(), EffectScale);
        // Without an effect the show itself still runs at its usual length.
        if (spark == null) return;
        spark.BehindUnit = behind;
        // A colour of 0 leaves the effect's colour alone.
        if (color != 0) spark.SetColorTrigger(color);
        spark.SetTrigger(SparkController.StopTrigger, stopFrame);
    }

    /// <summary>Leaves it in its own size and colours.</summary>
    void Settle(float opacity)
    {
        unit.Size.Apply();
        unit.Rindle.SetDeathAlpha(opacity, 0);
        unit.Rindle.SetDimmedColor(Color.White);
    }

    /// <param name="grows">Out of the ground, as monsters do.</param>
    IEnumerator Materialize(bool grows)
    {
        while (show.elapsed < MaterializeDelay) yield return null;
        unit.Rindle.SetDeathAlpha(1, grows ? 5 : 40);
        unit.Rindle.FadeDimmedColor(Color.White, grows ? 50 : 0);
        // A summoned unit may still have the size an earlier show left it with; this restores it
        // as it begins to show.
        if (!grows) unit.Size.Apply();
        yield return null;
        for (var step = 1; step < MaterializeFrames; step++)
        {
            // Half its size at step 12 and all of it from step 24; the remaining steps only wait.
            // With the yield before the loop that makes 90.
            if (grows) unit.Size.Stretch(Math.Min(step / GrowFrames, 1));
            yield return null;
        }
        Settle(1);
    }

    IEnumerator Sink()
    {
        const int DarkenFrames = 20, SinkFrames = 30;
        unit.Rindle.FadeDimmedColor(Color.Black, DarkenFrames);
        for (var step = 1; step < DarkenFrames + SinkFrames; step++)
        {
            // Stays 0 while the unit darkens, up to step 20, is 0.5 at step 32 and 1 from step 44,
            // so the last steps pass at size zero.
            var sunk = Math.Clamp((step - DarkenFrames) / GrowFrames, 0, 1);
            unit.Size.Stretch(Easing.OutCubic(1, 0, sunk));
            yield return null;
        }
    }

    IEnumerator FadeInEffect()
    {
        const int FadeStart = 60, FadeFrames = 20;
        yield return Flows.Steps(FadeStart - 1);
        unit.Rindle.SetDeathAlpha(0, FadeFrames);
        yield return Flows.Steps(MaterializeFrames - FadeStart);
    }

    IEnumerator RunIn()
    {
        // It enters from behind itself: a unit that faces left starts beyond the right edge.
        // PlanWay must come before the loop, since it turns a negative duration into a real one.
        PlanWay(OutOfSight(unit.Direction), unit.position.ToVector3());
        unit.Rindle.SetDeathAlpha(1, 10);
        unit.PlayMoveMotion();
        foreach (var time in Flows.SharesOf(duration))
        {
            Place(Easing.OutQuad(0, 1, time), 0);
            yield return null;
        }
        Arrive();
        unit.PlayIdleMotion();
    }

    IEnumerator RunOut()
    {
        PlanWay(unit.position.ToVector3(), OutOfSight(BattleUtils.OppositDir(unit.Direction)));
        unit.PlayMoveMotion();
        var fades = false;
        foreach (var time in Flows.SharesOf(duration))
        {
            Place(time, 0);
            // Asked for only once, at the first share of 0.7 or more; fades remembers that for the
            // later steps.
            if (!fades && time >= 0.7f) unit.Rindle.SetDeathAlpha(0, 10);
            fades = time >= 0.7f;
            yield return null;
        }
        Arrive();
    }

    IEnumerator JumpIn()
    {
        // Unlike a run, a leap comes from the side that the unit faces, and JumpOut goes off
        // behind its back.
        PlanWay(OutOfSight(BattleUtils.OppositDir(unit.Direction)), unit.position.ToVector3());
        unit.Rindle.SetDeathAlpha(1, 15);
        foreach (var time in Flows.SharesOf(duration - crouchTime))
        {
            // Starts at 0.4, falls to 0 at a quarter of the time and climbs to 1. Cubed and taken
            // from 1, that gives about 0.94 of the height at first, all of it at 0.25 and none at
            // the end.
            var fall = time < 0.25f ? 0.4f - 1.6f * time : (time - 0.25f) / 0.75f;
            Place(time, leapHeight * (1 - fall * fall * fall));
            yield return null;
        }
        Place(1, 0);
        yield return null;
        foreach (var time in Flows.SharesOf(crouchTime))
        {
            Crouch(time, deepestAt: 0.5f);
            yield return null;
        }
        Arrive();
    }

    IEnumerator JumpOut()
    {
        PlanWay(unit.position.ToVector3(), OutOfSight(unit.Direction));
        foreach (var time in Flows.SharesOf(crouchTime))
        {
            Crouch(time, deepestAt: 0.8f);
            yield return null;
        }
        unit.Size.Apply();
        yield return null;
        var flight = duration - crouchTime;
        var fades = false;
        foreach (var time in Flows.SharesOf(flight))
        {
            Place(time, leapHeight * time);
            // Lasts half the flight and begins at its middle, so both end together: a duration of
            // 40 leaves 28 for the flight and 14 for the fade.
            if (!fades && time >= 0.5f) unit.Rindle.SetDeathAlpha(0, (int)(flight / 2));
            fades = time >= 0.5f;
            yield return null;
        }
        // Not Arrive, which would drop it to the ground and make it opaque.
        Place(1, leapHeight);
        Settle(0);
    }

    /// <summary>An entrance that is skipped before it has begun leaves the unit where it stands.</summary>
    void Arrive()
    {
        if (isWayPlanned) Place(1, 0);
        isWayPlanned = false;
        Settle(1);
    }

    /// <summary>Squashes it, slowly at first, and lets it spring back.</summary>
    void Crouch(float time, float deepestAt)
    {
        // Needs deepestAt strictly between 0 and 1, as both it and its complement divide. With
        // 0.5, a time of 0.25 gives a depth of 0.125, 0.5 gives 1 and 0.75 gives 0.5, thus sizes
        // of about 0.96, 0.7 and 0.85.
        var depth = time < deepestAt ? MathF.Pow(time / deepestAt, 3) : (1 - time) / (1 - deepestAt);
        unit.Size.Stretch(float.Lerp(1, Squash, depth));
    }

    void PlanWay(Vector3 start, Vector3 goal)
    {
        const float CrouchShare = 0.3f, LongestCrouch = 20;
        this.start = start;
        this.goal = goal;
        isWayPlanned = true;
        // OwnTime reads start and goal, so they are set above. With an own time of 55, −40 becomes
        // 40 and −1 becomes 55.
        if (duration < 0) duration = duration == -1 ? OwnTime() : Math.Min(-duration, OwnTime());
        leapHeight = MathF.Min(HighestLeap, 2 * MathF.Abs(goal.X - start.X));
        // A duration of 40 gives 12 steps of crouching, one of 100 only 20; the flight gets the
        // rest.
        crouchTime = MathF.Min(CrouchShare * duration, LongestCrouch);
        Place(0, 0);
    }

    /// <summary>A unit that can't walk is simply placed.</summary>
    int OwnTime()
    {
        var speed = Pace * BuffEffects.CalcSpeed(unit.BuffEffects.GetSpdParam(out var mul), mul);
        // Speed is per second, at 60 steps a second: a way of 6 at speed 3 takes 120 steps.
        return speed > 0 ? (int)(Vector3.Distance(start, goal) / speed * 60) : 0;
    }

    /// <summary>Just outside the picture, behind a unit that stands where this one does and faces that way.</summary>
    Vector3 OutOfSight(DirectionType facing)
    {
        const int LeftPlane = 0, RightPlane = 1;
        var toRight = facing == DirectionType.Left;
        var ray = new Ray(unit.position.ToVector3(), toRight ? Vector3.UnitX : -Vector3.UnitX);
        var edge = unit.manager.CameraMng.GetMainCamera().Frustum[toRight ? RightPlane : LeftPlane];
        // If the ray misses the edge, the point lies just OutOfSightBias beside the unit. The
        // camera is read once, so the point doesn't follow it later.
        return ray.At((ray.Hits(edge, out var distance) ? distance : 0) + OutOfSightBias);
    }

    /// <summary>
    /// Worked out afresh from both ends each time, so that errors of IntVector positions can't add
    /// up along the way.
    /// </summary>
    void Place(float progress, float height) =>
        unit.SetPosition(new IntVector(Vector3.Lerp(start, goal, progress) + Vector3.UnitY * height));
}
