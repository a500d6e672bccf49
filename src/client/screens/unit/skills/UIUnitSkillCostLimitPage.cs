/*
 * Lets the player raise a unit's skill cost limit step by step, paid with the item named in the
 * unit's skillCostInfo. The group chooses the number of steps and works out the price; its decide
 * button leads through the page to a confirmation and then to the server request. When that
 * succeeds, the caller is told, the group is set up again from the unit's new values, and the
 * result window opens on top.
 */
namespace Tessary.UI.Unit;

/// <summary>Raises what a unit's skills may cost, for its own souls. It stays open for more.</summary>
public sealed class UIUnitSkillCostLimitPage : UICommonWindow
{
    const int executeType = (int)SkillSetType.Passive;

    [Authored] Label Explain;
    [Authored] UIUnitSkillCostLimitGroup SkillCostGroup;
    [Authored] SceneObject confirmTemplate, cmnResultTemplate;

    UIUnitData unitData;
    Action? updateCallback;
    int addPassiveLimitCost;

    public static UIUnitSkillCostLimitPage CreateInstance(SceneObject template) =>
        template.Copy().Get<UIUnitSkillCostLimitPage>()!;

    /// <summary>
    /// One held item is enough for true; whether it pays for a step is only worked out in the
    /// group's SetUI.
    /// </summary>
    public static bool HasCostLimitUpItem(UIUnitData unitData) =>
        UIUnitSkillCostLimitGroup.GetTargetUIItemData(unitData).possession > 0;

    /// <param name="updateCallback">After each raise.</param>
    public void EnterModal(UIUnitData unitData, int addPassiveLimitCost, Action? updateCallback)
    {
        this.unitData = unitData;
        this.addPassiveLimitCost = addPassiveLimitCost;
        this.updateCallback = updateCallback;
        this.BindTexts();
        Explain.Text = Wording.Of(SkillMsg.RaiseExplain);
        StartModal(Wording.Of(SkillMsg.RaiseTitle), LayerTypes.High, true);
        ApplyValues();
    }

    /// <summary>
    /// Also runs after each raise: the group reads the cost and the held items afresh and goes back
    /// to a choice of one step.
    /// </summary>
    void ApplyValues() => SkillCostGroup.Setup(unitData, addPassiveLimitCost, OnClickDecide);

    void OnClickDecide(UIItemData souls, int exeCnt, int costCount) =>
        UIUnitSkillCostConfirmDialog.CreateInstance(confirmTemplate).EnterModal(
            souls, costCount, () => StartUnitCostTuneRequest(souls, exeCnt), Wording.Of(SkillMsg.RaiseTitle));

    void StartUnitCostTuneRequest(UIItemData souls, int exeCnt) =>
        ServerCall.Send(this, new UnitCostTuneRequest(unitData.nowDressID, executeType, exeCnt), () =>
        {
            updateCallback?.Invoke();
            ApplyValues();
            DispSkillCostResult();
        });

    void DispSkillCostResult() => UICmnResult.CreateInstance(cmnResultTemplate)
        .EnterModalSkillCostLimit(unitData, executeType, null);
}

/// <summary>Chooses by how much, and tells the price.</summary>
public sealed class UIUnitSkillCostLimitGroup : UIBase
{
    public delegate void DecideCallback(UIItemData itemData, int exeCnt, int costCount);

    const string NoPrice = "---";

    const int MaterialTypeCost = 30;

    [Authored] Label TabTitle, ItemName, PossessionLabel, CntFigure, useItemCount;
    [Authored("holds the three numbers of a step")] SceneObject FigureBg;
    [Authored("takes its place at the highest cap")] SceneObject FigureBgMax;
    [Authored] Label CurrentCost, NextCost, MaxCost, MaxCostLimit;
    [Authored] UIUnitSoulSimpleIcon unitSoulIcon;
    [Authored] UIProxyButton minusBtn, plusBtn, decideButton;

    UIItemData itemData;
    /// <summary>
    /// exeCnt is the chosen number of steps, at least 1 while a raise is possible and 0 at the cap.
    /// nowCost and costMaxLimit stay fixed between two calls of Setup.
    /// </summary>
    int exeCnt, costMaxLimit, nowCost;

