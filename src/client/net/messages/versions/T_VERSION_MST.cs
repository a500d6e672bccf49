/*
 * Maps the version table to VersionMst records and names the list inside DataManager's
 * VersionMstInfo as the target for them.
 */
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

[Wire("2sUejnQg")]
public sealed class T_VERSION_MST() : RecordTable<T_VERSION_MST, VersionMst>(
    Column(P_TARGET_ID, (ref r) => ref r.TargetID),
    Column(P_NAME, (ref r) => ref r.Name),
    Column(P_VERSION, (ref r) => ref r.Version));

public sealed class VersionMstResponse : ListResponse<T_VERSION_MST, VersionMst>
{
    protected override List<VersionMst> Target => DataManager.Instance.VersionMstInfo.VersionMstList;
}
