namespace Tessary.UI;

/// <summary>The home menu has opened over the pages, or closed.</summary>
public sealed class PageEventHomeMenu(bool isOpen) : IUIPageEvent
{
    public const int EventID = 10001;

    public bool IsOpen { get; } = isOpen;

    public int GetEventID() => EventID;
}
