/*
 * Drags and zooms a picture in a viewer and checks where the view ends up. The constructor builds
 * the picture with its camera, copies it and gives the copy to the viewer. The tests then call
 * Open, which must come first, and read position and scale through the Illustration subclass.
 */
using Tessary.Common;

namespace Vantrel.Tests;

public class IllustrationViewerTests : SharedUITest
{
    sealed class Illustration : LayerViewPoint
    {
        public Vector3 Position => position;
        public float Zoom => scale;
    }

    readonly Illustration art;
    readonly UISSViewer viewer;

    public IllustrationViewerTests()
    {
        art = new SceneObject("art", live: false).Add<Illustration>();
        var camera = new SceneObject("camera", art.Owner).Add<Camera>();
        camera.Transform.LocalPosition = new Vector3(0, 0, -10);
        art.Fill(("viewCameraRoot", camera.Transform));
        // From here the field means the copy the viewer works on, not the template, so Position
        // and Zoom show what the viewer did.
        art = SceneObject.Copy(art);
        viewer = new SceneObject("viewer").Add<UISSViewer>();
        viewer.Create(viewer.Owner, art);
        viewer.MinScale = 0.5f;
        viewer.MaxScale = 1.5f;
    }

    void Open(float size, float scale = 1)
    {
        var half = new Vector3(size / 2);
        viewer.Setup(new() { ssSizeMin = -half, ssSizeMax = half, ssScale = 1, startViewScale = scale });
        viewer.Activate();
        Play.Step();
    }

    [Fact]
    public void ADragMovesTheViewAndGlidesOut()
    {
        Open(size: 100);
        var at = new Vector2(360, 640);
        Play.Drag(at, at + new Vector2(60, 0), 6);
        var released = art.Position.X;
        Play.Step(60);
        Assert.True(released > 0 && art.Position.X > released);
        var rest = art.Position;
        Play.Step(10);
        Assert.Equal(rest, art.Position);
    }

    [Fact]
    public void SmallPicturesStayAndAllKeepTheirZoom()
    {
        // The asked scale of 9 ends at MaxScale, 1.5.
        Open(size: 1, scale: 9);
        Assert.Equal(1.5f, art.Zoom);
        var at = new Vector2(360, 640);
        Play.Drag(at, at + new Vector2(90, 90), 6);
        Assert.Equal(Vector3.Zero, art.Position);
    }
}
