namespace Tessary.Data;

/// <summary>
/// The client's one copy of what the game server has told it, and the screens' shared state. Replies write it, everyone
/// reads it. It lives through a reboot, which calls <see cref="Initialize"/> again.
/// </summary>
public sealed partial class DataManager : Singleton<DataManager>
{
    public int WorldID;
    public UserInfo UserInfo;
    public BootResult BootResult;
    /// <summary>Goes back to the server with every request; null before the first one.</summary>
    public string? SignalKey;
    public UnifiedVersionInfo UnifiedVersionInfo;
    public VersionMstInfo VersionMstInfo;
    public List<AssetBundleVersionMst> AssetBundleVersionMstList;
    /// <summary>The archives on offer; null until the server has listed them.</summary>
    public ABVersionDataMst[]? ABVersionDataMst;
    /// <summary>1 lets the login scene use a download scene of its own.</summary>
    public int DonwloadSceneCustomFlag;
    public List<DownloadSceneMst> DownloadSceneSettingMst;

    public DataManager()
    {
        Initialize();
        SignalKey = null;
    }

    /// <summary>Starts over with new collections. What it doesn't touch outlives a reboot.</summary>
    public void Initialize()
    {
        WorldID = 0;
        UserInfo = new();
        SignalKey = "";
        UnifiedVersionInfo = new();
        VersionMstInfo = new();
        AssetBundleVersionMstList = [];
        ABVersionDataMst = null;
        DonwloadSceneCustomFlag = 0;
        DownloadSceneSettingMst = [];
        InitializeSettings();
        InitializeAccount();
        InitializeSwitches();
        InitializeUnits();
        InitializeChanges();
        InitializeQuests();
        InitializeBattle();
        InitializeArena();
        InitializeShops();
        InitializeEvents();
        InitializeFriends();
        InitializeProfile();
        InitializeScreens();
        OnEdited();
    }
}
