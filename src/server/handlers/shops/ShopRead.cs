using Tessary.Util;
using Vantrel.Server.Shops;
using static Tessary.ActionkeyConst;
using static Tessary.ConnectkeyConst;

namespace Vantrel.Server.Handlers;

/// <summary>Notes which products the player has seen.</summary>
sealed class ShopRead() : RequestHandler(URL_UPDATE_SHOP_READ)
{
    public override void Answer(Exchange exchange)
    {
        Mark(exchange, ShopList.Campaign, P_CAMPAIGN_SHOP_INFO);
        Mark(exchange, ShopList.CampaignSp, P_CAMPAIGN_SP_SHOP_INFO);
        Mark(exchange, ShopList.RedCrystal, P_RED_CRYSTAL_SHOP_INFO);
        Mark(exchange, ShopList.Event, P_EVENT_SHOP_INFO);
        Mark(exchange, ShopList.FriendPoint, P_FRIEND_POINT_SHOP_INFO);
        Mark(exchange, ShopList.Zel, P_ZEL_SHOP_INFO);
        Mark(exchange, ShopList.ArenaPoint, P_ARENA_POINT_SHOP_INFO);
    }

    static void Mark(Exchange exchange, Shop shop, string column)
    {
        var seen = exchange.Player.SeenShops.All;
        foreach (var id in Numbers.List(exchange.Text(column), ','))
        {
            var product = shop.Find(exchange, id);
            foreach (var schedule in shop.SchedulesOf(exchange, product))
            {
                var index = seen.FindIndex(
                    shown => shown.ShopScheduleId == schedule.ShopScheduleId && shown.ShopType == shop.Type);
                var marks = index < 0
                    ? new UserShopSwitchInfo { ShopScheduleId = schedule.ShopScheduleId, ShopType = shop.Type }
                    : seen[index];
                marks.SwitchInfo = CommonUtil.WriteDecrypter(marks.SwitchInfo, product.SwitchIndex);
                if (index < 0) seen.Add(marks);
                else seen[index] = marks;
            }
        }
    }
}
