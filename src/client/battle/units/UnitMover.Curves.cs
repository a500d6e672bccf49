/*
 * Carries a unit along the curves of timeline move clips. Follow either places the unit at once or
 * sets up a simple or a complex curve; after that, StepAlongCurves takes the next position from
 * NextStep, puts the unit there and has Report settle finished curves and call back. Both curves
 * share moveStartPos: the position is this base plus their offsets, so a curve that starts or ends
 * beside another must adjust the base, or the unit jumps. NextStep has to run before the unit is
 * placed, since facing and chasing measure from the place of the step before.
 */
using Ovrane.Timeline;
using static Ovrane.Timeline.TLMoveClip;
using static Tessary.Battle.Unit.BattleUnit;

namespace Tessary.Battle.Unit;

// Two curves can run at once from one base: a simple one is the way itself, a complex one is a share of the way to
// the target.
public sealed partial class UnitMover
{
    readonly record struct CurveStep(Vector3 Position, bool SimpleFinished, bool ComplexFinished, bool Arrived);

    /// <summary>How far ahead a closing move aims when there is no target.</summary>
    const float BlindReach = 3;

    /// <summary>
    /// Masks mflags in InitClose, so that other flags in it do not upset the choice of axes.
    /// </summary>
    const MFlags BothAxes = MFlags.ValidX | MFlags.ValidZ;

    MoveCurve SimpleCurve;
    MoveCurve ComplexCurve;
    FloatCurveEvaluator SpeedCv;
    Vector3 moveStartPos;
    bool inheritCvScale;

    /// <summary>The clip of the complex curve.</summary>
    TLMoveClip? clip;

    Vector3 moveDiff;
    float moveDir;
    float moveTargSize;
    bool moveSpeedCurve;

    /// <summary>The timeline's last move; it may be the simple or the complex one.</summary>
    TLMoveClip? move;

    bool hasMove;
    TLUnitCallback? moveCallback;
    /// <summary>
    /// Steps since Follow, counted from 0 even if the curve itself started at a later frame.
    /// </summary>
    int moveFrames;

    /// <summary>The arrival is yet to be reported.</summary>
    bool moveArrived;

    public bool IsCurveActive => SimpleCurve.Enabled || ComplexCurve.Enabled;

    Vector3 Place => unit.position.ToVector3();

    /// <summary>What pushes the unit aside takes the curves along.</summary>
    public void Shift(IntVector way) => moveStartPos += way.ToVector3();

    /// <summary>Ends the curves and keeps the velocities.</summary>
    public void CancelToMove()
    {
        // The callback is dropped without an end event, so whoever waits for one hears nothing.
        SimpleCurve.Enabled = ComplexCurve.Enabled = false;
        hasMove = false;
        moveCallback = null;
    }

    /// <param name="owner">At whose place a clip that only places the unit does so.</param>
    public void Follow(TLMoveClip move, TLUnitCallback? callback, ITLUnit? owner, BulletMuzzleAim muzzle, int skipFrame)
    {
        // A move still running loses its callback here, before the new clip is looked at, and gets
        // no end event.
        hasMove = pathMove = false;
        moveCallback = null;
        if (move.mode == Mode.Init)
        {
            PlaceAt(move, owner, muzzle);
            return;
        }
        if (move.mode == Mode.Simple) InitSimpleCurve(move, skipFrame);
        else InitComplexCurve(move, skipFrame);
        // A clip without a position curve leaves hasMove false, so its callback is not kept.
        moveCallback = hasMove ? callback : null;
        moveFrames = 0;
    }

    void PlaceAt(TLMoveClip move, ITLUnit? owner, BulletMuzzleAim muzzle)
    {
        if (owner != null) unit.ChangeDirection(owner.Direction, true);
        var place = unit.Mirrored(move.ofs);
        if (owner != null && !unit.isAttached)
        {
            // Only a unit that has an owner and is not attached gets the origin added; otherwise
            // the mirrored offset alone is the place.
            var origin = muzzle != BulletMuzzleAim.None
                ? owner.GetMuzzlePosition(muzzle, BillboardLinkage.Unlinked)
                : owner.GetPosition().ToVector3();
            place += move.refGroundPos ? origin with { Y = 0 } : origin;
        }
        unit.SetPosition(new IntVector(place));
        unit.IsFly = place.Y > 0;
        // A curve left running would carry the unit off this place with the next step.
        CancelToMove();
    }

