using Tessary.Master;
using static Tessary.UI.EventDungeon.UIEventDungeonConst;

namespace Tessary.UI.EventDungeon;

/// <summary>
/// What scrolls on the event page: a list for each type, made of mounts, made of banners. One banner at a time may be
/// open. All places follow from how far it is, so closing it leaves everything where it was.
/// </summary>
public sealed class UIEventDungeonItem : Component
{
    public enum EventDungeonType { Limited = 0, Session = 1, Sealed = 2 }

    /// <summary>A dungeon or a limited event, as its banner and its lists need it.</summary>
    public sealed record Parameter
    {
        /// <summary>One of the two is blank.</summary>
        public DungeonEventScheduleMst mst;
        public LimitedEventScheduleMst limst;

        public EventDungeonType type;
        public DungeonEventType DungeonEventType;
        public string? Name, IconPath, KeyInfo;
        public int Disporder, OrbID, PlayCntLimit, ShopID, NoticeID;
        public bool IsOrb;

        /// <summary>In seconds, whatever its name says.</summary>
        public int KeyOpenHour;

        /// <summary>In Japan's time; rewards can be fetched until the second one.</summary>
        public DateTime Enddate, PublishEnddate;

        public bool isHome;
        public UIQuestSelectPage.SelectedCallback? selectCallback;
        public Action? cycleUpdate;
        public UIRect? questBgSize;
        public SceneObject? detail;

        public int DungeonEventScheduleId => mst.DungeonEventScheduleId;
        public int DungeonId => mst.DungeonId;
        public string? DayOfTheWeekInfo => mst.DayOfTheWeekInfo;
        public int SpecialBgm => mst.SpecialBgm;
        public int LimitedEventId => limst.EventId;
        public bool IsLimitedEvent => limst.LimitedEventScheduleId != 0;

        /// <summary>The same number tells the kind of limit and how many plays it allows.</summary>
        public PlayType PlayType => IsLimitedEvent ? PlayType.Unlimited : (PlayType)PlayCntLimit;

        /// <summary>Fresh records, whose windows are copies that go when they close.</summary>
        public UIQuestData[] ReadQuests(IEnumerable<QuestMst> quests) => [.. quests.Select(quest =>
            QuestDataHolder.GetQuest(quest.QUEST_ID, detail, 0, mst, IsLimitedEvent ? limst : null, isHome: true))];
    }

    public sealed class LayoutParam(List<Parameter> limited, List<Parameter> session, List<Parameter> @sealed)
    {
        public readonly List<Parameter> limitedList = As(EventDungeonType.Limited, limited);
        public readonly List<Parameter> sessionList = As(EventDungeonType.Session, session);
        public readonly List<Parameter> sealedList = As(EventDungeonType.Sealed, @sealed);

        static List<Parameter> As(EventDungeonType type, List<Parameter> rows) =>
            [.. rows.OrderBy(static row => row.Disporder).Select(row => row with { type = type })];
    }

    [Authored] UIEventTypeList limitedList, sessionList, sealedList;
    [Authored("has this for its content")] UIScrollRectEx scroll;

    UIProxyButton sealedBtn;
    LayoutParam rows;
    ListType listType;
    UIEventBannerItem? selectBanner;
    Tween? move;

    /// <summary>From 0 while all banners are closed to 1 when one is open.</summary>
    float share;

    /// <summary>How far the list had scrolled before a banner opened.</summary>
    float scrolled;

    public bool IsAnim => move is { IsOver: false };

    public void Setup(LayoutParam rows, ListType listType, UIProxyButton sealedBtn)
    {
        this.rows = rows;
        this.sealedBtn = sealedBtn;
        ChangeListType(listType);
    }

    /// <summary>Begins at the top, with all banners closed.</summary>
    public void ChangeListType(ListType listType)
    {
        move?.Kill();
        this.listType = listType;
        selectBanner = null;
        share = 0;
        scrolled = 0;
        var isSealed = listType == ListType.Sealed;
        limitedList.SetUp(isSealed ? [] : rows.limitedList, this);
        sessionList.SetUp(isSealed ? [] : rows.sessionList, this);
        sealedList.SetUp(isSealed ? rows.sealedList : [], this);
        Settle();
    }

    /// <summary>No other banner is open, and nothing moves.</summary>
    public bool CanLayout(UIEventBannerItem banner) => !IsAnim && (selectBanner == null || selectBanner == banner);

    /// <summary>Opens the banner at the top of the view, or closes it.</summary>
    public void Unfold(UIEventBannerItem banner, bool open)
    {
        if (open) scrolled = Owner.Rect.AnchoredPosition.Y;
        scroll.Stop();
        selectBanner = banner;
        scroll.Enabled = false;
        sealedBtn.Owner.Active = false;
        move = Tweens.To(() => share, value => share = value, open ? 1f : 0f, DefaultTransitionTimespan)
            .OwnedBy(this).OnUpdate(Layout).OnComplete(open ? Layout : Settle);
    }

    void Settle()
    {
        Layout();
        selectBanner = null;
        scroll.Enabled = true;
        sealedBtn.Owner.Active = listType == ListType.Nomal && rows.sealedList.Count > 0;
    }

    void Layout()
    {
        var depth = 0f;
        var focus = 0f;
        foreach (var list in (ReadOnlySpan<UIEventTypeList>)[limitedList, sessionList, sealedList])
            foreach (var mount in list.Mounts)
            {
                if (mount.Layout(depth, selectBanner, share)) focus = depth;
                depth += mount.Owner.Rect.Height;
            }
        Owner.Rect.SetHeight(depth);
        Owner.Rect.HangAt(-float.Lerp(scrolled, focus, share));
    }
}
