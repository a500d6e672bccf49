using Tessary.Tutorial;

namespace Tessary.UI.EventDungeon;

/// <summary>The dungeons that are open for a while, on some days or with keys, and the limited events.</summary>
public sealed class UIEventDungeonPage : FadingPage<UIEventDungeonPage>
{
    [Authored] UIEventDungeonList dungeonList;
    [Authored("lies behind the page until the map has taken the screen back")] SceneObject backDrop;

    UIQuestSelectPage.SelectedCallback callback;
    bool isHome, isCycling;

    static AppManager Application => AppManager.Instance;

    /// <param name="backCallback">When the page was left, and has faded.</param>
    /// <param name="questId">A quest of a limited event leads straight on to that event; 0 for none.</param>
    public void EnterModal(UIQuestSelectPage.SelectedCallback callback, Action? backCallback, bool isHome, int questId)
    {
        this.callback = callback;
        this.isHome = isHome;
        backDrop.Active = !isHome;
        Application.Analytics.AnalyticsTrak(AdSdk.TrackList.EventTop, null);
        Application.Analytics.AttributionEvent(AdSdk.AttributionEventList.EventTop);
        Open(Titled(EventMsg.Events), backCallback);
        SetupList();
        TutorialManager.Instance.TryStartTutorial(TutorialType.EventQuest);
        if (DataManager.Instance.IsLimitedEvent(questId, out var eventId)
            && dungeonList.GetLimitedEventParam(eventId, out var row))
        {
            Show(false);
            UILimitedEventTopPage.CreateInstance()!.EnterModal(row, callback, questId);
        }
    }

    public void OnAreaToBackBtnCallback() => backDrop.Active = false;

    /// <summary>Asks the server what is open now, and lists that.</summary>
    public void StateCycle()
    {
        if (isCycling) return;
        isCycling = true;
        Application.EventDungeonCycleElapsedTime = 0;
        ServerCall.Send(this, new CycleEventDungeonUpdate(), Answered, Answered);

        void Answered()
        {
            isCycling = false;
            if (!isExitPage) SetupList();
        }
    }

    /// <summary>From the sealed dungeons the way back leads to the others first.</summary>
    public override bool CanHideByBackButton(PageContext context)
    {
        if (context.IsStackClear) return true;
        if (dungeonList.IsBusy) return false;
        if (dungeonList.ListDispType == UIEventDungeonConst.ListType.Nomal) return true;
        dungeonList.OnBackBtn(SetupList);
        return false;
    }

    public override void HideByBackButton(PageContext context)
    {
        dungeonList.PutBackBgm();
        base.HideByBackButton(context);
    }

    protected override void Finish() => dungeonList.PageExit();

    protected override void OnUpdate()
    {
        base.OnUpdate();
        EventDungeonCycleConnect();
    }

    /// <summary>It waits while the player is in the middle of something.</summary>
    void EventDungeonCycleConnect()
    {
        var margin = DataManager.Instance.OpeCycleEventDungeonUpdate.CycleEventDungeonMarginSec;
        if (margin > 0 && Application.EventDungeonCycleElapsedTime >= margin && !dungeonList.IsBusy
            && !IsTransitionBusy() && !CommonUIManager.Instance.WindowManager.IsRegistered()
            && CommonUIManager.Instance.IsEnableTouch())
            StateCycle();
    }

    void SetupList()
    {
        dungeonList.Setup(callback, StateCycle, isHome);
    }
}

sealed class EventDungeonDoor() : PageDoor<UIEventDungeonPage>(UIPageManager.Page.EventDungeon)
{
    protected override void Enter(UIEventDungeonPage page, PageCall call) =>
        page.EnterModal(UIPageManager.Instance.ShowSupport, call.Closed, true, call.Param);
}
