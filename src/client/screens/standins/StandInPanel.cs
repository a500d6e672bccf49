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

    /// <summary>One answer counts, until there is something new to tell.</summary>
    public void Tell(int message, string details, Action goOn)
    {
        foreach (var texts in Owner.GetAllBelow<UIMsgTextBinder>(includeInactive: true)) texts.Reset();
        text.Text = string.Format(UiMsgUtil.GetUiMsg(message), details);
        var isAnswered = false;
        goOnButton.SetClickCallback(() =>
        {
            if (isAnswered) return;
            isAnswered = true;
            goOn();
        });
    }
}
