/*
 * Runs the full-screen list from which one equip position of an outfit is filled or emptied.
 * EnterModal settles the context, builds the rows with InitEquipmentList and hands the list two
 * callbacks, one for choosing and one for details. A choice goes through UpdateEquipmentPanel,
 * which either writes it with PutOn at once or first asks through UIUnitEquipmentCheckDialog; then
 * the page closes and reports true. The dialog field holds the window opened over the page, and
 * both row callbacks do nothing while it is set.
 */
using static Tessary.UI.Unit.UIUnitEquipmentItem;

namespace Tessary.UI.Unit;

/// <summary>Chooses the item for one place of an outfit, and closes. It tells the server nothing.</summary>
public sealed partial class UIUnitEquipmentPage : UnitListPage<UIUnitEquipmentPage>
{
    public record struct Context(UIUnitData unitData, int unitDressId, EquipPos equipPos);

    public delegate void EndCallback(bool isUpdated);

    const uint RemoveSe = 100020, EquipmentSe = 100420;

    [Authored] UIUnitEquipmentList equipmentList;
    [Authored] UIProxyButton switchModeButton, helpButton;
    [Authored] Image unitCharacterImage;
    [Authored] Label unitNameText, placeText;
    [Authored] UIUnitDetailEquipTypes fittableEquipTypes;
    [Authored] SceneObject checkDialogTemplate;

    Context context;
    EndCallback? endCallback;
    UICommonWindow? dialog;

    public static ItemCategory EquipPosToItemCategory(EquipPos pos) => pos switch
    {
        EquipPos.EquipPosWeapon => ItemCategory.Weapon,
        EquipPos.EquipPosArmor => ItemCategory.Armor,
        _ => ItemCategory.Accessory,
    };

    /// <summary>All that the player has and the outfit can wear there; first what takes the worn item off.</summary>
    public static List<Parameter> InitEquipmentList(Context context)
    {
        var (unit, dressId, pos) = context;
        TryGetEditInfo(out var edit, unit.id, dressId);
        // Built from the edited equipment, not only from the outfit, so what the place can take
        // follows the choices made so far.
        var equipping = Equipping.Of(unit.GetDressInfo(dressId), edit.equipId);
        // Also with nothing else to list: the passive that allowed the worn item may be gone.
        List<Parameter> rows = edit.equipId.GetItemId(pos) != 0 ? [new(null, IsRemovePanel: true)] : [];
        foreach (var item in ItemDataHolder.EquipItems)
        {
            // Items the player has none of are passed over before their master row is looked up.
            if (item.possession > 0 && equipping.Takes(pos, MasterUtil.GetItemEquipMst(item.id)))
                rows.Add(RowOf(item, unit.id, dressId));
        }
        return rows;
    }

    /// <param name="inData">A negative outfit stands for the one that is worn.</param>
    public void EnterModal(Context inData, EndCallback? endCallback)
    {
        Init();
        // Replaced here, before anything reads the field, so the rest of the page can use the
        // outfit id as a key without testing its sign.
        context = inData.unitDressId < 0 ? inData with { unitDressId = inData.unitData.nowDressID } : inData;
        this.endCallback = endCallback;
        Open(UnitLooks.FullScreen);
        unitCharacterImage.ShowPortrait(context.unitDressId);
        unitNameText.Text = context.unitData.name;
        placeText.Text = UnitMsg.Text(context.equipPos);
        TryGetEditInfo(out var edit, context.unitData.id, context.unitDressId);
        // Uses the same outfit and edited equipment as InitEquipmentList, so the types shown agree
        // with the rows listed.
        fittableEquipTypes.Setup(
            Equipping.Of(context.unitData.GetDressInfo(context.unitDressId), edit.equipId).Kinds, []);
        equipmentList.Setup(context, InitEquipmentList(context), UpdateEquipmentPanel, ShowDetails);
    }

    /// <summary>
    /// Leaving by the back button reports false, because PutOn has not run.
    /// </summary>
    public override void HideByBackButton(PageContext context) => ExitModal(false);

