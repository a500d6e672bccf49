namespace Tessary.UI.Data;

/// <summary>A deck as screens show and edit it.</summary>
public class UIDeckData : UIData
{
    public enum DeckType
    {
        Quest = 1,
        ArenaAttack = 2,
        ArenaDefence = 3,
    }

    static int maxUnitNum;

    public DeckType deckType;
    /// <summary>Its number among the decks of its type.</summary>
    public int deckNo;
    /// <summary>The summon beast; 0 for none.</summary>
    public int beastId;
    /// <summary>Null for a deck that the server doesn't know.</summary>
    public List<DeckSlot>? slots;

    static UIDeckData() => DataHolders.Cleared += static () => maxUnitNum = 0;

    public int NumSlots => slots?.Count ?? 0;

    /// <summary>Units in a deck.</summary>
    public static int GetMaxUnitNum()
    {
        if (maxUnitNum == 0) maxUnitNum = MasterUtil.GetDefineNumber(DefineMstConst.DEFINE_UNIT_DECK_MAX_UNIT_CNT) ?? 0;
        return maxUnitNum;
    }

    /// <summary>Decks of each type.</summary>
    public static int GetMaxDeckNum()
    {
        var stored = 0;
        foreach (var deck in DataManager.Instance.UserUnit.DeckInfoList)
            if (deck.DeckType == (int)DeckType.Quest) stored++;
        return Math.Max(FunctionManager.GetDeckCount(), stored);
    }

    public static int MakeID(int deckType, int deckNo) => deckType << 8 | (deckNo & 0xFF);

    public int GetUnitCount() => Count(static slot => !slot.IsEmptyUnit);

    public int GetEmptyUnitCount() => GetMaxUnitNum() - GetUnitCount();

    /// <param name="isSupport">Counts those of supports and non-player characters, too.</param>
    public int GetArkCount(bool isSupport) =>
        isSupport ? Count(static slot => !slot.IsEmptyArk) : Count(static slot => !slot.IsEmptyArk && slot.IsOwn);

    public int GetEmptyArkCount() => GetMaxUnitNum() - GetArkCount(true);

    /// <summary>The souls that a quest costs with the player's own arks.</summary>
    public void CalcSoulCost(out int resultBluesoulCost, out int resultRedsoulCost)
    {
        resultBluesoulCost = resultRedsoulCost = 0;
        foreach (var slot in slots ?? [])
        {
            if (slot.UnitData is null || !slot.IsOwn || slot.ArkData is not { } ark) continue;
            if (ark.soulType == SoulType.SoulTypeBlue) resultBluesoulCost += ark.soulCost;
            else resultRedsoulCost += ark.soulCost;
        }
    }

    /// <summary>The highest level of the player's own units.</summary>
    public int GetPartyMaxLevel()
    {
        var highest = 0;
        foreach (var slot in slots ?? [])
            if (slot.UnitData is { } unit && slot.IsOwn) highest = Math.Max(highest, unit.GetNowDressInfo().Lv);
        return highest;
    }

    /// <summary>Writes the deck as the server takes it; false for a deck without slots.</summary>
    /// <param name="excludeNPC">Puts back who stood in the places of non-player characters.</param>
    /// <param name="excludeSupport">The same for supports.</param>
    public static bool ConvertToDeckInfo(
        ref DeckInfo deckInfo, UIDeckData deckData, bool excludeNPC, bool excludeSupport)
    {
        if (deckData.slots is null) return false;
        var units = new List<string>();
        var arks = new List<string>();
        foreach (var (place, slot) in deckData.slots.Index())
        {
            var isExcluded = (excludeNPC && slot.IsNPC) || (excludeSupport && slot.IsSupport);
            units.Add($"{place}:{(isExcluded ? slot.OriginUnitData?.id ?? 0 : slot.UnitID)}");
            arks.Add($"{place}:{(isExcluded ? slot.OriginArkData?.id ?? 0 : slot.ArkID)}");
        }
        deckInfo = new((int)deckData.deckType, deckData.deckNo, deckData.name, string.Join(UtilityConst.Hyphen, units),
            string.Join(UtilityConst.Hyphen, arks), deckData.beastId);
        return true;
    }

    /// <summary>
    /// The texts of a stored deck with a unit and its ark in a place; as they are if it has the unit.
    /// </summary>
    public static (string UnitInfos, string ArkInfos) CreateTutorialFinishDeckData(
        string orgUnitInfos, string orgArkInfos, int deckIndex, int unitId, int arkId) =>
        DeckSlots.Read(orgUnitInfos).Exists(slot => slot.Id == unitId)
            ? (orgUnitInfos, orgArkInfos)
            : (DeckSlots.With(orgUnitInfos, deckIndex, unitId), DeckSlots.With(orgArkInfos, deckIndex, arkId));

    public string DebugString() =>
        $"Deck type={deckType} no={deckNo} summon={beastId} slots={NumSlots} \n"
        + string.Concat((slots ?? []).Select(static slot => "  " + slot.DebugString())) + "\n";

    int Count(Func<DeckSlot, bool> condition) => slots?.Count(condition) ?? 0;
}
