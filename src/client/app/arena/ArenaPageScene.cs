using Tessary.Tutorial;

namespace Tessary.Scene;

/// <summary>
/// A scene around one page of the arena. What the player has changed is sent whenever the page comes up or goes.
/// </summary>
public abstract class ArenaPageScene : BaseScene, IUIPage
{
    protected const float MusicFade = 1.5f;
    const float LeaveFade = 1;

    [Authored] Canvas canvas;
    [Authored("where further pages are made")] UIRect PageLayer;
    [Authored] Camera BgCamera;
    [Authored] Camera UICamera;

    protected readonly MiniStateMachines msm = new();

    protected static CommonUIManager Common => CommonUIManager.Instance;

    protected static UIPageManager Pages => UIPageManager.Instance;

    protected static SceneController Controller => AppManager.Instance.SceneController;

    /// <summary>Holds the page; active while it shows.</summary>
    protected abstract SceneObject Layer { get; }

    public Camera GetBgCamera() => BgCamera;

    public Camera GetUICamera() => UICamera;

    public virtual void Show(bool show)
    {
        Layer.Active = show;
        if (show) ServerCall.SendChanges();
    }

    public bool CanHideByBackButton(PageContext context) => true;

    public abstract void HideByBackButton(PageContext context);

    public virtual void ResumeByBackButton(PageContext context) => Show(true);

    public virtual void Collapse(PageContext context) => Show(false);

    public virtual bool IsTransitionBusy() => false;

    public void OnTutorialEvent(TutorialEvent evt) { }

    public void OnPageEvent(IUIPageEvent evt) { }

    protected override void OnUpdate(float elapsedTime) => msm.Update();

    protected override void OnDispose()
    {
        msm.Dispose();
        if (CommonUIManager.IsInstance()) Common.BgCapture.Clear();
    }

    /// <summary>Makes the scene the page below all others.</summary>
    protected void BecomeRoot(PageContext context)
    {
        Pages.PageLayer = PageLayer;
        Pages.PageCanvas = canvas;
        Pages.ClearPageStack(false, false);
        Pages.Setup(this, context, true);
    }

    protected static void PlayMusic(string define)
    {
        if (MasterUtil.GetDefineNumber(define) is { } music) GameSound.PlayBgm((uint)music, fadeOutTime: MusicFade);
    }

    /// <summary>Covers the screen, sends what is pending, and then goes.</summary>
    protected void LeaveBy(Action go)
    {
        Common.FadeIn(LeaveFade, () => StartRoutine(Leave()), null, true);
        GameSound.FadeOutBgm(MusicFade);

        IEnumerator Leave()
        {
            yield return ServerCall.SendChanges();
            Pages.ClearPageStack(false, false);
            go();
        }
    }
}
