namespace Vantrel.Rendering;

/// <summary>Anything that cameras draw: renderers of the world and canvases.</summary>
public interface IDrawSource
{
    /// <summary>Adds what the camera sees of it; layer masks are checked before.</summary>
    void Collect(Camera camera, DrawList list);

    /// <summary>0 to 31.</summary>
    int DrawLayer { get; }
}
