using Ovrane.Pelam;

namespace Tessary.Battle.UI;

/// <summary>What a quest's script has to say during a battle, a character at a time.</summary>
public sealed class TextWindowUI : Component
{
    [Authored] PelamWindow window;

    int fedFrame;

    public void Show(bool show) => Owner.Active = show;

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
