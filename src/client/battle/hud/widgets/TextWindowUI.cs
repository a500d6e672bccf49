using Ovrane.Pelam;

namespace Tessary.Battle.UI;

/// <summary>What a quest's script has to say during a battle, a character at a time.</summary>
public sealed class TextWindowUI : Component
{
    [Authored] PelamWindow window;

    int fedFrame;
    bool isShown, isAside;

    public void Show(bool show)
    {
        isShown = show;
        Owner.Active = isShown && !isAside;
    }

    /// <summary>Out of the way of what is drawn in its place; it comes back as it was.</summary>
    public void PutAside(bool aside)
    {
        isAside = aside;
        Show(isShown);
    }

    public void SetText(string? message)
    {
        if (string.IsNullOrEmpty(message)) return;
        Show(true);
        window.SetMessage(message.Replace("<br>", "\n"));
    }

    /// <param name="value">Frames a character.</param>
    public void SetTextInterval(int value) => window.SetFeedCount(value);

    /// <summary>The text goes by the frame, however many steps the battle takes in it.</summary>
    public void UpdateMe()
    {
        if (window.IsFeedText || fedFrame == Time.Frame) return;
        fedFrame = Time.Frame;
        window.OnEntry();
    }
}
