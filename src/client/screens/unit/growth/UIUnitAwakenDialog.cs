/*
 * Shows the next awakening of an outfit and pays for it with souls. Setup fills the panes and
 * starts a StatusPreview; OnUpdate collects its result, and only then can the decision be pressed.
 * Pressing it opens a confirmation, whose consent runs AwakenRequest, and that goes through the
 * Pay method of the base class. The step and the status stored along the way are used again for
 * the closing performance.
 */
using Tessary.UI.Calc;

namespace Tessary.UI.Unit;

/// <summary>Raises the values and the special of an outfit, for souls of its unit.</summary>
public sealed class UIUnitAwakenDialog : UnitGrowthDialog
{
    [Authored] Image unitCharacterImage;
    [Authored] Label CharacterName;
    [Authored] UIStarRow AwakeStars, AbilityStars;
    [Authored] UIUnitDetailStatusPane statusPane;
    [Authored] UIUnitDetailAbilityItem abilityItem;
    [Authored] UIRequirementUnitSoulPane unitSoulPane;
    [Authored] SceneObject skillcostConfirmDialogTemplate;

    int unitDressId;
    AwakenStep step;
    StatusPreview? preview;

    /// <summary>The six values as they are, and what they gain.</summary>
    (int[] Values, int[] Gains) status;
    UIUnitSkillCostConfirmDialog? instanceSkillcostConfirmDialog;

    public void Setup(UIUnitData unitData, int unitDressId)
    {
        var dress = unitData.GetDressInfo(unitDressId);
        this.unitDressId = unitDressId;
        step = new(dress);
        preview = new();
        unitCharacterImage.ShowPortrait(unitDressId, IconCollectionType.unitTab);
        CharacterName.Text = UnitLooks.FullName(unitDressId);
        foreach (var row in (ReadOnlySpan<UIStarRow>)[AwakeStars, AbilityStars])
        {
            // Level 1 counts as no star, hence the shift by one: level 3 with a maximum of 5
            // passes 2 and 4. The next level, 4, then blinks index 2, which is the third star
            // counted from zero.
            row.Set(dress.AwakeLv - 1, UnitUtil.GetMaxAwakeLv(unitDressId) - 1);
            if (step.IsPossible) row.Blink(step.NextLv - 2);
        }
        statusPane.ShowValues(false);
        // When no step is possible the outfit is compared with itself, so that no gain comes out.
        preview.Compare(dress, step.IsPossible ? dress with { AwakeLv = step.NextLv } : dress);
        // The next level drops below 1 after the last awakening; the larger of the two then keeps
        // the special at its present level.
        abilityItem.SetupSpecial(unitDressId, Math.Max(step.NextLv, dress.AwakeLv));
        if (step.SoulId > 0) unitSoulPane.Setup(step.SoulId, step.OwnedSouls, step.Souls);
        // Stays off until OnUpdate has the values, since the performance after the payment needs
        // them.
        SetSelectableDecide(false);
    }

    protected override void OnClickDecide()
    {
        // Ignores a second press while the confirmation is open, and does nothing if there is no
        // data for the soul item.
        if (instanceSkillcostConfirmDialog != null
            || ItemDataHolder.GetData(step.SoulId, CmnItemType.CmnItemTypeItemUnitSoul) is not { } souls) return;
        instanceSkillcostConfirmDialog = UIUnitSkillCostConfirmDialog.CreateInstance(skillcostConfirmDialogTemplate);
        instanceSkillcostConfirmDialog.EnterModal(souls, step.Souls, AwakenRequest, Wording.Of(UnitMsg.ConfirmAwaken));
    }

    protected override void OnUpdate()
    {
        // There is nothing to do in a frame in which the preview has no result to hand over.
        if (preview?.Update() is not { } known) return;
        status = known;
        statusPane.ShowRaised(status.Values, status.Gains);
        SetSelectableDecide(step.IsAffordable);
    }

    protected override void OnDestroyed()
    {
        preview?.Dispose();
        if (instanceSkillcostConfirmDialog != null) Destroy(instanceSkillcostConfirmDialog.Owner);
        base.OnDestroyed();
    }

    /// <summary>
    /// The stars light once the server accepts, the dialog stays for ShineTime, and the performance
    /// opens after the caller has been told. It shows the gains stored before the request.
    /// </summary>
    void AwakenRequest() => Pay(new UnitDressAwakeRequest(unitDressId), () =>
    {
        AwakeStars.LightNext();
        AbilityStars.LightNext();
    }, UIUnitLimitbreakDialog.ShineTime, () =>
        UIUnitAwakenPerformance.CreateInstance()!.EnterModal(
            new(unitDressId, step.NextLv, status.Gains, status.Values)));
}
