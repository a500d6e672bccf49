/*
 * Handles leaving the skill page. CanHideByBackButton either closes at once, starts Save, or
 * offers to restore the old skills when the cost is over the cap. EquipmentRequest tries the
 * chosen passives against the worn equipment, asks through UIUnitSkillReleaseCheckDialog if
 * something must come off, sends that release and then the skills. The page closes after the
 * skills were accepted; a refusal or a failed call leaves it open with the choices still in the
 * records.
 */
using Tessary.UI.Calc;
using static Tessary.UI.Unit.UIUnitSkillItem;

namespace Tessary.UI.Unit;

/// <summary>
/// Leaving saves: first goes the equipment that the new passives don't allow, then the skills are sent.
/// </summary>
public sealed partial class UIUnitSkillPage
{
    [Authored] SceneObject skillReleaseCheckDialogTemplate;

    bool isSaving;

    /// <summary>The page closes by itself.</summary>
    public override bool CanHideByBackButton(PageContext context)
    {
        // A second press during a save or a transition is swallowed, so Save can't be started
        // twice.
        if (isSaving || IsTransitionBusy()) return false;
        if (!this.context.IsEnableEdit || !CheckSkillSetChanged()) ExitModal();
        else if (CheckSkillCost()) StartRoutine(Save());
        else
        {
            MessageBox.Ask(SkillMsg.CostOverTitle, SkillMsg.CostOverQuestion, isYes =>
            {
                // The answer can come after the page has been destroyed, hence the test of this.
                if (isYes && this != null) RestoreSkillSets();
            });
        }
        return false;
    }

    /// <summary>
    /// The callback is told whether the page could be edited, not whether anything was changed.
    /// </summary>
    public void ExitModal() => Close(() => closeCallback?.Invoke(context.IsEnableEdit));

    static List<int> IdsOf(List<Parameter> skills, Func<Parameter, bool> counts) =>
        [.. skills.Where(counts).Select(static skill => skill.SkillData.id)];

    IEnumerator Save()
    {
        isSaving = true;
        SetActiveLocalBlocker(true);
        // The request has several early exits. Each ends just the inner routine, so the blocker is
        // lifted here in those cases too.
        yield return EquipmentRequest();
        isSaving = false;
        SetActiveLocalBlocker(false);
    }

    IEnumerator EquipmentRequest()
    {
        var dress = unitData.GetNowDressInfo();
        var trial = dress;
        // Keep has to judge by the passives chosen now, so their ids go into the trial before it
        // is asked.
        trial.equipInfo.PassiveSkillInfo =
            UnitDataHolder.EquippedAutoSkillsToString(IdsOf(passives, static skill => skill.IsEquip)) ?? "";
        var before = dress.equipInfo.EquippedId;
        var worn = Equipping.Keep(trial, before);
        // Collects what was worn before and has no place in the result. With weapon 11, armor 0
        // and accessories 21 and 22, and a result that lacks 22, this gives [22]; the 0 is an
        // empty slot.
        int[] lost = [.. ((int[])[before.Weapon, before.Armor, .. before.Accessories ?? []]).Where(
            id => id != 0 && !worn.TryGetEquipPos(out _, id))];
        if (lost.Length > 0)
        {
            // Null means not answered yet. The loop below waits on it from step to step, so the
            // dialog must give an answer on every way out.
            bool? isAgreed = null;
            // OfType leaves items without data out of the dialog, though they come off all the
            // same.
            WindowOwner.Keep(this, UIUnitSkillReleaseCheckDialog.CreateInstance(skillReleaseCheckDialogTemplate))
                .EnterModal(
                LayerTypes.High, (_, decide) => isAgreed = decide,
                [.. lost.Select(static id => ItemDataHolder.GetData(id, CmnItemType.CmnItemTypeItemEquip))
                    .OfType<UIItemData>()]);
            while (isAgreed is null) yield return null;
            // On a no, nothing has been sent yet.
            if (isAgreed is false) yield break;

            // The release goes first, and the skills aren't sent if it fails.
            var release = ServerCall.Send(
                new UnitEquipRequest([UIUnitEquipmentPage.MakeEquipEditParam(dress.UnitDressID, worn)]));
            yield return release;
            if (!release.Succeeded) yield break;
        }

        // Sends the full sets of both kinds, not just the differences.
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
        // On a window that is already initialized only the callback is replaced.
        if (initialized) return;
        this.BindTexts();
        LButton.SetClickCallback(OnClickLButton);
        RButton.SetClickCallback(OnClickRButton);
        StartModal(null, dispLayer, false);
        IconSetup(itemDatas);
    }

    /// <summary>
    /// The back key counts as a no, so the waiting save gets its answer.
    /// </summary>
    public override void OnBackKey() => OnClickLButton();

    void IconSetup(UIItemData[] itemDatas)
    {
        foreach (var (i, item) in itemDatas.Index())
        {
            var icon = SceneObject.Copy(ItemIconTemplate, ItemIconsAnchor);
            icon.Owner.Active = true;
            // Centres the row on the anchor: two icons stand at -65 and 65, three at -130, 0 and
            // 130.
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
        // Cleared so that a second press while the window closes can't answer again.
        closeCallback = null;
        ExitModal();
    }
}
