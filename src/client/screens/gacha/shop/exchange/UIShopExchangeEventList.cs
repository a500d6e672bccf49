/*
 * Fills a grid with one banner row per event schedule; a click reports the schedule's id to the
 * callback given to Setup. A row keeps its button hidden until its banner has loaded, then
 * UpdateBannerUI derives the darkening mask and the press glow from the banner's texture. An ended
 * event is darkened, can't be selected and doesn't glow.
 */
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
    [Authored("lights up under a finger")] UIGlowImage glowImg;
    [Authored] UIProxyButton btn;
    [Authored] Label termText;
    [Authored] SceneObject eventEndText;
    [Authored] NewMarkPlace newAnimNode;

    bool isEventEnd;
    /// <summary>
    /// Made from the banner's texture and owned by this row, which destroys it on replacement and
    /// when the row itself goes.
    /// </summary>
    Sprite? shape;

    public void Setup(UIShopScheduleData scheduleData, Action<int> onBannerCallback)
    {
        UserData = scheduleData;
        isEventEnd = scheduleData.isEndEvent;
        termText.Text = Wording.Date(ShopMsg.DatePattern, scheduleData.closeDate);
        btn.SetClickCallback(() => onBannerCallback(scheduleData.sheduleID));
        // Resets the row before loading starts, so a callback from the load has the last word.
        UpdateBannerUI(false);
        banner.Setup(scheduleData.bannerPath, ResourceUtil.CacheType.Shop, isNativeSize: false,
            UpdateBannerUI, () => UpdateBannerUI(true));
        newAnimNode.SetNew(scheduleData.IsNew());
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        var isLit = btn.isPressed && !isEventEnd && shape != null;
        // Show is called only when the state changes, not on each update.
        if (glowImg.Owner.Active != isLit) glowImg.Show(isLit);
    }

    protected override void OnDestroyed()
    {
        Destroy(shape);
        base.OnDestroyed();
    }

    void UpdateBannerUI(bool isThere)
    {
        maskImg.Texture = isThere ? banner.GetTexture() : null;
        maskImg.Owner.Active = eventEndText.Active = isThere && isEventEnd;
        btn.Owner.Active = isThere;
        Destroy(shape);
        shape = maskImg.Texture is { Exists: true } picture
            ? new Sprite(picture, new Rect(0, 0, picture.Width, picture.Height)) : null;
        // The glow gets the new sprite, or null, at once, so it doesn't hold on to the destroyed
        // one.
        glowImg.SetSprite(shape);
        btn.SetSelectable0(!isEventEnd);
    }
}
