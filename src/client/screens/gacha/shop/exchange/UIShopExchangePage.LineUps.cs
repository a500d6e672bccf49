/*
 * Builds the data for a shop and switches the page between goods and event banners. A ShopParam is
 * a snapshot of products, currency held and affordability, made anew whenever something may have
 * changed. curShopParam decides which side is showing; ShowRoot sets it, and ResetCurShop swaps in
 * a fresh snapshot. Tabs, banners and the back button switch through TransitionTo, which
 * cross-fades, while the first display goes straight to SetupShopItemList.
 */
namespace Tessary.UI.Shop;

/// <summary>The page shows either one line-up of goods, or the banners of the events that have one.</summary>
public sealed partial class UIShopExchangePage
{
    const float CrossFadeTime = 0.15f;

    /// <param name="catalystData">What is paid with, and how much of it the player holds.</param>
    /// <param name="scheduleID">Of an event's shop.</param>
    public sealed record ShopParam(ExchangeShopCategory category, ItemParam catalystData,
        ProductItemParam[] productItemParams, int scheduleID)
    {
        public string CatalystName => ItemUtil.GetTypicalName(catalystData, false) ?? "";
    }

    /// <summary>
    /// isEnoughCost is about a single exchange and holds only for the amount held when the snapshot
    /// was made.
    /// </summary>
    public sealed record ProductItemParam(UIShopExchangeData data, bool isEnoughCost);

    [Authored] UICanvasAlphaFader listContentAlphaFader, productAlphaFader, eventAlphaFader;
    [Authored] UIShopExchangeList itemList;
    [Authored] UIShopExchangeEventList eventList;
    [Authored] Label catalystLabelText, catalystPossessText, bannerText;
    [Authored] Image catalystImg;
    [Authored("above an event's goods")] UIResourceImage banner;

    /// <summary>Null while the banners show.</summary>
    ShopParam? curShopParam;

    /// <summary>
    /// The banners count as the event category, so its tab stays lit while they show.
    /// </summary>
    ExchangeShopCategory CurShopCategory => curShopParam?.category ?? ExchangeShopCategory.Event;

    /// <summary>
    /// Items are counted in the item store, while arena and friend points come from the user's own
    /// data.
    /// </summary>
    public static ShopParam MakeShopParam(ExchangeShopCategory category)
    {
        var store = DataManager.Instance;
        return MakeShopParam(category, 0, ShopExchangeDataHolder.GetDataArrayByCategory(category), category switch
        {
            ExchangeShopCategory.RedCrystal => Held(CmnItemType.CmnItemTypeItemImportant, RedCrystalItemID),
            ExchangeShopCategory.ArenaPoint =>
                new() { type = CmnItemType.CmnItemTypeArenaPoint, amount = store.UserArenaInfo.arena_point },
            ExchangeShopCategory.FriendPoint =>
                new() { type = CmnItemType.CmnItemTypeFriendPoint, amount = store.UserTeamInfo.FriendPoint },
            _ => default,
        });
    }

    /// <summary>An event's currency is that of its first product.</summary>
    public static ShopParam MakeShopParam(UIShopScheduleData schedule) =>
        MakeShopParam(ExchangeShopCategory.Event, schedule.sheduleID, schedule.dataList,
            schedule.dataList is [var first, ..] ? Held(first.catalystItemType, first.catalystItemId) : default);

    static ShopParam MakeShopParam(
        ExchangeShopCategory category, int scheduleID, List<UIShopExchangeData>? products, ItemParam held) =>
        new(category, held, MakeProductItemDatas(products ?? [], held.amount), scheduleID);

    /// <summary>
    /// Holding exactly the price is enough: 30 held against 30 passes, 29 doesn't.
    /// </summary>
    static ProductItemParam[] MakeProductItemDatas(List<UIShopExchangeData> products, int held) =>
        [.. products.Select(product => new ProductItemParam(product, held >= product.price))];

    static ItemParam Held(CmnItemType type, int id) =>
        new() { type = type, itemID = id, amount = ItemDataHolder.CountOf(type, id) };

    /// <summary>Null once it has closed.</summary>
    static ShopParam? FindEventShop(int scheduleID) =>
        ShopExchangeDataHolder.FindScheduleDataByEvent(scheduleID, out var schedule) && !schedule!.isEndEvent
            ? MakeShopParam(schedule) : null;

    /// <summary>
    /// Falls back to red crystals when the event is unknown or over, or when the arena hasn't been
    /// unlocked, so the page opens on goods and not on the banners.
    /// </summary>
    void InitializeProductList(ExchangeShopCategory category, int scheduleID) => SetupShopItemList(category switch
    {
        ExchangeShopCategory.Event => FindEventShop(scheduleID),
        ExchangeShopCategory.ArenaPoint when !CommonUtil.CheckFunctionAchived(FuncitonList.FunctionArena) => null,
        _ => MakeShopParam(category),
    } ?? MakeShopParam(ExchangeShopCategory.RedCrystal));

