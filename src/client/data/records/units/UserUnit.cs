namespace Tessary.Data;

/// <summary>The player's units, decks and learned skills.</summary>
public class UserUnit
{
    public List<DeckInfo> DeckInfoList = [];
    public Dictionary<int, UnitLearningSkillInfo> UnitLearningSkillInfoList = [];
    public List<UnitPassiveSkillInfo> UnitPassiveSkillInfoList = [];
    public List<UnitSkillInfo> UnitSkillInfoList = [];
    public PublicUserUnit PublicInfo = new();

    /// <summary>The deck of that number and type, or one numbered −1.</summary>
    public DeckInfo GetDeckInfo(int no, UIDeckData.DeckType deckType)
    {
        foreach (var deck in DeckInfoList)
            if (deck.DeckType == (int)deckType && deck.DeckNo == no) return deck;
        return new() { DeckNo = -1 };
    }

    public bool IsLearningSkill(int unitId, int skillId) => false;
}

public struct UnitPassiveSkillInfo
{
    public int UnitID;
    public int PassiveSkillID;
    public int Ap;
}

public struct UnitSkillInfo
{
    public int UnitID;
    public int SkillID;
    public int Lv;
    public int Ap;
}

public record struct DeckInfo
{
    public int DeckType;
    public int DeckNo;
    public string Name;
    /// <summary>Entries of slot and unit id, as in "0:12-1:15".</summary>
    public string UnitInfo;
    /// <summary>Entries of slot and ark id.</summary>
    public string ArkInfo;
    public int BeastID;

    public DeckInfo(int deckType, int deckNo, string name, string unitInfo, string arkInfo, int beastId)
    {
        DeckType = deckType;
        DeckNo = deckNo;
        Name = name;
        UnitInfo = unitInfo;
        ArkInfo = arkInfo;
        BeastID = beastId;
    }
}
