/*
 * Follows the player's belongings, from the item list with its sales, quizzes and books to the
 * arks with their levels, purity and fragments. OpenBelongings and OpenArk prepare an account and
 * open the page in question; TapAll then carries most of the walking and waits before each tap
 * until the target is there and no request is running. Several tests swap the connection for a
 * RefusingLine and check that a refused request pays nothing, blocks nothing and can be repeated.
 * Rewards are measured as differences in Store, read before and after.
 */
using Tessary.Common;
using Tessary.Resources;
using Tessary.UI.Unit;
using static Tessary.Data.ResponseMessage;

namespace Vantrel.Tests;

public class BelongingsJourneyTests : PlayedGame
{
    const int Breeze = 1, Hat = 3221, Etherion = 401;

    [Fact]
    public void ASaleBringsWhatItsWindowShowed()
    {
        OpenBelongings("22", "bt_material");
        var zel = Store.UserTeamInfo.zel;
        // The amount starts at one, so two taps on more make three pieces of 60 zel each, the 180
        // of the window.
        TapAll("星くず切手", "seller/sell", "amount/more", "amount/more");
        See("180");
        Tap("window/sell");
        Until(() => Store.UserTeamInfo.zel == zel + 180);
        Tap("window/decide");
        // The sale is over only when the dialog is gone and touches are accepted again.
        Until(() => SceneObject.FindComponent<UIItemDetailDialog>() == null
            && CommonUIManager.Instance.IsEnableTouch());
    }

    [Fact]
    public void EquipmentTellsWhatItsPassiveDoes()
    {
        OpenBelongings("21", "bt_accessory");
        TapAll("もどってきた帽子");
        See("STRが3%アップ");
        TapAll("window/decide", "四風のバッジ");
        See("window/description");
        Assert.False(play.Sees("window/speciality"));
    }

    [Fact]
    public void TheQuizIsRewardedAndABookKeepsItsPage()
    {
        OpenBelongings("22 23", "bt_important");
        var owned = Store.UserItem.ItemMaterialInfoList[Etherion].Possession;
        // The second answer is wrong in this run and right in the next, so only the second run may
        // earn the two pieces.
        TapAll("配達員検定", "window/decide", "content/next", "時計塔の棚", "消える", "走ったあと");
        TapAll("もう一度", "content/next", "時計塔の棚", "傘にもどる", "走ったあと");
        // The question whether to leave closes with the quiz.
        play.Press(Key.Escape);
        See("×2");
        TapAll("OkButton", "content/end");
        Assert.Equal(owned + 2, Store.UserItem.ItemMaterialInfoList[Etherion].Possession);

        TapAll("window/close", "局長のメモ", "window/decide");
        See("(01/03)");
        play.Step(30);
        play.Drag(new Vector2(600, 640), new Vector2(200, 640));
        See("(02/03)");
        // The book is closed on page two and opened again from its bookmark, which must lead back
        // there.
        TapAll("もどる", "window/decide", "しおりから");
        See("(02/03)");
    }

    [Fact]
    public void ReceivingAllTellsWhenNothingFits()
    {
        const int fullPurse = 36;
        SignUp();
        CloseLoginBonus();
        Ask(new DebugToolRequest($"{fullPurse}"));
        // Goes past the page, so the tap on its button is a second attempt and has to tell of the
        // limit.
        Ask(new MailReceiveRequest(MailReceiveRequest.UserMailOpeWayReceiveMulti, null));
        TapAll("presents", "すべて受け取る");
        See("所持上限");
    }

    [Fact]
    public void APageThatIsLeftHoldsNoArchive()
    {
        OpenBelongings("22 23", "bt_important");
        // Measured with the page already open, so what the list itself holds does not count
        // against the single items.
        var held = HeldArchives();
        foreach (var item in (string[])["絵はがき", "貯金箱", "局長のメモ", "ポツンの本"])
        {
            TapAll(item, "window/decide");
            play.Step(120);
            TapBack();
            TapAll("window/close");
            // Waited for rather than asserted, because an archive may be given back some frames
            // after its window has closed.
            Until(() => HeldArchives() == held);
        }
        TapAll("アーク", "春いちばん", "tools/library");
        Until(() => play.TapThrough("もどる", "ホーム"));
        TapAll("ホーム", "quest");
        Until(IsOnMap);
        Tap("もどる");
        Until(() => IsIn(SceneTypes.Home) && play.CanTap("quest"));
        Assert.Equal(held, HeldArchives());

        // Joins name and reference count of the archives in use, so a difference shows which one
        // was kept and how often.
        static string HeldArchives()
        {
            var store = AssetBundleManager.VirtualStorage!;
            return string.Join(' ', store.GetAllAssetBundleNames(includeVariant: true)!
                .Select(name => (name, holds: store.GetFileDetail(name)!.ReferencedCounter))
                .Where(static archive => archive.holds > 0));
        }
    }

