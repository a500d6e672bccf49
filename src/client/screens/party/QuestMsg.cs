namespace Tessary.UI;

/// <summary>Interface texts of the way to a quest and of its result.</summary>
static class QuestMsg
{
    public const int Quests = 39100001, BestTime = 39100002;
    public const int Support = 39100010, PlayerRank = 39100011, Level = 39100012;
    public const int Departure = 39100020, SoulCost = 39100021;
}
