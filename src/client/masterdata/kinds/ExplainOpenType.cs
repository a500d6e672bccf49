namespace Tessary.Constants.Game;

/// <summary>What opens an episode of the collection.</summary>
public enum ExplainOpenType
{
    /// <summary>It is open from the start.</summary>
    ExplainOpenTypeNone = 0,
    ExplainOpenTypeUnitStory = 1,
    ExplainOpenTypeUnitLv = 2,
    ExplainOpenTypeArkLv = 3,
}
