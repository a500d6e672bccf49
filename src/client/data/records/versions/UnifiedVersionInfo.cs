namespace Tessary.Data;

/// <summary>The resource server and the versions in force.</summary>
public class UnifiedVersionInfo
{
    public int MngId;
    public string CDNType = "";
    public string CDNUrl = "";
    /// <summary>Lets the client download archives; never log it.</summary>
    public string Token = "";
    public int UnifiedVersionID;
    public int MstVersion;
    public int RscVersion;
}
