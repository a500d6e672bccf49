namespace Vantrel.Tests;

/// <summary>A screen canvas with its camera, and what that camera draws of it.</summary>
public abstract class CanvasTest : EngineTest
{
    protected Camera Camera { get; }
    protected Canvas Canvas { get; }
    protected DrawList Drawn { get; } = new();

    protected CanvasTest()
    {
        Camera = new SceneObject("camera").Add<Camera>();
        Camera.Orthographic = true;
        Camera.OrthographicSize = 640;
        Canvas = Put<Canvas>("canvas", null);
        Canvas.Camera = Camera;
    }

    protected static T Put<T>(string name, Component? parent, float x = 0, float y = 0, float width = 100,
        float height = 100)
        where T : Component, new()
    {
        var place = new SceneObject(name, parent?.Owner, rect: true);
        place.Rect.AnchoredPosition = new Vector2(x, y);
        place.Rect.SizeDelta = new Vector2(width, height);
        return place.Add<T>();
    }

    /// <summary>Runs a frame and counts the draw calls.</summary>
    protected int Draw()
    {
        Step();
        Drawn.Fill(Camera);
        return Drawn.Count;
    }

    /// <summary>Where a draw call puts its vertices on the screen.</summary>
    protected Vector2[] Places(int call)
    {
        var item = Drawn[call];
        return item.Mesh.Vertices.ToArray()
            .Select(vertex => Camera.WorldToScreen(Vector3.Transform(vertex.Position, item.World)).AsVector2())
            .ToArray();
    }
}
