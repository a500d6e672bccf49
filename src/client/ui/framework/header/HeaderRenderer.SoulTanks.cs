using Ovrane;
using Tessary.UI.AreaMap;

namespace Tessary.UI;

public partial class HeaderRenderer
{
    UISoulTankUpgradeListDialog? instanceSoulTankUpgrade;

    /// <summary>The scene below takes no input meanwhile.</summary>
    bool isUpgrading;

    public void OnClickSoulTankEnhance(bool show)
    {
        if (isUpgrading || soultankUpgradeDialogTemplate == null) return;
        if (UISoulTankUpgradeListDialog.CreateInstance(soultankUpgradeDialogTemplate) is not { } dialog) return;
        instanceSoulTankUpgrade = dialog;
        isUpgrading = true;
        BlockScene(true);
        dialog.EnterModal(LayerTypes.High, (_, _, _) => EndUpgrade());
        dialog.Setup();
    }

    void EndUpgrade()
    {
        instanceSoulTankUpgrade = null;
        isUpgrading = false;
        BlockScene(false);
    }

    static void BlockScene(bool block)
    {
        if (CommonUIManager.IsValid)
            CommonUIManager.Instance.InputAdapter.SetBlockingUI(block, InputBlockingFlags.GachaTop);
    }
}
