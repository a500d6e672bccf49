using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

public sealed class T_OPE_PURCHASE() : RecordTable<T_OPE_PURCHASE, int>(ConnectkeyConst.T_OPE_PURCHASE,
    Column(P_PURCHASE_AGE_LIMIT_ID, (ref r) => ref r))
{
    public static JsonKeyValue GetJsonPurchaseSetting(int purchaseAgeLimitId) => Row(purchaseAgeLimitId);
}
