/*
 * Plays the draw page and the reveal of prizes, and checks prices, tickets, the ring of cards and
 * the pages shown. Some tests tap their way through real draws; others send requests directly, or
 * put a made-up result into Store.GachaLotResult and push the gacha scene to reveal it. That
 * result must be in the store before the push. Helpers wait for the ring to rest or for the result
 * page, since a tap during a movement or a fade proves nothing.
 */
using Tessary.Scene;
using Tessary.UI.Gacha;
using Tessary.UI.Shop;

namespace Vantrel.Tests;

public class DrawTests : PlayedGame
{
    /// <summary>
    /// Paths rather than captions: the same button prefab hangs under both roots, so only the root
    /// tells a single draw from a draw of ten.
    /// </summary>
    const string One = "left/GachaDecideButtonL(Clone)/bt_gacha", Ten = "right/GachaDecideButtonL(Clone)/bt_gacha";
    const string Daily = "first/GachaDecideButtonS(Clone)/bt_gacha", Ok = "okBtnRoot/btn";
    const string GrantPaidDiamonds = "1", GrantArks = "20", PurifyArks = "56";
    /// <summary>
    /// Detail ids as the server knows them, used for requests and for finding rows in the local
    /// price table.
    /// </summary>
    const int OneForDiamonds = 1, TenForDiamonds = 2, FreeDraw = 5;

    /// <summary>
    /// Looked up at each use, because the home scene may have built another ring after a reveal.
    /// </summary>
    static UIGachaCarousel Ring => SceneObject.FindComponent<UIGachaCarousel>()!;

    static int Diamonds => Store.UserDia.TotalDia;

    [Fact]
    public void DrawsCostWhatTheyTellAndNothingWhenTheyAreCalledOff()
    {
        OpenDraws();
        var before = Diamonds;
        Tap(Ten);
        Tap("いいえ");
        Tap(One);
        Tap("はい");
        Tap("skip");
        SitOutTheReveal("again");
        // One draw costs 5. A balance of exactly 5 less also shows that the draw of ten called off
        // above took nothing.
        Assert.Equal(before - 5, Diamonds);

        Tap("again");
        Tap("はい");
        Tap("skip");
        SitOutTheReveal("again");
        Assert.Equal((before - 10, 1), (Diamonds, UIPageManager.Instance.GetPageStackCount()));
        // The back button takes nothing while it slides in.
        play.Step(60);
        play.Press(Key.Escape);

        Tap(Ten);
        Tap("キャンセル");
        Tap("next");
        AwaitRest();
        Tap(Daily);
        SitOutTheReveal(Ok);
        Tap(Ok);
        AwaitRest();
        // The daily draw is free, so the balance is that of the second draw, and the ring has
        // stayed on the card where it was made.
        Assert.Equal((before - 10, 1), (Diamonds, Ring.CurrentIndex));
        // Used up for the day, the button stays in view but can't be chosen.
        Assert.False(SceneObject.Find("first")!.GetBelow<Tessary.UI.Base.UIProxyButton>()!.IsSelectable());

        // Slow and short springs back, slow and far turns, a flick turns one card at any length; the ring goes round.
        foreach (var (way, frames, card) in ((int, int, int)[])
            [(-100, 60, 1), (-400, 90, 2), (-150, 4, 0), (150, 4, 2), (-400, 20, 0)])
        {
            // Starting at card 1: 100 in 60 frames springs back to 1, 400 in 90 turns to 2, a
            // flick of 150 goes round to 0, the flick back returns to 2, and 400 in 20 frames
            // turns only one card, to 0.
            play.Drag(new Vector2(450, 800), new Vector2(450 + way, 800), frames);
            AwaitRest();
            // Single also makes sure that the neighbours seen during the drag are switched off
            // again.
            var shown = Assert.Single(Ring.GetGachaBodyArray(), static body => body.Owner.Active);
            Assert.Equal((Ring.GetGachaBody(card), 0), (shown, shown.Owner.Rect.AnchoredPosition.X));
        }
        // A notch down goes on and a notch up goes back, from card 0: 1, 2, round to 0, and back
        // round to 2.
        foreach (var (notches, card) in ((float, int)[])[(-1, 1), (-1, 2), (-1, 0), (1, 2)])
        {
            Input.Wheel(notches);
            play.Step();
            AwaitRest();
            Assert.Equal(card, Ring.CurrentIndex);
        }
    }

