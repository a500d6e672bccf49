/*
 * Builds the home behind the fader and then keeps it up to date. OnSceneStart waits for resources,
 * loads the pages, registers the scene as the lowest page, wires the menus, and fades in before it
 * opens a requested page and starts lessons. From then on OnUpdate drives HomeCycle and refreshes
 * the menus when the store changes. The ways out to other scenes share isLeaving, so that only one
 * of them is taken.
 */
using Tessary.UI.Calc;
using Tessary.UI.Home;
using Tessary.UI.Unit;

namespace Tessary.Scene;

/// <summary>Home: the square with the lead unit, and the ways from there to everything else.</summary>
public sealed partial class HomeScene : BaseScene, IUIPage
{
    [Authored] Canvas pageCanvas;
    [Authored("where pages are made")] UIRect pageLayer;
    [Authored] HomeLeadFigure unit;
    [Authored] UIHomeTop top;
    [Authored] UIHomeEventMenu events;

    HomeCycle cycle;

    StoreWatch store;
    /// <summary>
    /// Set as soon as a way out is chosen, so a second tap can't push another scene. Only a failed
    /// mail request takes it back.
    /// </summary>
    bool isLeaving;

    /// <summary>For the menu, which opens at home only.</summary>
    public static HomeScene Current => AppManager.Instance.SceneController.GetScene<HomeScene>()!;

    static CommonUIManager Common => CommonUIManager.Instance;

    static UIPageManager Pages => UIPageManager.Instance;

    public override SceneTypes GetSceneType() => SceneTypes.Home;

    public Vantrel.Rendering.Camera? GetUiCamera() => pageCanvas.Camera;

    /// <summary>
    /// False during a fade or a page's transition, when the ways to the arena and the mail list are
    /// refused.
    /// </summary>
    public override bool IsIdle() => Enabled && !Common.IsShowFader() && !Pages.IsSomePageTransitionBusy();

    public override void OnBackKey()
    {
        // The back key closes the top page while any is stacked, and asks about quitting only at
        // the bare home.
        if (Pages.GetPageStackCount() > 0) Common.OnClickBackButton();
        else Common.OpenQuitDialog();
    }

    protected override IEnumerator OnSceneStart()
    {
        // A quest that began without the full resources ends here, too.
        AppManager.Instance.SetupResources();
        while (!AppManager.Instance.IsSetupResourcesFinished || ConnectManager.IsAtWork) yield return null;
        AppManager.Instance.Analytics.AnalyticsTrak(AdSdk.TrackList.HomeTop, null);
        SaveUtil.SaveInfo();
        SaveUtil.SaveConfig();
        SaveUtil.Save();
        ResourceUtil.InitClearEventDungeonCache();
        ResourceUtil.InitClearShopCache(DataManager.Instance.EventShopScheduleMstList);
        // The pages need their layer and canvas, so both are handed over before the pages are
        // loaded.
        Pages.PageLayer = pageLayer;
        Pages.PageCanvas = pageCanvas;
        yield return Pages.LoadHomeScenePages();
        // Prepares the first unit's dress alongside the rest of the setup, which saves waiting
        // here; the result is awaited before the fade. Without units there is nothing to prepare.
        var status = UnitDataHolder.All is [var first, ..]
            ? StartRoutine(UIPassiveManager.Prepare(first.GetNowDressInfo()))
            : null;
        // Old pages have to go before Setup puts the home at the bottom, or they would remain in
        // the stack.
        Pages.ClearPageStack(false, false);
        Common.ShowCommonUILayer(true);
        Pages.Setup(this, new PageContext
        {
            showTitle = PageContext.ShowMode.Hide,
            showBackButton = PageContext.ShowMode.Hide,
            showHeader = PageContext.ShowMode.Show,
            showFooter = PageContext.ShowMode.Show,
            showHideGroup = PageContext.ShowMode.Show,
            showTapEffect = PageContext.ShowMode.Show,
            showCommonImmediate = true,
        }, true);
        Common.ApplyFooterButton(FooterButton.Home, true);
        top.Setup(OpenMap);
        events.Setup(OpenArena);
        // The top follows every refresh of the events menu, so callers elsewhere refresh only the
        // events.
        events.Refreshed += top.Refresh;
        unit.Create();
        // Sounds of other scenes are released first, and the music starts only once the sound
        // system is ready.
        GameSound.UnloadAudio(GameSound.HomeUnloadLoadTypes);
        while (!GameSound.IsReady) yield return null;
        PlayMusic();
        cycle = new HomeCycle();
        yield return cycle.Begin();
        yield return status;
        // Done while the screen is still covered and after the new pages are loaded, so that what
        // they use is already in use.
        yield return Vantrel.Assets.Archives.FreeUnused(thoroughly: true);
        // The top is brought up to date once more with what arrived during the waits, before the
        // fade reveals it.
        top.Refresh();
        EnsureFade(GameConst.SceneFadeTime);
        if (SceneArgs.Parameters is HomeSceneParameters target) OpenPage(target);
        StartLessons();
    }

