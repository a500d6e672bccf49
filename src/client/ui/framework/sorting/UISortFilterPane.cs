/*
 * Relays presses to four stored callbacks, while the owner pushes texts, colours and states in
 * through the setters. Setup comes first: it stores the callbacks, wires the buttons that exist
 * and resets the texts, so texts set before it are overwritten. A press changes no text by itself;
 * the owner acts on it and then calls the setters. OnDestroyed drops the callbacks again.
 */
namespace Tessary.UI;

/// <summary>
/// The bar above a list that can be sorted and filtered. It shows what its screen tells it and passes the presses on;
/// any of its buttons may be missing.
/// </summary>
public class UISortFilterPane : UIBase
{
    public const string STR_FILTER_ON = "ON";
    public const string STR_FILTER_OFF = "OFF";

    const int SortMessage = 50000000, FilterMessage = 51000000, FilterOnMessage = 51000001, FilterOffMessage = 51000002;

    [Authored("leads back to the top of the list", Optional = true)] UIProxyButton? pagetopButton;
    [Authored(Optional = true)] UIProxyButton? sortButton, filterButton;
    [Authored("on while the list descends", Optional = true)] FilterToggle? orderButton;
    [Authored("lit while the list is sorted in some way")] ChangeSpriteImage sortBgImage;
    [Authored("lit while the list is filtered")] ChangeSpriteImage filterBgImage;
    [Authored] Label sortButtonText, filterButtonText;
    [Authored("the sort key")] Label sortColumnText;
    [Authored("whether the list is filtered")] Label filterColumnText;

    Action? clickSortButtonCallback, clickFilterButtonCallback, clickPageTopButtonCallback;
    Action<bool>? clickOrderButtonCallback;

    /// <summary>
    /// Looked up on each read, unlike the fixed ON and OFF above, which are what UISortedGrid
    /// writes into the filter column.
    /// </summary>
    public static string FilterEnableMessage => Wording.Of(FilterOnMessage);

    public static string FilterDisableMessage => Wording.Of(FilterOffMessage);

    public void Setup(Action? clickSortButtonCallback, Action? clickFilterButtonCallback,
        Action<bool>? clickOrderButtonCallback,
        Action? clickPageTopButtonCallback)
    {
        this.clickSortButtonCallback = clickSortButtonCallback;
        this.clickFilterButtonCallback = clickFilterButtonCallback;
        this.clickOrderButtonCallback = clickOrderButtonCallback;
        this.clickPageTopButtonCallback = clickPageTopButtonCallback;
        // The lambdas read the fields when pressed instead of capturing the parameters of the same
        // names, which is what "this." ensures. A later Setup or the clearing in OnDestroyed
        // therefore reaches buttons that are already wired, and a null callback makes the press do
        // nothing.
        sortButton.IfExists?.SetClickCallback(() => this.clickSortButtonCallback?.Invoke());
        filterButton.IfExists?.SetClickCallback(() => this.clickFilterButtonCallback?.Invoke());
        pagetopButton.IfExists?.SetClickCallback(() => this.clickPageTopButtonCallback?.Invoke());
        if (orderButton != null)
            orderButton.SetClickCallback((_, isOn) => this.clickOrderButtonCallback?.Invoke(isOn), 0);
        // Both columns stay blank and unlit until the owner reports a state. The order button
        // isn't reset here; it waits for SetSortOrderButton.
        SetSortColumnText("", UIConst.NormalColor, false);
        SetFilterColumnText("", UIConst.NormalColor, false);
        SetSortButtonText(Wording.Of(SortMessage), UIConst.NormalColor);
        SetFilterButtonText(Wording.Of(FilterMessage), UIConst.NormalColor);
    }

    public void SetSortColumnText(string text, Color color, bool isEnableBG) =>
        SetColumn(sortColumnText, sortBgImage, text, color, isEnableBG);

    public void SetFilterColumnText(string text, Color color, bool isEnableBG) =>
        SetColumn(filterColumnText, filterBgImage, text, color, isEnableBG);

    public void SetSortButtonText(string text, Color color)
    {
        sortButtonText.Text = text;
        sortButtonText.Color = color;
    }

    public void SetFilterButtonText(string text, Color color)
    {
        filterButtonText.Text = text;
        filterButtonText.Color = color;
    }

    public void SetSortOrderButton(bool isOn)
    {
        // Owners may call this on every refresh, as UISortedGrid does: a button that already shows
        // the direction is left alone, and SetIsOn is reached only on a difference.
        if (orderButton != null && orderButton.isOn != isOn) orderButton.SetIsOn(isOn);
    }

    /// <summary>
    /// The order button has no flag of its own and goes with sorting: (false, true) greys both the
    /// sort and the order button and leaves the filter button usable.
    /// </summary>
    public void SetControllable(bool isEnableSort, bool isEnableFilter)
    {
        SetControllable(sortButton, isEnableSort, UIConst.LBlueGradColor);
        SetControllable(filterButton, isEnableFilter, UIConst.LBlueGradColor);
        SetControllable(orderButton, isEnableSort, Color.White);
    }

    /// <summary>
    /// Accepts null so that the optional buttons can be passed unchecked. A button without an image
    /// still changes whether it can be selected, just not its colour.
    /// </summary>
    static void SetControllable(UIProxyButton? button, bool isEnabled, Color color)
    {
        if (button == null) return;
        button.SetSelectable(isEnabled, false);
        if (button.Get<Image>() is { } image) image.Color = isEnabled ? color : UIConst.GrayedGradColor;
    }

    static void SetColumn(Label column, ChangeSpriteImage background, string text, Color color, bool isLit)
    {
        column.Text = text;
        column.Color = color;
        // The background's sprites must be in this order: 0 unlit, 1 lit.
        background.SetImageSprite(isLit ? 1 : 0);
    }

    protected override void OnDestroyed()
    {
        // Emptying the fields silences the wired lambdas, which look them up at each press, and
        // lets go of the owner.
        clickSortButtonCallback = null;
        clickFilterButtonCallback = null;
        clickPageTopButtonCallback = null;
        clickOrderButtonCallback = null;
        base.OnDestroyed();
    }
}
