namespace Tessary.UI.Data;

public enum CampaignType
{
    Campaign = 0,
    /// <summary>Sells packs of the premium currency for money.</summary>
    CampaignSp = 1,
}
