using System.Globalization;
using Tessary.Constants.Game;
using Tessary.Data;
using Tessary.UI.Base;
using Tessary.Util;
using Vantrel;
using Vantrel.UI;

namespace Tessary.UI.Common;

/// <summary>Celebrates the player's new rank.</summary>
public class RankUpEffect : UICommonWindow
{
    [Authored("fills the screen")] UIProxyButton screenBtn;
    [Authored] Label bodyText;
    [Authored] Label valueText;

    Action? closeCallback;

    public static RankUpEffect CreateInstance(SceneObject template) => template.Copy().Get<RankUpEffect>()!;

    public void EnterModal(int upRank, LayerTypes dispLayer, Action? closeCallback)
    {
        this.closeCallback = closeCallback;
        bodyText.Text = string.Format(UiMsgUtil.GetUiMsg(UiMsg.MSG_UI_RANKUP_35000000) ?? "", DataManager.Instance.UserInfo.HandleName);
        valueText.Text = DataManager.Instance.UserTeamInfo.Lv.ToString(CultureInfo.InvariantCulture);
        screenBtn.SetClickCallback(OnCloseCallback);
        if (Get<UIMsgTextBinder>() is { } binder) binder.Reset();
        StartModal("", dispLayer, false);
    }

    protected override void OnOpenFinish() => CommonUIManager.Instance.SetTouchEnable(true, TouchFlags.GetExp);

    protected override void OnCloseCallback()
    {
        base.OnCloseCallback();
        closeCallback?.Invoke();
    }
}
