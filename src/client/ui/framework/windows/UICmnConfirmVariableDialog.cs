/*
 * Asks a yes or no question and can show two pairs of before and after values with it. EnterModal
 * writes the texts, sets the buttons and opens the window; Answer records the choice and closes
 * it, and OnHide hands the choice to resCallback. The callback is therefore called from the hiding
 * of the dialog, not from the click itself.
 */
namespace Tessary.UI.Common;

/// <summary>A question that shows what the answer changes: a value, and what it costs.</summary>
public class UICmnConfirmVariableDialog : UICommonWindow
{
    /// <summary>
    /// The values combine: both flags together give 3 and show both indicators, while None hides
    /// both.
    /// </summary>
    [Flags]
    public enum ContentType
    {
        None = 0,
        VariableIndicator = 1,
        ResourceIndicator = 2,
    }

    /// <summary>
    /// Inside this class the name DialogParam means this struct, not the one of the same name in
    /// the namespace.
    /// </summary>
    public struct DialogParam
    {
        public string? title, desc;
        /// <summary>Labels: of yes on the right, of no on the left.</summary>
        public string? rButton, lButton;
        public LayerTypes layer;
        public ContentType usingContentType;
        public string? variableLabel, variableBefore, variableAfter;
        public string? resourceLabel, resourceBefore, resourceAfter;
    }

    /// <summary>A value before and after.</summary>
    [AuthoredRecord]
    public struct ChangingVariableIndicator
    {
        public SceneObject root;
        public Label labelText, beforeText, afterText;

        /// <summary>
        /// The labels are written even when the root is switched off, so all three must be assigned
        /// for an unused indicator, too. Null becomes empty text, which also wipes what an earlier
        /// call left.
        /// </summary>
        public readonly void Show(bool show, string? label, string? before, string? after)
        {
            root.Active = show;
            labelText.Text = label ?? "";
            beforeText.Text = before ?? "";
            afterText.Text = after ?? "";
        }
    }

    [Authored] Label descText, rButtonText, lButtonText;
    [Authored] UIProxyButton rButton, lButton;
    [Authored] ChangingVariableIndicator variableIndicator, resourceIndicator;

    Action<UISimpleDialog.Result>? resCallback;
    UISimpleDialog.Result result;

    public static UICmnConfirmVariableDialog? CreateInstance(SceneObject template) =>
        template.Copy().Get<UICmnConfirmVariableDialog>();

    /// <param name="resCallback">When the dialog has closed.</param>
    public void EnterModal(Action<UISimpleDialog.Result>? resCallback, DialogParam param)
    {
        this.resCallback = resCallback;
        // The title label is inherited and may be missing; the labels below must exist.
        title.IfExists?.Text = param.title ?? "";
        descText.Text = param.desc ?? "";
        rButtonText.Text = param.rButton ?? "";
        lButtonText.Text = param.lButton ?? "";
        variableIndicator.Show(param.usingContentType.HasFlag(ContentType.VariableIndicator),
            param.variableLabel, param.variableBefore, param.variableAfter);
        resourceIndicator.Show(param.usingContentType.HasFlag(ContentType.ResourceIndicator),
            param.resourceLabel, param.resourceBefore, param.resourceAfter);
        rButton.SetClickCallback(() => Answer(UISimpleDialog.Result.Yes));
        lButton.SetClickCallback(() => Answer(UISimpleDialog.Result.No));
        StartModal("", param.layer, false);
    }

    /// <summary>
    /// The back key goes the way of the "no" button, so the callback hears of it as well.
    /// </summary>
    public override void OnBackKey() => Answer(UISimpleDialog.Result.No);

    protected override void OnHide()
    {
        Callbacks.CallOnce(ref resCallback, result);
        base.OnHide();
    }

    void Answer(UISimpleDialog.Result answer)
    {
        // Must be stored before ExitModal, as OnHide reads it when the dialog goes.
        result = answer;
        ExitModal();
    }
}
