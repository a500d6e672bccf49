/*
 * Holds the numbers by which the shop screens look up their texts through Wording.Of, and two
 * helpers built on them. Some numbers start a run whose neighbours are reached by adding 1 or 2,
 * so such a number can't be changed apart from the rest of its run. CrystalPrice compares a price
 * with the player's total crystals, and a total equal to the price counts as enough.
 */
namespace Tessary.UI.Shop;

/// <summary>Interface texts of the shops.</summary>
static class ShopMsg
{
    public const int Shop = 30701000, FriendSlots = 30701001, FriendSlotsFull = 30701002, Shields = 30701003;
    public const int Stock = 30701005, NoLimit = 30704008, Over = 30701030, Always = 30701031;
    /// <summary>
    /// Each starts a run of three: UIShopProductItem.GetLimitTimeText adds 1 for hours and 2 for
    /// minutes. DaysToEnd thus leads to 30701007 for hours and 30701008 for minutes.
    /// </summary>
    public const int DaysToEnd = 30701006, DaysToReset = 30701027;
    public const int PaidCrystals = 30701012, FreeCrystals = 30700206, Held = 30701016, HeldPaid = 30701017;
    /// <summary>
    /// Both take the same single number, so callers can swap one for the other by a test on the
    /// balance.
    /// </summary>
    public const int Price = 30703013, PriceTooHigh = 30703014;

    // The titles of message boxes; each one's text has the next number.
    public const int Bought = 30701019, TooFewCrystals = 30701021, SoldOut = 30701023;
    public const int StockRenewed = 30704022, ExchangeSoldOut = 30704024, TooFewOfCategory = 30704028;
    public const int NothingSold = 30700230;

    public const int Exchange = 30704000, HeldOfCategory = 30704001, DatePattern = 30704004;
    public const int StockOnce = 30704005, StockWeekly = 30704006, StockEvery = 30704007, Quantity = 30704009;
    public const int ArenaPointCost = 30704016, FriendPointCost = 30704017, ItemCost = 30704018;
    public const int Exchanged = 30704036, SpentOfCategory = 30704037;

    public const int NoShield = 30703002, Period = 30703005, WaitPeriod = 30703009;
    public const int ShieldQuestionTitle = 30703015, ShieldQuestion = 30703016, ShieldCrystals = 30703017;
    public const int BuyShield = 30703018, ShieldAmount = 30703019;

    public const int SlotOffer = 30702001, SlotQuestionTitle = 30702008, SlotQuestion = 30702009;
    public const int Slots = 30702010, SlotCrystals = 30702011, AllSlotsTitle = 30702012, AllSlots = 30702013;
    public const int SlotAmount = 30702014, SlotAmountAfter = 30702015;

    public const int Diamonds = 30700202, Money = 30700203, PackCrystals = 30700223, SCTL = 30700208, FSL = 30700209;
    public const int AgeTitle = 30700210, AgeUpTo = 30700212, AgeBetween = 30700213, AgeFrom = 30700214;
    public const int MonthLimit = 30700215, NoMonthLimit = 30700216, AgeConfirmTitle = 30700217, AgeConfirm = 30700219;

    /// <summary>
    /// Pass only a title whose next number is its text: SoldOut, 30701023, brings the text
    /// 30701024. Coroutines yield on the returned operation.
    /// </summary>
    public static Operation Tell(int title) =>
        MessageBox.Told(Wording.Of(title), Wording.Of(title + 1));

    /// <summary>In red where the player can't pay it.</summary>
    public static string CrystalPrice(int price) =>
        Wording.Of(DataManager.Instance.UserDia.TotalDia < price ? PriceTooHigh : Price, price);
}
