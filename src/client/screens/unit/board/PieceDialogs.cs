/*
 * Shows one piece of the ability board with its price, and lets the player pay unless something
 * stands in the way. The base class does the work in Setup and asks its subclasses for what
 * differs: PriceOf reads the price from another column, and SwitchWarning may add a condition.
 * Setup also notes the dress and the piece for SendRequest, so it has to run before a click on the
 * decide button. The activation dialog asks once more before it spends souls.
 */
using Tessary.Master;
using Tessary.UI.Calc;

namespace Tessary.UI.Unit;

/// <summary>Shows a piece with its price. The same request unlocks and activates.</summary>
public abstract class AbilityPieceDialog : UnitGrowthDialog
{
    const float LingerTime = 0.5f;

    [Authored] UIUnitAbilityDescription Description;
    [Authored] UIRequirementMaterialPane[] Materials = [];
    [Authored] UIRequirementUnitSoulPane UnitSoulPane;
    [Authored] Label WarningText;
    [Authored] UIProxyButton helpButton;

    int unitDressId, pieceNo;

    /// <summary>Null when it takes materials.</summary>
    protected ItemUtil.ItemInfo? Souls { get; private set; }

    public virtual void Setup(UIUnitData unitData, int unitDressId, UIUnitAbilityIcon ability,
        UIUnitDressEnhanceParameter baseParameter)
    {
        this.unitDressId = unitDressId;
        pieceNo = ability.PieceNo;
        helpButton.SetClickCallback(OnClickHelp);
        Description.Setup(unitDressId, ability, baseParameter);

        var price = PriceOf(ability.GetAbilityPieceMst(), MasterUtil.GetUnitDressAbilityPieceMstAccessor());
        // Only the first entry decides: if it is a soul, the soul pane shows it and the materials
        // get an empty list. A price without entries leaves Souls null.
        Souls = price is [{ ItemType: CmnItemType.CmnItemTypeItemUnitSoul } first, ..] ? first : null;
        ShowMaterials(Materials, Souls is null ? price : []);
        UnitSoulPane.SetShown(Souls is not null);
        if (Souls is var (type, id, count)) UnitSoulPane.Setup(id, GrowthCosts.Owned(type, id), count);

        // The first obstacle found is the one told, and any of them disables the button. A piece
        // of limit break level 3 on a dress at level 2 tells of the limit break, even if materials
        // are lacking too.
        var warning = SwitchWarning(ability)
            ?? (unitData.GetDressInfo(unitDressId).LimitbreakLv < ability.LimitBreakLv ? SkillMsg.NeedsLimitBreak
                : !ability.IsDependencyCleared ? SkillMsg.OutOfOrder
                : !GrowthCosts.AreOwned(price) ? SkillMsg.TooFew
                : null);
        WarningText.ShowText(warning is { } text ? Wording.Of(text) : null);
        SetSelectableDecide(warning is null);
    }

    protected abstract List<ItemUtil.ItemInfo> PriceOf(UnitDressAbilityPieceMst piece, IAccessHelper texts);

    protected virtual int? SwitchWarning(UIUnitAbilityIcon ability) => null;

    protected override void OnClickDecide() => SendRequest();

    protected void SendRequest() => Pay(new UnitDressAbilityPieceOpenRequest(unitDressId, pieceNo), null, LingerTime);

    static void OnClickHelp() => UnitMsg.Explain(SkillMsg.BoardHelp);
}

public sealed class UIUnitAbilityUnlockDialog : AbilityPieceDialog
{
    /// <summary>
    /// A null list becomes an empty price, so Setup has no soul and no materials to show.
    /// </summary>
    protected override List<ItemUtil.ItemInfo> PriceOf(UnitDressAbilityPieceMst piece, IAccessHelper texts) =>
        ItemUtil.ExctactItemInfoList(piece.LIBERATE_INFOValue(texts)) ?? [];
}

public sealed class UIUnitAbilityActivationDialog : AbilityPieceDialog
{
    [Authored] Label InstructionText1;
    [Authored("when what is learned can be used")] Label InstructionText2;
    [Authored] SceneObject confirmTemplate;

    UIUnitSkillCostConfirmDialog? confirmDialog;

    public override void Setup(UIUnitData unitData, int unitDressId, UIUnitAbilityIcon ability,
        UIUnitDressEnhanceParameter baseParameter)
    {
        base.Setup(unitData, unitDressId, ability, baseParameter);
        InstructionText2.SetShown(ability.PieceType
            is AbilityPieceType.AbilityPieceTypeSkillLearn or AbilityPieceType.AbilityPieceTypeSkillEnhance);
        // Other pieces keep the title and the instruction they already have; a story piece
        // replaces both.
        if (!IsStory(ability)) return;
        title.ShowText(Wording.Of(SkillMsg.StoryTitle));
        InstructionText1.Text = Wording.Of(SkillMsg.StoryInstruction);
    }

    protected override List<ItemUtil.ItemInfo> PriceOf(UnitDressAbilityPieceMst piece, IAccessHelper texts) =>
        ItemUtil.ExctactItemInfoList(piece.CATALYSTValue(texts)) ?? [];

    /// <summary>
    /// Null lets the checks in Setup go on; a switch still needed ends them here, with a text of
    /// its own for stories.
    /// </summary>
    protected override int? SwitchWarning(UIUnitAbilityIcon ability) =>
        ability.IsNeedSwitchCleared ? null : IsStory(ability) ? SkillMsg.StoryNeedsSwitch : SkillMsg.NeedsSwitch;

    protected override void OnClickDecide()
    {
        // A price in materials is sent at once. Souls go through the confirm dialog, which gets
        // SendRequest to call; nothing opens when the holder has no data for the soul.
        if (Souls is not var (type, id, count)) SendRequest();
        else if (confirmDialog == null && ItemDataHolder.GetData(id, type) is { } soul)
        {
            confirmDialog = WindowOwner.Keep(this, UIUnitSkillCostConfirmDialog.CreateInstance(confirmTemplate));
            confirmDialog.EnterModal(soul, count, SendRequest, Wording.Of(SkillMsg.StoryTitle));
        }
    }

    static bool IsStory(UIUnitAbilityIcon ability) => ability.PieceType == AbilityPieceType.AbilityPieceTypeUnitStory;
}
