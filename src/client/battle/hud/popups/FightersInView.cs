namespace Tessary.Battle.UI;

/// <summary>Where the fighters stand in the picture, in pixels.</summary>
public sealed class FightersInView
{
    public readonly record struct Figure(BattleUnit Unit, Rect Body, Rect Face, float Distance);

    /// <summary>A large one is hit at its body, and is seen up to here.</summary>
    const float TallFigure = 1.35f;

    /// <summary>An opponent's life is shown above it.</summary>
    const float PlateRoom = 0.4f;

    /// <summary>The shares of a figure on each side of its trunk, and above and below it.</summary>
    static readonly Vector2 aroundTrunk = new(0.45f, 0.25f);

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
            if (!unit.IsPlayers && !unit.IsBoss()) size.Y *= 1 + PlateRoom / height;
            figures.Add(new(unit, new(min, size), face, camera.DistanceTo(feet)));
        }
    }

    /// <summary>The point of its trunk that is nearest; none of who has fallen or is gone.</summary>
    public Vector2? FindTrunk(BattleUnit unit, Vector2 from)
    {
        if (FigureOf(unit) is not { Body: var body }) return null;
        var inner = body.Size * aroundTrunk;
        return Vector2.Clamp(from, body.Min + inner, body.Max - inner);
    }

    /// <summary>What floats over the unit would lie on the face of somebody before it.</summary>
    public bool IsBehindAFace(BattleUnit unit)
    {
        if (FigureOf(unit) is not { } own) return false;
        var top = new Vector2(own.Body.Center.X, own.Body.YMax);
        foreach (ref readonly var other in All)
            if (other.Distance < own.Distance && other.Face.Contains(top)) return true;
        return false;
    }

    /// <summary>Who isn't in the picture may cover anybody.</summary>
    public bool Covers(BattleUnit unit, BattleUnit other) => FigureOf(unit) is not { Body: var body }
        || FigureOf(other) is not { Body: var behind } || body.Intersect(behind) is { Width: > 0, Height: > 0 };

    Figure? FigureOf(BattleUnit unit)
    {
        foreach (ref readonly var figure in All)
            if (figure.Unit == unit) return figure;
        return null;
    }
}
