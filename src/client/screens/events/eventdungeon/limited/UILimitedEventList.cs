/*
 * Lays out the dungeons of a limited event and animates one of them open into its quests. The
 * state is openBanner and share, which runs from 0 (closed) to 1 (open); the tween writes share,
 * and Layout derives positions, heights and fading from both. Taps and JumpBanner go through
 * OnClick, which decides whether to open or close. Each UILimitedEventItem keeps its own
 * difficulty, reads the matching quests and passes them to its UILimitedEventQuestList for
 * sorting. Setup has to come first, because it makes the banners that the rest works on.
 */
using Tessary.Master;

namespace Tessary.UI.EventDungeon;

/// <summary>The dungeons of a limited event. One that opens moves to the top, and the others make way.</summary>
public sealed class UILimitedEventList : Component
{
    const float duration = 0.2f, Gap = 12;

    [Authored] UIScrollRectEx scroll;
    [Authored] UILimitedEventItem bannerTemplate;

    Copies<UILimitedEventItem>? banners;
    UILimitedEventItem? openBanner;
    Tween? move;
    float share;

    public void Setup(UIEventDungeonItem.Parameter param, TouchEventDelegator touchEvent)
    {
        // A tween still running would go on writing share and moving the rebuilt banners.
        move?.Kill();
        (banners ??= new(bannerTemplate)).ReturnAll();
        foreach (var dungeon in LimitedEventDataHolder.GetOpenDungeons(param.LimitedEventId))
            banners.Take().Setup(dungeon, param, touchEvent, OnClick);
        openBanner = null;
        share = 0;
        scroll.Enabled = true;
        scroll.Content!.HangAt(0);
        Layout();
    }

    /// <summary>
    /// Does nothing when the quest's dungeon isn't among the open ones. The difficulty is set
    /// before the banner opens, so that the right quests unfold.
    /// </summary>
    public void JumpBanner(QuestMst quest)
    {
        if (banners!.InUse.Find(banner => banner.DungeonId == quest.DUNGEON_ID) is not { } found) return;
        found.SetQuestList(quest.DIFFICULTY == UILimitedEventItem.HardDifficulty);
        OnClick(found);
    }

    void OnClick(UILimitedEventItem banner)
    {
        // A share of exactly 0 means that nothing is open. Taps during a move are dropped, and
        // while a banner is open only that one reacts, by closing.
        var open = share == 0;
        if (move is { IsOver: false } || (!open && banner != openBanner)) return;
        if (open) AppManager.Instance.Analytics.CheckDungeonEvent(banner.DungeonId);
        scroll.Stop();
        // It stays set after closing too, since Layout needs to know which banner travels back; at
        // share 0 it has no effect on the positions.
        openBanner = banner;
        scroll.Enabled = !open;
        MoveBanner(open);
    }

    void MoveBanner(bool isOpen) => move = Tweens.To(() => share, value => share = value, isOpen ? 1f : 0f, duration)
        .OwnedBy(this).OnUpdate(Layout).OnComplete(Layout);

    void Layout()
    {
        var all = banners!.InUse;
        var content = scroll.Content!;
        var step = bannerTemplate.Owner.Rect.Height + Gap;
        for (var i = 0; i < all.Count; i++)
        {
            var opened = all[i] == openBanner ? share : 0;
            // Slides between the banner's place in the list and the top of the visible part. With
            // a step of 100 and the content scrolled by 150, the third banner rests at 12 + 200 =
            // 212 and ends at 12 + 150 = 162, one gap below the visible edge.
            all[i].Owner.Rect.HangAt(Gap + float.Lerp(i * step, content.AnchoredPosition.Y, opened));
            // The banner and its gap take one step of the visible height; the quests get the rest.
            all[i].Unfold(opened, Owner.Rect.Height - step);
            all[i].SetAlpha(all[i] == openBanner ? 1 : 1 - share);
        }
        // The height doesn't depend on share, so the scroll position still fits when the banner
        // closes.
        content.SetHeight(all.Count * step + Gap);
    }
}

/// <summary>A dungeon of a limited event, with its normal and hard quests below it.</summary>
public sealed class UILimitedEventItem : Component
{
    public const int HardDifficulty = 1;

    const int disableBtnTopMargin = 25, enableBtntopMargin = 84;

    [Authored] UIProxyButton btn, difficultBtn;
    [Authored] UIResourceImage banner;
    [Authored("hangs below the banner")] UIRect questBg;
    [Authored] UILimitedEventQuestList questList;
    [Authored] EventStatusMark statusMark;
    [Authored("glows around the hard side's button")] SceneObject hardEffImage;
    [Authored] CanvasGroup canvasGroup;

