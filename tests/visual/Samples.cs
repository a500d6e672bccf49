namespace Vantrel.Tests.Visual;

/// <summary>Pictures to draw with, made by formula.</summary>
static class Samples
{
    /// <summary>A disc with a darker rim and a light at its top left, on clear ground.</summary>
    public static Texture Ball(int size = 128) => Paint(size, static place =>
    {
        var away = place.Length();
        var light = Math.Clamp(1 - Vector2.Distance(place, new Vector2(-0.3f, 0.3f)) / 1.4f, 0, 1);
        return new Color(light, light, light, Math.Clamp((1 - away) * 30, 0, 1));
    });

    /// <summary>Colours by place, with a grid: shows what is turned, mirrored or stretched.</summary>
    public static Texture Chart(int size = 128) => Paint(size, static place =>
    {
        var x = place.X / 2 + 0.5f;
        var y = place.Y / 2 + 0.5f;
        var line = x * 8 % 1 < 0.08f || y * 8 % 1 < 0.08f;
        return line ? Color.White : new Color(x, y, 0.5f);
    });

    /// <summary>From dark at the left to light at the right.</summary>
    public static Texture Slope(int size = 128) => Paint(size, static place =>
    {
        var light = place.X / 2 + 0.5f;
        return new Color(light, light, light);
    });

    public static Sprite ToSprite(this Texture texture) => new(texture, new Rect(0, 0, texture.Width, texture.Height));

    /// <param name="tone">By place: −1 to 1 on both axes, y up.</param>
    public static Texture Paint(int size, Func<Vector2, Color> tone)
    {
        var pixels = new byte[size * size * 4];
        for (var i = 0; i < size * size; i++)
        {
            Color32 color = tone((new Vector2(i % size, i / size) + new Vector2(0.5f)) / size * 2 - Vector2.One);
            pixels[i * 4] = color.R;
            pixels[i * 4 + 1] = color.G;
            pixels[i * 4 + 2] = color.B;
            pixels[i * 4 + 3] = color.A;
        }
        return new Texture(size, size, pixels);
    }
}
