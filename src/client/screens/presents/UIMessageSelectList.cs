using Tessary.UI.Unit;

namespace Tessary.UI;

/// <summary>The rows of the present box.</summary>
public sealed class UIMessageSelectList : UIItemGrid
{
    [Authored("how many mails there are")] Label amountValueText;

    UIMessageItem.ClickedCallback itemClickCallback;

    public void Setup(UIMessageItem.ClickedCallback callback)
    {
        Init();
        itemClickCallback = callback;
        CreateItems([]);
        FollowStore();
    }

    /// <summary>The player has other mails, or has read one.</summary>
    public void FollowStore()
    {
        ReplaceItems([.. MessageDataHolder.All.OrderByDescending(static mail => mail.IsNew)
            .ThenByDescending(static mail => mail.SrvSendDate).ThenByDescending(static mail => mail.MailInfo.MailId)
            .Select(static mail => new UIMessageItem.Parameter(mail))]);
        DataManager.Instance.OpeCycleHomeUpdate.SetNoReadMailCnt(
            MessageDataHolder.All.Count(static mail => mail.IsNew));
        amountValueText.Text = Wording.Plain(NumDatas);
    }

    /// <summary>Those that were read.</summary>
    public int GetReceivedMessagesCount() =>
        Datas.Count(static row => ((UIMessageItem.Parameter)row!).MsgData.IsRead);

    protected override void SetupRenderer(UIItemRenderer renderer, int itemIndex, object? data)
    {
        base.SetupRenderer(renderer, itemIndex, data);
        ((UIMessageItem)renderer).Setup((UIMessageItem.Parameter)data!, itemClickCallback);
    }
}

/// <summary>A letter or a present in the box.</summary>
public sealed class UIMessageItem : UIItemRenderer
{
    public delegate void ClickedCallback(UIMessageItem item);

    public sealed record Parameter(UIMessageData MsgData);

    enum MsgIcon { Mail = 0, MailRecive = 1, MultiItem = 2 }

    const int ItemIconType = 3;
    const float MultiItemScale = 0.8f;

    static readonly Vector2 MaxIconSize = new(72);

    [Authored("pale once the present is taken")] ChangeSpriteImage bgPaneImage;
    [Authored] UIProxyButton bgPaneButton;
    [Authored] UIRect mailTransform, itemTransform, newAnimNode;
    [Authored("a sprite for each MsgIcon")] ChangeSpriteImage mailImage;
    [Authored] Image receivedImage, itemIconImage;
    [Authored] Label amountValueText, titleText, recvDateText;
    [Authored] UIUnitSoulSimpleIcon unitSoulIcon;

    public Parameter Param { get; private set; }

    public UIMessageData MessageData => Param.MsgData;

    public void Setup(Parameter param, ClickedCallback clickedCallback)
    {
        Param = param;
        bgPaneButton.SetClickCallback(() => clickedCallback(this));
        ApplyData();
    }

    public void ApplyData()
    {
        var mail = MessageData;
        titleText.Text = mail.MailInfo.Title;
        recvDateText.Text = Wording.Of(MessageMsg.Sent, UIConst.ConvertDateTimeFormat(mail.SrvSendDate));
        NewMark.Show(newAnimNode, mail.IsNew);
        bgPaneImage.SetImageSprite(mail.IsReceived ? 1 : 0);
        var items = mail.MailInfo.IconType == ItemIconType ? mail.AttachItems ?? [] : [];
        receivedImage.Owner.Active = items.Length > 0 && mail.IsReceived;
        itemTransform.Owner.Active = amountValueText.Owner.Active = items.Length == 1;
        mailTransform.Owner.Active = items.Length != 1;
        if (items is [var item]) ShowItem(item);
        else if (items.Length > 1) ShowLetter(MsgIcon.MultiItem, MultiItemScale);
        else ShowLetter(mail.IsRead ? MsgIcon.MailRecive : MsgIcon.Mail, 1);
    }

    public void LoadItemIcon(CmnItemType type, int itemId) =>
        UIPageManager.Instance.LoadIcon(type, itemId, itemIconImage.Expect((_, sprite, material, _) =>
        {
            itemIconImage.Sprite = sprite;
            itemIconImage.Material = material;
            itemIconImage.Enabled = UIItemIcon.AdjustIconImageSize(itemIconImage, MaxIconSize);
        }));

    void ShowLetter(MsgIcon icon, float scale)
    {
        mailImage.SetImageSprite((int)icon);
        mailImage.Transform.LocalScale = new Vector3(scale);
    }

    void ShowItem(MessageAttachmentItemData item)
    {
        var isSoul = item.itemType == CmnItemType.CmnItemTypeItemUnitSoul;
        amountValueText.Text = Wording.Of(MessageMsg.Amount, item.quantity);
        unitSoulIcon.Owner.Active = isSoul;
        itemIconImage.Owner.Active = !isSoul;
        itemIconImage.Enabled = false;
        if (isSoul) unitSoulIcon.Setup(item.itemId);
        else LoadItemIcon(item.itemType, item.itemId);
    }
}
