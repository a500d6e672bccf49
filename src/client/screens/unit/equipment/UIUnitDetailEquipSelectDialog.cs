/*
 * Shows what an outfit wears and collects changes until it closes. A tap on a place suspends the
 * dialog and opens the equipment page, which writes to the shared edits of UIUnitEquipmentPage; on
 * return Setup reads them again. Closing sends all edits in one request, or none if no page
 * reported a change.
 */
namespace Tessary.UI.Unit;

/// <summary>The four places of an outfit. All that is changed through it goes to the server when it closes.</summary>
public sealed class UIUnitDetailEquipSelectDialog : UICommonWindow
{
    public record struct Context(UIUnitData unitData, int unitDressId, bool IsReadOnly);

    /// <param name="isSent">The server has taken the changes.</param>
    public delegate void CloseCallback(UIUnitDetailEquipSelectDialog dialog, bool isSent);

    [Authored] UIUnitDetailEquipTypes equipmentTypes;
    [Authored("from weapon to second accessory")] UIUnitEquipmentItem[] equipmentItems = [];

    Context context;
    CloseCallback? closeCallback;
    bool isEditUpdate, isLeaving;

    public void EnterModal(LayerTypes dispLayer, CloseCallback? closeCallback)
    {
        this.closeCallback = closeCallback;
        UIUnitEquipmentPage.ClearEditInfo();
        this.BindTexts();
        StartModal(null, dispLayer, true);
    }

    public void Setup(Context inData)
    {
        context = inData;
        title.ShowText(Wording.Of(inData.IsReadOnly ? UnitMsg.Equipment : UnitMsg.ChangeEquipment));
        var dress = inData.unitData.GetDressInfo(inData.unitDressId);
        // TryGetEditInfo also creates an edit for an outfit without one, so the edits are never a
        // sign that something changed; isEditUpdate is. Read-only views and outfits that aren't
        // the player's show what is really worn.
        var worn = !inData.IsReadOnly
            && UIUnitEquipmentPage.TryGetEditInfo(out var edit, inData.unitData.id, inData.unitDressId)
                ? edit.equipId
                : dress.equipInfo.EquippedId;
        var items = UIUnitEquipmentItem.ShowPlaces(equipmentItems, dress, worn, !inData.IsReadOnly, OnClickEquipChange);
        equipmentTypes.Setup(Equipping.Of(dress, worn).Kinds, items);
    }

    public override void OnBackKey() => OnCloseCallback();

    protected override void OnCloseCallback()
    {
        // Stays set, so that a second tap during the request can't send it again.
        if (isLeaving) return;
        isLeaving = true;
        if (!isEditUpdate) Finish(false);
        else
            ServerCall.Send(this, new UnitEquipRequest([.. UIUnitEquipmentPage.GetEditInfoList().Values.Select(
                    static edit => UIUnitEquipmentPage.MakeEquipEditParam(edit.unitDressId, edit.equipId))]),
                () => Finish(true), () => Finish(false));
    }

    void Finish(bool isSent)
    {
        // The callback runs before the edits are cleared, so it can still read them. A failed
        // request ends here too, and its edits are dropped.
        closeCallback?.Invoke(this, isSent);
        UIUnitEquipmentPage.ClearEditInfo();
        ExitModal();
    }

    public void OnClickEquipChange(EquipPos pos)
    {
        if (isLeaving || UIUnitEquipmentPage.CreateInstance() is not { } page) return;
        Suspend();
        page.EnterModal(new(context.unitData, context.unitDressId, pos), isUpdated =>
        {
            if (this == null) return;
            // Added up, so that a later visit without a change doesn't undo an earlier one.
            isEditUpdate |= isUpdated;
            RestoreWindow();
        });
    }

    void RestoreWindow()
    {
        Setup(context);
        Show(true);
    }
}