    [Fact]
    public void ALevelThatTeachesNothingLeavesAnOrnamentInTheSkillsPlace()
    {
        SignUp();
        CloseLoginBonus();
        TapAll("アーク", "春いちばん", "footer/upgrade");
        See("味方1人のHPを回復");
        Assert.False(play.Sees("skill/heraldry"));
        var pane = SceneObject.FindComponent<UIArkDetailSkillDescription>()!;
        // Level 99 has no skill to show: Setup answers false and puts the ornament where the
        // description stood.
        Assert.False(pane.Setup(ArkDataHolder.GetData(Breeze)!, targetLevel: 99));
        See("skill/heraldry");
        Assert.False(play.Sees("味方1人のHPを回復"));
    }

    [Fact]
    public void ASkippedLevelOpensAnEpisode()
    {
        SignUp();
        CloseLoginBonus();
        TapAll("アーク", "春いちばん", "footer/upgrade", "window/decide", "screen");
        See("prompt");
        // The screen is tapped once to skip the performance and, after the prompt, once more to
        // leave it.
        play.Step(10);
        Tap("screen");
        Assert.Equal(2, Store.UserItem.ArkInfoList[1].Lv);

        var diamonds = Store.TotalDia;
        // The experience flies to the header first.
        Until(() => play.CanTap("tools/library"));
        play.Step(600);
        TapAll("tools/library", "lock/release", "OkButton");
        Until(() => !play.Sees("lock/release"));
        Assert.Equal(diamonds + 5, Store.TotalDia);
        Assert.False(CommonUIManager.Instance.IsEnableBlocker());
    }

    [Fact]
    public void TheListHoldsExactlyWhatMatchesInTheChosenOrder()
    {
        OpenBelongings("22", "bt_material");
        var list = SceneObject.FindComponent<UIItemList2>()!;
        Func<UIItemData, int>[] keys =
            [item => item.id, item => item.subType, item => item.rarity, item => item.possession, item => item.zelSell];
        // The numbers stand in the order of the filter's switches, not by size: switch 3 belongs
        // to kind 2.
        int[] kinds = [1, 3, 4, 2];
        foreach (var (factor, key) in keys.Index())
            for (var switches = 0; switches < 1 << kinds.Length; switches++)
            {
                // The direction alternates with the parity of both counters, so each key is tried
                // in both directions without doubling the 80 rounds.
                var isDescending = int.IsOddInteger(switches + factor);
                Store.SetSortParamData(
                    "UIItemList2Material",
                    new() { Index = factor, Order = (UISortDialogBase.SortOrder)(isDescending ? 1 : 0) });
                // The pattern is changed in place; no call stores it, and the list reads it at the
                // next Setup.
                var pattern = Store.GetFilterParamData("UIItemList2Material")!.Patterns[0];
                // Bit i turns on switch i: 5 is binary 0101 and lets kinds 1 and 4 through.
                for (var i = 0; i < kinds.Length; i++) pattern[i] = (switches >> i & 1) != 0;
                list.Setup(Tessary.Constants.Game.ItemCategory.Material);

                var items = list.GetCurrentDataList();
                // With no switch on, everything passes. Ties are settled by the id before the
                // whole order is reversed, so ids descend along with the key.
                var expected = items.Where(item => switches == 0 || pattern[Array.IndexOf(kinds, item.subCategory)])
                    .OrderBy(key).ThenBy(static item => item.id);
                Assert.Equal(isDescending ? expected.Reverse() : expected, list.Orders.Select(index => items[index]));
            }
    }

    [Fact]
    public void AnOpenListFollowsThePlayersData()
    {
        OpenBelongings("22", "bt_material");
        var list = SceneObject.FindComponent<UIItemList2>()!;
        var sold = list.GetCurrentDataList()[0];
        // Sells everything of the first item past the open list, which has to drop the row by
        // itself within one frame.
        Ask(new ItemSellRequest(false,
            [new() { type = sold.itemType, itemID = sold.id, amount = sold.possession }]));
        play.Step();
        Assert.DoesNotContain(sold, list.GetCurrentDataList());
    }