    [Fact]
    public void ATicketPaysForADrawAndItsCardIsInTheMiddleAfterwards()
    {
        OpenDraws();
        // Buys the ticket by request, without the shop page.
        Ask(new CampaignShopBuy(4, 1, 1));
        Tap("previous");
        AwaitRest();
        Tap(One);
        // Closing the ticket dialog must not spend the ticket, or the second attempt would have
        // none to use.
        Tap("close");
        Tap(One);
        Tap("use");
        Tap("skip");
        SitOutTheReveal(Ok);
        Tap(Ok);
        Tap("tickets");
        See("empty");
        // Going back from card 0 led round to card 2. The ring must show that card after the
        // reveal too, and not start at 0.
        Assert.Equal(2, Ring.CurrentIndex);
    }

    [Fact]
    public void APresentationEndsInItsResultWhereverItIsSkipped()
    {
        OpenDraws();
        // The three calls end the show during a cut-in, during a film and not at all; Present
        // makes the same checks after each.
        Present(effect: 5, cutins: "3,9,1", skipWhen: static () => SceneObject.FindComponent<GachaCutin>()!.IsPlaying);
        Present(effect: 7, cutins: "", skipWhen: static () => SceneObject.FindComponent<GachaMovie>()!.IsPlaying);
        Present(effect: 8, cutins: "2", skipWhen: null);

        // As after a refusal: the prize in the store is not shown again.
        AppManager.Instance.SceneController.GetCurrentScene()!.ScenePush(SceneTypes.Gacha);
        // Pushed without parameters, the scene must close by itself. It is awaited first, as the
        // home screen before the push would already satisfy the next wait.
        Until(() => IsIn(SceneTypes.Gacha));
        Until(() => IsIn(SceneTypes.Home) && play.CanTap(One));
    }

    [Fact]
    public void EveryPresentationEndsInOneResultAtAnySkipAndWithoutItsFilm()
    {
        OpenDraws();
        // A fixed seed gives the same moments in each run, so a failure can be repeated.
        var dice = new Random(21);
        // Ends at the first id whose row has no rarity above 0, so a gap in the ids would cut the
        // test short.
        for (var effect = 1; MasterUtil.GetGachaEffectMst(effect).RARE > 0; effect++)
        {
            // Captured and counted down by the polls: 0 skips at the first poll, 3 at the fourth.
            // The range is 0 to 279.
            var frames = dice.Next(280);
            Present(effect, cutins: "1", skipWhen: () => frames-- <= 0);
        }

        // Loads a film that doesn't exist, just before the touch that starts the show. Nothing is
        // skipped, so the show must reach its result without it.
        Present(effect: 7, cutins: "", skipWhen: null, begun: static () =>
            SceneObject.FindComponent<UIMovieTexture>()!.Controller!.PrepareLoadFromAssetBundle("gacha_movie", "lost"));
    }

    [Fact]
    public void ARefusedDrawShowsNoPrizeAndLeavesTheRingAlive()
    {
        OpenDraws();
        Tap(Ten);
        Tap("はい");
        See("skip");
        // The game believes in a price that the server doesn't know.
        Reprice(TenForDiamonds, "30:9:0");
        // The first draw was paid at the old price. Only the one behind "again" meets the changed
        // price, which passes in the game and is refused by the server.
        Tap("skip");
        SitOutTheReveal("again");
        Tap("again");
        Tap("はい");
        Tap("OK");
        Until(() =>
        {
            // Tested at each poll: a skip button in the open, with no fader over it, would mean
            // that a reveal had started.
            Assert.False(play.Sees("skip") && !CommonUIManager.Instance.IsShowFader());
            return IsIn(SceneTypes.Home) && play.CanTap(One);
        });
        AwaitRest();
        play.Drag(new Vector2(450, 800), new Vector2(50, 800), 90);
        AwaitRest();
        // The paid draw of ten used up the purse and the refused one left it at 0. The drag from
        // card 0 to 1 shows that the ring still answers.
        Assert.Equal((0, 1), (Diamonds, Ring.CurrentIndex));
    }

