/*
 * Keeps the latest draw's result in DataManager's GachaLotResult, in place of the one before.
 */
using Tessary.Data;

namespace Tessary.Connect;

public sealed class GachaLotResultResponse : RecordResponse<T_GACHA_LOT_RESULT, GachaLotResult>
{
    protected override bool NeedsRow => false;

    public override void Receive() => DataManager.Instance.GachaLotResult = Row;
}
