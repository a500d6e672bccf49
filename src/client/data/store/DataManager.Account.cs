/*
 * Holds the account's part of the store as public fields that other code reads and replaces
 * directly. InitializeAccount puts them all back to their empty state. The Choice draft reads
 * UserActualInfo through its field and assigns a whole new value, and that value's DeckNo picks
 * the deck for a quest.
 */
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

    public int TotalDia => UserDia.TotalDia;

    public int TotalZel => UserTeamInfo.zel;

    void InitializeAccount()
    {
        UserActualInfo = default;
        // An empty list instead of null, so it can be walked before any data arrives.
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
