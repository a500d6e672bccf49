/*
 * Draws single days of a log-in bonus and the window that names a day's present. Setup fixes how a
 * day looks from its data, and the day to be struck is kept under glass although it already counts
 * as received. For that day the presenter calls SetCrystalFrameActive(false) at the blow and
 * StartStampAnime once the present's window has gone, which brings it to the look that Setup gives
 * a received day.
 */
namespace Tessary.UI.LoginBonus;

/// <summary>A day of a log-in bonus: a stamp under glass, and postmarked once it is received.</summary>
public sealed class UILoginBonusItem : UIItemRenderer
{
    const string StampAnime = "anim_stamp";

    [Authored] Label title, amount;
    [Authored] Image itemIcon;
    [Authored] SceneObject crystalFrame, rareFrame, animeStar;
    [Authored("by the kind of frame")] ChangeSpriteImage ribon;
    [Authored] SkeletalAnimationController animeStamp;

    public UILoginBonusItemData ItemData => (UILoginBonusItemData)UserData!;

    /// <param name="dayToStamp">Shows as not yet received.</param>
    public void Setup(UILoginBonusItemData data, int dayToStamp)
    {
        UserData = data;
        title.Text = Wording.Of(EventMsg.Day, data.Index);
        amount.Text = Wording.Of(EventMsg.Amount, data.ItemParam.amount);
        UIPageManager.Instance.LoadIcon(data.ItemParam, itemIcon.Expect());
        ribon.SetImageSprite(data.FrameType);
        rareFrame.Active = animeStar.Active = data.FrameType > 0;

        // With dayToStamp 3 and days 1 to 3 received, days 1 and 2 come up postmarked and day 3
        // still waits for its stamp.
        var isStamped = data.IsGet && data.Index != dayToStamp;
        itemIcon.Color = isStamped ? UIConst.GrayedColor : Color.White;
        SetCrystalFrameActive(!isStamped);
        if (isStamped) animeStamp.ShowEnd(StampAnime);
        else animeStamp.Owner.Active = false;
    }

    public void SetCrystalFrameActive(bool isActive) => crystalFrame.Active = isActive;

    public void StartStampAnime()
    {
        // Leaves the glass alone, so it has to be lifted beforehand.
        animeStamp.StartToEnd = false;
        animeStamp.Begin(StampAnime);
        itemIcon.Color = UIConst.GrayedColor;
    }
}

/// <summary>Names the present of the day.</summary>
public sealed class UILoginBonusGetItemDialog : UICommonWindow
{
    [Authored] Image itemIcon;
    [Authored] Label itemName, amount;

    Action? onCloseCallback;

    public void EnterModal(UILoginBonusItemData day, Action onCloseCallback)
    {
        this.onCloseCallback = onCloseCallback;
        UIPageManager.Instance.LoadIcon(day.ItemParam, itemIcon.Expect());
        itemName.Text = day.Name ?? "";
        amount.Text = Wording.Of(EventMsg.Amount, day.ItemParam.amount);
        StartModal(null, LayerTypes.High, true);
    }

    protected override void OnHide()
    {
        base.OnHide();
        onCloseCallback?.Invoke();
        // Dropped after the call, so that hiding again doesn't report the same closing twice.
        onCloseCallback = null;
    }
}
