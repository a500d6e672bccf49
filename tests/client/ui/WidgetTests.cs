/*
 * Checks what widgets make of their flags, colours and screen points, and the mesh of effect
 * images. Widget notes the states that ApplyShape receives before passing them on, which makes the
 * order of states visible to a test. The objects are put on the canvas of the base class, and a
 * step is made where a widget or mesh has to catch up.
 */
using static Tessary.UI.Base.UIBase.State;

namespace Vantrel.Tests;

public class WidgetTests : ScreenTest
{
    sealed class Widget : UIButtonBase
    {
        public readonly List<State> Shown = [];

        protected override void ApplyShape(State state)
        {
            Shown.Add(state);
            base.ApplyShape(state);
        }
    }

    [Fact]
    public void FlagsMakeTheState()
    {
        var widget = Put<Widget>("widget", Canvas.Owner);
        widget.hilited = true;
        widget.pressed = true;
        // The highlight goes off during the press without a Release; that comes when the press
        // ends.
        widget.hilited = false;
        widget.pressed = false;
        widget.hilited = true;
        Assert.Equal([Hilited, OnPressed, Pressed, Release, Hilited], widget.Shown);
        widget.grayedOut = true;
        // Gray goes before a press: nothing new is shown until grayedOut is off, and then the
        // press that is still on appears.
        widget.pressed = true;
        widget.grayedOut = false;
        widget.ApplyState(false);
        Assert.Equal([GrayedOut, OnPressed, Pressed], widget.Shown[5..]);
    }

    [Fact]
    public void StatesColourTheDesign()
    {
        var widget = Put<Widget>("widget", Canvas.Owner);
        var face = Put<Image>("face", widget.Owner);
        face.Color = new Color(0.5f, 0.5f, 0.5f);
        var mono = Put<Image>("mono", widget.Owner);
        mono.Color = new Color(0.8f, 0.5f, 0.5f, 0.5f);
        // With this sprite the image keeps its red and alpha when grayed out, while green is
        // halved like the colours of the plain face.
        mono.Sprite = new Sprite(new Texture(4, 4), Rect.Unit) { Name = "frame_mono" };
        AuthoredMembers.Find(typeof(Widget), "colorChangeGraphics")!.Set(widget, new Graphic[] { face, mono });
        Play.Step();
        widget.grayedOut = true;
        Assert.Equal(0.25f, face.Color.R, 2);
        Assert.Equal((0.8f, 0.5f), (mono.Color.R, mono.Color.A));
        Assert.Equal(0.25f, mono.Color.G, 2);
        widget.grayedOut = false;
        Assert.Equal(0.5f, face.Color.R, 2);
        widget.animColor = Color.Black;
        // animColor needs a step to show, unlike grayedOut above, which colours at once.
        Play.Step();
        Assert.Equal(Color.Black, face.Color);
    }

    [Theory]
    [InlineData("flat")]
    [InlineData("deep")]
    [InlineData("none")]
    public void ScreenPointsMeetTheirRectangle(string camera)
    {
        var place = Put<Image>("place", Put<Image>("parent", Canvas.Owner, 100, 50).Owner, 20, 30, 60, 40).Owner.Rect;
        Camera.Orthographic = camera == "flat";
        Camera.Transform.Position = new Vector3(3, 2, -400);
        Play.Step();
        // The camera goes only after the step, when the canvas has already been laid out.
        if (camera == "none") Camera.Owner.Active = false;
        if (camera == "none") Canvas.Camera = null;
        // The parent is at 100, 50 and the place at 20, 30 within it, so its centre is 120, 80
        // from the middle. At 60 by 40 it reaches 30 to the side: 29 is inside, 31 is not.
        var at = Middle + new Vector2(120, 80);
        var point = UIBase.ScreenPosToLocal(place, at + new Vector2(10, -5));
        Assert.Equal(10, point.X, 1);
        Assert.Equal(-5, point.Y, 1);
        Assert.True(UIBase.IsInRect(at + new Vector2(29, 19), place));
        Assert.False(UIBase.IsInRect(at + new Vector2(31, 0), place));
    }

    [Fact]
    public void EffectImagesKeepTheirSpriteApart()
    {
        var image = Put<UIEffectImage>("gauge", Canvas.Owner, 0, 0, 100, 20);
        image.Sprite = new Sprite(new Texture(8, 8), new Rect(4, 2, 4, 4));
        image.lineSprite = new Sprite(new Texture(8, 8), new Rect(0, 0, 2, 2));
        image.lineCurve = Animation.Curve.Constant(2);
        Play.Step();
        var vertices = image.Mesh.Vertices;
        // Four vertices belong to the image and four to the line. Uv1 runs from 0 to 1 over the
        // sprite, although the sprite fills only a part of its texture.
        Assert.Equal((8, Vector2.Zero, Vector2.One), (vertices.Length, vertices[0].Uv1, vertices[2].Uv1));
        // The image is 20 high, so its top edge is at 10. The line's square is centred there and
        // measures 4, twice the 2 of its sprite.
        Assert.Equal((new Vector3(-2, 8, 0), new Vector3(2, 12, 0)), (vertices[4].Position, vertices[6].Position));
    }
}
