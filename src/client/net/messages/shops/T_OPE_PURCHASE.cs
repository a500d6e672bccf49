using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

[Wire("3nKm0f3q")]
public sealed class T_OPE_PURCHASE() : RecordTable<T_OPE_PURCHASE, int>(
    Column(P_PURCHASE_AGE_LIMIT_ID, (ref r) => ref r))
{
    public static JsonKeyValue GetJsonPurchaseSetting(int purchaseAgeLimitId) => Row(purchaseAgeLimitId);
}

/// <summary>Sets the age bracket that limits what the player may spend in a month.</summary>
[ServerAction("PURCHASE_SETTING", "bLz50sKj", "g4O6mwu9CpwFYWAI", "hUVOUIZsY9z9Nhpb", Error = "0801")]
public sealed class PurchaseSettingRequest(int purchaseAgeLimitId)
    : UserRequest(T_OPE_PURCHASE.GetJsonPurchaseSetting(purchaseAgeLimitId));