    void InitSimpleCurve(TLMoveClip move, int skipFrame)
    {
        this.move = move;
        SimpleCurve.Curve = move.pos;
        // Without a position curve this also stops a simple curve that is running.
        hasMove = SimpleCurve.Enabled = move.pos != null;
        if (move.pos == null) return;
        inheritCvScale = move.inheritSimpleCvScale;
        SimpleCurve.MaxFrame = move.len;
        // The complex offset is added again in each step, so it is taken out of the base: at 6
        // with a complex offset of 2, the base is 4.
        moveStartPos = ComplexCurve.Enabled ? Place - ComplexCurve.LastOfs : Place;
        SimpleCurve.Start(skipFrame);
    }

    void InitComplexCurve(TLMoveClip move, int skipFrame)
    {
        // Unlike a simple clip, an empty complex one leaves running curves as they are.
        if (move.pos == null) return;
        clip = this.move = move;
        moveArrived = hasMove = true;
        moveSpeedCurve = false;
        ComplexCurve = new MoveCurve { Curve = move.pos, MaxFrame = move.len };
        moveStartPos = Place;
        var target = unit.TargetUnit;
        // The distance kept from the target's centre: its radius, 1 without a target, or 0 if the
        // clip ignores scale.
        moveTargSize = move.ignoreScale ? 0 : target != null ? target.Rindle.GetRadius() : 1;

        if (move.mode == Mode.Close ? InitClose(move) : InitAdjusted(move)) ComplexCurve.Start(skipFrame);
        // Comes after the goal is worked out, because InitClose and CalcGoal measure the way from
        // where the unit really stands.
        if (SimpleCurve.Enabled) moveStartPos -= SimpleCurve.LastOfs;
    }

    /// <summary>Up to the target, stopping short of it; false when it stands there already.</summary>
    bool InitClose(TLMoveClip move)
    {
        var way = unit.TargetUnit != null
            ? unit.TargetUnit.position.ToVector3() - moveStartPos
            : new Vector3(BlindReach * BattleUtils.ConvertDirection(unit.Direction), 0, 0);
        var gap = move.closeOffset;
        var most = move.closeMaxDist;
        // Shortens the way but keeps its sign, and stops at 0 rather than backing off: -5 with a
        // gap of 1 and a radius of 0.5 gives -3.5.
        var shortX = MathF.CopySign(MathF.Max(MathF.Abs(way.X) - gap - moveTargSize, 0), way.X);
        var flat = way with { Y = 0 };
        // The order of the cases matters: a depth within the gap counts as reached even under
        // strict alignment, which otherwise takes the whole depth without the limit of
        // closeMaxDist.
        moveDiff = (move.mflags & BothAxes) switch
        {
            BothAxes when move.strictAlignment => Limited(flat with { X = shortX }, most),
            BothAxes => Limited(flat, MathF.Min(flat.Length() - gap - moveTargSize, most)),
            MFlags.ValidZ when MathF.Abs(way.Z) <= gap => Vector3.Zero,
            MFlags.ValidZ when move.strictAlignment => new Vector3(0, 0, way.Z),
            MFlags.ValidZ => Limited(new Vector3(0, 0, way.Z - MathF.CopySign(gap, way.Z)), most),
            MFlags.ValidX => Limited(new Vector3(shortX, 0, 0), most),
            _ => Vector3.Zero,
        };
        if (moveDiff == Vector3.Zero) return false;
        // Keeps the speed by cutting the time: 2 of at most 4 units in a clip of 20 frames takes
        // 10 frames. It never exceeds the clip's length.
        if (move.closeMode == MFlags.CloseModeKeepVel)
            ComplexCurve.MaxFrame = Math.Min((int)(moveDiff.Length() * move.len / most), move.len);
        return true;
    }

