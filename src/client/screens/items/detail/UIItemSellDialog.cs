/*
 * Carries out one sale, from choosing the amount to the server's answer, and tells the opener
 * whether it took place. EnterModal wires the button and starts the modal; Setup shows the item
 * and hands the range to the slider, whose changes come back through OnUpdateSlider to refresh the
 * proceeds. Selling locks the buttons and sends the request, and both of its outcomes end in
 * Close. In the slider, the bar and the arrows lead to OnChangeSlider, which keeps the whole
 * amount in CurrentAmount.
 */
namespace Tessary.UI;

/// <summary>Asks how many pieces of an item are to be sold, and sells them.</summary>
public sealed class UIItemSellDialog : UICommonWindow
{
    /// <param name="amount">How many the player holds.</param>
    /// <param name="price">Of one piece.</param>
    public readonly record struct SellParameter(CmnItemType itemType, int itemId, string? name, int amount, int price,
        int start, int min, int max, UIItemIcon.ImageData iconImage);

    /// <param name="isUpdated">Whether the sale has taken place.</param>
    public delegate void EndCallback(UIItemSellDialog dialog, bool isUpdated);

    const uint sellSeId = 100980;
    const int Proceeds = 30700104;

    [Authored] Image itemIconImage;
    [Authored] Label itemNameText, itemAmountText, sellValueText;
    [Authored] UIProxyButton sellButton;
    [Authored] UIItemSellSlider sellSlider;

    EndCallback? closeCallback;
    SellParameter item;
    bool isUpdated;

    public static UIItemSellDialog CreateInstance(SceneObject template) => template.Copy().Get<UIItemSellDialog>()!;

    public void EnterModal(LayerTypes dispLayer, EndCallback? closeCallback)
    {
        this.closeCallback = closeCallback;
        sellButton.SetClickCallback(OnClickSellButton);
        this.BindTexts();
        StartModal(null, dispLayer, true);
    }

    public void Setup(SellParameter initParam)
    {
        item = initParam;
        (itemIconImage.Sprite, itemIconImage.Material) = item.iconImage;
        // The picture is on show just when the fitting returns true.
        itemIconImage.Enabled = UIItemIcon.AdjustIconImageSize(itemIconImage, UIItemIcon.MaxIconSize);
        itemNameText.Text = item.name ?? "";
        SetQuantity(item.amount);
        sellSlider.Setup(item.start, item.min, item.max, OnUpdateSlider);
        // The slider doesn't report its starting value, so the first proceeds are set here: a
        // start of 1 at a price of 50 shows 50.
        SetSellValue(item.start * item.price);
    }

    public void SetQuantity(int quantity) => itemAmountText.Text = $"{quantity}";

    public void SetSellValue(int value) => sellValueText.Text = Wording.Of(Proceeds, value);

    public override void Close()
    {
        // Emptied first, so a second Close reports nothing. ExitModal comes before the callback,
        // because the opener shows its own window again in there.
        var closed = closeCallback;
        closeCallback = null;
        ExitModal();
        closed?.Invoke(this, isUpdated);
    }

    protected override void OnCloseCallback() => Close();

    void OnUpdateSlider(UIItemSellSlider slider) => SetSellValue(slider.CurrentAmount * item.price);

    void OnClickSellButton()
    {
        if (sellSlider.CurrentAmount <= 0) return;
        GameSound.PlaySe(sellSeId);
        // Locked before the request goes out, so a second press can't sell twice. Nothing unlocks
        // them, as either outcome closes the dialog.
        sellButton.SetSelectable(false, false);
        closeButton.IfExists?.SetSelectable(false, false);
        SellRequest(sellSlider.CurrentAmount);
    }

    void SellRequest(int amount)
    {
        var sold = new ItemParam { type = item.itemType, itemID = item.itemId, amount = amount };
        ServerCall.Send(this, new ItemSellRequest(false, [sold]), () =>
        {
            // Must be set before Close, which passes it on. The other callback is Close itself,
            // which reports false.
            isUpdated = true;
            Close();
        }, Close);
    }
}

/// <summary>Chooses an amount, by a bar or a step at a time.</summary>
public sealed class UIItemSellSlider : Component
{
    public delegate void UpdateCallback(UIItemSellSlider slider);

    [Authored] Slider slider;
    [Authored] UIProxyButton leftArrowButton, rightArrowButton;
    [Authored] Label sellAmountText, sellMinAmountText, sellMaxAmountText;

    UpdateCallback? updateCallback;

    public int CurrentAmount { get; private set; }

    public int MinAmount { get; private set; }

    public int MaxAmount { get; private set; }

    public void Setup(int initAmount, int minAmount, int maxAmount, UpdateCallback? updateCallback)
    {
        this.updateCallback = updateCallback;
        CurrentAmount = initAmount;
        MinAmount = minAmount;
        MaxAmount = maxAmount;
        // With one possible amount, such as 1 to 1, the bar runs from 0 to 1 and stands full at 1,
        // without handle or end labels. CurrentAmount still holds initAmount.
        var hasChoice = minAmount < maxAmount;
        slider.Min = hasChoice ? minAmount : 0;
        slider.Max = hasChoice ? maxAmount : 1;
        slider.Value = hasChoice ? initAmount : 1;
        slider.Enabled = slider.Handle!.Owner.Active = hasChoice;
        sellMinAmountText.Text = hasChoice ? $"{minAmount}" : "";
        sellMaxAmountText.Text = hasChoice ? $"{maxAmount}" : "";
        // Attached after the starting value is set, so filling the bar plays no sound and calls
        // nobody.
        if (hasChoice) slider.ValueChanged.Add(OnChangeSlider);
        // The arrows move the bar and not CurrentAmount, so a step takes the same way through
        // OnChangeSlider as a drag.
        leftArrowButton.SetStepCallback(() => slider.Value = CurrentAmount - 1);
        rightArrowButton.SetStepCallback(() => slider.Value = CurrentAmount + 1);
        UpdateAmount();
    }

    void OnChangeSlider(float value)
    {
        // The cast drops the fraction: at an amount of 3, a bar value of 3.7 changes nothing, so
        // sound and callback come once for each new whole amount.
        if ((int)value == CurrentAmount) return;
        CurrentAmount = (int)value;
        UISound.Play(SeId.Decision);
        UpdateAmount();
        updateCallback?.Invoke(this);
    }

    void UpdateAmount()
    {
        sellAmountText.Text = $"{CurrentAmount}";
        UpdateButtonActive();
    }

    void UpdateButtonActive()
    {
        // At an end of the range the arrow that would lead out of it is off: at 5 in 1 to 5, the
        // right one.
        leftArrowButton.SetSelectable(CurrentAmount > MinAmount, true);
        rightArrowButton.SetSelectable(CurrentAmount < MaxAmount, true);
    }
}
