/*
 * Checks how interface elements move, fade and scale in and out, from the timing logic up to whole
 * objects. The first tests pass seconds to UpdateLogic themselves and can name exact values, while
 * the fader runs on engine steps and is compared at chosen frames. The panel and the transition
 * are made anew for each test, and ended collects the status the transition reports when a way is
 * finished. The last test looks at the loading sign's choice of pattern.
 */
using Ovrane;
using Vantrel.Skeletal;
using Status = Tessary.UI.UITransition.Status;

namespace Vantrel.Tests;

public class TransitionTests : GameTest
{
    readonly UIRect panel;
    readonly UITransition transition = new();
    readonly List<Status> ended = [];

    public TransitionTests() => panel = new SceneObject("panel", rect: true).Rect;

    [Fact]
    public void ElementsComeAndGoAlongTheirSegments()
    {
        var group = panel.Owner.Add<CanvasGroup>();
        transition.Setup([panel], [group], [panel], ended.Add);
        UIWipeLogic.CallParameter way = new(1, 0, [new(new(0, 100), new(0, 20))], [new(0, 0.5f)],
            [new(Vector3.Zero, Vector3.One)]);
        transition.Start(false, way);
        Assert.Equal((new Vector2(0, 100), 0, Status.WipeIn),
            (panel.AnchoredPosition, group.Alpha, transition.CurrentStatus));
        // A quarter of the one second is over: 100 to 20 has come to 80, alpha 0 to 0.5 to 0.125,
        // and the scale to 0.25.
        transition.UpdateLogic(0.25f);
        Assert.Equal((new Vector2(0, 80), 0.125f, new Vector3(0.25f)),
            (panel.AnchoredPosition, group.Alpha, panel.LocalScale));
        // Both updates overshoot. The values stop at the end of their segments, and the end is
        // reported once.
        transition.UpdateLogic(5);
        transition.UpdateLogic(5);
        Assert.Equal((Status.Active, 0.5f), (transition.CurrentStatus, group.Alpha));
        // Going out runs the same segments backwards, so the panel ends at 100, where it came
        // from.
        transition.Start(true, way);
        transition.UpdateLogic(1);
        Assert.Equal((true, 100), (transition.IsInvisible, panel.AnchoredPosition.Y));
        Assert.Equal([Status.WipeIn, Status.WipeOut], ended);
    }

    [Fact]
    public void AWipeGoesOnByWhatWasLeftOfItsDelay()
    {
        var wipe = new UIWipeLogic(new() { MoveTargets = [panel], SlideInFunction = static (_, _, t) => t * 2 });
        wipe.WipeStart(UIWipeLogic.WipeMode.WipeIn, 1, 0.1f, [new(default, new(100, 0))], null, null);
        // The update that ends the delay moves the wipe by the 0.1 that was left of it, not by the
        // 0.15 beyond. The function doubles 0.1 to 0.2, which is 20 of 100. The next 0.6 makes
        // 0.7, doubled 1.4, and the position is held at 100.
        Assert.True(wipe.UpdateLogic(0.25f));
        Assert.Equal(20, panel.AnchoredPosition.X, 0.001f);
        wipe.UpdateLogic(0.6f);
        Assert.Equal(100, panel.AnchoredPosition.X);
        wipe.Finish();
        Assert.False(wipe.IsBusy);
        wipe.WipeStart(UIWipeLogic.WipeMode.WipeOut, 0, 5, [new(default, new(100, 0))], null, null);
        // Finish skips the delay of 5 that has not even begun to run and puts the panel at the
        // segment's start.
        wipe.Finish();
        Assert.Equal((0, false), (panel.AnchoredPosition.X, wipe.IsBusy));
    }

    [Fact]
    public void ATransitionThatIsTakenAwayKeepsNobodyWaiting()
    {
        transition.SetupFade([panel.Owner.Add<CanvasGroup>()], ended.Add);
        transition.StartFade(false, 1, 0);
        transition.Clear();
        Assert.Equal((false, false, false), (transition.IsBusy, transition.IsVisible, transition.IsInvisible));
    }

    [Fact]
    public void FadesTakeFiguresAlong()
    {
        var group = panel.Owner.Add<CanvasGroup>();
        var figure = new SceneObject("figure", panel.Owner, rect: true).Add<SkeletonGraphic>();
        var fader = panel.Owner.Add<UICanvasAlphaFader>();
        var done = new List<string>();
        fader.ShowFade(false, 0.5f, () => done.Add("out"));
        Step(5);
        // A new fade brings the running one to its end first: its callback has come and the alpha
        // is 0 before another step is made.
        fader.ShowFade(true, 0.5f, () => done.Add("in"));
        Assert.Equal(["out"], done);
        Assert.Equal((0, 0, false), (group.Alpha, figure.Color.A, group.Interactable));
        Step(15);
        Assert.Equal(0.25f, figure.Color.A, 0.02f);
        Step(16);
        Assert.Equal((1, true), (figure.Color.A, group.Interactable));
        Assert.Equal(["out", "in"], done);
        fader.SetAlpha(0.5f, true);
        Assert.True(group.Interactable);
    }

    [Fact]
    public void TheLoadingSignShowsOnePattern()
    {
        SampleWorld.Open();
        var loading = Vantrel.Assets.BuiltIn.Get<SceneObject>("Common/UI/CommonUIRoot")!.FindBelow(
            "Cover/WaitingCanvas/panel/Loading")!.Copy();
        var skins = new HashSet<string>();
        // The pattern is drawn by chance, so many rounds are needed for both skins to turn up.
        for (var i = 0; i < 200; i++)
        {
            loading.Get<UILoading>()!.SetUp(UILoading.LoadingType.Battle);
            skins.Add(loading.GetAllBelow<UILoadingPattern>()[0].LoadingWeather.Skin);
        }
        Assert.Equal(["01", "default"], skins.Order());
        Assert.Equal(["arms"], loading.GetAllBelow<UILoadingPattern>().Select(static pattern => pattern.Name));
    }
}
