namespace Tessary.Data;

/// <summary>The decks in use, the battle background, and the unit and ark that others see.</summary>
public record struct UserActualInfo
{
    public int DeckNo;
    public int DeckNoArenaDef;
    public int DeckNoTeamDef;
    public int BattleBgID;
    public int LeadUnitID;
    public int LeadArkID;
}
