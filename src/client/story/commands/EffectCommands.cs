/*
 * Story commands that play, move and trigger effects, and one that ties dolls and effects
 * together. OnPrepare reads the arguments in stored order, and OnDisp carries them out through the
 * shared effect controller, where objectId names a running effect and effectId the kind to play.
 * Only the move takes time: it starts up to three interpolations and steps them until all have
 * stopped. An effect that is no longer there makes a command do nothing or end.
 */
namespace Ovrane.Pelam;

public sealed class PelamCommandEventEffect : PelamCommandEventBase
{
    int effectId, plays, objectId, triggerId;
    PelamPlayback playback;
    Vector3 pos, rot, scale;
    float playSpeed;
    PelamEffectStopType stopType;

    protected override void OnPrepare()
    {
        effectId = binaryReader.GetInt32Value();
        playback = binaryReader.GetEnumValue<PelamPlayback>();
        pos = binaryReader.GetVector3Value();
        _ = binaryReader.GetEnumValue<PelamPlayType>();
        // The count is stored as a fraction and cut to a whole number, so 2.9 becomes 2.
        plays = (int)binaryReader.GetFloatValue();
        objectId = binaryReader.GetInt32Value();
        rot = binaryReader.GetVector3Value();
        scale = binaryReader.GetVector3Value();
        playSpeed = binaryReader.GetFloatValue();
        stopType = binaryReader.GetEnumValue<PelamEffectStopType>();
        triggerId = binaryReader.GetInt32Value();
        // Registered while the command is prepared, ahead of the PlayEffect call in OnDisp.
        effectController.RegisterEffect(effectId);
    }

    protected override void OnDisp()
    {
        if (playback == PelamPlayback.Pause) effectController.PauseEffect(objectId);
        if (playback == PelamPlayback.Stop) effectController.StopEffect(objectId, stopType);
        // Pausing and stopping need only the object's number; everything below concerns a start.
        if (playback != PelamPlayback.Start) return;
        var effect = effectController.PlayEffect(objectId, effectId, pos, rot, scale, playSpeed, plays);
        // A trigger number of 0 means none.
        if (effect != null && triggerId != 0) effect.KickTrigger(triggerId);
    }
}

public sealed class PelamCommandEventEffectMove : PelamCommandEventBase
{
    /// <summary>Degrees for each unit of a speed.</summary>
    const float TurnSpeed = 10;

    /// <summary>
    /// Place, angles and scale run separately, as each may need a different time at the same speed.
    /// </summary>
    readonly InterpVector3 moving = new(), turning = new(), growing = new();
    int objectId;
    PelamMoveType moveType;
    float speed, time;
    Vector3 pos, rot, scale;
    bool nonScale;
    PelamEase easeType;

    /// <summary>
    /// Looked up at each use, so an effect that ends on its own is noticed during the move.
    /// </summary>
    Transform? Target => effectController.GetEffect(objectId) is { Exists: true } effect ? effect.Transform : null;

    protected override void OnPrepare()
    {
        objectId = binaryReader.GetInt32Value();
        moveType = binaryReader.GetEnumValue<PelamMoveType>();
        speed = binaryReader.GetFloatValue();
        time = binaryReader.GetFloatValue();
        pos = binaryReader.GetVector3Value();
        rot = binaryReader.GetVector3Value();
        // Must be asked before the scale is read, as it concerns the argument that comes next. If
        // it holds, the scale read below isn't used and the effect keeps its size.
        nonScale = binaryReader.IsReadLimitCheck();
        scale = binaryReader.GetVector3Value(1);
        easeType = binaryReader.GetEnumValue<PelamEase>();
    }

    protected override void OnDisp()
    {
        var target = Target;
        if (target == null) return;
        moving.Start(target.LocalPosition, pos, moveType, speed, time, easeType);
        // Angles cover larger numbers than places, so a speed of 3 turns by 30 degrees.
        turning.Start(target.LocalAngles, rot, moveType, speed * TurnSpeed, time, easeType);
        if (!nonScale) growing.Start(target.LocalScale, scale, moveType, speed, time, easeType);
        AddInActionHandle();
    }

    /// <summary>
    /// Both the steps and the end go through Step, so an action that is cut short still puts the
    /// effect at its final values.
    /// </summary>
    protected override bool OnAction() => Step(toEnd: false);
    protected override void OnActionEnd(bool skipEnd) => Step(toEnd: true);

    bool Step(bool toEnd)
    {
        var target = Target;
        if (target == null) return true;
        // A part that has stopped, or was never started, is not written again and keeps its value.
        if (moving.IsRunning) target.LocalPosition = Next(moving);
        if (turning.IsRunning) target.LocalAngles = Next(turning);
        if (growing.IsRunning) target.LocalScale = Next(growing);
        return !moving.IsRunning && !turning.IsRunning && !growing.IsRunning;

        // Finished gives the end value and Interp the one for the time that has passed.
        Vector3 Next(InterpVector3 move) => toEnd ? move.Finished() : move.Interp(scenarioAccessor.ElapsedTime);
    }
}

public sealed class PelamCommandEventEffectTrigger : PelamCommandEventBase
{
    int objectId, triggerId;

    protected override void OnPrepare()
    {
        objectId = binaryReader.GetInt32Value();
        triggerId = binaryReader.GetInt32Value();
    }

    protected override void OnDisp()
    {
        if (effectController.GetEffect(objectId) is { Exists: true } effect) effect.KickTrigger(triggerId);
    }
}

/// <summary>Lets a doll or an effect go along with another one; without a target it is by itself again.</summary>
public sealed class PelamCommandEventObjectAttach : PelamCommandEventBase
{
    (PelamObjectType Type, int Id) mine, target;
    Vector3 offset;
    bool useOffset;

    /// <summary>
    /// Only dolls are waited for; an effect, or no object at all, counts as ready.
    /// </summary>
    protected override bool IsReadyToShow => IsReady(mine) && IsReady(target);

    protected override void OnPrepare()
    {
        mine = (binaryReader.GetEnumValue<PelamObjectType>(), binaryReader.GetInt32Value());
        target = (binaryReader.GetEnumValue<PelamObjectType>(), binaryReader.GetInt32Value());
        offset = binaryReader.GetVector3Value();
        useOffset = binaryReader.GetIntBoolValue();
    }

    protected override void OnDisp()
    {
        var child = Find(mine);
        var parent = Find(target);
        // A parent that already hangs beneath the child would close a loop in the hierarchy, so
        // that request is dropped.
        if (child == null || parent != null && parent.Transform.IsChildOf(child.Transform)) return;
        var home = mine.Type == PelamObjectType.Doll ? dollController.Transform : effectController.Transform;
        // Keeping the world place avoids a jump when the parent changes. Without a target the
        // object returns to the controller of its own kind.
        child.Transform.SetParent(parent != null ? parent.Transform : home, keepWorld: true);
        // Replaces the kept place by one relative to the parent, so it makes sense only when there
        // is one.
        if (parent != null && useOffset) child.Transform.LocalPosition = offset;
    }

    bool IsReady((PelamObjectType Type, int Id) side) =>
        side.Type != PelamObjectType.Doll || dollController.IsWaitDisp(side.Id);

    /// <summary>
    /// Any other type gives null, which as a target means letting go.
    /// </summary>
    Component? Find((PelamObjectType Type, int Id) side) => side.Type switch
    {
        PelamObjectType.Doll => dollController.GetRindlePlayer(side.Id),
        PelamObjectType.Effect => effectController.GetEffect(side.Id),
        _ => null,
    };
}
