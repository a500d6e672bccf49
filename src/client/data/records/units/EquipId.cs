namespace Tessary.Data;

/// <summary>The items that an outfit wears; 0 is an empty place.</summary>
public struct EquipId
{
    public const int MaxAccessories = 2;

    public int Weapon;
    public int Armor;
    public int[]? Accessories;

    public void Init()
    {
        Weapon = Armor = 0;
        Accessories = new int[MaxAccessories];
    }

    public readonly int GetItemId(EquipPos pos) => pos switch
    {
        EquipPos.EquipPosWeapon => Weapon,
        EquipPos.EquipPosArmor => Armor,
        EquipPos.EquipPosAccessory1 => Accessories?[0] ?? 0,
        EquipPos.EquipPosAccessory2 => Accessories?[1] ?? 0,
        _ => 0,
    };

    /// <summary>The first place that holds the item; 0 finds an empty one.</summary>
    public readonly bool TryGetEquipPos(out EquipPos pos, int itemId)
    {
        var last = Accessories is null ? EquipPos.EquipPosArmor : EquipPos.EquipPosAccessory2;
        for (pos = EquipPos.EquipPosWeapon; pos <= last; pos++)
            if (GetItemId(pos) == itemId) return true;
        pos = EquipPos.EquipPosWeapon;
        return false;
    }

    /// <summary>Moves the item to the place; it leaves the one it had.</summary>
    public void SetItemId(EquipPos pos, int itemId)
    {
        RemoveItemId(itemId);
        Accessories = Accessories is null ? new int[MaxAccessories] : [.. Accessories];
        switch (pos)
        {
            case EquipPos.EquipPosWeapon: Weapon = itemId; break;
            case EquipPos.EquipPosArmor: Armor = itemId; break;
            case EquipPos.EquipPosAccessory1: Accessories[0] = itemId; break;
            case EquipPos.EquipPosAccessory2: Accessories[1] = itemId; break;
        }
    }

    public void RemoveItemId(int itemId)
    {
        if (itemId == 0) return;
        if (Weapon == itemId) Weapon = 0;
        if (Armor == itemId) Armor = 0;
        // Copies of the record share the array, so it is never written in place.
        if (Accessories is not null) Accessories = Array.ConvertAll(Accessories, id => id == itemId ? 0 : id);
    }
}
