namespace Tessary.UI.Data;

/// <summary>Something that came with a mail.</summary>
public class MessageAttachmentItemData
{
    public CmnItemType itemType;
    public int itemId;
    public int quantity;
    public bool isReceived;
}
