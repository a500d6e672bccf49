/*
 * Asks how many times to exchange for one product, within a range capped by stock and by what the
 * player can pay. Init fills the labels and sets that range, ShowCount works out the totals for a
 * count, and OnStoreChanged closes the dialog once the end date has passed. The latter two read
 * dataCache, so Init has to come first.
 */
namespace Tessary.UI.Shop;

/// <summary>How often a product is to be exchanged.</summary>
public sealed class UIShopExchangeDialog : CountDialog
{
    /// <summary>At once, of what never runs out.</summary>
    const int MostOfUnlimited = 99;

    [Authored] Label itemNameText, possessionText, totalCountText, costText, costLabelText, rewardCountText;
    [Authored] Image catalystIcon;
    [Authored] UIShopSimpleItemIcon rewardIcon;

    UIShopExchangeData dataCache;

    /// <summary>
    /// The smaller of stock and affordable count: 5 in stock, a price of 30 and 100 held give
    /// min(5, 3) = 3. A free product is bound by stock alone, or by 99 when maxStock is 0, which
    /// means no limit.
    /// </summary>
    public static int MostExchanges(UIShopExchangeData product, int catalystPossession) => Math.Min(
        product.maxStock == 0 ? MostOfUnlimited : product.curStock,
        product.price > 0 ? catalystPossession / product.price : int.MaxValue);

    /// <param name="rewardPossession">How many of the goods the player has already.</param>
    public void Init(UIShopExchangeData data, UIShopExchangePage.ShopParam shopParam, int rewardPossession)
    {
        dataCache = data;
        var reward = data.rewardItemData;
        itemNameText.Text = reward.name;
        possessionText.Text = Wording.Plain(rewardPossession);
        rewardCountText.Text = Wording.Of(ShopMsg.Quantity, reward.possession);
        rewardIcon.Setup(reward);
        costLabelText.Text = shopParam.category switch
        {
            ExchangeShopCategory.ArenaPoint => Wording.Of(ShopMsg.ArenaPointCost),
            ExchangeShopCategory.FriendPoint => Wording.Of(ShopMsg.FriendPointCost),
            _ => Wording.Of(ShopMsg.ItemCost, shopParam.CatalystName),
        };
        UIPageManager.Instance.LoadIcon(shopParam.catalystData, catalystIcon.Expect());
        SetRange(MostExchanges(data, shopParam.catalystData.amount), reward.possession);
    }

    protected override void OnStoreChanged()
    {
        if (!dataCache.isNoLimitDate && UIConst.RemainingTime(dataCache.endDate).Ticks < 0) Close();
    }

    protected override void ShowCount(int count)
    {
        // One exchange gives reward.possession units, so 3 exchanges of 10 show 30.
        totalCountText.Text = Wording.Plain(count * dataCache.rewardItemData.possession);
        costText.Text = Wording.Plain(count * dataCache.price);
    }
}
