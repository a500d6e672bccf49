/*
 * Runs the page of one limited event, from its dungeons to its rewards, shop and news. EnterModal
 * fills everything from param, starts the countdown and may jump to a quest's dungeon. From then
 * on OnUpdate polls the countdown and covers the list when the time is up. Taps on quests arrive
 * in OnClickItem, through the TouchEvent handed to the list, and leave by UIEventQuestList.Choose.
 * Points and currency are read again when the reward window closes, and the currency also when the
 * player comes back to the page.
 */
using Tessary.Battle.UI;
using Tessary.UI.Shop;
using Tessary.UI.Unit;

namespace Tessary.UI.EventDungeon;

/// <summary>A limited event: its dungeons, the player's points and currency, and the ways to spend them.</summary>
public sealed class UILimitedEventTopPage : FadingPage<UILimitedEventTopPage>
{
    const string endFormat = "-- : --";
    const int dispMax = 99999999;

    [Authored] UILimitedEventList itemList;
    [Authored] UIProxyButton pointBtn, shopBtn, noticeBtn;
    [Authored("something can be had there")] SceneObject pointSymbol, shopSymbol;
    [Authored] Label limitedTitle, totalPointText, shopPointText, timeText;
    [Authored] Image shopIcon;
    [Authored] UIEventDungeonOrb orbInfo;
    [Authored("covers the list once the event has ended")] SceneObject mask;
    [Authored] SceneObject EventRewardDialogTemplate;

    UIEventDungeonItem.Parameter param;
    UIQuestSelectPage.SelectedCallback? onClickItem;
    Countdown? countdown;
    /// <summary>
    /// The frame of the last accepted tap, so that one frame can't choose two quests.
    /// </summary>
    long lastEventFrame;

    static DataManager Store => DataManager.Instance;

    /// <param name="jumpQuestId">Its dungeon opens at once; 0 for none.</param>
    public void EnterModal(
        UIEventDungeonItem.Parameter param, UIQuestSelectPage.SelectedCallback? onClickItem, int jumpQuestId)
    {
        this.param = param;
        this.onClickItem = onClickItem;
        Open(Titled(EventMsg.Events), null);
        limitedTitle.SetFitted(param.Name ?? "");
        itemList.Setup(param, TouchEvent!);
        orbInfo.SetOrb(param.OrbID);
        // SetTermText only turns the mask on, so it has to be taken off here for the new event.
        mask.Active = false;
        SetEnableOrb(param.IsOrb);
        noticeBtn.Owner.Active = FindNotice().NoticeId != 0;
        SetPointNum();
        SetShopNum();
        countdown = new(timeText, endFormat);
        countdown.Start(param.Enddate);
        // Run at once rather than with the next update: an event that is already over gets its
        // mask now, and the jump below is left out.
        SetTermText();
        if (jumpQuestId != 0 && !mask.Active) itemList.JumpBanner(MasterUtil.GetQuestMst(jumpQuestId));
    }

    /// <summary>What the event's shop takes; null when it has none.</summary>
    public static ItemParam? GetExchangeItemID(int shopID)
    {
        // A shop without a schedule gives group 0, and so null at the end.
        var group = Store.EventShopScheduleMstList.Find(schedule => schedule.ShopScheduleId == shopID).ShopGroupId;
        var products = MasterUtil.GetEventShopMstAccessor();
        // The first product of the group stands for the whole shop: its price names the currency.
        var price = products.FirstOrDefault(product => product.EVENT_SHOP_GROUP_ID == group).CATALYSTValue(products);
        return group == 0 || string.IsNullOrEmpty(price) ? null : ItemUtil.getItemParam(price);
    }

    /// <summary>
    /// The player may be back from the shop, where currency was spent.
    /// </summary>
    public override void ResumeByBackButton(PageContext context)
    {
        base.ResumeByBackButton(context);
        SetShopNum();
    }

    protected override void OnInit()
    {
        base.OnInit();
        pointBtn.SetClickCallback(OnClickPoint);
        shopBtn.SetClickCallback(OnClickShop);
        noticeBtn.SetClickCallback(OnClickNotice);
    }

    protected override void Finish() => itemList.ReleaseBanners();

    protected override void OnUpdate()
    {
        SetTermText();
        base.OnUpdate();
    }

    protected override void OnClickItem(object sender, TouchEventDelegator.ClickEvent e)
    {
        // Other touch events, a second tap in the same frame and taps during a transition are
        // dropped. The frame is noted only once a selectable quest was hit, so a tap elsewhere
        // doesn't use it up.
        if (e.type != EventType.Click || lastEventFrame == Time.Frame || IsTransitionBusy()) return;
        if (e.item.UserData is not UIQuestData quest || !e.item.selectable) return;
        lastEventFrame = Time.Frame;
        UIEventQuestList.Choose(quest, onClickItem);
    }

    void SetTermText()
    {
        // Also returns while there is no countdown, before the first EnterModal.
        if (countdown?.Update() != true) return;
        mask.Active = true;
        SetEnableOrb(false);
    }

    void SetEnableOrb(bool enable) => orbInfo.Owner.Active = enable;

    void SetPointNum()
    {
        totalPointText.Text = Wording.Grouped(Store.GetUserLimitedEventInfo(param.LimitedEventId).EventPoint);
        SetPointSymbol(param.LimitedEventId);
    }

    void SetPointSymbol(int eventId) => pointSymbol.Active = EventSchedules.CountWaitingRewards(eventId) > 0;

    void SetShopNum()
    {
        var currency = GetExchangeItemID(param.ShopID) ?? default;
        // The cap holds for the number shown and for the check of what can be bought.
        var count = Math.Min(ItemDataHolder.CountOf(currency.type, currency.itemID), dispMax);
        shopPointText.Text = Wording.Grouped(count);
        UIPageManager.Instance.LoadIcon(currency, shopIcon.Expect());
        SetShopSymbol(count);
    }

    /// <summary>
    /// Lit when at least one product is both affordable and in stock. With 50 in hand, a price of
    /// 50 counts and 51 doesn't; any stock other than 0 counts, a negative one too.
    /// </summary>
    void SetShopSymbol(int count) =>
        shopSymbol.Active = ShopExchangeDataHolder.FindScheduleDataByEvent(param.ShopID, out var shop)
            && shop!.dataList!.Exists(product => product.price <= count && product.curStock != 0);

    void OnClickPoint() => this.CopyWindow<UILimitedEventRewardDialog>(EventRewardDialogTemplate)
        .EnterModal(param.LimitedEventId, OnRewardsClosed);

    void OnClickShop() => UIShopExchangePage.Open(ExchangeShopCategory.Event, param.ShopID);

    void OnRewardsClosed()
    {
        SetPointNum();
        SetShopNum();
    }

    /// <summary>Blank when the news no longer tell of the event.</summary>
    NoticeMst FindNotice() => Store.NoticeMstList.Find(notice => notice.NoticeId == param.NoticeID);

    void OnClickNotice()
    {
        // Looked up again at the click, as the news may have changed since the page opened.
        // Without an address nothing opens.
        var notice = FindNotice();
        if (string.IsNullOrEmpty(notice.Url)) return;
        CommonUIManager.Instance.GetWebViewDialog().EnterModal(Wording.Of(EventMsg.News),
            NewsDataHolder.ConvertToUiData(notice).Url, false, 0, notice.PathFull > 0);
    }
}
