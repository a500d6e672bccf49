/*
 * Story commands that place, move, animate, fade and remove dolls. The shared base class waits for
 * the figure, looks the doll up by its number and passes it to Show once and then to Act while an
 * action runs; a subclass starts that action with AddInActionHandle. Each OnPrepare must read all
 * its arguments in stored order, even those it has no use for, as the reader would otherwise stand
 * at the wrong value. Removal stays outside the base class, because it gives the number away
 * before the figure is gone.
 */
using Tessary.Common.Rindle;
using Vantrel.Skeletal;

namespace Ovrane.Pelam;

/// <summary>What is done to a doll, once its figure has loaded. Without the doll nothing happens.</summary>
public abstract class PelamCommandEventDoll : PelamCommandEventBase
{
    protected int objectId;
    protected bool randomStart, animPlay;

    /// <summary>
    /// Looked up anew each time, as the number may meanwhile have been released or given to another
    /// doll.
    /// </summary>
    protected RindlePlayer? Doll => dollController.GetRindlePlayer(objectId);

    protected override bool IsReadyToShow => dollController.IsWaitDisp(objectId);

    protected sealed override void OnDisp()
    {
        if (Doll is { Exists: true } doll) Show(doll);
    }

    /// <summary>
    /// A doll that vanishes during an action ends it, so Act can count on having one.
    /// </summary>
    protected sealed override bool OnAction() => Doll is not { Exists: true } doll || Act(doll);

    protected abstract void Show(RindlePlayer doll);
    /// <summary>
    /// Commands that are done after Show need not override this.
    /// </summary>
    protected virtual bool Act(RindlePlayer doll) => true;

    /// <summary>Several commands begin with the doll's number in the settings, which they don't need.</summary>
    protected void PassDollId() => binaryReader.GetInt32Value();

    protected (string Name, PelamDirection Direction) ReadMotion() =>
        (binaryReader.GetStringValue() ?? "", binaryReader.GetEnumValue<PelamDirection>());

    protected void Play((string Name, PelamDirection Direction) motion, bool loop)
    {
        // An empty name leaves the animation that is running. With animPlay off, the new one is
        // set but paused.
        if (motion.Name != "")
            dollController.PlayAnimation(objectId, motion.Name, motion.Direction, loop, randomStart, pause: !animPlay);
    }
}

public sealed class PelamCommandEventDollBase : PelamCommandEventDoll
{
    int dollCharaId;
    Vector3 pos, scale;
    (string Name, PelamDirection Direction) motion;
    float shadowHeight, angle;

    protected override void OnPrepare()
    {
        dollCharaId = binaryReader.GetInt32Value();
        pos = binaryReader.GetVector3Value();
        motion = ReadMotion();
        objectId = binaryReader.GetInt32Value();
        shadowHeight = binaryReader.GetFloatValue();
        randomStart = binaryReader.GetIntBoolValue();
        angle = binaryReader.GetFloatValue();
        scale = binaryReader.GetFloatValueToVector3(1);
        animPlay = binaryReader.GetEnumSwitchValue(true);
    }

    protected override void OnBegin()
    {
        // A new doll is placed right away, since IsReadyToShow waits for the figure under this
        // number. One that already exists is left as it is until Show, so it doesn't change before
        // its time.
        if (!dollController.IsExist(objectId)) Place();
        base.OnBegin();
    }

    protected override void Show(RindlePlayer doll)
    {
        Place();
        doll.AdvSetupLayer();
        doll.SetShadowHeight(shadowHeight);
        doll.AddBillboardRotation(new Vector3(0, 0, angle));
        Play(motion, loop: true);
    }

    void Place() => dollController.DispDoll(objectId, dollCharaId, pos, scale, motion.Direction);
}

public sealed class PelamCommandEventDollMove : PelamCommandEventDoll
{
    readonly InterpVector3 moveProc = new();
    Vector3 point;
    float speed, time;
    (string Name, PelamDirection Direction) moving, finishing;
    PelamLoop loop;
    PelamMoveType moveType;
    PelamEase ease;

    protected override void OnPrepare()
    {
        // The number that counts is the one read into objectId further down.
        PassDollId();
        point = binaryReader.GetVector3Value();
        speed = binaryReader.GetFloatValue();
        moving = ReadMotion();
        finishing = ReadMotion();
        loop = binaryReader.GetEnumValue<PelamLoop>();
        objectId = binaryReader.GetInt32Value();
        moveType = binaryReader.GetEnumValue<PelamMoveType>();
        time = binaryReader.GetFloatValue();
        randomStart = binaryReader.GetIntBoolValue();
        ease = binaryReader.GetEnumValue<PelamEase>();
        animPlay = binaryReader.GetEnumSwitchValue(true);
    }

    protected override void Show(RindlePlayer doll)
    {
        // The name of the moving animation decides whether there is a move at all; without it the
        // doll stays where it is.
        if (moving.Name == "") return;
        // Starts from where the doll stands when the command is shown, not when it was read.
        moveProc.Start(doll.Transform.LocalPosition, point, moveType, speed, time, ease);
        Play(moving, loop: true);
        AddInActionHandle();
    }

    protected override bool Act(RindlePlayer doll)
    {
        doll.Transform.LocalPosition = moveProc.IsRunning ? moveProc.Interp(scenarioAccessor.ElapsedTime) : point;
        // Asked a second time because Interp may just have ended the move; the finishing animation
        // then starts in the same step.
        if (moveProc.IsRunning) return false;
        // Without a finishing name the moving animation, which loops, goes on.
        Play(finishing, loop == PelamLoop.On);
        return true;
    }

