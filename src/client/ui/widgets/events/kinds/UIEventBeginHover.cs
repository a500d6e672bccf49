/*
 * Marks the start of a hover, identified by UIEventType.BEGINHOVER alone.
 */
namespace Tessary.UI;

public sealed class UIEventBeginHover : UIEvent
{
    public const string Name = "UIEventBeginHover";
    public const uint ID = (uint)UIEventType.BEGINHOVER;

    public override uint GetID() => ID;
}
