namespace Tessary.Data;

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

    public DeckInfo(int deckType, int deckNo, string name, string unitInfo, string arkInfo, int beastId) =>
        (DeckType, DeckNo, Name, UnitInfo, ArkInfo, BeastID) = (deckType, deckNo, name, unitInfo, arkInfo, beastId);
}
