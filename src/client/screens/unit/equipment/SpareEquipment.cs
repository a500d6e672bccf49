using Tessary.Rules;

namespace Tessary.UI.Unit;

/// <summary>Whom the player's equipment suits, and whether any of it lies unused.</summary>
static class SpareEquipment
{
    /// <summary>Nobody wears it, and the outfit has an empty place for it.</summary>
    public static bool IsFor(UnitDressInfo dress)
    {
        var spare = Array.FindAll(ItemDataHolder.EquipItems,
            static item => item is { possession: > 0, ownerUnit: 0 });
        if (spare.Length == 0 || !FunctionManager.IsAchieved(FuncitonList.FunctionEquip)) return false;
        var worn = dress.equipInfo.EquippedId;
        var equipping = Equipping.Of(dress, worn);
        for (var pos = EquipPos.EquipPosWeapon; pos <= EquipPos.EquipPosAccessory2; pos++)
            if (worn.GetItemId(pos) == 0 && dress.Lv >= OpeningLevel(dress, pos)
                && Array.Exists(spare, item => equipping.Takes(pos, MasterUtil.GetItemEquipMst(item.id))))
                return true;
        return false;
    }

    /// <summary>The level that opens the place; 0 for those that are always open.</summary>
    public static int OpeningLevel(UnitDressInfo dress, EquipPos pos) => pos switch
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
