/*
 * Buys, exchanges and cancels in the shop and compares the player's diamonds and crystals before
 * and after. The game runs on a ShiftedClock, so a test can let stock renew or an event end
 * without waiting. OpenShop leads from sign-up to the shop, and OpenEventGoods goes on from there
 * to an event's exchange page. Prices are checked as differences from a balance read at the start,
 * so the order of the purchases within a test counts.
 */
using Tessary.Common;
using Tessary.UI.Diamond;
using Tessary.UI.Home;
using Tessary.UI.Shop;
using Vantrel.Platform;

namespace Vantrel.Tests;

public class ShopTests : PlayedGame
{
    /// <summary>
    /// Runs at the real pace, moved ahead by Shift. With Shift at zero it tells the real time.
    /// </summary>
    sealed class ShiftedClock : TimeProvider
    {
        public TimeSpan Shift;

        public override DateTimeOffset GetUtcNow() => base.GetUtcNow() + Shift;
    }

    const string GrantDiamonds = "2";

    readonly ShiftedClock clock;

    public ShopTests() : this(new ShiftedClock()) { }

    /// <summary>
    /// Lets one and the same clock reach both the base class, which hands it to the game, and the
    /// field through which the tests move it.
    /// </summary>
    ShopTests(ShiftedClock clock) : base(clock) => this.clock = clock;

    static int Diamonds => Store.UserDia.TotalDia;

    static int RedCrystals => UIShopExchangePage.MakeShopParam(ExchangeShopCategory.RedCrystal).catalystData.amount;

    /// <summary>
    /// Looked up anew at each call, so it shows the present stock. Single throws unless exactly one
    /// product has this id.
    /// </summary>
    static UIShopCampaignData DailyTicket =>
        ShopExchangeDataHolder.GetCampignDataArray()[0].datas!.Single(static product => product.id == 4);

    [Fact]
    public void OnlyTheBuyButtonBuysAndASoldOutStockComesBack()
    {
        OpenShop();
        var before = Diamonds;
        Tap("products/right");
        See("d/item/buy");
        TapDailyTicket();
        Until(() => play.CanTap("購入する"));
        // Leaves the dialog without buying. The balance is compared only after it has been opened
        // a second time, so neither opening nor leaving may cost anything.
        SceneObject.FindComponent<UIShopProductDetailDialog>()!.ExitModal();
        TapDailyTicket();
        Assert.Equal(before, Diamonds);
        Tap("購入する");
        Tap("OK");
        Until(() => DailyTicket.IsSoldOut);
        Assert.Equal(before - 3, Diamonds);

        // A day later the stock is due again. Setting the next cycle to 0 makes the shop ask for
        // its update now instead of at the time it had noted.
        clock.Shift = TimeSpan.FromDays(1);
        Store.OpeCycleShopUpdate.NextCycleTime = 0;
        See("ショップ更新");
        Tap("OK");
        Until(() => !DailyTicket.IsSoldOut);

        Tap("friends");
        Tap("more");
        Tap("拡張する");
        Until(() => play.CanTap("OK"));
        // Backing out of the question must not charge. The total below is the 3 diamonds for the
        // ticket and 10 for one extension, 13 in all.
        play.Press(Key.Escape);
        Tap("拡張する");
        Tap("OK");
        Until(() => Store.UserTeamInfo.FriendCntAdd == 10);
        Assert.Equal(before - 13, Diamonds);
    }

    [Fact]
    public void TheExchangeTakesCrystalsAndTheCrystalPageTakesNothing()
    {
        OpenShop();
        // Arks that are pure come as red crystals.
        while (RedCrystals < 60)
        {
            Ask(new DebugToolRequest(GrantDiamonds));
            Ask(new GachaExeRequest(2, 1, ""));
        }
        var held = RedCrystals;
        Tap("exchange");
        play.Step(40);
        var row = UIShopExchangePage.Instance!.Owner.GetAllBelow<UIShopExchangeItem>()
            .Single(static row => row.UserData is UIShopExchangePage.ProductItemParam { data.price: 30 });
        play.Tap(row.Owner.FindBelow("buy")!);
        // Raises the amount from one to two, so the exchange costs 2 × 30 = 60 crystals.
        Tap("more");
        Tap("交換する");
        See("赤い結晶60個と交換しました");
        Tap("OK");
        Assert.Equal(held - 60, RedCrystals);
        play.Step(60);
        play.Press(Key.Escape);

        var before = Diamonds;
        Tap("diamonds");
        // Without a store set, the price button has to answer that nothing is sold, and the
        // balance stays.
        Tap("¥120");
        See("販売していません");
        Tap("OK");
        Assert.Equal(before, Diamonds);
    }

