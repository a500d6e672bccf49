/*
 * Plays story scenes in a running game and checks what the player gets to see, hear and keep. The
 * constructor brings a new player to the home screen; a test then pushes a story with Tell, polls
 * with Until for the state it needs, and reads the running story through Story, which is null
 * while none is on. Pushing doesn't wait, so Story must be awaited before it is used. Lines are
 * read from the backlog, and whether a story counts as seen comes from a switch in the store.
 */
using Ovrane.Pelam;
using Tessary.Sound;
using Vantrel.Skeletal;

namespace Vantrel.Tests;

public sealed class StoryTests : PlayedGame
{
    /// <summary>
    /// The first five are story ids for Tell and HasSeen. ReplyQuest is a quest id and OddMusic a
    /// music id, so they can't stand in for a story.
    /// </summary>
    const int Delivery = 1, Umbrellas = 2, Late = 3, Clock = 4, Reply = 5, ReplyQuest = 12, OddMusic = 10602;

    /// <summary>
    /// xUnit builds a new instance for each test, so no test starts from the purse or the seen
    /// stories of another one.
    /// </summary>
    public StoryTests()
    {
        SignUp();
        CloseLoginBonus();
    }

    /// <summary>
    /// Evaluated anew at each use against the story that runs at that moment. It fails while Story
    /// is null, so check that first.
    /// </summary>
    static IEnumerable<string> Said => Story!.BacklogContent.GetLogs().Select(static line => line.message);

    [Fact]
    public void AllStoriesCanBeTappedThroughAndCountOnlyAfterTheLast()
    {
        // A set, because the wait below adds the whole backlog again at each poll.
        var lines = new HashSet<string>();
        var complaints = new List<string>();
        var cleared = 0;
        void Listen(LogLevel level, string text) => complaints.Add(text);
        Tell(new([Delivery, Umbrellas, Late, Clock, Reply], SceneTypes.Invalid,
            null) { ClearCallback = () => cleared++ });
        Log.Written += Listen;
        // Counts 4, 3, 2, 1, 0: one turn for each of the five stories. The first must stay unseen
        // until the last has ended, so it is checked again at each start.
        for (var left = 4; left >= 0; left--)
        {
            Until(() => Story != null);
            Assert.False(HasSeen(Delivery));
            Until(() =>
            {
                // Story has to turn null between two stories; that ends this wait and lets the
                // next turn catch the following one.
                if (Story == null) return true;
                lines.UnionWith(Said);
                Story.UIInputController.OnTouch();
                Assert.False(play.Sees("×0"));
                // Tapped only on frames divisible by 20, so that a button isn't hit again at each
                // poll while it closes.
                foreach (var button in (string[])["とっておく", "OK"])
                    if (Time.Frame % 20 == 0 && play.CanTap(button)) play.Tap(button);
                return false;
            });
        }
        Log.Written -= Listen;
        Until(() => IsIn(SceneTypes.Home));
        Assert.Empty(complaints);
        // One callback for the whole chain, not one for each of its five stories.
        Assert.Equal((1, true, true), (cleared, HasSeen(Delivery), HasSeen(Reply)));
        Assert.Contains("水曜日が来たら、食べるよ。", lines);
        Assert.DoesNotContain("火曜日は、いい日だったからな。", lines);
        Assert.Contains("見るな。どうせ、いやな顔をする。", lines);
    }

    [Fact]
    public void ADollWalksAndActsByItself()
    {
        const int Id = 99, Ren = 101;
        Tell(new([Clock], SceneTypes.Invalid, null));
        Until(() => Story != null && Said.Any());
        var dolls = Story!.GraphicsDollController;
        dolls.DispDoll(Id, Ren, default, Vector3.One, PelamDirection.Left);
        Until(() => dolls.IsWaitDisp(Id));
        var doll = dolls.GetRindlePlayer(Id)!.Transform;

        // Two units in one second: at 60 steps a second, 30 steps lead to 2 * 30 / 60 = 1.
        // MoveComplete then jumps to the target and ends the waiting.
        dolls.SetMoveInfo(Id, new(2, 0, 0), PelamMoveType.Time, 1);
        dolls.MoveDoll(Id, PelamEase.Linear);
        play.Step(30);
        Assert.Equal(1, doll.LocalPosition.X, 0.1f);
        dolls.MoveComplete(Id);
        Assert.Equal((2, false), (doll.LocalPosition.X, dolls.IsWaitMove(Id)));
        // Speed counts by the step: the way back from 2 to 0 takes 2 / 0.1 = 20 steps, so the doll
        // is still under way after 15 and has arrived after 25.
        dolls.SetMoveInfo(Id, default, PelamMoveType.Speed, 0.1f);
        dolls.MoveDoll(Id, PelamEase.Linear);
        play.Step(15);
        Assert.True(dolls.IsWaitMove(Id));
        play.Step(10);
        Assert.Equal((0, false), (doll.LocalPosition.X, dolls.IsWaitMove(Id)));

        dolls.PlayAnimation(Id, "MOVE_LEFT", PelamDirection.Left, loop: true, randomStart: false, pause: false);
        // A looping animation has no end to wait for. Only an action asked for by DoSameAction is
        // waited for, and it must end without help.
        Assert.False(dolls.IsWaitAction(Id));
        dolls.DoSameAction(Id);
        Assert.True(dolls.IsWaitAction(Id));
        Until(() => !dolls.IsWaitAction(Id));
    }

