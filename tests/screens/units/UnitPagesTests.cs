/*
 * Walks the unit pages as a player would and compares three things: what a page shows, what the
 * client's store holds, and what the battle begins with. OpenList signs up, hands out goods and
 * opens the unit list; OpenDetail goes on to one unit, and AwaitDetail returns once that page
 * takes input again. Send and Equip bypass the pages to set up a state, while RefusingLine makes
 * the server decline a chosen request. Feed, SkipPerformance and Choose bundle the taps of one
 * action with the waiting and checks that belong to it.
 */
using Tessary.UI.Calc;
using Tessary.UI.Unit;

namespace Vantrel.Tests;

/// <summary>Growing and equipping units, through the real pages and the real server.</summary>
public sealed class UnitPagesTests : PlayedGame
{
    const int Ren = 101, Courier = 101001, Raincoat = 101002, Hina = 102001;
    const int Opener = 1001, Wax = 1002, Lantern = 1701, Boots = 2151, Badge = 3001;
    const int Gloves = 3052, Whetstone = 3053;
    /// <summary>
    /// Debug command numbers for Give, not item ids. NoZel is the odd one out: it is sent in the
    /// middle of a test to make a step fail that the dialog still offers.
    /// </summary>
    const int Equipment = 21, Materials = 22, Souls = 26, Zel = 32, NoZel = 33, Levels = 55, Features = 70;
    const string RenName = "レン・アカツキ";

    static UIUnitDetail Detail => UIUnitDetail.Instance!;

    [Fact]
    public void AUnitGrowsAsItsDialogsPromise()
    {
        OpenList(Materials, Souls, Zel, Features);
        OpenDetail(RenName);

        Tap("level/plus");
        var page = SceneObject.Find("UnitExpUpPage(Clone)")!.Get<UIUnitExpUpPage>()!;
        Feed(page, "small/more", "medium/more");
        // The small and medium feeds must raise the level yet stay below 30, so that the loop
        // after this has something left to do.
        Assert.InRange(Dress(Courier).Lv, 2, 29);
        while (Dress(Courier).Lv < 30) Feed(page, "large/more");
        Tap("buttons/cancel");

        // Read before the dialog is confirmed, so that the 800 zel of the step can be told from
        // what was there.
        var zel = Store.TotalZel;
        Tap("detail/limit");
        Tap("window/decide");
        SkipPerformance<UIUnitLimitbreakPerformance>();
        Assert.Equal((2, zel - 800), (Dress(Courier).LimitbreakLv, Store.TotalZel));
        // The next step waits for the story.
        Assert.False(new LimitbreakStep(Dress(Courier)).IsPossible);

        // Taken from the page and not from the store: the 60 HP of the awakening have to arrive in
        // what the player sees.
        var before = ShownStatus().Hp;
        Tap("detail/awaken");
        Tap("window/decide");
        Tap("OK");
        SkipPerformance<UIUnitAwakenPerformance>();
        Assert.Equal((2, before + 60), (Dress(Courier).AwakeLv, ShownStatus().Hp));

        Back();
        Tap($"dress_{Raincoat}");
        Tap("window/decide");
        Until(() => UIFirstGetPage.Instance != null);
        TapUntil("FirstGetPage(Clone)/touch", () => !UIFirstGetPage.Instance!.Owner.Active);
        // First the player's experience must have run into the header; a rise in rank may then put
        // up a screen that has to be tapped away.
        Until(() => !CommonUIManager.Instance.IsPlayerExpChanged);
        TapUntil("screenBtn", () => play.CanTap(RenName));
        OpenDetail(RenName);
        Tap($"dress_{Raincoat}");
        // The page is still open: whatever goes to the server next takes the change along.
        Assert.True(Send(new GetUserInfoRequest()));
        Assert.Equal(Raincoat, Store.UserUnit.PublicInfo.UnitInfoList[Ren].UnitDressID);

        // The page shows what the server has, so that nothing is done to another outfit than the one in sight.
        Until(() => Detail.CanHideByBackButton(default));
        // From here the change of outfit is refused. The page turns to the other outfit at once,
        // SendChanges brings the request out, and after the message the page must fall back to the
        // raincoat.
        Vantrel.Platform.HttpRequest.Carrier = new RefusingLine(Machine, Tessary.ActionkeyConst.URL_UNIT_DRESS_CHANGE);
        Tap($"dress_{Courier}");
        Assert.Equal(Courier, Detail.CurrentDressID);
        ServerCall.SendChanges();
        Tap("戻る");
        Until(() => Detail.CurrentDressID == Raincoat);
    }

