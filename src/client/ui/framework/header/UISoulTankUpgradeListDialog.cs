using Tessary.UI.Common;
using Vantrel;

namespace Tessary.UI.AreaMap;

/// <summary>Enlarges the player's soul tanks.</summary>
public abstract class UISoulTankUpgradeListDialog : UICommonWindow
{
    public delegate void EndCallback(bool isUpdate, UISoulTankUpgradeListDialog dialog, bool isForceDestroy);

    public static UISoulTankUpgradeListDialog? CreateInstance(SceneObject template) =>
        template.Copy().Get<UISoulTankUpgradeListDialog>();

    public abstract void EnterModal(LayerTypes dispLayer, EndCallback closeCallback);

    public abstract void Setup();
}
