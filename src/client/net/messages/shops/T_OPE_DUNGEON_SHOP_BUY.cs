/*
 * Buys from the dungeon shop by sending its id in a one-column row. The row type is a plain int,
 * so the column's ref is the row itself.
 */
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

[Wire("rlv6xeH5")]
public sealed class T_OPE_DUNGEON_SHOP_BUY()
    : RecordTable<T_OPE_DUNGEON_SHOP_BUY, int>(
    Column(P_DUNGEON_SHOP_ID, (ref r) => ref r))
{
    public static JsonKeyValue GetJson(int dungeonShopID) => Row(dungeonShopID);
}

[ServerAction("DUNGEON_SHOP_BUY", "vD7eNtR1", "j8OqwEvOXIwrgvY7", "eIwCTmIzEp6G2J4N", Error = "0502")]
public sealed class DungeonShopBuyRequest(int dungeonShopID)
    : UserRequest(T_OPE_DUNGEON_SHOP_BUY.GetJson(dungeonShopID));