    [Fact]
    public void ARefusedStepIsNotCelebrated()
    {
        OpenList(Materials);
        OpenDetail(RenName);
        Tap("detail/limit");
        See("window/decide");
        // The zel goes only after the dialog has been seen with its button, so the client still
        // offers a step that the server has to turn down.
        Give(NoZel);
        Tap("window/decide");
        Tap("OK");
        // The refusal leads out of Home, and no performance may have been created by then.
        // Afterwards the old dialog must be gone too.
        Until(() => !IsIn(SceneTypes.Home));
        Assert.True(UIUnitLimitbreakPerformance.Instance == null);
        Until(() => !play.Sees("window/decide"));
    }

    [Fact]
    public void APageThatOpensWhileThePanelsComeBackKeepsNobodyIn()
    {
        OpenList();
        OpenDetail(RenName);
        Tap("tools/library");
        See("page/footer/episodes");
        Back();
        // Ten frames are short on purpose: the diamond page has to open while the panels are still
        // on their way back.
        play.Step(10);
        UIPageManager.Instance.ShowDiamond(null);
        Back();
        AwaitDetail();
    }

    [Fact]
    public void TheServerHoldsWhatWasShownAndTheBattleBeginsWithIt()
    {
        OpenList(Equipment, Levels);
        // The string lists place:item pairs joined by hyphens: 1 is the weapon, 2 the second hand
        // or armor, 3 and 4 the accessories, and 0 means empty. Hina thus starts with the lantern
        // and the badge.
        Assert.True(Equip((Hina, $"1:{Lantern}-2:0-3:{Badge}-4:0")));
        OpenDetail(RenName);
        var bare = ShownStatus().Atk;

        // Taken from Hina and put off again, the badge is hers.
        Tap("bt_equipment");
        Tap("window/weapon");
        Tap("bar/filter");
        Tap("elements/fire");
        Tap("window/decide");
        // The filter has worked once the opener is gone from the list; the wax must remain to be
        // tapped.
        Until(() => !play.Sees($"item_{Opener}"));
        Tap($"item_{Wax}");
        Choose("first", Badge);
        // The badge is on Hina, so taking it asks first. The whetstone chosen next replaces it in
        // the same place, which is why Hina must still have it after saving.
        Tap("window/yes");
        Choose("first", Whetstone);
        Choose("second", Gloves);
        See("window/weapon");
        Back();
        Until(() => Worn(Courier) == $"1:{Wax}-2:0-3:{Whetstone}-4:{Gloves}");
        Assert.Equal($"1:{Lantern}-2:0-3:{Badge}-4:0", Worn(Hina));

        // The whetstone adds half of the sword's 30, and the gloves free the second hand.
        Until(() => ShownStatus().Atk != bare);
        // The sword's 30 and the whetstone's 15 make the 45 of the lower bound.
        Assert.InRange(ShownStatus().Atk - bare, 45 + 4, 53);
        Tap("tabs/gear");
        Tap("values/switch");
        Until(() => play.Sees("weapon/item/text") && !play.Sees("weapon/item/status"));
        Tap("values/weapon");
        See($"item_{Opener}");
        var list = SceneObject.FindComponent<UIUnitEquipmentList>()!;
        // Row 0 takes the item off, the worn wax follows, and only then the others.
        Assert.Equal([0, Wax, Opener],
            list.Orders.Take(3).Select(index => ((UIUnitEquipmentItem.Parameter)list.Datas[index]!).itemID));
        Back();
        Tap("window/armor");
        See($"item_{Opener}");
        Assert.False(play.Sees($"item_{Boots}"), "they belong to the other outfit");
        Back();
        Tap("window/close");
        Back();

        // Builds the unit's status apart from the page, from outfit, equipment and ark, to compare
        // it with the battle. UpdateMe is called until it reports that the calculation is done.
        var preview = UIPassiveManager.Create();
        var unit = preview.AddUnitSingle(Dress(Courier));
        unit.SetupWhole(UnitDataHolder.GetUnit(Ren).GetNowDressInfo());
        var ark = Store.UserItem.ArkInfoList.Values.First();
        unit.SetArk(ark.ArkID, ark.Lv);
        Until(preview.UpdateMe);
        var shown = unit.GetFinalStatus();
        Assert.Empty(unit.GetAllyUnitList());
        // Placed at index 2, so the list of allies has to keep a null for the empty place between
        // the two.
        var third = preview.AddUnitInParty(Dress(Courier), 2);
        Assert.Equal([unit, null, third], third.GetAllyUnitList());
        TapUntil("footer_bt_01_off", () => play.CanTap("quest"));
        Depart("はじめての配達");
        var fought = AwaitFight().PlayerParty.UnitList[0].Status.UnitStatus;
        // The battle counts MP in thousandths, so it is divided before the comparison.
        Assert.Equal(UIUnitDressStatusCalculator.StatusParamToInts(shown),
            UIUnitDressStatusCalculator.StatusParamToInts(fought with { Mp = fought.Mp / 1000 }));
    }

