/*
 * Checks the vertices an image builds for each of its types, as places and as pixels on the sheet.
 * Make sets up an image with the shared sprite, and Corners rebuilds its mesh at once, without a
 * frame or a camera. A quad is four entries from the bottom left, so entry 2 is its top right
 * corner. The last test adds a changed mesh and a modifier on top.
 */
namespace Vantrel.Tests;

public class ImageTests : CanvasTest
{
    // 40 x 20 pixels at (10, 20) of a 100 x 100 sheet; borders: left 8, bottom 4, right 12, top 6.
    readonly Sprite sprite = new(new Texture(100, 100), new Rect(10, 20, 40, 20)) { Border = new Vector4(8, 4, 12, 6) };

    Image Make(ImageType type, float width, float height)
    {
        var image = Put<Image>("image", Canvas, 0, 0, width, height);
        image.Sprite = sprite;
        image.Type = type;
        // With the pivot at the bottom left, places start at (0, 0) and can be read as widths and
        // heights.
        image.Owner.Rect.Pivot = Vector2.Zero;
        return image;
    }

    static (Vector2 Place, Vector2 Uv)[] Corners(Graphic graphic)
    {
        graphic.RebuildNow();
        // The sheet is 100 pixels wide and high, so a coordinate of 0.18 is pixel 18. Rounding to
        // a tenth of a pixel takes out float noise that would break the exact comparisons.
        return graphic.Mesh.Vertices.ToArray().Select(v => (v.Position.AsVector2(), Vector2.Round(v.Uv0 * 1000) / 10))
            .ToArray();
    }

    [Fact]
    public void QuadsGoRoundFromTheBottomLeft()
    {
        var image = Make(ImageType.Simple, 80, 40);
        Assert.Equal([(new(0, 0), new(10, 20)), (new(0, 40), new(10, 40)), (new(80, 40), new(50, 40)),
            (new(80, 0), new(50, 20))],
            Corners(image));
        image.PreserveAspect = true;
        image.Owner.Rect.SizeDelta = new Vector2(80, 100);
        // The sprite is twice as wide as high, so a width of 80 allows a height of 40, and the
        // rest of the 100 stays empty.
        Assert.Equal(new Vector2(80, 40), Corners(image)[2].Place);
        image.SetNativeSize();
        Assert.Equal(new Vector2(40, 20), image.Owner.Rect.Size);
    }

    /// <summary>
    /// A quarter of 80 x 40 is 20 wide or 10 high. From the right it starts at x = 60 and at sheet
    /// pixel 10 + 0.75 * 40 = 40: the picture is cut there, not squeezed.
    /// </summary>
    [Theory]
    [InlineData(FillOrigin.Left, 0, 0, 10, 20, 20, 40)]
    [InlineData(FillOrigin.Right, 60, 0, 40, 20, 80, 40)]
    [InlineData(FillOrigin.Bottom, 0, 0, 10, 20, 80, 10)]
    [InlineData(FillOrigin.Top, 0, 30, 10, 35, 80, 40)]
    public void FilledImagesAreCutNotSqueezed(FillOrigin origin, float x, float y, float u, float v, float x2, float y2)
    {
        var image = Make(ImageType.Filled, 80, 40);
        image.FillOrigin = origin;
        image.FillAmount = 0.25f;
        var corners = Corners(image);
        Assert.Equal((new Vector2(x, y), new Vector2(u, v)), corners[0]);
        Assert.Equal(new Vector2(x2, y2), corners[2].Place);
        image.FillAmount = 0;
        Assert.Empty(Corners(image));
    }

    [Fact]
    public void SlicedBordersKeepTheirSize()
    {
        var image = Make(ImageType.Sliced, 200, 100);
        var corners = Corners(image);
        Assert.Equal(9 * 4, corners.Length);
        // The fifth of nine quads is the middle. It ends at 200 - 12 = 188 and 100 - 6 = 94; on
        // the sheet it runs from 10 + 8 = 18 to 50 - 12 = 38. A frame is the same mesh without it.
        Assert.Equal([(new(8, 4), new(18, 24)), (new(8, 94), new(18, 34)), (new(188, 94), new(38, 34)),
            (new(188, 4), new(38, 24))],
            corners[16..20]);
        image.Type = ImageType.Frame;
        Assert.Equal([.. corners[..16], .. corners[20..]], Corners(image));
        image.Type = ImageType.Sliced;
        // Too narrow: the borders share what there is.
        image.Owner.Rect.SizeDelta = new Vector2(10, 100);
        corners = Corners(image);
        // Borders of 8 and 12 need 20 but have 10, so they shrink to 4 and 6. Nothing is left for
        // the middle column: two columns by three rows.
        Assert.Equal(6 * 4, corners.Length);
        Assert.Equal((new Vector2(4, 4), new Vector2(18, 24)), corners[2]);
    }

    [Fact]
    public void TilesRepeatAndTheLastIsCut()
    {
        var image = Make(ImageType.Tiled, 70, 20);
        // 8 | 20 20 10 | 12 wide, 4 | 10 | 6 high.
        var corners = Corners(image);
        Assert.Equal(5 * 3 * 4, corners.Length);
        // Skips the bottom row of five quads and three of the middle row. The fourth is 10 wide
        // where a whole tile has 20, so its sheet part ends at 28, not 38.
        var lastTile = corners[((5 + 3) * 4)..];
        Assert.Equal((new Vector2(48, 4), new Vector2(18, 24)), lastTile[0]);
        Assert.Equal((new Vector2(58, 14), new Vector2(28, 34)), lastTile[2]);
        // A pixel over the whole screen stays a modest mesh.
        image.Sprite = new Sprite(Texture.White, Rect.Unit);
        image.Owner.Rect.SizeDelta = new Vector2(720, 1280);
        // A quad for each pixel would mean 921,600 quads, so the tiling has to be bounded.
        Assert.InRange(Corners(image).Length, 4, 20000);
    }

    [Fact]
    public void ModifiersComeAfterTheImage()
    {
        var image = Put<Tilted>("tilted", Canvas);
        image.Owner.Add<Brighter>();
        image.RebuildNow();
        // The top left corner of a centred 100 x 100 image is (-50, 50), and the tilt adds 10.
        Assert.Equal(new Vector2(-40, 50), image.Mesh.Vertices[1].Position.AsVector2());
        Assert.Equal(2, image.Mesh.Vertices[3].Uv1.X);
    }

    sealed class Tilted : Image
    {
        protected override void BuildMesh(Mesh mesh)
        {
            // The base has to build first, as the vertices moved below don't exist before. Entries
            // 1 and 2 are the upper corners.
            base.BuildMesh(mesh);
            mesh.Vertices[1].Position.X += 10;
            mesh.Vertices[2].Position.X += 10;
        }
    }

    sealed class Brighter : Component, IVertexModifier
    {
        public void Modify(Mesh mesh)
        {
            // Goes by reference, so the write reaches the mesh and not a copy of the vertex.
            foreach (ref var vertex in mesh.Vertices) vertex.Uv1.X = 2;
        }
    }
}
