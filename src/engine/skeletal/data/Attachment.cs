namespace Vantrel.Skeletal;

/// <summary>A sprite on a bone, its pivot at the offset.</summary>
/// <param name="Size">In units; null for the sprite's own.</param>
public sealed record Attachment(string Name, string SpriteName, Vector2 Offset, float Rotation, Vector2? Size)
{
    Sprite? sprite;

    /// <summary>From the bone to bottom left, top left, top right and bottom right.</summary>
    public Vector2 Corner0, Corner1, Corner2, Corner3;

    public Sprite? Sprite
    {
        get => sprite;
        internal set
        {
            sprite = value;
            if (value == null) return;
            var size = Size ?? value.Size / value.PixelsPerUnit;
            var min = -value.Pivot * size;
            var max = (Vector2.One - value.Pivot) * size;
            var turn = Matrix3x2.CreateRotation(Rotation * Angles.ToRadians);
            turn.Translation = Offset;
            Corner0 = Vector2.Transform(min, turn);
            Corner1 = Vector2.Transform(new Vector2(min.X, max.Y), turn);
            Corner2 = Vector2.Transform(max, turn);
            Corner3 = Vector2.Transform(new Vector2(max.X, min.Y), turn);
        }
    }
}