    [Fact]
    public void APriceInPaidDiamondsCountsNoOthers()
    {
        SignUp();
        CloseLoginBonus();
        Reprice(OneForDiamonds, "30:1:5");
        Tap("footer_bt_05_off");
        Tap(One);
        // The new player's other diamonds don't count, so the whole price of 5 is missing.
        See("有償ダイヤがあと5個足りません。");
        Tap("キャンセル");
        Ask(new DebugToolRequest(GrantPaidDiamonds));
        Tap(One);
        See("有償ダイヤ");
        // The same price is now covered by the grant, and the dialog tells what would be left of
        // the paid diamonds.
        See("995");
    }

    [Fact]
    public void TheFreeDrawIsOfferedFromTheMinuteAtWhichTheServerGivesIt()
    {
        OpenDraws();
        // Uses up the free draw, so that there is a time to wait for.
        Ask(new GachaExeRequest(FreeDraw, 1, ""));
        // 20:00 in UTC is 05:00 of the next day in Japan, which is the time that Left counts in.
        var hour = new DateTime(2030, 1, 1, 20, 0, 0, DateTimeKind.Utc);
        SkipTo(hour.AddMinutes(-1));
        // The clock runs on between setting and reading, hence the two seconds of tolerance.
        Assert.Equal(TimeSpan.FromMinutes(1).TotalSeconds, Left()!.Value.TotalSeconds, tolerance: 2);
        var early = ServerCall.SendAlone(new GachaExeRequest(FreeDraw, 1, ""));
        Tap("OK");
        // Read only after the error dialog is closed, when the answer has surely come. Offer and
        // server must agree: a minute too early, the draw is refused.
        Assert.False(early.Succeeded);
        Until(() => IsIn(SceneTypes.Home) && play.CanTap("footer_bt_05_off"));

        SkipTo(hour.AddSeconds(2));
        Assert.Null(Left());
        Ask(new GachaExeRequest(FreeDraw, 1, ""));
        Assert.NotNull(Left());

        void SkipTo(DateTime time)
        {
            // Both clocks must move together: the machine's, and the server time that the game
            // derives from its host. With only one moved, the countdown and the server would
            // disagree.
            Machine.Clock.Now = time;
            ConnectHost.Current.AdjustServerTime(Machine.Clock.Now.ToUnixTimeSeconds());
        }

        // Null means that the draw is free now. Single fails if the id is missing or occurs twice.
        static TimeSpan? Left()
        {
            var detail = GachaDataHolder.GetSortedDataArray().SelectMany(static gacha => gacha.detailList!)
                .Single(static detail => detail.DetailId == FreeDraw);
            return UIGachaDecideButton.TimeLeft(detail, ConnectHost.Current.GetNowJST());
        }
    }

    [Fact]
    public void OneCardRestsInTheMiddleAfterAnyGestures()
    {
        OpenDraws();
        Until(() => play.CanTap(One));
        AwaitRest();
        var dice = new Random(21);
        // Taken before Setup replaces the cards, and then repeated to make rings of one to four.
        var gacha = Ring.GetGachaBody(0)!.GachaData;
        for (var cards = 1; cards <= 4; cards++)
        {
            Ring.Setup([.. Enumerable.Repeat(gacha, cards)], 0);
            Ring.LoadStart(static _ => { });
            for (var round = 0; round < 8; round++)
            {
                for (var gestures = dice.Next(1, 4); gestures > 0; gestures--)
                {
                    // A pause of only 2 to 11 steps, so that a gesture often meets a card still
                    // moving from the one before.
                    play.Step(dice.Next(2, 12));
                    var way = new Vector2(dice.Next(-340, 340), dice.Next(-200, 200));
                    // About one gesture in four is an automatic turn; the others are drags at any
                    // slant, lasting 2 to 39 frames.
                    if (dice.Next(4) == 0) Ring.StartAutoScroll(Math.Sign(way.X));
                    else play.Drag(new Vector2(360, 850), new Vector2(360, 850) + way, dice.Next(2, 40));
                }
                // A fixed 60 steps instead of AwaitRest, which limits how long the ring may take
                // to settle.
                play.Step(60);
                var shown = Assert.Single(Ring.GetGachaBodyArray(), static body => body.Owner.Active);
                Assert.Equal(0, shown.Owner.Rect.AnchoredPosition.X);
                // Inactive buttons are included, since a hidden card must not keep one that can be
                // chosen.
                Assert.All(Ring.GetGachaBodyArray(), body => Assert.All(
                    body.Owner.GetAllBelow<Tessary.UI.Base.UIProxyButton>(includeInactive: true),
                    button => Assert.Equal(body == shown, button.IsSelectable())));
            }
        }
    }

