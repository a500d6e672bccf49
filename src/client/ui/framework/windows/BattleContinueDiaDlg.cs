/*
 * Compares the cost with the crystals owned and lays out the window for one of two offers.
 * ShowModal picks button, text and colour from that comparison; TakeOffer answers true for either
 * button, while Close and OnCloseCallback answer false. The callback doesn't learn which offer was
 * taken, so its owner must tell that from the amounts.
 */
namespace Tessary.UI.Common;

/// <summary>After a defeat: offers to go on for crystals, or to buy some where they don't suffice.</summary>
public class BattleContinueDiaDlg : UICommonWindow
{
    const int CostMessage = 60032003, BelongingsMessage = 60032005;

    /// <summary>With enough crystals, and without.</summary>
    static readonly int[] ContentMsgIDs = [60032001, 60033001];

    [Authored] Label contentText, costText, belongingsText;
    [Authored] UIProxyButton continueButton, buyButton;
    [Authored(Optional = true)] UIMsgTextBinder? textBinder;

    Action<bool>? closeCallback;

    /// <param name="closeCallback">Told whether the player has taken the offer.</param>
    public void ShowModal(int cost, int belongings, Action<bool>? closeCallback)
    {
        this.closeCallback = closeCallback;
        if (!initialized)
        {
            // TakeOffer reads the callback from its field, so a later ShowModal needs no new
            // handlers.
            continueButton.SetClickCallback(TakeOffer);
            buyButton.SetClickCallback(TakeOffer);
        }
        // Owning the exact cost is enough: 300 of 300 shows the continue button, 299 of 300 the
        // buy button.
        var isEnough = belongings >= cost;
        continueButton.Owner.Active = isEnough;
        buyButton.Owner.Active = !isEnough;
        textBinder.IfExists?.Reset();
        costText.Text = Fill(CostMessage, cost);
        belongingsText.Text = Fill(BelongingsMessage, belongings);
        belongingsText.Color = isEnough ? UIConst.NormalColor : UIConst.AlertColor;
        contentText.Text = Wording.Of(ContentMsgIDs[isEnough ? 0 : 1]);
        StartModal("", LayerTypes.Custom, true);
    }

    /// <summary>
    /// Counts as a refusal, as it takes the same steps as the close callback.
    /// </summary>
    public override void Close() => OnCloseCallback();

    protected override void OnCloseCallback()
    {
        base.OnCloseCallback();
        closeCallback?.Invoke(false);
    }

    void TakeOffer()
    {
        ExitModal();
        closeCallback?.Invoke(true);
    }

    internal static string Fill(int message, int amount) => Wording.Of(message, amount);
}
