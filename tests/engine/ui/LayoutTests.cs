/*
 * Checks how layout groups place their children and how sizes pass up through nested ones. A test
 * builds a small tree with Put, lets Step arrange it and compares the resulting rectangles; the
 * second test also calls LayoutHost.RebuildNow on a switched-off list. PlaceOf gives a child's
 * rectangle in its parent's units, so pivots and anchors drop out of the comparison.
 */
namespace Vantrel.Tests;

public class LayoutTests : CanvasTest
{
    /// <summary>Wraps like a text: 10 units a line, 10 units a letter.</summary>
    sealed class Words : Component, IPreferredSize
    {
        public int Letters;
        public float PreferredWidth => Letters * 10;
        public float PreferredHeight => MathF.Ceiling(Letters * 10 / Owner.Rect.Width) * 10;
    }

    static Rect PlaceOf(Component item)
    {
        var rect = item.Owner.Rect;
        return new Rect(rect.LocalPosition.AsVector2() + rect.Rect.Min, rect.Size);
    }

    [Fact]
    public void ChildrenLineUpInsideThePadding()
    {
        var group = Put<LayoutGroup>("group", Canvas, 0, 0, 400, 100);
        group.Spacing = 5;
        group.Padding = new Vector4(10, 0, 30, 20);
        var items = Enumerable.Range(0, 3).Select(i => Put<Image>($"{i}", group, 0, 0, 50, 20 + i * 10)).ToArray();
        items[0].Owner.Rect.Pivot = Vector2.One;
        Step();
        // The group reaches from -200 to 200, so the first child starts at -200 + 10 and the next
        // ones 50 + 5 further. The tops all lie at 50 - 20 = 30, whatever the height or the pivot.
        Assert.Equal([new(-190, 10, 50, 20), new(-135, 0, 50, 30), new(-80, -10, 50, 40)], items.Select(PlaceOf));

        // Nothing is arranged again without a change.
        items[0].Owner.Rect.AnchoredPosition = Vector2.Zero;
        Step();
        Assert.Equal(Vector2.Zero, items[0].Owner.Rect.AnchoredPosition);

        items[1].Owner.Active = false;
        items[2].Transform.SetAsFirstSibling();
        group.Alignment = new Vector2(1, 0);
        Step();
        // The right edge is 200 - 30 = 170, and items[2] now comes first: 65 + 50 + 5 = 120.
        Assert.Equal([new(120, -50, 50, 20), new(65, -50, 50, 40)], new[] { items[0], items[2] }.Select(PlaceOf));

        // A place holder keeps the gap of what was taken out.
        var gap = new SceneObject("gap", group.Owner, rect: true).Add<LayoutElement>();
        gap.MinWidth = 30;
        gap.MinHeight = 30;
        group.Alignment = new Vector2(0, 1);
        Step();
        Assert.Equal(new Rect(-80, 0, 30, 30), PlaceOf(gap));
        gap.IsIgnored = true;
        EngineObject.Destroy(items[2].Owner);
        Step();
        Assert.Equal(-190, PlaceOf(items[0]).XMin);
    }

    [Fact]
    public void RowsGrowWithTheirTextsAndTheListWithItsRows()
    {
        var list = Put<LayoutGroup>("list", Canvas, 0, 0, 200, 0);
        list.Direction = LayoutDirection.Vertical;
        list.FitChildren = true;
        list.FillAcross = true;
        list.Owner.Add<ContentFitter>();
        var texts = new List<Words>();
        for (var i = 0; i < 3; i++)
        {
            var row = Put<LayoutGroup>("row", list);
            row.Direction = LayoutDirection.Vertical;
            row.FitChildren = true;
            row.FillAcross = true;
            row.Padding = new Vector4(10, 5, 10, 5);
            texts.Add(Put<Words>("text", row, 0, 0, 10, 10));
            texts[i].Letters = 18 * (i + 1);
        }
        Step();
        // Inside the padding 180 units are left, so 18, 36 and 54 letters take 1, 2 and 3 lines,
        // with 10 of padding added to each row.
        Assert.Equal(new Vector2(200, 20 + 30 + 40), list.Owner.Rect.Size);
        Assert.Equal(new Vector2(180, 30), texts[2].Owner.Rect.Size);

        list.Owner.Active = false;
        list.Owner.Rect.SizeDelta = new Vector2(110, 0);
        LayoutHost.RebuildNow(list.Owner);
        // At 110 wide, 90 are left for the texts: 2, 4 and 6 lines.
        Assert.Equal(30 + 50 + 70, list.Owner.Rect.Height);
    }
}
