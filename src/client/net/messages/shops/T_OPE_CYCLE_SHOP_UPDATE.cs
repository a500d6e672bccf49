/*
 * Reads when the shops' stock next changes, along with the server time and a margin in seconds,
 * and keeps the row in DataManager. The four update flags are declared without a field, so their
 * values do not reach OpeCycleShopUpdate.
 */
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

[Wire("JGINfKd5")]
public sealed class T_OPE_CYCLE_SHOP_UPDATE()
    : RecordTable<T_OPE_CYCLE_SHOP_UPDATE, OpeCycleShopUpdate>(
    Column(P_SERVER_TIME, (ref r) => ref r.ServerTime),
    Column(P_NEXT_CYCLE_TIME, (ref r) => ref r.NextCycleTime),
    Column(P_CYCLE_SHOP_MARGIN_SEC, (ref r) => ref r.CycleShopMarginSec),
    Column(P_UPDATE_SHOP_STOCK_STATE, (ref r) => ref r.UpdateShopStockState),
    Column(P_RED_CRYSTAL_SHOP_UPDATE_FLAG),
    Column(P_ZEL_SHOP_UPDATE_FLAG),
    Column(P_MEDAL_SHOP_UPDATE_FLAG),
    Column(P_CAMPAIGN_SHOP_UPDATE_FLAG));

public sealed class OpeCycleShopUpdateResponse : RecordResponse<T_OPE_CYCLE_SHOP_UPDATE, OpeCycleShopUpdate>
{
    protected override bool NeedsRow => false;

    public override void Receive() => DataManager.Instance.OpeCycleShopUpdate = Row;
}
