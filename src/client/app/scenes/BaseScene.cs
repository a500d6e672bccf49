using Tessary.Resources;

namespace Tessary;

/// <summary>
/// Sits on top of every scene and gives all scenes the same life: it waits for the application, runs the scene's own
/// start, brings the picture up, and then hands out its frames until the next scene change.
/// </summary>
public abstract partial class BaseScene : Component
{
    protected readonly StateMachineDelegator stateMachine = new();

    /// <summary>Kinds may set their own before they are entered.</summary>
    protected FaderParam faderParam;

    /// <summary>From creation until the scene is asked to leave.</summary>
    public bool Active { get; private set; }

    /// <summary>Its own start is over. Before that the cover takes the taps, and nobody the back key.</summary>
    public bool HasStarted { get; private set; }

    public SceneArguments SceneArgs { get; internal set; }

    /// <summary>The load of the scene's own assets.</summary>
    public AssetBundleLoadAssetContainerOperation? LoadOperation { get; private set; }

    public abstract SceneTypes GetSceneType();

    /// <summary>Steps the scene's state; a state may be entered again.</summary>
    public void Transition(StateMachineDelegator.State? state) => stateMachine.Transition(state);

    public void StateUpdate() => stateMachine.UpdateMe();

    /// <summary>One frame, unless the scene is starting, leaving or covered by a fade.</summary>
    public void UpdateSub(float elapsedTime)
    {
        if (CommonUIManager.Instance.IsFadeActive() || !Active || !Enabled) return;
        OnUpdate(elapsedTime);
        StateUpdate();
    }

    public void Dispose()
    {
        OnDispose();
        RemoveLoadAsset();
        Active = false;
        Transition(null);
    }

    /// <summary>The key was pressed, and no window took it.</summary>
    public virtual void OnBackKey() { }

    /// <summary>Nothing is moving that a lesson has to wait for.</summary>
    public virtual bool IsIdle() => true;

    public virtual void OnFinishTutorial() { }

    /// <summary>The start leaves the scene without frames; it wakes itself later.</summary>
    protected virtual bool StaysAsleep => false;

    protected virtual void OnAwake() { }

    /// <summary>Everything that has to be there before the picture comes up.</summary>
    protected virtual IEnumerator OnSceneStart()
    {
        yield return null;
    }

    /// <summary>For scenes that were entered without a way out of the dark, but need one.</summary>
    protected void EnsureFade(float seconds)
    {
        if (faderParam.fadeInDuration <= 0) faderParam.fadeInDuration = seconds;
    }

    protected virtual void OnDispose() { }

    protected virtual void OnUpdate(float elapsedTime) { }

    protected virtual void OnSceneLateUpdate() { }

    protected sealed override void OnCreated()
    {
        SceneArgs = AppManager.Create().SceneController.GetArgs(GetSceneType().ToString());
        faderParam = SceneArgs.FaderParam;
        Active = true;
        if (CommonUIManager.IsInstance()) CommonUIManager.Instance.ShowTapEffect(true);
        OnAwake();
    }

    protected sealed override void OnStart() => StartRoutine(Begin());

    protected sealed override void OnLateUpdate()
    {
        if (Active) OnSceneLateUpdate();
    }

    IEnumerator Begin()
    {
        Enabled = false;
        while (!AppManager.Instance.IsInitialized) yield return null;
        AppManager.Instance.SceneController.RegisterScene(this);
        GameConfig.ApplySceneVolume();
        Connect.ConnectManager.OnSceneChanged();
        CommonUIManager.Instance.SetBackEnableTap(true);
        yield return OnSceneStart();
        HasStarted = true;
        // A scene that was left while it started must not take the cover back: the change would be lost with it.
        if (Active && faderParam.fadeInDuration > 0)
        {
            var isUncovered = false;
            CommonUIManager.Instance.FadeOut(faderParam.fadeInDuration, () => isUncovered = true);
            // Another fade may take its place.
            while (!isUncovered && CommonUIManager.Instance.IsFadeActive()) yield return null;
        }
        Enabled = !StaysAsleep;
    }
}
