using System.Collections;
using Tessary.UI;
using Tessary.UI.Base;
using Tessary.Util;
using Vantrel;
using Vantrel.UI;

namespace Tessary.Scene;

/// <summary>Holds the place of a scene that isn't made yet: it says so, and lets the player go on.</summary>
public abstract class StandInScene : BaseScene
{
    const float ShowTime = 0.5f;

    [Authored] Label text;
    [Authored] UIProxyButton goOnButton;

    bool isAnswered;

    protected override IEnumerator OnSceneStart()
    {
        AppManager.Instance.SetupResources();
        while (!AppManager.Instance.IsSetupResourcesFinished) yield return null;
        CommonUIManager.Instance.HideCommonUI(true, CommonUIManager.ShowMode.All);
        CommonUIManager.Instance.ShowBackButton(false, true);
        foreach (var texts in Owner.GetAllBelow<UIMsgTextBinder>(includeInactive: true)) texts.Reset();
        Answer(goOnButton, GoOn);
        Prepare();
        EnsureFade(ShowTime);
    }

    protected void Tell(int message, string details)
    {
        isAnswered = false;
        text.Text = string.Format(UiMsgUtil.GetUiMsg(message), details);
    }

    /// <summary>One answer counts, until there is something new to tell.</summary>
    protected void Answer(UIProxyButton button, Action goOn) => button.SetClickCallback(() =>
    {
        if (isAnswered) return;
        isAnswered = true;
        goOn();
    });

    protected abstract void Prepare();

    protected abstract void GoOn();
}
