namespace Vantrel.Tests.Visual;

/// <summary>
/// A picture brought down to 36 x 64 colours: enough to see that it is the expected one, on any driver.
/// </summary>
sealed class Thumbnail
{
    const int Width = 36, Height = 64;
    readonly byte[] pixels;

    Thumbnail(byte[] pixels) => this.pixels = pixels;

    public static Thumbnail Of(byte[] picture, int width, int height)
    {
        var small = new byte[Width * Height * 4];
        for (var cell = 0; cell < Width * Height; cell++)
        {
            var left = cell % Width * width / Width;
            var right = (cell % Width + 1) * width / Width;
            var low = cell / Width * height / Height;
            var high = (cell / Width + 1) * height / Height;
            for (var part = 0; part < 4; part++)
            {
                var sum = 0;
                for (var y = low; y < high; y++)
                    for (var x = left; x < right; x++) sum += picture[(y * width + x) * 4 + part];
                small[cell * 4 + part] = (byte)(sum / ((right - left) * (high - low)));
            }
        }
        return new Thumbnail(small);
    }

    public static Thumbnail Read(string path) => new(TextureFile.Open(File.ReadAllBytes(path)).Pixels!);

    public void Write(string path) => Png.Write(path, Width, Height, pixels);

    public bool IsBlank => pixels.AsSpan(4).SequenceEqual(pixels.AsSpan(0, pixels.Length - 4));

    /// <summary>Mean difference of all colour parts, 0 to 255.</summary>
    public double DistanceTo(Thumbnail other)
    {
        var sum = 0.0;
        for (var i = 0; i < pixels.Length; i++) sum += Math.Abs(pixels[i] - other.pixels[i]);
        return sum / (Width * Height * 3);
    }
}
