/*
 * Draws one banner of the event page and answers its taps. Setup stores the row and fills the
 * tags; SetTermInfo then works out lock, end time and plays left, and starts a countdown that
 * OnUpdate drives. A tap goes to the limited event's own page, to the key dialog or to
 * QuestBgAnimation, which opens or closes the quest area. The parent item decides whether a banner
 * may move and animates the unfolding, so IsOpen and the item's selected banner have to change
 * together.
 */
using Ovrane.Localization;
using static Tessary.UI.EventDungeon.UIEventDungeonConst;
using static Tessary.UI.EventDungeon.UIEventDungeonItem;

namespace Tessary.UI.EventDungeon;

/// <summary>
/// A dungeon or a limited event: when it is held, how long and how often still, and its quests below.
/// </summary>
public sealed partial class UIEventBannerItem : Component
{
    /// <summary>
    /// The values are passed to SetImageSprite as sprite indexes, so they must follow the order of
    /// the icon's sprites. The same holds for Holding.
    /// </summary>
    enum TermIcon { Time = 0, Plays = 1 }

    enum Holding { Weekdays = 0, Plays = 1 }

    [AuthoredRecord]
    public struct Tag
    {
        public SceneObject obj;
        public ChangeSpriteImage icon;
        public Label text;
    }

    /// <summary>Monday comes first.</summary>
    static readonly DayOfWeek[] week = [.. Enum.GetValues<DayOfWeek>()[1..], DayOfWeek.Sunday];

    [Authored] UIProxyButton btn;
    [Authored] UIResourceImage banner;
    [Authored] Tag termInfo, holdingInfo;
    [Authored("hangs below the banner")] UIRect questBg;
    [Authored] UIEventQuestList questList;
    [Authored] SceneObject newRoot;
    [Authored("its parent is the mask")] Label limitedEventMaskText;

    UIEventDungeonItem item;
    UIEventMountItem mount;

    /// <summary>Null while the banner shows no time.</summary>
    Countdown? countdown;

    public Parameter Data { get; private set; }
    public bool IsOpen { get; private set; }
    /// <summary>
    /// Also false without a countdown, as for a locked banner or one whose plays are used up.
    /// </summary>
    public bool IsOpenEnd => countdown is { IsOver: true };

    public void Setup(Parameter param, UIEventDungeonItem item, UIEventMountItem mount)
    {
        Data = param;
        this.item = item;
        this.mount = mount;
        // Has to come before Unfold(0), which would keep the quest area active while IsOpen is
        // true. Data is set earlier still, because Unfold reads its size from there.
        IsOpen = false;
        Owner.Name = $"banner-{(param.IsLimitedEvent ? param.LimitedEventId : param.DungeonId)}";
        Unfold(0);
        btn.SetClickCallback(OnBannerClick);
        banner.Setup(param.IconPath, ResourceUtil.CacheType.EventDungeon, false, null, null);
        SetHoldInfo();
        SetTermInfo();
    }

    /// <returns>The height of the quest area.</returns>
    public float Unfold(float share)
    {
        var height = Data.questBgSize!.Height;
        // On closing, IsOpen is already false while share is above 0, so the area stays visible
        // until it has shrunk away. The list keeps its full height and the background grows: at a
        // height of 400, a share of 0.25 gives 100.
        questBg.Owner.Active = IsOpen || share > 0;
        questList.Owner.Rect.SetHeight(height);
        questBg.SetHeight(height * share);
        return height * share;
    }

    /// <summary>True, after saying so, when its time is over.</summary>
    public bool CloseCheck()
    {
        if (IsOpenEnd)
            MessageBox.Tell(EventMsg.EndedTitle, Wording.Of(EventMsg.Ended), LayerTypes.High, Data.cycleUpdate);
        return IsOpenEnd;
    }

    protected override void OnUpdate() => TermTextUpdate();

    void OnBannerClick()
    {
        if (!item.CanLayout(this)) return;
        // Limited events branch off before CloseCheck, so one that is over can still be entered
        // for its rewards.
        if (Data.IsLimitedEvent) UILimitedEventTopPage.CreateInstance()!.EnterModal(Data, Data.selectCallback, 0);
        else if (CloseCheck()) return;
        else if (isLock) OpenKeyDialog();
        else QuestBgAnimation();
    }

