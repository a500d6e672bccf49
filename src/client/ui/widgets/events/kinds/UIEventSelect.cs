/*
 * Carries no data of its own; the SELECT value identifies it.
 */
namespace Tessary.UI;

public sealed class UIEventSelect : UIEvent
{
    public const string Name = "UIEventSelect";
    public const uint ID = (uint)UIEventType.SELECT;

    public override uint GetID() => ID;
}
