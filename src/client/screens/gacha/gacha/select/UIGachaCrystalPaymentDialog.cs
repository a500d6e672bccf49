/*
 * Shows a modal window with the missing and the held crystals, and reports the player's choice
 * when it is hidden. The page creates it from a template, calls EnterModal to wire the buttons and
 * then Setup to fill in the texts.
 */
namespace Tessary.UI.Gacha;

/// <summary>Tells how many crystals are missing for a draw, and offers the crystal page.</summary>
public sealed class UIGachaCrystalPaymentDialog : UICommonWindow
{
    /// <param name="isDecide">The player wants to see the crystal page.</param>
    public delegate void CloseCallback(UIGachaCrystalPaymentDialog dialog, bool isDecide);

    [Authored] Label InstructionText, ResourceLabelText, ResourceValueText;
    [Authored] UIProxyButton LButton, RButton;

    CloseCallback? closeCallback;
    /// <summary>
    /// Stays false unless the right button sets it before closing, so every other way out counts as
    /// a no.
    /// </summary>
    bool isDecide;

    public static UIGachaCrystalPaymentDialog CreateInstance(SceneObject template) =>
        template.Copy().Get<UIGachaCrystalPaymentDialog>()!;

    /// <param name="closeCallback">Once, however it closes.</param>
    public void EnterModal(LayerTypes dispLayer, CloseCallback closeCallback)
    {
        this.closeCallback = closeCallback;
        this.BindTexts();
        LButton.SetClickCallback(Close);
        RButton.SetClickCallback(() =>
        {
            isDecide = true;
            ExitModal();
        });
        StartModal(null, dispLayer, true);
    }

    public void Setup(bool isPayment, int curCrystals, int useCrystals)
    {
        var paid = isPayment ? 1 : 0;
        // The wording for paid crystals has the number right after the general one.
        title!.Text = Wording.Of(GachaMsg.ShortageTitle + paid);
        // With 30 held and 100 needed, the text names 70.
        InstructionText.Text = Wording.Of(GachaMsg.Shortage + paid, Math.Abs(curCrystals - useCrystals));
        ResourceLabelText.Text = Wording.Of(GachaMsg.Held + paid);
        ResourceValueText.Text = Wording.Grouped(curCrystals);
    }

    protected override void OnHide()
    {
        closeCallback?.Invoke(this, isDecide);
        base.OnHide();
    }
}
