/*
 * Walks through the event pages and the beginners' stamp card, and checks that keys, orbs,
 * crystals and stamps change in Store as the screen says. Arrive signs up and sends debug commands
 * that set the stage for a test; the rest is mostly taps, with a few requests sent directly to
 * bring about a state the screen doesn't know of yet. Several checks compare a value or a layout
 * read beforehand with the one found after the step.
 */
using Tessary.UI.EventDungeon;

namespace Vantrel.Tests;

/// <summary>Events and missions as a player walks through them.</summary>
public sealed class EventJourneyTests : PlayedGame
{
    [Fact]
    public void TheDailyDungeonIsPlayedOnceAndTheWayLeadsBackToTheEvents()
    {
        SignUp();
        CloseLoginBonus();
        Tap("events");
        Tap("sealed");
        See("で30分開放");
        Tap("banner-905/face");
        See("かぎを1本使って開放しますか？");
        Tap("window/close");
        Tap("もどる");

        Until(() => play.CanTap("sealed"));
        // Sets the list's position directly instead of dragging, then gives it 60 frames to settle
        // before the tap.
        SceneObject.Find("banner-901")!.GetAbove<UI.ScrollView>()!.VerticalPosition = 0;
        play.Step(60);
        Tap("banner-901/face");
        play.Step(30);
        Tap("けさの仕分け");
        Tap("助っ人なしで行く");
        Tap("出発！");
        DecideWave(isWin: true);
        DecideWave(isWin: true);
        Skip(() => IsIn(SceneTypes.BattleResult));
        Until(() =>
        {
            // One pass taps whichever of these can be tapped, in this order. The scene is checked
            // again before each, because the tap before may already have left the result.
            foreach (var button in (string[])["OK", "いいえ", "つぎへ", "screenBtn"])
                if (IsIn(SceneTypes.BattleResult) && play.CanTap(button)) play.Tap(button);
            return IsIn(SceneTypes.AreaMap);
        });
        Until(static () => !CommonUIManager.Instance.Fader.HidesAll);
        // The cast gives null for a page of another kind, so this also checks which page the way
        // back led to.
        Assert.NotNull(UIPageManager.Instance.GetPage(0) as UIEventDungeonPage);
        See("のこり0回");
    }

    [Fact]
    public void TheMapOpensOneOfItsPagesAtATime()
    {
        SignUp();
        CloseLoginBonus();
        Tap("quest");
        Until(IsOnMap);
        Tap("footer/events");
        // Taps the second button at the first frame that allows it, while the events page may
        // still be opening; however the two meet, one page may remain.
        for (var left = 60; left > 0; left--)
        {
            if (play.CanTap("footer/souls")) play.Tap("footer/souls");
            play.Step();
        }
        Assert.Equal(1, UIPageManager.Instance.GetPageStackCount());
    }

