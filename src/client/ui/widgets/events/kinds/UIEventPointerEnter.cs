/*
 * Describes a pointer coming in by its screen position, under the numeric value of
 * UIEventType.POINTERENTER.
 */
using System.Numerics;

namespace Tessary.UI;

public sealed class UIEventPointerEnter : UIEvent
{
    public const string Name = "UIEventPointerEnter";
    public const uint ID = (uint)UIEventType.POINTERENTER;

    /// <summary>In screen pixels.</summary>
    public Vector2 Position { get; set; }

    public override uint GetID() => ID;
}