    [Fact]
    public void TheBoxOpensToItsCodeAndAMaterialLeadsToItsQuest()
    {
        OpenBelongings("22 23 40", "bt_important");
        var diamonds = Store.TotalDia;
        TapAll("局長の小箱", "window/decide");
        Until(() => SceneObject.FindComponent<UIItemUnlockDialog>() != null);
        play.Step(40);
        play.Tap(SceneObject.FindComponent<UIItemUnlockDialog>()!.Owner.GetBelow<UICustomInputField>()!.Owner);
        play.Type("8429");
        // The dialog's buttons are told apart by name: the first that is not close confirms the
        // code.
        play.Tap(SceneObject.FindComponent<UIItemUnlockDialog>()!.Owner.GetAllBelow<UIProxyButton>()
            .First(static button => button.Owner.Name != "close").Owner);
        TapAll("OkButton", "window/close");
        Assert.Equal(diamonds + 30, Store.TotalDia);

        TapAll("bt_material", "クッキー", "手に入る場所", "行く");
        Until(() => IsIn(SceneTypes.AreaMap) && play.Sees("はじめての配達"));
    }

    [Theory, InlineData(0), InlineData(150), InlineData(300), InlineData(500)]
    public void FullPurityEndsAlikeWhereverItIsSkipped(int frames)
    {
        OpenArk();
        // Five steps of 200 lead to 1000, which the page shows in tenths of a percent: 200 reads
        // 20.0%.
        for (var purity = 200; purity <= 1000; purity += 200)
        {
            TapAll("ether/plus");
            See($"{purity / 10}.0%");
            Tap("window/decide");
            Until(() => Store.UserItem.ArkInfoList[Breeze].Purity == purity);
        }
        See("screen");
        // The celebration is interrupted at different points, from the first frame on. If it no
        // longer takes a tap by then, the tap is left out.
        play.Step(frames);
        if (play.CanTap("screen")) Tap("screen");
        TapAll("OkButton", "screen");
        Until(() => play.CanTap("tools/library") && !play.Sees("prompt"));
        // Exactly one hat, whether the reward came by skipping or by watching.
        Assert.Equal(1, Store.UserItem.ItemEquipInfoList[Hat].Possession);
    }

    [Fact]
    public void AnArkThatCamePureIsCelebratedAndLeavesTheCoverToItsCaller()
    {
        SignUp();
        CloseLoginBonus();
        Ask(new DebugToolRequest("56"));
        var isGone = false;
        UIArkDetail.CreateInstance()!.EnterModal(
            ArkDataHolder.GetData(Breeze)!, UIArkDetail.ViewMode.Simple, true, () => isGone = true);
        TapAll("OkButton", "screen", "もどる");
        Until(() => isGone);
        // The page closes but leaves the fader up; whoever opened it has to lift it in the
        // callback.
        Assert.True(CommonUIManager.Instance.IsShowFader());
    }

    [Theory]
    [InlineData("footer/upgrade", ActionkeyConst.URL_ARK_LV_UP), InlineData("ether/plus", ActionkeyConst.URL_ARK_TUNE)]
    [InlineData("tools/library", ActionkeyConst.URL_EXPLAIN_OPEN)]
    public void ARefusalShowsNoRewardAndLeavesNoBlock(string button, string url)
    {
        var isEpisode = url == ActionkeyConst.URL_EXPLAIN_OPEN;
        // The episode can be released only after the ark has gained a level, so that case raises
        // it first.
        OpenArk(isRaised: isEpisode);
        TapAll(button);
        play.Step(60);
        // Read before the line is swapped and compared at the end, so diamonds, souls and material
        // must all be untouched.
        var owned = Owned();
        Platform.HttpRequest.Carrier = new RefusingLine(Machine, url, ResponseMessage.MSG_CMD.CMD_MESSAGE);
        Tap(isEpisode ? "lock/release" : "window/decide");
        Until(() => play.CanTap("OK"));
        Assert.False(play.Sees("OkButton") || play.Sees("screen"));
        // A refusal may lead back to Home or leave the window open, and either way out is
        // accepted.
        Until(() => play.TapThrough("OK", "quest") || play.CanTap("window/decide"));
        Assert.False(CommonUIManager.Instance.IsEnableBlocker());
        Assert.Equal(owned, Owned());

        static (int, int, int) Owned() =>
            (Store.TotalDia, Store.UserItem.SoulInfo.Blue, Store.UserItem.ItemMaterialInfoList[Etherion].Possession);
    }

