using static Tessary.ActionkeyConst;

namespace Tessary.Connect;

public sealed class CycleShopUpdate() : UserRequest(AT_CYCLE_SHOP_UPDATE, ATK_CYCLE_SHOP_UPDATE, URL_CYCLE_SHOP_UPDATE);
