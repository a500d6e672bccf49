/*
 * Shows the rewards that a limited event's points earn and lets the player collect them.
 * EnterModal keeps the event's id, opens the window and fills the list, handing the rows one
 * delegate for the icon and one for the button. Receive asks the server, shows what was won and
 * passes UpdateList on, so that the rows are built anew from the schedules. The window closes
 * itself when the store changes and the event is no longer listed.
 */
namespace Tessary.UI.EventDungeon;

/// <summary>What the points of a limited event earn.</summary>
public sealed class UILimitedEventRewardDialog : UICommonWindow
{
    [Authored] Label eventPoint;
    [Authored] UILimitedEventRewardList rewardList;

    int limitedEventId;
    Action? closeCallback;

    public void EnterModal(int limitedEventId, Action? closeCallback)
    {
        this.limitedEventId = limitedEventId;
        this.closeCallback = closeCallback;
        eventPoint.Text = Wording.Grouped(DataManager.Instance.GetUserLimitedEventInfo(limitedEventId).EventPoint);
        StartModal(null, LayerTypes.High, true);
        UpdateList();
    }

    /// <summary>
    /// UILimitedEventTopPage uses this to count points and currency again, since rewards may have
    /// been collected meanwhile.
    /// </summary>
    protected override void OnCloseStart() => closeCallback?.Invoke();

    protected override void OnStoreChanged()
    {
        if (!EventSchedules.IsListed(limitedEventId)) ExitModal();
    }

    void UpdateList() => rewardList.Setup(limitedEventId, OpenItemDetailDialog, Receive);

    static void OpenItemDetailDialog(UILimitedEventRewardListItem row)
    {
        var item = ItemUtil.getItemParam(row.RewardData.RewardInfo);
        UIItemDetailDialog.Show(item.type, item.itemID);
    }

    void Receive(UILimitedEventRewardListItem row)
    {
        // Read once, so the answer shows the reward that was asked for even if the row has been
        // given other data by then.
        var reward = row.RewardData;
        // Checked before the call: when there is no room for the reward, the player gets a warning
        // and nothing is sent.
        if (CommonUtil.CheckPossesionOverflow(reward.RewardInfo, -1))
        {
            CommonUIManager.Instance.OpenItemOverflowWarningDialog();
            return;
        }
        ServerCall.Send(this,
            new LimitedEventReceiveRewardRequest((int)EventRewardType.EventRewardTypeCumulative,
                reward.LimitedEventRewardId),
            () => CommonUIManager.Instance.GetItem().EnterModalGetItem(
                new CmnItemParam { ItemInfo = reward.RewardInfo!, IsShort = true, IsNotHolder = true },
                Wording.Of(EventMsg.GotReward), UpdateList, false));
    }
}

/// <summary>What was received comes first.</summary>
public sealed class UILimitedEventRewardList : UIItemGrid
{
    public void Setup(int limitedEventId, UILimitedEventRewardListItem.IconClickEvent iconClickEvent,
        UILimitedEventRewardListItem.ReceiveEvent receiveClickEvent)
    {
        Init();
        CreateItems([.. Enumerable.Reverse(EventSchedules.RewardsOf(limitedEventId))], (renderer, _, data) =>
        {
            renderer.Activate(true);
            ((UILimitedEventRewardListItem)renderer)
                .Setup((UILimitedEventRewardData)data!, iconClickEvent, receiveClickEvent);
        });
    }
}

public sealed class UILimitedEventRewardListItem : UIItemRenderer
{
    public delegate void IconClickEvent(UILimitedEventRewardListItem row);

    public delegate void ReceiveEvent(UILimitedEventRewardListItem row);

    [Authored] Label receiveNeedCost;
    [Authored] UIRewardRow item;
    [Authored] SceneObject clearImg, receivedBg;
    [Authored] UIProxyButton receiveBtn, iconBtn;

    /// <summary>
    /// Valid only after Setup, which stores the data in UserData; the two click delegates read it
    /// from there.
    /// </summary>
    public UILimitedEventRewardData RewardData => (UILimitedEventRewardData)UserData!;

    public void Setup(UILimitedEventRewardData data, IconClickEvent iconClickEvent, ReceiveEvent receiveEvent)
    {
        UserData = data;
        item.Show(ItemUtil.getItemParam(data.RewardInfo));
        receiveNeedCost.Text = Wording.Of(EventMsg.NeedPoints, data.NeedPoint);
        // A row has three states. Not reached: the button is there but can't be selected. Reached:
        // the button works and clearImg shows. Received: the button gives way to receivedBg.
        receivedBg.Active = data.IsReceive;
        receiveBtn.Owner.Active = !data.IsReceive;
        clearImg.Active = data is { IsClear: true, IsReceive: false };
        receiveBtn.SetSelectable(data.IsClear, true);
        receiveBtn.SetText(Wording.Of(data.IsClear ? EventMsg.Receive : EventMsg.NotYet));
        iconBtn.SetClickCallback(() => iconClickEvent(this));
        receiveBtn.SetClickCallback(() => receiveEvent(this));
    }
}
