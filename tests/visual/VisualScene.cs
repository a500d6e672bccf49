namespace Vantrel.Tests.Visual;

/// <summary>
/// Shows one facility in a picture of 720 x 1280. Each class below this one is found by itself and compared with
/// references/NAME.png.
/// </summary>
public abstract class VisualScene
{
    public string Name => GetType().Name;

    /// <summary>How many frames of 1/60 s pass before the picture is taken.</summary>
    public virtual int Frames => 3;

    public abstract void Build();

    /// <summary>Looks at the x-y plane; one unit is 100 pixels, the middle is (0, 0).</summary>
    protected static Camera AddFlatCamera()
    {
        var camera = new SceneObject("Camera") { Tag = "MainCamera" }.Add<Camera>();
        camera.Transform.Position = new Vector3(0, 0, -10);
        camera.Orthographic = true;
        camera.OrthographicSize = 6.4f;
        camera.ClearColor = new Color(0.12f, 0.14f, 0.2f);
        return camera;
    }

    protected static SpriteRenderer AddSprite(Sprite sprite, float x, float y, float scale = 1)
    {
        var renderer = new SceneObject("Sprite").Add<SpriteRenderer>();
        renderer.Sprite = sprite;
        renderer.Transform.Position = new Vector3(x, y, 0);
        renderer.Transform.LocalScale = new Vector3(scale);
        return renderer;
    }
}
