/*
 * Prepares the stage, sounds, pages and cut-in under a black cover, hands over to the timeline
 * states, and shows the result page when they are done. OnSceneStart does the preparation in order
 * and ends with the transition to StateTimelineSetup. The result page gets callbacks through which
 * it replays the presentation, leaves for the home scene or changes what stands behind it.
 * SetGachaLayerMode switches between the objects of the two phases and sets isGachaResult, which
 * the back key depends on.
 */
using Tessary.Tutorial;
using Tessary.UI.Gacha;

namespace Tessary.Scene;

public sealed class GachaSceneParameters(int gachaDetailId) : SceneParameters
{
    public int GachaDetailId { get; } = gachaDetailId;
}

/// <summary>
/// Presents a draw that the server has answered, and opens its result. The presentation is a sequence of the scene's
/// content: the scene chooses its branches and serves the places where it waits.
/// </summary>
public sealed partial class GachaScene : BaseScene, IUIPage
{
    const string StageName = "ot_gachastage_001", StageArchive = "bg_other";
    const float MusicFadeTime = 1.5f, LeaveTime = 0.5f;

    static readonly GameSound.LoadType[] SoundLoadTypes =
        [GameSound.LoadType.Home, GameSound.LoadType.AdvCommon, GameSound.LoadType.Gacha];

    enum GachaLayerMode { TimeLine = 0, Result = 1 }

    [Authored] Canvas pageCanvas;
    [Authored] UIRect pageLayer;
    [Authored("behind the result")] SceneObject bgMaskLayer;
    [Authored] LayerViewPoint layerViewPoint;
    [Authored] SceneObject[] useTimeLineObjects = [], useResultObjects = [];
    [Authored("sees the stage")] Camera mapCamera;
    [Authored] Camera resultCamera;
    [Authored("takes the pictures that the sequence lays over the stage")] CameraCapture cameraCapture;

    RenderTexture? renderTexture;

    /// <summary>Null when the scene was loaded anew after a refusal: the store's result is an old one then.</summary>
    int? gachaDetailId;
    /// <summary>
    /// False while the presentation runs, so the back key does nothing until the result is shown.
    /// </summary>
    bool isGachaResult;

    static CommonUIManager Common => CommonUIManager.Instance;

    static UIPageManager Pages => UIPageManager.Instance;

    public override SceneTypes GetSceneType() => SceneTypes.Gacha;

    public override void OnBackKey()
    {
        if (isGachaResult) Common.OnClickBackButton();
    }

    public void Show(bool show) { }

    public bool CanHideByBackButton(PageContext context) => true;

    /// <summary>
    /// This page is the bottom of the stack, so going back from it leaves the whole scene.
    /// </summary>
    public void HideByBackButton(PageContext context) => Leave();

    public void ResumeByBackButton(PageContext context) { }

    public void Collapse(PageContext context) { }

    public bool IsTransitionBusy() => false;

    public void OnTutorialEvent(TutorialEvent evt) { }

    public void OnPageEvent(IUIPageEvent evt) { }

    protected override void OnAwake()
    {
        skipBtn.Owner.Active = false;
        AppManager.Instance.SetupResources();
    }

    protected override IEnumerator OnSceneStart()
    {
        gachaDetailId = (SceneArgs.Parameters as GachaSceneParameters)?.GachaDetailId;
        // Cleared once read, so that a scene loaded anew without fresh parameters finds null and
        // leaves, and doesn't present the old draw again.
        SceneArgs.Parameters = null;
        while (!AppManager.Instance.IsSetupResourcesFinished) yield return null;
        GameSound.FadeOutBgm(MusicFadeTime);
        Common.FadeInColor(0, Color.Black, false, null);
        // The scene uncovers the screen itself, once the presentation runs.
        faderParam.fadeInDuration = 0;
        if (gachaDetailId is null)
        {
            Leave();
            yield break;
        }
        Common.BgScreen.Enable = true;
        // The shared background stays ready but unseen while the stage is shown;
        // ChangeBackgroundCamera turns its camera on, and OnDispose does so for the scenes that
        // follow.
        Common.BgScreen.EnableCamera = false;
        var scenes = AppManager.Instance.SceneController;
        // The stage is laid over this scene only if it isn't loaded yet.
        if (scenes.GetSceneByName(StageName) is null)
            yield return scenes.PushSceneByOverlap(StageName, StageArchive, SceneTypes.Gacha, null, null);
        GameSound.RequestLoadAudioByLoadTypes(SoundLoadTypes);
        while (!GameSound.IsReady) yield return null;
        yield return Pages.LoadGachaScenePages();
        // Has to be finished before StateTimelineSetup is entered, because cutin.Setup drops
        // pictures that aren't loaded.
        yield return cutin.Load();
        SetupPages();
        SetupCapture();
        SetupPresentation();
        Transition(StateTimelineSetup);
    }

