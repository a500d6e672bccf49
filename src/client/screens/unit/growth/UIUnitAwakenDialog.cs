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
    UIUnitDressEnhanceParameter baseParameter;
    UIUnitSkillCostConfirmDialog? instanceSkillcostConfirmDialog;

    /// <param name="baseParameter">Its values with passives.</param>
    public void Setup(UIUnitData unitData, int unitDressId, UIUnitDressEnhanceParameter baseParameter)
    {
        var dress = unitData.GetDressInfo(unitDressId);
        (this.unitDressId, this.baseParameter, step) = (unitDressId, baseParameter, new(dress));
        unitCharacterImage.ShowPortrait(unitDressId, IconCollectionType.unitTab);
        CharacterName.Text = UnitLooks.FullName(unitDressId);
        foreach (var row in (ReadOnlySpan<UIStarRow>)[AwakeStars, AbilityStars])
        {
            row.Set(dress.AwakeLv - 1, UnitUtil.GetMaxAwakeLv(unitDressId) - 1);
            if (step.IsPossible) row.Blink(step.NextLv - 2);
        }
        statusPane.ShowRaised(baseParameter.Status, step.Gains);
        abilityItem.SetupSpecial(unitDressId, Math.Max(step.NextLv, dress.AwakeLv));
        if (step.SoulId > 0) unitSoulPane.Setup(step.SoulId, step.OwnedSouls, step.Souls);
        SetSelectableDecide(step.IsAffordable);
    }

    protected override void OnClickDecide()
    {
        if (instanceSkillcostConfirmDialog != null) return;
        var soul = MasterUtil.GetItemUnitSoulMst(step.SoulId).NAMEValue(MasterUtil.GetItemUnitSoulMstAccessor());
        instanceSkillcostConfirmDialog = UIUnitSkillCostConfirmDialog.CreateInstance(skillcostConfirmDialogTemplate);
        instanceSkillcostConfirmDialog.EnterModal(step.SoulId, step.OwnedSouls, step.OwnedSouls - step.Souls,
            AwakenRequest, null,
            Wording.Of(UnitMsg.ConfirmAwaken), soul ?? "");
    }

    protected override void OnDestroyed()
    {
        if (instanceSkillcostConfirmDialog != null) Destroy(instanceSkillcostConfirmDialog.Owner);
        base.OnDestroyed();
    }

    void AwakenRequest() => Pay(new UnitDressAwakeRequest(unitDressId), () =>
    {
        AwakeStars.LightNext();
        AbilityStars.LightNext();
    }, UIUnitLimitbreakDialog.ShineTime, () =>
        UIUnitAwakenPerformance.CreateInstance()!.EnterModal(new(unitDressId, step.NextLv, step.Gains, baseParameter)));
}
