/*
 * Describes a drop by its screen position, under the numeric value of UIEventType.DROP.
 */
using System.Numerics;

namespace Tessary.UI;

public sealed class UIEventDrop : UIEvent
{
    public const string Name = "UIEventDrop";
    public const uint ID = (uint)UIEventType.DROP;

    /// <summary>In screen pixels.</summary>
    public Vector2 Position { get; set; }

    public override uint GetID() => ID;
}
