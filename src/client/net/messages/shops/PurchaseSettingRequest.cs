using static Tessary.ActionkeyConst;

namespace Tessary.Connect;

/// <summary>Sets the age bracket that limits what the player may spend in a month.</summary>
public sealed class PurchaseSettingRequest(int purchaseAgeLimitId)
    : UserRequest(AT_PURCHASE_SETTING, ATK_PURCHASE_SETTING, URL_PURCHASE_SETTING)
{
    protected override void CreateOperation() =>
        AddBody(T_OPE_PURCHASE.ClassName(), T_OPE_PURCHASE.GetJsonPurchaseSetting(purchaseAgeLimitId));
}
