/*
 * Names the text numbers that the arena's pages hand to Wording.Of, to page titles and to message
 * boxes. Some of these texts are formats, so their arguments must stay in step with the callers.
 */
namespace Tessary.UI.Arena;

/// <summary>Interface texts of the arena.</summary>
static class ArenaMsg
{
    /// <summary>
    /// WinsToBonus takes the number of wins still missing, and BonusLimit the time at which the day
    /// ends.
    /// </summary>
    public const int BonusWaits = 30310002, BonusTaken = 30310003, WinsToBonus = 30310036, BonusLimit = 30310037;
    /// <summary>
    /// DailyPoints takes two arguments: the day's points, then their limit.
    /// </summary>
    public const int DailyPoints = 30310011, Rules = 30310025, NoShield = 30703002;
    public const int BonusTitle = 30310042, BonusText = 30310043, RewardsTitle = 30310046, RewardsText = 30310047;
    public const int BagsFullTitle = 30310048, BagsFull = 30310049;
    public const int FewSoulsTitle = 30310044, FewSouls = 30310045, FewZel = 30700126, Close = 30200303;
    public const int CancelTitle = 30310040, CancelQuestion = 30310033;
    public const int Win = 30310028, Lose = 30310029, InvalidLogTitle = 30310034, InvalidLog = 30310035;
    public const int Seconds = 60036006, CloseButton = 40000004;
    public const int Matching = 39241001, Decks = 39241002, Ranking = 39241003, Record = 39241004, Log = 39241005;
    public const int Unranked = 39241006, Place = 39241007;
    public const int RankingHelp = 39241041, Rank = 30400003;
}
