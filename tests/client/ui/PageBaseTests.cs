/*
 * Checks what UISingletonPageBase gives to a page: set-up that happens once, item clicks that
 * reach the page, a blocker during fades, and lists that move to another parent. SamplePage opens
 * the protected methods to the tests and records what it is told. The constructor puts the blocker
 * into the page before calling Enter, and each test then works with a page that is already set up.
 */
namespace Vantrel.Tests;

public class PageBaseTests : ScreenTest
{
    sealed class SamplePage : UISingletonPageBase<SamplePage>
    {
        public int Inits;
        public readonly List<(EventType, object?)> Touched = [];

        public void Enter() => Init();

        public void MoveList(Canvas list, bool show, Action moved) =>
            ShowScrollCanvas(list, null, show, 10, true, moved);

        protected override void OnInit() => Inits++;

        protected override void OnClickItem(object sender, TouchEventDelegator.ClickEvent e) =>
            Touched.Add((e.type, e.item.UserData));
    }

    readonly SamplePage page;
    readonly UIRect blocker;

    public PageBaseTests()
    {
        page = Put<SamplePage>("page", Canvas.Owner, 0, 0, 720, 1280);
        blocker = Put<Image>("blocker", page.Owner, 0, 0, 720, 1280).Owner.Rect;
        blocker.Owner.Active = false;
        // The blocker is set by the member's name, as a loaded template would do it.
        AuthoredMembers.Find(typeof(SamplePage), "LocalBlocker")!.Set(page, blocker);
        page.Enter();
        // The second call is on purpose: OnInit must run just once, which Inits shows later.
        page.Enter();
        Play.Step();
    }

    [Fact]
    public void WidgetsTellThePage()
    {
        var item = Put<Image>("item", page.Owner).Owner.Add<UIProxyButton>().Owner.Add<UIItemRenderer>();
        item.UserData = "potion";
        item.TouchEvent = page.TouchEvent;
        // The blocker now lies above the item, but it is inactive outside a fade, so the tap goes
        // through.
        blocker.SetAsLastSibling();
        Play.Tap(item.Owner);
        Assert.Equal([(EventType.Click, (object?)"potion")], page.Touched);
        Assert.Equal(1, page.Inits);
    }

    [Fact]
    public void NothingIsPressedWhileThePageFades()
    {
        var told = new List<EventType>();
        var button = PutButton(page.Owner, told);
        // Above the button, so that the blocker catches the tap as soon as the fade turns it on.
        blocker.SetAsLastSibling();
        UITransition.Status? ended = null;
        page.SetupTransitionFade([page.Owner.Add<CanvasGroup>()], status => ended = status);
        page.StartTransitionFade(false, 0.35f);
        Assert.True(page.IsTransitionBusy());
        Play.Step(5);
        Play.Tap(Middle);
        Assert.Empty(told);
        // Hidden under way, it keeps nobody waiting; shown again, it ends its fade.
        page.Show(false);
        Assert.False(page.IsTransitionBusy());
        page.Show(true);
        // The fade lasts 0.35 seconds, which is 21 frames, so 25 are enough even if it starts from
        // its beginning again.
        Play.Step(25);
        Assert.Equal((UITransition.Status.WipeIn, false), (ended, page.IsTransitionBusy()));
        Play.Tap(button.Owner);
        Assert.Equal([EventType.Down, EventType.Click], told);
    }

    [Fact]
    public void ListsMoveOutAndBack()
    {
        var list = Put<Canvas>("list", page.Owner);
        var moves = 0;
        page.MoveList(list, true, () => moves++);
        Assert.False(list.Owner.Active);
        Play.Step();
        // The list becomes visible only in the next frame, when it hangs beside the canvas with
        // the sorting order 10 that MoveList asks for; moved is called at that time.
        Assert.Equal((true, Canvas.Owner.Parent, 10, 1),
            (list.Owner.Active, list.Owner.Parent, list.SortingOrder, moves));
        page.MoveList(list, true, () => moves++);
        page.MoveList(list, false, () => moves++);
        // Showing a list that is already out and then hiding it adds one report, not two. Hiding
        // takes effect at once and gives the list back to its page.
        Assert.Equal((false, page.Owner, 2), (list.Owner.Active, list.Owner.Parent, moves));
    }
}
