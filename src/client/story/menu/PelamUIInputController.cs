/*
 * Passes the player's input to a running story, as far as its state allows. OnStart ties the
 * buttons to the handlers, and PelamTouchArea hands over touches; tapping, pausing, resuming and
 * skipping check State before they reach the callbacks of headquarters. Pause shows or hides the
 * menu and takes the story's open window out of the window manager or puts it back. OnUpdate
 * compares State with what is shown and fades the two buttons to match.
 */
using static Tessary.Util.UiMsgUtil;

namespace Ovrane.Pelam;

/// <summary>Turns touches, buttons and the back key into a story's taps, its pace, its pause and its skip.</summary>
public sealed class PelamUIInputController : Component
{
    public enum DispMode { Default, Movie }

    [Authored] PelamHeadquarters headquarters;
    [Authored] PelamPauseMenu pauseMenu;
    [Authored("the whole screen, during a film")] SceneObject pauseArea;
    [Authored] UIProxyButton pauseBt;
    [Authored("switches fast forward")] UIProxyButton forwardBt;
    [Authored("around both buttons")] UICanvasAlphaFader menuFader;
    [Authored("lies over fades and choices, so that it can be reached at any moment")] Canvas menuCanvas;

    /// <summary>
    /// What was last asked of menuFader, so that OnUpdate starts a fade only on a change.
    /// </summary>
    bool isButtonShown;

    /// <summary>A touch before that was meant for what the film has covered.</summary>
    double filmHaltsFrom;

    /// <summary>
    /// Holds back taps only; the pause button and the back key work regardless.
    /// </summary>
    public bool IsTouchEnable { get; set; } = true;

    /// <summary>
    /// A window of the story that waits for its answer. While the story is halted, the back key passes it by.
    /// </summary>
    public UICommonWindow? Question { get; set; }

    /// <summary>Before a story runs, while it is skipped and after its end there is nothing to halt.</summary>
    ScenarioState State => headquarters.IsReady && !headquarters.ScenarioPlayer.ScenarioProgress.Skip
        ? headquarters.ScenarioPlayer.NowScenarioState
        : ScenarioState.End;

    public void SetDispMode(DispMode mode)
    {
        pauseBt.Owner.Active = forwardBt.Owner.Active = mode == DispMode.Default;
        pauseArea.Active = mode == DispMode.Movie;
        // Counted in real time and anew at each call, so a touch just after the switch to a film
        // doesn't halt it.
        filmHaltsFrom = Time.Real + PelamScenarioTextProcessor.ReactionTime;
    }

    public void OnTouchFilm()
    {
        if (Time.Real >= filmHaltsFrom) OnPauseOpen();
    }

    public void OnTouch()
    {
        if (IsTouchEnable && State == ScenarioState.Playing) headquarters.OnTouchCallback?.Invoke();
    }

    public void OnPauseOpen()
    {
        if (State == ScenarioState.Playing) Pause(true);
    }

    public void OnResume()
    {
        if (State == ScenarioState.Pause) Pause(false);
    }

    /// <summary>
    /// The log takes the place of the pause panel and gives it back on closing. The story stays
    /// halted throughout.
    /// </summary>
    public void OnLog() => pauseMenu.ShowLog(true);
    public void OnLogClose() => pauseMenu.ShowLog(false);

    public void OnSkip()
    {
        if (State != ScenarioState.Pause) return;
        pauseMenu.ShowQuestion(true);
        // This box isn't put into Question, which is for the story's own windows and is handled by
        // Pause.
        CommonUIManager.Instance.GetMessageBox().EnterModalYN(OnAnswer, new()
        {
            title = GetUiMsg(UiMsg.MSG_UI_ADV_32200000), content = GetUiMsg(UiMsg.MSG_UI_ADV_32200001),
            rbutton = GetUiMsg(UiMsg.MSG_UI_BUTTON_40000007), lbutton = GetUiMsg(UiMsg.MSG_UI_BUTTON_40000001),
            parent = menuCanvas.Transform, noBackdrop = true, unscaledTime = true,
        });
    }

    public void OnBackKey()
    {
        // Goes back one level at a time: from the log to the pause menu, and from there to the
        // story. OnPauseOpen does nothing unless the story is playing.
        if (State != ScenarioState.Pause) OnPauseOpen();
        else if (pauseMenu.IsShowingLog) OnLogClose();
        else OnResume();
    }

    protected override void OnStart()
    {
        menuCanvas.Camera = CommonUIManager.Instance.GetCoverCamera();
        // Comes before the callbacks are set, because the menu reads headquarters as soon as it is
        // shown.
        pauseMenu.Setup(headquarters);
        pauseBt.SetClickCallback(OnPauseOpen);
        forwardBt.SetClickCallback(headquarters.ScenarioPlayer.ScenarioProgress.InputForward);
        // The button's look follows the story's own report, not the click, so it also changes when
        // fast forward is switched elsewhere.
        headquarters.ScenarioPlayer.ScenarioProgress.EventForward = forwardBt.SetIsOn;
        pauseMenu.SetClickCallback(PelamPauseMenu.ButtonTypes.Skip, OnSkip);
        pauseMenu.SetClickCallback(PelamPauseMenu.ButtonTypes.Log, OnLog);
        pauseMenu.SetClickCallback(PelamPauseMenu.ButtonTypes.Resume, OnResume);
        pauseMenu.SetClickCallback(PelamPauseMenu.ButtonTypes.LogClose, OnLogClose);
    }

    protected override void OnUpdate()
    {
        // The ^= flips the field and passes on its new value. If the buttons are hidden and the
        // story plays, it turns true and they fade in; on the next frame both sides agree and
        // nothing happens.
        if (isButtonShown != (State == ScenarioState.Playing)) PelamPauseMenu.Fade(menuFader, isButtonShown ^= true);
    }

    void Pause(bool pause)
    {
        // Unregistered, the story's window is out of the manager's hands while the pause menu is
        // up; resuming registers the same window again.
        if (Question != null && pause) CommonUIManager.Instance.WindowManager.Unregister(Question);
        else if (Question != null) CommonUIManager.Instance.WindowManager.Register(Question);
        pauseMenu.ShowPause(pause);
        headquarters.OnPauseCallback?.Invoke(pause);
    }

    void OnAnswer(UISimpleDialog.Result result)
    {
        // No brings the buttons back and leaves the story halted. Any other result skips, through
        // OnSkipCallback and without a call of OnPauseCallback.
        if (result == UISimpleDialog.Result.No)
        {
            pauseMenu.ShowQuestion(false);
            return;
        }
        pauseMenu.ShowPause(false);
        headquarters.OnSkipCallback?.Invoke();
    }
}

/// <summary>A story goes on as soon as the finger touches, anywhere.</summary>
public sealed class PelamTouchArea : UITouchArea, IPointerDown
{
    [Authored] PelamUIInputController input;
    [Authored("halts the story in place of that")] bool pauses;

    public void OnPointerDown(PointerEvent e)
    {
        if (pauses) input.OnTouchFilm();
        else input.OnTouch();
    }
}
