using Tessary.Master;
using Tessary.Resources;
using Tessary.UI.Calc;
using Vantrel.Assets;
using Vantrel.Platform;

namespace Tessary;

/// <summary>
/// The application itself. It owns the managers that are plain objects, starts and steps everything in order, and lives
/// until a reboot tears it down.
/// </summary>
public sealed partial class AppManager : Component
{
    const int TargetFrameRate = 60;

    static AppManager? instance;

    /// <summary>A downloaded archive is gone or damaged. The next start fetches it again.</summary>
    bool lacksArchive, hasToldOfArchive;

    /// <summary>Null, whatever its type says, before the first scene and during a reboot.</summary>
    public static AppManager Instance => instance!;

    public static IBattles Battles { get; set; } = new Battle.QuestBattles();

    /// <summary>For the battle, which knows no screens.</summary>
    public static TutorialManager Tutorials => TutorialManager.Instance;

    /// <summary>Every manager is there.</summary>
    public bool IsInitialized { get; private set; }

    /// <summary>Where the servers are; null until it was fetched.</summary>
    public ConstConfig ConstConfig { get; private set; }

    public ResourceGroupManager ResourceGroupManager { get; private set; }
    public TimeManager TimeManager { get; private set; }
    public OrbManager OrbManager { get; private set; }
    public UiBuiltInMsgManager UiBuiltInMsgManager { get; private set; }
    public SceneController SceneController { get; private set; }
    public PostProcessController PostProcessController { get; private set; }
    public Ovrane.Pelam.PelamParameter AdvParameter { get; } = new();
    public AdSdk Analytics { get; private set; }

    /// <summary>In native pixels.</summary>
    public Vector2 ScreenDefaultSize { get; private set; }

    /// <summary>Seconds since the last periodic refresh; whoever sends one sets it back.</summary>
    public float HomeCycleConnectElapsedTime { get; set; }
    public float EventDungeonCycleElapsedTime { get; set; }

    /// <summary>The one there is, or a new one.</summary>
    public static AppManager Create()
    {
        if (instance != null) return instance;
        return instance = new SceneObject(nameof(AppManager)).Add<AppManager>();
    }

    public static void Destroy()
    {
        if (instance != null) Destroy(instance.Owner);
        instance = null;
    }

    /// <summary>A desktop is sent no messages.</summary>
    public static bool IsNotificationPermitted() => false;

    /// <summary>The frame's game time, at most so many frames of the wanted rate.</summary>
    public static float GetLimitedDeltaTime(float limitRate) =>
        Time.TargetFrameRate < 1 ? Time.Delta : Math.Min(Time.Delta, limitRate / Time.TargetFrameRate);

    protected override void OnCreated()
    {
        Time.TargetFrameRate = TargetFrameRate;
        ResourceGroupManager = new ResourceGroupManager();
        TimeManager = new TimeManager();
        // Much of what screens show runs with the clock, too.
        TimeManager.MinuteBegan += static () => DataManager.Instance.OnEdited();
        OrbManager = new OrbManager();
        PostProcessController = new PostProcessController();
        SceneController = new SceneController { SceneLoadAction = SceneLoadActions };
        archives = new ArchiveSetup(this);
        Analytics = AdSdk.Create();
        MasterSet.LoadGroups = ResourceGroupManager;
        AssetBundleManager.HiDetailAssetBundle = false;
        AssetBundleManager.ClearCacheCore(Folders.Temporary);
        ScreenDefaultSize = new Vector2(Screen.NativeWidth, Screen.NativeHeight);
        ScreenDpiController.Init();
        var host = new ApplicationHost(this);
        ConnectHost.Current = host;
        UIHost.Current = host;
        GameConfig.Output = new GameOutput();
        UIPageManager.Doors = PageDoors.FindAll();
        UIPageManager.Road = new QuestRoad();
        UnitDataHolder.PassiveManagerFactory = static () => UIPassiveManager.Create();
        Routine.Failed += OnRoutineFailed;
        Archives.Failed += OnArchiveFailed;
    }

    protected override void OnStart() => StartRoutine(StartUp());

    protected override void OnDestroyed()
    {
        UnitDataHolder.PassiveManagerFactory = null;
        Routine.Failed -= OnRoutineFailed;
        Archives.Failed -= OnArchiveFailed;
    }

    /// <summary>The game waits behind a cover for what these load: without a word it would wait for ever.</summary>
    void OnRoutineFailed(Component? owner)
    {
        if (owner is not (AppManager or BaseScene or CommonUIManager or ConnectManager) || !IsInitialized) return;
        if (lacksArchive)
        {
            TellOfArchive();
            return;
        }
        var host = ConnectHost.Current;
        host.ShowConnecting(false, false);
        host.ShowMessageBox(host.GetUiMsg(UiBuiltInMsg.MSG_BUILTIN_ERROR_001),
            host.GetUiMsg(UiBuiltInMsg.MSG_BUILTIN_ERROR_002), host.GetUiMsg(UiBuiltInMsg.MSG_BUILTIN_CMN_10000003),
            noClose: false, host.RebootGame);
    }

    void OnArchiveFailed() => lacksArchive = true;

    void TellOfArchive()
    {
        if (hasToldOfArchive) return;
        hasToldOfArchive = true;
        ConnectHost.Current.ShowConnecting(false, false);
        DiskNotice.TellDamageAndReboot();
    }

    protected override void OnUpdate()
    {
        if (!IsInitialized) return;
        // A fight can go on to its end without a picture or a sound; a change of scene can't.
        if (lacksArchive && (SceneController.CurrentSceneType != SceneTypes.Battle || Screen.IsCovered))
            TellOfArchive();
        MasterManager.InstanceOrNull?.Update();
        SceneController.Update();
        TimeManager.Update();
        OrbManager.Update();
        PostProcessController.Update();
        HomeCycleConnectElapsedTime += Time.Delta;
        EventDungeonCycleElapsedTime += Time.Delta;
    }
}
