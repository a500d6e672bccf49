using Vantrel.Server.Players;
using Vantrel.Server.Shops;
using static Tessary.ActionkeyConst;
using static Tessary.ConnectkeyConst;

namespace Vantrel.Server.Handlers;

sealed class EventShopBuy() : ShopBuy(URL_EVENT_SHOP_BUY, ShopList.Event, P_EVENT_SHOP_ID, P_EVENT_SHOP_SCHEDULE_ID)
{
    protected override Purchase Find(Player player, int productId)
    {
        ref var record = ref player.EventShop[productId];
        return new Purchase(ref record.ShopScheduleId, ref record.BuyCnt, ref record.LastAccessYmd);
    }
}
