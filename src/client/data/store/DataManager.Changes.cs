namespace Tessary.Data;

/// <summary>
/// What the player changes here first. It is written into the store, and reaches the server with the next request.
/// </summary>
public sealed partial class DataManager
{
    static int version;

    /// <summary>Rises with each reply and each edit: what was read at another one is out of date.</summary>
    public int Version => version;

    /// <summary>The outfit that each unit wears.</summary>
    public Draft<int, int> Outfits { get; private set; }

    /// <summary>What each outfit has equipped.</summary>
    public Draft<int, string> Equipment { get; private set; }
    public Draft<int, EquippedSkills> Skills { get; private set; }

    public Draft<(int Type, int No), DeckInfo> Decks { get; private set; }

    /// <summary>The one <see cref="UserActualInfo"/>.</summary>
    public Draft<int, UserActualInfo> Choice { get; private set; }

    Dictionary<int, UnitInfo> Units => UserUnit.PublicInfo.UnitInfoList;

    Dictionary<int, UnitDressEquipInfo> Worn => UserUnit.PublicInfo.UnitDressEquipInfoList;

    /// <summary>To be called by whoever has written into the store. Replies do it themselves.</summary>
    public void OnEdited() => version++;

    public void ChangeUnitDress(int unitId, int dressId)
    {
        if (Units.TryGetValue(unitId, out var unit)) Units[unitId] = unit with { UnitDressID = dressId };
        OnEdited();
    }

    public void SaveDressInfo(UnitDressInfo dressInfo)
    {
        Worn[dressInfo.UnitDressID] = dressInfo.equipInfo;
        OnEdited();
    }

    /// <summary>Whether the server lacks something of the decks, or of which one is chosen.</summary>
    public bool CheckDeckChanged() => Decks.Changes.Count + Choice.Changes.Count > 0;

    void InitializeChanges()
    {
        Outfits = new(() => Units.Select(static unit => (unit.Key, unit.Value.UnitDressID)), ChangeUnitDress);
        Equipment = new(() => Worn.Select(static worn => (worn.Key, worn.Value.EquipInfo)),
            (dress, items) => Worn[dress] = Worn[dress] with { EquipInfo = items });
        Skills = new(() => Worn.Select(static worn => (worn.Key, new EquippedSkills(worn.Value))),
            (dress, skills) => Worn[dress] = skills.PutOn(Worn[dress]));
        Decks = new(() => UserUnit.DeckInfoList.Select(static deck => ((deck.DeckType, deck.DeckNo), deck)),
            (_, deck) => UserUnit.DeckInfoList[UserUnit.DeckInfoList.FindIndex(
                own => (own.DeckType, own.DeckNo) == (deck.DeckType, deck.DeckNo))] = deck);
        Choice = new(() => [(0, UserActualInfo)], (_, choice) => UserActualInfo = choice);
    }
}
