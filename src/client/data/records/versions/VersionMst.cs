namespace Tessary.Data;

public struct VersionMst
{
    public string TargetID;
    public string Name;
    public int Version;
}
