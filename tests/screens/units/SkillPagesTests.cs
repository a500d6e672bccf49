/*
 * Plays the pages around a unit's skills, episodes and conquests from a newly signed-up account.
 * Begin makes the account and stocks it through debug commands, OpenSkillPage walks from the home
 * footer to the skill page, and the tests then tap on by element name or shown text. Ask sends a
 * request past the pages, either to prepare something or to change the server's state under an
 * open page. Back, Leave and AwaitBoard hold the waiting that transitions need, so the steps
 * between them can stay plain.
 */
using Tessary.UI.Unit;

namespace Vantrel.Tests;

/// <summary>Skills, the ability board, episodes and conquests, through the real pages and the real server.</summary>
public sealed class SkillPagesTests : PlayedGame
{
    const int Ren = 101, Courier = 101001, RenSoul = 101, Hammer = 1301, Twine = 301;
    const int Ember = 20101, Frost = 20102, Mend = 20105, Mallet = 204, EpisodePiece = 15;
    /// <summary>
    /// Numbers of debug commands, sent to the server as text through DebugToolRequest, unlike the
    /// rows above, which name game data.
    /// </summary>
    const int Equipment = 21, Materials = 22, Souls = 26, Magics = 50, Passives = 51, AlmostLearned = 66;
    const string RenName = "レン・アカツキ";

    static UIUnitAbilityBoard Board => UIUnitAbilityBoard.Instance!;
    static int HeldSouls => GrowthCosts.Owned(CmnItemType.CmnItemTypeItemUnitSoul, RenSoul);
    static int HeldTwine => GrowthCosts.Owned(CmnItemType.CmnItemTypeItemMaterial, Twine);

    /// <summary>
    /// Looked up anew at every read, so an assertion after a request does not look at a unit kept
    /// from before it.
    /// </summary>
    static UIUnitData Unit => UnitDataHolder.GetUnit(Ren);

    [Fact]
    public void ASetWithinTheCapIsSavedAndFoughtWith()
    {
        OpenSkills(Magics, Materials);
        foreach (var magic in (string[])["ヒダネ", "シモバシラ", "ツクロイ"]) Tap(magic);
        Back();
        // Declining keeps the page open, and the raise below starts from there.
        Tap("いいえ");

        // From 10 to 13.
        var twine = HeldTwine;
        Tap("cost/raise");
        // The dialog already offers one step above the current cap, 11, so two taps make 13.
        Tap("cap/more");
        Tap("cap/more");
        // The price is read off the dialog before the purchase, which holds the server to what the
        // player was shown. The label's path speaks of souls, but the amount is compared with the
        // twine.
        var price = int.Parse(
            SceneObject.FindComponent<UIUnitSkillCostLimitGroup>()!.Transform.Find(
                "souls/use")!.Owner.Get<UI.Label>()!.Text);
        Tap("raiseCap");
        Tap("window/yes");
        Until(() => SceneObject.FindComponent<UICmnResult>() != null);
        Assert.Equal((13, twine - price), (Unit.skillCost, HeldTwine));
        Tap("OK");
        Back();
        Leave();

        Ask(new GetUserInfoRequest());
        Assert.Equal([Ember, Frost, Mend], Unit.equippedMagics);
        Back();
        Back();
        Depart("はじめての配達");
        Assert.Equal(3, AwaitFight().PlayerParty.UnitList[0].GetSkillHolder().MagicList.Count);
    }

    [Fact]
    public void EquipmentGoesWithThePassiveThatAllowedIt()
    {
        Begin(Passives, Equipment);
        // The passive has to be on the unit before the hammer that it allows.
        Ask(new UnitSkillEditRequest([new()
        {
            unitDressID = Courier, magicInfo = "", passiveSkillInfo = $"{Mallet}",
        }]));
        Ask(new UnitEquipRequest([UIUnitEquipmentPage.MakeEquipEditParam(Courier, new() { Weapon = Hammer })]));
        OpenSkillPage();
        Tap("passive/button");
        Tap("小包きたえ");
        // This choice leaves the hammer's condition alone: the page closes without a question and
        // the weapon stays.
        Leave();
        Assert.Equal(Hammer, Weapon());

        Tap("bt_skill");
        Tap("passive/button");
        Tap("消印の心得");
        Back();
        // No returns to the page and leaves the hammer where it is. Yes, further down, saves the
        // set and takes the hammer off with the passive, which leaves 0 in the weapon's place.
        Tap("window/no");
        Assert.Equal(Hammer, Weapon());
        Back();
        Tap("window/yes");
        Until(() => !UIUnitSkillPage.Instance!.Owner.Active);
        Assert.Equal(0, Weapon());
        Assert.DoesNotContain(Mallet, Unit.equippedAutoSkills!);

        static int Weapon() => Unit.GetNowDressInfo().equipInfo.EquippedId.Weapon;
    }