    protected override void OnDispose()
    {
        GameSound.UnloadAudio(SoundLoadTypes);
        cameraCapture.Clear();
        // Still null when the scene left before SetupCapture.
        if (renderTexture != null) Destroy(renderTexture);
        cutin.Release();
        Common.BgCapture.Clear();
        Common.BgScreen.EnableCamera = true;
    }

    void SetupPages()
    {
        Pages.PageLayer = pageLayer;
        Pages.PageCanvas = pageCanvas;
        layerViewPoint.Initialize(null, useRenderTexture: false);
        layerViewPoint.IsAutoPlay = layerViewPoint.IsLoop = true;
        Common.BgCapture.SetRenderTexture(layerViewPoint.GetRenderTexture());
        Pages.ClearPageStack(false, true);
        // The scene registers itself as a page with title, back button, header and footer hidden,
        // so that nothing lies over the presentation.
        Pages.Setup(this, new PageContext
        {
            showTitle = PageContext.ShowMode.Hide, showSubText = PageContext.ShowMode.Hide,
            showBackButton = PageContext.ShowMode.Hide, showHeader = PageContext.ShowMode.Hide,
            showFooter = PageContext.ShowMode.Hide,
        }, true);
    }

    void SetupCapture()
    {
        // The scene owns this texture and destroys it in OnDispose. Its size is that of the screen
        // at this moment.
        renderTexture = new RenderTexture(Screen.Width, Screen.Height, false, TextureFormat.Rgba8)
        {
            Name = "capture", Wrap = TextureWrap.Repeat,
        };
        cameraCapture.SetRenderTexture(renderTexture);
        cameraCapture.Once = true;
    }

    void SetGachaLayerMode(GachaLayerMode mode)
    {
        isGachaResult = mode == GachaLayerMode.Result;
        // The result's objects are set last, so one that stands in both lists is active only in
        // the result.
        SetObjectsActive(useTimeLineObjects, !isGachaResult);
        SetObjectsActive(useResultObjects, isGachaResult);
    }

    static void SetObjectsActive(IEnumerable<SceneObject> objects, bool isActive)
    {
        foreach (var part in objects) part.Active = isActive;
    }

    void OpenResult()
    {
        // Ends StateTimelineWait first; the director stays stopped, so its next Execute would open
        // the result a second time.
        Transition(null);
        SetGachaLayerMode(GachaLayerMode.Result);
        var page = UIGachaResultPage.CreateInstance();
        // Without a page there would be nothing left to tap, so the scene leaves at once.
        if (page == null) Leave();
        else page.EnterModal(gachaDetailId ?? 0, resultCamera, Replay, Leave, ChangeBackgroundCamera,
            SetBackgroundMask);
    }

    void Replay()
    {
        GameSound.FadeOutBgm(MusicFadeTime);
        // Entering the state again runs ApplyGachaEffect on the result still held by DataManager,
        // so a replay draws nothing new.
        Transition(StateTimelineSetup);
    }

    void Leave()
    {
        // A further call, once the scene is no longer active, must not pop another scene.
        if (!Active) return;
        GameSound.FadeOutBgm(MusicFadeTime);
        ScenePop(new HomeSceneParameters(FooterButton.Gacha, UIPageManager.Page.Home, gachaDetailId ?? 0), LeaveTime);
    }

    /// <param name="isGeneralBG">The shared background takes the stage's place, for units' and arks' pages.</param>
    void ChangeBackgroundCamera(bool isGeneralBG)
    {
        // The stage's camera and the shared background's are switched in opposition, so one of
        // them is on and the other off.
        mapCamera.Owner.Active = !isGeneralBG;
        Common.BgScreen.EnableCamera = isGeneralBG;
        if (isGeneralBG) Common.TiledBg.ChangeBg(TiledBg.BgTypes.Detail, true);
    }

    void SetBackgroundMask(bool isActive) => bgMaskLayer.Active = isActive;
}
