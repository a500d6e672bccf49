/*
 * Signals UIEventType.GETITEM without saying which item, as it carries no data.
 */
namespace Tessary.UI;

public sealed class UIEventGetItem : UIEvent
{
    public const string Name = "UIEventGetItem";
    public const uint ID = (uint)UIEventType.GETITEM;

    public override uint GetID() => ID;
}