    [Fact]
    public void AnOutfitReleasesAnEpisodeAndShowsItsProfileAndVoices()
    {
        SignUp();
        CloseLoginBonus();
        foreach (var command in (string[])["55", "70"]) Ask(new DebugToolRequest(command));
        // The holders are emptied after the debug commands, so the unit is built from the data
        // those left behind.
        DataHolders.Clear();
        var unit = UnitDataHolder.GetUnit(Store.UserUnit.PublicInfo.UnitDressInfoList.Keys
            .Select(static dress => MasterUtil.GetUnitDressMst(dress).UNIT_ID).Min());
        UIUnitDetail.CreateInstance()!.EnterModal(unit, UIUnitDetail.ViewMode.Standard);
        var diamonds = Store.TotalDia;
        play.Step(120);
        TapAll("tools/library", "lock/release", "OkButton");
        Until(() => !play.Sees("lock/release"));
        Assert.Equal(diamonds + 5, Store.TotalDia);
        TapAll("footer/profile", "footer/voices", "朝いちばんの鼻歌", "もどる");
        Until(() => play.CanTap("tools/library"));
    }

    [Fact]
    public void ATouchedFragmentLeadsToTheViewerAndPaysThereOnce()
    {
        OpenArk();
        var owned = Store.UserItem.ItemMaterialInfoList[Etherion].Possession;
        var fragment = SceneObject.FindComponent<ArkFragmentData>()!;
        EnterViewer();
        // The first touch only opens the viewer; the reward belongs to the second, made inside it.
        Assert.Equal(owned, Store.UserItem.ItemMaterialInfoList[Etherion].Possession);
        TouchFragment();
        See("OkButton");
        play.Step(60);
        // While the reward is shown, dragging must not move the view. It moves again after the
        // confirmation.
        Assert.False(FollowsFinger());
        // Its sign ends when the reward has been seen.
        Assert.True(fragment.Owner.Get<BoxCollider>()!.Enabled);
        TapAll("OkButton");
        play.Step(60);
        Assert.True(FollowsFinger());
        Assert.False(fragment.Owner.Get<BoxCollider>()!.Enabled);
        Assert.False(fragment.IsActivate() || fragment.IsShowDebris);
        Assert.Equal(owned + 1, Store.UserItem.ItemMaterialInfoList[Etherion].Possession);
        TapBack();
        Until(() => play.CanTap("tools/library"));

        // Tells by trying: it drags and compares the camera's position, so a call that returns
        // true has also moved the view.
        bool FollowsFinger()
        {
            var view = fragment.Owner.GetAbove<LayerViewPoint>()!.GetCamera()!.Transform;
            var place = view.Position;
            play.Drag(new Vector2(300, 500), new Vector2(600, 900));
            return view.Position != place;
        }
    }

    [Theory, InlineData(MSG_CMD.CMD_RETURN), InlineData(MSG_CMD.CMD_MESSAGE)]
    public void ARefusedSaleKeepsTheGoodsAndCanBeMadeAgain(MSG_CMD command)
    {
        OpenBelongings("22", "bt_material");
        var zel = Store.UserTeamInfo.zel;
        Refuse(ActionkeyConst.URL_ITEM_SELL, command, () => TapAll("星くず切手", "seller/sell", "window/sell"));
        Assert.Equal(zel, Store.UserTeamInfo.zel);
        // CMD_MESSAGE loads the scene anew, so the way to the item has to be walked again; after
        // CMD_RETURN the page is still there.
        if (command == MSG_CMD.CMD_MESSAGE) TapAll("メニュー", "belongings", "bt_material", "星くず切手");
        TapAll("seller/sell", "window/sell");
        Until(() => Store.UserTeamInfo.zel == zel + 60);
    }

    [Theory, InlineData(MSG_CMD.CMD_RETURN), InlineData(MSG_CMD.CMD_MESSAGE)]
    public void ARefusedQuizPaysNothingAndCanBeTakenAgain(MSG_CMD command)
    {
        string[] answers = ["content/next", "時計塔の棚", "傘にもどる", "走ったあと"];
        OpenBelongings("23", "bt_important");
        Refuse(ActionkeyConst.URL_QUIZ_CLEAR, command, () => TapAll(["配達員検定", "window/decide", .. answers]));
        // Only command 23 was sent, without materials, so the entry must be missing altogether.
        // That is why the end can expect exactly 2.
        Assert.False(Store.UserItem.ItemMaterialInfoList.ContainsKey(Etherion));
        if (command == MSG_CMD.CMD_RETURN) TapAll("content/retry");
        else TapAll("メニュー", "belongings", "bt_important", "配達員検定", "window/decide");
        TapAll([.. answers, "OkButton"]);
        Assert.Equal(2, Store.UserItem.ItemMaterialInfoList[Etherion].Possession);
    }

