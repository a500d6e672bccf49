namespace Tessary.UI;

/// <summary>Listeners to taps on a scroll view.</summary>
[AuthoredRecord]
public class UIScrollRectExEvent : EventList<PointerEvent>;
