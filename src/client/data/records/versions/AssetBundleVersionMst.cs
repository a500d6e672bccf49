namespace Tessary.Connect;

public struct AssetBundleVersionMst
{
    public int AssetBundleID;
    public int ParentVersion;
    public int Version;
}