    [Fact]
    public void IconsAndBonusAddUpToWhatThePlayerHasGained()
    {
        SignUp();
        Ask(new DebugToolRequest(GrantPaidDiamonds));
        var seen = new List<UIGachaResultIcon.ResultIconData>();
        // Summed over all rounds, just as the stock is compared with the state before the first
        // one.
        var told = new Dictionary<(CmnItemType Type, int Id), int>();
        var before = Goods();
        for (var round = 0; round < 8; round++)
        {
            Ask(new GachaExeRequest(TenForDiamonds, 1, ""));
            var prizes = UIGachaResultIcon.ResultIconData.Read(Store.GachaLotResult);
            var bonus = new SimpleItemData(Store.GachaLotResult.RewardInfo);
            Tell(bonus.type, bonus.id, bonus.quantity);
            foreach (var prize in prizes)
            {
                if (prize.IsRedCrystal)
                    Tell(CmnItemType.CmnItemTypeItemImportant, UIShopExchangePage.RedCrystalItemID, prize.ItemCount);
                else if (prize.IsCurrentArkEtherMax)
                {
                    // The ark's own page shows this gift.
                    var gift = new SimpleItemData(
                        MasterUtil.GetArkMst(prize.TargetId).MAX_PURITY_GET_ITEMValue());
                    // Equipment is left out because Goods doesn't count it either.
                    if (gift.type != CmnItemType.CmnItemTypeItemEquip) Tell(gift.type, gift.id, gift.quantity);
                }
                else if (prize.IsChangeUnitSoul)
                    Tell(CmnItemType.CmnItemTypeItemUnitSoul, prize.ChangeUnitSoulId, prize.ItemCount);
                else if (!prize.IsUnitOrArk) Tell(prize.Type, prize.TargetId, prize.ItemCount);
            }
            seen.AddRange(prizes);
            // Goods that haven't changed are dropped, as told has no entry for them. Both sides
            // are sorted, because a dictionary promises no order.
            Assert.Equal(told.OrderBy(static item => item.Key), Goods()
                .Select(item => KeyValuePair.Create(item.Key, item.Value - before.GetValueOrDefault(item.Key)))
                .Where(static item => item.Value != 0).OrderBy(static item => item.Key));
        }
        // Draws are random; without these two checks the special branches might never have run and
        // the sums would prove little.
        Assert.Contains(seen, static prize => prize.IsCurrentArkEtherMax);
        Assert.Contains(seen, static prize => prize.IsRedCrystal);

        void Tell(CmnItemType type, int id, int count) => told[(type, id)] = told.GetValueOrDefault((type, id)) + count;

        // The key needs the type beside the id, as an id alone may occur in several kinds.
        // ToDictionary throws on a duplicate key.
        static Dictionary<(CmnItemType Type, int Id), int> Goods() =>
            ItemDataHolder.MaterialItems.Concat(ItemDataHolder.ImportantItems).Concat(ItemDataHolder.UnitSouls)
                .ToDictionary(static item => (item.itemType, item.id), static item => item.possession);
    }

