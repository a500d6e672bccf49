/*
 * Describes a step of a drag by screen position and Delta, under the value of UIEventType.DRAG.
 */
using System.Numerics;

namespace Tessary.UI;

public sealed class UIEventDrag : UIEvent
{
    public const string Name = "UIEventDrag";
    public const uint ID = (uint)UIEventType.DRAG;

    /// <summary>In screen pixels.</summary>
    public Vector2 Position { get; set; }
    public Vector2 Delta { get; set; }

    public override uint GetID() => ID;
}