    [Fact]
    public void AStoryWaitsForItsFilmAndUncoversWhatFollows()
    {
        Tell(new([Clock], SceneTypes.Invalid, null));
        Until(() => Story != null && Story.IsPlayMovie);
        Until(() => !Story!.IsPlayMovie);
        // Read right after the film's last frame: no line may have been logged behind it.
        Assert.Empty(Said);
        Until(() => Said.Any());
        play.Step(90);
        Assert.False(Tessary.UI.CommonUIManager.Instance.IsShowFader());
    }

    [Fact]
    public void ATextStandsAsLongAsItTakesToReadOrUntilATap()
    {
        Tell(new(Delivery, SceneTypes.Home, null));
        Until(() => Story != null);
        var progress = Story!.ScenarioPlayer.ScenarioProgress;
        Until(() => progress.IsTextWait);
        var length = Story.WideScreenWindow.DispMessageLength;
        // One tenth of a second for each unit of length, plus about one second. A length of 20
        // gives 2.9 to 3.1 seconds, or 174 to 186 frames.
        Assert.InRange(FramesLeft() / 60f, 0.9f + 0.1f * length, 1.1f + 0.1f * length);
        Until(() => progress.IsTextWait);
        Story.UIInputController.OnTouch();
        Assert.InRange(FramesLeft(), 0, 2);

        // Drives the game itself, so its result is the number of steps until the wait ends, and 0
        // if there was none. Call it as soon as the wait begins, or frames are missing.
        int FramesLeft()
        {
            var frames = 0;
            for (; progress.IsTextWait; frames++) Step();
            return frames;
        }
    }

    [Fact]
    public void ATapForATextThatHasJustLeftHurriesNobody()
    {
        const int Ren = 101;
        Tell(new(Delivery, SceneTypes.Home, null));
        Until(() => Story != null);
        var progress = Story!.ScenarioPlayer.ScenarioProgress;
        Until(() => progress.IsTextWait);
        Until(() => !progress.IsTextWait);
        var layer = Story.GraphicsController.CharacterLayer;
        // Touch answers -560 while the figure isn't there, so this goes on touching until it has
        // appeared and begun to move.
        Until(() => Touch() > -560);
        Step();
        // One step later the figure may be at most 160 further right. A touch that finished its
        // entrance at once would carry it beyond that.
        Assert.InRange(Touch(), -560, -400);

        float Touch()
        {
            Story!.UIInputController.OnTouch();
            return layer.FindCharacter(Ren)?.Transform.LocalPosition.X ?? -560;
        }
    }

    [Fact]
    public void FastForwardCarriesTheStoriesOfTheMapToTheirEndsWithoutATap()
    {
        const int FramesALine = 90;
        var lines = new HashSet<string>();
        var complaints = new List<string>();
        void Listen(LogLevel level, string text) => complaints.Add(text);
        int[] stories = [851, 852, 853, 854, 855];
        Tell(new(stories, SceneTypes.Invalid, null));
        Log.Written += Listen;
        // Runs on over all five stories, but counts only polls of the inner wait, not the opening
        // of the menu.
        var frames = 0;
        foreach (var _ in stories)
        {
            Until(() => Story != null);
            // Asked for again in each turn, as each story is a new one to the test.
            TapMenu("forward");
            Until(() =>
            {
                if (Story == null) return true;
                lines.UnionWith(Said);
                if (++frames % 20 == 0 && play.CanTap("OK")) play.Tap("OK");
                return false;
            });
        }
        Log.Written -= Listen;
        Assert.Empty(complaints);
        // At least one frame and at most 90 for each distinct line: 50 lines allow 50 to 4500
        // frames.
        Assert.InRange(frames, lines.Count, lines.Count * FramesALine);
        // A new player's purse decides the jump.
        Assert.Single(lines, line => line.StartsWith("お礼は出すよ。", StringComparison.Ordinal));
        // Single would be content with any one variant of the line; this tells which one has to
        // come.
        Assert.Contains("お礼は出すよ。きみの財布、\nわすれものみたいに軽いからね。", lines);
    }

