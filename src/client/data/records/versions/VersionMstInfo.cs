namespace Tessary.Data;

public class VersionMstInfo
{
    public int MstParentVersion;
    public int AssetBundleParentVersion;
    public List<VersionMst> VersionMstList = [];
}

public struct VersionMst
{
    public string TargetID;
    public string Name;
    public int Version;
}
