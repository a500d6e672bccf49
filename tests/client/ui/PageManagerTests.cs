/*
 * Checks how UIPageManager stacks pages over a scene, passes the common bars from page to page and
 * changes between screens. TestPage writes each call it gets into the shared list told, so the
 * order across several pages can be compared, and App.Calls holds the screens that were opened.
 * The constructor sets up the scene as the ground of an empty stack with Home as the active page.
 * Tests add pages, go back or change screens, and use Take to see only what has happened since the
 * last look.
 */
using Tessary.Tutorial;
using Bars = Tessary.UI.CommonUIManager.ShowMode;
using Page = Tessary.UI.UIPageManager.Page;
using ShowMode = Tessary.UI.PageContext.ShowMode;

namespace Vantrel.Tests;

public class PageManagerTests : SharedUITest
{
    sealed class TestPage(string name, List<string> told) : IUIPage, IDeckEditor
    {
        /// <summary>
        /// Refuses makes the page say no to being closed, and IsBusy makes it claim a running
        /// transition.
        /// </summary>
        public bool Refuses, IsBusy;
        public Action<bool>? Sent;

        public void Show(bool show) => told.Add($"{name} {(show ? "shown" : "hidden")}");
        public bool CanHideByBackButton(PageContext context) => !Refuses;
        public void HideByBackButton(PageContext context) => told.Add($"{name} closed");
        public void ResumeByBackButton(PageContext context) => told.Add($"{name} resumed");
        public void Collapse(PageContext context) => told.Add($"{name} covered");
        public bool IsTransitionBusy() => IsBusy;
        public void OnTutorialEvent(TutorialEvent evt) { }
        public void OnPageEvent(IUIPageEvent evt) => told.Add($"{name} hears {evt.GetEventID()}");
        /// <summary>
        /// Keeps the callback, so that the test itself decides when the deck is sent and whether
        /// that succeeded. The result tells whether an answer will follow, which needs a callback.
        /// </summary>
        bool IDeckEditor.RequestApplyDeckUpdated(Action<bool>? requestEndCallback)
        {
            Sent = requestEndCallback;
            return requestEndCallback is not null;
        }
    }

    readonly List<string> told = [];
    readonly TestPage scene, list, detail;

    public PageManagerTests()
    {
        scene = new("scene", told);
        list = new("list", told);
        detail = new("detail", told);
        UI.ShowCommonUI(true, Bars.All);
        Pages.Setup(scene, null, false);
        Pages.SetActivePage(Page.Home);
        Play.Step();
    }

    static UIPageManager Pages => UIPageManager.Instance;

    /// <summary>
    /// Returns a copy and empties the list, as the list itself goes on being filled.
    /// </summary>
    string[] Take()
    {
        var taken = told.ToArray();
        told.Clear();
        return taken;
    }

    [Fact]
    public void PagesOpenAndCloseInAFixedOrder()
    {
        Pages.AddPage(list, null);
        Pages.AddPage(detail, null);
        Assert.Equal(["scene covered", "list covered"], Take());
        Pages.Backward();
        Assert.Equal(["detail closed", "list resumed"], Take());
        list.Refuses = true;
        Pages.Backward();
        // The refusing page stays and is told nothing. The scene isn't counted, so one page is
        // left on the stack.
        Assert.Equal((1, 0), (Pages.GetPageStackCount(), told.Count));
        // With keepPreviousPage the page below remains in view, and so it isn't told that it is
        // covered.
        Pages.AddPage(detail, new PageContext { keepPreviousPage = true });
        Assert.Empty(told);
        list.Refuses = false;
        // Removing a page takes those above it along. Only the page on top is told that it closes,
        // and the scene hears nothing.
        Pages.RemovePage(list);
        Assert.Equal(["detail closed"], Take());
        Assert.Equal((0, null), (Pages.GetPageStackCount(), Pages.GetPage(0)));
    }

    [Fact]
    public void APageThatRefusesKeepsWhatLiesBelow()
    {
        Pages.AddPage(list, null);
        Pages.AddPage(detail, null);
        detail.Refuses = true;
        told.Clear();
        Pages.RemovePage(list);
        Assert.False(Pages.ClearPageStack(true, true));
        // One entry from each of the two attempts: the page on top refuses, is resumed, and
        // nothing below it is removed.
        Assert.Equal(["detail resumed", "detail resumed"], Take());
        // With false as its first argument the call doesn't heed the refusal, and it empties the
        // stack without telling the pages.
        Assert.True(Pages.ClearPageStack(false, true));
        Assert.Equal((0, 0), (Pages.GetPageStackCount(), told.Count));
    }

