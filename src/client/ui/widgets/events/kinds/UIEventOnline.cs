/*
 * Marks going online, identified by UIEventType.ONLINE and without further data.
 */
namespace Tessary.UI;

public sealed class UIEventOnline : UIEvent
{
    public const string Name = "UIEventOnline";
    public const uint ID = (uint)UIEventType.ONLINE;

    public override uint GetID() => ID;
}