    [Fact]
    public void KeysAndOrbsAreSpentAsShownAndBannersGoBackToTheirPlaces()
    {
        Arrive("23");
        // Tuesday in Japan.
        QuestRequest.QuestID = 9031;
        Ask(new QuestRequest.StoryStart());
        // Giving up ends the quest without a battle, but the orb is spent: 4 are left below, and
        // the refill makes them 5.
        Ask(new QuestRequest.GiveUp());
        OpenMap();
        Tap("footer/events");
        Until(() => play.CanTap("sealed"));

        var places = Places();
        // An open banner pushes others out of their places. The first round closes it by a second
        // tap, the second by a refresh of the page, and both have to restore the same positions.
        foreach (var isRefreshed in (bool[])[false, true])
        {
            Tap("banner-903/face");
            Until(() => play.CanTap("のりが乾くまで"));
            play.Step(30);
            Assert.NotEqual(places, Places());
            if (isRefreshed) UIEventDungeonPage.Instance!.StateCycle();
            else Tap("banner-903/face");
            play.Step(30);
            Assert.Equal(places, Places());
        }

        var orbs = SceneObject.Find("banner-903")!.GetAbove<UIEventMountItem>()!.Owner.GetBelow<UIEventDungeonOrb>()!;
        var crystals = Store.TotalDia;
        Assert.Equal(4, orbs.NowOrbCnt);
        play.Tap(orbs.Owner.FindBelow("refill")!);
        Tap("回復する");
        Until(() => orbs.NowOrbCnt == 5);
        Assert.Equal(crystals - 5, Store.TotalDia);

        Tap("sealed");
        Tap("banner-905/face");
        Tap("開放する");
        Until(() => play.CanTap("持ち主のない箱"));
        // The key was used up by the opening.
        See("×0");
        play.Step(30);
        Tap("もどる");
        Until(() => play.CanTap("sealed"));
        play.Step(30);
        // Collected while the page is open, because the same objects are looked at after it has
        // closed, to see that they let go of their textures.
        var pictures = SceneObject.FindComponent<UIEventDungeonItem>()!.Owner.GetAllBelow<Tessary.UI.UIResourceImage>();
        Assert.Contains(pictures, static banner => banner.GetTexture() != null);
        Tap("もどる");
        Until(IsOnMap);
        Until(() => pictures.TrueForAll(static banner => banner.GetTexture() == null));

        // Sorted by name, so that the order in the scene doesn't matter, and rounded to two
        // places, so that tiny remains of a movement don't count.
        static float[] Places() => [.. SceneObject.FindComponent<UIEventDungeonItem>()!.Owner
            .GetAllBelow<UIEventBannerItem>().OrderBy(static banner => banner.Owner.Name)
            .Select(static banner => MathF.Round(banner.Transform.Position.Y, 2))];
    }

    [Fact]
    public void ARefusedStampShowsNoGainAndSixStampsEarnTheOutfit()
    {
        Arrive("40", "23", "55", "32");
        Tap("beginner");
        Until(() => play.CanTap("fields/a"));
        // The server knows better than the card: the first stamp is taken already.
        Ask(new ChallengeReward(1, isWhole: false));
        // Read after the stamp was taken by request, so that a gain shown or booked by the refused
        // tap would stand out.
        var zel = Store.TotalZel;
        Tap("fields/a");
        Until(() => play.CanTap("OK"));
        Assert.False(play.Sees("スタンプをもらいました"));
        Tap("OK");
        Tap("beginner");
        Assert.Equal(zel, Store.TotalZel);

        // With the first stamp already taken, these five make six.
        foreach (var field in "bcdef")
        {
            Tap($"fields/{field}");
            See("スタンプをもらいました");
            Tap("OK");
        }
        Tap("complete/receive");
        Until(() => play.TapThrough("FirstGetPage(Clone)", "もどる"));
        play.Step(60);
        Tap("もどる");
        Until(() => play.CanTap("quest"));
        Assert.Contains(101002, Store.UserUnit.PublicInfo.UnitDressInfoList.Keys);
        Assert.False(play.Sees("beginner"));

        // It was only shown: nobody has put it on.
        var asked = ServerCall.Send(new GetUserInfoRequest());
        Until(() => asked.IsDone);
        Assert.Equal(101001, Store.UserUnit.PublicInfo.UnitInfoList[101].UnitDressID);
    }

    [Fact]
    public void WhoHasTheCardsOutfitSeesWhatComesInItsPlace()
    {
        Arrive("27", "40", "23", "55", "32");
        Tap("beginner");
        Until(() => play.CanTap("fields/a"));
        foreach (var field in "abcdef")
        {
            Tap($"fields/{field}");
            See("スタンプをもらいました");
            Tap("OK");
        }
        Tap("complete/receive");
        // The full card gives this here, where the test above got the outfit.
        See("レンの想い");
        Tap("OK");
        Until(() => play.CanTap("quest"));
    }

    /// <summary>
    /// The commands go out in the order given, after sign-up and before the log-in bonus is closed.
    /// </summary>
    void Arrive(params string[] commands)
    {
        SignUp();
        foreach (var command in commands) Ask(new DebugToolRequest(command));
        CloseLoginBonus();
    }
}
