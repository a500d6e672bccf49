using Vantrel.Server.Players;
using Vantrel.Server.Shops;
using static Tessary.ActionkeyConst;
using static Tessary.ConnectkeyConst;

namespace Vantrel.Server.Handlers;

sealed class ZelShopBuy() : ShopBuy(URL_ZEL_SHOP_BUY, ShopList.Zel, P_ZEL_SHOP_ID, P_ZEL_SHOP_SCHEDULE_ID)
{
    protected override Purchase Find(Player player, int productId)
    {
        ref var record = ref player.ZelShop[productId];
        return new Purchase(ref record.ShopScheduleId, ref record.BuyCnt, ref record.LastAccessYmd);
    }
}
