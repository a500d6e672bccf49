using Tessary.Constants.Game;
using Tessary.Data;
using Tessary.Util;
using Vantrel;

namespace Tessary.UI;

/// <summary>Levels and purity are raised in windows of their own.</summary>
public sealed partial class UIArkDetail
{
    const UiMsg ExpForLevel = (UiMsg)35000013, ExpForPurity = (UiMsg)35000014;

    [Authored] SceneObject UpgradeDialogTemplate, EtherionDialogTemplate;

    UIArkDetailUpgradeDialog? instanceArkUpgrade;
    UIArkDetailEtherionDialog? instanceEtherUpgrade;

    void OnClickArkUpgrade()
    {
        if (!IsIdle || instanceArkUpgrade != null) return;
        if (!CommonUtil.CheckFunctionAchived(FuncitonList.FunctionArkUpgrade))
        {
            FunctionManager.OpenConditionDialog(FuncitonList.FunctionArkUpgrade, null);
            return;
        }
        var before = DataManager.Instance.UserTeamInfo;
        SetAFTouchable(false);
        instanceArkUpgrade = UIArkDetailUpgradeDialog.CreateInstance(UpgradeDialogTemplate);
        instanceArkUpgrade.EnterModal(LayerTypes.High, (_, isUpdated) =>
        {
            instanceArkUpgrade = null;
            SetAFTouchable(true);
            if (!isUpdated) return;
            UpdateArkData(before, false);
            StartUpgradeDemoMode();
        });
        instanceArkUpgrade.Setup(MyArkData);
    }

    void OnClickEtherUpgrade()
    {
        if (!IsIdle || instanceEtherUpgrade != null) return;
        var before = DataManager.Instance.UserTeamInfo;
        SetAFTouchable(false);
        instanceEtherUpgrade = UIArkDetailEtherionDialog.CreateInstance(EtherionDialogTemplate);
        instanceEtherUpgrade.EnterModal(LayerTypes.High, dialog =>
        {
            Closed(dialog);
            var isPure = MyArkData.purity >= MyArkData.maxPurity;
            UpdateArkData(before, !isPure);
            if (isPure) StartEtherMaxDemoMode();
            else ShowExperience(ExpForPurity);
        }, Closed);
        instanceEtherUpgrade.Setup(MyArkData);

        void Closed(UIArkDetailEtherionDialog dialog)
        {
            instanceEtherUpgrade = null;
            SetAFTouchable(true);
        }
    }

    /// <summary>Experience that the player gained by it is held back for <see cref="ShowExperience"/>.</summary>
    void UpdateArkData(UserTeamInfo before, bool isEtherUpgrade)
    {
        ApplyIndicator(isEtherUpgrade);
        IsUpdated = isNeedRefleshLibrary = true;
        var now = DataManager.Instance.UserTeamInfo;
        if (now.Lv > before.Lv || now.Exp > before.Exp)
            Common.SetExpParam(true, now.Lv - before.Lv, CommonUtil.GetDeltaExp(now, before), 0);
    }

    static void ShowExperience(UiMsg message)
    {
        if (!Common.IsPlayerExpChanged) return;
        Common.StartGetExpEffect(Common.PlayerRankDiff, Common.PlayerExpDiff, message, true, 0);
        Common.SetExpParam(false, 0, 0, 0);
    }
}
