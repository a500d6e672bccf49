namespace Tessary.UI;

public sealed class UIEventFadeIn : UIEvent
{
    public const string Name = "UIEventFadeIn";
    public const uint ID = (uint)UIEventType.FADEIN;

    /// <summary>In seconds.</summary>
    public float Timespan { get; set; }
    /// <summary>Called when the animation has ended.</summary>
    public Action? Callback { get; set; }

    public override uint GetID() => ID;
}