    [Fact]
    public void AShieldCostsWhatItsQuestionTellsAndIsLockedAfterwards()
    {
        OpenShop();
        var before = Diamonds;
        OpenShields();
        Tap("長い雨やどり");
        Tap("キャンセル");
        Tap("長い雨やどり");
        // The question shows the balance that would be left, so a price of 10 appears as before -
        // 10 while nothing has been charged yet.
        See($"{before - 10}");
        Assert.Equal(before, Diamonds);
        Tap("購入する");
        Until(() => !play.Sees("シールドの残り時間"));
        Assert.Equal(before - 10, Diamonds);

        OpenShields();
        // Some moments have passed since the purchase, so both times have already dropped below
        // the full day: the shield's own and that of the lock.
        See("2日23時間");
        See("あと6日23時間");

        // The shop keeps their entry locked.
        void OpenShields()
        {
            Until(() => play.CanTap("exchange"));
            play.Step(90);
            UIShopPage.Instance!.Owner.FindBelow("content/sheet/shields")!.Get<UIHomeIconMenu>()!.SetSelectable(true);
            Tap("shields");
        }
    }

    [Fact]
    public void FromTheGoodsOfAnEventTheWayBackLeadsOverItsBanner()
    {
        OpenEventGoods();
        // The first Escape leads from the goods to the list of events, the second out of the
        // exchange. The steps between let the list settle, so that the second key is not lost.
        play.Press(Key.Escape);
        Until(() => !play.Sees("goods/banner") && play.Sees("events/list"));
        play.Step(30);
        play.Press(Key.Escape);
        Until(() => play.CanTap("diamonds"));
    }

    [Fact]
    public void WhatAnEventSellsGoesWhenItsShopCloses()
    {
        OpenEventGoods();
        See("在庫 20/20（21日ごと）");
        var (product, _) = (UIShopExchangePage.ProductItemParam)FirstRow().UserData!;
        // Gives the player exactly the price of one item, so that the exchange can be asked for
        // and its question is open when the event ends.
        Store.UserItem.ItemImportantInfoList[product.catalystItemId] =
            new() { ItemImportantID = product.catalystItemId, Possession = product.price };
        Store.OnEdited();
        play.Step(5);
        play.Tap(FirstRow().Owner.FindBelow("buy")!);
        See("交換する");
        // Moves the clock one minute past the end of the sale. The server's time is adjusted too,
        // as the game's remaining times must agree with it. The question, the goods and their
        // banner must then all give way to the list.
        clock.Shift = UIConst.RemainingTime(product.endDate) + TimeSpan.FromMinutes(1);
        ConnectHost.Current.AdjustServerTime(clock.GetUtcNow().ToUnixTimeSeconds());
        Store.OnEdited();
        Until(() => play.Sees("events/list") && !play.Sees("goods/banner") && !play.Sees("交換する"));

        // Takes the row with the greatest height, since the order in which the rows are found need
        // not be the order on the screen.
        static UIShopExchangeItem FirstRow() => UIShopExchangePage.Instance!.Owner.GetAllBelow<UIShopExchangeItem>()
            .MaxBy(static row => row.Transform.Position.Y)!;
    }

    [Fact]
    public void AStoreAsksForTheAgeAndOnlyACompletedPurchaseIsReported()
    {
        OpenShop();
        play.Step(60);
        try
        {
            // The answer is left open here, as this part is about the question for the age.
            // Closing it without a choice must bring it up again at the next visit.
            UIDiamondPage.Store = static _ => new();
            Tap("diamonds");
            Tap("close");
            Tap("diamonds");
            Tap("20歳以上");
            Until(() => UIDiamondPage.Instance!.PurchaseAgeLimitId == 3);
            // The tuple is evaluated from left to right, and the log keeps its lines. The failed
            // purchase therefore has to count 0 before the completed one brings the total to 1.
            Assert.Equal((0, 1), (Reports(isBought: false), Reports(isBought: true)));
        }
        finally
        {
            // The field is static and would otherwise carry this store into tests that run later
            // in the same process.
            UIDiamondPage.Store = null;
        }

        // The answer is given before the tap, so the purchase can end within the five steps. It
        // returns the whole log's count of matching lines, not just those of this purchase.
        int Reports(bool isBought)
        {
            var answer = new Answer<bool>();
            answer.Give(isBought);
            UIDiamondPage.Store = _ => answer;
            Tap("¥120");
            play.Step(5);
            return File.ReadLines(Path.Combine(Folders.Persistent, "analytics.log"))
                .Count(static line => line.Contains("attribution")
                    && line.EndsWith(" 120 JPY", StringComparison.Ordinal));
        }
    }

    void OpenEventGoods()
    {
        OpenShop();
        Tap("exchange");
        play.Step(40);
        Tap("tabs/events");
        play.Step(60);
        // Chooses an event that has not ended, as the list may hold ended ones too.
        var banner = UIShopExchangePage.Instance!.Owner.GetAllBelow<UIShopExchangeEventItem>()
            .First(static row => row.UserData is UIShopScheduleData { isEndEvent: false });
        play.Tap(banner.Owner.FindBelow("button")!);
        See("goods/banner");
        play.Step(30);
    }

    /// <summary>
    /// Aims at the buy button of the panel that holds this product, since other panels have a
    /// button of the same name.
    /// </summary>
    void TapDailyTicket()
    {
        play.Step(60);
        play.Tap(UIShopPage.Instance!.Owner.GetAllBelow<UIShopProductItem>()
            .Single(static panel => panel.GetData() is UIShopCampaignData { id: 4 }).Owner.FindBelow("buy")!);
    }

    void OpenShop()
    {
        SignUp();
        CloseLoginBonus();
        Tap("footer_bt_06_off");
        Tap("shop");
    }
}
