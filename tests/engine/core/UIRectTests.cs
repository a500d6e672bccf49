/*
 * Checks rectangle layout by setting anchors, pivot and offsets and reading the results back with
 * no engine step between, so derived values must follow each write and each parent resize at once.
 */
namespace Vantrel.Tests;

public class UIRectTests : EngineTest
{
    [Fact]
    public void ReadsAfterWritesAreExact()
    {
        var parent = new SceneObject("parent", rect: true).Rect;
        parent.SizeDelta = new Vector2(720, 1280);
        var child = new SceneObject("child", parent.Owner, rect: true).Rect;
        child.AnchorMin = Vector2.Zero;
        child.AnchorMax = new Vector2(1, 0.5f);
        child.SizeDelta = new Vector2(-20, 40);
        child.Pivot = new Vector2(0, 1);
        child.AnchoredPosition = new Vector2(10, 5);

        // The anchors span 720 by 640 of the parent, and SizeDelta adds to that: 720 - 20 and 640
        // + 40.
        Assert.Equal(new Vector2(700, 680), child.Size);
        // Reference point: left end, top end of the anchors = middle of the parent.
        Assert.Equal(new Vector3(-350, 5, 0), child.LocalPosition);
        // With the pivot at the top left, the offsets are 5 - 40 = -35 below and 10 - 20 = -10 on
        // the right.
        Assert.Equal(new Vector2(10, -35), child.OffsetMin);
        Assert.Equal(new Vector2(-10, 5), child.OffsetMax);

        parent.SizeDelta = new Vector2(100, 100);
        Assert.Equal(new Vector2(80, 90), child.Size);
        child.OffsetMin = Vector2.Zero;
        child.OffsetMax = Vector2.Zero;
        Assert.Equal(new Vector2(100, 50), child.Size);
        Assert.Equal(new Rect(0, -50, 100, 50), child.Rect);
        child.SetSize(0, 30);
        Assert.Equal(30, child.Width);
    }

    [Fact]
    public void FlatScalesStillInvert()
    {
        var flat = new SceneObject("flat", rect: true).Rect;
        // A zero scale has no inverse, so that axis must give 0 instead of infinity or NaN.
        flat.LocalScale = new Vector3(0, 1, 1);
        Assert.Equal(new Vector3(0, 3, 0), flat.ToLocal(new Vector3(5, 3, 0)));
    }
}
