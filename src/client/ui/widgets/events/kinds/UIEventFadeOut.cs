namespace Tessary.UI;

public sealed class UIEventFadeOut : UIEvent
{
    public const string Name = "UIEventFadeOut";
    public const uint ID = (uint)UIEventType.FADEOUT;

    /// <summary>In seconds.</summary>
    public float Timespan { get; set; }
    /// <summary>Called when the animation has ended.</summary>
    public Action? Callback { get; set; }

    public override uint GetID() => ID;
}
