/*
 * Keeps the shop cycle data in DataManager and passes the server time it carries on to
 * SetLastServerTime.
 */
using Tessary.Data;

namespace Tessary.Connect;

public sealed class OpeCycleShopUpdateResponse : RecordResponse<T_OPE_CYCLE_SHOP_UPDATE, OpeCycleShopUpdate>
{
    protected override bool NeedsRow => false;

    public override void Receive()
    {
        DataManager.Instance.OpeCycleShopUpdate = Row;
        DataManager.Instance.SetLastServerTime(Row.ServerTime);
    }
}
