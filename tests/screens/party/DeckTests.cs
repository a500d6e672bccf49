/*
 * Checks that a party arranged on screen is the one recorded, fought with and kept, and that an
 * invalid one is undone. DeckTests arranges cards through taps and drags and compares them with
 * the record in Store.Decks.Told, which follows an edit only after it has been sent; hence the
 * waits on CheckDeckChanged and ConnectManager. DeckRefusalTests skips the screens, writes bad
 * decks into the store and expects the send to fail and the store to return to its former state.
 */
namespace Vantrel.Tests;

public sealed class DeckTests : PlayedGame
{
    const int Ren = 101, Hina = 102, Gou = 103, Mio = 104;

    /// <summary>
    /// UnitInfo joins its slots with dashes, each as place:unit. Cutting two characters drops the
    /// place and the colon, so 0:102-1:101 gives [102, 101]. This holds only while places have a
    /// single digit.
    /// </summary>
    static int[] KnownParty => [.. Store.Decks.Told[(1, Store.Choice.Told[0].DeckNo)].UnitInfo.Split('-')
        .Select(static slot => int.Parse(slot[2..]))];

    [Fact]
    public void TheBattleIsFoughtByTheDeckAsItWasShown()
    {
        SignUp();
        CloseLoginBonus();
        Ask(new DebugToolRequest("27"));
        Tap("footer_bt_02_off");
        Tap("パーティ2");
        Drag(0, 1);
        Drag(0, 3);
        Tap(Card(2));
        PickUnit(Mio);
        Tap("入れかえる");
        Tap("bt_ark_icon");
        // Two pages on the stack and no transition mean the ark page is fully open, so the next
        // tap goes back from there and not from the deck page.
        Until(() => UIPageManager.Instance.GetPageStackCount() == 2
            && !UIPageManager.Instance.IsSomePageTransitionBusy());
        Tap("もどる");
        Tap(Card(3));
        PickUnit(Gou);
        Until(() => play.CanTap(Card(3)));
        Tap("もどる");
        // Leaving the page sets off the sending. Until it is done, KnownParty would still give the
        // earlier order.
        Until(() => !Store.CheckDeckChanged() && !ConnectManager.IsAtWork
            && !UIPageManager.Instance.IsSomePageTransitionBusy());
        Assert.Equal([Hina, Ren, Mio, Gou], KnownParty);

        OpenDungeon(1);
        Tap("はじめての配達");
        Tap("ミナト　ランク12");
        // Swaps the first two cards on the departure page itself, so Ren must lead the fight and
        // the record must change once more.
        Drag(1, 0);
        play.Step(10);
        // Skips the first two labels and reads the rest as numbers. Of these the one at index 1 is
        // left out below; the others must equal Hp, Atk, Def, Matk and Mdef in this order.
        var shown = SceneObject.Find("DeckUnitGroup_0")!.FindBelow("frame/base_frame/facts")!
            .GetAllBelow<Label>().Skip(2).Select(static label => int.Parse(label.Text)).ToArray();
        Tap("出発！");
        var leader = AwaitFight().PlayerParty.UnitList[0].Status;
        var status = leader.BattleStatus.FinalStatus;
        Assert.Equal(Ren, leader.UnitID);
        Assert.Equal([status.Hp, status.Atk, status.Def, status.Matk, status.Mdef], shown.Where((_, i) => i != 1));
        Assert.Equal([Ren, Hina, Mio, Gou], KnownParty);

        DecideWave(isWin: true);
        DecideWave(isWin: true);
        LeaveResult();
        // The helper took Gou's place.
        var units = Store.UserUnit.PublicInfo.UnitInfoList;
        // Level and experience are kept by dress, so each unit is followed to its dress through
        // UnitDressID.
        var dresses = Store.UserUnit.PublicInfo.UnitDressInfoList;
        Assert.True(dresses[units[Mio].UnitDressID].Lv > 1);
        Assert.Equal((1, 0), (dresses[units[Gou].UnitDressID].Lv, dresses[units[Gou].UnitDressID].Exp));
    }

    /// <summary>
    /// The order matters: the test takes ClosesItOverAFailure and whatever comes after it as the
    /// cases where a request is left hanging in an open window.
    /// </summary>
    public enum Farewell
    {
        LeavesThePage, HidesTheWindow, ClosesTheWindow, ReturnsToTheTitle,
        ClosesItOverAFailure, ClosesItOverARefusal, ClosesItOverAFullBag,
    }

