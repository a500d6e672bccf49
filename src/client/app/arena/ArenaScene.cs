/*
 * Starts the arena scene, drives its page each frame and takes the player back home. OnSceneStart
 * finds the page, sends the entry request, loads the background and the pages, and hands the scene
 * to the page before the music starts and the screen is uncovered. From then on OnUpdate passes
 * news to the page and advances the fade. Both ways home meet in BackToHome, which uses the
 * parameters that GoShopPage may have set. OnDispose ends the page and releases what the scene has
 * loaded.
 */
using Tessary.UI.Arena;

namespace Tessary.Scene;

/// <summary>The arena, outside its battles.</summary>
public sealed partial class ArenaScene : ArenaPageScene
{
    [Authored("the page")] SceneObject ArenaLayer;
    [Authored("shows the leading unit")] LayerViewPoint layerViewPoint;
    [Authored("fade when another page opens")] CanvasGroup[] CanvasGroups = [];

    NewsCycle news;
    UIArenaTop top;
    ArenaBg? arenaBg;
    SceneParameters? homeSceneParams;
    /// <summary>
    /// Set by the first BackToHome and not reset here, so a second tap can't push Home twice.
    /// </summary>
    bool isHomeReturned;

    protected override SceneObject Layer => ArenaLayer;

    public override SceneTypes GetSceneType() => SceneTypes.Arena;

    public override void Show(bool show)
    {
        base.Show(show);
        top.Show(show);
        if (!show) layerViewPoint.Clear();
    }

    public override void OnBackKey()
    {
        // With no page on the stack there is nothing to close, so the key leaves the arena;
        // otherwise it acts like the shared back button.
        if (Pages.GetPageStackCount() == 0) BackToHome();
        else Common.OnClickBackButton();
    }

    public override void HideByBackButton(PageContext context) => BackToHome();

    /// <summary>Once; further calls change nothing.</summary>
    public void BackToHome()
    {
        if (isHomeReturned) return;
        isHomeReturned = true;
        // The lambda reads homeSceneParams when it runs, not when it is made. Null, the value
        // unless GoShopPage was called, opens Home without parameters.
        LeaveBy(() => ScenePush(SceneTypes.Home, homeSceneParams, new(1, 1)));
    }

    public void GoShopPage()
    {
        // Must be set before BackToHome, which may use it at once.
        homeSceneParams = new HomeSceneParameters(FooterButton.Home, UIPageManager.Page.Shop);
        BackToHome();
    }

    public void HideHooter() => Common.HideCommonUI(false, CommonUIManager.ShowMode.FooterOnly);

    protected override void OnAwake() => AppManager.Instance.SetupResources();

    protected override IEnumerator OnSceneStart()
    {
        AppManager.Instance.Analytics.AnalyticsTrak(AdSdk.TrackList.ArenaTop, null);
        AppManager.Instance.Analytics.AttributionEvent(AdSdk.AttributionEventList.ArenaTop);
        // The search includes inactive objects, so the page is found even if it is switched off at
        // this point.
        top = Layer.GetBelow<UIArenaTop>(includeInactive: true)!;
        if (top == null) throw new InvalidOperationException("The arena has no page.");
        while (!AppManager.Instance.IsSetupResourcesFinished) yield return null;
        news = new NewsCycle();
        SetupTransitionFade(CanvasGroups, OnTransitionEndCallback);
        // Sent before the background loads and awaited only after it, so the two waits overlap.
        // The pages are loaded once the call is over.
        var entry = Enter();
        Common.BgScreen.Enable = true;
        arenaBg = Get<ArenaBg>();
        if (arenaBg != null) yield return arenaBg.Load();
        Common.ShowCommonUILayer(true);
        Common.ShowCommonUI(false, CommonUIManager.ShowMode.HeaderOnly);
        yield return entry;
        yield return Pages.LoadArenaScenePages();
        BecomeRoot(new()
        {
            showTitle = PageContext.ShowMode.Hide,
            showSubText = PageContext.ShowMode.Hide,
            showBackButton = PageContext.ShowMode.Show,
            showHeader = PageContext.ShowMode.Show,
            showFooter = PageContext.ShowMode.Hide,
            showHideGroup = PageContext.ShowMode.Show,
        });
        SetupView();
        top.Setup(this);
        while (!GameSound.IsReady) yield return null;
        PlayMusic(DefineMstConst.DEFINE_BGM_ARENA_TOP);
        // An absent or empty anchor leaves the page where Setup has put it.
        if (SceneArgs.Parameters is { Anchor: { Length: > 0 } anchor }) top.GotoAnchor(anchor);
        EnsureFade(GameConst.SceneFadeTime);
    }

    protected override void OnUpdate(float elapsedTime)
    {
        base.OnUpdate(elapsedTime);
        // NewsCycle returns true in one frame per finished call, so the page updates once for
        // each.
        if (news.Update()) top.OnCycleUpdate();
        transition?.UpdateLogic(elapsedTime);
    }

    protected override void OnDispose()
    {
        top.IfExists?.Finish();
        ClearTransition();
        base.OnDispose();
        RindleManager.Release();
        arenaBg.IfExists?.Unload();
    }

    /// <summary>The first visit makes the player a member.</summary>
    static ServerCall Enter() => ServerCall.Send(DataManager.Instance.UserArenaInfo.arena_league_id != 0
        ? new ArenaEnterRequest()
        : new ArenaInitializeRequest());

    void SetupView()
    {
        layerViewPoint.Initialize(null, false);
        layerViewPoint.IsAutoPlay = true;
        layerViewPoint.IsLoop = true;
        // The background capture runs only between the end of the unit's loading and the end of
        // its fade.
        layerViewPoint.OnLoadComplete = static () => Common.BgCapture.SetEnableCapture(true);
        layerViewPoint.OnFadeComplete = static () => Common.BgCapture.SetEnableCapture(false);
    }
}
