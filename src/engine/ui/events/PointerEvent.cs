namespace Vantrel.UI;

/// <summary>
/// What one finger does. Each finger has one record, filled anew for every call: copy what is to be kept. Handlers
/// may pass it on to others, and code may make empty ones.
/// </summary>
public class PointerEvent
{
    /// <summary>0 is the first finger that is down, or the left mouse button.</summary>
    public int Finger { get; set; }

    /// <summary>The mouse button: 0 left, 1 right, 2 middle.</summary>
    public int Button { get; set; }

    /// <summary>In screen pixels from the bottom left, as all positions here.</summary>
    public Vector2 Position { get; set; }

    public Vector2 PressPosition { get; set; }

    /// <summary>Movement since the last frame.</summary>
    public Vector2 Delta { get; set; }

    /// <summary>Steps of the mouse wheel, up positive.</summary>
    public float Wheel { get; set; }

    /// <summary>The topmost object under the finger.</summary>
    public SceneObject? Hit { get; set; }

    /// <summary>What took the press; none once it was lost to a drag or went away.</summary>
    public SceneObject? Pressed { get; set; }

    /// <summary>What is being dragged.</summary>
    public SceneObject? Dragged { get; set; }
}
