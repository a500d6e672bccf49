/*
 * Holds flat rows of public fields without any logic: an archive on offer, an asset bundle's
 * version beside its parent's, and a scene to download.
 */
namespace Tessary.Connect;

/// <summary>One archive that the resource server offers.</summary>
public struct ABVersionDataMst
{
    public int GroupID;
    public int Version;
    public string Name;
    public string Hash;
    public int Size;
    public int LocalID;
    public int LocalVer;
    public uint CipherMode;
    public string CipherSalt;
    public string CipherIV;
    public uint Compression;
}

public struct AssetBundleVersionMst
{
    public int AssetBundleID;
    public int ParentVersion;
    public int Version;
}

public struct DownloadSceneMst
{
    public int Id;
    public string Name;
    public int BattleBgId;
    /// <summary>
    /// Copying the struct copies only the reference, so copies share this array; it is null in a
    /// default row.
    /// </summary>
    public int[] HourZoneInfo;
    public string switchNeed;
    public string switchForbidden;
}
