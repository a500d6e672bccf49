namespace Tessary.Battle;

/// <summary>The view of a led unit looks at the whole fight, too.</summary>
public sealed partial class VirtualCamera
{
    /// <summary>How far beside and before the led unit the view may look to show the others.</summary>
    const float LeanAside = 2.2f, LeanBefore = 2.2f;

    /// <summary>From a figure to the edge of the picture, which the resting view may miss by as much.</summary>
    const float RoomBeside = 0.5f;

    /// <summary>
    /// The same for the led unit and its opponent, who are to be seen whole, and for a led unit that walks ahead of the
    /// view.
    /// </summary>
    const float RoomForDuel = 0.9f, RoomForWalk = 1.8f;

    /// <summary>A view from less far is about its unit alone.</summary>
    const float CloseUp = 11;

    /// <summary>So many times as far the view goes back for those who stand far apart.</summary>
    const float FarthestBack = 1.35f;

    /// <summary>What is seen before the led unit without that; in a wide window one unit less.</summary>
    const float RoomBefore = 0.6f;

    /// <summary>
    /// The fight has as much room on the left as on the right, and whoever stands before the led unit is seen, too.
    /// Where not all find room, the led unit comes first, then its opponent, then its other foes. A timeline's view is
    /// what the timeline wants.
    /// </summary>
    void LeanToFight(float deltaTime)
    {
        if (traceType != TraceType.Access || timelineOption.processor is not null
            || Present(TraceTargetUnit) is not { } unit)
            return;
        var own = FigureOf(unit);
        if (setting.bodyOfs.Length() <= CloseUp)
        {
            KeepInSight(own);
            return;
        }
        var rival = Present(unit.GetCameraTarget()) is { } opponent ? FigureOf(opponent) : own;
        figures.Clear();
        manager.CollectFigures(unit, TraceType.EnemyCenter, figures);
        var foes = figures.Count;
        manager.CollectFigures(unit, TraceType.PlayerCenter, figures);
        var isSteered = manager.lastCameraMode == BattleCameraManager.CameraMode.Operation;
        var roomForLed = isSteered ? RoomForWalk : RoomForDuel;
        var duel = EdgesOf(own, roomForLed - RoomBeside).With(EdgesOf(rival, RoomForDuel - RoomBeside));
        var field = EdgesOf(own, 0);
        foreach (var figure in figures) field = field.With(EdgesOf(figure, 0));
        field = manager.Frame.FieldFor(field).With(duel);

        farther = 1;
        var needed = ((field.Right - field.Left) / 2 + RoomBeside) / Reach.X / AllowedBodyOfs.Length();
        farther = manager.Frame.DistanceFor(Math.Clamp(needed, 1, FarthestBack));

        var roomBefore = RoomBefore - Clamp01(manager.GetMainCamera().Aspect - 1);
        targPosition.X += Within(field.Middle - targPosition.X, LeanAside);
        // For a led unit that has fallen it looks at the opponent, who may be farther back.
        var depth = Math.Max(own.Feet.Z, targPosition.Z);
        targPosition.Z -= Math.Clamp(depth - field.Front - roomBefore, 0, LeanBefore);
        for (var i = 0; i < foes; i++) KeepInSight(figures[i]);
        KeepInSight(rival, RoomForDuel);
        KeepInSight(own, roomForLed);
        targPosition = manager.Frame.Follow(targPosition, isSteered, deltaTime);
        farther = manager.Frame.Distance;
        SetBodyOfs(reservedBodyOfs);
    }

    static FightFrame.Edges EdgesOf(in CameraFigure figure, float room) =>
        new(figure.Feet.X - figure.Radius - room, figure.Feet.X + figure.Radius + room, figure.Feet.Z);

    void KeepInSight(in CameraFigure figure, float roomBeside = RoomBeside)
    {
        var body = AllowedBodyOfs;
        var distance = Vector3.Dot(figure.Feet - targPosition - body, -Vector3.Normalize(body));
        var room = Math.Max(distance * Reach.X - figure.Radius - roomBeside, 0);
        targPosition.X = figure.Feet.X + Within(targPosition.X - figure.Feet.X, room);
    }

    /// <summary>It may be hidden right now.</summary>
    CameraFigure FigureOf(ICameraUnit unit)
    {
        figures.Clear();
        manager.CollectFigures(unit, TraceType.Unit, figures);
        return figures is [var figure, ..] ? figure : new(unit.GetTransPosition(), 0, 0);
    }
}
