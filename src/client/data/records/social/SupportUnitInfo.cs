namespace Tessary.Data;

/// <summary>Who supports a quest, and at which place of the party.</summary>
public struct SupportUnitInfo
{
    public int Index;
    public FreindLeadUnitInfo LeadUnitInfo;
    public bool IsNpc;
}