    /// <summary>
    /// A limit of 0 or less gives no way at all, which is how a target already within the gap ends
    /// up as zero.
    /// </summary>
    static Vector3 Limited(Vector3 way, float most) =>
        most <= 0 ? Vector3.Zero : way.Length() > most ? Vector3.Normalize(way) * most : way;

    /// <summary>To a chosen side of the target.</summary>
    bool InitAdjusted(TLMoveClip move)
    {
        ComplexCurve.LookAtTargFinally = move.lookAtTarg;
        ComplexCurve.NoChangeDir = move.noChangeDir;
        moveSpeedCurve = move.adjustMode == MFlags.AdjustModeSpeed && move.fcv1 != null;
        if (moveSpeedCurve) SpeedCv.Setup(move.fcv1, move.len, 0);
        CalcGoal(first: true, zOnly: false);
        return true;
    }

    void CalcGoal(bool first, bool zOnly)
    {
        var target = unit.TargetUnit;
        var way = target != null ? target.position.ToVector3() - moveStartPos : Vector3.UnitX;
        // The side is chosen once and kept, so a chase does not swap sides when the unit passes
        // the target or the target turns.
        if (first)
        {
            var near = way.X >= 0 ? -1 : 1;
            var front = target != null ? BattleUtils.ConvertDirection(target.Direction) : near;
            moveDir = clip!.side switch
            {
                MFlags.SideClose => near,
                MFlags.SideDistant => -near,
                MFlags.SideTargFront => front,
                _ => -front,
            };
        }
        // With the target 5 to the right, a radius of 1 and an offset of 0.5, the close side gives
        // 3.5 and the distant side 6.5.
        if (zOnly) moveDiff.Z = way.Z;
        else moveDiff = way with { X = way.X + (moveTargSize + clip!.ofs.X) * moveDir };
    }

    void StepAlongCurves()
    {
        // Landing is told from the height before the step and IsFly after it, so this must be read
        // before the unit is placed.
        var wasInAir = unit.position.y > 0;
        var step = NextStep();
        unit.PlaceOnStage(new IntVector(step.Position));
        Report(step, hasLanded: wasInAir && !unit.IsFly);
    }

    CurveStep NextStep()
    {
        // The drift is in thousandths and counts only until a simple curve has a value, which
        // replaces it; the complex offset is added to either.
        var offset = new Vector3(moveDrift * IntVector.Int2Float, 0, 0);
        bool simpleFinished = false, complexFinished = false, arrived = false;
        if (SimpleCurve.Enabled)
        {
            if (SimpleCurve.CurFrame > 0)
            {
                offset = unit.Mirrored(ValueAt(SimpleCurve, SimpleCurve.CurFrame));
                if (inheritCvScale) offset *= unit.UnitScale;
                SimpleCurve.LastOfs = offset;
            }
            // The frame advances after the curve is read, so frame 0 adds no offset and leaves
            // LastOfs alone.
            simpleFinished = SimpleCurve.AddFrame();
        }
        if (ComplexCurve.Enabled)
        {
            if (ComplexCurve.CurFrame > 0)
            {
                var closes = clip!.mode == Mode.Close;
                ComplexCurve.LastOfs = closes ? CloseOffset() : moveSpeedCurve ? Chase(out arrived) : AdjustedOffset();
                if (!closes && !ComplexCurve.NoChangeDir) FaceTheWay();
                offset += ComplexCurve.LastOfs;
            }
            complexFinished = ComplexCurve.AddFrame();
        }
        return new CurveStep(moveStartPos + offset, simpleFinished, complexFinished, arrived);
    }

    static Vector3 ValueAt(in MoveCurve cursor, float frame) => cursor.Curve!.Evaluate(frame * Fps, Vector3.Zero);

