using Tessary.Rules;

namespace Tessary.UI.Unit;

/// <summary>Whom the player's equipment suits, and whether any of it lies unused.</summary>
static class SpareEquipment
{
    /// <summary>Nobody wears it, and the outfit has an empty place for it.</summary>
    public static bool IsFor(UnitDressInfo dress) => PlacesFor(dress, dress.equipInfo.EquippedId).Count > 0;

    /// <summary>The empty places that it would fit.</summary>
    /// <param name="worn">With what the player has only tried on.</param>
    public static List<EquipPos> PlacesFor(UnitDressInfo dress, EquipId worn)
    {
        var spare = Array.FindAll(ItemDataHolder.EquipItems,
            item => item is { possession: > 0, ownerUnit: 0 } && !worn.TryGetEquipPos(out _, item.id));
        List<EquipPos> places = [];
        if (spare.Length == 0 || !FunctionManager.IsAchieved(FuncitonList.FunctionEquip)) return places;
        var equipping = Equipping.Of(dress, worn);
        for (var pos = EquipPos.EquipPosWeapon; pos <= EquipPos.EquipPosAccessory2; pos++)
            if (worn.GetItemId(pos) == 0 && dress.Lv >= OpeningLevel(dress, pos)
                && Array.Exists(spare, item => equipping.Takes(pos, MasterUtil.GetItemEquipMst(item.id))))
                places.Add(pos);
        return places;
    }

    /// <summary>The level that opens the place; 0 for those that are always open.</summary>
    static int OpeningLevel(UnitDressInfo dress, EquipPos pos) => pos switch
    {
        EquipPos.EquipPosAccessory1 => dress.AccOpenLv1,
        EquipPos.EquipPosAccessory2 => dress.AccOpenLv2,
        _ => 0,
    };

    /// <summary>The player's units that can wear it, in the outfits that they have on.</summary>
    public static UIUnitData[] WearersOf(int itemId)
    {
        var item = MasterUtil.GetItemEquipMst(itemId);
        return ItemUtil.GetEquipPosFromEquipType((EquipType)item.EQUIP_TYPE, out var pos)
            ? Array.FindAll(UnitDataHolder.Present, unit =>
                unit.GetNowDressInfo() is var dress && Equipping.Of(dress, dress.equipInfo.EquippedId).Takes(pos, item))
            : [];
    }
}
