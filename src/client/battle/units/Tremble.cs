namespace Tessary.Battle.Unit;

/// <summary>
/// A figure trembles under a blow. It is counted in steps and without chance, since bullets aim at the points that
/// tremble with it. It goes on through a hit stop, which is when it is seen best.
/// </summary>
sealed class Tremble(BattleUnit unit)
{
    /// <summary>Angles that share no short period, so that it doesn't swing.</summary>
    const float SwingX = 2.4f, SwingY = 1.7f;

    Vector2 strength;
    int frames, left;

    public void Start(int frames, Vector2 strength)
    {
        this.frames = frames;
        left = frames;
        this.strength = strength;
    }

    public void Step()
    {
        if (left == 0) return;
        var share = (float)--left / frames;
        var swing = new Vector2(MathF.Cos(left * SwingX), MathF.Sin(left * SwingY));
        unit.Rindle.SetBodyOffset(swing * strength * share * share);
    }

    public void Stop()
    {
        if (left > 0) unit.Rindle.SetBodyOffset(Vector2.Zero);
        left = 0;
    }
}
