/*
 * Fills one picture with rows of sprites from top to bottom, each row showing a different feature.
 * Build sets up the flat camera, then places everything at fixed coordinates; AddOrdered makes the
 * overlapping balls that show what covers what.
 */
namespace Vantrel.Tests.Visual.Scenes;

/// <summary>Colour, size, turn, mirror, order, groups and filtering of sprites.</summary>
sealed class Sprites : VisualScene
{
    public override void Build()
    {
        AddFlatCamera();
        var ball = Samples.Ball().ToSprite();
        var chart = Samples.Chart().ToSprite();
        Color[] colors = [Color.Red, Color.Yellow, Color.Green, Color.Blue, Color.White.WithAlpha(0.4f)];
        for (var i = 0; i < colors.Length; i++)
        {
            AddSprite(ball, i * 1.4f - 2.8f, 5.2f).Color = colors[i];
            AddSprite(chart, i * 1.4f - 2.8f, 3.7f, 0.9f).Transform.LocalAngles = new Vector3(0, 0, i * 15);
        }
        AddSprite(chart, -2.4f, 2);
        AddSprite(chart, -0.8f, 2).FlipX = true;
        AddSprite(chart, 0.8f, 2).FlipY = true;
        // A zero pivot puts the position at the sprite's corner instead of its middle, hence y 1.4
        // beside neighbours at 2.
        AddSprite(new Sprite(Samples.Chart(), new Rect(32, 32, 64, 64)) { Pivot = Vector2.Zero }, 2, 1.4f);

        // The order counts, not the sequence: red below, then yellow, then green.
        AddOrdered(-2, Color.Green, 3);
        AddOrdered(-2.4f, Color.Yellow, 2);
        AddOrdered(-2.8f, Color.Red, 1);
        // Nearer ones cover those behind.
        AddOrdered(1.2f, Color.Green, 0, z: 2);
        AddOrdered(1.6f, Color.Yellow, 0, z: -2);
        // Added last but at the middle depth, so covering by sequence would give a different
        // picture.
        AddOrdered(2.0f, Color.Red, 0);

        var tiny = Samples.Chart(8);
        // The filter belongs to the texture, so the smooth counterpart below asks for its own
        // chart instead of sharing this one.
        tiny.Filter = TextureFilter.Nearest;
        AddSprite(tiny.ToSprite(), -1.8f, -3.5f, 30);
        AddSprite(Samples.Chart(8).ToSprite(), 1.8f, -3.5f, 30);
    }

    static void AddOrdered(float x, Color color, int order, float z = 0)
    {
        var renderer = AddSprite(Samples.Ball().ToSprite(), x, -0.5f, 1.2f);
        renderer.Transform.Position += new Vector3(0, 0, z);
        renderer.Color = color;
        renderer.SortingOrder = order;
    }
}