    [Fact]
    public void TheCommonInterfaceFollowsThePageOnTop()
    {
        UI.TitleBar!.text = "home";
        UI.TitleBar.Show(true);
        // Set up again after the title has been changed, so that "home" is what the title comes
        // back to at the end.
        Pages.Setup(scene, null, false);
        Pages.AddPage(list, new PageContext
        {
            showTitle = ShowMode.Show, title = "list", showFooter = ShowMode.Hide, showHeader = ShowMode.HideDelayed,
            showBackButton = ShowMode.ShowDelayed, showCommonImmediate = true,
        });
        // The title and the bars change at once, but the delayed back button waits until the
        // context is applied.
        Assert.Equal(("list", Bars.Hided, false), (UI.TitleBar.text, UI.DisplayMode, UI.GetBackButtonActive()));
        Pages.ApplyCurrentContext();
        Assert.True(UI.GetBackButtonActive());

        // A picture takes the place of the title, and gives it back.
        var picture = new SceneObject("picture", rect: true).Rect;
        Pages.AddPage(detail,
            new PageContext { showTitle = ShowMode.Show, titleImg = picture, showHeader = ShowMode.Show });
        var third = new TestPage("third", told);
        Pages.AddPage(third, null);
        // The third page brings no context and leaves everything as it is. The footer is still
        // hidden by the list's context, so only the header shows.
        Assert.Equal((true, Bars.HeaderOnly), (picture.Owner.ActiveInHierarchy, UI.DisplayMode));
        Pages.Backward();
        Pages.Backward();
        Assert.Equal((false, "list", Bars.Hided), (picture.Owner.ActiveInHierarchy, UI.TitleBar.text, UI.DisplayMode));
        // The back button can be tapped only after the bars have finished moving.
        Play.Step(40);
        Play.Tap("もどる");
        Play.Step(40);
        Assert.Equal(("home", Bars.All), (UI.TitleBar.text, UI.DisplayMode));
    }

    [Fact]
    public void TheFooterLeadsFromPageToPage()
    {
        StepRoutine(Pages.LoadHomeScenePages());
        Play.Tap("ユニット");
        Play.Tap("アーク");
        // The second tap comes while the first change is still under way and is dropped.
        Assert.Equal(["open Unit"], App.Calls);
        Pages.AddPage(list, null);
        Play.Step(5);
        Play.Tap("アーク");
        Assert.Equal(["open Unit", "open Ark"], App.Calls);
        // Pages left on the stack are closed before another screen opens.
        Assert.Contains("list closed", Take());

        // Where there is no screen, the player gets home again.
        App.Pages.Remove(Page.Gacha);
        Pages.AddPage(list, null);
        Play.Step(5);
        told.Clear();
        Play.Tap("お届け");
        Assert.Equal(["list closed", "scene resumed"], Take());
        // The failed change must not leave the missing screen as the active page, or the next tap
        // in the footer would start from a wrong place.
        Assert.Equal(Page.Home, Pages.activePage);
    }

    [Fact]
    public void ARefusedChangeCanBeTriedAgain()
    {
        Pages.ShowPage(Page.Unit, true);
        Pages.AddPage(list, null);
        Play.Step(5);
        list.Refuses = true;
        // The list refuses, so this call opens nothing. It must not leave the change marked as
        // running or Ark as already shown, since the same request has to work right after it.
        Pages.ShowPage(Page.Ark, true);
        list.Refuses = false;
        Pages.ShowPage(Page.Ark, true);
        Assert.Equal(["open Unit", "open Ark"], App.Calls);
    }

    [Fact]
    public void DecksAreSentBeforeTheirPageIsLeft()
    {
        Pages.ShowPage(Page.Deck, true);
        Pages.AddPage(list, null);
        Play.Step(5);
        Pages.RequestShowPage(Page.Unit);
        // The deck could not be sent, so the player stays on its page, and a new request asks the
        // editor again.
        list.Sent!(false);
        Assert.Equal(Page.Deck, Pages.activePage);
        Pages.RequestShowPage(Page.Unit);
        list.Sent!(true);
        Assert.Equal((Page.Unit, "open Unit"), (Pages.activePage, App.Calls[^1]));
    }

    [Fact]
    public void FootersWaitForTransitionsButNotForLostPages()
    {
        var lost = new SceneObject("lost").Add<LostPage>();
        Pages.AddPage(lost, null);
        Pages.AddPage(detail, null);
        detail.IsBusy = true;
        // The busy page holds the change back, and the request is dropped rather than kept for
        // later.
        Pages.ShowUnitListPage(false);
        Assert.Empty(App.Calls);
        detail.IsBusy = false;
        // The lost page says that it is busy for ever and is still on the stack. Once destroyed it
        // must no longer be asked, or no footer button would work again.
        EngineObject.Destroy(lost);
        Pages.ShowUnitListPage(false);
        Assert.Equal(["open Unit"], App.Calls);
    }

