using Tessary.UI.Calc;
using static Tessary.UI.Unit.UIUnitSkillItem;

namespace Tessary.UI.Unit;

/// <summary>
/// Leaving saves: first goes the equipment that the new passives don't allow, then the skills are sent.
/// </summary>
public sealed partial class UIUnitSkillPage
{
    /// <summary>What a unit's passives mean for its equipment.</summary>
    /// <param name="EquipmentEffects">The kinds that they allow or forbid.</param>
    /// <param name="TwoHandsEffect">A weapon may take the armour's place.</param>
    public sealed record PassiveEffects(Dictionary<EquipType, bool>? EquipmentEffects, bool TwoHandsEffect)
    {
        /// <summary>Null where they say nothing.</summary>
        public bool? Allows(EquipType type) => EquipmentEffects?.TryGetValue(type, out var may) == true ? may : null;
    }

    /// <summary>Seconds after which it saves without knowing what the passives allow.</summary>
    const float Patience = 5;

    [Authored] SceneObject skillReleaseCheckDialogTemplate;

    UIPassiveManager passiveMan;
    bool isSaving;

    /// <returns>The items that can't be worn any more.</returns>
    public static List<int> CheckPassiveEffects(UnitDressInfo dressInfo, PassiveEffects before, PassiveEffects after)
    {
        var worn = dressInfo.equipInfo.EquippedId;
        List<int> lost = [.. new[] { worn.Weapon, worn.Armor }.Where(id => id != 0 && IsLost(TypeOf(id)))];
        if (before.TwoHandsEffect && !after.TwoHandsEffect && worn.Armor != 0
            && UIConst.IsWeaponType(TypeOf(worn.Armor)))
            lost.Add(worn.Armor);
        return [.. lost.Distinct()];

        bool IsLost(EquipType type) => !dressInfo.EquipType.Contains((int)type)
            && (before.Allows(type), after.Allows(type)) is (not false, false) or (true, null);

        static EquipType TypeOf(int itemId) => (EquipType)MasterUtil.GetItemEquipMst(itemId).EQUIP_TYPE;
    }

    /// <summary>The page closes by itself.</summary>
    public override bool CanHideByBackButton(PageContext context)
    {
        if (isSaving || IsTransitionBusy()) return false;
        if (!this.context.IsEnableEdit || !CheckSkillSetChanged()) ExitModal();
        else if (CheckSkillCost()) StartRoutine(Save());
        else
        {
            MessageBox.Ask(SkillMsg.CostOverTitle, SkillMsg.CostOverQuestion, isYes =>
            {
                if (isYes && this != null) RestoreSkillSets();
            });
        }
        return false;
    }

    public void ExitModal() => Close(() => closeCallback?.Invoke(context.IsEnableEdit));

    static List<int> IdsOf(List<Parameter> skills, Func<Parameter, bool> counts) =>
        [.. skills.Where(counts).Select(static skill => skill.SkillData.id)];

    IEnumerator Save()
    {
        SetActiveLocalBlocker(isSaving = true);
        yield return EquipmentRequest();
        SetActiveLocalBlocker(isSaving = false);
    }

    IEnumerator EquipmentRequest()
    {
        var dress = unitData.GetNowDressInfo();
        var ngEquipItemIds = new List<int>();
        if (passives.Exists(static skill => skill.CheckEquipChanged()))
            yield return RequestCheckPassiveSkills(dress, ngEquipItemIds);
        if (ngEquipItemIds.Count > 0)
        {
            bool? isAgreed = null;
            WindowOwner.Keep(this, UIUnitSkillReleaseCheckDialog.CreateInstance(skillReleaseCheckDialogTemplate))
                .EnterModal(
                LayerTypes.High, (_, decide) => isAgreed = decide,
                [.. ngEquipItemIds.Select(static id => ItemDataHolder.GetData(id, CmnItemType.CmnItemTypeItemEquip))
                    .OfType<UIItemData>()]);
            while (isAgreed is null) yield return null;
            if (isAgreed is false) yield break;

            var worn = dress.equipInfo.EquippedId;
            foreach (var id in ngEquipItemIds) worn.RemoveItemId(id);
            var release = ServerCall.Send(
                new UnitEquipRequest([UIUnitEquipmentPage.MakeEquipEditParam(dress.UnitDressID, worn)]));
            yield return release;
            if (!release.Succeeded) yield break;
        }

        var edit = ServerCall.Send(new UnitSkillEditRequest([new SkillEditParam
        {
            unitDressID = unitData.nowDressID,
            magicInfo = UnitDataHolder.PackIds(IdsOf(magics, static skill => skill.IsEquip)),
            passiveSkillInfo = UnitDataHolder.PackIds(IdsOf(passives, static skill => skill.IsEquip)),
        }]));
        yield return edit;
        if (!edit.Succeeded) yield break;
        ExitModal();
    }

