/*
 * Describes the end of a drag by its screen position, under the numeric value of
 * UIEventType.ENDDRAG.
 */
using System.Numerics;

namespace Tessary.UI;

public sealed class UIEventEndDrag : UIEvent
{
    public const string Name = "UIEventEndDrag";
    public const uint ID = (uint)UIEventType.ENDDRAG;

    /// <summary>In screen pixels.</summary>
    public Vector2 Position { get; set; }

    public override uint GetID() => ID;
}
