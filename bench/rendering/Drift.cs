/*
 * Keeps one point's position, speed and tint; Random starts it inside the bounds, and Step moves
 * it and turns it round at an edge.
 */
namespace Vantrel.Bench;

/// <summary>A coloured point that bounces within the reference screen, 100 pixels to a unit.</summary>
struct Drift
{
    static readonly Vector2 half = new(3.6f, 6.4f);

    public Vector2 Place, Speed;
    public Color32 Tint;

    public static Drift Random() => new()
    {
        Place = new Vector2(Rng.Range(-half.X, half.X), Rng.Range(-half.Y, half.Y)),
        Speed = new Vector2(Rng.Range(-2f, 2f), Rng.Range(-2f, 2f)),
        Tint = new Color(Rng.Value, Rng.Value, Rng.Value),
    };

    public void Step(float seconds)
    {
        Place += Speed * seconds;
        // Turns only a point that is still moving outwards: at X 3.7 with Speed.X -1 the product
        // is negative, so it isn't sent out again.
        if (MathF.Abs(Place.X) > half.X && Place.X * Speed.X > 0) Speed.X = -Speed.X;
        if (MathF.Abs(Place.Y) > half.Y && Place.Y * Speed.Y > 0) Speed.Y = -Speed.Y;
    }
}
