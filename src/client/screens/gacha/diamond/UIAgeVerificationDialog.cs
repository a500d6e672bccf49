/*
 * Asks for an age bracket in one window and for consent to its monthly limit in another. In both,
 * a tap only stores the answer and closes the window; OnHide then reports it through the callback.
 * A window that hides without a choice therefore reports its starting value, −1 or false.
 */
using Tessary.UI.Shop;

namespace Tessary.UI.Diamond;

/// <summary>Asks for the player's age bracket.</summary>
public sealed class UIAgeVerificationDialog : UICommonWindow
{
    [Authored("brackets beyond them aren't shown")] UIAgeVerificationItem[] items = [];

    Action<int>? endCallback;
    int choiceAgeID = -1;

    public static UIAgeVerificationDialog CreateInstance(SceneObject template) =>
        template.Copy().Get<UIAgeVerificationDialog>()!;

    /// <param name="inEndCallback">When it has closed: told the bracket's place, or −1.</param>
    public void EnterModal(UIDiamondPage.AgeVerificationData[] itemPackages, Action<int> inEndCallback)
    {
        endCallback = inEndCallback;
        this.BindTexts();
        foreach (var (i, item) in items.Index())
        {
            // Items and brackets are paired by position: with 3 brackets and 5 items, the last two
            // items are hidden.
            item.Owner.Active = i < itemPackages.Length;
            if (i < itemPackages.Length) item.Setup(i, itemPackages[i], OnChoiceItem);
        }
        StartModal(Wording.Of(ShopMsg.AgeTitle), LayerTypes.High, true);
    }

    protected override void OnHide()
    {
        endCallback?.Invoke(choiceAgeID);
        base.OnHide();
    }

    void OnChoiceItem(int index)
    {
        // Must be stored before ExitModal, since OnHide reads it.
        choiceAgeID = index;
        ExitModal();
    }
}

public sealed class UIAgeVerificationItem : Component
{
    [Authored] UIProxyButton button;
    [Authored] Label ageText, limitText;

    /// <summary>
    /// The item keeps neither index nor bracket. The index lives on in the click callback alone,
    /// until the next Setup replaces it.
    /// </summary>
    public void Setup(int index, UIDiamondPage.AgeVerificationData bracket, Action<int> btnCallback)
    {
        ageText.Text = bracket.ageMsg;
        limitText.Text = bracket.limitMsg;
        button.SetClickCallback(() => btnCallback(index));
    }
}

/// <summary>Asks once more whether a bracket's limit is to hold.</summary>
public sealed class UIAgeVerificationConfirmDialog : UICommonWindow
{
    [Authored] Label descText;
    [Authored] UIProxyButton yesButton, noButton;

    Action<bool>? callback;
    /// <summary>
    /// Becomes true through the yes button alone, so closing in another way counts as a no.
    /// </summary>
    bool isYes;

    public void EnterModal(int monthAmountLimit, Action<bool>? callback)
    {
        this.callback = callback;
        this.BindTexts();
        descText.Text = Wording.Of(ShopMsg.AgeConfirm, monthAmountLimit);
        noButton.SetClickCallback(Close);
        yesButton.SetClickCallback(() =>
        {
            isYes = true;
            ExitModal();
        });
        StartModal(Wording.Of(ShopMsg.AgeConfirmTitle), LayerTypes.High, false);
    }

    protected override void OnHide()
    {
        // The caller learns the answer before the base class does its own work on hiding.
        callback?.Invoke(isYes);
        base.OnHide();
    }
}
