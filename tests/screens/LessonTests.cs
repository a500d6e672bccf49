/*
 * Plays the tutorial lessons as a new player would, and also interrupts, blocks and repeats them.
 * Most tests reach Home through StartAtHomeWith, which leaves the prologue's battle with a chosen
 * set of switches marked as done. FollowToTheEnd then taps whatever Pupil shows as lit until the
 * lesson is over, and AssertFirstIsDone compares the player's units, party and switches with the
 * expected outcome. Meanwhile each log line about a lesson given up is gathered in givenUp, which
 * must be empty when the test is disposed of.
 */
using Ovrane.Localization;
using Tessary.Scene;
using Tessary.Tutorial;
using Tessary.UI.Unit;

namespace Vantrel.Tests;

/// <summary>A new player, who taps only what is lit.</summary>
public sealed class LessonTests : PlayedGame
{
    /// <summary>
    /// The first three are unit ids expected in party slots 0, 1 and 2, Breeze is the ark expected
    /// in slot 0, and FirstDraw is the draw that the first lesson makes.
    /// </summary>
    const int Ren = 101, Hina = 102, Gou = 103, Breeze = 1, FirstDraw = 90;
    /// <summary>
    /// Switch ids as the server and the Store take them, several in one string parted by commas.
    /// They can be joined with a further comma, as Progress and the screens' test do.
    /// </summary>
    const string Prologue = "1394,2001", Board = "2003", Drawn = "3030", FirstLessons = "3001,3002,3003,3004";

    readonly List<string> givenUp = [];

    public LessonTests() : base(lessons: true) => Log.Written += NoteGivenUp;

    static TutorialManager Lessons => TutorialManager.Instance;

    static CommonUIManager Common => CommonUIManager.Instance;

    /// <summary>
    /// The assertion comes last so that a failure cannot keep the base class from cleaning up. A
    /// test that provokes a lesson to give up has to clear the list itself.
    /// </summary>
    public override void Dispose()
    {
        Log.Written -= NoteGivenUp;
        base.Dispose();
        Assert.Empty(givenUp);
    }

    [Fact]
    public void FromSignUpOverPrologueAndFirstDrawToTheBoard()
    {
        play.Register();
        var tips = 0;
        // The condition does the playing: each evaluation turns a tips page if there is one, or
        // else attacks. A page turned counts as a tip, and two are expected before Home.
        Skip(() =>
        {
            if (play.TurnPage()) tips++;
            else if (play.CanTap("attack")) play.Tap("attack");
            return IsIn(SceneTypes.Home);
        });
        Assert.Equal(2, tips);
        Assert.False(Lessons.IsTutorialActive(1010));

        FollowToTheEnd();
        AssertFirstIsDone();
        // Nothing else stands before the first delivery.
        Assert.Equal(0, Store.OpeCycleHomeUpdate.LoginBonusReceiveFlag);

        Depart("はじめての配達");
        DecideWave(isWin: true);
        DecideWave(isWin: true);
        Skip(() => IsIn(SceneTypes.BattleResult));
        Until(() =>
        {
            // Taps whichever of the result's buttons answers. The scene is checked again for each
            // button, because the tap before may already have led away, and a button of the same
            // name on the next scene must be left alone.
            foreach (var button in (string[])["OK", "いいえ", "つぎへ", "screenBtn", "もどる"])
                if (IsIn(SceneTypes.BattleResult) && play.CanTap(button)) play.Tap(button);
            return Lessons.IsRunningTutorial;
        });
        Assert.True(IsIn(SceneTypes.AreaMap));
        FollowToTheEnd();
        Assert.IsType<UIUnitAbilityBoard>(UIPageManager.Instance.GetPage(0));
        Assert.False(Lessons.IsTutorialActive(1081));
    }

    /// <summary>The board's lesson finds the lead unit by its name, which each language has its own of.</summary>
    [Fact]
    public void TheFirstLessonsFindTheirButtonsInEnglish()
    {
        StartAtHomeWith(Prologue);
        LanguageManager.Instance.ChangeCurrent(Language.en);
        // Changed in the running game and also saved, so that the language holds beyond the reboot
        // that follows.
        SaveUtil.SaveLanguage(Language.en);
        Reboot();
        LeaveTitle();
        Tap("Yes");
        FollowToTheEnd();
        AssertFirstIsDone();

        Ask(new UpdateSwitchInfoRequest([Board]));
        Assert.True(Lessons.TryStartTutorial(TutorialType.AbilityBoard));
        // Follow taps as a side effect and is reached only while the unit is not lit, so the wait
        // stops right before that tap. The second half ends it as well if the lesson is over
        // without lighting the unit.
        Until(static () => IsLit("Ren Akatsuki") || (!play.Follow() && IsOver()));
        FollowToTheEnd();
        Assert.IsType<UIUnitAbilityBoard>(UIPageManager.Instance.GetPage(0));
        Assert.False(Lessons.IsTutorialActive(1081));
    }

