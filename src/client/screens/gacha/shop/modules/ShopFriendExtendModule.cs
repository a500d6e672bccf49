/*
 * Sells friend slots in units for crystals. SelectFlow takes one reading of prices and limits,
 * shows a notice if the limit is reached, and otherwise lets the player pick a number of units in
 * the dialog. It turns that number into a cost and slots and passes them to the base class's
 * Offer. A refusal leads back to the dialog; a purchase, a trip to the crystal page or a count
 * below 1 ends the sale.
 */
namespace Tessary.UI.Shop;

/// <summary>Sells room for more friends.</summary>
[AuthoredRecord]
public sealed class ShopFriendExtendModule : CrystalSaleModule
{
    /// <param name="DefineCost">Crystals for one unit of <paramref name="DefineAddSlotNum"/> slots.</param>
    /// <param name="BaseSlotNum">What the player's rank gives.</param>
    public readonly record struct ParamPackage(
        int DefineCost, int DefineAddSlotNum, int BaseSlotNum, int MaxExtendSlotNum, int ExtendedCount)
    {
        /// <summary>
        /// ExtendedCount is in slots, not units: a base of 30 with 10 added gives 40.
        /// </summary>
        public int Slots => BaseSlotNum + ExtendedCount;
    }

    public static ParamPackage MakeParamPackage()
    {
        var team = DataManager.Instance.UserTeamInfo;
        var rank = MasterUtil.GetTeamLvMst(team.Lv);
        // A missing unit becomes 0, for which the dialog offers a range of 0 instead of dividing
        // by it.
        var unit = MasterUtil.GetDefineNumber(DefineMstConst.DEFINE_FRIEND_CNT_ADD_UNIT) ?? 0;
        return new(PriceOf(MasterUtil.GetDefineMstValue(DefineMstConst.DEFINE_FRIEND_CNT_ADD_COST)), unit,
            rank.FRIEND_CNT, rank.FRIEND_EXT_CNT, team.FriendCntAdd);
    }

    protected override IEnumerator SelectFlow()
    {
        var paramPackage = MakeParamPackage();
        // Checked before a dialog is made, so at the limit the player sees just the notice.
        if (paramPackage.ExtendedCount >= paramPackage.MaxExtendSlotNum)
        {
            yield return FullExtendNoticeFlow(paramPackage.MaxExtendSlotNum);
            yield break;
        }
        var dialog = CreateDialog<UIShopFriendExtendDialog>();
        dialog.Init(paramPackage);
        while (!IsSettled)
        {
            // The dialog is entered anew in each round, because its answer ends the wait; this is
            // how a player who said no gets to choose again.
            var selectCount = Flows.Await<int>(dialog.EnterModal);
            yield return selectCount;
            if (selectCount.Value < 1) yield break;
            // With units of 5 slots at 50 crystals, a count of 3 costs 150 and adds 15 slots. The
            // request carries the count of 3, not the slots.
            var cost = selectCount.Value * paramPackage.DefineCost;
            var added = selectCount.Value * paramPackage.DefineAddSlotNum;
            yield return Offer(cost, Question(paramPackage.Slots, added, cost),
                new FriendCntAddRequest(selectCount.Value));
        }
    }

    static Operation FullExtendNoticeFlow(int most) =>
        MessageBox.Told(Wording.Of(ShopMsg.AllSlotsTitle), Wording.Of(ShopMsg.AllSlots, most));

    /// <summary>
    /// Shows slots and crystals before and after: 40 slots and 15 added read 40 and 55. Offer puts
    /// it before the player only when the crystals suffice, so the crystals afterwards are never
    /// shown below zero.
    /// </summary>
    static UICmnConfirmVariableDialog.DialogParam Question(int slots, int added, int cost) => new()
    {
        title = Wording.Of(ShopMsg.SlotQuestionTitle), desc = Wording.Of(ShopMsg.SlotQuestion, cost, added),
        rButton = Wording.Of(Wording.Ok),
        usingContentType = UICmnConfirmVariableDialog.ContentType.VariableIndicator
            | UICmnConfirmVariableDialog.ContentType.ResourceIndicator,
        variableLabel = Wording.Of(ShopMsg.Slots), variableBefore = Wording.Of(ShopMsg.SlotAmount, slots),
        variableAfter = Wording.Of(ShopMsg.SlotAmountAfter, slots + added),
        resourceLabel = Wording.Of(ShopMsg.SlotCrystals), resourceBefore = Wording.Of(ShopMsg.SlotAmount, TotalDia),
        resourceAfter = Wording.Of(ShopMsg.SlotAmount, TotalDia - cost),
    };
}

public sealed class UIShopFriendExtendDialog : CountDialog
{
    [Authored] Label descText, possessionText, extendCountText, priceText;

    ShopFriendExtendModule.ParamPackage paramPackage;

    protected override bool ArrowsSound => false;

    public void Init(ShopFriendExtendModule.ParamPackage param)
    {
        // ShowCount multiplies by these values, so they must be in place before a count is shown.
        paramPackage = param;
        descText.Text = Wording.Of(ShopMsg.SlotOffer, param.DefineCost, param.DefineAddSlotNum);
        possessionText.Text = Wording.Plain(param.Slots);
        var unit = param.DefineAddSlotNum;
        // The highest count is in whole units: with a limit of 50, 32 already added and units of
        // 5, the 18 left allow 3, and the last 3 slots stay out of reach.
        SetRange(unit > 0 ? (param.MaxExtendSlotNum - param.ExtendedCount) / unit : 0, unit);
    }

    protected override void ShowCount(int count)
    {
        extendCountText.Text = Wording.Plain(count * paramPackage.DefineAddSlotNum);
        priceText.Text = ShopMsg.CrystalPrice(count * paramPackage.DefineCost);
    }
}