    [Fact]
    public void AStoryCanBeHaltedReadBackAndSkippedInTheMiddleOfAChoice()
    {
        Tell(new(Late, SceneTypes.Home, null));
        Until(() =>
        {
            if (Story != null) Story.UIInputController.OnTouch();
            return play.Sees("食べる");
        });
        Tap("pause");
        // From here the game is halted; the menu, the log and the skip dialog must work at a time
        // scale of 0.
        Assert.Equal(0, Time.Scale);
        TapMenu("これまでのお話");
        See("【ゴウ】");
        // Closes the log, which would otherwise lie over the menu.
        Story!.OnBackKey();
        TapMenu("スキップ");
        Tap("キャンセル");
        TapMenu("スキップ");
        Tap("はい");
        // Polls until the story reports its end. The music is checked before home is awaited, as
        // the home screen may bring its own.
        Until(() => Story.FinishScenario());
        Assert.True(GameSound.IsSameBgm(OddMusic));
        Until(() => IsIn(SceneTypes.Home) && play.CanTap("quest"));
        // Skipping counts as seen, takes the open choice away and sets the time going again.
        Assert.Equal((1, true, false), (Time.Scale, HasSeen(Late), play.Sees("食べる")));

        // A story that is left while halted, and one that isn't there.
        Tell(new(Umbrellas, SceneTypes.Home, null));
        Tap("pause");
        // Leaves without finishing the story, so the time scale must recover although Umbrellas
        // stays unseen.
        AppManager.Instance.SceneController.ShrinkScene(SceneTypes.Home, null, null, true);
        Until(() => IsIn(SceneTypes.Home) && play.CanTap("quest"));
        Assert.Equal((1, false), (Time.Scale, HasSeen(Umbrellas)));
        Tell(new("lost", null, SceneTypes.AreaMap, null));
        // Awaited first, because the home screen still on show would satisfy the next wait before
        // the push has any effect.
        Until(() => IsIn(SceneTypes.Adv));
        Until(() => IsIn(SceneTypes.Home) && play.CanTap("quest"));
    }

    [Fact]
    public void AFilmIsHaltedByATouchButNotByOneForWhatWasThereBefore()
    {
        Tell(new([Clock], SceneTypes.Invalid, null));
        Until(() => Story is { IsPlayMovie: true });
        // This touch comes as the film begins and must not open the menu. The same touch 60 steps
        // later must.
        play.Tap(new Vector2(360, 640));
        Assert.False(play.Sees("つづきを読む"));
        play.Step(60);
        play.Tap(new Vector2(360, 640));
        TapMenu("つづきを読む");
        Assert.Equal(1, Time.Scale);
    }

