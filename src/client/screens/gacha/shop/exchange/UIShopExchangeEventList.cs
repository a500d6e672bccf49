using Tessary.UI.Base;
using Tessary.UI.Data;
using Tessary.Util;
using Vantrel;
using Vantrel.UI;

namespace Tessary.UI.Shop;

/// <summary>The banners of the events that have a shop.</summary>
public sealed class UIShopExchangeEventList : UIItemGrid
{
    /// <param name="onBannerCallback">Told the schedule.</param>
    public void Setup(List<UIShopScheduleData> schedules, Action<int> onBannerCallback)
    {
        Init();
        CreateItems([.. schedules], (row, _, schedule) =>
        {
            row.Activate(true);
            ((UIShopExchangeEventItem)row).Setup((UIShopScheduleData)schedule!, onBannerCallback);
        });
        LayoutItems();
    }
}

public sealed class UIShopExchangeEventItem : UIItemRenderer
{
    [Authored] UIResourceImage banner;
    [Authored("darkens an event that is over")] RawImage maskImg;
    [Authored] UIProxyButton btn;
    [Authored] Label termText;
    [Authored] SceneObject eventEndText;
    [Authored] NewMarkPlace newAnimNode;

    bool isEventEnd;

    public void Setup(UIShopScheduleData schedule, Action<int> onBannerCallback)
    {
        (UserData, isEventEnd) = (schedule, schedule.isEndEvent);
        termText.Text = Wording.Date(ShopMsg.DatePattern, schedule.closeDate);
        btn.SetClickCallback(() => onBannerCallback(schedule.sheduleID));
        UpdateBannerUI(false);
        banner.Setup(schedule.bannerPath, ResourceUtil.CacheType.Shop, isNativeSize: false,
            UpdateBannerUI, () => UpdateBannerUI(true));
        newAnimNode.SetNew(schedule.IsNew());
    }

    void UpdateBannerUI(bool isThere)
    {
        maskImg.Texture = isThere ? banner.GetTexture() : null;
        maskImg.Owner.Active = eventEndText.Active = isThere && isEventEnd;
        btn.Owner.Active = isThere;
        btn.SetSelectable0(!isEventEnd);
    }
}
