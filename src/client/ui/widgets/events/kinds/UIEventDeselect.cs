/*
 * Marks the loss of selection, identified by UIEventType.DESELECT alone.
 */
namespace Tessary.UI;

public sealed class UIEventDeselect : UIEvent
{
    public const string Name = "UIEventDeselect";
    public const uint ID = (uint)UIEventType.DESELECT;

    public override uint GetID() => ID;
}
