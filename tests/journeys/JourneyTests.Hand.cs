using Tessary.AreaMap;
using Tessary.Tutorial;

namespace Vantrel.Tests;

// An unhurried hand, which deals with lessons, stories and celebrations whenever they come between.
public sealed partial class JourneyTests
{
    const int FramesAGlance = 15, MostGlances = 1200;

    static readonly Vector2 middle = new(360, 640);

    static UIPageManager Pages => UIPageManager.Instance;

    static bool IsAtRest => !ConnectManager.IsAtWork && !AppManager.Instance.SceneController.IsChanging
        && CommonUIManager.Instance.IsEnableTouch() && !Pages.IsSomePageTransitionBusy()
        && !TutorialManager.Instance.IsRunningTutorial;

    /// <summary>Looks at the screen until it has come to rest with this, for two glances on end.</summary>
    /// <param name="answers">What to tap meanwhile; the first that is there.</param>
    static void Attend(Func<bool> reached, params string[] answers) =>
        Attend(reached, () => TapAny(answers));

    static void Attend(Func<bool> reached, Action otherwise)
    {
        for (int left = MostGlances, held = 0; held < 2; play.Step(FramesAGlance))
        {
            if (left-- == 0) throw new PlayException($"It didn't happen in {Scenes.Active.Name}: {Aim.Texts}");
            if (Heed() || !IsAtRest) held = 0;
            else if (reached()) held++;
            else
            {
                held = 0;
                otherwise();
            }
        }
    }

    /// <returns>Something asked for a tap.</returns>
    static bool Heed()
    {
        if (Story == null) return play.Follow() || TapAny("screenBtn", "画面をタップ");
        TapAny("とっておく", "OK", "tapArea");
        return true;
    }

    static void TapTheMiddle() => play.Tap(middle);

    static bool TapAny(params string[] targets)
    {
        if (Array.Find(targets, play.CanTap) is not { } target) return false;
        play.Tap(target);
        return true;
    }

    static void Go(params string[] targets)
    {
        foreach (var target in targets) Go(() => Aim.Search(target));
    }

    /// <summary>Taps the button of the row that shows this text.</summary>
    static void GoBeside(string text, string button) => Go(() =>
    {
        for (var row = Aim.Search(text); row != null; row = row.Parent)
            if (row.FindBelow(button) is { Exists: true } found) return found;
        return null;
    });

    static void Go(Func<SceneObject?> find)
    {
        Vector2? at = null;
        // An icon's name lies below what can be touched.
        Attend(() =>
        {
            at = find() is { Exists: true } target
                ? Aim.TryAt(target.GetAbove<UIIconicButton>()?.Owner ?? target, out _)
                : null;
            return at is not null;
        });
        play.Tap(at!.Value);
    }

    /// <summary>Backs out of whatever is open.</summary>
    static void GoHome() => Attend(
        static () => IsIn(SceneTypes.Home) && Pages.GetPageStackCount() == 0 && play.CanTap("quest"),
        static () =>
        {
            if (!TapAny("OK")) play.Press(Key.Escape);
            play.Step(2 * FramesAGlance);
        });

    static void ScrollTo(string target) => Attend(() => play.CanTap(target), () =>
    {
        if (Aim.Search(target) is { Exists: true } row) Pull(Aim.CenterOf(row));
    });

    /// <summary>
    /// Drags what lies there towards the middle, and slows down before letting go, so that nothing glides on.
    /// </summary>
    static void Pull(Vector2 point)
    {
        const float Reach = 300;
        var end = middle + Vector2.Clamp(middle - point, new(-Reach), new(Reach));
        play.Land(middle);
        play.Move(middle, end - Vector2.One, FramesAGlance);
        play.Move(end - Vector2.One, end, FramesAGlance);
        play.Lift(end);
    }

    /// <summary>From home or the map.</summary>
    void TouchOnMap(string name)
    {
        const float Near = 280;
        if (!IsIn(SceneTypes.AreaMap)) Go("quest");
        Attend(IsOnMap);
        var camera = Map.Owner.FindBelow("mapCamera")!.Get<Camera>()!;
        var thing = Map.Owner.FindBelow($"iconUI/dungeonRoot/{name}")?.Transform
            ?? Map.Owner.GetAllBelow<AreaMapObjBase>(includeInactive: true).First(point => point.Name == name)
                .Transform;
        Attend(() => Vector2.Distance(Place(), middle) < Near, () => Pull(Place()));
        play.Tap(Place());

        Vector2 Place() => camera.WorldToScreen(thing.Position).AsVector2();
    }
}
