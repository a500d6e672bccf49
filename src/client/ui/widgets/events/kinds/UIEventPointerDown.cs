/*
 * Describes a pointer going down by its screen position, under the numeric value of
 * UIEventType.POINTERDOWN.
 */
using System.Numerics;

namespace Tessary.UI;

public sealed class UIEventPointerDown : UIEvent
{
    public const string Name = "UIEventPointerDown";
    public const uint ID = (uint)UIEventType.POINTERDOWN;

    /// <summary>In screen pixels.</summary>
    public Vector2 Position { get; set; }

    public override uint GetID() => ID;
}
