/*
 * Shows up to two lines and keeps the Sequence that moves them, so that the strip can kill it.
 * Texts are set before their heights are read, since the background grows to fit them.
 */
namespace Tessary.UI;

/// <summary>One message under way.</summary>
public class UINotificationMessageItem : Component
{
    const float Margin = 40;

    [Authored] protected Label text;
    [Authored("a second line")] protected Label text2;
    [Authored("grows with the lines", Optional = true)] protected UIRect? bgRect;

    /// <summary>Its way across the strip.</summary>
    public Sequence? Sequence { get; set; }

    /// <summary>Cleared, it enters without a sound.</summary>
    public bool IsReady { get; protected set; } = true;

    public virtual void SetMessage(string message, Sequence sequence) => SetMessage(message, "", sequence);

    public virtual void SetMessage(string message1, string message2, Sequence sequence)
    {
        text.Text = message1;
        text2.Text = message2;
        text2.Owner.Active = message2.Length > 0;
        Sequence = sequence;
        if (bgRect == null) return;
        // Lines of 30 and 24 need 30 + 24 + 40 = 94; an item 80 high gets a background of 94.
        var needed = text.PreferredHeight + (message2.Length > 0 ? text2.PreferredHeight : 0) + Margin;
        bgRect.SetSize(1, Math.Max(Owner.Rect.Height, needed));
    }
}
