/*
 * Buys from the dungeon shop, adding the shop id as a body under the table's class name in
 * CreateOperation.
 */
using static Tessary.ActionkeyConst;

namespace Tessary.Connect;

public sealed class DungeonShopBuyRequest(int dungeonShopID)
    : UserRequest(AT_DUNGEON_SHOP_BUY, ATK_DUNGEON_SHOP_BUY, URL_DUNGEON_SHOP_BUY)
{
    protected override void CreateOperation() =>
        AddBody(T_OPE_DUNGEON_SHOP_BUY.ClassName(), T_OPE_DUNGEON_SHOP_BUY.GetJson(dungeonShopID));
}