    /// <summary>Each start gets one tap further than the one before could have, so every step is left once.</summary>
    [Fact]
    public void LeftAfterAnyTapTheFirstLessonEndsTheSame()
    {
        StartAtHomeWith(Prologue);
        // The count grows by one with each start that completes nothing new: one tap, then two,
        // then three. When a stage is completed, taps is set to 0 and the loop's increment makes
        // it 1 for the stage that follows.
        for (var taps = 1; Lessons.IsRunningTutorial; taps++)
        {
            var reached = Progress();
            for (var i = 0; i < taps && Lessons.IsRunningTutorial; i++) Until(() => play.Follow() || IsOver());
            // A request sent by the last tap may still set a switch, so it has to finish before
            // the progress is read and the game is rebooted.
            Until(static () => !ConnectManager.IsAtWork);
            if (Progress() > reached) taps = 0;
            LogInAgain();
        }
        AssertFirstIsDone();

        // Counts how many of the five ids are switched on, so the result runs from 0 to 5 and
        // grows as the lesson is saved.
        static int Progress() => $"{FirstLessons},{Drawn}".Split(',').Count(static id => Store.IsSwitch(id, false));
    }

    [Fact]
    public void WhatIsLitStaysInItsPlaceWhenItsListIsLaidOutAnew()
    {
        StartAtHomeWith(Prologue);
        Until(static () => Pupil.Lit is { Name: "ark(Clone)" } || (!play.Follow() && IsOver()));
        var place = Pupil.Lit!.Transform.Position;
        // Laying the list out again may move or rebuild its items. The lit ark must be at the same
        // position two frames later, and the lesson must still be playable to its end.
        SceneObject.FindComponent<UIArkList2>()!.LayoutItems();
        play.Step(2);
        Assert.Equal(place, Pupil.Lit!.Transform.Position);
        FollowToTheEnd();
        AssertFirstIsDone();
    }

    [Fact]
    public void AllThatIsLitAnswersAndNothingElse()
    {
        StartAtHomeWith(Prologue);
        Until(static () => IsLit("bt_ark_icon") || (!play.Follow() && IsOver()));
        // Aims at the middle of the object by position, without asking whether it can be tapped.
        // Group 1 is not part of the lit area, so the lesson must stay where it is; group 0
        // belongs to it and moves it on.
        TapMiddle("DeckUnitGroup_1");
        play.Step(60);
        Assert.True(IsLit("bt_ark_icon"));
        TapMiddle("DeckUnitGroup_0");
        Until(static () => IsLit("ark(Clone)"));
        TapMiddle("ark(Clone)/name");
        Until(static () => !IsLit("ark(Clone)"));
        FollowToTheEnd();
        AssertFirstIsDone();

        static void TapMiddle(string name) => play.Tap(Aim.CenterOf(Aim.Find(name)));
    }

    [Fact]
    public void EachChainRunsOnceAndEndsNoOther()
    {
        StartAtHomeWith(Prologue);
        FollowToTheEnd();
        Ask(new UpdateSwitchInfoRequest([Board]));
        // The range leaves out the first and the last value of the enum. Each chain in between has
        // to start, refuse another while it runs, and refuse to start a second time.
        foreach (var type in Enum.GetValues<TutorialType>()[1..^1])
        {
            Assert.True(Lessons.TryStartTutorial(type), $"{type}");
            Assert.False(Lessons.TryStartTutorial(TutorialType.Dress));
            FollowToTheEnd();
            Assert.False(Lessons.TryStartTutorial(type), $"{type}");
        }

        // The last lesson comes with a unit's second outfit.
        Ask(new DebugToolRequest("26"));
        LogInAgain();
        Tap("footer_bt_03_off");
        // Looks for an outfit that can be unlocked and whose unit already owns one, by comparing
        // unit ids. Outfits of units without any are passed over, as they would not be a second
        // one.
        var second = UIUnitDressConbinedGrid.ListLiberable().First(static dress => Store.UserUnit.PublicInfo
            .UnitDressInfoList.Keys.Any(owned => UnitOf(owned) == UnitOf(dress.UnitDressID)));
        Tap($"dress_{second.UnitDressID}");
        Tap("window/decide");
        // The page shown for the new outfit is tapped away as often as it answers, until the
        // lesson has started.
        Until(static () =>
        {
            if (play.CanTap("FirstGetPage(Clone)/touch")) play.Tap("FirstGetPage(Clone)/touch");
            return Lessons.IsRunningTutorial;
        });
        FollowToTheEnd();
        Assert.IsType<UIUnitDetail>(UIPageManager.Instance.GetPage(0));
        Assert.All(MasterUtil.GetTutorialMstAccessor(),
            static row => Assert.False(Lessons.IsTutorialActive(row.TUTORIAL_ID)));

        static int UnitOf(int dressId) => MasterUtil.GetUnitDressMst(dressId).UNIT_ID;
    }

