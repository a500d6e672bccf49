using static Tessary.UI.Unit.UIUnitEquipmentItem;

namespace Tessary.UI.Unit;

/// <summary>
/// What outfits will wear once the select dialog has told the server. An item is in one of them at most, and who wears
/// it is always read from here.
/// </summary>
public sealed partial class UIUnitEquipmentPage
{
    public record struct EquipEditInfo(int unitId, int unitDressId, EquipId equipId);

    /// <summary>By outfit.</summary>
    static readonly Dictionary<int, EquipEditInfo> equipEditInfos = [];

    public static IReadOnlyDictionary<int, EquipEditInfo> GetEditInfoList() => equipEditInfos;
    public static void ClearEditInfo() => equipEditInfos.Clear();
    public static void SetEditInfo(EquipEditInfo editInfo) => equipEditInfos[editInfo.unitDressId] = editInfo;

    /// <summary>An outfit without an edit gets one, with what it wears. False when it isn't the player's.</summary>
    public static bool TryGetEditInfo(out EquipEditInfo editInfo, int unitId, int unitDressId)
    {
        if (equipEditInfos.TryGetValue(unitDressId, out editInfo)) return true;
        if (!UnitDataHolder.TryGetUnitDressInfo(out var dress, unitId, unitDressId)) return false;
        editInfo = new(unitId, unitDressId, dress.equipInfo.EquippedId);
        SetEditInfo(editInfo);
        return true;
    }

    public static EquipEditParam MakeEquipEditParam(int unitDressId, EquipId equipId) =>
        new() { unitDressId = unitDressId, equipInfo = UnitUtil.EncodeEquipmentIds(new() { EquippedId = equipId }) };

    /// <summary>
    /// The item leaves whoever wears it. What was in the place goes back to the unit it was taken from.
    /// </summary>
    /// <param name="item">Null empties the place.</param>
    public static void PutOn(int unitId, int unitDressId, EquipPos pos, UIItemData? item)
    {
        if (item is not null && FindOwner(item) is var (ownerId, ownerDressId))
            Edit(ownerId, ownerDressId, (ref worn) => worn.RemoveItemId(item.id));
        var released = 0;
        Edit(unitId, unitDressId, (ref worn) =>
        {
            released = worn.GetItemId(pos);
            worn.SetItemId(pos, item?.id ?? 0);
        });
        if (released != 0
            && ItemDataHolder.GetData(released, CmnItemType.CmnItemTypeItemEquip) is { ownerUnit: > 0 } taken
            && taken.ownerUnit != unitId
            && UnitDataHolder.TryGetUnitDressInfo(out var owner, taken.ownerUnit, taken.ownerDressId)
            && owner.equipInfo.EquippedId.TryGetEquipPos(out var oldPlace, released))
            Edit(taken.ownerUnit, taken.ownerDressId, (ref worn) => worn.SetItemId(oldPlace, released));
    }

    delegate void Change(ref EquipId worn);

    /// <summary>What the outfit can't wear any more goes off, too.</summary>
    static void Edit(int unitId, int unitDressId, Change change)
    {
        if (!TryGetEditInfo(out var edit, unitId, unitDressId)) return;
        var worn = edit.equipId;
        change(ref worn);
        if (UnitDataHolder.TryGetUnitDressInfo(out var dress, unitId, unitDressId)) worn = Equipping.Keep(dress, worn);
        SetEditInfo(edit with { equipId = worn });
    }

    static (int UnitId, int DressId)? FindOwner(UIItemData item)
    {
        foreach (var edit in equipEditInfos.Values)
            if (edit.equipId.TryGetEquipPos(out _, item.id)) return (edit.unitId, edit.unitDressId);
        return item.ownerUnit == 0 || equipEditInfos.ContainsKey(item.ownerDressId)
            ? null
            : (item.ownerUnit, item.ownerDressId);
    }

    static Parameter RowOf(UIItemData item, int unitId, int unitDressId)
    {
        if (FindOwner(item) is not var (ownerId, ownerDressId)) return new(item);
        var status = ownerId != unitId ? EquipStatus.OtherUnit
            : ownerDressId != unitDressId ? EquipStatus.OtherDress
            : EquipStatus.Self;
        return new(item, status) { CurrentOwnerUnitID = ownerId, CurrentOwnerDressID = ownerDressId };
    }
}
