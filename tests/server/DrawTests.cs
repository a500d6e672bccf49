/*
 * Plays the draw pages through taps, drags and keys and checks the diamonds, pages and cards that
 * come of it; one test reads prize strings and the server's hints without any page. The played
 * tests begin with OpenDraws and reach a result page's buttons through SitOutTheReveal, which
 * clears away what lies over them. AwaitRest stands between a move of the carousel and a look at
 * it. Present leaves the server out: it writes a result into Store and pushes the gacha scene
 * itself.
 */
using System.Numerics;
using Tessary;
using Tessary.Connect;
using Tessary.Constants;
using Tessary.Constants.Game;
using Tessary.Scene;
using Tessary.UI;
using Tessary.UI.Gacha;
using Tessary.Util;

namespace Vantrel.Tests;

public class DrawTests : PlayedGame
{
    const string One = "left/GachaDecideButtonL(Clone)/bt_gacha", Ten = "right/GachaDecideButtonL(Clone)/bt_gacha";
    const string Daily = "first/GachaDecideButtonS(Clone)/bt_gacha", Ok = "okBtnRoot/btn";

    static UIGachaCarousel Ring => SceneObject.FindComponent<UIGachaCarousel>()!;

    static int Diamonds => Store.UserDia.TotalDia;

    [Fact]
    public void Draws_cost_what_they_tell_and_nothing_when_they_are_called_off()
    {
        OpenDraws();
        var before = Diamonds;
        // The ten draws are refused in the dialog, so the single draw after them accounts for all
        // that is missing: 5 diamonds, and 10 once it is repeated from the result page.
        Tap(Ten);
        Tap("いいえ");
        Tap(One);
        Tap("はい");
        Tap("skip");
        SitOutTheReveal("again");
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
        // The daily draw costs no diamonds, so the sum stays at before - 10, and its button cannot
        // be selected a second time.
        Tap(Daily);
        SitOutTheReveal(Ok);
        Tap(Ok);
        AwaitRest();
        Assert.Equal((before - 10, 1), (Diamonds, Ring.CurrentIndex));
        Assert.False(SceneObject.Find("first")!.GetBelow<Tessary.UI.Base.UIProxyButton>()!.IsSelectable());

        // Slow and short springs back, slow and far turns, a flick turns, and the ring goes round.
        foreach (var (way, frames, card) in new[] { (-100, 60, 1), (-400, 90, 2), (-150, 4, 0), (150, 4, 2) })
        {
            // Each drag starts from the card where the last one ended: card 1 stays, -400 leads on
            // to 2, the flick by -150 wraps from 2 to 0, and the flick by 150 wraps back from 0 to
            // 2.
            play.Drag(new Vector2(450, 800), new Vector2(450 + way, 800), frames);
            AwaitRest();
            var shown = Assert.Single(Ring.GetGachaBodyArray(), static body => body.Owner.Active);
            Assert.Equal((Ring.GetGachaBody(card), 0), (shown, shown.Owner.Rect.AnchoredPosition.X));
        }
    }

    [Fact]
    public void A_ticket_pays_for_a_draw_and_its_card_is_in_the_middle_afterwards()
    {
        OpenDraws();
        Ask(new CampaignShopBuy(4, 1, 1));
        // One step back from card 0 wraps to card 2, which is why index 2 is expected after the
        // draw.
        Tap("previous");
        AwaitRest();
        Tap(One);
        // Closing the dialog must leave the ticket unspent, or there would be nothing to use in
        // the second one.
        Tap("close");
        Tap(One);
        Tap("use");
        Tap("skip");
        SitOutTheReveal(Ok);
        Tap(Ok);
        Tap("tickets");
        See("empty");
        Assert.Equal(2, Ring.CurrentIndex);
    }

