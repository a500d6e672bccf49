/*
 * Shows a unit soul by icon, coloured animation and name, with the amount needed against the
 * amount held. Setup looks the soul up only when its id changes, but writes the amounts each time.
 * Icons arrive through a callback, so the fields of the last request serve both to skip a repeated
 * one and to drop a late answer.
 */
using Vantrel.Skeletal;

namespace Tessary.UI.Unit;

/// <summary>The unit soul that something takes: how many are needed, and how many there are.</summary>
public class UIRequirementUnitSoulPane : UIBase
{
    [Authored(Optional = true)] Image? IconImage;
    [Authored("in the soul's colour", Optional = true)] SkeletonGraphic? SkeletalAnime;
    [Authored(Optional = true)] Label? NameText;
    [Authored(Optional = true)] Label? AmountText;

    /// <summary>
    /// They begin at 0, so a first Setup with id 0 looks nothing up and writes only the amounts.
    /// </summary>
    int curUnitSoulId, curIconSerialNo, curIconBundleId, require, possession;

    /// <summary>
    /// With 5 needed and 3 held this is true; a need below 1 is never short.
    /// </summary>
    public bool IsNotEnough => require >= 1 && possession < require;

    public void Setup(int unitSoulId, int currentSoulAmount, int requireSoulAmount)
    {
        if (unitSoulId != curUnitSoulId)
        {
            curUnitSoulId = unitSoulId;
            var soul = MasterUtil.GetItemUnitSoulMst(unitSoulId);
            SetSoulIcon(soul.SERIAL_NUM, soul.ICON_AB_ID);
            SetSoulColor(unitSoulId, true);
            SetSoulName(soul.NAMEValue());
        }
        SetSoulAmount(currentSoulAmount, requireSoulAmount);
    }

    public void SetSoulIcon(int serialNo, int bundleId)
    {
        if (serialNo == curIconSerialNo && bundleId == curIconBundleId) return;
        curIconSerialNo = serialNo;
        curIconBundleId = bundleId;
        // Hidden so that the former soul's icon doesn't stand beside the new name; it stays hidden
        // if no sprite or material comes. The request is noted before loading, so the check in the
        // callback holds even if the answer comes at once.
        IconImage.IfExists?.Owner.Active = false;
        UIPageManager.Instance.LoadIcon(IconCollectionType.unitSoul, serialNo, bundleId, (_, sprite, material, _) =>
        {
            // Another soul may have been asked for meanwhile.
            if (IconImage == null || serialNo != curIconSerialNo || sprite == null || material == null) return;
            IconImage.Sprite = sprite;
            IconImage.Material = material;
            IconImage.SetNativeSize();
            IconImage.Owner.Active = true;
        });
    }

    public void SetSoulColor(int unitsoulItemId, bool enable)
    {
        if (SkeletalAnime == null) return;
        // Without a colour for the item the skin stays as it was.
        if (ItemUtil.GetUnitSoulImageColorName(unitsoulItemId, out var color)) SkeletalAnime.Skin = color;
        SkeletalAnime.Owner.Active = enable;
    }

    public void SetSoulName(string? soulName)
    {
        if (NameText == null) return;
        NameText.Owner.Active = !string.IsNullOrEmpty(soulName);
        NameText.Text = soulName ?? "";
    }

    /// <param name="require">Below 1 nothing is written.</param>
    public void SetSoulAmount(int current, int require)
    {
        // Kept before the label is checked, so that IsNotEnough also works in a pane without one.
        possession = current;
        this.require = require;
        if (AmountText == null) return;
        AmountText.Owner.Active = require >= 1;
        AmountText.Text = UIRequirementMaterialPane.Compare(require, current);
    }
}
