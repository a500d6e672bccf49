/*
 * Describes a click by its screen position, under the numeric value of UIEventType.POINTERCLICK.
 */
using System.Numerics;

namespace Tessary.UI;

public sealed class UIEventPointerClick : UIEvent
{
    public const string Name = "UIEventPointerClick";
    public const uint ID = (uint)UIEventType.POINTERCLICK;

    /// <summary>In screen pixels.</summary>
    public Vector2 Position { get; set; }

    public override uint GetID() => ID;
}
