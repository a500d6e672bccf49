using Tessary.UI.Mission;

namespace Tessary.UI;

/// <summary>One mail. A letter is read by opening it, a present is taken; then either can be deleted.</summary>
public sealed class UIMessageDetailDialog : UICommonWindow
{
    public delegate void ClosedCallback(UIMessageDetailDialog dialog);

    const float PresentHeight = 980, LetterHeight = 800, JumpScale = 1.08f, JumpTime = 0.4f;
    const int ReceiveLook = 0, RemoveLook = 1;

    [Authored("with a canvas group")] UIRect windowTransform;
    [Authored] Label instructionText, recvDateText, warningText, messageText, mainButtonText;
    [Authored] UIRect messageAreaTransform, itemAreaTransform;
    [Authored] UIMessageDetailAttachItemList attachItemList;
    [Authored] UIProxyButton mainButton;
    [Authored("for taking, and for deleting")] ChangeSpriteImage mainButtonImage;
    [Authored("closes as soon as the present is taken")] bool closeExit;

    CanvasGroup canvasGroup;
    ClosedCallback? closedCallback;
    Action<string>? removeCallback;
    bool isReceived, isDeleteClose;

    public UIMessageData MessageData { get; private set; }

    public bool IsAlreadyRead => MessageData.IsRead;

    public bool HasAttachedItems => MessageData.AttachItems is not null;

    public bool HasReceivedAttachedItems => MessageData.IsReceived;

    bool IsDone => HasAttachedItems ? HasReceivedAttachedItems : IsAlreadyRead;

    /// <summary>For something of what came with it.</summary>
    bool HasRoom => MessageData.AttachItems!.Any(static item =>
        !CommonUtil.CheckPossesionOverflow(item.itemType, item.itemId, 1, -1));

    public static UIMessageDetailDialog CreateInstance(SceneObject template) =>
        template.Copy().Get<UIMessageDetailDialog>()!;

    /// <param name="removeCallback">Deletes the mail of that id, and calls <see cref="OnRemoveFinish"/>.</param>
    public void EnterModal(LayerTypes dispLayer, UIMessageData messageData, ClosedCallback? closedCallback,
        Action<string>? removeCallback)
    {
        if (initialized) return;
        MessageData = messageData;
        this.closedCallback = closedCallback;
        this.removeCallback = removeCallback;
        canvasGroup = windowTransform.Owner.GetOrAdd<CanvasGroup>();
        this.BindTexts();
        mainButton.SetClickCallback(OnClickMainButton);
        windowTransform.SetSize(1, HasAttachedItems ? PresentHeight : LetterHeight);
        StartModal(messageData.MailInfo.Title, dispLayer, true);
        Setup();
        if (!HasAttachedItems && !IsAlreadyRead) ReceiveRequest();
    }

    public void OnRemoveFinish()
    {
        noCloseDialog = false;
        OnCloseCallback();
    }

    public override void Close() => OnCloseCallback();

    public void Setup()
    {
        isReceived = IsDone || (IsAlreadyRead && !HasRoom);
        recvDateText.Text = Wording.Of(MessageMsg.DetailSent, UIConst.ConvertDateTimeFormat(MessageData.SrvSendDate));
        instructionText.Text = messageText.Text = MessageData.MailInfo.Message;
        instructionText.Owner.Active = itemAreaTransform.Owner.Active = warningText.Owner.Active = HasAttachedItems;
        messageAreaTransform.Owner.Active = !HasAttachedItems;
        mainButton.Owner.Active = HasAttachedItems || isReceived;
        mainButtonImage.SetImageSprite(isReceived ? RemoveLook : ReceiveLook);
        mainButtonText.Text = Wording.Of(isReceived ? MessageMsg.Delete : MessageMsg.Receive);
        if (HasAttachedItems) attachItemList.Setup(MessageData);
    }

    public void OnClickMainButton()
    {
        if (!isReceived)
        {
            ReceiveRequest();
            UISound.Play(SeId.Receipt);
            return;
        }
        UISound.Play(SeId.Decision);
        if (IsDone) Remove();
        else MessageBox.Confirm(MessageMsg.DeleteTitle, MessageMsg.DeleteQuestion, Remove);
    }

    public void ReceiveRequest()
    {
        if (ConnectManager.IsAwaited || IsDone) return;
        SetBusy(true);
        ServerCall.Send(this,
            new MailReceiveRequest(MailReceiveRequest.UserMailOpeWayReceiveSingle, MessageData.MailId),
            OnReceived, () => SetBusy(false));
    }

    public void RefreshMessageData()
    {
        Setup();
    }

    protected override void OnOpening(float deltaTime) => attachItemList.ScrollRect.VerticalPosition = 1;

    protected override void OnCloseCallback()
    {
        if (noCloseDialog) return;
        canvasGroup.Interactable = false;
        var closed = closedCallback;
        closedCallback = null;
        closed?.Invoke(this);
        ExitModal();
    }

    protected override void OnHide()
    {
        if (isDeleteClose) UISound.Play(SeId.Choice);
        base.OnHide();
    }

    void Remove()
    {
        if (this == null || noCloseDialog || removeCallback is null) return;
        isDeleteClose = true;
        SetBusy(true);
        removeCallback(MessageData.MailId);
    }

    void OnReceived()
    {
        SetBusy(false);
        RefreshMessageData();
        itemAreaTransform.LocalScale = new Vector3(JumpScale);
        itemAreaTransform.ScaleTo(1, JumpTime).With(Ease.OutQuart).OwnedBy(this);
        if (!IsDone && MessageData.AttachItems is [var left, ..])
            UIMissionUtil.OpenItemOverflowDialog(left.itemType, left.itemId);
        else if (closeExit) OnCloseCallback();
    }

    /// <summary>While the server is asked neither fingers nor the back key do anything.</summary>
    void SetBusy(bool isBusy)
    {
        noCloseDialog = isBusy;
        canvasGroup.Interactable = !isBusy;
    }
}

/// <summary>What a present holds.</summary>
public sealed class UIMessageDetailAttachItemList : UIItemGrid
{
    public void Setup(UIMessageData mail)
    {
        Init();
        var items = mail.AttachItems ?? [];
        foreach (var item in items) item.isReceived = mail.IsReceived;
        CreateItems([.. items]);
        LayoutItems();
    }

    protected override void SetupRenderer(UIItemRenderer renderer, int itemIndex, object? data)
    {
        base.SetupRenderer(renderer, itemIndex, data);
        ((UIMessageDetailAttachItem)renderer).Setup(itemIndex, (MessageAttachmentItemData)data!);
    }
}