    /// <summary>
    /// A component, unlike TestPage, so that the engine can destroy it while the manager still
    /// holds it.
    /// </summary>
    sealed class LostPage : Component, IUIPage
    {
        public void Show(bool show) { }
        public bool CanHideByBackButton(PageContext context) => true;
        public void HideByBackButton(PageContext context) { }
        public void ResumeByBackButton(PageContext context) { }
        public void Collapse(PageContext context) { }
        public bool IsTransitionBusy() => true;
        public void OnTutorialEvent(TutorialEvent evt) { }
        public void OnPageEvent(IUIPageEvent evt) { }
    }

    [Fact]
    public void PagesLoadOnceAndAgainAfterAFailure()
    {
        // The template is called BlankPage and the class UIBlankPage; the manager has to find the
        // one by the name of the other.
        App.Archives["ui"] = PageArchive("BlankPage");
        App.IsOffline = true;
        StepRoutine(Pages.LoadCommonPages(SceneTypes.BattleResult, [nameof(UIBlankPage)]));
        Assert.Null(Pages.CreatePage<UIBlankPage>());
        App.IsOffline = false;
        StepRoutine(Pages.LoadCommonPages(SceneTypes.BattleResult, [nameof(UIBlankPage)]));
        Pages.PageLayer = new SceneObject("layer").Transform;
        Assert.Same(Pages.PageLayer, Pages.CreatePage<UIBlankPage>()!.Transform.Parent);

        App.IsOffline = true;
        // Offline again, but the page is already loaded and no new load is needed.
        StepRoutine(Pages.LoadCommonPages(SceneTypes.BattleResult, [nameof(UIBlankPage)]));
        Assert.NotNull(Pages.CreatePage<UIBlankPage>());
        Pages.UnloadAllPages();
        Assert.Null(Pages.CreatePage<UIBlankPage>());
        // One error for each of the two times that CreatePage returned null. They are expected,
        // and removing them leaves other errors in the list.
        Assert.Equal(2, Errors.RemoveAll(static error => error.StartsWith("UIBlankPage can't open")));
    }

    [Fact]
    public void BackClosesOnlyTheTopEntryOfAPageThatIsOpenTwice()
    {
        var page = new SceneObject("page", rect: true).Add<PlainPage>();
        foreach (var opened in new IUIPage[] { page, list, page }) Pages.AddPage(opened, null);
        UI.SetBackEnableTap(false);
        Pages.Backward();
        // GetPage counts from the top, so the list is first and the lower entry of the same page
        // is still there.
        Assert.Equal([list, page], Enumerable.Range(0, Pages.GetPageStackCount()).Select(Pages.GetPage));
    }

    [Fact]
    public void ASecondSetUpEndsTheRunningTransition()
    {
        var page = new SceneObject("page", rect: true).Add<PlainPage>();
        CanvasGroup[] groups = [page.Owner.Add<CanvasGroup>()];
        var ended = 0;
        page.SetupTransitionFade(groups, _ => ended++);
        page.StartTransitionFade(false, 1);
        page.SetupTransitionFade(groups, null);
        // The old callback is called exactly once although the second set-up brings none, so
        // whoever waits for the first fade isn't left waiting.
        Assert.Equal((false, 1), (page.IsTransitionBusy(), ended));
    }

    [Fact]
    public void BlocksGoWithTheirOwner()
    {
        var page = new SceneObject("page", rect: true).Add<PlainPage>();
        // Both blocks name the page as their owner and are not taken back by the test. Destroying
        // the owner has to free the touches within a frame.
        UI.SetTouchEnable(false, TouchFlags.Dialog, page);
        UI.EnableBlocker(true, page);
        Play.Step();
        Assert.True(!UI.IsEnableTouch() && UI.IsEnableBlocker());
        EngineObject.Destroy(page.Owner);
        Play.Step();
        Assert.True(UI.IsEnableTouch() && !UI.IsEnableBlocker());
    }

    sealed class PlainPage : Tessary.UI.Common.UISingletonPageBase<PlainPage>;

    sealed class UIBlankPage : Component;

    static Archive PageArchive(string template)
    {
        var writer = new ArchiveWriter();
        // The template's text is its name on the first line and, after a plus sign, the full name
        // of the component to add.
        writer.Add(template, "template",
            System.Text.Encoding.UTF8.GetBytes($"{template}\n + {typeof(UIBlankPage).FullName}\n"));
        var path = Path.Combine(Vantrel.Platform.Folders.Temporary, template);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        writer.Write(path);
        return Archives.TryOpen(path)!;
    }

    /// <summary>
    /// Runs a routine to its end by stepping frames, so a test can go on as if the loading had been
    /// a plain call.
    /// </summary>
    static void StepRoutine(System.Collections.IEnumerator steps)
    {
        var routine = Routines.Start(null, steps);
        StepUntil(() => routine.IsDone);
    }
}
