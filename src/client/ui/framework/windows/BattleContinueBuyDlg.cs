/*
 * Shows how many crystals the player has and reports through closeCallback whether the player
 * wants to buy. ShowModal stores the callback, fills the text and opens the window; Buy answers
 * true and OnCloseCallback answers false. ShowNotice takes input away while another screen is open
 * and gives it back afterwards.
 */
namespace Tessary.UI.Common;

/// <summary>Offers crystals, with a way to the notice on payments.</summary>
public class BattleContinueBuyDlg : UICommonWindow
{
    const int BelongingsMessage = 60032005;

    [Authored("takes no input once the player has chosen")] CanvasGroup canvasGroup;
    [Authored] UIProxyButton buyButton, explainButton;
    [Authored] Label belongingsText;
    [Authored(Optional = true)] UIMsgTextBinder? textBinder;

    Action<bool>? closeCallback;

    /// <param name="closeCallback">Told whether the player wants to buy.</param>
    public void ShowModal(int belongings, Action<bool>? closeCallback)
    {
        this.closeCallback = closeCallback;
        // Buy leaves input switched off, so a window that is shown again needs it back.
        canvasGroup.Interactable = true;
        // Handlers are set just while initialized is false. They read the callback from its field,
        // so they serve later calls too.
        if (!initialized)
        {
            buyButton.SetClickCallback(Buy);
            explainButton.SetClickCallback(ShowNotice);
        }
        textBinder.IfExists?.Reset();
        belongingsText.Text = BattleContinueDiaDlg.Fill(BelongingsMessage, belongings);
        StartModal("", LayerTypes.Custom, true);
    }

    protected override void OnCloseCallback()
    {
        base.OnCloseCallback();
        closeCallback?.Invoke(false);
    }

    void Buy()
    {
        canvasGroup.Interactable = false;
        ExitModal();
        closeCallback?.Invoke(true);
    }

    void ShowNotice()
    {
        canvasGroup.Interactable = false;
        CommonUIManager.Instance.ShowCommonUILayer(true);
        CommonUIManager.Instance.ShowFSL(() =>
        {
            // The dialog may be gone by the time this runs.
            canvasGroup.IfExists?.Interactable = true;
            CommonUIManager.Instance.ShowCommonUILayer(false);
        });
    }
}
