/*
 * Sells arena shields for crystals. SelectFlow reads the offers and the player's dates once, fills
 * the dialog and then looks every frame at two locals that the dialog's callbacks set: the chosen
 * offer and the closing. A choice goes through the base class's Offer, and the flow ends when the
 * dialog is hidden or the sale is settled. The remaining times are worked out when the dialog
 * opens and don't count down while it stays open.
 */
using Tessary.Master;
using Tessary.UI.Unit;

namespace Tessary.UI.Shop;

/// <summary>Sells a while without attacks in the arena.</summary>
[AuthoredRecord]
public sealed class ShopArenaShieldModule : CrystalSaleModule
{
    /// <param name="repurchaseRemainSec">0 when it can be bought now.</param>
    public readonly record struct ItemParam(int id, string name, int price, int repurchaseSec, int repurchaseRemainSec);

    /// <summary>
    /// shieldRemainSec is 0 when no shield is running, and the dialog then shows the text for none.
    /// </summary>
    public readonly record struct ParamPackage(int shieldRemainSec, ItemParam[] itemParams);

    /// <param name="now">In universal time, as the shields' dates are.</param>
    public static ParamPackage MakeParamPackage(DateTime now)
    {
        var store = DataManager.Instance;
        var texts = MasterUtil.GetArenaShieldShopMstAccessor();
        // shield_time is itself the end of the shield, so nothing is added to it, whereas an
        // offer's wait runs for REPURCHASE_SEC from the last purchase.
        return new(Remaining(store.UserArenaInfo.shield_time, 0),
            [.. MasterUtil.GetArenaShieldShopMstList().Select(Read)]);

        ItemParam Read(ArenaShieldShopMst row) => new(
            row.ARENA_SHIELD_SHOP_ID, row.NAMEValue(texts) ?? "", PriceOf(row.COST_INFOValue(texts)),
            row.REPURCHASE_SEC,
            Remaining(store.UserArenaShieldInfoList.FindLast(info => info.ArenaShieldShopId == row.ARENA_SHIELD_SHOP_ID)
                .LastBuyDate, row.REPURCHASE_SEC));

        // Whole seconds until the date plus the given seconds, and 0 when that moment is past or
        // the date can't be read. Bought at 12:00:00 with 3600 seconds to wait, an offer has 30
        // left at 12:59:30. Fractions are cut off, so the last part of a second already counts as
        // 0 and opens the offer.
        int Remaining(string? since, int seconds) => UIConst.ConvertDateTime(since, out var date)
            ? (int)Math.Max((date.AddSeconds(seconds) - now).TotalSeconds, 0) : 0;
    }

    /// <summary>The dialog stays open beneath the questions.</summary>
    protected override IEnumerator SelectFlow()
    {
        ItemParam? choiceItemParam = null;
        var isCloseDialog = false;
        var dialog = CreateDialog<UIShopArenaShieldDialog>();
        dialog.Init(MakeParamPackage(CommonUtil.UnixTimeToDateTime(AppManager.Instance.TimeManager.GetNowTime())),
            () => isCloseDialog = true, offer => choiceItemParam = offer);
        dialog.EnterModal();
        while (!isCloseDialog && !IsSettled)
        {
            // The wait comes first in each round, so the dialog gets frames in which to report a
            // tap or its closing.
            yield return null;
            if (choiceItemParam is { } offer)
                yield return Offer(offer.price, Question(offer), new ArenaShieldShopBuy(offer.id));
            // Cleared only after the question is done: a refusal returns to the open dialog
            // without asking again, and a choice made in the meantime is dropped.
            choiceItemParam = null;
        }
    }

    /// <summary>
    /// Built before Offer compares the price with the crystals. With 50 crystals and a price of 80
    /// resourceAfter would be −30, but Offer then takes the way to the crystal page and this
    /// question isn't shown.
    /// </summary>
    static UICmnConfirmVariableDialog.DialogParam Question(ItemParam offer) => new()
    {
        title = Wording.Of(ShopMsg.ShieldQuestionTitle), rButton = Wording.Of(ShopMsg.BuyShield),
        desc = Wording.Of(ShopMsg.ShieldQuestion, offer.price, offer.name),
        usingContentType = UICmnConfirmVariableDialog.ContentType.ResourceIndicator,
        resourceLabel = Wording.Of(ShopMsg.ShieldCrystals), resourceBefore = Wording.Of(ShopMsg.ShieldAmount, TotalDia),
        resourceAfter = Wording.Of(ShopMsg.ShieldAmount, TotalDia - offer.price),
    };
}

