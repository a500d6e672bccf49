/*
 * Carries requests from the connection code and the shared interface to the application's
 * managers, so that those callers depend only on IConnectHost and IUIHost. Most members pass
 * straight through to AppManager, its SceneController or a singleton. The others add a rule:
 * ShrinkScene reboots when no scene type is set, OnBackKey waits for the scene's start, and the
 * web page methods share one pending callback. That callback is the only state kept here besides
 * the application.
 */
using Tessary.Resources;
using Tessary.UI.Unit;

namespace Tessary;

/// <summary>Gives connection and shared interface what they ask of the application.</summary>
sealed class ApplicationHost(AppManager application) : IConnectHost, IUIHost
{
    static CommonUIManager UI => CommonUIManager.Instance;

    /// <summary>
    /// Pending from ShowWebPage until the page closes; null when nobody waits to be told.
    /// </summary>
    Action? webPageClosed;

    SceneController Scenes => application.SceneController;

    public SceneObject Application => application.Owner;
    public ConstConfig ConstConfig => application.ConstConfig;
    public IAnalytics Analytics => application.Analytics;
    public ILoadGroups LoadGroups => application.ResourceGroupManager;

    public SceneTypes CurrentSceneType => Scenes.CurrentSceneType;
    public Component? CurrentScene => Scenes.GetCurrentScene();
    /// <summary>
    /// Null when there is no scene or when the current one isn't an IUIPage.
    /// </summary>
    public IUIPage? CurrentScenePage => CurrentScene as IUIPage;

    public bool IsTutorial => application.IsTutorial;
    public bool IsRunningTutorial => TutorialManager.Instance.IsRunningTutorial;
    public bool TryRegisterReleaseFunction(FuncitonList type) =>
        TutorialManager.Instance.TryRegisterReleaseFunction(type);

    public long GetNowTime() => application.TimeManager.GetNowTime();
    public DateTime GetNowJST() => application.TimeManager.GetNowJST();
    public void AdjustServerTime(long seconds) => application.TimeManager.AdjustServerTime(seconds);

    /// <summary>
    /// An id without a message gives an empty text, so callers needn't check for null.
    /// </summary>
    public string GetUiMsg(UiBuiltInMsg id) => application.UiBuiltInMsgManager.GetUiMsg(id) ?? "";

    public void ShowConnecting(bool show, bool noBackDrop) => UI.ShowConnecting(show, noBackDrop);

    public void ShowMessageBox(string title, string text, string button, bool noClose, Action pressed)
    {
        var box = UI.GetMessageBox();
        // Set before the box opens, so that a change of scene doesn't take the message away before
        // it is answered.
        box.OutlastsScene = true;
        box.EnterModal(pressed,
            new() { title = title, content = text, cbutton = button, noClose = noClose, layer = LayerTypes.Top });
        UI.LetAnswer(box);
    }

    public void OpenItemOverflowInfoDialog(Action closed) => UI.OpenItemOverflowInfoDialog(closed);

    public void RebootGame() => Scenes.RebootGame();

    /// <summary>Covers the screen first: the shared interface must not take taps for a scene that is gone.</summary>
    public void ShrinkScene(SceneTypes type)
    {
        // Before the login is over there is none to load: only the title is left.
        if (Scenes.CurrentSceneType == SceneTypes.Invalid)
        {
            // Returns at once, so neither the cover nor the scene change below is started on this
            // path.
            RebootGame();
            return;
        }
        UI.FadeIn(0, null, null, showLoading: true);
        Scenes.ShrinkScene(type, null, new FaderParam(0, Constants.GameConst.SceneFadeTime), true);
    }

    public void PushScene(SceneTypes type, SceneParameters? parameters) => Scenes.PushScene(type, parameters, null);

    public void OnBackKey()
    {
        var scene = Scenes.GetCurrentScene();
        // A scene that is still starting gets no back key, because its OnBackKey may use things
        // that OnSceneStart has yet to set; ArenaScene, for one, finds its page there.
        if (scene != null && scene.HasStarted) scene.OnBackKey();
    }

    public void ShowWebPage(string url, UIRect rect, Camera camera, UIRect canvasRect, Action closed)
    {
        webPageClosed = closed;
        // The callback goes through the field rather than straight to closed, so CloseWebPage can
        // still withdraw it while the page is open.
        WebViewManager.Instance.Show(url, rect, camera, canvasRect, () => Callbacks.CallOnce(ref webPageClosed));
    }

    /// <summary>Who closes the page himself isn't told.</summary>
    public void CloseWebPage()
    {
        // Cleared before Close, so that even if closing reports back, there is nobody left to
        // call.
        webPageClosed = null;
        if (WebViewManager.IsValid) WebViewManager.Instance.Close();
    }

    public void StartQuest(int questId) => QuestPhaseDirector.SetupAndStartQuest(questId, false);

    public void BackupStorySwitchInfo() => UIUnitLimitbreakChecker.BackupStorySwitchInfo();
    public void OnSwitchUpdate() => FunctionManager.OnSwitchUpdate();
}
