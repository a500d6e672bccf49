/*
 * Measures the frames of the shop page and then those of a draw while its film plays. The draw is
 * not asked of a server: its result is written into the store, and the scene that shows it is
 * pushed by hand.
 */
using Tessary.Scene;
using Vantrel.Video;

namespace Vantrel.Bench;

/// <summary>The shop, and a draw's presentation while its film runs.</summary>
public static class DrawBenchmark
{
    const string EffectWithFilm = "7";

    public static IEnumerable<(string name, double value, string unit)> Run()
    {
        using var game = new RealGame();
        game.SignUp();
        UIPageManager.Instance.ShowPage(UIPageManager.Page.Shop, true);
        game.Tap("products/right");
        yield return game.Frame("frame-shop");

        // Set before the scene is pushed, so that the scene finds its effect.
        DataManager.Instance.GachaLotResult = new() { GachaEffectId = EffectWithFilm };
        AppManager.Instance.SceneController.GetCurrentScene()!.ScenePush(SceneTypes.Gacha, new GachaSceneParameters(0));
        game.Until(() => game.Play.CanTap("skip") && !CommonUIManager.Instance.IsShowFader());
        game.Play.Tap(360, 640);
        var film = SceneObject.FindComponent<GachaMovie>()!;
        game.Until(() => film.IsPlaying);
        // A film that ended during the measurement would leave frames without it in the result.
        film.Owner.GetBelow<VideoPlayer>()!.Loops = true;
        yield return game.Frame("frame-draw");
    }
}
