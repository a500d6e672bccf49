/*
 * Opens a modal window that shows what the player has received, with a name, a picture and, for
 * items, an explanation. The entry methods first call SetUp, which puts the window back to its
 * short, plain state, then fill in their part and end with StartModal. Pictures from UIPageManager
 * arrive through callbacks, so the window may open before they are there or be gone when they
 * come. Once the popup has its full size, the burst effects start; the caller's callback waits in
 * okCallback until OnHide.
 */
namespace Tessary.UI.Common;

/// <summary>Tells what the player has got: an item, money or an ark.</summary>
public class UICmnGet : UICommonWindow
{
    const int InsertBreakLineLength = 25;
    /// <summary>
    /// Handed to the icon in place of a count for arks, whatever count the caller gave.
    /// </summary>
    const int NoCount = -1;
    const float EffectDelayTime = 0.1f;
    const float ShortHeight = 520, ExplainedHeight = 640;
    const string Effect2AnimName = "cmn_burst_1_st";
    const UiMsg ExplainMessage = (UiMsg)30200401;

    [Authored] UIRect frame;
    [Authored] Label Explain;
    [Authored("shown for items")] SceneObject itemUiRoot;
    [Authored] Label itemNameLabel;
    [Authored("behind the explanation")] UIRect itemExplainBg;
    [Authored] Label itemExplainLabel;
    [Authored] UIItemIcon itemIcon;
    [Authored("shown for arks")] SceneObject arkUiRoot;
    [Authored] Image arkIcon;
    [Authored] Label arkName;
    [Authored] UIProxyButton OkButton;
    [Authored("bursts when the window stands")] SceneObject itemEffect1;
    [Authored("bursts when the window stands")] SkeletalAnimationController itemEffect2;

    Action? okCallback;

    /// <param name="isShort">With the short explanation.</param>
    /// <param name="isNotHolder">The icon counts these alone, not what the player has by now.</param>
    /// <param name="okCallback">When the window has closed.</param>
    /// <param name="showIconItemName">The icon has the name, too.</param>
    public void EnterModalGetItem(CmnItemType type, int targetId, int count, bool isShort, bool isNotHolder,
        string titleMsg,
        Action? okCallback, bool showIconItemName)
    {
        // Must come first: it switches both parts off and sets the short height, which the lines
        // below only change where needed.
        SetUp(okCallback, itemUiRoot);
        itemNameLabel.Text = IsItem(type) || HasPicture(type)
            ? ItemUtil.GetTypicalName(type, targetId, isShort: false) ?? ""
            : "";
        // Stays empty for types outside the item range, and for items without data or text; the
        // explanation is then hidden and the frame keeps its height of 520 instead of 640.
        var explain = IsItem(type) ? ShowItem(type, targetId, count, isShort, isNotHolder) : "";
        if (HasPicture(type)) ShowPicture(type, targetId, type == CmnItemType.CmnItemTypeArk ? NoCount : count);
        if (!showIconItemName) itemIcon.SetItemNameText(null, false);
        itemExplainBg.Owner.Active = itemExplainLabel.Owner.Active = explain.Length > 0;
        if (explain.Length > 0) frame.SetSize(1, ExplainedHeight);
        itemExplainLabel.Text = CommonUtil.GetInsertBreakMsgByLength(explain, InsertBreakLineLength);
        StartModal(titleMsg, LayerTypes.High, true);
    }

    public void EnterModalGetItem(CmnItemParam param, string titleMsg, Action? okCallback, bool showIconItemName)
    {
        // Unpacks the parameter into type, id and amount, so both overloads share one way of
        // filling the window.
        var item = ItemUtil.getItemParam(param.ItemInfo);
        EnterModalGetItem(item.type, ItemUtil.GetTypicalId(item), item.amount, param.IsShort, param.IsNotHolder,
            titleMsg, okCallback, showIconItemName);
    }

    /// <param name="showArkName">Has no effect.</param>
    public void EnterModalGetArk(int arkId, string titleMsg, Action? okCallback, bool showArkName)
    {
        SetUp(okCallback, arkUiRoot);
        arkName.Text = ItemUtil.GetTypicalName(CmnItemType.CmnItemTypeArk, arkId, isShort: true) ?? "";
        // Hidden until the sprite has come; if none comes, the window shows the name alone.
        arkIcon.Owner.Active = false;
        UIPageManager.Instance.LoadIcon(CmnItemType.CmnItemTypeArk, arkId, (_, sprite, material, pivot) =>
        {
            // The load can end after the window was destroyed, and its parts must not be touched
            // then.
            if (this == null || sprite == null) return;
            arkIcon.Sprite = sprite;
            arkIcon.Material = material;
            // Needs the new sprite in place, since the size is taken from it.
            arkIcon.SetNativeSize();
            arkIcon.Owner.Rect.Pivot = pivot;
            arkIcon.Owner.Active = true;
        });
        StartModal(titleMsg, LayerTypes.High, true);
    }

    public void SetExplainText(string text) => Explain.Text = text;

    /// <summary>
    /// UIPopupAnimation calls this when the swelling ends, and the burst follows 0.1 seconds later.
    /// The effect objects are switched on before Play, because SetUp had switched them off.
    /// </summary>
    protected override void OnPopupFinish() => Tweens.After(EffectDelayTime, () =>
    {
        itemEffect1.Active = itemEffect2.Owner.Active = true;
        itemEffect2.Play(0, Effect2AnimName, false);
    }).OwnedBy(this);

    protected override void OnHide()
    {
        // Comes before the base call, which ends the opening and may destroy the window.
        Callbacks.CallOnce(ref okCallback);
        base.OnHide();
    }

    /// <summary>
    /// Compares by enum order, so a type placed between these two values counts as an item, too.
    /// </summary>
    static bool IsItem(CmnItemType type) =>
        type is >= CmnItemType.CmnItemTypeItemEquip and <= CmnItemType.CmnItemTypeItemUnitSoul;

    static bool HasPicture(CmnItemType type) =>
        type is CmnItemType.CmnItemTypeArk or CmnItemType.CmnItemTypeDia or CmnItemType.CmnItemTypeZel
            or CmnItemType.CmnItemTypeSoul;

    void SetUp(Action? okCallback, SceneObject shownPart)
    {
        this.okCallback = okCallback;
        OkButton.SetClickCallback(Close);
        // Fills the template's fixed texts before the explanation is set below, so that a text
        // bound to the same label can't overwrite it.
        if (Get<UIMsgTextBinder>() is { } binder) binder.Reset();
        itemUiRoot.Active = arkUiRoot.Active = itemEffect1.Active = itemEffect2.Owner.Active = false;
        shownPart.Active = true;
        frame.SetSize(1, ShortHeight);
        SetExplainText(Wording.Of(ExplainMessage));
    }

    string ShowItem(CmnItemType type, int id, int count, bool isShort, bool isNotHolder)
    {
        if (ItemDataHolder.GetData(id, type) is not { } data) return "";
        var item = UIItemData.CreateCopyData(data);
        // Changes the count on the item made for this icon and not on the data from
        // ItemDataHolder.
        if (isNotHolder) item.possession = count;
        itemIcon.Setup(new UIItemIcon.Parameter { itemData = item, isNotSelectable = true });
        return isShort ? data.shortExplain : data.longExplain;
    }

    void ShowPicture(CmnItemType type, int id, int count) =>
        UIPageManager.Instance.LoadIcon(type, id, (_, sprite, material, pivot) =>
        {
            if (this != null) itemIcon.SetupSimpleIcon(sprite, material, new(pivot, 0), null, count);
        });
}
