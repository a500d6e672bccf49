using Vantrel.Skeletal;

namespace Tessary.UI.Unit;

/// <summary>Asks before a unit's souls are spent.</summary>
public sealed class UIUnitSkillCostConfirmDialog : UICommonWindow
{
    [Authored] Label PossessionFigureBefore, PossessionFigureAfter, itemNameText;
    [Authored] UIProxyButton okButton, cancelButton;
    [Authored] UIUnitSoulSimpleIcon unitSoulIcon;

    Action? endCallback;

    public static UIUnitSkillCostConfirmDialog CreateInstance(SceneObject template) =>
        template.Copy().Get<UIUnitSkillCostConfirmDialog>()!;

    /// <param name="okCallback">Called before the window closes.</param>
    /// <param name="cancelCallback">Called when it has closed in any other way.</param>
    public void EnterModal(int unitSoulId, int beforeCount, int afterCount, Action? okCallback, Action? cancelCallback,
        string title, string itemName)
    {
        endCallback = cancelCallback;
        this.BindTexts();
        okButton.SetClickCallback(() =>
        {
            endCallback = null;
            okCallback?.Invoke();
            ExitModal();
        });
        cancelButton.SetClickCallback(ExitModal);
        PossessionFigureBefore.ShowNumber(beforeCount);
        PossessionFigureAfter.ShowNumber(afterCount);
        itemNameText.Text = itemName;
        unitSoulIcon.Setup(unitSoulId, true);
        StartModal(title, LayerTypes.High, true);
    }

    protected override void OnHide()
    {
        endCallback?.Invoke();
        endCallback = null;
        base.OnHide();
    }
}

/// <summary>A unit's soul, shining in its colour.</summary>
public sealed class UIUnitSoulSimpleIcon : Component
{
    [Authored] Image iconImage;
    [Authored(Optional = true)] SkeletonGraphic? skeletonAnime;

    int curUnitSoulId;

    /// <param name="enable">With its light.</param>
    public void Setup(int unitSoulId, bool enable)
    {
        if (unitSoulId == curUnitSoulId) return;
        curUnitSoulId = unitSoulId;
        UIPageManager.Instance.LoadIcon(CmnItemType.CmnItemTypeItemUnitSoul, unitSoulId, iconImage.Expect());
        if (skeletonAnime == null || !ItemUtil.GetUnitSoulImageColorName(unitSoulId, out var color)) return;
        (skeletonAnime.Skin, skeletonAnime.Owner.Active) = (color, enable);
    }
}