    protected override void OnActionEnd(bool skipEnd) => moveProc.Finished();
}

public sealed class PelamCommandEventDollAction : PelamCommandEventDoll
{
    (string Name, PelamDirection Direction) motion;
    PelamLoop loop;

    protected override void OnPrepare()
    {
        PassDollId();
        motion = ReadMotion();
        loop = binaryReader.GetEnumValue<PelamLoop>();
        objectId = binaryReader.GetInt32Value();
        randomStart = binaryReader.GetIntBoolValue();
        animPlay = binaryReader.GetEnumSwitchValue(true);
    }

    protected override void Show(RindlePlayer doll) => Play(motion, loop == PelamLoop.On);
}

/// <summary>A sign over a doll: it plays once, stays a moment and fades.</summary>
public sealed class PelamCommandEventDollEmotion : PelamCommandEventDoll
{
    const float HoldTime = 1, FadeTime = 0.25f;

    Vector2 point;
    PelamMasterEmotion? emotion;
    SceneObject? obj;
    SkeletonRenderer? anim;

    protected override void OnPrepare()
    {
        PassDollId();
        point = binaryReader.GetVector2Value();
        emotion = settingController.GetEmotionMasterById(binaryReader.GetInt32Value());
        // Read only to get past it.
        _ = binaryReader.GetEnumValue<PelamPlayType>();
        objectId = binaryReader.GetInt32Value();
        // Covers the hold and the fade, 1.25 seconds, but not the animation, whose length is
        // awaited separately in Act.
        waitTime = HoldTime + FadeTime;
    }

    protected override void Show(RindlePlayer doll)
    {
        // Takes away the sign of an earlier showing of this same command, so that two don't
        // overlap.
        EngineObject.Destroy(obj);
        var template = headquarters.ResourceManager.GetResource<SceneObject>(PelamConstants.Archive,
            PelamConstants.EmotionFile);
        if (template == null || emotion is null) return;
        // Copied beneath the doll's transform, so the sign goes along when the doll moves.
        obj = template.Copy(doll.Transform);
        anim = obj.GetBelow<SkeletonRenderer>();
        if (anim == null) return;
        anim.Transform.LocalPosition += new Vector3(point, 0);
        anim.Figure.Play(emotion.anime, loop: false);
        AddInActionHandle();
    }

    protected override bool Act(RindlePlayer doll)
    {
        // The sign may have gone before its time; then there is nothing to wait for.
        if (obj == null || anim == null) return true;
        // A doll that turns doesn't mirror it.
        var scale = obj.Transform.LocalScale;
        // Giving the sign the doll's own direction cancels the mirroring: under a doll with -1, a
        // scale of 0.5 becomes -0.5, and the product is positive again.
        obj.Transform.LocalScale = scale with { X = MathF.CopySign(scale.X, doll.Transform.LocalScale.X) };
        // Returning before Advance keeps the time from counting until the animation is complete.
        if (anim.Figure.Tracks?[0] is { IsComplete: false }) return false;
        var isOver = Advance() >= 1;
        // Opaque until one second has been counted, then down to nothing: at 1.125 it is (1.25 -
        // 1.125) / 0.25 = 0.5, and at 1.25 it is 0.
        anim.Color = anim.Color.WithAlpha(Math.Clamp((waitTime - duration) / FadeTime, 0, 1));
        if (isOver) EngineObject.Destroy(obj);
        return isOver;
    }
}

public sealed class PelamCommandEventDollAlpha : PelamCommandEventDoll
{
    float startAlpha, endAlpha;

    protected override void OnPrepare()
    {
        objectId = binaryReader.GetInt32Value();
        waitTime = binaryReader.GetFloatValue();
        startAlpha = binaryReader.GetFloatValue();
        endAlpha = binaryReader.GetFloatValue();
    }

    protected override void Show(RindlePlayer doll)
    {
        // Set at once, so the fade begins from the script's value and not from the opacity the
        // doll had.
        doll.SetOpacity(startAlpha);
        AddInActionHandle();
    }

    protected override bool Act(RindlePlayer doll)
    {
        var progress = Advance();
        // Linear, without an ease: from 1 to 0, a quarter of the way gives 0.75.
        doll.SetOpacity(float.Lerp(startAlpha, endAlpha, progress));
        return progress >= 1;
    }
}

public sealed class PelamCommandEventDollFlip : PelamCommandEventDoll
{
    bool flipX, flipY;

    protected override void OnPrepare()
    {
        objectId = binaryReader.GetInt32Value();
        flipX = binaryReader.GetEnumSwitchValue();
        flipY = binaryReader.GetEnumSwitchValue();
    }

    /// <summary>
    /// Both axes are passed together, so a command meant for one of them also decides the other.
    /// </summary>
    protected override void Show(RindlePlayer doll) => doll.SetFlip(flipX, flipY);
}

/// <summary>Takes a doll away. Those that begin after it may use its number at once.</summary>
public sealed class PelamCommandEventDollDelete : PelamCommandEventBase
{
    int objectId;
    RindlePlayer? leaving;

    protected override void OnPrepare()
    {
        _ = binaryReader.GetInt32Value();
        objectId = binaryReader.GetInt32Value();
    }

    protected override void OnBegin()
    {
        // The doll itself is kept in leaving, because from here on the number may stand for a new
        // one.
        leaving = dollController.Release(objectId);
        AddWaitDispHandle();
    }

    /// <summary>
    /// Goes by the kept doll; a lookup by number could remove its successor.
    /// </summary>
    protected override void OnDisp() => dollController.RemoveDoll(leaving);
}
