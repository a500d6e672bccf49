/*
 * Asks the player to confirm a payment, showing the number of items held before and after it. The
 * window spends nothing itself: OK runs the caller's callback and closes, Cancel only closes. The
 * icon below draws the item and, for a unit's soul, a skeleton animation in the soul's colour.
 */
using Vantrel.Skeletal;

namespace Tessary.UI.Unit;

/// <summary>Asks before souls or twine are spent on a unit.</summary>
public sealed class UIUnitSkillCostConfirmDialog : UICommonWindow
{
    const int Question = 39190009;

    [Authored] Label PossessionFigureBefore, PossessionFigureAfter, itemNameText, questionText;
    [Authored] UIProxyButton okButton, cancelButton;
    [Authored] UIUnitSoulSimpleIcon unitSoulIcon;

    public static UIUnitSkillCostConfirmDialog CreateInstance(SceneObject template) =>
        template.Copy().Get<UIUnitSkillCostConfirmDialog>()!;

    /// <param name="okCallback">Called before the window closes.</param>
    public void EnterModal(UIItemData item, int cost, Action okCallback, string title)
    {
        this.BindTexts();
        okButton.SetClickCallback(() =>
        {
            okCallback();
            ExitModal();
        });
        cancelButton.SetClickCallback(ExitModal);
        PossessionFigureBefore.ShowNumber(item.possession);
        // Worked out for display only: 10 held at a cost of 3 shows 7.
        PossessionFigureAfter.ShowNumber(item.possession - cost);
        itemNameText.Text = item.name;
        questionText.Text = Wording.Of(Question, item.name);
        unitSoulIcon.Setup(item.id, item.itemType);
        StartModal(title, LayerTypes.High, true);
    }
}

/// <summary>A unit's soul, shining in its colour, or another item.</summary>
public sealed class UIUnitSoulSimpleIcon : Component
{
    [Authored] Image iconImage;
    [Authored(Optional = true)] SkeletonGraphic? skeletonAnime;

    (CmnItemType Type, int Id) shown;

    public void Setup(int itemId, CmnItemType type = CmnItemType.CmnItemTypeItemUnitSoul)
    {
        // Callers set the icon up again after each raise, so an unchanged type and id return early
        // and the picture isn't loaded twice.
        if ((type, itemId) == shown) return;
        shown = (type, itemId);
        UIPageManager.Instance.LoadIcon(type, itemId, iconImage.Expect());
        if (skeletonAnime == null) return;
        // The colour lookup has to come first: && would skip it for other item types, and color
        // would then have no value for the Skin below.
        var isSoul = ItemUtil.GetUnitSoulImageColorName(itemId, out var color)
            && type == CmnItemType.CmnItemTypeItemUnitSoul;
        skeletonAnime.Owner.Active = isSoul;
        skeletonAnime.Skin = color;
    }
}
