namespace Vantrel.Bench;

/// <summary>Collects what would be drawn, as a graphics card asks for it.</summary>
sealed class Viewer : Component
{
    readonly DrawList list = new();

    protected override void OnAfterRender() => list.Fill(Get<Camera>()!);

    /// <summary>Looks at the whole of a reference screen.</summary>
    public static Camera Place()
    {
        var camera = new SceneObject("Camera") { Tag = "MainCamera" }.Add<Camera>();
        camera.Owner.Add<Viewer>();
        camera.Orthographic = true;
        camera.OrthographicSize = 640;
        return camera;
    }
}
