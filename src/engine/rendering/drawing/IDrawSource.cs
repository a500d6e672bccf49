namespace Vantrel.Rendering;

/// <summary>
/// Anything that cameras draw: renderers of the world and canvases. It enters <see cref="DrawSources"/> while enabled.
/// </summary>
public interface IDrawSource
{
    /// <summary>Adds what the camera sees of it; layer masks are checked before.</summary>
    void Collect(Camera camera, DrawList list);

    /// <summary>0 to 31, or −1 for sources that look at the camera's mask themselves.</summary>
    int DrawLayer { get; }
}
