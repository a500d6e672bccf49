/*
 * Marks the end of a hover, identified by UIEventType.ENDHOVER alone.
 */
namespace Tessary.UI;

public sealed class UIEventEndHover : UIEvent
{
    public const string Name = "UIEventEndHover";
    public const uint ID = (uint)UIEventType.ENDHOVER;

    public override uint GetID() => ID;
}
