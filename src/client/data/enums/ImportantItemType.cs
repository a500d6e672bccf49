namespace Tessary.Constants.Game;

public enum ImportantItemType
{
    ImportantNomal = 1,
    ImportantScorecase = 2,
    /// <summary>Music for the case.</summary>
    ImportantScore = 3,
}
