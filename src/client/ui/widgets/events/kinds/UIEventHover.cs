/*
 * Marks a hover, identified by UIEventType.HOVER and without a position.
 */
namespace Tessary.UI;

public sealed class UIEventHover : UIEvent
{
    public const string Name = "UIEventHover";
    public const uint ID = (uint)UIEventType.HOVER;

    public override uint GetID() => ID;
}
