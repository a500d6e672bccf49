/*
 * Wraps each controller call in a delegate that runs once the fade has covered the screen. Leave
 * clears Active first, so UpdateSub hands out no more frames and a start still running in Begin
 * won't uncover the screen. Only ScenePush to a battle goes round Leave, to use the battle's own
 * fade.
 */
namespace Tessary;

/// <summary>Ways to another scene. Each stops this one at once, covers the screen and then changes.</summary>
public abstract partial class BaseScene
{
    static SceneController Controller => AppManager.Instance.SceneController;

    public void ScenePush(SceneTypes type, SceneParameters? param = null, FaderParam? faderParam = null,
        Action? callback = null)
    {
        // The callback follows the PushScene call directly, so it too runs only after the fade.
        void Change()
        {
            Controller.PushScene(type, param, faderParam);
            callback?.Invoke();
        }
        if (type != SceneTypes.Battle)
        {
            Leave(faderParam, Change);
            return;
        }
        // Repeated from Leave, which this branch doesn't pass through.
        Active = false;
        CommonUIManager.Instance.FadeInBattle(DurationOf(faderParam), Change, null);
    }

    public void ScenePushWithPop(SceneTypes type, SceneParameters? param = null, FaderParam? faderParam = null) =>
        Leave(faderParam, () => Controller.PushSceneWithPop(type, param, faderParam));

    /// <summary>
    /// The fader only times the covering here; PopScene doesn't receive it.
    /// </summary>
    public void ScenePop(SceneParameters? param = null, float fadeInDuration = GameConst.SceneFadeTime,
        SceneTypes substituteScene = SceneTypes.Invalid) =>
        Leave(new(fadeInDuration, 1), () => Controller.PopScene(param, substituteScene));

    public void SceneShrink(SceneTypes type, SceneParameters? param = null, FaderParam? faderParam = null,
        bool sceneChange = true) =>
        Leave(faderParam, () => Controller.ShrinkScene(type, param, faderParam, sceneChange));

    public void SceneShrinkWithPop(SceneTypes type, SceneParameters? param = null, FaderParam? faderParam = null,
        bool sceneChange = true) =>
        Leave(faderParam, () => Controller.ShrinkSceneWithPop(type, param, faderParam, sceneChange));

    void Leave(FaderParam? fader, Action change)
    {
        Active = false;
        CommonUIManager.Instance.FadeIn(DurationOf(fader), change, null, true);
    }

    /// <summary>
    /// Only a missing fader falls back to SceneFadeTime; a duration of 0 is kept.
    /// </summary>
    static float DurationOf(FaderParam? fader) => fader?.fadeOutDuration ?? GameConst.SceneFadeTime;
}
