/*
 * Checks the smaller copies of a picture that Mips writes behind the full-size one in the same
 * buffer. The picture is a ramp, red along X and green along Y, so each pixel's colour tells the
 * place it came from.
 */
using Vantrel.Rendering;

namespace Vantrel.Tests;

public class MipsTests
{
    /// <summary>A sprite keeps its place and its colour in each copy, also where a length can't be halved.</summary>
    [Theory]
    [InlineData(64, 64)]
    [InlineData(61, 47)]
    [InlineData(1, 9)]
    public void SmallerCopiesShowTheSamePicture(int width, int height)
    {
        var all = new byte[Mips.CountPixels(width, height) * 4];
        for (var i = 0; i < width * height; i++)
        {
            all[i * 4] = (byte)(i % width * 255 / width);
            all[i * 4 + 1] = (byte)(i / width * 255 / height);
            all[i * 4 + 3] = 200;
        }
        Mips.Fill(all, width, height);

        var start = width * height;
        for (var size = Mips.Below((width, height)); ; size = Mips.Below(size))
        {
            for (var i = 0; i < size.Width * size.Height; i++)
            {
                var pixel = all.AsSpan((start + i) * 4, 4);
                // The ramp holds the value of a pixel's left edge, so half a source pixel, 127.5 /
                // width, is added to compare centres. One source pixel plus 3 is allowed for
                // uneven halving and rounding.
                Assert.Equal((i % size.Width + 0.5f) / size.Width * 255, pixel[0] + 127.5f / width, 255f / width + 3);
                Assert.Equal((i / size.Width + 0.5f) / size.Height * 255, pixel[1] + 127.5f / height,
                    255f / height + 3);
                Assert.Equal((0, 200), (pixel[2], pixel[3]));
            }
            start += size.Width * size.Height;
            if (size == (1, 1)) break;
        }
        // The copies down to 1 by 1 must fill exactly the space CountPixels gave.
        Assert.Equal(all.Length, start * 4);
    }
}