    [Theory, InlineData(MSG_CMD.CMD_RETURN), InlineData(MSG_CMD.CMD_MESSAGE)]
    public void ARefusedFindStaysToBeFound(MSG_CMD command)
    {
        OpenArk();
        var owned = Store.UserItem.ItemMaterialInfoList[Etherion].Possession;
        EnterViewer();
        // TouchFragment itself is the refused action, so the fragment has to show its debris again
        // for the second touch.
        Refuse(ActionkeyConst.URL_ARK_FRAGMENT_FIND, command, TouchFragment);
        Assert.Equal(owned, Store.UserItem.ItemMaterialInfoList[Etherion].Possession);
        if (command == MSG_CMD.CMD_MESSAGE)
        {
            TapAll("アーク", "春いちばん");
            play.Step(120);
            EnterViewer();
        }
        TouchFragment();
        TapAll("OkButton");
        Assert.Equal(owned + 1, Store.UserItem.ItemMaterialInfoList[Etherion].Possession);
    }

    /// <summary>Up to where the refusal has been read, and the game takes touches again.</summary>
    void Refuse(string url, MSG_CMD command, Action ask)
    {
        // The line stays in place after this method, yet the callers repeat the same request and
        // expect success: it refuses once.
        Platform.HttpRequest.Carrier = new RefusingLine(Machine, url, command);
        ask();
        See("メッセージ");
        play.Step(120);
        // Checked before the message is closed and again long after, so a reward that comes late
        // is caught as well.
        Assert.False(play.Sees("OkButton"));
        Tap(command == MSG_CMD.CMD_RETURN ? "戻る" : "OK");
        play.Step(300);
        Assert.False(play.Sees("OkButton") || CommonUIManager.Instance.IsEnableBlocker());
        Assert.True(CommonUIManager.Instance.IsEnableTouch());
        // The scene was loaded anew, and no window has outlived it.
        if (command == MSG_CMD.CMD_MESSAGE)
            Assert.Empty(SceneObject.FindComponents<Tessary.UI.Common.UICommonWindow>());
    }

    static void EnterViewer()
    {
        TouchFragment();
        Until(() => SceneObject.FindComponent<ArkFragmentManager>()!.IsViewMode);
    }

    static void TouchFragment()
    {
        // The debris must be showing before the touch. The point is the collider's center, carried
        // to the screen by the camera of the fragment's own layer.
        play.Step(60);
        var fragment = SceneObject.FindComponent<ArkFragmentData>()!;
        Until(() => fragment.IsShowDebris);
        var place = fragment.Transform.Position + fragment.Owner.Get<BoxCollider>()!.Center;
        play.Tap(fragment.Owner.GetAbove<LayerViewPoint>()!.GetCamera()!.WorldToScreen(place).AsVector2());
    }

    /// <summary>
    /// The level is raised by request before the page opens, so the page shows it from the start
    /// and no performance has to be skipped.
    /// </summary>
    void OpenArk(bool isRaised = false)
    {
        SignUp();
        CloseLoginBonus();
        Ask(new DebugToolRequest("22"));
        if (isRaised) Ask(new ArkLvUpRequest(Breeze, false));
        TapAll("アーク", "春いちばん");
        play.Step(120);
    }

    /// <summary>
    /// goods holds debug command numbers separated by spaces, sent in that order before the menu is
    /// opened.
    /// </summary>
    void OpenBelongings(string goods, string tab)
    {
        SignUp();
        CloseLoginBonus();
        foreach (var command in goods.Split(' ')) Ask(new DebugToolRequest(command));
        TapAll("メニュー", "belongings", tab);
        play.Step(40);
    }

    void TapAll(params string[] targets)
    {
        foreach (var target in targets)
        {
            // The order matters: the target has to be seen, running requests have to end, and the
            // frames let the page settle, because a tap during any of these could go astray.
            See(target);
            Until(() => !ConnectManager.IsAtWork);
            play.Step(40);
            // An icon's name lies below what can be touched.
            if (Aim.Find(target).GetAbove<Tessary.UI.Base.UIIconicButton>() is { } icon) play.Tap(icon.Owner);
            else Tap(target);
        }
    }
}