    [Fact]
    public void A_presentation_ends_in_its_result_wherever_it_is_skipped()
    {
        OpenDraws();
        Present(effect: 5, cutins: "3,9,1", skipWhen: static () => SceneObject.FindComponent<GachaCutin>()!.IsPlaying);
        Present(effect: 7, cutins: "", skipWhen: static () => SceneObject.FindComponent<GachaMovie>()!.IsPlaying);
        Present(effect: 8, cutins: "2", skipWhen: null);

        // As after a refusal: the prize in the store is not shown again.
        AppManager.Instance.SceneController.GetCurrentScene()!.ScenePush(SceneTypes.Gacha);
        // The gacha scene has to be seen first: the home scene that is being left would fulfil the
        // next wait at once.
        Until(() => IsIn(SceneTypes.Gacha));
        Until(() => IsIn(SceneTypes.Home) && play.CanTap(One));
    }

    [Fact]
    public void A_prize_tells_what_became_of_it()
    {
        SignUp();
        var crystals = Read("20:1", "42:300010:5:0:1000:1000");
        Assert.Equal((true, true, 5), (crystals.IsRedCrystal, crystals.IsArkEtherMax, crystals.ItemCount));
        Assert.Equal(2, Read("20:1", "20:1:1:0:25:48").Arkether);
        Assert.True(Read("20:1", "20:1:1:0:800:1000").IsCurrentArkEtherMax);
        Assert.True(Read("10:1", "43:105:20:1") is { ChangeUnitSoulId: 105, IsFirstGet: false });

        // The server's hint and the icons agree on the best rarity.
        for (var i = 0; i < 10; i++)
        {
            Ask(new GachaExeRequest(1, 1, ""));
            var show = GachaScene.GachaDirectorInfo.Of(Store.GachaLotResult);
            // With rankup 0 the hint counts from zero, so initRank 0 stands for rarity 1; rankup 1
            // means rarity 2 and anything else 3. Single also proves that one draw brings one
            // prize.
            Assert.Equal(UIGachaResultIcon.ResultIconData.Read(Store.GachaLotResult).Single().Rare,
                show.rankup switch { 0 => show.initRank + 1, 1 => 2, _ => 3 });
        }

        static UIGachaResultIcon.ResultIconData Read(string drawn, string received) =>
            UIGachaResultIcon.ResultIconData.Read(drawn, received);
    }

    void OpenDraws()
    {
        SignUp();
        CloseLoginBonus();
        Tap("footer_bt_05_off");
    }

    void AwaitRest()
    {
        // A tap or drag needs some frames to set the carousel moving; asked at once, the page
        // could still seem at rest.
        play.Step(3);
        Until(() => !UIGachaSelectPage.Instance!.IsAnyBusy());
    }

    /// <summary>Touches away the pages of whatever is new.</summary>
    void SitOutTheReveal(string button) => Until(() =>
    {
        // The condition acts while it waits: each time it is asked, it touches a first-get page
        // that lies on top, however many there are.
        if (UIPageManager.Instance.GetPage(0) is Tessary.UI.Common.UIFirstGetPage) play.Tap(360, 100);
        return UIPageManager.Instance.GetPage(0) is UIGachaResultPage && play.CanTap(button);
    });

    void Present(int effect, string cutins, Func<bool>? skipWhen)
    {
        // The page of the former call may still be closing, so the next presentation waits until a
        // draw could be tapped again.
        Until(() => play.CanTap(One));
        Store.GachaLotResult = new()
        {
            LotResult = "20:1", ExchangeResult = "20:1:1:0:0:200", GachaEffectId = $"{effect}",
            GachaEffectAidResourceInfo = "1,1", GachaEffectAdvResourceInfo = cutins,
        };
        AppManager.Instance.SceneController.GetCurrentScene()!.ScenePush(SceneTypes.Gacha, new GachaSceneParameters(0));
        Until(() => play.CanTap("skip") && !CommonUIManager.Instance.IsShowFader());
        play.Tap(360, 640);
        // Without a condition the presentation runs to its end by itself; the checks below are the
        // same either way, a lifted fader and a single page.
        if (skipWhen is not null)
        {
            Until(skipWhen);
            Tap("skip");
        }
        Until(() => play.CanTap(Ok));
        Assert.False(CommonUIManager.Instance.IsShowFader());
        Assert.Equal(1, UIPageManager.Instance.GetPageStackCount());
        Tap(Ok);
    }
}
