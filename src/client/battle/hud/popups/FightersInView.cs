namespace Tessary.Battle.UI;

/// <summary>Where the fighters stand in the picture, in pixels.</summary>
public sealed class FightersInView
{
    /// <param name="Body">With what floats above it.</param>
    public readonly record struct Figure(BattleUnit Unit, Rect Body, Rect Face, float Distance);

    /// <summary>A large one is hit at its body, and is seen up to here.</summary>
    const float TallFigure = 1.35f;

    /// <summary>The shares of a figure on each side of its trunk, and below it.</summary>
    const float BesideTrunk = 0.45f, BelowTrunk = 0.25f;

    /// <summary>Less of a figure's width or height is no matter.</summary>
    const float LeastHidden = 0.3f;

    /// <summary>Scene units: who is in a blow is drawn before others that are as near.</summary>
    const float SameDepth = 0.6f;

    readonly List<Figure> figures = [];

    public ReadOnlySpan<Figure> All => CollectionsMarshal.AsSpan(figures);

    /// <summary>Once a frame.</summary>
    public void Look(UnitWalk units, Camera camera)
    {
        figures.Clear();
        foreach (var unit in units)
        {
            if (!unit.IsAlive() || unit.HideFlg) continue;
            var (feet, body, view) = (unit.GetTransPosition(), unit.Collision, camera.Transform);
            var side = body.Radius * view.Right;
            var min = camera.WorldToScreen(feet - side).AsVector2();
            var height = body.Height * (body.Height > PopupBaseUI.TallestBelow ? TallFigure : 1);
            var size = camera.WorldToScreen(feet + side + height * view.Up).AsVector2() - min;
            var face = new Rect(min + new Vector2(0, size.Y / 2), size with { Y = size.Y / 2 });
            if (!unit.IsBoss()) size.Y *= 1 + PopupBaseUI.PlateRoomOf(unit) / height;
            figures.Add(new(unit, new(min, size), face, camera.DistanceTo(feet)));
        }
    }

    /// <summary>The point of its trunk or head that is nearest; none of who has fallen or is gone.</summary>
    public Vector2? FindTrunk(BattleUnit unit, Vector2 from)
    {
        if (FigureOf(unit) is not { } figure) return null;
        var (feet, side) = (figure.Body.Min, figure.Body.Width * BesideTrunk);
        return Vector2.Clamp(from, feet + new Vector2(side, figure.Body.Height * BelowTrunk),
            figure.Face.Max - new Vector2(side, 0));
    }

    /// <summary>What floats over the unit lies on the face of somebody before it.</summary>
    public bool IsBehindAFace(BattleUnit unit)
    {
        if (FigureOf(unit) is not { } own) return false;
        var plate = new Rect(own.Body.XMin, own.Face.YMax, own.Body.Width, own.Body.YMax - own.Face.YMax);
        foreach (ref readonly var other in All)
        {
            if (other.Unit == unit || other.Distance > own.Distance + SameDepth) continue;
            if (plate.Intersect(other.Face) is { Height: > 0, Width: var width } && width > plate.Width * LeastHidden)
                return true;
        }
        return false;
    }

    /// <summary>Who isn't in the picture may cover anybody.</summary>
    public bool Covers(BattleUnit unit, BattleUnit other)
    {
        if (FigureOf(unit) is not { Body: var body } || FigureOf(other) is not { Body: var behind }) return true;
        var both = body.Intersect(behind).Size;
        return both.X > behind.Width * LeastHidden && both.Y > behind.Height * LeastHidden;
    }

    Figure? FigureOf(BattleUnit unit)
    {
        foreach (ref readonly var figure in All)
            if (figure.Unit == unit) return figure;
        return null;
    }
}