    public void OpenMissions() => events.OpenMissions();

    /// <summary>The scene in which all presents can be taken at once.</summary>
    public void OpenMailList() => StartRoutine(LeaveForMailList());

    public override void OnFinishTutorial() => cycle.OnFinishTutorial(this);

    protected override void OnUpdate(float elapsedTime)
    {
        cycle.Update(this, events);
        // One refresh serves both menus through the Refreshed event.
        if (store.HasChanged()) events.Refresh();
        // Announcements wait for the lesson's end.
        if (!TutorialManager.Instance.IsRunningTutorial) FunctionManager.UpdateCheck();
    }

    protected override void OnDispose()
    {
        UIUnitDetail.DisposePassiveManager();
        RindleManager.Release();
    }

    /// <summary>Before the first tap can come.</summary>
    static void StartLessons()
    {
        var lessons = TutorialManager.Instance;
        // When no lesson may start, neither the home's nor those for newly released functions are
        // tried.
        if (!lessons.CanStartTutorial) return;
        lessons.StartHomeTutorial();
        lessons.StartFunctionReleaseTutorial();
    }

    void OpenMap()
    {
        if (isLeaving) return;
        isLeaving = true;
        Common.PlayTransitEffect();
        ScenePush(SceneTypes.AreaMap, new AreaMapSceneParameters(AreaMapSceneParameters.DispTypes.None, -1, false));
    }

    void OpenArena()
    {
        if (isLeaving || !IsIdle()) return;
        isLeaving = true;
        ScenePush(SceneTypes.Arena);
    }

    IEnumerator LeaveForMailList()
    {
        if (isLeaving || !IsIdle()) yield break;
        // Set before the request goes out, so taps during the wait for the server lead nowhere.
        isLeaving = true;
        var mails = ServerCall.Send(new MailListRequest());
        yield return mails;
        // A failure frees the ways out again, so the player can retry; after a success they stay
        // blocked while the scene changes.
        isLeaving = mails.Succeeded;
        if (!mails.Succeeded) yield break;
        ScenePush(SceneTypes.MailList);
    }

    static void PlayMusic()
    {
        // Without a number in the master data no music is started.
        if (MasterUtil.GetDefineNumber(DefineMstConst.DEFINE_BGM_HOME) is { } music) GameSound.PlayBgm((uint)music);
    }

    static void OpenPage(HomeSceneParameters target)
    {
        // A footer button beyond Home wins over the page. With PageType Home and Page Shop the
        // shop is shown directly, and with Home for both the player simply stays here.
        if (target.PageType > FooterButton.Home) Common.ExecFooterButtonCallback(target.PageType);
        else if (target.Page != UIPageManager.Page.Home) Pages.ShowPage(target.Page, true);
    }
}
