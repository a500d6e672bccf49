/*
 * Describes the start of a drag by its screen position, under the numeric value of
 * UIEventType.BEGINDRAG.
 */
using System.Numerics;

namespace Tessary.UI;

public sealed class UIEventBeginDrag : UIEvent
{
    public const string Name = "UIEventBeginDrag";
    public const uint ID = (uint)UIEventType.BEGINDRAG;

    /// <summary>In screen pixels.</summary>
    public Vector2 Position { get; set; }

    public override uint GetID() => ID;
}
