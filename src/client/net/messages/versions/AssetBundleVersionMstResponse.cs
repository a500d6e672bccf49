/*
 * Names DataManager's list of asset bundle versions as the target for the rows.
 */
using Tessary.Data;

namespace Tessary.Connect;

public sealed class AssetBundleVersionMstResponse : ListResponse<T_ASSETBUNDLE_VERSION_MST, AssetBundleVersionMst>
{
    protected override List<AssetBundleVersionMst> Target => DataManager.Instance.AssetBundleVersionMstList;
}
