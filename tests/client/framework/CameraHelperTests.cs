/*
 * Checks two scene components that depend on the camera: one that widens the field of view to suit
 * the screen and one that turns a plate along with the view. Both run on a scene made by GameTest,
 * where Step moves the game on.
 */
using Tessary.Common;

namespace Vantrel.Tests.Framework;

public class CameraHelperTests : GameTest
{
    /// <summary>
    /// The 1.157813 equals 2340/1920 times 0.95. For 560 by 1000 the same sum gives about 0.954,
    /// and the scale stays at 1.
    /// </summary>
    [Theory]
    [InlineData(1080, 1920, 1, 1)]
    [InlineData(1080, 2340, 1.157813f, 1)]
    [InlineData(1536, 2048, 1, 0.75f)]
    [InlineData(560, 1000, 1, 1)]
    public void CamerasWidenOnTallScreens(int width, int height, float vertical, float horizontal)
    {
        Screen.SetResolution(width, height);
        Assert.Equal(vertical, CameraFovAdjuster.GetFOVScaleV(), 1e-5f);
        Assert.Equal(horizontal, CameraFovAdjuster.GetFOVScaleH(), 1e-5f);

        // The adjuster sits on the parent and is added last, as adding it scales the child camera
        // at once, without a Step.
        var owner = new SceneObject("cameras");
        var camera = new SceneObject("camera", owner).Add<Camera>();
        camera.FieldOfView = 30;
        owner.Add<CameraFovAdjuster>();
        Assert.Equal(30 * vertical, camera.FieldOfView, 1e-4f);
    }

    [Fact]
    public void ABillboardLooksAlongWithTheCamera()
    {
        var billboard = new SceneObject("plate").Add<Billboard>();
        billboard.useFixedScale = true;
        billboard.Transform.Position = new Vector3(500, 0, 0);
        // Without a main camera the plate must keep its scale.
        Step();
        Assert.Equal(Vector3.One, billboard.Transform.LocalScale);

        // The camera is found by its tag. Turned by 90 degrees it looks along X, and a distance of
        // 500 gives scale 5, a hundredth.
        var camera = new SceneObject("main") { Tag = "MainCamera" };
        camera.Add<Camera>();
        camera.Transform.EulerAngles = new Vector3(0, 90, 0);
        Step();
        Assert.True(Vector3.Distance(Vector3.UnitX, billboard.Transform.Forward) < 1e-5f);
        Assert.Equal(5, billboard.Transform.LocalScale.X, 1e-3f);
    }
}
