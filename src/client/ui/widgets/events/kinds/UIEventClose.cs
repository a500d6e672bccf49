/*
 * Marks a closing, identified by UIEventType.CLOSE and without further data.
 */
namespace Tessary.UI;

public sealed class UIEventClose : UIEvent
{
    public const string Name = "UIEventClose";
    public const uint ID = (uint)UIEventType.CLOSE;

    public override uint GetID() => ID;
}
