/*
 * Serves two uses, which Prepare tells apart by the scene's parameters. With a trial it hides the
 * playground and lays the named scene over this one. Without one it creates a figure and fills a
 * table of keys and actions, which grows by three if there is a view point. OnUpdate then advances
 * the figure, runs the action of a released key and completes an ark load that LoadArk has begun.
 */
using Tessary.Common.Rindle;

namespace Tessary.Scene;

/// <param name="trial">A scene of archive "scene" to lay over the playground.</param>
public sealed class TestSceneParameters(string trial) : SceneParameters
{
    public string Trial => trial;
}

/// <summary>A playground for the keyboard, and the ground that trial scenes are laid on.</summary>
public sealed class TestScene : DebugScene
{
    [Authored] string figureName, storyName;
    [Authored] int arkId;
    [Authored("hidden below a trial")] SceneObject playground;
    [Authored(Optional = true)] LayerViewPoint? viewPoint;

    (Key Key, Action Act)[] keys = [];
    RindlePlayer? rindle;
    /// <summary>
    /// ssLoading is true from LoadArk until OnUpdate finds the view point done, and further loads
    /// are refused meanwhile.
    /// </summary>
    bool ssLoading, dirFlag;
    int count;

    static CommonUIManager Common => CommonUIManager.Instance;

    public override SceneTypes GetSceneType() => SceneTypes.Test;

    /// <summary>Leaves the present scene for a kind of scene, or for a trial scene, by its name.</summary>
    public static void Open(string name)
    {
        // The name must match a scene type exactly, case included, or it is taken for a trial.
        // TryParse also accepts numbers, so a trial called "3" would open a scene type instead.
        if (Enum.TryParse<SceneTypes>(name, out var kind)) Controller.PushSceneWithPop(kind, null, null);
        else Controller.PushSceneWithPop(SceneTypes.Test, new TestSceneParameters(name), null);
    }

    protected override IEnumerator Prepare()
    {
        if (SceneArgs.Parameters is TestSceneParameters { Trial: var trial })
        {
            // In a trial the figure is never made and the keys stay empty, so OnUpdate finds
            // nothing to do.
            playground.Active = false;
            yield return Controller.PushSceneByOverlap(trial, "scene", SceneTypes.Test, null, null);
            yield break;
        }
        rindle = RindleManager.Instance.CreateRindle(figureName, null, playground.Transform, true);
        // The figure is updated after each frame of waiting until it is ready. The keys are filled
        // only afterwards, so none can act on an unfinished figure.
        for (; !rindle.IsReady(); rindle.OnUpdate()) yield return null;
        keys =
        [
            (Key.L, () => ScenePush(SceneTypes.Adv, new AdvSceneParameters(storyName, null, SceneTypes.Invalid, null))),
            (Key.N, static () => Common.ShowConnecting(true, false)),
            (Key.T, SendNextRequest),
            (Key.S, static () => Common.ShowCommonUI(Input.IsHeld(Key.LeftShift), CommonUIManager.ShowMode.All)),
            (Key.H, static () => Common.HideCommonUI(Input.IsHeld(Key.LeftShift), CommonUIManager.ShowMode.All)),
            (Key.RightShift, () =>
            {
                // The flag starts false, so the first release turns the figure right and the next
                // one left.
                dirFlag = !dirFlag;
                rindle.SetDirection(dirFlag ? DirectionType.Right : DirectionType.Left);
            }),
            (Key.A, static () => Controller.PushSceneByOverlap(
                Input.IsHeld(Key.LeftShift) ? SceneTypes.Home : SceneTypes.Adv, SceneTypes.Test, null, null)),
            (Key.D, static () => Controller.PopSceneByOverlap()),
            (Key.I, ShowMessage),
        ];
        // Without a view point the keys V, K and P are not added. LoadArk then cannot run and
        // ssLoading stays false, which is why OnUpdate may use viewPoint without a null check.
        if (viewPoint is not { Exists: true } view) yield break;
        view.Initialize(null, false);
        view.IsAutoPlay = view.IsLoop = true;
        keys =
        [
            .. keys, (Key.V, () => LoadArk(view)), (Key.K, () => view.ShakeLocation(0.1f, 0.5f)),
            (Key.P, () => view.AppearLocation(0.2f, 0)),
        ];
    }

    protected override void OnUpdate(float elapsedTime)
    {
        rindle.IfExists?.OnUpdate();
        // If no listed key was released, Find gives a default entry whose Act is null. If two were
        // released in the same frame, only the one earlier in the table acts.
        Array.Find(keys, static entry => Input.WasReleased(entry.Key)).Act?.Invoke();
        if (!ssLoading || !viewPoint!.IsDone()) return;
        viewPoint.AppearLocation(0.2f, 0);
        viewPoint.ShowFade(true, 0.4f, false);
        ssLoading = false;
    }

    void SendNextRequest()
    {
        // count++ yields the old value: the first call sends InitializeRequest, the second
        // CreateUserRequest, and later ones send nothing because count has reached 2.
        if (count < 2) ServerCall.SendAlone(count++ == 0 ? new InitializeRequest() : new CreateUserRequest());
    }

    void LoadArk(LayerViewPoint view)
    {
        if (ssLoading) return;
        view.ShowCamera(false);
        view.LoadArk(arkId, 1, 0);
        ssLoading = true;
    }

    static void ShowMessage() => Common.GetMessageBox().EnterModal(static () => { },
        new() { title = "通信エラー", content = "くぁｗせｄｒｆｔｇｙふじこｌｐ", cbutton = "ひだり", layer = LayerTypes.Top });
}
