namespace Tessary.UI;

/// <summary>Something that all open pages are told.</summary>
public interface IUIPageEvent
{
    int GetEventID();
}
