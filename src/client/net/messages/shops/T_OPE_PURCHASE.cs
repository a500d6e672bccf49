using static Tessary.ActionkeyConst;
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

public sealed class T_OPE_PURCHASE() : RecordTable<T_OPE_PURCHASE, int>(ConnectkeyConst.T_OPE_PURCHASE,
    Column(P_PURCHASE_AGE_LIMIT_ID, (ref r) => ref r))
{
    public static JsonKeyValue GetJsonPurchaseSetting(int purchaseAgeLimitId) => Row(purchaseAgeLimitId);
}

/// <summary>Sets the age bracket that limits what the player may spend in a month.</summary>
public sealed class PurchaseSettingRequest(int purchaseAgeLimitId)
    : UserRequest(AT_PURCHASE_SETTING, ATK_PURCHASE_SETTING, URL_PURCHASE_SETTING,
        T_OPE_PURCHASE.GetJsonPurchaseSetting(purchaseAgeLimitId));
