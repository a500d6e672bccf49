namespace Tessary.Data;

public sealed partial class DataManager
{
    public UserActualInfo UserActualInfo;
    public List<UserArchiveInfo> UserArchiveInfoList;
    public UserDia UserDia;
    public UserTeamInfo UserTeamInfo;

    public OpeCycleHomeUpdate OpeCycleHomeUpdate;
    public OpeCycleFriendUpdate OpeCycleFriendUpdate;
    public OpeCycleGachaUpdate OpeCycleGachaUpdate;
    public OpeCycleAreaUpdate OpeCycleAreaUpdate;
    public OpeCycleEventDungeonUpdate OpeCycleEventDungeonUpdate;
    public OpeCycleShopUpdate OpeCycleShopUpdate;
    public OpeDevice OpeDevice;

    /// <summary>Seconds since 1970 at the last periodic refresh; 0 when unknown.</summary>
    public long lastServerTime;
    double lastFixedTime;

    public int TotalDia => UserDia.TotalDia;

    public int TotalZel => UserTeamInfo.zel;

    public void SetLastServerTime(long serverTime) => (lastServerTime, lastFixedTime) = (serverTime, Time.Real);

    /// <summary>The server's time now, counted on from the last periodic refresh.</summary>
    public bool TryGetCurrentUnixTime(out long currentUnixTime)
    {
        currentUnixTime = lastServerTime < 1 ? 0 : lastServerTime + (long)(Time.Real - lastFixedTime);
        return lastServerTime >= 1;
    }

    void InitializeAccount()
    {
        UserActualInfo = default;
        UserArchiveInfoList = [];
        UserDia = new();
        UserTeamInfo = default;
        OpeCycleHomeUpdate = default;
        OpeCycleFriendUpdate = default;
        OpeCycleGachaUpdate = default;
        OpeCycleAreaUpdate = default;
        OpeCycleEventDungeonUpdate = default;
        OpeCycleShopUpdate = default;
        OpeDevice = default;
    }
}
