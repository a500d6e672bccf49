/*
 * Prepares the title screen and drives the login from there. OnSceneStart fills in the texts,
 * waits for the archives and starts LogIn, which loops over tap, account, stage and download until
 * one shared answer stays yes, then goes on to the next scene. The other parts of the class supply
 * these steps; they share the dialogs, the music and the connecting sign kept here.
 */
using Tessary.Battle.Log;
using Tessary.UI.Login;
using Vantrel.Effects;
using Vantrel.Platform;

namespace Tessary.Scene;

/// <summary>
/// The title screen and the way from there into the game: who the player is, what has to be downloaded, and whether a
/// battle was left unfinished. Whoever turns back on the way stands before the title again.
/// </summary>
public sealed partial class LoginScene : BaseScene
{
    /// <summary>Places in the list of the dialogs' templates.</summary>
    enum DialogTemplate
    {
        ServiceConfirm = 0,
        EditName = 1,
        EditNameError = 2,
        EditNameConfirm = 3,
        DownloadConfirm = 4,
        TitleMenu = 5,
        DeviceLinkConfirm = 6,
    }

    [Authored] SceneObject titlePicture;
    [Authored("the game's name, over the picture")] CanvasGroup titleCanvas;
    [Authored("covers the screen: a tap starts the game")] Button startButton;
    [Authored("the call to tap")] CanvasGroup TouchCanvas;
    [Authored] Label touchText;
    [Authored("the parent of all dialogs")] Transform dialogRoot;
    [Authored] EffectInstance titleEffect;
    [Authored("black between the picture and the name")] Image fader;
    [Authored("black before the title")] Image screenFader;
    [Authored] UIProxyButton titleMenuButton;
    [Authored("points to the menu; hidden before the title rises")] SceneObject tutorialMsgRoot;
    [Authored] UIDeviceRegisterTitleManager deviceManager;
    [Authored("in the order of DialogTemplate")] SceneObject[] dialogTemplates = [];
    [Authored] Label versionText;
    [Authored] Label copyrightText;

    /// <summary>
    /// A field, because OnApplicationPaused has to reach the same object that LogIn waits on.
    /// </summary>
    readonly LoginPermissionModule permissionModule = new();
    readonly LoadingStage stage = new();
    LoginMusic music;
    /// <summary>
    /// Null while no sign is held.
    /// </summary>
    IDisposable? connecting;

    /// <summary>The scene waits for a tap, and the back key asks whether to quit.</summary>
    bool enableBackKey;

    static AppManager Application => AppManager.Instance;

    public override SceneTypes GetSceneType() => SceneTypes.Login;

    public override void OnBackKey()
    {
        if (enableBackKey) CommonUIManager.Instance.OpenQuitDialog();
    }

    protected override IEnumerator OnSceneStart()
    {
        music = new LoginMusic();
        titleCanvas.Owner.Active = false;
        fader.Owner.Active = true;
        versionText.Text = string.Format(GetUiMsg(UiBuiltInMsg.MSG_BUILTIN_TITLE_MENU_11000005),
            SystemFacts.ProgramVersion);
        touchText.Text = GetUiMsg(UiBuiltInMsg.MSG_BUILTIN_TITLE_MENU_11000007);
        copyrightText.Text = GetUiMsg(UiBuiltInMsg.MSG_BUILTIN_TITLE_MENU_11000006);
        tutorialMsgRoot.GetBelow<Label>()!.Text = GetUiMsg(UiBuiltInMsg.MSG_BUILTIN_DEVICE_17000000);
        deviceManager.SetRegisterCallback(() => tutorialMsgRoot.Active = false);
        yield return SetupArchives();
        tutorialMsgRoot.Active = false;
        ResourceUtil.AllCacheFileDelete();
        // Started on its own and not yielded, so the scene's start ends here while the login goes
        // on.
        StartRoutine(Shortcut is { } goOn ? TakeShortcut(goOn) : LogIn());
    }

    /// <summary>
    /// Only starts a countdown of 3 seconds on the music's own object, which outlives this scene
    /// and so leaves room for the usual fade of 2.5 seconds.
    /// </summary>
    protected override void OnDispose() => music.Dispose();

    protected override void OnApplicationPaused(bool paused)
    {
        if (!paused) permissionModule.OnReturn();
    }

    IEnumerator LogIn()
    {
        yield return StateTitle();
        yield return permissionModule.StatePermissionCheck();
        // Starts as no, which lets the loop run its first round. StateInitialize and
        // StateDownloadConfirm both write to it, and a no from either leads back to the tap
        // without playing the title's rise again.
        var isReady = new Answer<bool>();
        while (!isReady.Value)
        {
            yield return StateIdle();
            yield return StateInitialize(isReady);
            ShowConnecting(false);
            if (!isReady.Value) continue;
            yield return stage.StateMapLoaded();
            // With nothing to download this leaves the answer alone, so the yes from
            // StateInitialize stands and ends the loop.
            yield return StateDownloadConfirm(isReady);
        }
        yield return StateNextScene();
    }

    IEnumerator StateNextScene()
    {
        // After a download StateResources has already called this; without one it is the first
        // call on this way. Either way the next scene waits until the resources are ready.
        Application.SetupResources();
        while (!Application.IsSetupResourcesFinished) yield return null;
        yield return SelectNextScene();
    }

    static IEnumerator SetupArchives()
    {
        Application.SetupAssetBundleManager();
        while (!Application.IsAssetBundleManagerInitialized) yield return null;
    }

    /// <summary>Also between two requests.</summary>
    void ShowConnecting(bool show)
    {
        // The old hold is released first, so that showing twice in a row leaves just one to
        // release.
        connecting?.Dispose();
        connecting = show ? ConnectManager.Instance.Hold(WaitingSign.Cover, this) : null;
    }

    /// <summary>
    /// The type must fit the template at that place: DownloadConfirm, for example, takes
    /// dialogTemplates[4].
    /// </summary>
    T CreateDialog<T>(DialogTemplate kind) where T : UILoginDialog =>
        UILoginDialog.CreateInstance<T>(dialogTemplates[(int)kind], dialogRoot);

    /// <summary>
    /// An empty text stands in for a missing one, since string.Format throws on a null format.
    /// </summary>
    static string GetUiMsg(UiBuiltInMsg id) => Application.UiBuiltInMsgManager.GetUiMsg(id) ?? "";
}
