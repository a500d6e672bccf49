/*
 * Runs the dialog from opening to closing around currentParam, its working copy of the filter.
 * EnterModal stores the callbacks and opens the window, and Setup copies the filter and fills the
 * toggles. A toggle then writes its flag to currentParam and tells updateCallback, whose owner can
 * filter anew and call SetAmountText. Deciding and closing each call their own callback and leave
 * the modal.
 */
namespace Tessary.UI;

/// <summary>
/// Chooses what a list shows, by groups of toggles. Each kind of list has its own dialog, which knows the toggles and
/// what they mean. The caller's parameter stays as it is: what was chosen comes with the calls.
/// </summary>
public partial class UIFilterDialogBase : UICommonWindow
{
    const int AmountMessage = 51000005;

    public delegate void EndCallback(UIFilterDialogBase dialog);

    public delegate void ResetCallback(UIFilterDialogBase dialog);

    public delegate void UpdateCallback(FilterParameter param);

    [Authored] protected UIProxyButton decideButton, resetButton;
    [Authored("one for each group")] protected UIToggleGroup[] toggleGroups = [];
    [Authored("the names of the groups", Optional = true)] protected Label[] filterGroupTexts = [];
    [Authored("how many are left")] protected Label filterValueText;

    protected EndCallback? closedCallback, decidedCallback;
    protected ResetCallback? resetCallback;
    protected UpdateCallback? updateCallback;
    protected List<FilterDescriptorGroup> descriptorGroups = [];
    protected FilterParameter startParam = new(), currentParam = new();

    public FilterParameter StartParameter => startParam;

    /// <summary>Writing copies it.</summary>
    public FilterParameter CurrentParameter
    {
        get => currentParam;
        // The flags are cloned, so the value given stays the caller's own. The toggles on screen
        // aren't set by this; SetUpToggles does that.
        set => currentParam.CopyFrom(value);
    }

    public static UIFilterDialogBase? CreateInstance(SceneObject template) => template.Copy().Get<UIFilterDialogBase>();

    /// <summary>
    /// Any callback may be null, and is then skipped. They are stored before the window opens.
    /// </summary>
    public void EnterModal(LayerTypes dispLayer, EndCallback? closedCallback, EndCallback? decidedCallback,
        ResetCallback? resetCallback, UpdateCallback? updateCallback)
    {
        decideButton.SetClickCallback(OnDecide);
        resetButton.SetClickCallback(OnReset);
        this.closedCallback = closedCallback;
        this.decidedCallback = decidedCallback;
        this.resetCallback = resetCallback;
        this.updateCallback = updateCallback;
        StartModal("", dispLayer, true);
        this.BindTexts();
    }

    /// <summary>After <see cref="EnterModal"/>.</summary>
    /// <param name="descriptorGroups">Take the captions of the toggles.</param>
    public virtual void Setup(List<FilterDescriptorGroup> descriptorGroups, FilterParameter startParam,
        int amountFiltered, int amountTotal)
    {
        this.descriptorGroups = descriptorGroups;
        // Two separate copies of the argument: startParam keeps the state at opening while
        // currentParam follows the toggles, so comparing the two tells whether anything was
        // changed.
        this.startParam = new(startParam);
        currentParam = new(startParam);
        // Needs a toggle group and a pattern for each descriptor group, matched by index.
        for (var i = 0; i < descriptorGroups.Count; i++) SetUpToggles(i);
        SetAmountText(amountFiltered, amountTotal);
        for (var i = 0; i < descriptorGroups.Count; i++)
        {
            // The list hands out copies of the group structs, but a copy shares its descriptors
            // array, so the captions land in the caller's groups as well. A group without
            // descriptors has 0 elements and is passed over, which makes the null-forgiving access
            // hold.
            var toggles = toggleGroups[i].GetButtons();
            for (var j = 0; j < descriptorGroups[i].NumElements; j++)
                descriptorGroups[i].descriptors![j].Name = CaptionOf(toggles[j]);
        }
    }

    /// <summary>Tells how many of all objects are left.</summary>
    public void SetAmountText(int numerator, int denominator) =>
        filterValueText.Text = Wording.Of(AmountMessage, numerator, denominator);

    /// <summary>
    /// By group, then by toggle; null rather than an empty list when the dialog has no groups.
    /// </summary>
    public List<List<string>>? GetFilterButtonsTexts() =>
        toggleGroups.Length == 0
            ? null
            : [.. toggleGroups.Select(static group => group.GetButtons().Select(CaptionOf).ToList())];

    public List<string>? GetFilterGroupsTexts() =>
        filterGroupTexts.Length == 0 ? null : [.. filterGroupTexts.Select(static text => text.Text)];

    public UIToggleGroup GetToggleGroup(int groupIndex) => toggleGroups[groupIndex];

    public bool[] GetToggleFlags(int groupIndex) => toggleGroups[groupIndex].ButtonFlags;

    protected virtual void OnDecide()
    {
        // Comes before ExitModal, so the receiver can still read CurrentParameter from an open
        // dialog. closedCallback isn't invoked here.
        decidedCallback?.Invoke(this);
        ExitModal();
    }

    protected virtual void OnReset()
    {
        UISound.Play(SeId.Back);
        currentParam.Reset();
        // Has to follow the reset, as the toggles take their state from currentParam. The caller
        // hears of it through resetCallback, where it can renew the amount.
        for (var i = 0; i < descriptorGroups.Count; i++) SetUpToggles(i);
        resetCallback?.Invoke(this);
    }

    protected override void OnCloseCallback()
    {
        closedCallback?.Invoke(this);
        ExitModal();
    }

    /// <summary>
    /// Same way out as closing: decidedCallback isn't called, though currentParam still holds what
    /// was toggled.
    /// </summary>
    public override void OnBackKey() => OnCloseCallback();

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        // Lets go of the callers, so that a reference to the dead dialog doesn't keep them alive.
        closedCallback = null;
        decidedCallback = null;
        resetCallback = null;
        updateCallback = null;
    }

    /// <summary>
    /// The sound comes with each report from a toggle, but updateCallback just when the flag
    /// differs from the stored one. It receives currentParam itself, so a receiver that wants to
    /// keep the state must copy it.
    /// </summary>
    void SetUpToggles(int group) => toggleGroups[group].Setup(currentParam.GetFilterPattern(group), (index, isOn) =>
    {
        GameSound.PlaySe((uint)(isOn ? SeId.Decision : SeId.Back));
        if (currentParam.SetFilterPattern(group, index, isOn)) updateCallback?.Invoke(currentParam);
    });

    /// <summary>
    /// Looks at inactive labels as well, so hidden toggles give their captions too; without a label
    /// the caption is empty.
    /// </summary>
    static string CaptionOf(FilterToggle toggle) =>
        toggle.Owner.GetBelow<Label>(includeInactive: true) is { } caption ? caption.Text : "";
}
