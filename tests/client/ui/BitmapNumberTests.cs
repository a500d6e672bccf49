/*
 * Checks where UIBitmapNumber lays its digits and how it sizes its rectangle, read from the bounds
 * of its mesh. Put makes a number of 200 by 100 whose data knows only the letter '1', and plays
 * one step before the mesh is measured.
 */
namespace Vantrel.Tests;

public class BitmapNumberTests : ScreenTest
{
    const float Letter = 20;

    UIBitmapNumber Put(UIBitmapNumber.Align align, UIBitmapNumber.VAlign valign = UIBitmapNumber.VAlign.Middle,
        string text = "1x1")
    {
        var sprite = new Sprite(Texture.White, new Rect(0, 0, Letter, 30));
        var number = Put<UIBitmapNumber>("number", Canvas.Owner, 0, 0, 200, 100);
        number.align = align;
        number.valign = valign;
        var data = number.Owner.Add<UIBitmapNumberData>();
        // The entry without a sprite comes first, so it must not hide the usable one for the same
        // letter.
        data.MiddleWhiteLetters = [new() { letter = '1', sprite = null },
            new() { letter = '1', sprite = sprite, leftOfs = 1 }];
        number.SetNumberData(data);
        number.SetText(text);
        Play.Step();
        return number;
    }

    static Rect BoundsOf(UIBitmapNumber number)
    {
        var bounds = number.Mesh.Bounds;
        return new Rect(bounds.Min.AsVector2(), bounds.Size.AsVector2());
    }

    /// <summary>
    /// The rectangle runs from -100 to 100 and the digits are 38 wide, so they would start at -100,
    /// -19 and 62; leftOfs moves them one further.
    /// </summary>
    [Theory]
    [InlineData(UIBitmapNumber.Align.Left, -99)]
    [InlineData(UIBitmapNumber.Align.Center, -18)]
    [InlineData(UIBitmapNumber.Align.Right, 63)]
    public void NumbersLieInTheirRectangleAsAligned(UIBitmapNumber.Align align, float left)
    {
        var shown = BoundsOf(Put(align));
        // Two digits with two units between them less; the unknown sign leaves no gap.
        Assert.Equal((left, 2 * Letter - 2, -15f), (shown.XMin, shown.Width, shown.YMin));
    }

    [Fact]
    public void NumbersCanSizeTheirRectangle()
    {
        var number = Put(UIBitmapNumber.Align.Left, UIBitmapNumber.VAlign.Top);
        Assert.Equal(50, BoundsOf(number).YMax);
        number.autoResize = true;
        number.tilt = 6;
        number.SetText("111");
        // Three digits make 60, two gaps take 4 and the tilt adds 6, which gives 62. No step is
        // played, so SetText itself must resize.
        Assert.Equal((3 * Letter - 4 + 6, 30f), (number.Owner.Rect.Width, number.Owner.Rect.Height));
    }
}
