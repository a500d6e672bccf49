using Tessary.UI;
using Tessary.UI.Base;
using Tessary.Util;
using Vantrel;
using Vantrel.UI;

namespace Tessary.Scene;

/// <summary>Holds the place of something that isn't made yet: it says so, and lets the player go on.</summary>
public sealed class StandInPanel : Component
{
    [Authored] Label text;
    [Authored] UIProxyButton goOnButton;
    [Authored("for a second way to go on", Optional = true)] UIProxyButton? otherButton;

    /// <summary>One answer counts, until there is something new to tell.</summary>
    public void Tell(int message, string details, Action goOn, Action? other = null)
    {
        foreach (var texts in Owner.GetAllBelow<UIMsgTextBinder>(includeInactive: true)) texts.Reset();
        text.Text = string.Format(UiMsgUtil.GetUiMsg(message), details);
        var isAnswered = false;
        goOnButton.SetClickCallback(() => Answer(goOn));
        if (otherButton != null && other is not null) otherButton.SetClickCallback(() => Answer(other));

        void Answer(Action way)
        {
            if (isAnswered) return;
            isAnswered = true;
            way();
        }
    }
}
