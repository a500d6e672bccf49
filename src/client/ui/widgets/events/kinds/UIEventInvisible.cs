/*
 * Marks becoming invisible, identified by UIEventType.INVISIBLE and without further data.
 */
namespace Tessary.UI;

public sealed class UIEventInvisible : UIEvent
{
    public const string Name = "UIEventInvisible";
    public const uint ID = (uint)UIEventType.INVISIBLE;

    public override uint GetID() => ID;
}