    [Fact]
    public void AnArkThatTurnsPureIsShownAndTheRevealGoesOn()
    {
        OpenDraws();
        Until(() => play.CanTap(One));
        Ask(new DebugToolRequest(GrantArks));
        Ask(new DebugToolRequest(PurifyArks));
        // Stands in for a server answer: one ark that reaches 1000, and one turned into crystals.
        Store.GachaLotResult = new()
        {
            LotResult = "20:2@20:2", ExchangeResult = "20:2:1:0:800:1000@42:300010:5:0:1000:1000",
        };
        AppManager.Instance.SceneController.GetCurrentScene()!.ScenePush(SceneTypes.Gacha, new GachaSceneParameters(0));
        Tap("skip");
        Until(() => UIPageManager.Instance.GetPage(0) is UIArkDetail);
        Until(() =>
        {
            // Touch and back key are tried only each 30 steps, which gives the page time to take
            // them, until it is no longer on top.
            play.Step(30);
            if (UIPageManager.Instance.GetPage(0) is not UIArkDetail) return true;
            play.Tap(360, 640);
            play.Press(Key.Escape);
            return false;
        });
        Until(() => play.CanTap(Ok));
        See("rows/crystals");
    }

    [Fact]
    public void APrizeTellsWhatBecameOfIt()
    {
        SignUp();
        // The third field is the count, so five crystals are told even though a single ark was
        // drawn.
        var crystals = Read("20:1", "42:300010:5:0:1000:1000");
        Assert.Equal((true, true, 5), (crystals.IsRedCrystal, crystals.IsArkEtherMax, crystals.ItemCount));
        // The ark goes from 25 to 48, a gain of 23 that is told as 2. In the next line it reaches
        // 1000, which counts as the maximum.
        Assert.Equal(2, Read("20:1", "20:1:1:0:25:48").Arkether);
        Assert.True(Read("20:1", "20:1:1:0:800:1000").IsCurrentArkEtherMax);
        Assert.True(Read("10:1", "43:105:20:1") is { ChangeUnitSoulId: 105, IsFirstGet: false });

        // The server's hint and the icons agree on the best rarity.
        for (var i = 0; i < 10; i++)
        {
            Ask(new GachaExeRequest(1, 1, ""));
            var show = GachaScene.GachaDirectorInfo.Of(Store.GachaLotResult);
            // Without a rank-up the rarity is initRank + 1, so 0 stands for rarity 1. A rankup of
            // 1 means rarity 2 and any other value 3. Single holds because one draw gives one
            // icon.
            Assert.Equal(UIGachaResultIcon.ResultIconData.Read(Store.GachaLotResult).Single().Rare,
                show.rankup switch { 0 => show.initRank + 1, 1 => 2, _ => 3 });
        }

        static UIGachaResultIcon.ResultIconData Read(string drawn, string received) =>
            UIGachaResultIcon.ResultIconData.Read(drawn, received);
    }

    [Fact]
    public void ASkippedDrawStillIntroducesAllThatIsNew()
    {
        OpenDraws();
        Until(() => play.CanTap(One));
        Store.GachaLotResult = new()
        {
            LotResult = "20:2@20:3@10:104001@20:4",
            ExchangeResult = "20:2:1:1:0:0@20:3:1:1:0:0@10:104001:1:1@20:4:1:1:0:0",
        };
        AppManager.Instance.SceneController.GetCurrentScene()!.ScenePush(SceneTypes.Gacha, new GachaSceneParameters(0));
        Tap("skip");
        var pages = 0;
        // Counts only the change from no page to a page, since one page stays up over many steps.
        // It ends when the result can be confirmed.
        for (var isIntroduced = false; !play.CanTap(Ok); play.Step())
        {
            var wasIntroduced = isIntroduced;
            isIntroduced = UIPageManager.Instance.GetPage(0) is UIFirstGetPage;
            if (isIntroduced && !wasIntroduced) pages++;
            if (isIntroduced) play.Tap(360, 100);
        }
        Assert.Equal(4, pages);
    }

