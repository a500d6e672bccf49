namespace Tessary.Data;

public class VersionMstInfo
{
    public int MstParentVersion;
    public int AssetBundleParentVersion;
    public List<VersionMst> VersionMstList = [];
}
