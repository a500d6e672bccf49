/*
 * Lists the tickets a player holds for one gacha, either to read or to pick the one that pays for
 * a draw. The dialog filters the gacha's details into row parameters, the grid makes a row of
 * each, and a row's click travels back through the callback that the Setup methods hand down. The
 * chosen row stays in the dialog until OnHide passes it to the caller's CloseCallback. A null
 * click callback is what makes the list read-only, from the dialog down to the row.
 */
namespace Tessary.UI.Gacha;

/// <summary>The player's tickets for a draw: to look at, or to choose one.</summary>
public sealed class UIGachaTicketSelectDialog : UICommonWindow
{
    public enum Mode { Possession = 0, OneGachaSelect = 1, TenGachaSelect = 2 }

    /// <param name="item">None when no ticket was chosen.</param>
    public delegate void CloseCallback(UIGachaTicketSelectDialog dialog, UIGachaTicketSelectItem? item);

    [Authored] UIGachaTicketSelectList itemList;
    [Authored] Label InstructionText1, InstructionText2;

    CloseCallback? closeCallback;
    UIGachaTicketSelectItem? chosen;

    public static UIGachaTicketSelectDialog CreateInstance(SceneObject template) =>
        template.Copy().Get<UIGachaTicketSelectDialog>()!;

    /// <param name="closeCallback">Once, however it closes.</param>
    public void EnterModal(LayerTypes dispLayer, CloseCallback closeCallback)
    {
        this.closeCallback = closeCallback;
        StartModal(null, dispLayer, true);
    }

    public void Setup(Mode mode, UIGachaData gachaData)
    {
        // A gacha of another type leaves the dialog without new texts or rows.
        if (gachaData.gachaType != GachaType.GachaTypeTicket) return;
        var isChoice = mode != Mode.Possession;
        title!.Text = Wording.Of(isChoice ? GachaMsg.ChooseTicket : GachaMsg.TicketsHeld);
        InstructionText1.Text = Wording.Of(isChoice ? GachaMsg.ChooseTicketNote : GachaMsg.TicketsHeldNote);
        InstructionText2.Text = isChoice ? Wording.Of(GachaMsg.TicketIsUsed) : "";
        itemList.Setup(Tickets(mode, gachaData), isChoice ? OnClickItemDecide : null);
    }

    protected override void OnHide()
    {
        // Only a row's click sets chosen, so closing in another way reports null.
        closeCallback?.Invoke(this, chosen);
        base.OnHide();
    }

    /// <summary>
    /// Gives one row per detail, not per ticket item, so two details that cost the same ticket give
    /// two rows. Possession skips the test on the draw count; OneGachaSelect keeps details with
    /// ExecCount 1. A ticket of which the player holds 0 is dropped in each mode.
    /// </summary>
    static IEnumerable<UIGachaTicketSelectItem.Parameter> Tickets(Mode mode, UIGachaData gacha) =>
        from detail in gacha.detailList ?? []
        let wanted = mode == Mode.OneGachaSelect ? 1 : UIGachaDecideButton.TenDraws
        where mode == Mode.Possession || detail.ExecCount == wanted
        let type = (CmnItemType)detail.BaseCostType
        let held = ItemDataHolder.CountOf(type, detail.BaseCostId)
        where held > 0
        select new UIGachaTicketSelectItem.Parameter(detail.DetailId, type, detail.BaseCostId, held, detail.ExecCount);

    void OnClickItemDecide(UIGachaTicketSelectItem item)
    {
        // Must be set before ExitModal, because OnHide reads it when the window closes.
        chosen = item;
        ExitModal();
    }
}

public sealed class UIGachaTicketSelectList : UIItemGrid
{
    /// <param name="itemClickCallback">None for a list that is only to be read.</param>
    public void Setup(
        IEnumerable<UIGachaTicketSelectItem.Parameter> itemParams, Action<UIGachaTicketSelectItem>? itemClickCallback)
    {
        Init();
        // Tickets is a lazy query; spreading it into an array here runs it once, so the held
        // counts are those of this moment.
        CreateItems([.. itemParams], (row, _, ticket) =>
        {
            row.Activate(true);
            ((UIGachaTicketSelectItem)row).Setup((UIGachaTicketSelectItem.Parameter)ticket!, itemClickCallback);
        });
        LayoutItems();
    }
}

public sealed class UIGachaTicketSelectItem : UIItemRenderer
{
    /// <summary>
    /// The quantity stands at x 70 beside a visible button and moves to x 190 when the button is
    /// hidden.
    /// </summary>
    static readonly Vector2 quantityBesideButton = new(70, -30), quantityAlone = new(190, -30);

    /// <param name="ticketQuantity">How many the player holds.</param>
    public sealed record Parameter(
        int gachaDetailId, CmnItemType ticketItemType, int ticketItemId, int ticketQuantity, int gachaExecCount);

    [Authored] Image TicketIconImage;
    [Authored("one draw, and ten")] ChangeSpriteImage OneTenImage;
    [Authored] UIProxyButton DecideButton;
    [Authored] Label TitleText, QuantityValueText;
    [Authored] UIRect QuantityNode;

    /// <summary>
    /// Valid only after Setup, which stores the parameter in UserData.
    /// </summary>
    public Parameter GetParameter() => (Parameter)UserData!;

    /// <param name="clickCallback">None for a row that is only to be read.</param>
    public void Setup(Parameter ticket, Action<UIGachaTicketSelectItem>? clickCallback)
    {
        UserData = ticket;
        this.BindTexts();
        DecideButton.SetClickCallback(() => clickCallback?.Invoke(this));
        // Must come before the quantity is placed, since that step reads this flag back to choose
        // the position.
        DecideButton.Owner.Active = clickCallback is not null;
        UIPageManager.Instance.LoadIcon(ticket.ticketItemType, ticket.ticketItemId, TicketIconImage.Expect());
        TitleText.Text = ItemUtil.GetTypicalName(ticket.ticketItemType, ticket.ticketItemId, false) ?? "";
        QuantityValueText.Text = Wording.Plain(ticket.ticketQuantity);
        QuantityNode.AnchoredPosition = DecideButton.Owner.Active ? quantityBesideButton : quantityAlone;
        OneTenImage.SetImageSprite(ticket.gachaExecCount switch { 1 => 0, UIGachaDecideButton.TenDraws => 1, _ => -1 });
    }
}
