/*
 * Lines up pieces of known widths in a row and compares their x positions with sums done by hand.
 * PutRow builds the row, 200 wide with each piece at y 7, and PlacesOf reads the positions in
 * child order.
 */
using Tessary.UI.Unit;
using static Tessary.UI.UILayoutUtil.HolizontalAlign;

namespace Vantrel.Tests;

public class RowLayoutTests : ScreenTest
{
    SceneObject PutRow(params float[] widths)
    {
        var row = Put<Image>("row", Canvas.Owner, width: 200).Owner;
        foreach (var width in widths) Put<Image>("piece", row, y: 7, width: width);
        return row;
    }

    static string PlacesOf(SceneObject row) =>
        string.Join(' ', row.Transform.Children.Select(static piece => ((UIRect)piece).AnchoredPosition.X));

    /// <summary>
    /// Widths 10, 20, 30 with gaps of 2 make 64, so MID_CENTER_L starts at -32 and goes on at -32 +
    /// 12 = -20 and -20 + 22 = 2. FIX_RIGHT keeps the y of 7, the others set it to 0.
    /// </summary>
    [Theory]
    [InlineData(MID_CENTER_L, "-32 -20 2", 0.5f, 0f, 0f)]
    [InlineData(MID_CENTER_R, "32 20 -2", 0.5f, 1f, 0f)]
    [InlineData(FIX_RIGHT, "0 -12 -34", 1f, 1f, 7f)]
    [InlineData(TOP_LEFT, "0 12 34", 0f, 0f, 0f)]
    [InlineData(BTM_CENTER, "0 0 0", 0.5f, 0.5f, 0f)]
    public void RowsAreAlignedAnew(
        UILayoutUtil.HolizontalAlign align, string places, float anchor, float pivot, float y)
    {
        var row = PutRow(10, 20, 30);
        UILayoutUtil.LayoutHolizontal(align, row, 2);
        var last = (UIRect)row.Transform.Children[2];
        Assert.Equal(places, PlacesOf(row));
        Assert.Equal((anchor, pivot, y), (last.AnchorMax.X, last.Pivot.X, last.AnchoredPosition.Y));
    }

    [Fact]
    public void HiddenPiecesLeaveNoGap()
    {
        var row = PutRow(99, 10, 20);
        row.Transform.Children[0].Owner.Active = false;
        UILayoutUtil.LayoutHolizontal(TOP_CENTER_L, row, 2);
        // The hidden piece stays at 0. The other two make 10 + 2 + 20 = 32 and start at -16.
        Assert.Equal("0 -16 -4", PlacesOf(row));
    }

    /// <summary>
    /// Positions are the middles of the pieces: from the left, 40 / 2 = 20 and 40 + 60 / 2 = 70.
    /// </summary>
    [Theory]
    [InlineData(UIHorzLayoutGroup.Align.Left, "20 70")]
    [InlineData(UIHorzLayoutGroup.Align.Right, "20 70")]
    [InlineData(UIHorzLayoutGroup.Align.Center, "-30 20")]
    public void GroupsLineUpTheirChildren(UIHorzLayoutGroup.Align align, string places)
    {
        var row = PutRow(40, 60);
        row.Add<UIHorzLayoutGroup>().Fill(("align", align)).UpdateLayout();
        Assert.Equal(places, PlacesOf(row));
    }
}
