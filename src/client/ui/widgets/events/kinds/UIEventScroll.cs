/*
 * Carries a scroll distance to receivers, which recognise it by the SCROLL value.
 */
using System.Numerics;

namespace Tessary.UI;

public sealed class UIEventScroll : UIEvent
{
    public const string Name = "UIEventScroll";
    public const uint ID = (uint)UIEventType.SCROLL;

    public Vector2 ScrollDelta { get; set; }

    public override uint GetID() => ID;
}
