/*
 * Marks an opening, identified by UIEventType.OPEN and without further data.
 */
namespace Tessary.UI;

public sealed class UIEventOpen : UIEvent
{
    public const string Name = "UIEventOpen";
    public const uint ID = (uint)UIEventType.OPEN;

    public override uint GetID() => ID;
}
