/*
 * Turns the player's stored decks into records whose slots point to the shared unit and ark
 * records. GetData builds a deck on first use and then returns the same object, so edits by
 * screens last until InitAllData clears all decks and reads them again.
 */
namespace Tessary.UI.Data;

public class DeckDataHolder : DataHolder<UIDeckData>
{
    static List<DeckInfo> Stored => DataManager.Instance.UserUnit.DeckInfoList;

    /// <summary>Stays as the screens left it until <see cref="InitAllData"/>.</summary>
    public static UIDeckData? GetData(int deckType, int deckNo)
    {
        // Type 2 with number 3 gives 2 * 256 + 3 = 515. Type 0 with number 0 gives 0, which means
        // no deck.
        var id = UIDeckData.MakeID(deckType, deckNo);
        if (id == 0) return null;
        if (!datas.TryGetValue(id, out var deck))
        {
            deck = datas[id] = new() { id = id, deckType = (UIDeckData.DeckType)deckType, deckNo = deckNo };
            UpdateData(deck);
        }
        return deck;
    }

    public static UIDeckData? GetData(UIDeckData.DeckType deckType, int deckNo) => GetData((int)deckType, deckNo);

    /// <summary>Fills the slots as the stored deck has them.</summary>
    public static void UpdateData(UIDeckData inData)
    {
        // If no stored deck matches, nothing is written and the slots of a new record stay null.
        foreach (var stored in Stored)
        {
            if (UIDeckData.MakeID(stored.DeckType, stored.DeckNo) != inData.id) continue;
            inData.name = stored.Name;
            inData.beastId = stored.BeastID;
            inData.slots = [];
            var units = DeckSlots.Read(stored.UnitInfo);
            var arks = DeckSlots.Read(stored.ArkInfo);
            for (var slot = 0; slot < UIDeckData.GetMaxUnitNum(); slot++)
            {
                var unitId = units.At(slot);
                // Id 0 marks an empty place. It is tested here for units, whereas
                // ArkDataHolder.GetData does that itself for arks.
                var unit = unitId == 0 ? null : UnitDataHolder.GetUnit(unitId);
                inData.slots.Add(new(slot, unit, ArkDataHolder.GetData(arks.At(slot))));
            }
        }
    }

    public static void InitAllData()
    {
        Clear();
        foreach (var stored in Stored)
            GetData(stored.DeckType, stored.DeckNo);
    }
}
