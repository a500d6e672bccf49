/*
 * Describes a pointer leaving by its screen position, under the numeric value of
 * UIEventType.POINTEREXIT.
 */
using System.Numerics;

namespace Tessary.UI;

public sealed class UIEventPointerExit : UIEvent
{
    public const string Name = "UIEventPointerExit";
    public const uint ID = (uint)UIEventType.POINTEREXIT;

    /// <summary>In screen pixels.</summary>
    public Vector2 Position { get; set; }

    public override uint GetID() => ID;
}