    protected override void OnInit()
    {
        base.OnInit();
        switchModeButton.SetClickCallback(OnClickSwitchModeButton);
        helpButton.SetClickCallback(static () => UnitMsg.Explain(UnitMsg.EquipmentHelp));
        SetViewMode(ViewMode.Status);
    }

    protected override void OnDestroyed()
    {
        // The check dialog is a copy with an owner of its own, so it is destroyed here and does
        // not outlive the page.
        if (dialog != null) Destroy(dialog.Owner);
        base.OnDestroyed();
    }

    /// <summary>
    /// The caller is told from the callback given to Close, not before Close is called.
    /// </summary>
    void ExitModal(bool isUpdated) => Close(() => endCallback?.Invoke(isUpdated));

    void OnClickSwitchModeButton() =>
        SetViewMode(equipmentList.CurrentViewMode == ViewMode.Status ? ViewMode.Description : ViewMode.Status);

    void SetViewMode(ViewMode mode)
    {
        // The list keeps the current mode; the button only mirrors it, so the two are changed
        // together here.
        equipmentList.SetViewMode(mode);
        switchModeButton.SetText(Wording.Of(mode == ViewMode.Status ? UnitMsg.ShowsStatus : UnitMsg.ShowsTraits));
    }

    void UpdateEquipmentPanel(UIUnitEquipmentItem panel)
    {
        // A second tap during the closing or under an open dialog would otherwise put on two items
        // or stack two windows.
        if (isExitPage || dialog != null || panel.Param is not { } row) return;
        // The item already worn in this place has nothing to change, so a tap on it shows its
        // details and the page stays open.
        if (row.IsEquipSelf)
        {
            ShowDetails(panel);
            return;
        }
        GameSound.PlaySe(row.IsRemovePanel ? RemoveSe : EquipmentSe);
        // An item that is free goes on at once; one with another status is first asked about, and
        // Choose then runs only if the player agrees.
        if (row.CurrentStatus == EquipStatus.None) Choose();
        else dialog = LaunchEquipmentCheckDialog(row.CurrentOwnerDressID, Choose);

        void Choose()
        {
            // The row that takes the item off was built with a null item, so the same call also
            // empties the place.
            PutOn(context.unitData.id, context.unitDressId, context.equipPos, row.itemData);
            ExitModal(true);
        }
    }

    UIUnitEquipmentCheckDialog LaunchEquipmentCheckDialog(int otherOwnerDressID, Action agreed)
    {
        var check = checkDialogTemplate.Copy().Get<UIUnitEquipmentCheckDialog>()!;
        check.Ask(otherOwnerDressID, agreed);
        return check;
    }

    void ShowDetails(UIUnitEquipmentItem panel)
    {
        // The pattern turns away a row without a parameter, the removing row with its null item,
        // and an item marked empty.
        if (isExitPage || dialog != null || panel.Param?.itemData is not { empty: false } item) return;
        // The closing callback clears the field; without that, the guards would go on ignoring
        // taps on the rows.
        dialog = UIItemDetailDialog.Open(item, default, 0, (_, _) => dialog = null);
    }
}

/// <summary>Asks before an item is taken from another outfit.</summary>
public sealed class UIUnitEquipmentCheckDialog : UICommonWindow
{
    [Authored] Image unitIconImage;
    [Authored] Label content1;
    [Authored] UIProxyButton yesButton, noButton;

    public void Ask(int ownerDressId, Action agreed)
    {
        this.BindTexts();
        unitIconImage.ShowPortrait(ownerDressId);
        content1.Text = Wording.Of(UnitMsg.TakeWornBy, UnitLooks.FullName(ownerDressId));
        noButton.SetClickCallback(ExitModal);
        // Closes the question before passing the consent on, because the consent closes the page
        // beneath it as well.
        yesButton.SetClickCallback(() =>
        {
            ExitModal();
            agreed();
        });
        StartModal(Wording.Of(UnitMsg.TakeTitle), LayerTypes.High, false);
    }
}
