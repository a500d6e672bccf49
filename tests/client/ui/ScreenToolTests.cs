/*
 * Tests layout and image helpers, each against positions worked out by hand: notch margins, saved
 * rectangles, swipes, drags handed on to a list, and masked gauges. The tests build their own
 * objects on the canvas of ScreenTest and share no state with one another.
 */
namespace Vantrel.Tests;

/// <summary>Small helpers of layouts and images.</summary>
public class ScreenToolTests : ScreenTest
{
    [Fact]
    public void WhatFillsTheHeightKeepsClearOfNotches()
    {
        Screen.SetResolution(1280, 1280);
        // The safe area begins at 64 / 1280 = 0.05 and ends at (64 + 1152) / 1280 = 0.95, which
        // are the anchors expected below.
        Screen.SafeArea = new Rect(0, 64, 1280, 1152);
        var tall = Put<Image>("tall", Canvas.Owner).Owner.Rect;
        tall.AnchorMin = Vector2.Zero;
        tall.AnchorMax = Vector2.One;
        var top = Put<Image>("top", Canvas.Owner).Owner.Rect;
        top.AnchorMin = new(0, 1);
        top.AnchorMax = Vector2.One;
        var adjuster = Canvas.Owner.Add<UICanvasAspectAdjuster>();
        adjuster.scaleReverseRects = [top];
        adjuster.Apply();
        // Applied twice on purpose: the margins must not add up when the adjuster runs again.
        adjuster.Apply();
        Assert.Equal((new Vector2(0, 0.05f), new Vector2(1, 0.95f)), (tall.AnchorMin, tall.AnchorMax));
        // The top strip does not span the height, so its anchors stay, while its listing in
        // scaleReverseRects gives it a scale of 1 / 0.5625, about 1.78.
        Assert.Equal((new Vector2(0, 1), 1 / 0.5625f), (top.AnchorMin, top.LocalScale.X));
    }

    [Fact]
    public void RectanglesReturnToTheirLayout()
    {
        var rect = Put<Image>("panel", Canvas.Owner, 12, 34, 56, 78).Owner.Rect;
        rect.AnchorMax = Vector2.One;
        rect.Pivot = new Vector2(0, 1);
        var place = rect.Position;
        var size = rect.Size;
        var kept = new UICommonUtil.RectTransformParameter();
        kept.FromRectTransform(rect);
        // Anchors, pivot, size, scale and position are all changed, since the resulting place
        // depends on them together and a forgotten one would show.
        rect.AnchorMin = Vector2.Zero;
        rect.Pivot = Vector2.One;
        rect.SizeDelta = new(9);
        rect.LocalScale = new(3);
        rect.AnchoredPosition = new(70);
        kept.ToRectTransform(rect);
        Assert.Equal((place, size, Vector3.One), (rect.Position, rect.Size, rect.LocalScale));
    }

    /// <summary>
    /// The first drag covers 72 in 0.1 seconds, or 720 a second, and the second 360, which is too
    /// slow. A time of zero must give no swipe rather than an endless speed.
    /// </summary>
    [Theory]
    [InlineData(72, 0.1f, 1, 0)]
    [InlineData(-72, 0.2f, 0, 0)]
    [InlineData(72, 0, 0, 0)]
    public void FastDragsAreSwipes(float x, float seconds, float expectedX, float expectedY) =>
        Assert.Equal(new Vector2(expectedX, expectedY),
            UICommonUtil.CalcSwipeVector(new Vector2(x, 20), seconds, new Vector2(0.9f)));

    [Fact]
    public void APictureInAListDragsTheList()
    {
        var list = Put<Listener>("list", Canvas.Owner, 0, 0, 400, 400);
        var group = Put<CanvasGroup>("row", list.Owner, 0, 0, 400, 100);
        var told = new List<EventType>();
        PutButton(group.Owner, told, 150);
        var picture = Put<Image>("picture", group.Owner).Owner.Add<ChangeSpriteImageEx>();
        picture.DragTarget = list;
        Play.Step();
        Play.Land(Middle);
        Play.Move(Middle, Middle + new Vector2(0, 60), 4);
        // The picture passes the drag on to its target and locks the row's group meanwhile, so the
        // row's buttons do not react.
        Assert.Equal((true, false), (list.Drags > 0, group.Interactable));
        // Switching the picture off in mid-drag must not leave the group locked.
        picture.Owner.Active = false;
        Play.Lift(Middle + new Vector2(0, 60));
        Assert.True(group.Interactable);
    }

    [Fact]
    public void MaskedGaugesCutPictureAndMaskAlike()
    {
        var gauge = Put<AlphaMaskImage>("gauge", Canvas.Owner, width: 200, height: 100);
        gauge.Material = new Material(new Shader("mask",
            "uniform sampler2D _MainTex;\nuniform sampler2D _MaskTex;\nvec4 shade() { return color; }", "mask"));
        gauge.sprite = new Sprite(new Texture(64, 64), new Rect(32, 0, 32, 64));
        gauge.maskImage = new Sprite(new Texture(64, 64), new Rect(0, 0, 64, 32));
        gauge.clipUV = true;
        gauge.maskHReverse = true;
        gauge.fillMode = AlphaMaskImage.FillMode.BottomToTop;
        gauge.fillAmount = 0.25f;
        Play.Step();
        var corner = gauge.Mesh.Vertices[2];
        // Vertex 2 is the upper right corner. A quarter of the height 100 puts it at -50 + 25 =
        // -25. The picture uses the right half of its texture, so its corner is (1, 0.25). The
        // mask uses the lower half and is mirrored, which gives x = 0 and y = 0.5 * 0.25 = 0.125.
        Assert.Equal((new Vector3(100, -25, 0), new Vector2(1, 0.25f), new Vector2(0, 0.125f)),
            (corner.Position, corner.Uv0, corner.Uv1));
        gauge.fillAmount = 1;
        Play.Step();
        Assert.Equal(50, gauge.Mesh.Vertices[2].Position.Y);
    }

    class Listener : Component
    {
        public int Drags { get; private set; }

        public void OnDrag(PointerEvent e) => Drags++;
    }
}
