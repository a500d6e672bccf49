namespace Tessary.UI;

/// <summary>The present box asks or warns, in up to two lines and with one button.</summary>
public sealed class UIMessageErrorDialog : UICommonWindow
{
    public delegate void ReactionCallback(UIMessageErrorDialog dialog);

    public delegate void CloseCallback(UIMessageErrorDialog dialog);

    public enum ErrorType
    {
        DeleteAllReceivedMessages = 0,
        MailBoxCapacityOver = 1,
        ImminentReceiptDueDateMessages = 2,
        ItemReceiveFailedBecauseReachedLimit = 3,
    }

    /// <summary>A text's number is 0 where there is no such line.</summary>
    readonly record struct ErrorFormat(int titleMsgID, int message1MsgID, int message2MsgID, int buttonMsgID,
        bool enableCaution, bool useCloseButton, int windowHeight, float message1OffsetY);

    static readonly Dictionary<ErrorType, ErrorFormat> errorDefines = new()
    {
        [ErrorType.DeleteAllReceivedMessages] = new(32000008, 32000009, 0, 32000010, true, true, 450, -50),
        [ErrorType.MailBoxCapacityOver] = new(32000203, 32000204, 32000205, Wording.Ok, false, false, 520, 0),
        [ErrorType.ImminentReceiptDueDateMessages] =
            new(32000206, 32000207, 32000208, Wording.Ok, false, false, 520, 0),
        [ErrorType.ItemReceiveFailedBecauseReachedLimit] = new(32000200, 32000201, 0, Wording.Ok, false, false, 420, 0),
    };

    [Authored] UIRect windowTransform;
    [Authored] Label message1, message2, controlButtonText;
    [Authored] UIProxyButton controlButton;
    [Authored("plain, and as a warning")] ChangeSpriteImage controlButtonImage;

    ReactionCallback? reactionCallback;
    CloseCallback? closeCallback;

    public ErrorType MyErrorType { get; private set; }

    /// <summary>It closes because mails were deleted, with a sound.</summary>
    public bool DeleteClose { get; set; }

    public static UIMessageErrorDialog CreateInstance(SceneObject template) =>
        template.Copy().Get<UIMessageErrorDialog>()!;

    public void EnterModal(ErrorType errorType, LayerTypes dispLayer, ReactionCallback? reactionCallback,
        CloseCallback? closeCallback)
    {
        MyErrorType = errorType;
        this.reactionCallback = reactionCallback;
        this.closeCallback = closeCallback;
        var errorFormat = errorDefines[errorType];
        windowTransform.SetSize(1, errorFormat.windowHeight);
        ShowLine(message1, errorFormat.message1MsgID);
        ShowLine(message2, errorFormat.message2MsgID);
        message1.Owner.Rect.AnchoredPosition += new Vector2(0, errorFormat.message1OffsetY);
        controlButton.SetClickCallback(OnClickControlButton);
        controlButtonText.Text = Wording.Of(errorFormat.buttonMsgID);
        controlButtonImage.SetImageSprite(errorFormat.enableCaution ? 1 : 0);
        StartModal(Wording.Of(errorFormat.titleMsgID), dispLayer, errorFormat.useCloseButton);
    }

    public void OnClickControlButton()
    {
        controlButton.SetSelectable(false, false);
        reactionCallback?.Invoke(this);
    }

    public override void Close() => OnCloseCallback();

    protected override void OnCloseCallback()
    {
        closeCallback?.Invoke(this);
        ExitModal();
    }

    protected override void OnHide()
    {
        if (DeleteClose) UISound.Play(SeId.Choice);
        base.OnHide();
    }

    static void ShowLine(Label line, int text)
    {
        line.Owner.Active = text != 0;
        if (text != 0) line.Text = Wording.Of(text);
    }
}
