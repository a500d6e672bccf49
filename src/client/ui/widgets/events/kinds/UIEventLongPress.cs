/*
 * Marks a long press, with a Name spelled differently from the type.
 */
namespace Tessary.UI;

public sealed class UIEventLongPress : UIEvent
{
    public const string Name = "UIEvenetLongPress";
    public const uint ID = (uint)UIEventType.LONGPRESS;

    public override uint GetID() => ID;
}
