/*
 * Feeds commands into a story that is already open and checks stage, dolls, figures and questions
 * after them. The constructor opens the story and waits for its first line. Begin packs commands
 * into a cut of their own that belongs to the open story, and nothing happens until a caller
 * drives it: Run to its end, GoOn for a given time, or Goes for one frame at a time. All commands
 * of one Begin or Run are issued together, so their order in the list is what counts.
 */
using Ovrane.Pelam;
using Tessary.Resources;
using Vantrel.Animation;
using Vantrel.Content.Stories;
using static Ovrane.Pelam.ScenarioCommand;

namespace Vantrel.Tests;

/// <summary>Commands that begin together, played in the middle of a story that waits.</summary>
public sealed class StoryRunTests : PlayedGame
{
    const int Hills = 1, Tower = 2, GearsTurn = 2, Ren = 101, Hina = 102, Doll = 1;

    public StoryRunTests()
    {
        SignUp();
        CloseLoginBonus();
        AppManager.Instance.SceneController.PushScene(SceneTypes.Adv, new AdvSceneParameters([1], SceneTypes.Invalid,
            null), null);
        // Only after the first line is in the backlog are the stage and its controllers ready for
        // commands from outside.
        Until(() => Story is { IsReady: true } && Story.BacklogContent.GetLogs().Count > 0);
        Story!.ScenarioPlayer.ScenarioProgress.InputAuto();
    }

    [Fact]
    public void WhatBeginsLaterIsShownLater()
    {
        var stage = Story!.Graphics3DController;
        var dolls = Story.GraphicsDollController;
        Run(story =>
        {
            story.Add(BG_COLOR, "#102030FF");
            story.Add(BG3D, Hills);
            AddDoll(story, Ren);
        });
        // Colour and stage exclude each other, and the later one wins. Here that is the stage; in
        // the next run the same two come in reverse, and the stage's number falls to 0.
        Assert.Equal(Hills, stage.NowBg3dId);
        var ren = dolls.GetRindlePlayer(Doll);

        Run(story =>
        {
            // The deletion comes before a new doll under the same number. Carried out the other
            // way round, it would take Hina away, and IsExist would be false.
            story.Add(DOLL_DELETE, 0, Doll);
            AddDoll(story, Hina);
            story.Add(BG3D, Tower);
            story.Add(BG_COLOR, "#102030FF");
        });
        // One frame more, after which the player that was removed compares equal to null.
        Step();
        Assert.Equal((0, true), (stage.NowBg3dId, ren == null));
        Assert.True(dolls.IsExist(Doll));

        static void AddDoll(ScenarioWriter story, int who) =>
            story.Add(DOLL_BASE, who, Vector3.Zero, "IDLE_LEFT", 0, Doll, 0f, false, 0f, 1f);
    }

    [Fact]
    public void AFlatPictureLeavesTheStageAndItsDolls()
    {
        var stage = Story!.Graphics3DController;
        var dolls = Story.GraphicsDollController;
        Run(story =>
        {
            story.Add(BG3D, Hills);
            story.Add(DOLL_BASE, Ren, Vector3.Zero, "IDLE_LEFT", 0, Doll, 0f, false, 0f, 1f);
        });
        // The picture bears the same number as the stage but is another command, so it mustn't
        // count as a change of the stage.
        Run(static story => story.Add(BG, Hills));
        Assert.Equal((Hills, true), (stage.NowBg3dId, dolls.IsExist(Doll)));
    }