    void SetupShopItemList(ShopParam param)
    {
        // Comes first because it makes param the current shop and activates the side that is
        // filled below.
        ShowRoot(param);
        var isEvent = param.category == ExchangeShopCategory.Event;
        banner.Owner.Active = isEvent;
        if (isEvent && ShopExchangeDataHolder.FindScheduleDataByEvent(param.scheduleID, out var schedule))
        {
            banner.Setup(schedule!.bannerPath, ResourceUtil.CacheType.Shop, isNativeSize: false, null, null);
            SetupEventBannerLimitText(schedule);
        }
        // An event's list begins lower, at -525 instead of -312, below the banner.
        itemList.Setup(isEvent ? UIShopExchangeList.ViewportType.Event : UIShopExchangeList.ViewportType.Nomal,
            UIShopExchangeList.ViewportType.Home, param, OnClickShopItem);
        SetShopSwitchIds(param.productItemParams);
        listContentAlphaFader.ApplyTargets();
        productAlphaFader.ApplyTargets();
        SetCatalystText(param);
    }

    void SetupEventBannerLimitText(UIShopScheduleData schedule) =>
        bannerText.Text = Wording.Date(ShopMsg.DatePattern, schedule.closeDate);

    /// <summary>
    /// The line-up's new products all count as shown, scrolled to or not. The set drops repeats,
    /// and EndModal reports them when the page closes.
    /// </summary>
    void SetShopSwitchIds(ProductItemParam[] shown)
    {
        foreach (var (product, _) in shown)
            if (product.isNew) shownIds.Add((product.shopType, product.id));
    }

    void SetCatalystText(ShopParam param)
    {
        // Categories before Event have a message each, found by offset, so the messages have to
        // follow the category order. From Event on, the currency's own name is the label.
        catalystLabelText.Text = param.category < ExchangeShopCategory.Event
            ? Wording.Of(ShopMsg.HeldOfCategory + (int)param.category) : param.CatalystName;
        catalystPossessText.Text = Wording.Plain(param.catalystData.amount);
        UIPageManager.Instance.LoadIcon(param.catalystData, catalystImg.Expect());
    }

    void SetupEventList()
    {
        ShowRoot(null);
        eventList.Setup(ShopExchangeDataHolder.GetScheduleDataByEvent(), OnClickBanner);
        eventAlphaFader.ApplyTargets();
    }

    void ShowRoot(ShopParam? param)
    {
        // Set before the loop below, which lights the tab by CurShopCategory.
        curShopParam = param;
        productAlphaFader.Owner.Active = param is not null;
        eventAlphaFader.Owner.Active = param is null;
        for (var i = 0; i < tabGlowImages.Length; i++) tabGlowImages[i].Active = i == (int)CurShopCategory;
    }

    void OnClickBanner(int scheduleID)
    {
        // If the event has closed since the banners were drawn, FindEventShop gives null and the
        // banners are built again without it.
        if (!IsLocK()) TransitionTo(FindEventShop(scheduleID));
    }

    /// <summary>Shows anew what is on the screen; an event that is gone gives way to the banners.</summary>
    void ResetCurShop()
    {
        // The banners have no shop to rebuild, so nothing happens while they show.
        if (curShopParam is not { } shown) return;
        var now = shown.category == ExchangeShopCategory.Event
            ? FindEventShop(shown.scheduleID)
            : MakeShopParam(shown.category);
        if (now is null)
        {
            TransitionTo(null);
            return;
        }
        // Clicks look products up in curShopParam, so it has to be the very snapshot the list is
        // about to sort and show.
        curShopParam = now;
        itemList.Refresh(now);
        SetCatalystText(now);
    }

    void TransitionByCategory(ExchangeShopCategory category) =>
        TransitionTo(category == ExchangeShopCategory.Event ? null : MakeShopParam(category));

    /// <param name="nextShopParam">Null for the banners.</param>
    void TransitionTo(ShopParam? nextShopParam) => msm.Run(TransitionSMName, CrossFade(nextShopParam));

    IEnumerator CrossFade(ShopParam? nextShopParam)
    {
        // Taken before the setup below changes curShopParam. From goods to goods only the list's
        // content fades, and the frame around it stays.
        var staysWithGoods = curShopParam is not null && nextShopParam is not null;
        yield return Fade(show: false);
        if (nextShopParam is null) SetupEventList();
        else SetupShopItemList(nextShopParam);
        yield return Fade(show: true);

        // The fader is chosen at each call: the first sees the old curShopParam, the second the
        // new one. From goods to banners, productAlphaFader fades out and eventAlphaFader fades
        // in, 0.15 seconds each.
        Operation Fade(bool show) => Flows.Await(done =>
            (staysWithGoods ? listContentAlphaFader : curShopParam is null ? eventAlphaFader : productAlphaFader)
                .ShowFade(show, CrossFadeTime, done));
    }
}