    void QuestBgAnimation()
    {
        IsOpen = !IsOpen;
        // Puts the area at its starting height, 0 for opening and full for closing; item.Unfold
        // then moves the share to the other end.
        Unfold(IsOpen ? 0 : 1);
        if (IsOpen)
        {
            questList.Setup(Data.ReadQuests(EventSchedules.QuestsOf(Data.DungeonId)), Choose);
            AppManager.Instance.Analytics.CheckDungeonEvent(Data.DungeonId);
        }
        item.Unfold(this, IsOpen);
    }

    void Choose(UIQuestData quest)
    {
        // IsAnim is tested first, so CloseCheck brings up no message while the banners move.
        if (!item.IsAnim && !CloseCheck()) UIEventQuestList.Choose(quest, Data.selectCallback);
    }

    void SetHoldInfo()
    {
        var isWeek = !string.IsNullOrEmpty(Data.DayOfTheWeekInfo) && Data.DayOfTheWeekInfo != AllWeek;
        var days = string.Join(Wording.Of("・|, "),
            week.Where(day => IsHeldOn(Data.DayOfTheWeekInfo, day)).Select(weekName));
        // A weekday rule takes precedence over the play limit. If no day matches it, the last arm
        // gives blank text and the tag is hidden.
        var text = (isWeek, Data.PlayType) switch
        {
            (true, _) when days.Length > 0 => Wording.Of(EventMsg.Weekdays, days),
            (false, PlayType.Oneday) => Wording.Of(EventMsg.PlaysADay, Data.PlayCntLimit),
            (false, PlayType.Term) => Wording.Of(EventMsg.PlaysATerm, Data.PlayCntLimit),
            _ => "",
        };
        holdingInfo.obj.Active = text.Length > 0;
        holdingInfo.text.Text = text;
        holdingInfo.icon.SetImageSprite((int)(isWeek ? Holding.Weekdays : Holding.Plays));
        newRoot.Active = Data.IsLimitedEvent && !EventSchedules.HasClearedAny(Data.LimitedEventId);
    }

    /// <summary>Lock, time and plays, by the player's record.</summary>
    void SetTermInfo()
    {
        // Has to run first, because it sets isLock for the lines below. The end of the time bought
        // with keys replaces the scheduled end.
        var keyEnd = SetLockInfo();
        var plays = EventSchedules.PlaysLeft(Data);
        var isLimit = plays == 0;
        var endDateTime = keyEnd ?? (isLock ? null : ScheduledEnd());
        limitedEventMaskText.Transform.Parent!.Owner.Active = false;
        termInfo.obj.Active = !isLock && (endDateTime is not null || plays is not null);
        termInfo.icon.SetImageSprite((int)(endDateTime is null ? TermIcon.Plays : TermIcon.Time));
        // Null plays also take the second text, but it is not seen: either the tag is hidden or
        // the countdown overwrites it below.
        termInfo.text.Text = plays > 0 ? Wording.Of(EventMsg.PlaysLeft, plays) : Wording.Of(EventMsg.NoPlaysLeft);
        SetLockColor(isLock || isLimit);
        // A locked banner is gray yet can be tapped, since the tap opens the key dialog.
        btn.SetSelectable0(!isLimit);
        // Used-up plays get no countdown, which would overwrite the text that says none are left.
        countdown = endDateTime is null || isLimit ? null : new(termInfo.text, Wording.Of(EventMsg.Over));
        countdown?.Start(endDateTime!.Value);
        TermTextUpdate();
    }

    void TermTextUpdate()
    {
        // Update returns true once for each Start, so the mask is set a single time and not in
        // every frame.
        if (countdown?.Update() == true && Data.IsLimitedEvent) SetLimitedMaskText();
    }

    void SetLockColor(bool isGray) => banner.SetImageColor(isGray ? UIConst.GrayedColor : UIConst.NormalColor);

    /// <summary>Null for a dungeon that is always there.</summary>
    DateTime? ScheduledEnd() =>
        Data.DungeonEventType == DungeonEventType.Weekly ? ConnectHost.Current.GetNowJST().Date.AddDays(1)
        : Data.DungeonEventType == DungeonEventType.Guerilla || Data.type == EventDungeonType.Limited ? Data.Enddate
        : null;

    void SetLimitedMaskText()
    {
        limitedEventMaskText.Transform.Parent!.Owner.Active = true;
        newRoot.Active = false;
        limitedEventMaskText.Text =
            Wording.Of(EventMsg.FetchUntil, Wording.Date(EventMsg.FetchDateFormat, Data.PublishEnddate));
        mount.SetOrbEnable(false);
    }
}
