/*
 * Holds the numbers of interface texts, which the skill screens turn into words through Wording.Of
 * or give to sort factors and filters as labels. A text with arguments gets them from the caller,
 * so its number and the arguments at the call have to be changed together.
 */
namespace Tessary.UI.Unit;

/// <summary>Interface texts of the skill screens and the ability board.</summary>
static class SkillMsg
{
    public const int Decide = 40000003, Held = 30000001;
    public const int SkillCost = 30900508, CostOverTitle = 30900509, CostOverQuestion = 30900510;
    public const int NoMagics = 30900511, NoPassives = 30900512, ResetTitle = 30900513, ResetQuestion = 30900515;
    public const int CostWithin = 30900805, CostBeyond = 30900827, NoMagicSet = 30900819, NoPassiveSet = 30900820;
    public const int RaiseTitle = 30900010, RaiseExplain = 30900011, RaiseHeading = 30900013;
    public const int PassiveLearned = 30200501, MagicLearned = 30200502;
    /// <summary>
    /// Points takes two arguments, the points gained and the points needed, in that order.
    /// </summary>
    public const int PassiveMastered = 30200504, MagicMastered = 30200505, Points = 30200118;
    /// <summary>
    /// FilterButton is repeated for every button of the skill filters; they don't have a number
    /// each.
    /// </summary>
    public const int ById = 50000301, ByCost = 50000302, ByMp = 50000303, FilterButton = 51000306;
    public const int LearningByProgress = 30900821, LearningByCost = 30900822, LearningByMp = 30900823;

    public const int CostLimit = 30900471, StoryTitle = 30900480, StoryInstruction = 30900481;
    public const int OutOfOrder = 30900704, NeedsLimitBreak = 30900705, StoryNeedsSwitch = 30900706;
    public const int NeedsSwitch = 30900707, TooFew = 30700130;
    /// <summary>HP's and fire's; the others follow.</summary>
    public const int FirstStatus = 10000000, FirstElement = 10001101;
    public const int UnitStories = 39190040, Stories = 39190041, SkillHelp = 39190071, BoardHelp = 39190072;
}
