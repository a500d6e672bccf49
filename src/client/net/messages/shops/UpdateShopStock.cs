using static Tessary.ActionkeyConst;

namespace Tessary.Connect;

public sealed class UpdateShopStock() : UserRequest(AT_UPDATE_SHOP_STOCK, ATK_UPDATE_SHOP_STOCK, URL_UPDATE_SHOP_STOCK);
