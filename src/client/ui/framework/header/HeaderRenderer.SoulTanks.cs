/*
 * Opens the soul tank list from the header and keeps the scene's input blocked until that dialog
 * ends. IsUpgrading ties the two ends together: OnClickSoulTankEnhance sets it, and EndUpgrade
 * clears it and lifts the block.
 */
using Tessary.UI.AreaMap;

namespace Tessary.UI;

public partial class HeaderRenderer
{
    UISoulTankUpgradeListDialog? instanceSoulTankUpgrade;

    /// <summary>The scene below takes no input meanwhile.</summary>
    public bool IsUpgrading { get; private set; }

    public void OnClickSoulTankEnhance()
    {
        if (IsUpgrading || soultankUpgradeDialogTemplate == null) return;
        if (UISoulTankUpgradeListDialog.CreateInstance(soultankUpgradeDialogTemplate) is not { } dialog) return;
        instanceSoulTankUpgrade = dialog;
        IsUpgrading = true;
        BlockScene(true);
        // EndUpgrade ignores the dialog's results, since the header needs to know no more than
        // that it has closed.
        dialog.EnterModal(LayerTypes.High, (_, _, _) => EndUpgrade());
        dialog.Setup();
    }

    void EndUpgrade()
    {
        instanceSoulTankUpgrade = null;
        IsUpgrading = false;
        BlockScene(false);
    }

    static void BlockScene(bool block)
    {
        if (CommonUIManager.IsValid)
            CommonUIManager.Instance.InputAdapter.SetBlockingUI(block, InputBlockingFlags.GachaTop);
    }
}