    [Theory]
    [InlineData(Farewell.LeavesThePage), InlineData(Farewell.HidesTheWindow)]
    [InlineData(Farewell.ClosesTheWindow), InlineData(Farewell.ReturnsToTheTitle)]
    [InlineData(Farewell.ClosesItOverAFailure), InlineData(Farewell.ClosesItOverARefusal)]
    [InlineData(Farewell.ClosesItOverAFullBag)]
    public void AnEditedPartyIsKept(Farewell farewell)
    {
        SignUp();
        CloseLoginBonus();
        Tap("footer_bt_02_off");
        Drag(0, 1);
        // Read straight after the drag, while the record still has the old order; swapping the
        // first two gives the order expected at the end. Were the edit recorded by now, the swap
        // would undo it and the test would expect the wrong party.
        var edited = KnownParty;
        (edited[0], edited[1]) = (edited[1], edited[0]);
        play.Step(30);
        if (farewell >= Farewell.ClosesItOverAFailure)
        {
            const string MostZel = "36", SomeZel = "32";
            // Sent before the answers are replaced, so it is carried out in all three cases. The
            // full bag depends on it.
            Ask(new DebugToolRequest(MostZel));
            // Only debug requests are tampered with; the deck's own traffic goes through as usual.
            // For a full bag the server itself answers the debug request, for a failure it gets an
            // empty 503, and otherwise a refusal message.
            Machine.Http.Answer = request => !request.Url.Contains(ActionkeyConst.URL_DEBUG_ACTION)
                || farewell == Farewell.ClosesItOverAFullBag ? FakeHttp.Fetch(request)
                : farewell == Farewell.ClosesItOverAFailure ? FakeHttp.Reply("", 503)
                : FakeHttp.Reply(BadLine.Refusal(Machine, ResponseMessage.MSG_CMD.CMD_MESSAGE));
            ServerCall.SendAlone(new DebugToolRequest(SomeZel));
            // A failed connection offers a retry, while the other two cases offer OK. The button
            // is left untapped, so the game is closed with the window still up.
            Until(() => play.CanTap(farewell == Farewell.ClosesItOverAFailure ? "再試行" : "OK"));
            StartAnew();
            Machine.Http.Answer = FakeHttp.Fetch;
        }
        else if (farewell == Farewell.ClosesTheWindow) StartAnew();
        else if (farewell == Farewell.ReturnsToTheTitle) Reboot();
        else if (farewell == Farewell.HidesTheWindow)
        {
            // Frames stop once all is sent, and the machine may stop then.
            Engine.SetPaused(true);
            while (Engine.IsFinishing) play.Step(1);
            // Comes only after Engine has finished its remaining work, which is where the edit
            // must have been sent.
            Kill();
        }
        else
        {
            Tap("footer_bt_01_off");
            Until(() => play.CanTap("quest"));
            // No pause is granted here: once home can be tapped, the edit must already have been
            // sent.
            Kill();
        }
        LeaveTitle();
        Until(() => IsIn(SceneTypes.Home));
        Assert.Equal(edited, KnownParty.Take(edited.Length));
    }

    [Fact]
    public void AnArkABeastAndTheLentUnitAreChosenAndTheBeastComesWhenCalled()
    {
        const int Comet = 1;
        SignUp();
        CloseLoginBonus();
        // Looked at before it is won, as in a reward's window.
        BeastDataHolder.GetData(Comet);
        Ask(new DebugToolRequest("24"));
        var ark = Store.UserItem.ArkInfoList.Keys.First();
        Tap("footer_bt_02_off");
        // Ren keeps it unless the player is sure.
        PickArk(1, ark);
        Tap("いいえ");
        Tap("もどる");
        // The refused choice left the ark page open, so the page was closed and the choice starts
        // again from the card.
        PickArk(1, ark);
        Tap("はい");
        Tap("lentUnit");
        PickUnit(Gou);
        Tap("bar/beast");
        Until(() => UIPageManager.Instance.GetPage(0) is UISummonPage page && !page.IsTransitionBusy());
        play.Step(10);
        // Finds the beast by its data, so its position in the list doesn't matter.
        play.Tap(UISummonPage.Instance!.Owner.GetAllBelow<UISummonItem>()
            .Single(item => item.UserData is UIBeastData { id: Comet }).Owner);
        Until(() => play.CanTap(Card(0)) && !UIPageManager.Instance.IsSomePageTransitionBusy());
        Tap("もどる");
        Until(() => !Store.CheckDeckChanged() && !ConnectManager.IsAtWork
            && !UIPageManager.Instance.IsSomePageTransitionBusy());
        var deck = Store.Decks.Told[(1, 0)];
        Assert.Equal((Comet, Gou), (deck.BeastID, Store.Choice.Told[0].LeadUnitID));
        // ArkInfo has the same place:id form as UnitInfo, so the ark must be with the card at
        // place 1.
        Assert.Contains($"1:{ark}", deck.ArkInfo);

        Depart("はじめての配達");
        var battle = AwaitFight();
        // Fills the gauge directly instead of earning the points in battle.
        battle.PlayerParty.IncSummonPoint(battle.PlayerParty.SummonPoint.Max);
        battle.OnSelectSummon();
        // Both waits are needed: before the film starts nothing is covered, so the second alone
        // would pass at once. The gauge must have been drawn on afterwards.
        Until(() => battle.Films.IsCovering);
        Until(() => !battle.Films.IsCovering);
        Assert.False(battle.PlayerParty.SummonPoint.IsMax);
    }