    /// <summary>No command asks for these.</summary>
    [Fact]
    public void FiguresShakeKeepTheirLightAndSlideOff()
    {
        const int Hina = 102, Yoru = 105;
        Tell(new(Reply, SceneTypes.Home, null));
        Until(() => Story != null && Said.Count() == 2);
        Story!.ScenarioPlayer.ScenarioProgress.InputAuto();
        var shakes = Story.ShakeParentController;
        var layer = Story.GraphicsController.CharacterLayer;
        var figures = layer.Owner.GetAllBelow<PelamGraphicCharacter>();
        var yoru = figures.Single(figure => figure.Number == Yoru);
        var place = yoru.Transform.Position;

        // The swing grows in proportion to the direction: a quarter of it gives a quarter of the
        // reach, measured one step after a fresh start.
        Assert.Equal(Reach(1) / 4, Reach(0.25f), 0.001f);
        shakes.SetUpShake(0.3f, 1, 0, PelamSwitch.Off, 1000, 6);
        shakes.Shake2dAllField();
        SwingsAndRests(shakes.OnShake);
        shakes.SetStand2dCharacter(Story, yoru.Name, true);
        shakes.Shake2dCharacter2(PelamCameraShakeParentController.ShakeMoveCondition.Horizontal, 0, 4, 1000, 60);
        SwingsAndRests(shakes.OnShake);
        yoru.SetShakeInfo(1, 0, false, 0.3f, 500, 60);
        SwingsAndRests(() => yoru.OnLayerUpdate());

        float Reach(float directionX)
        {
            shakes.SetUpShake(1, directionX, 0, PelamSwitch.Off, 1000, 6);
            shakes.Shake2dAllField();
            Step();
            shakes.OnShake();
            return yoru.Transform.Position.X - place.X;
        }

        // The shake is updated by hand after each step. It must move the figure at some time and
        // be over within 40 frames, with the figure back at exactly its old place.
        void SwingsAndRests(Action shake)
        {
            var widest = 0f;
            for (var frame = 0; frame < 40; frame++)
            {
                Step();
                shake();
                widest = Math.Max(widest, Math.Abs(yoru.Transform.Position.X - place.X));
            }
            Assert.True(widest > 0);
            Assert.Equal(place, yoru.Transform.Position);
        }

        var hina = figures.Single(figure => figure.Number == Hina).Transform;
        var beside = hina.Position;
        var highest = 0f;
        shakes.SetStand2dCharacter(Story, yoru.Name, true);
        shakes.Shake2dCharacter2(PelamCameraShakeParentController.ShakeMoveCondition.Vertical, 0, 3, 1000, 6);
        for (var frame = 0; frame < 300; frame++)
        {
            Step();
            shakes.OnShake();
            highest = Math.Max(highest, Math.Abs(yoru.Transform.Position.Y - place.Y));
            // Checked on each frame, since a sideways slip or a moving neighbour could be gone
            // again by the end.
            Assert.Equal((place.X, beside), (yoru.Transform.Position.X, hina.Position));
        }
        Assert.True(highest > 0);
        Assert.Equal(place, yoru.Transform.Position);

        // The forced light is set before the highlight goes to Hina. Red still at 1 after 30 steps
        // shows that Yoru wasn't darkened.
        layer.SetForceHighlightCharacterByLayerNo([Yoru], true);
        layer.SetHighLightCharacterId(Hina, true);
        play.Step(30);
        Assert.Equal(1, yoru.Owner.GetBelow<SkeletonGraphic>()!.Color.R);

        yoru.Delete(0.2f, PelamDirection.Right);
        yoru.OnLayerUpdate();
        Assert.True(yoru.Transform.Position.X > place.X);
        // The null test stands first, so that a figure already deleted isn't updated any more.
        Until(() => yoru == null || yoru.OnLayerUpdate());
        Step();
        // The variable is not assigned again, so this rests on the type's own == operator.
        // Assert.Null compares references and would fail.
        Assert.True(yoru == null);
    }

    [Fact]
    public void AQuestThatIsAStoryIsReportedAndGoesOnWhenThatIsRefused()
    {
        AdvSceneParameters Quest() => new(Reply, SceneTypes.Home, null) { QuestId = ReplyQuest, QuestCategory = 1 };
        Tell(Quest());
        Skip(() => play.CanTap("OK"));
        Tap("OK");
        Until(() => IsIn(SceneTypes.Home) && play.CanTap("quest"));
        // A refused report must leave no entry in the store, yet the player still gets home.
        Assert.False(Store.UserQuestInfoList.ContainsKey(ReplyQuest));

        Store.AddUpdateSwitch("1004");
        Tell(Quest());
        Skip(() => IsIn(SceneTypes.BattleResult));
        // The refused first run adds nothing, so the count is 1 after two plays.
        Assert.Equal(1, Store.UserQuestInfoList[ReplyQuest].ClearCnt);
        See("おしまい");
        See("初回");
    }

    /// <summary>Once it has faded in.</summary>
    void TapMenu(string button)
    {
        play.Step(15);
        Tap(button);
    }

    /// <summary>
    /// Returns before the scene has changed; callers wait for Story or for the scene.
    /// </summary>
    static void Tell(AdvSceneParameters story) =>
        AppManager.Instance.SceneController.PushScene(SceneTypes.Adv, story, null);

    /// <summary>
    /// A story has no flag of its own here: its master row names the switch that is set on
    /// completion.
    /// </summary>
    static bool HasSeen(int story) => Store.IsSwitchWithUpdateSwitch(
        MasterUtil.GetAdventureMst(story).SWITCH_COMPValue());
}
