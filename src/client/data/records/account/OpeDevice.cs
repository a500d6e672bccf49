namespace Tessary.Data;

/// <summary>An account on its way to another device.</summary>
public struct OpeDevice
{
    public string RegisterId;
    public string RegisterPassword;
    public string DeviceId;
    public int RegisterState;
    public int RegisterCnt;
    public int UserId;
    public string HandleName;
    public int FriendId;
}
