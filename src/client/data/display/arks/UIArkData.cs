namespace Tessary.UI.Data;

/// <summary>
/// An ark as screens show it: one of the player's by its master id, a non-player character's or a support's by the
/// owner's.
/// </summary>
public class UIArkData : UIData
{
    const int SlotsOfDeck = 4, BitsOfWord = 32;

    public int arkMstId;
    public int lv;
    /// <summary>Only for arks of others, which show no higher one.</summary>
    public int maxLv;
    public bool isMaxLv;
    /// <summary>1 for an ark that the player has, otherwise 0.</summary>
    public int possession;
    public Rare rare;
    public int purity;
    public long createDate;
    /// <summary>The player hasn't looked at it yet.</summary>
    public bool isNew;
    public int maxPurity;
    public bool isNpc;
    public bool isSupport;
    public int serialNum;
    /// <summary>The archive of its icon.</summary>
    public int iconBundleId;
    /// <summary>What it gives at its level.</summary>
    public StatusParam param;
    /// <summary>What it teaches.</summary>
    public ArkSkillData[]? skills;
    /// <summary>What a quest costs with it, and in the next one how much.</summary>
    public SoulType soulType;
    public int soulCost;
    /// <summary>One bit for each slot of each deck that it stands in.</summary>
    public uint[] ownerPartyUnits = new uint[3];
    /// <summary>What the player gets when it is pure.</summary>
    public PurityGetItem purityGetItem;

    /// <summary>The magic that it teaches next.</summary>
    /// <returns>Id 0 when none is left.</returns>
    public ArkSkillData NextLesson(Func<int, bool> isMastered) => (skills ?? []).FirstOrDefault(skill =>
        !skill.IsTypePassive && lv >= skill.openLv && purity >= skill.openPurity && !isMastered(skill.skillId));

    /// <param name="exclusive">It leaves the deck's other slots.</param>
    public void SetOwnerUnit(int deckType, int deckNo, int slotNo, bool exclusive)
    {
        for (var slot = 0; exclusive && slot < SlotsOfDeck; slot++)
            ClearOwnerUnit(deckType, deckNo, slot);
        if (HasBit(deckType, deckNo, slotNo, out var bit)) ownerPartyUnits[bit / BitsOfWord] |= 1u << bit;
    }

    public void ClearOwnerUnit(int deckType, int deckNo, int slotNo)
    {
        if (HasBit(deckType, deckNo, slotNo, out var bit)) ownerPartyUnits[bit / BitsOfWord] &= ~(1u << bit);
    }

    /// <summary>Whether it stands in another slot of the same deck.</summary>
    public bool CheckOtherEquipped(int deckType, int deckNo, int slotNo)
    {
        for (var slot = 0; slot < SlotsOfDeck; slot++)
        {
            if (slot != slotNo && HasBit(deckType, deckNo, slot, out var bit)
                && (ownerPartyUnits[bit / BitsOfWord] & (1u << bit)) != 0)
                return true;
        }
        return false;
    }

    /// <summary>The player has looked at it.</summary>
    public void ClearNewData()
    {
        if (!isNew) return;
        isNew = false;
        var arks = DataManager.Instance.UserItem.ArkInfoList;
        if (arks.TryGetValue(id, out var info)) SeenBelongings.See(CmnItemType.CmnItemTypeArk, id, info.NewRecord);
    }

    /// <summary>Decks beyond the last bit aren't noted.</summary>
    bool HasBit(int deckType, int deckNo, int slotNo, out int bit)
    {
        bit = ((deckType - 1) * UIDeckData.GetMaxDeckNum() + deckNo) * UIDeckData.GetMaxUnitNum() + slotNo;
        return bit >= 0 && bit < ownerPartyUnits.Length * BitsOfWord;
    }
}
