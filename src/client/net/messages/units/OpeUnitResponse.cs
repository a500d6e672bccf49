/*
 * Directs T_OPE_UNIT rows to DataManager's OpeUnitList as OpeUnit records.
 */
using Tessary.Data;

namespace Tessary.Connect;

public sealed class OpeUnitResponse : ListResponse<T_OPE_UNIT, OpeUnit>
{
    protected override List<OpeUnit> Target => DataManager.Instance.OpeUnitList;
}
