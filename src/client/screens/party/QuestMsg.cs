/*
 * Names the text ids that the party and quest pages look up, so that a page such as
 * QuestDeparturePage can pass QuestMsg.Departure to Wording.Of for its title.
 */
namespace Tessary.UI;

/// <summary>Interface texts of decks, of the way to a quest and of its result.</summary>
static class QuestMsg
{
    public const int Quests = 39100001;
    public const int Support = 39100010, PlayerRank = 39100011, Level = 39100012;
    public const int Departure = 39100020, FirstClear = 39100036;
    public const int Price = 39110010, SoldOut = 39110011, BuyQuestion = 39110012, Shop = 39110004;
    public const int Decks = 39110100, Leader = 39110101, SupportPlace = 39110102, Helper = 39110103;
    public const int Guest = 39110104, Forced = 39110105, Nobody = 39110106, Beasts = 39110107;
    public const int AttackDeck = 39110108, DefenceDeck = 39110109, DeckName = 39110110;
    /// <summary>
    /// LacksOutfit is looked up together with the name of the missing outfit, which Wording.Of
    /// receives as a second argument.
    /// </summary>
    public const int LacksOutfit = 39110112, SwapArks = 39110118, SwapQuestion = 39110119, TakeQuestion = 39110120;
    public const int GainedExp = 39110200, Outfit = 39110201, Learned = 39110202, Mission = 39110203;
    public const int StoryClear = 39110206;
    public const int LimitOpened = 30900904;
}