    static string Card(int place) => $"DeckUnitGroup_{place}";

    /// <summary>
    /// Waits for the card to be picked up, but takes the target card to be there already.
    /// </summary>
    void Drag(int from, int to)
    {
        Until(() => play.CanTap(Card(from)));
        play.Drag(Aim.Find(Card(from)), Aim.Find(Card(to)));
    }

    void PickArk(int place, int ark)
    {
        // The path starts from the card because other cards have an icon of the same name.
        Tap($"{Card(place)}/frame/base_frame/ark/bt_ark_icon");
        Until(() => UIPageManager.Instance.GetPage(0) is UIArkSelectPage page && !page.IsTransitionBusy());
        play.Step(10);
        play.Tap(UIArkSelectPage.Instance!.Owner.GetAllBelow<UIItemRenderer>()
            .First(icon => icon.UserData is UIArkData shown && shown.id == ark).Owner);
    }

    void PickUnit(int unitId)
    {
        // Page 0 must be the unit page and at rest, or the tap could land during its transition. A
        // unit that isn't listed makes First throw.
        Until(() => UIPageManager.Instance.GetPage(0) is Tessary.UI.Unit.UIUnitSelectPage page
            && !page.IsTransitionBusy());
        play.Tap(Tessary.UI.Unit.UIUnitSelectPage.Instance!.Owner.GetAllBelow<Tessary.UI.Unit.UIUnitIcon>()
            .First(icon => icon.UserData is UIUnitData unit && unit.id == unitId).Owner);
    }
}

public sealed class DeckRefusalTests : ServerTest
{
    /// <summary>
    /// Each row has one flaw, in this order: one unit in two places, two units in one place, unit 0
    /// in the first place, a place beyond the four, unit 105, one ark on two units, a beast the new
    /// player hasn't won, and deck number 9.
    /// </summary>
    [Theory]
    [InlineData("0:101-1:101", "", 0, 0)]
    [InlineData("0:101-0:102", "", 0, 0)]
    [InlineData("0:0-1:101", "", 0, 0)]
    [InlineData("0:101-4:102", "", 0, 0)]
    [InlineData("0:105", "", 0, 0)]
    [InlineData("0:101-1:102", "0:ARK-1:ARK", 0, 0)]
    [InlineData("0:101", "", 1, 0)]
    [InlineData("0:101", "", 0, 9)]
    public void ARefusedDeckIsTakenBack(string units, string arks, int beast, int deckNo)
    {
        SignUp();
        var decks = Store.UserUnit.DeckInfoList;
        var before = decks[0];
        // The with expression makes a changed copy, so before keeps the old values for the
        // comparison at the end. ARK stands for the id of an ark the player owns, known only at
        // run time.
        decks[0] = before with
        {
            UnitInfo = units, ArkInfo = arks.Replace("ARK", $"{Store.UserItem.ArkInfoList.Keys.First()}"),
            BeastID = beast,
        };
        Store.UserActualInfo.DeckNo = deckNo;
        Assert.False(TrySend(static () => ServerCall.SendChanges()!));
        // The refusal must restore both the deck and the chosen number, not just report failure.
        Assert.Equal((before, 0), (decks[0], Store.UserActualInfo.DeckNo));
    }
}
