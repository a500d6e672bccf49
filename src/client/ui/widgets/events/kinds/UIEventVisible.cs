/*
 * Carries no data of its own; the VISIBLE value identifies it.
 */
namespace Tessary.UI;

public sealed class UIEventVisible : UIEvent
{
    public const string Name = "UIEventVisible";
    public const uint ID = (uint)UIEventType.VISIBLE;

    public override uint GetID() => ID;
}
