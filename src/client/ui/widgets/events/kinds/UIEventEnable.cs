/*
 * Marks an enabling, identified by UIEventType.ENABLE and without further data.
 */
namespace Tessary.UI;

public sealed class UIEventEnable : UIEvent
{
    public const string Name = "UIEventEnable";
    public const uint ID = (uint)UIEventType.ENABLE;

    public override uint GetID() => ID;
}
