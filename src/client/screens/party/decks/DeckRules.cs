namespace Tessary.UI;

/// <summary>
/// The moves that a deck allows. After each, nobody and no ark is in it twice, its first place is taken, and no ark is
/// without a unit. They answer whether they changed anything.
/// </summary>
public static class DeckRules
{
    /// <summary>A member of the deck changes places; a newcomer takes over the place's ark.</summary>
    /// <param name="unit">Null or empty clears the place.</param>
    public static bool SetUnit(this List<DeckSlot> slots, int place, UIUnitData? unit)
    {
        var slot = slots[place];
        if (unit is null or { empty: true })
        {
            if (place == 0 || slot.IsForceJoin || slot.IsEmptyUnit) return false;
            slot.UnitData = null;
            slot.ArkData = null;
            return true;
        }
        if (slots.FindIndex(other => other.UnitID == unit.id) is >= 0 and var from) return slots.SwapUnits(from, place);
        if (slot.IsForceJoin) return false;
        slot.UnitData = unit;
        return true;
    }

    /// <summary>Each takes its ark along.</summary>
    public static bool SwapUnits(this List<DeckSlot> slots, int one, int other)
    {
        var a = slots[one];
        var b = slots[other];
        if (one == other || a.IsForceJoin || b.IsForceJoin) return false;
        if ((one == 0 && b.IsEmptyUnit) || (other == 0 && a.IsEmptyUnit)) return false;
        (a.UnitData, a.ArkData, b.UnitData, b.ArkData) = (b.UnitData, b.ArkData, a.UnitData, a.ArkData);
        return true;
    }

    /// <summary>Whoever carried it gets the place's ark in exchange.</summary>
    /// <param name="ark">Null or empty for none.</param>
    public static bool SetArk(this List<DeckSlot> slots, int place, UIArkData? ark)
    {
        var slot = slots[place];
        if (ark is { empty: true }) ark = null;
        if (slot.IsEmptyUnit || slot.ArkID == (ark?.id ?? 0)) return false;
        if (ark is not null && slots.Find(other => other.ArkID == ark.id) is { } former) former.ArkData = slot.ArkData;
        slot.ArkData = ark;
        return true;
    }

    /// <summary>
    /// Puts a unit where a quest wants it, for good. Into an emptied first place the next one moves up.
    /// </summary>
    public static void Force(this List<DeckSlot> slots, int place, UIUnitData unit)
    {
        var slot = slots[place];
        if (slots.Find(other => other.UnitID == unit.id) is { } from && from != slot)
        {
            from.UnitData = slot.UnitData;
            (from.ArkData, slot.ArkData) = (slot.ArkData, from.ArkData);
        }
        slot.UnitData = unit;
        slot.IsForceJoin = true;
        if (!slots[0].IsEmptyUnit) return;
        var next = slots.Find(static other => !other.IsEmptyUnit && !other.IsForceJoin) ?? slot;
        slots[0].UnitData = next.UnitData;
        slots[0].ArkData = next.ArkData;
        slots[0].IsForceJoin = next.IsForceJoin;
        next.UnitData = null;
        next.ArkData = null;
        next.IsForceJoin = false;
    }
}
