/*
 * Brings up the part of the shared interface that needs no download. Start asks for the built-in
 * objects, copies the root and takes its canvases and layers, then sets up the fader, dialogs,
 * background and window templates. The order matters, as later steps read fields that earlier ones
 * fill. IsInitialized comes last, and OnUpdate does nothing before it is set.
 */
using Vantrel.Assets;
using Vantrel.Skeletal;

namespace Tessary.UI;

/// <summary>The start, from built-in resources alone.</summary>
public sealed partial class CommonUIManager
{
    const string RootPath = "Common/UI/CommonUIRoot";
    const string MessageBoxPath = "Common/UI/simpleDialog";
    const string WebViewPath = "Common/UI/WebViewDialog";
    const string FaderPath = "Common/UI/Fade/FadeCanvas";
    const string SortingLayer = "Cover";

    IEnumerator Start()
    {
        InputAdapter = new InputAdapter();
        InputAdapter.Init();
        WindowManager = new UIWindowManager();
        // All three are requested before the first wait, so that no request is held up until
        // another has ended.
        var root = BuiltIn.Load<SceneObject>(RootPath);
        var messageBox = BuiltIn.Load<SceneObject>(MessageBoxPath);
        var webView = BuiltIn.Load<SceneObject>(WebViewPath);
        yield return root;
        yield return messageBox;
        yield return webView;
        uiRoot = AssetOf(root, RootPath).Copy(Transform);
        entityRoot = uiRoot.Need("EntityRoot").Transform;
        eventSystem = uiRoot.Need<EventSystem>("EventSystem");
        coverCanvas = uiRoot.Need<Canvas>("Cover/CoverCanvas");
        indicators = new WaitingIndicators(uiRoot.Need("Cover/WaitingCanvas"));
        ResourceFont = uiRoot.Need<TextGraphic>("Cover/WaitingCanvas/dummy").Font!;
        // A fader inside the root is used as it stands; only without one is the separate one
        // loaded and given the cover's camera and sorting layer.
        if (uiRoot.FindBelow("Cover/FadeCanvas") is { } fader) SetupFader(fader);
        else yield return LoadFader();
        // Before the message box, whose dialog is handed the DialogBackDrop that this finds.
        TakeDialogs();
        TakeBackground();
        simpleDialog = MakeTemplate(AssetOf(messageBox, MessageBoxPath));
        if (simpleDialog.Get<UISimpleDialog>() is { } dialog) dialog.SetBackdrop(DialogBackDrop);
        webViewObj = MakeTemplate(AssetOf(webView, WebViewPath));
        yield return Fader.SetupMaskTextures();
        IsInitialized = true;
    }

    static SceneObject AssetOf(AssetLoad load, string path)
    {
        // The load must have been waited for, or its asset may not be there yet.
        var template = load.Get<SceneObject>();
        return template != null
            ? template
            : throw new InvalidOperationException($"The built-in resources have no \"{path}\".");
    }

    IEnumerator LoadFader()
    {
        var load = BuiltIn.Load<SceneObject>(FaderPath);
        yield return load;
        var fader = AssetOf(load, FaderPath).Copy(uiRoot.Transform);
        SetupFader(fader);
        FaderCanvas.Camera = GetCoverCamera();
        FaderCanvas.SortingLayerName = SortingLayer;
    }

    void SetupFader(SceneObject fader)
    {
        // Takes the first canvas found, switched off or not; with none at all the index throws.
        FaderCanvas = fader.GetAllBelow<Canvas>(includeInactive: true)[0];
        Fader = new FadeController();
        Fader.Initialize(fader);
        // Ties uncovering to the loading sign: OnFaderFadeOut hides it and cancels one that was
        // still to come.
        Fader.FadeOutStarted += OnFaderFadeOut;
    }

    void TakeDialogs()
    {
        DialogCanvas = uiRoot.Need<Canvas>("Cover/DialogCanvas");
        DialogBackDrop = uiRoot.Need<Image>("Cover/DialogCanvas/BackDrop");
        topLayer = uiRoot.Need("Cover/DialogCanvas/DialogRoot").Transform;
        // Last, because the tap effects are given the DialogCanvas found above.
        tapEffects = new TapEffects(uiRoot.Need<SkeletonGraphic>("Cover/DialogCanvas/TapRoot/TapEffect"), DialogCanvas);
    }

    void TakeBackground()
    {
        BgScreen = uiRoot.Need<BackgroundScreen>("Background/BackgroundCanvas");
        BgScreen.Enable = false;
        BgCapture = uiRoot.Need<CameraCapture>("Background/BackgroundCamera");
        TiledBg = uiRoot.Need<TiledBg>("Background/BackgroundCanvas/Background");
    }

    /// <summary>Windows are copies of these, which are never shown themselves.</summary>
    SceneObject MakeTemplate(SceneObject source)
    {
        var template = source.Copy(entityRoot);
        template.Active = false;
        return template;
    }
}
