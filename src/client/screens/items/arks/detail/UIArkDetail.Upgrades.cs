/*
 * Opens the dialogs that raise an ark's level and purity and brings the page up to date when they
 * report back. Each click handler lets go only from the idle page, keeps its dialog in a field so
 * no second one opens, and bars fragment touches meanwhile. After an upgrade the panes are filled
 * again first, then the rank gain is noted, then the demo starts if one is due.
 */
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
        // A locked button can still be pressed, so the click is answered with the condition that
        // opens the function.
        if (!CommonUtil.CheckFunctionAchived(FuncitonList.FunctionArkUpgrade))
        {
            FunctionManager.OpenConditionDialog(FuncitonList.FunctionArkUpgrade);
            return;
        }
        // Taken before the dialog opens, because the upgrade happens inside it.
        var rank = RankGain.Watch();
        SetAFTouchable(false);
        instanceArkUpgrade = UIArkDetailUpgradeDialog.CreateInstance(UpgradeDialogTemplate);
        instanceArkUpgrade.EnterModal(LayerTypes.High, (_, isUpdated) =>
        {
            instanceArkUpgrade = null;
            SetAFTouchable(true);
            // Closing without an upgrade needs nothing beyond freeing the field and the fragments.
            if (!isUpdated) return;
            UpdateArkData(false);
            rank.Note(ExpForLevel);
            StartUpgradeDemoMode();
        });
        instanceArkUpgrade.Setup(MyArkData);
    }

    void OnClickEtherUpgrade()
    {
        if (!IsIdle || instanceEtherUpgrade != null) return;
        var rank = RankGain.Watch();
        SetAFTouchable(false);
        instanceEtherUpgrade = UIArkDetailEtherionDialog.CreateInstance(EtherionDialogTemplate);
        // The first callback handles an upgrade, the second a plain close; both go through Closed.
        instanceEtherUpgrade.EnterModal(LayerTypes.High, dialog =>
        {
            Closed(dialog);
            // Full purity leads to its demo, so the ether pane is told of an upgrade only below
            // that. RankGain is told here or, after the demo, by EndDemo.
            var isPure = MyArkData.purity >= MyArkData.maxPurity;
            UpdateArkData(!isPure);
            rank.Note(ExpForPurity);
            if (isPure) StartEtherMaxDemoMode();
            else RankGain.TellPending();
        }, Closed);
        instanceEtherUpgrade.Setup(MyArkData);

        void Closed(UIArkDetailEtherionDialog dialog)
        {
            instanceEtherUpgrade = null;
            SetAFTouchable(true);
        }
    }

    void UpdateArkData(bool isEtherUpgrade)
    {
        // MyArkData isn't replaced here; the panes read the new values from the same object the
        // dialog was given.
        ApplyIndicator(isEtherUpgrade);
        // The library is asked to refresh at its next opening, and OnClickLibrary then clears
        // this.
        isNeedRefleshLibrary = true;
    }
}