    /// <summary>As the player has it now; a blank record where the tables lack it.</summary>
    public static UIItemData GetTargetUIItemData(UIUnitData unitData) =>
        ItemDataHolder.GetData(unitData.skillCostInfo.ItemId, unitData.skillCostInfo.Type) ?? new();

    /// <summary>The materials that raise a cap, with their present numbers.</summary>
    public static UIItemData[] GetItemDataCostUpList() =>
        Array.FindAll(ItemDataHolder.MaterialItems, static item => item.subType == MaterialTypeCost);

    public static int GetCostMaxLimit() =>
        new PackedText(MasterUtil.GetDefineMstValue(DefineMstConst.DEFINE_SKILL_COST_LIMIT)).Number(0);

    public void Setup(UIUnitData unitData, int addLimitCost, DecideCallback decideCallback)
    {
        itemData = GetTargetUIItemData(unitData);
        nowCost = unitData.skillCost;
        // The cap is the common limit from the define table plus what the caller adds for this
        // unit.
        costMaxLimit = GetCostMaxLimit() + addLimitCost;
        TabTitle.Text = Wording.Of(SkillMsg.RaiseHeading);
        PossessionLabel.Text = Wording.Of(SkillMsg.Held);
        ItemName.Text = itemData.name;
        CntFigure.Text = itemData.possession.ToString("N0", CultureInfo.InvariantCulture);
        CntFigure.Color = itemData.possession > 0 ? UIConst.NormalColor : UIConst.DownColor;
        unitSoulIcon.Setup(itemData.id, itemData.itemType);
        decideButton.SetText(Wording.Of(SkillMsg.Decide));
        decideButton.SetClickCallback(() => decideCallback(itemData, exeCnt, CalcUseCostCount()));
        // Both buttons may ask for a step out of range, since SetUI clamps the number.
        plusBtn.SetStepCallback(() => SetUI(exeCnt + 1));
        minusBtn.SetStepCallback(() => SetUI(exeCnt - 1));
        SetUI(1);
    }

    /// <summary>
    /// A row's COST is the limit that its step starts from. With nowCost 10 and exeCnt 3 the rows
    /// 10, 11 and 12 are added up and row 13 is not; with exeCnt 0 the price is 0.
    /// </summary>
    int CalcUseCostCount() => MasterUtil.GetUnitDressCostTuneMstList()
        .Sum(step => step.COST >= nowCost && step.COST < nowCost + exeCnt ? step.NEED_ABILITY_PIECE_NUM : 0);

    void SetUI(int steps)
    {
        var canRise = nowCost < costMaxLimit;
        // At 18 with a cap of 20, a request for 5 steps becomes 2. The canRise test also protects
        // Math.Clamp, which throws when the upper bound is below 1.
        exeCnt = canRise ? Math.Clamp(steps, 1, costMaxLimit - nowCost) : 0;
        var next = nowCost + exeCnt;
        // CalcUseCostCount reads the exeCnt field, so the price can only be worked out after
        // exeCnt is set.
        var need = CalcUseCostCount();
        // True as soon as the chosen steps reach the cap, not only when the unit is there already.
        var isMax = next >= costMaxLimit;
        var canPay = itemData.possession >= need;
        FigureBg.Active = !isMax;
        FigureBgMax.Active = isMax;
        CurrentCost.ShowNumber(nowCost);
        NextCost.ShowNumber(next);
        MaxCostLimit.ShowNumber(costMaxLimit);
        MaxCost.Text = $"/{costMaxLimit}";
        useItemCount.Text = canRise ? need.ToString("N0", CultureInfo.InvariantCulture) : NoPrice;
        useItemCount.Color = !canRise ? UIConst.NormalColor : canPay ? UIConst.UpColor : UIConst.DownColor;
        // At the cap the price is 0 and canPay is true, so canRise is needed to keep the button
        // off.
        decideButton.SetDecidable(canRise && canPay);
        SetPlusMinusButton(isMax, !canPay);
    }

    void SetPlusMinusButton(bool isMax, bool isCostOver)
    {
        // Plus stops at the first number of steps that the held items can't pay for. That choice
        // can be seen but not decided, and minus leads back from it.
        plusBtn.SetSelectable(!isMax && !isCostOver, true);
        minusBtn.SetSelectable(exeCnt > 1, true);
    }
}