    [Fact]
    public void ScreensExplainThemselvesWhenTheyFirstOpen()
    {
        // With the first lessons marked as done as well, none is running at Home, and each
        // screen's own lesson can start when it opens.
        StartAtHomeWith($"{Prologue},{FirstLessons}");
        Tap("footer_bt_03_off");
        Tap("レン・アカツキ");
        Learn("bt_skill", 1070);
        GoHome();
        Learn("events", 1170);
        GoHome();
        Learn("arena", 1180);
        GoHome();

        OpenMap();
        play.Step(60);
        var spot = SceneObject.FindComponents<Tessary.AreaMap.AreaMapObjBase>()
            .First(static thing => thing.Owner.Name == "soulSpot1").Transform.Position;
        // The map is centred on the spot first, so that its projection through the map's camera
        // falls on the screen and can be tapped.
        Map.LookAt(new(spot.X, spot.Z));
        play.Step(10);
        play.Tap(Map.Owner.FindBelow("mapCamera")!.Get<Rendering.Camera>()!.WorldToScreen(spot).AsVector2());
        FollowToTheEnd();
        Tap("OK");
        Until(static () => Store.FindSoulSpot(1, out _));
        Learn("footer/conquests", 1220);

        // Opens a screen through the named button and expects the lesson with this id to have been
        // owed until then: FollowToTheEnd waits for one to start.
        void Learn(string door, int lesson)
        {
            Tap(door);
            FollowToTheEnd();
            Assert.False(Lessons.IsTutorialActive(lesson));
        }

        // The number of open pages differs, so it goes back step by step: through the back button
        // where there is one, otherwise through the footer's home button, until quest answers.
        static void GoHome() => Until(static () =>
        {
            play.Step(30);
            return play.CanTap("quest") || play.TapThrough(play.CanTap("もどる") ? "もどる" : "footer_bt_01_off", "quest");
        });
    }

    [Theory]
    [InlineData("再開する")]
    [InlineData("あきらめる")]
    public void APrologueThatWasLeftIsFoughtAgain(string answer)
    {
        play.Register();
        // Stops at the first page turned, which leaves the prologue unfinished. Either answer to
        // the question after the restart must lead into its battle again.
        Skip(play.TurnPage);
        Reboot();
        LeaveTitle();
        Skip(() => play.TapThrough(answer, Pupil.NextPage));
        Assert.True(QuestPhaseDirector.IsTutorialQuest);
    }

    [Fact]
    public void ALessonThatCannotGoOnLetsThePlayerGoAndStaysOwed()
    {
        StartAtHomeWith(Prologue);
        var button = SceneObject.Find("footer_bt_05_off")!;
        // Under another name the lesson cannot find the button it wants to light. It has to give
        // up with one message that names the button, and 1031 must stay owed.
        button.Name = "elsewhere";
        FollowToTheEnd();
        Assert.Contains("footer_bt_05_off", Assert.Single(givenUp));
        Assert.True(Lessons.IsTutorialActive(1031));
        givenUp.Clear();

        button.Name = "footer_bt_05_off";
        Lessons.StartHomeTutorial();
        while (!IsLit("bt_gacha")) Until(static () => IsLit("bt_gacha") || play.Follow());
        // Made behind the lesson's back, the draw is refused to it.
        Ask(new GachaExeRequest(FirstDraw, 1, ""));
        play.Step(10);
        play.Follow();
        // Three outcomes are accepted: the message is confirmed and leads to the title, the lesson
        // gives up, or Home is left. After the next login the lesson must still be completable.
        Until(() => play.TapThrough("OK", "start") || givenUp.Count > 0 || !IsIn(SceneTypes.Home));
        givenUp.Clear();
        LogInAgain();
        FollowToTheEnd();
        AssertFirstIsDone();
    }

    [Fact]
    public void ALessonWaitsUntilThePlayerHasClosedAPageWithoutFooter()
    {
        StartAtHomeWith(Prologue);
        Until(static () => play.CanTap(Pupil.NextPage));
        // This page hides the footer, where the lesson's next button is. For 1200 steps nothing
        // may be lit; going back then lights the button.
        UIPageManager.Instance.ShowPage(UIPageManager.Page.UnitStoryUnitList, true);
        play.TurnPage();
        play.Step(20 * 60);
        Assert.Null(Pupil.Lit);
        TapBack();
        Until(static () => IsLit("footer_bt_05_off"));
    }

