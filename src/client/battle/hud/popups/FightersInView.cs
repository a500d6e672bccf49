namespace Tessary.Battle.UI;

/// <summary>Where the fighters stand in the picture, in pixels.</summary>
public sealed class FightersInView
{
    /// <param name="Body">With what floats above it.</param>
    public readonly record struct Figure(BattleUnit Unit, Rect Body, Rect Face);

    /// <summary>A large one is hit at its body, and is seen up to here.</summary>
    const float TallFigure = 1.35f;

    /// <summary>The shares of a figure on each side of its trunk, and below it.</summary>
    const float BesideTrunk = 0.45f, BelowTrunk = 0.25f;

    readonly List<Figure> figures = [];

    public ReadOnlySpan<Figure> All => CollectionsMarshal.AsSpan(figures);

    /// <summary>Once a frame.</summary>
    public void Look(UnitWalk units, Camera camera)
    {
        figures.Clear();
        foreach (var unit in units)
        {
            if (!unit.IsAlive() || unit.HideFlg) continue;
            var feet = unit.GetTransPosition();
            var body = unit.Collision;
            var view = camera.Transform;
            var side = body.Radius * view.Right;
            var min = camera.WorldToScreen(feet - side).AsVector2();
            var height = body.Height * (body.Height > PopupBaseUI.TallestBelow ? TallFigure : 1);
            var size = camera.WorldToScreen(feet + side + height * view.Up).AsVector2() - min;
            var face = new Rect(min + new Vector2(0, size.Y / 2), size with { Y = size.Y / 2 });
            if (!unit.IsBoss()) size.Y *= 1 + PopupBaseUI.PlateRoomOf(unit) / height;
            figures.Add(new(unit, new(min, size), face));
        }
    }

    /// <summary>The point of its trunk or head that is nearest; none of who has fallen or is gone.</summary>
    public Vector2? FindTrunk(BattleUnit unit, Vector2 from)
    {
        if (FigureOf(unit) is not { } figure) return null;
        var feet = figure.Body.Min;
        var side = figure.Body.Width * BesideTrunk;
        return Vector2.Clamp(from, feet + new Vector2(side, figure.Body.Height * BelowTrunk),
            figure.Face.Max - new Vector2(side, 0));
    }

    Figure? FigureOf(BattleUnit unit)
    {
        foreach (ref readonly var figure in All)
            if (figure.Unit == unit) return figure;
        return null;
    }
}
