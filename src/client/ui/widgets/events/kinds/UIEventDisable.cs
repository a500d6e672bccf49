/*
 * Marks a disabling, identified by UIEventType.DISABLE and without further data.
 */
namespace Tessary.UI;

public sealed class UIEventDisable : UIEvent
{
    public const string Name = "UIEventDisable";
    public const uint ID = (uint)UIEventType.DISABLE;

    public override uint GetID() => ID;
}