    /// <summary>Both sides count the outfit's own passives and those of what it wears.</summary>
    IEnumerator RequestCheckPassiveSkills(UnitDressInfo dress, List<int> lost)
    {
        var (before, after) = (UnitWith(static skill => skill.isInitEquip), UnitWith(static skill => skill.IsEquip));
        for (var waited = 0f; !passiveMan.UpdateMe(); waited += Time.UnscaledDelta)
        {
            if (waited > Patience) yield break;
            yield return null;
        }
        var (beforePassiveEffects, afterPassiveEffects) = (EffectsOf(before), EffectsOf(after));
        lost.AddRange(CheckPassiveEffects(dress, beforePassiveEffects, afterPassiveEffects));

        UIPassiveUnit UnitWith(Func<Parameter, bool> isSet)
        {
            var trial = dress;
            trial.equipInfo.PassiveSkillInfo = UnitDataHolder.EquippedAutoSkillsToString(IdsOf(passives, isSet)) ?? "";
            var unit = passiveMan.AddUnitSingle(trial);
            unit.SetupWhole(trial);
            return unit;
        }

        static PassiveEffects EffectsOf(UIPassiveUnit unit) =>
            new(unit.EquipmentProprieties, unit.GetBuffFlag(BuffFlag.TwoHands));
    }
}

/// <summary>Shows the equipment that would have to go, and asks.</summary>
public sealed class UIUnitSkillReleaseCheckDialog : UICommonWindow
{
    public delegate void CloseCallback(UIUnitSkillReleaseCheckDialog dialog, bool decide);

    const float IconDistance = 130;

    [Authored] UIProxyButton LButton, RButton;
    [Authored] UIItemIcon ItemIconTemplate;
    [Authored] UIRect ItemIconsAnchor;

    CloseCallback? closeCallback;

    public static UIUnitSkillReleaseCheckDialog CreateInstance(SceneObject template) =>
        template.Copy().Get<UIUnitSkillReleaseCheckDialog>()!;

    public void EnterModal(LayerTypes dispLayer, CloseCallback? closeCallback, UIItemData[] itemDatas)
    {
        this.closeCallback = closeCallback;
        if (initialized) return;
        this.BindTexts();
        LButton.SetClickCallback(OnClickLButton);
        RButton.SetClickCallback(OnClickRButton);
        StartModal(null, dispLayer, false);
        IconSetup(itemDatas);
    }

    public override void OnBackKey() => OnClickLButton();

    void IconSetup(UIItemData[] itemDatas)
    {
        foreach (var (i, item) in itemDatas.Index())
        {
            var icon = SceneObject.Copy(ItemIconTemplate, ItemIconsAnchor);
            icon.Owner.Active = true;
            icon.Owner.Rect.AnchoredPosition = new((i - (itemDatas.Length - 1) / 2f) * IconDistance, 0);
            icon.Setup(new UIItemIcon.Parameter { itemData = item, isNotSelectable = true });
            UIPageManager.Instance.LoadIcon(CmnItemType.CmnItemTypeItemEquip, item.id,
                icon.Expect((_, sprite, material, pivot) => icon.SetIconImage(sprite, material, pivot)));
        }
    }

    void OnClickLButton() => Answer(false);
    void OnClickRButton() => Answer(true);

    void Answer(bool decide)
    {
        closeCallback?.Invoke(this, decide);
        closeCallback = null;
        ExitModal();
    }
}
