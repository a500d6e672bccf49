using static Tessary.ActionkeyConst;
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

public sealed class T_OPE_DUNGEON_SHOP_BUY()
    : RecordTable<T_OPE_DUNGEON_SHOP_BUY, int>(ConnectkeyConst.T_OPE_DUNGEON_SHOP_BUY,
    Column(P_DUNGEON_SHOP_ID, (ref r) => ref r))
{
    public static JsonKeyValue GetJson(int dungeonShopID) => Row(dungeonShopID);
}

public sealed class DungeonShopBuyRequest(int dungeonShopID)
    : UserRequest(AT_DUNGEON_SHOP_BUY, ATK_DUNGEON_SHOP_BUY, URL_DUNGEON_SHOP_BUY,
        T_OPE_DUNGEON_SHOP_BUY.GetJson(dungeonShopID));
