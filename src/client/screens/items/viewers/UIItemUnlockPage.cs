namespace Tessary.UI;

/// <summary>Holds the window of a locked box.</summary>
public sealed class UIItemUnlockPage : ItemPage<UIItemUnlockPage>
{
    [Authored] SceneObject unlockDialogTemplate;

    public void Setup(Action? finishCallback)
    {
        Open(finishCallback, hasBackButton: false);
        UIItemUnlockDialog.CreateInstance(unlockDialogTemplate).EnterModal(LayerTypes.Top, Leave);
    }
}

/// <summary>Asks for the box's pass code. What it shows then came with the box: nothing is sent.</summary>
public sealed class UIItemUnlockDialog : UICommonWindow
{
    const string Contents = "30:3:200";
    const int ErrorTitle = 30500310, ErrorText = 30500311, GiveUp = 30500312, TryAgain = 30500313;

    [Authored] UICustomInputField inputField;
    [Authored] UIProxyButton executeBtn;
    [Authored] UITwoButtonDialog errorDialogTemplate;
    [Authored] string passCode = "";

    Action? closeCallback;

    public static UIItemUnlockDialog CreateInstance(SceneObject template) => template.Copy().Get<UIItemUnlockDialog>()!;

    public void EnterModal(LayerTypes dispLayer, Action? closeCallback)
    {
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
        if (inputField.Text == passCode) OpenRewardDialog();
        else OpenErrorDialog();
    }

    void OpenRewardDialog()
    {
        Suspend();
        ItemTexts.ShowReward(Contents, ItemTexts.Notice, false, OnCloseCallback);
    }

    void OpenErrorDialog() =>
        UITwoButtonDialog.CreateInstance(errorDialogTemplate).EnterModal(LayerTypes.Top, Wording.Of(ErrorTitle),
            Wording.Of(ErrorText), Wording.Of(GiveUp), Wording.Of(TryAgain), OnCloseCallback, null, null);
}