    [Fact]
    public void ALessonWaitsHalfAMinuteForAPageThatNeverOpens()
    {
        StartAtHomeWith(Prologue);
        // The button stays lit and can be tapped, but its click now does nothing, so the page that
        // the lesson waits for does not open.
        SceneObject.Find("footer_bt_05_off")!.Get<UIProxyButton>()!.SetClickCallback(static () => { });
        Until(static () => !play.Follow() && Lessons.isActiveSequenceControlFlg(ControlFlg.TutorialGachaSetup));
        var since = Time.Now;
        FollowToTheEnd();
        // Measured in game time, with some room around the 30 seconds for the steps before and
        // after the wait.
        Assert.InRange(Time.Now - since, 29, 32);
        Assert.Contains("doesn't end", Assert.Single(givenUp));
        Assert.True(Lessons.IsTutorialActive(1031));
        givenUp.Clear();
    }

    [Fact]
    public void TheDevelopersCommandLeavesThePlayerAsTheLessonsWould()
    {
        StartAtHomeWith(Prologue);
        // This draw names the switch but must not set it. The debug command is then to leave the
        // same party as the lessons and none of them running.
        Ask(new GachaExeRequest(1, 1, Drawn));
        Assert.False(Store.IsSwitch(Drawn, false));
        Ask(new DebugToolRequest("42"));
        LogInAgain();
        Assert.False(Lessons.IsRunningTutorial);
        AssertParty();
    }

    /// <summary>
    /// Sorts by the text alone, whatever the level, so the lessons' log message has to keep these
    /// words.
    /// </summary>
    void NoteGivenUp(LogLevel level, string text)
    {
        if (text.Contains("given up")) givenUp.Add(text);
    }

    /// <summary>Leaves the prologue at its beginning.</summary>
    void StartAtHomeWith(string switches)
    {
        play.Register();
        Skip(static () => BattleManager.InstanceOrNull is { Exists: true, initializedAll: true });
        Ask(new UpdateSwitchInfoRequest([switches]));
        Ask(new QuestRequest.GiveUp());
        AppManager.Battles.DiscardSave();
        LogInAgain();
    }

    /// <summary>
    /// Ends when Home exists and is idle, and two frames later, so that a lesson due at the start
    /// has had time to begin.
    /// </summary>
    void LogInAgain()
    {
        Reboot();
        LeaveTitle();
        Until(static () => SceneObject.FindComponent<HomeScene>() is { Exists: true } home && home.IsIdle());
        play.Step(2);
    }

    static bool IsLit(string button) => Pupil.Lit != null && Pupil.Lit.Name == button;

    /// <summary>
    /// Between two steps a lesson may be saving, so a running connection means that it is not over
    /// yet.
    /// </summary>
    static bool IsOver() => !Lessons.IsRunningTutorial && !ConnectManager.IsAtWork;

    /// <summary>
    /// Must be called when a lesson is running or about to start, as it waits for that first.
    /// Afterwards it checks that nothing is left behind: no guide, no placeholder for a lit button,
    /// no control flag and no lock on touches. The mask ~0 has every bit set, so it asks for the
    /// whole range of flags at once.
    /// </summary>
    static void FollowToTheEnd()
    {
        Until(static () => Lessons.IsRunningTutorial);
        Until(static () => !play.Follow() && IsOver());
        play.Step(2);
        Assert.Null(SceneObject.Find(Pupil.Guide));
        Assert.Null(SceneObject.Find("replacedDummyObj"));
        Assert.False(Lessons.isActiveSequenceControlFlg((ControlFlg)~0));
        Until(static () => Common.IsEnableTouch());
    }

    /// <summary>
    /// Holds for the first lesson however it was reached. Exactly three units and 50 diamonds show
    /// that a repeated step has neither granted nor charged twice.
    /// </summary>
    void AssertFirstIsDone()
    {
        Assert.True(Store.IsSwitch(FirstLessons, false));
        Assert.Equal(3, Store.UserUnit.PublicInfo.UnitInfoList.Count);
        Assert.Equal(0, ArkDataHolder.GetData(Breeze)!.purity);
        Assert.Equal(50, Store.UserDia.TotalDia);
        Assert.False(Store.CheckDeckChanged());
        AssertParty();
    }

    /// <summary>
    /// Compares slot and id as pairs, so a right unit in the wrong slot fails too.
    /// </summary>
    static void AssertParty()
    {
        var deck = Store.UserUnit.DeckInfoList.Find(static deck => deck.DeckType == (int)UIDeckData.DeckType.Quest);
        Assert.Equal([(0, Ren), (1, Hina), (2, Gou)], DeckSlots.Read(deck.UnitInfo));
        Assert.Equal([(0, Breeze)], DeckSlots.Read(deck.ArkInfo));
    }
}