    UIEventDungeonItem.Parameter param;
    bool isHardSwitch, isHard;

    public int DungeonId { get; private set; }

    public void Setup(UILimitedEventData data, UIEventDungeonItem.Parameter param, TouchEventDelegator touchEvent,
        Action<UILimitedEventItem> onClick)
    {
        this.param = param;
        DungeonId = data.dungeonId;
        questList.TouchEvent = touchEvent;
        Owner.Name = $"banner-{DungeonId}";
        btn.SetClickCallback(() => onClick(this));
        banner.Setup(data.bannerPath, ResourceUtil.CacheType.EventDungeon, false, null, null);
        var hardMode = MasterUtil.GetDungeonMst(DungeonId).SWITCH_HARDMODEValue();
        // Has to be known before SetQuestList, which allows the hard side only with this switch
        // on.
        difficultBtn.Owner.Active = isHardSwitch = DataManager.Instance.IsSwitch(hardMode, false);
        difficultBtn.SetClickCallback(OnClickDifficult);
        SetQuestList(false);
        // SetQuestList(false) has just run, so the mark tells of the normal quests. With no quests
        // to show, StatusOf gives Complete.
        statusMark.Show(StatusOf(ReadQuests()));
    }

    /// <summary>
    /// Asking for hard without the switch gives normal. The field is set first because both the
    /// button's look and ReadQuests go by it.
    /// </summary>
    public void SetQuestList(bool isHard)
    {
        this.isHard = isHard && isHardSwitch;
        SetDifficultImage();
        questList.topMargin = isHardSwitch ? enableBtntopMargin : disableBtnTopMargin;
        questList.Setup(ReadQuests());
    }

    /// <summary>
    /// The list has its full height at any share and only the background grows: for 600 at a share
    /// of 0.5, the background is 300 and the list 600.
    /// </summary>
    public void Unfold(float share, float bgSizeY)
    {
        questList.Owner.Rect.SetHeight(bgSizeY);
        questBg.SetHeight(bgSizeY * share);
        questBg.Owner.Active = share > 0;
    }

    /// <summary>
    /// Only a fully opaque banner takes touches, so the others stop reacting as soon as they begin
    /// to fade.
    /// </summary>
    public void SetAlpha(float alpha)
    {
        canvasGroup.Alpha = alpha;
        canvasGroup.BlocksRaycasts = alpha == 1;
    }

    /// <summary>As far as the least advanced quest has come.</summary>
    public static UIQuestData.Status StatusOf(UIQuestData[] quests) =>
        quests.Select(static quest => quest.status).DefaultIfEmpty(UIQuestData.Status.Complete).Min();

    void OnClickDifficult() => SetQuestList(!isHard);

    void SetDifficultImage()
    {
        difficultBtn.SetIsOn(isHard);
        hardEffImage.Active = isHard;
        difficultBtn.SetText(Wording.Of(isHard ? EventMsg.HardMode : EventMsg.NormalMode));
    }

    /// <summary>
    /// Keeps the quests of the current difficulty, and drops a cleared one unless its
    /// CLEAR_AFTER_DISP is other than 0.
    /// </summary>
    UIQuestData[] ReadQuests() => param.ReadQuests(EventSchedules.QuestsOf(DungeonId).Where(quest =>
        quest.DIFFICULTY == (isHard ? HardDifficulty : 0)
        && (quest.CLEAR_AFTER_DISP != 0 || !EventSchedules.IsCleared(quest))));
}

/// <summary>What isn't cleared yet comes first.</summary>
public sealed class UILimitedEventQuestList : UIItemGrid
{
    public void Setup(UIQuestData[] quests)
    {
        Init();
        CreateItems([.. SortItems(quests)]);
    }

    /// <summary>
    /// The base fills the row first. The orbs are looked up among inactive objects too, so a hidden
    /// cost is still found.
    /// </summary>
    protected override void SetupRenderer(UIItemRenderer renderer, int itemIndex, object? data)
    {
        base.SetupRenderer(renderer, itemIndex, data);
        renderer.Owner.GetBelow<UIOrbCost>(includeInactive: true)!.Show((UIQuestData)data!);
    }

    static IEnumerable<UIQuestData> SortItems(UIQuestData[] quests) => quests.OrderBy(static quest => quest.clear)
        .ThenByDescending(static quest => quest.category).ThenBy(static quest => quest.order);
}
