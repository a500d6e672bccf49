/*
 * Names the list inside VersionMstInfo as the target for version rows.
 */
using Tessary.Data;

namespace Tessary.Connect;

public sealed class VersionMstResponse : ListResponse<T_VERSION_MST, VersionMst>
{
    protected override List<VersionMst> Target => DataManager.Instance.VersionMstInfo.VersionMstList;
}
