using Vantrel.Rig;

namespace Tessary.Battle;

/// <summary>Keeps all whom a clip is about whole in the picture, and out of each other's way.</summary>
public sealed partial class VirtualCamera
{
    /// <summary>
    /// The view follows all that moves at once. When somebody comes or goes it takes its time: for a way longer than
    /// this in one update, of which it makes up this share in a second.
    /// </summary>
    const float WholeJump = 0.4f, WholeRate = 8;

    /// <summary>Between the bars at the top and the commands.</summary>
    static readonly Rect freeField = new(0.04f, 0.04f, 0.92f, 0.82f);

    /// <summary>Degrees around whom it is about. The first that hides nobody is taken.</summary>
    static readonly float[] wholeTurns = [0, 10, -10, 20, -20, 30, -30, 40, -40, 50, -50];

    readonly List<CameraFigure> figures = [];
    readonly List<Vector3> corners = [];
    bool keepsWhole;
    Quaternion wholeTurn;

    /// <summary>From where the clip wants the camera, and what is still missing from that.</summary>
    Vector3 wholeOfs, wholeLag;

    /// <summary>The camera steps back and aside, and looks the same way as before.</summary>
    void KeepWhole(float deltaTime)
    {
        CollectFigures();
        var own = transposer.FollowOffset;
        if (deltaTime == 0) wholeTurn = FindTurn(own);
        var offset = Vector3.Transform(own, wholeTurn);
        var body = BodyBase + offset;
        var aim = lastPosition + composer.TrackedOffset;
        var before = wholeOfs;
        wholeOfs = PlaceToSeeAll(body, vcam.TurnTo(aim, body)) - body;
        if (deltaTime == 0) wholeLag = Vector3.Zero;
        else if (Vector3.Distance(before, wholeOfs) > WholeJump) wholeLag += before - wholeOfs;
        wholeLag *= Math.Max(1 - deltaTime * WholeRate, 0);
        transposer.FollowOffset = offset + wholeOfs + wholeLag;
        composer.TrackedOffset += wholeOfs + wholeLag;
    }

    void CollectFigures()
    {
        figures.Clear();
        if (Present(TraceTargetUnit) is { } unit) manager.CollectFigures(unit, traceType, figures);
        var isAboutTwo = traceType is TraceType.Between or TraceType.Access || setting.balance < 0;
        if (isAboutTwo && Present(TraceOpponentUnit) is { } opponent)
            manager.CollectFigures(opponent, TraceType.Unit, figures);
    }

    Vector3 PlaceToSeeAll(Vector3 body, Quaternion rotation)
    {
        if (figures.Count == 0) return body;
        corners.Clear();
        foreach (var (feet, radius, height) in figures)
        {
            corners.Add(feet + Vector3.Transform(new Vector3(-radius, 0, 0), rotation));
            corners.Add(feet + Vector3.Transform(new Vector3(radius, height, 0), rotation));
        }
        return Framing.Fit(body, rotation, CollectionsMarshal.AsSpan(corners), freeField, Reach);
    }

    /// <summary>Half of what is seen at a distance of one.</summary>
    Vector2 Reach =>
        new Vector2(manager.GetMainCamera().Aspect, 1) * MathF.Tan(vcam.FieldOfView * Angles.ToRadians / 2);

    Quaternion FindTurn(Vector3 offset)
    {
        var best = Quaternion.Identity;
        var least = float.MaxValue;
        foreach (var degrees in wholeTurns)
        {
            var turn = Angles.ToRotation(new(0, degrees, 0));
            var hidden = HiddenFrom(Vector3.Transform(offset, turn));
            if (hidden < least - 0.01f)
            {
                best = turn;
                least = hidden;
            }
        }
        return best;
    }

    /// <summary>How much of the figures' upper halves lies behind others, seen from far away.</summary>
    float HiddenFrom(Vector3 offset)
    {
        var back = Quaternion.Inverse(Angles.Look(-offset, Vector3.UnitY));
        var sum = 0f;
        foreach (var one in figures)
            foreach (var other in figures)
            {
                var way = Vector3.Transform(other.Feet - one.Feet, back);
                if (way.Z >= 0) continue;
                var width = Math.Min(one.Radius, way.X + other.Radius) - Math.Max(-one.Radius, way.X - other.Radius);
                var height = Math.Min(one.Height, way.Y + other.Height) - Math.Max(one.Height / 2, way.Y);
                sum += Math.Max(width, 0) * Math.Max(height, 0);
            }
        return sum;
    }
}