    [Fact]
    public void ALockedEpisodeOpensOnTheBoard()
    {
        Begin(Souls);
        Tap("episodes");
        Tap("item(Clone)/face");
        Tap("cover");
        AwaitBoard();

        var souls = HeldSouls;
        Tap($"piece_{EpisodePiece}/button");
        Tap("window/decide");
        Tap("window/yes");
        // Escape is pressed for as long as the demonstration has not begun. A busy transition ends
        // this wait too; the next one lasts until the demonstration is over.
        Until(() =>
        {
            if (!Board.IsDemonstration) play.Press(Key.Escape);
            return Board.IsDemonstration || Board.IsTransitionBusy();
        });
        Until(() => !Board.IsDemonstration);
        Assert.True(Board.GetAbilityIcon(EpisodePiece)!.IsActivated);
        Assert.Equal(souls - 3, HeldSouls);

        Back();
        Tap("走る理由");
        // Both are awaited: the switch tells that the episode was gone through, and the scene must
        // have been left as well.
        Skip(() => Store.IsSwitch("19111", false) && !IsIn(SceneTypes.Adv));
    }

    [Fact]
    public void ABattleEpisodeIsFoughtAndLeadsHome()
    {
        Begin(Souls);
        Ask(new UnitDressAbilityPieceOpenRequest(Courier, EpisodePiece));
        Tap("episodes");
        Tap("item(Clone)/face");
        Tap("近道は遠い");
        Tap("助っ人なしで行く");
        Tap("出発！");
        DecideWave(true);
        Skip(() => IsIn(SceneTypes.BattleResult));
        // Which buttons appear, and in what order, is left open. The scene is asked again before
        // each tap, so nothing is tapped once the result has been left.
        Until(() =>
        {
            foreach (var button in (string[])["OK", "いいえ", "つぎへ", "screenBtn", "もどる"])
                if (IsIn(SceneTypes.BattleResult) && play.CanTap(button)) play.Tap(button);
            return IsIn(SceneTypes.Home);
        });
        var episodes = UIUnitStorySelectUnitPage.GetUnitParam(Unit, Unit.GetNowDressInfo())!.unitStoryParams;
        // Only the second episode was fought, so the first must still count as not cleared.
        Assert.Equal([false, true], episodes.Select(static episode => episode.QuestData.clear));
    }

    [Fact]
    public void AnArksSkillIsLearnedAndItsMasteryIsTold()
    {
        Begin();
        Depart("はじめての配達");
        WinQuest();
        LeaveResult();
        var skill = Unit.learningSkills.First(static skill => !skill.mastered);
        Assert.True(skill.curAP > 0);

        Ask(new DebugToolRequest($"{AlmostLearned}"));
        Depart("雨傘たちの行列");
        WinQuest();
        Until(() =>
        {
            foreach (var button in (string[])["OK", "つぎへ", "screenBtn"])
                if (play.CanTap(button)) play.Tap(button);
            return SceneObject.FindComponents<UIUnitSkillNoticeItem>().Exists(static notice => notice.IsReady);
        });
        See(skill.name);

        // DecideWave is called only in the battle's main state, so a following wave is won when it
        // gets there, until the result scene ends the wait.
        static void WinQuest() => Skip(() =>
        {
            if (BattleManager.IsValid && BattleManager.Instance.IsNowState(BattleManager.StateType.Main))
                DecideWave(true);
            return IsIn(SceneTypes.BattleResult);
        });
    }