public sealed class UIShopArenaShieldDialog : UICommonWindow
{
    [Authored] Label remainValueText;
    [Authored("offers beyond them aren't shown")] UIShopArenaShieldItem[] items = [];

    Action? endCallback;

    public void Init(ShopArenaShieldModule.ParamPackage param, Action endCallback,
        Action<ShopArenaShieldModule.ItemParam> choiceCallback)
    {
        this.endCallback = endCallback;
        this.BindTexts();
        remainValueText.Text = param.shieldRemainSec < 1
            ? Wording.Of(ShopMsg.NoShield) : UIShopArenaShieldItem.GetRepurchaseValueMsg(param.shieldRemainSec);
        // Slot i shows offer i, and slots without an offer are hidden: with three slots and two
        // offers the third disappears.
        foreach (var (i, item) in items.Index())
        {
            item.Owner.Active = i < param.itemParams.Length;
            if (i < param.itemParams.Length) item.Setup(param.itemParams[i], choiceCallback);
        }
    }

    public void EnterModal() => StartModal(null, LayerTypes.High, true);

    protected override void OnHide()
    {
        // SelectFlow learns only from this call that the player closed the dialog; without it the
        // loop would go on and the module would stay busy.
        endCallback?.Invoke();
        base.OnHide();
    }
}

public sealed class UIShopArenaShieldItem : Component
{
    [Authored] Label nameText, priceText, repurchaseValueText, repurchaseRemainValueText;
    [Authored] SceneObject repurchaseRoot, maskObj;
    [Authored] UIProxyButton button;

    public void Setup(ShopArenaShieldModule.ItemParam param, Action<ShopArenaShieldModule.ItemParam> callback)
    {
        nameText.Text = param.name;
        priceText.Text = ShopMsg.CrystalPrice(param.price);
        repurchaseValueText.Text = GetRepurchaseValueMsg(param.repurchaseSec);
        repurchaseRemainValueText.Text = GetRepurchaseRemainValueMsg(param.repurchaseRemainSec);
        // The tap hands back the very offer on display, so the question and the request use the
        // price and id the player saw.
        button.SetClickCallback(() => callback(param));
        // Must agree with the texts above: at 0 seconds left the waiting text reads one minute,
        // because Duration counts at least 60 seconds, and only the unlocked state hides it.
        SetInputLock(param.repurchaseRemainSec != 0);
    }

    /// <summary>
    /// A locked item shows its mask and the time still to wait in place of the usual period, and
    /// can't be pressed.
    /// </summary>
    public void SetInputLock(bool isLock)
    {
        maskObj.Active = isLock;
        repurchaseRemainValueText.Owner.Active = isLock;
        repurchaseRoot.Active = !isLock;
        button.SetSelectable0(!isLock);
    }

    /// <summary>
    /// Shows the two largest units at most and drops the rest: 90000 seconds give 1 day and 1 hour,
    /// 86400 just 1 day, 3700 just 1 hour, and 30 are raised to 1 minute. The dialog uses it for
    /// the running shield, too.
    /// </summary>
    public static string GetRepurchaseValueMsg(int seconds) => Duration(ShopMsg.Period, seconds);

    static string GetRepurchaseRemainValueMsg(int seconds) => Duration(ShopMsg.WaitPeriod, seconds);

    /// <param name="first">The first of four texts: days and hours, days, hours, minutes.</param>
    static string Duration(int first, int seconds) => TimeSpan.FromSeconds(Math.Max(seconds, 60)) switch
    {
        { Days: > 0, Hours: > 0 } span => Wording.Of(first, span.Days, span.Hours),
        { Days: > 0 } span => Wording.Of(first + 1, span.Days),
        { Hours: > 0 } span => Wording.Of(first + 2, span.Hours),
        var span => Wording.Of(first + 3, span.Minutes),
    };
}
