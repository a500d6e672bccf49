/*
 * Checks the camera's conversions between world, viewport and screen against each other and
 * against its matrix, then its frustum and the order in which cameras render. Make turns and moves
 * the camera and gives it only part of the screen, so a forgotten rotation, offset or viewport
 * shows up as a wrong number.
 */
namespace Vantrel.Tests;

public class CameraTests : EngineTest
{
    static Camera Make(bool orthographic = false)
    {
        var camera = new SceneObject("camera").Add<Camera>();
        camera.Transform.Position = new Vector3(1, 2, -10);
        camera.Transform.EulerAngles = new Vector3(10, 30, 5);
        // The middle half of the screen's height, so the centre stays at (360, 640) on the 720 by
        // 1280 screen.
        camera.Viewport = new Rect(0, 0.25f, 1, 0.5f);
        camera.Orthographic = orthographic;
        return camera;
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ScreenAndWorldAreEachOthersInverse(bool orthographic)
    {
        var camera = Make(orthographic);
        var center = camera.WorldToScreen(camera.Transform.Position + camera.Transform.Forward * 7);
        // Z of a screen point is the depth along the camera's forward axis, here 7.
        Assert.True(Vector3.Distance(new Vector3(360, 640, 7), center) < 1e-2);

        var point = camera.Transform.ToWorld(new Vector3(1, 2, 9));
        var screen = camera.WorldToScreen(point);
        // The point lies to the right and above, so screen Y grows upwards.
        Assert.True(screen is { X: > 360, Y: > 640 });
        Assert.True(Vector3.Distance(point, camera.ScreenToWorld(screen)) < 1e-3);

        var ray = camera.ScreenToRay(screen.AsVector2());
        // The dot product gives the distance along the ray to the spot nearest the point; that
        // spot must be the point itself.
        var along = Vector3.Dot(point - ray.Origin, ray.Direction);
        Assert.True(Vector3.Distance(point, ray.At(along)) < 1e-3);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void MatrixAgreesWithTheProjectionOnTheProcessor(bool orthographic)
    {
        var camera = Make(orthographic);
        var point = camera.Transform.ToWorld(new Vector3(-1, 0.5f, 20));
        var clip = Vector4.Transform(point, camera.ViewProjection);
        var view = camera.WorldToViewport(point);
        // Dividing by W gives -1 to 1, and halving and adding 0.5 turns that into the viewport's 0
        // to 1.
        Assert.Equal(view.X, clip.X / clip.W / 2 + 0.5f, 4);
        Assert.Equal(view.Y, clip.Y / clip.W / 2 + 0.5f, 4);

        var near = Vector4.Transform(camera.Transform.ToWorld(new Vector3(0, 0, camera.Near)), camera.ViewProjection);
        var far = Vector4.Transform(camera.Transform.ToWorld(new Vector3(0, 0, camera.Far)), camera.ViewProjection);
        // Depth runs from -1 at the near plane to 1 at the far one, the OpenGL convention.
        Assert.Equal(-1, near.Z / near.W, 3);
        Assert.Equal(1, far.Z / far.W, 3);
    }

    [Fact]
    public void FrustumSeesWhatIsInFront()
    {
        var camera = Make();
        // Places a small box in the camera's own axes, so the cases below read as ahead, behind,
        // too far aside and beyond the far plane.
        Bounds At(float x, float z) => new(camera.Transform.ToWorld(new Vector3(x, 0, z)), new Vector3(0.5f));
        Assert.True(camera.Frustum.Sees(At(0, 10)));
        Assert.False(camera.Frustum.Sees(At(0, -5)));
        Assert.False(camera.Frustum.Sees(At(40, 10)));
        Assert.False(camera.Frustum.Sees(At(0, 1010)));
        // The left plane cuts the viewport's left edge.
        var edge = camera.ViewportToWorld(new Vector3(0, 0.5f, 10));
        Assert.Equal(0, Plane.DotCoordinate(camera.Frustum[0], edge), 3);
    }

    [Fact]
    public void CamerasFollowTheirDepthAndTellAfterRendering()
    {
        var calls = new List<string>();
        foreach (var (name, depth) in new[] { ("late", 5f), ("first", -1f), ("second", -1f) })
        {
            var camera = new SceneObject(name).Add<Camera>();
            camera.Depth = depth;
            camera.Owner.Add<AfterRender>().Calls = calls;
        }
        Step();
        // Lower depths render first, and equal ones keep the order in which they were added.
        Assert.Equal(["first", "second", "late"], calls);
        // Disabling takes "first" out of Active at once, so the next line already reaches "second"
        // and moves it behind "late": 5 comes before 9.
        Camera.Active[0].Enabled = false;
        Camera.Active[0].Depth = 9;
        calls.Clear();
        Step();
        Assert.Equal(["late", "second"], calls);
    }

    /// <summary>
    /// Sits on the camera's own object and logs its name to the list shared by the test.
    /// </summary>
    sealed class AfterRender : Component
    {
        public List<string> Calls = [];
        protected internal override void OnAfterRender() => Calls.Add(Name);
    }
}
