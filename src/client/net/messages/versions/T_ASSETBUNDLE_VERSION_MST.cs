/*
 * Maps the asset bundle version table to its records and names the list that takes them.
 */
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

/// <summary>
/// Reading finds each column by its code, so a reply may send them in another order.
/// </summary>
[Wire("Nre69XpN")]
public sealed class T_ASSETBUNDLE_VERSION_MST()
    : RecordTable<T_ASSETBUNDLE_VERSION_MST, AssetBundleVersionMst>(
    Column(P_ASSETBUNDLE_ID, (ref r) => ref r.AssetBundleID),
    Column(P_PARENT_VERSION, (ref r) => ref r.ParentVersion),
    Column(P_VERSION, (ref r) => ref r.Version));

public sealed class AssetBundleVersionMstResponse : ListResponse<T_ASSETBUNDLE_VERSION_MST, AssetBundleVersionMst>
{
    protected override List<AssetBundleVersionMst> Target => DataManager.Instance.AssetBundleVersionMstList;
}
