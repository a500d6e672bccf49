/*
 * Draws one row of the news list in one of three forms and sets the row's height to match. Setup
 * stores the data, and SetUiData switches the parts on and off: links show a sprite with a title,
 * news with a banner show the image, and the rest show a title on a plate. Title rows get their
 * height at once, banner rows through FitBanner when the image reports back.
 */
namespace Tessary.UI;

/// <summary>A row of the news: a banner, a plate with the title, or a link.</summary>
public sealed class UINewsListItem : UIItemRenderer
{
    public delegate void ClickedCallback(UINewsListItem item);

    public sealed record Parameter(UINewsData NewsData, NewsLocation NewsLocation);

    const float TopPadding = 20, BottomPadding = 10, DurationPadding = 7, DurationBannerPadding = 13;
    const float MainTextLeftAlignment = 150;

    [Authored] UIRect body, generalPlate;
    [Authored] Image snsImg;
    [Authored] UIResourceImage banner;
    [Authored("waits for the banner")] SceneObject mainUIRoot;
    [Authored] UIProxyButton bgPaneButton;
    [Authored] Label mainText, postingTime, durationTime;
    [Authored(Optional = true)] UIRect? newAnimNode;

    public UINewsData NewsData => ((Parameter)UserData!).NewsData;

    public NewsLocation Location => ((Parameter)UserData!).NewsLocation;

    /// <summary>
    /// Decides on the label and on the extra height in SetHeight, so that the two agree.
    /// </summary>
    bool HasDuration => NewsData.Mst.DispInDate > 0;

    public void Setup(Parameter inData, SpriteTableAsset? snsSprites, ClickedCallback clickedCallback)
    {
        UserData = inData;
        bgPaneButton.SetClickCallback(() => clickedCallback(this));
        SetButtonEnabled(true);
        SetUiData(snsSprites);
    }

    public void UpdateNew() => NewMark.Show(newAnimNode, NewsData.IsNew);

    public void SetButtonEnabled(bool isEnabled) => bgPaneButton.Enabled = isEnabled;

    public void Release() => banner.Release();

    void SetUiData(SpriteTableAsset? snsSprites)
    {
        var news = NewsData;
        var isLink = news.Type == (int)NewsType.Official;
        var hasBanner = !isLink && news.Banner != "";
        snsImg.Owner.Active = isLink;
        banner.Owner.Active = hasBanner;
        generalPlate.Owner.Active = !isLink && !hasBanner;
        mainText.Owner.Active = !hasBanner;
        // A reused row may still be hidden from a FitBanner call that was told there is no image.
        mainUIRoot.Active = true;
        postingTime.Owner.Active = !isLink;
        durationTime.Owner.Active = HasDuration;
        postingTime.Text = UIConst.ConvertDateTimeFormat(news.DateTime);
        durationTime.Text = string.Format(CultureInfo.InvariantCulture,
            UINewsListManager.Text(UiBuiltInMsg.MSG_BUILTIN_NEWS_12000007),
            UIConst.ConvertDateTimeFormat(news.StartTime), UIConst.ConvertDateTimeFormat(news.EndTime));
        UpdateNew();
        if (hasBanner) banner.Setup(news.Banner, ResourceUtil.CacheType.Notice, true, FitBanner, () => FitBanner(true));
        else if (isLink)
        {
            snsImg.Sprite = snsSprites != null ? snsSprites.GetSprite(news.Banner) : null;
            ShowTitle(snsImg.Owner.Rect, TextAlignment.MiddleLeft, MainTextLeftAlignment);
            // A link image 120 high gives a row of 120 + 10 = 130, or 137 when the duration is
            // shown.
            SetHeight(snsImg.Owner.Rect.Height, DurationPadding);
        }
        else
        {
            ShowTitle(generalPlate, TextAlignment.MiddleCenter, 0);
            SetHeight(TopPadding + generalPlate.Height, DurationPadding);
        }
    }

    void ShowTitle(UIRect plate, TextAlignment alignment, float inset)
    {
        var rect = mainText.Owner.Rect;
        // Plate and link share this one label, so it moves under whichever is in use. The offsets
        // come afterwards because they are measured against the new parent.
        rect.SetParent(plate, keepWorld: false);
        rect.OffsetMin = new(inset, 0);
        rect.OffsetMax = Vector2.Zero;
        mainText.Text = NewsData.Mst.Title;
        mainText.Alignment = alignment;
    }

    void FitBanner(bool isThere)
    {
        var scale = UINewsListManager.ScaleAt(Location);
        // Scaling leaves the rect's own height alone, so the sum below multiplies by the scale
        // itself. An image 200 high at 0.95 gives 20 + 190 + 10 = 220, or 233 with a duration.
        banner.Transform.LocalScale = new Vector3(scale);
        mainUIRoot.Active = isThere;
        SetHeight(TopPadding + banner.GetImage().Owner.Rect.Height * scale, DurationBannerPadding);
    }

    void SetHeight(float height, float forDuration) =>
        body.SetSize(1, height + BottomPadding + (HasDuration ? forDuration : 0));
}