    [Fact]
    public void MagicsAreSortedFilteredAndTakenOffAndARefusedRaiseShowsNothing()
    {
        OpenSkills(Magics, Materials);
        // Single throws unless exactly one list is active, so the test cannot read a hidden one by
        // mistake.
        var list = SceneObject.FindComponents<UIUnitSkillList>().Single(static list => list.Owner.Active);
        Tap("並び順");
        Tap("keys/cost");
        Tap("window/decide");
        Until(() => Shown()[^1] == Mend);
        Tap("ヒダネ");
        Tap("しぼり込み");
        Tap("roles/heal");
        Tap("window/decide");
        Assert.Equal([Mend], Shown());

        // Also what the filter hides.
        Tap("ツクロイ");
        Tap("content/reset");
        Tap("はい");
        // ヒダネ was chosen before the filter hid it, so the set counts as unchanged again only if
        // the reset took it off along with ツクロイ.
        Until(() => !UIUnitSkillPage.Instance!.CheckSkillSetChanged());

        Tap("cost/raise");
        // Goes past the open dialog, so the raise confirmed next starts from a state the dialog
        // does not know.
        Ask(new UnitCostTuneRequest(Courier, (int)SkillSetType.Passive, 10));
        Tap("raiseCap");
        Tap("window/yes");
        Until(() =>
        {
            // Asserted in every round of the wait, so a result that showed only briefly would be
            // caught too.
            Assert.True(SceneObject.FindComponent<UICmnResult>() == null);
            return play.TapThrough("OK", "quest");
        });

        // Orders holds indexes into Datas, so this gives the ids as the player sees them, after
        // sorting and filtering.
        int[] Shown() => [.. list.Orders.Select(i => ((UIUnitSkillItem.Parameter)list.Datas[i]!).SkillData.id)];
    }

    [Fact]
    public void AConquestBringsWhatItsDialogShows()
    {
        Begin();
        OpenDungeon(1);
        Tap("tabs/conquests");
        var diamonds = Store.TotalDia;
        Tap("conquest2/act");
        // The list is shown anew below the question.
        Ask(new CycleAreaUpdate());
        Tap("はい");
        Until(() => Store.TotalDia == diamonds - 10);

        Tap("conquest1/act");
        Tap(RenName);
        Tap("setOut");
        Until(() => SceneObject.FindComponent<UIConquestUnitDot>() is { IsCreate: true });
        Tap("時間変更");
        Tap("longer");
        Tap("setOut");
        Until(() => Store.UserConquerQuestInfoList[1].ConquerTimeId == 2);

        Machine.Clock.Now += TimeSpan.FromMinutes(16);
        Ask(new CycleAreaUpdate());
        Tap("受け取る");
        Tap("OK");
        // Begin was given no goods here, so these 10 are the whole yield of the first conquest.
        Assert.Equal(10, HeldSouls);

        // It comes back while the player chooses another time.
        Tap("conquest1/act");
        Tap(RenName);
        Tap("setOut");
        Tap("時間変更");
        Machine.Clock.Now += TimeSpan.FromMinutes(16);
        Ask(new CycleAreaUpdate());
        Tap("setOut");
        Tap("OK");
        Assert.True(HeldSouls > 10);
    }

    void Begin(params int[] goods)
    {
        SignUp();
        CloseLoginBonus();
        foreach (var id in goods) Ask(new DebugToolRequest($"{id}"));
    }

    void OpenSkills(params int[] goods)
    {
        Begin(goods);
        OpenSkillPage();
    }

    void OpenSkillPage()
    {
        Tap("footer_bt_03_off");
        Tap(RenName);
        // A page that accepts the back key has finished coming in; a tap before that could be
        // lost.
        Until(() => play.CanTap("bt_skill") && UIUnitDetail.Instance!.CanHideByBackButton(default));
        Tap("bt_skill");
    }

    /// <summary>
    /// Fits only where leaving raises no question. With one open, the skill page would stay active
    /// and the wait could not end.
    /// </summary>
    void Leave()
    {
        Back();
        Until(() => !UIUnitSkillPage.Instance!.Owner.Active && UIUnitDetail.Instance!.CanHideByBackButton(default));
    }

    void AwaitBoard()
    {
        // Instance is tested first because Board assumes that it is not null.
        Until(() => UIUnitAbilityBoard.Instance != null && !Board.IsTransitionBusy());
        play.Step(70);
    }

    void Back()
    {
        // The frames let a running transition end, so that Escape meets the page the test means.
        play.Step(90);
        play.Press(Key.Escape);
    }
}