    [Fact]
    public void WhatIsWornLeadsEveryOrderAndAnItemThatWasOnlyTriedOnGoesBack()
    {
        OpenList(Equipment, Levels);
        Assert.True(Equip((Hina, $"1:0-2:0-3:{Badge}-4:0"), (Courier, $"1:0-2:0-3:{Gloves}-4:0")));
        OpenDetail(RenName);
        Tap("bt_equipment");
        Tap("window/first");
        Tap("bar/sort");
        Tap("keys/hp");
        Tap("window/decide");
        Tap("bar/order");
        var list = SceneObject.FindComponent<UIUnitEquipmentList>()!;
        var rows = list.Orders.ConvertAll(index => (UIUnitEquipmentItem.Parameter)list.Datas[index]!);
        // The row for taking off and the worn gloves keep their places whatever the order; only
        // the rows after them are sorted.
        Assert.Equal([0, Gloves], rows.Take(2).Select(static row => row.itemID));
        // Equal HP is settled by the item id, which descends as well, since the pair is compared
        // as a whole.
        Assert.Equal(rows.Skip(2).OrderByDescending(static row => (row.itemData!.equipParams![0], row.itemID)),
            rows.Skip(2));

        var gloves = rows[1];
        var badge = rows.Find(static row => row.itemID == Badge)!;
        // One panel of the list is borrowed and filled with whichever row is to be clicked, so
        // rows that are scrolled out of sight can be tried as well.
        var panel = (UIUnitEquipmentItem)list.GetItemRenderersEnumerator().First();
        list.Setup(new(UnitDataHolder.GetUnit(Ren), Courier, EquipPos.EquipPosAccessory1), rows, null, null);
        // Each pair names the wearer of the gloves, then of the badge. Trying the badge frees the
        // gloves and moves the badge to the courier; trying the gloves sends the badge back to
        // Hina; clicking the gloves again takes them off. The row for taking off likewise returns
        // a badge that was only tried on.
        Assert.Equal((0, Courier), TryOn(badge));
        Assert.Equal((Courier, Hina), TryOn(gloves));
        Assert.Equal((0, Hina), TryOn(gloves));
        TryOn(badge);
        Assert.Equal((0, Hina), TryOn(rows[0]));

        (int, int) TryOn(UIUnitEquipmentItem.Parameter row)
        {
            panel.Setup(row, null);
            list.OnClickEquipPane(panel);
            return (gloves.CurrentOwnerDressID, badge.CurrentOwnerDressID);
        }
    }

    [Fact]
    public void ASecondSwordStaysNoLongerThanWhatAllowsIt()
    {
        OpenList(Equipment, Levels);
        OpenDetail(RenName);
        Tap("bt_equipment");
        PutOn("weapon", $"item_{Wax}");
        // The gloves come before the second sword because they free the second hand for it.
        PutOn("first", $"item_{Gloves}");
        PutOn("armor", $"item_{Opener}");
        var bothHands = $"1:{Wax}-2:{Opener}-3:{Gloves}-4:0";
        Back();
        Until(() => Worn(Courier) == bothHands);
        AwaitDetail();

        Tap("bt_equipment");
        PutOn("first", "remove");
        Back();
        // Only the gloves were removed, but the opener in place 2 has to go with them.
        Until(() => Worn(Courier) == $"1:{Wax}-2:0-3:0-4:0");

        void PutOn(string place, string item)
        {
            Tap($"window/{place}");
            Tap(item);
            // The overview must be back before the next place can be tapped.
            See("window/weapon");
        }
    }