    [Fact]
    public void ATouchCutsTheWhiteFadeBeforeSomethingNewShort()
    {
        OpenDraws();
        Until(() => play.CanTap(One));
        Store.GachaLotResult = new()
        {
            LotResult = "10:104001@10:105001", ExchangeResult = "10:104001:1:1@10:105001:1:1", GachaEffectId = "5",
            GachaEffectAidResourceInfo = "1,1", GachaEffectAdvResourceInfo = "",
        };
        AppManager.Instance.SceneController.GetCurrentScene()!.ScenePush(SceneTypes.Gacha, new GachaSceneParameters(0));
        Tap("skip");
        // Two new prizes give two fades within one reveal: the first is left alone as the measure,
        // the second is touched.
        var left = FramesOfFade(isTouched: false);
        var touched = FramesOfFade(isTouched: true);
        // Less than half, rounded down: if the untouched fade takes 61 frames, the touched one may
        // take 29.
        Assert.True(touched < left / 2, $"{touched} of {left}");
        SitOutTheReveal(Ok);
        Assert.False(CommonUIManager.Instance.IsShowFader());

        static int FramesOfFade(bool isTouched)
        {
            // Gets past the page of the previous prize, so that the fade timed next is the one
            // before the next page and not a leftover.
            Until(() =>
            {
                if (UIPageManager.Instance.GetPage(0) is UIFirstGetPage) play.Tap(360, 100);
                return UIPageManager.Instance.GetPage(0) is UIGachaResultPage
                    && !CommonUIManager.Instance.IsShowFader();
            });
            Until(CommonUIManager.Instance.IsShowFader);
            var begun = Time.Frame;
            if (isTouched) play.Tap(360, 640);
            Until(() => UIPageManager.Instance.GetPage(0) is UIFirstGetPage);
            return Time.Frame - begun;
        }
    }

    /// <summary>
    /// Changes only the game's copy of the price table; the server keeps its price. An unknown id
    /// gives index -1 and fails at the list access.
    /// </summary>
    static void Reprice(int detailId, string cost)
    {
        var details = Store.GachaDetailMstList;
        var index = details.FindIndex(detail => detail.GachaDetailID == detailId);
        details[index] = details[index] with { CostBaseInfo = cost };
    }

    void OpenDraws()
    {
        SignUp();
        CloseLoginBonus();
        Tap("footer_bt_05_off");
    }

    void AwaitRest()
    {
        // The ring may not be busy yet right after the input; without these steps the wait could
        // end before the movement has begun.
        play.Step(3);
        Until(() => !UIGachaSelectPage.Instance!.IsAnyBusy());
    }

    /// <summary>Touches away the pages of whatever is new.</summary>
    void SitOutTheReveal(string button) => Until(() =>
    {
        if (UIPageManager.Instance.GetPage(0) is Tessary.UI.Common.UIFirstGetPage) play.Tap(360, 100);
        // The result page can be on top while its button can't be tapped yet, so both are needed.
        return UIPageManager.Instance.GetPage(0) is UIGachaResultPage && play.CanTap(button);
    });

    /// <summary>
    /// Reveals a made-up prize under the given effect, optionally skips at the moment that skipWhen
    /// tells, and insists on one clean return to the result page. With skipWhen null, the show must
    /// run to its end alone.
    /// </summary>
    void Present(int effect, string cutins, Func<bool>? skipWhen, Action? begun = null)
    {
        Until(() => play.CanTap(One));
        Store.GachaLotResult = new()
        {
            LotResult = "20:1", ExchangeResult = "20:1:1:0:0:200", GachaEffectId = $"{effect}",
            GachaEffectAidResourceInfo = "1,1", GachaEffectAdvResourceInfo = cutins,
        };
        AppManager.Instance.SceneController.GetCurrentScene()!.ScenePush(SceneTypes.Gacha, new GachaSceneParameters(0));
        Until(() => play.CanTap("skip") && !CommonUIManager.Instance.IsShowFader());
        // Has to come before the touch, which sets the show going.
        begun?.Invoke();
        play.Tap(360, 640);
        if (skipWhen is not null)
        {
            Until(skipWhen);
            Tap("skip");
        }
        Until(() => play.CanTap(Ok));
        Assert.False(CommonUIManager.Instance.IsShowFader());
        // A skip that coincides with the natural end could push the result twice; the stack would
        // then hold 2 pages.
        Assert.Equal(1, UIPageManager.Instance.GetPageStackCount());
        // Leaves the result page, so that the next call finds the draw button again.
        Tap(Ok);
    }
}
