/*
 * Marks going offline, identified by UIEventType.OFFLINE and without further data.
 */
namespace Tessary.UI;

public sealed class UIEventOffline : UIEvent
{
    public const string Name = "UIEventOffline";
    public const uint ID = (uint)UIEventType.OFFLINE;

    public override uint GetID() => ID;
}