    [Fact]
    public void AFlickTurnsTheTabsAndAFilterThinsTheList()
    {
        OpenList();
        Tap("しぼり込み");
        Tap("ソルジャー");
        Tap("window/decide");
        Until(() => play.CanTap(RenName) && !play.Sees("ヒナ・トモシビ"));
        OpenDetail(RenName);

        var tabs = SceneObject.FindComponent<UIUnitDetailDescriptionTabs>()!;
        // The same 500 pixels are drawn twice: over 60 frames they leave the tab alone, over 6
        // they count as a flick and turn it.
        play.Drag(new Vector2(600, 300), new(100, 300), 60);
        Assert.Equal(0, tabs.TabIndex);
        play.Drag(new Vector2(600, 300), new(100, 300), 6);
        Until(() => tabs.TabIndex == 1);

        Tap("tabs/gear");
        play.Step(30);
        var place = Aim.CenterOf(Aim.Find("values/weapon"));
        var way = new Vector2(130, 0);
        // The flick runs 260 pixels across a place that can be tapped. It has to turn the tab,
        // going round to the first, and must not count as a tap that leads away from the detail
        // page.
        play.Drag(place + way, place - way, 6);
        Until(() => tabs.TabIndex == 0);
        play.Step(60);
        Assert.True(Detail.Owner.Active);
    }

    static UnitDressInfo Dress(int id) => Store.UserUnit.PublicInfo.UnitDressInfoList[id];
    static string Worn(int id) => Store.UserUnit.PublicInfo.UnitDressEquipInfoList.GetValueOrDefault(id).EquipInfo;

    /// <summary>
    /// Gives back a refusal as false instead of failing, so the caller decides whether success was
    /// required.
    /// </summary>
    static bool Send(BaseRequest request)
    {
        var call = ServerCall.Send(request);
        Until(() => call.IsDone);
        return call.Succeeded;
    }

    static void Give(params int[] commands) =>
        Assert.All(commands, static id => Assert.True(Send(new DebugToolRequest($"{id}"))));

    /// <summary>
    /// The status is calculated over several frames, so it is asked for until the page has it; unit
    /// is set by then.
    /// </summary>
    static StatusParam ShownStatus()
    {
        UIPassiveUnit? unit = null;
        Until(() => Detail.TryGetStatusParameter(out _, out _, out unit));
        return unit!.GetFinalStatus();
    }

    static bool Equip(params (int Dress, string Worn)[] rows) => Send(new UnitEquipRequest(
        [.. rows.Select(static row => new EquipEditParam { unitDressId = row.Dress, equipInfo = row.Worn })]));

    void OpenList(params int[] goods)
    {
        SignUp();
        CloseLoginBonus();
        Give(goods);
        Tap("footer_bt_03_off");
    }

    void OpenDetail(string name)
    {
        Tap(name);
        Until(() => UIUnitDetail.Instance != null);
        AwaitDetail();
    }

    /// <summary>The player may have risen in rank on the way.</summary>
    void AwaitDetail() => TapUntil("screenBtn", () => play.CanTap("tools/view") && Detail.CanHideByBackButton(default));

    /// <summary>
    /// Taps before it asks, in every round, so the target may be tapped once more although the goal
    /// is already reached.
    /// </summary>
    void TapUntil(string target, Func<bool> reached) => Until(() =>
    {
        if (play.CanTap(target)) play.Tap(target);
        return reached();
    });

    void Back()
    {
        play.Step(90);
        play.Press(Key.Escape);
    }

    /// <summary>Skips the gauge, and holds the server to the preview.</summary>
    void Feed(UIUnitExpUpPage page, params string[] buttons)
    {
        foreach (var button in buttons) Tap(button);
        // What the page promises before the decision is compared twice afterwards: with the store,
        // which has the server's answer, and with the page itself.
        var promised = page.Shown;
        Tap("buttons/decide");
        TapUntil("skip", () => play.Sees("buttons/cancel"));
        Assert.Equal(promised, new(Dress(Courier).Lv, Dress(Courier).Exp));
        Assert.Equal(promised, page.Shown);
    }

    void SkipPerformance<T>() where T : UnitPerformance<T>
    {
        Until(() => UnitPerformance<T>.Instance != null);
        // The page is kept in a variable, so the wait watches the same object to its end. AnimComp
        // is called in each round while it is active, as one call need not finish it.
        var page = UnitPerformance<T>.Instance!;
        Until(() =>
        {
            if (page.Owner.Active) page.AnimComp();
            return !page.Owner.Active;
        });
        AwaitDetail();
    }

    /// <summary>
    /// Unlike PutOn, this does not wait for the overview, because an item worn by another unit
    /// raises a question first.
    /// </summary>
    void Choose(string place, int itemId)
    {
        Tap($"window/{place}");
        Tap($"item_{itemId}");
    }
}
