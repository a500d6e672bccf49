/*
 * Shows one offer of a draw and decides whether it can be pressed. Setup binds the button to a
 * draw and a place in its details, and ApplyData derives sprites, price, balloon and state from
 * them; it can be called again whenever wallet or time has changed. Whether a press gets through
 * depends on two separate flags, one set from outside by SetEnableBlock and one worked out by
 * ApplyData.
 */
namespace Tessary.UI.Gacha;

/// <summary>One way to draw: how many, for what, and whether it can be had now.</summary>
public sealed class UIGachaDecideButton : UIBase
{
    public const int TenDraws = 10;

    /// <summary>The numbers of these three are those of their sprites.</summary>
    public enum ColorType { Standard = 0, Free = 1, Limited = 2 }

    public enum CountType { One = 0, Ten = 1, OneDayOnce = 2 }

    public enum ResourceType { Crystal = 0, FriendPoints = 1, SilverTicket = 2, GoldTicket = 3 }

    public delegate void ClickCallback(UIGachaDecideButton button);

    [AuthoredRecord]
    public struct Balloon
    {
        public SceneObject RootNode;
        public Label BalloonText;
    }

    [Authored] UIProxyButton MainButton;
    [Authored] ChangeSpriteImage ButtonBgImage, LotteryNumImage, RequireItemTypeImage, TicketImage;
    [Authored] SceneObject RequireItemNode, TicketNode;
    [Authored] Label RequireItemQuantityText, UnderText;
    [Authored] Balloon BalloonBody;

    readonly MessageRound balloonMessageList = new();
    /// <summary>
    /// The block comes from the caller, the enabling from the offer itself. They are kept apart so
    /// that lifting the block can't open an offer that isn't to be had.
    /// </summary>
    bool isButtonBlock, isButtonEnable;

    public UIGachaData GachaData { get; private set; }

    /// <summary>
    /// The place among the draw's details, −1 until Setup.
    /// </summary>
    public int ButtonIndex { get; private set; } = -1;

    /// <summary>Both buttons of a ticket draw stand for whichever tickets the player then chooses.</summary>
    public GachaDetailInfo? Detail =>
        GachaData.detailList is [_, ..] details ? details[Math.Min(ButtonIndex, details.Count - 1)] : null;

    /// <summary>Until a draw that comes back at set hours does; null when it is there.</summary>
    /// <param name="now">In Japan, whose hours they are.</param>
    public static TimeSpan? TimeLeft(GachaDetailInfo detail, DateTime now) =>
        FreeDraw.TimeLeft(detail.CycleTimes, detail.LastAccessDate, now);

    public void Setup(UIGachaData gachaData, int btnIndex)
    {
        GachaData = gachaData;
        ButtonIndex = btnIndex;
        ApplyData();
    }

    public void SetButtonCallback(ClickCallback callback) => MainButton.SetClickCallback(() => callback(this));

    public void SetEnableBlock(bool enable)
    {
        isButtonBlock = enable;
        MainButton.Allow(!isButtonBlock && isButtonEnable);
    }

    public void ApplyData()
    {
        // Without a detail the former look and state stay.
        if (Detail is not { } detail) return;
        var isFriend = GachaData.gachaType == GachaType.GachaTypeFriend;
        // Only friend draws count as short here. A crystal draw the player can't afford stays open
        // to a tap, because the page answers that with the dialog about missing crystals.
        var isShort = isFriend && !UIGachaSelectPage.CheckWallet(GachaData, detail);
        var left = TimeLeft(detail, ConnectHost.Current.GetNowJST());
        // Free is tested first, so an offer that costs 0 and has a CycleCount of 1 gets the free
        // colour, not the limited one.
        ButtonBgImage.SetImageSprite((int)(detail.BaseCostQuantity < 1 ? ColorType.Free
            : detail.CycleCount > 0 ? ColorType.Limited : ColorType.Standard));
        SetButtonBaseColor(isShort || left is not null ? UIConst.GrayedColor : UIConst.NormalColor);
        if (GachaData.gachaType == GachaType.GachaTypeTicket) SetRequireResourceForTicket();
        else SetRequireResource(detail, isFriend, isShort);
        SetBalloon(detail, left);
        SetUnderText(detail);
        isButtonEnable = !isShort && left is null && GachaData.IsOnSchedule;
        // Passes the present block back in, so that the new isButtonEnable reaches the button.
        SetEnableBlock(isButtonBlock);
    }

    protected override void OnUpdate() => balloonMessageList.Update();

    void SetRequireResource(GachaDetailInfo detail, bool isFriend, bool isShort)
    {
        RequireItemNode.Active = true;
        TicketNode.Active = false;
        // A CycleCount of 1 wins over the number of draws: such an offer shows the once-a-day
        // sprite even with an ExecCount of 10.
        LotteryNumImage.SetImageSprite((int)(detail.CycleCount == 1 ? CountType.OneDayOnce
            : detail.ExecCount == TenDraws ? CountType.Ten : CountType.One));
        var resourceType = isFriend ? ResourceType.FriendPoints : ResourceType.Crystal;
        RequireItemTypeImage.SetImageSprite((int)resourceType);
        // A free offer shows no currency icon, only the wording for free.
        RequireItemTypeImage.Owner.Active = detail.BaseCostQuantity > 0;
        RequireItemQuantityText.Text = Wording.Of(detail.BaseCostQuantity < 1 ? GachaMsg.Free
            : isFriend ? GachaMsg.FriendPoints
            : detail.IsPaymentOnly() ? GachaMsg.PaidCrystals : GachaMsg.Crystals, detail.BaseCostQuantity);
        // Friend points alone are coloured, by whether they suffice; crystal prices keep the
        // normal colour.
        RequireItemQuantityText.Color =
            !isFriend ? UIConst.NormalColor : isShort ? UIConst.AlertColor : UIConst.UpColor;
    }

    void SetRequireResourceForTicket()
    {
        RequireItemNode.Active = false;
        TicketNode.Active = true;
        // The count follows from the button's place, since the detail behind it isn't settled
        // until a ticket is chosen.
        var count = (int)(ButtonIndex == 0 ? CountType.One : CountType.Ten);
        LotteryNumImage.SetImageSprite(count);
        TicketImage.SetImageSprite(count);
    }

    void SetButtonBaseColor(Color color)
    {
        ButtonBgImage.SetImageColor(color);
        LotteryNumImage.SetImageColor(color);
    }

    void SetBalloon(GachaDetailInfo detail, TimeSpan? left)
    {
        balloonMessageList.Reset(BalloonBody.BalloonText);
        balloonMessageList.Add(detail.Caption, isSian: true);
        // TotalHours keeps whole days in the count: 1 day, 2 hours and 5 minutes give 26 and 5,
        // where Hours would give 2.
        if (left is { } time) balloonMessageList.Add(Wording.Of(GachaMsg.TimeLeft, (int)time.TotalHours, time.Minutes));
        BalloonBody.RootNode.Active = !balloonMessageList.IsEmpty;
    }

    void SetUnderText(GachaDetailInfo detail) => UnderText.Text =
        detail.CycleTimes is [_, ..] hours ? Wording.Of(GachaMsg.ResetHours, string.Join(',', hours)) : "";
}

static class CardButtons
{
    /// <summary>Without a change of its look. A press under way is taken back.</summary>
    public static void Allow(this UIProxyButton button, bool isAllowed)
    {
        if (!isAllowed && button.isPressed) button.ResetState();
        button.SetSelectable0(isAllowed);
    }
}