    /// <summary>Two commands for one figure don't hurry it, and whoever leaves while moving is gone.</summary>
    [Fact]
    public void AFigureTakesItsTimeWhateverElseItDoes()
    {
        Run(static story => story.Add(ILLUST_BASE, Ren, Vector2.Zero, 0, 1, 1, 0f, 0, 0f, 1f, true));
        var ren = Story!.GraphicsController.CharacterLayer.FindCharacter(Ren)!;
        var run = Begin(static story =>
        {
            story.Add(ILLUST_MOVE, Ren, new Vector2(100, 0), 1f, 0, 0, 0f);
            story.Add(ILLUST_DELETE, Ren, 1f);
        });
        // Half of a move of 100 that takes one second, so X should be near 50. If each of the two
        // commands moved the figure's time on, it would have arrived at 100 already.
        GoOn(run, seconds: 0.5f);
        Assert.InRange(ren.Transform.LocalPosition.X, 40, 60);
        Until(() => !Goes(run));
        // The move and the removal end together; the move must not leave the figure visible.
        Assert.False(ren.Owner.GetBelow<Vantrel.Skeletal.SkeletonGraphic>()!.Enabled);
    }

    [Fact]
    public void OneQuestionWaitsForTheOther()
    {
        var run = Begin(static story =>
        {
            Ask(story, "first");
            Ask(story, "second");
        });
        // Goes carries the cut one frame further at each poll. That it must be true as well keeps
        // the test from accepting a question of a cut that has ended.
        Until(() => Goes(run) && play.CanTap("first"));
        Assert.False(play.Sees("second"));
        play.Tap("first");
        Until(() => Goes(run) && play.CanTap("second"));
        play.Tap("second");
        Until(() => !Goes(run));

        static void Ask(ScenarioWriter story, string yes) =>
            story.Add(POPUP_SELECT, Text("?"), Text("?"), Text(yes), Text("no"), "", "");

        // Each text is given twice, once for each of the two languages that the writer in Begin is
        // made with.
        static (string, string)[] Text(string text) => [("", text), ("", text)];
    }

    [Fact]
    public void ABorrowedStageIsHandedBackAsItWasFound()
    {
        MasterUtil.GetResourceFile(MasterUtil.GetBattleBgMst(Tower).RESOURCE_ID, out var name, out var archive);
        // Loaded before the story asks for it, so that the story finds the stage in place and
        // borrows it.
        var load = AssetBundleManager.LoadLevelAsync(archive!, name!, isAdditive: true);
        Until(() => load.IsDone);
        var gears = Scenes.Find(name!)!.Roots.SelectMany(static root => root.GetAllBelow<Animator>())
            .Single(static animator => animator.Name == "gears");
        // Speed and layer as they were before the story; after the stage gives way to a colour,
        // both have to be back.
        var found = (gears.Speed, gears.Owner.Layer);

        Run(static story =>
        {
            story.Add(BG3D, Tower);
            story.Add(BG_ANIM, GearsTurn, 6f);
        });
        Assert.Equal(6, gears.Speed);
        Run(static story => story.Add(BG_COLOR, "#102030FF"));
        Assert.Equal(found, (gears.Speed, gears.Owner.Layer));
    }

    /// <summary>
    /// Closes the list with RUN and returns the cut without having driven it; the caller decides
    /// how far it goes.
    /// </summary>
    static PelamScenarioCut Begin(Action<ScenarioWriter> write)
    {
        var writer = new ScenarioWriter("ja", "en");
        write(writer);
        writer.Add(RUN);
        return new(new(Story!, writer.ToFile()));
    }

    /// <summary>A frame; false after the last.</summary>
    static bool Goes(PelamScenarioCut run)
    {
        // A cut that has ended isn't executed again. The end is asked for once more afterwards, so
        // the call that plays the last frame already returns false.
        if (!run.IsCutEnd()) run.OnExecute();
        return !run.IsCutEnd();
    }

    void GoOn(PelamScenarioCut run, float seconds)
    {
        // Measured in the game's time, with a frame stepped after each execution; the cut may be
        // unfinished on return.
        for (var end = Time.Now + seconds; Time.Now < end; Step()) run.OnExecute();
    }

    void Run(Action<ScenarioWriter> write)
    {
        var run = Begin(write);
        Until(() => !Goes(run));
    }
}
