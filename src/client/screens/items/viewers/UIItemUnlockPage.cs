/*
 * Opens a window that compares typed text with passCode and, when they match, claims the reward of
 * a quiz record. The page does no more than open the dialog and pass it Leave, so each way of
 * closing the window ends in OnCloseCallback, which runs that callback. OnExecuteButton decides
 * between the error dialog, the notice of an empty box and the clear request, whose success leads
 * to OpenRewardDialog.
 */
using Tessary.Master;

namespace Tessary.UI;

/// <summary>Holds the window of a locked box.</summary>
public sealed class UIItemUnlockPage : ItemPage<UIItemUnlockPage>
{
    [Authored] SceneObject unlockDialogTemplate;

    /// <param name="quizId">Pays what is in the box.</param>
    public void Setup(int quizId, Action? finishCallback)
    {
        Open(finishCallback, hasBackButton: false);
        UIItemUnlockDialog.CreateInstance(unlockDialogTemplate).EnterModal(LayerTypes.Top, quizId, Leave);
    }
}

/// <summary>Asks for the box's pass code. What is in the box can be taken once.</summary>
public sealed class UIItemUnlockDialog : UICommonWindow
{
    const int EmptyText = 30500314;
    const int ErrorTitle = 30500310, ErrorText = 30500311, GiveUp = 30500312, TryAgain = 30500313;

    [Authored] UICustomInputField inputField;
    [Authored] UIProxyButton executeBtn;
    [Authored] UITwoButtonDialog errorDialogTemplate;
    [Authored] string passCode = "";

    QuizMst box;
    Action? closeCallback;

    public static UIItemUnlockDialog CreateInstance(SceneObject template) => template.Copy().Get<UIItemUnlockDialog>()!;

    static Accessor<QuizMst> Texts => MasterUtil.GetQuizMstAccessor();

    public void EnterModal(LayerTypes dispLayer, int quizId, Action? closeCallback)
    {
        box = MasterUtil.GetQuizMst(quizId);
        this.closeCallback = closeCallback;
        executeBtn.SetClickCallback(OnExecuteButton);
        this.BindTexts();
        StartModal("", dispLayer, true);
    }

    /// <summary>The page has nothing to show without the window.</summary>
    public override void OnBackKey() => OnCloseCallback();

    protected override void OnCloseCallback()
    {
        base.OnCloseCallback();
        closeCallback?.Invoke();
    }

    void OnExecuteButton()
    {
        // The code is checked first, so a wrong one gives the error even when the box is already
        // empty. The completion switch then keeps a second request from being sent.
        if (inputField.Text != passCode) OpenErrorDialog();
        else if (DataManager.Instance.IsSwitch(box.SWITCH_COMPValue(Texts), true))
            MessageBox.Tell(ItemTexts.Notice, Wording.Of(EmptyText), LayerTypes.Top);
        else ServerCall.Send(this, new QuizClearRequest(box.QUIZ_ID), OpenRewardDialog);
    }

    void OpenRewardDialog()
    {
        // The window is suspended while the reward shows, and closing the reward closes the window
        // and the page too.
        Suspend();
        ItemTexts.ShowReward(box.REWARDValue(Texts), ItemTexts.Notice, false, OnCloseCallback);
    }

    /// <summary>
    /// Giving up closes the window and leaves the page. Trying again has no callback, so the window
    /// stays for another entry.
    /// </summary>
    void OpenErrorDialog() =>
        UITwoButtonDialog.CreateInstance(errorDialogTemplate).EnterModal(LayerTypes.Top, Wording.Of(ErrorTitle),
            Wording.Of(ErrorText), Wording.Of(GiveUp), Wording.Of(TryAgain), OnCloseCallback, null, null);
}