    /// <summary>The whole curve is squeezed into a move that was shortened.</summary>
    Vector3 CloseOffset() =>
        ValueAt(ComplexCurve, (float)ComplexCurve.CurFrame * clip!.len / Math.Max(ComplexCurve.MaxFrame, 1)) * moveDiff;

    Vector3 AdjustedOffset()
    {
        // The curve gives shares of the way, and its height is ignored. With a depth of 2 and a
        // share of 0.5, the free axis gives 0.5, the reverse one 2 and the others 1.
        var share = ValueAt(ComplexCurve, ComplexCurve.CurFrame);
        if (clip!.axis == MFlags.AxisStrictAlign) CalcGoal(first: false, zOnly: true);
        return new Vector3(share.X * moveDiff.X, 0, clip.axis switch
        {
            MFlags.AxisFree => share.Z,
            MFlags.AxisReverse => share.Z * moveDiff.Z * 2,
            _ => share.Z * moveDiff.Z,
        });
    }

    /// <summary>One step towards where the goal is now, as fast as the speed curve says.</summary>
    Vector3 Chase(out bool arrived)
    {
        // The base moves up to the unit in each step, so the offset returned is one step long and
        // not the way since the start.
        moveStartPos = SimpleCurve.Enabled ? Place - SimpleCurve.LastOfs : Place;
        CalcGoal(first: false, zOnly: false);
        SpeedCv.AddFrame();
        var step = SpeedCv.Curve!.Evaluate(SpeedCv.CurFrame * Fps, 0f) * Fps;
        if (clip!.speedScale) step *= unit.BuffEffects.Speed;
        // True once at most, as moveArrived is cleared with it. Limited then cuts the step to the
        // way left, so the unit does not overshoot.
        arrived = moveArrived && step >= moveDiff.Length();
        if (arrived) moveArrived = false;
        return Limited(moveDiff with { Y = 0 }, step);
    }

    void FaceTheWay()
    {
        var x = ComplexCurve.LastOfs.X;
        // Looks dirChgFrames ahead on the curve, or else takes this step's own way, which works
        // because the unit has not been placed yet.
        var heading = clip!.dirChgFrames != 0
            ? ValueAt(ComplexCurve, ComplexCurve.CurFrame + clip.dirChgFrames).X * moveDiff.X - x
            : x + moveStartPos.X - Place.X;
        // Places are rounded to thousandths: less than that is no heading.
        if (MathF.Abs(heading) >= IntVector.Int2Float)
            unit.ChangeDirection(BattleUtils.ConvertToDirection(heading), true);
        else if (moveSpeedCurve && ComplexCurve.LookAtTargFinally) unit.ChangeDirectionToTarget();
    }

    /// <summary>Tells the timeline what this step brought.</summary>
    void Report(in CurveStep step, bool hasLanded)
    {
        var arrived = step.Arrived;
        // A finished curve is no longer added, so its last offset goes into the base: with base 2,
        // simple 3 and complex 1 the unit is at 6, and 5 plus 1 keeps it there.
        if (step.SimpleFinished) moveStartPos += SimpleCurve.LastOfs;
        if (step.ComplexFinished)
        {
            moveStartPos += ComplexCurve.LastOfs;
            if (ComplexCurve.LookAtTargFinally) unit.ChangeDirectionToTarget();
            arrived |= moveArrived && (clip!.mode == Mode.Close || moveSpeedCurve);
        }
        if (hasMove)
        {
            hasMove = ++moveFrames <= move!.len && IsCurveActive;
            // Copied before any call, because a handler that calls Follow replaces these fields,
            // and the events here must still name this move.
            var callback = moveCallback;
            var id = move.id;
            var isSimple = move.mode == Mode.Simple;
            if (hasLanded) callback?.Invoke(unit, id, TLUnitEvent.Ground);
            if (!hasMove)
                callback?.Invoke(unit, id, isSimple || moveArrived ? TLUnitEvent.End : TLUnitEvent.EndNotArrived);
            else if (arrived && !isSimple) callback?.Invoke(unit, id, TLUnitEvent.Arrived);
        }
    }
}
