/*
 * Shows how far the next limit break raises an outfit's maximum level, and pays for it with
 * materials and zel. Setup reads one LimitbreakStep and fills the dialog from it. The decision
 * sends the request through Pay in the base class, and the performance follows once the dialog has
 * closed.
 */
namespace Tessary.UI.Unit;

/// <summary>Raises the highest level of an outfit, for materials and zel.</summary>
public sealed class UIUnitLimitbreakDialog : UnitGrowthDialog
{
    /// <summary>Seconds for which the new star shines before the performance.</summary>
    public const float ShineTime = 2;

    [Authored] Image unitCharacterImage;
    [Authored] Label CharacterName, CurrentMaxLevel, NextMaxLevel;
    [Authored] UIStarRow LimitbreakStars;
    [Authored] UIRequirementMaterialPane[] Materials = [];
    [Authored] UIRequirementPricePane Price;

    int unitDressId;
    LimitbreakStep step;

    public void Setup(UIUnitData unitData, int unitDressId)
    {
        var dress = unitData.GetDressInfo(unitDressId);
        this.unitDressId = unitDressId;
        // Kept for the performance, which shows the old and new maximum as they were before the
        // request.
        step = new(dress);
        unitCharacterImage.ShowPortrait(unitDressId, IconCollectionType.unitTab);
        CharacterName.Text = UnitLooks.FullName(unitDressId);
        CurrentMaxLevel.ShowNumber(step.CurrentMaxLv);
        NextMaxLevel.ShowNumber(step.NextMaxLv);
        // Level 1 has no star: level 2 with a highest of 5 passes 1 and 4, and the next level, 3,
        // blinks index 1. The total follows the highest step that can be reached now.
        LimitbreakStars.Set(dress.LimitbreakLv - 1, step.Highest - 1);
        if (step.IsPossible) LimitbreakStars.Blink(step.NextLv - 2);
        // The list is empty when no step is possible, which hides all the panes.
        ShowMaterials(Materials, step.Materials);
        Price.SetQuantity(step.Zel, DataManager.Instance.TotalZel, true);
        // Reads the result of SetQuantity, so it has to come after it.
        Price.SetWarningMessage(Wording.Of(UnitMsg.NotEnoughZel), Price.IsNotEnough);
        // Settled here at once, because the levels and costs are already known and no preview has
        // to be awaited.
        SetSelectableDecide(step.IsAffordable);
    }

    /// <summary>
    /// The star lights when the server accepts and shines for ShineTime; then the caller is told,
    /// the dialog closes and the performance opens. A refused request closes the dialog without
    /// star or performance.
    /// </summary>
    protected override void OnClickDecide() =>
        Pay(new UnitDressLimitbreakRequest(unitDressId), LimitbreakStars.LightNext, ShineTime, () =>
            UIUnitLimitbreakPerformance.CreateInstance()!.EnterModal(
                new(unitDressId, step.CurrentMaxLv, step.NextMaxLv, step.NextLv)));
}
