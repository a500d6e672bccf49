/*
 * Asks for an OK or for a yes or no, and reports the answer through a callback. Both entry methods
 * lead to Open, which shows the fitting buttons and adds the dialog to CommonUIManager. A click
 * goes through Answer, which calls back first and then lets EndModal remove and destroy the
 * dialog.
 */
namespace Tessary.UI.Common;

/// <summary>A plain dialog on the dialog canvas, with one button or two.</summary>
public class UIDialogBase : UIButtonBase
{
    public enum Result
    {
        Ok = 0,
        Yes = 1,
        No = 2,
    }

    public delegate void ModalCallback(Result result);

    [Authored(Optional = true)] protected Button? OkButton;
    [Authored(Optional = true)] protected Button? YesButton;
    [Authored(Optional = true)] protected Button? NoButton;

    /// <summary>Cleared, the shared backdrop stays for the next dialog.</summary>
    protected bool hideBackdrop = true;

    ModalCallback? callback;
    bool initialized;

    public virtual void DoModalOk(ModalCallback? callback) => Open(callback, isQuestion: false);

    public virtual void DoModalYesNo(ModalCallback? callback) => Open(callback, isQuestion: true);

    public virtual void EndModal()
    {
        CommonUIManager.Instance.RemoveDialog(hideBackdrop);
        Destroy(Owner);
    }

    void Open(ModalCallback? callback, bool isQuestion)
    {
        this.callback = callback;
        // The buttons are bound on the first opening only. Their handlers read the callback field
        // when clicked, so a later opening just replaces that field and adds no second handler.
        if (!initialized)
        {
            initialized = true;
            Bind(OkButton, Result.Ok);
            Bind(YesButton, Result.Yes);
            Bind(NoButton, Result.No);
        }
        Show(OkButton, !isQuestion);
        Show(YesButton, isQuestion);
        Show(NoButton, isQuestion);
        CommonUIManager.Instance.AddDialog(this, true);
    }

    void Bind(Button? button, Result result)
    {
        if (button != null) AddButtonCallback(button, () => Answer(result));
    }

    static void Show(Button? button, bool show) => button.IfExists?.Owner.Active = show;

    void Answer(Result result)
    {
        callback?.Invoke(result);
        EndModal();
    }
}
