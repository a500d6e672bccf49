using Tessary.Battle.Bullet;
using Tessary.Battle.Effect;
using Tessary.Battle.Log;
using Tessary.Battle.Skill;
using Tessary.Lua;

namespace Tessary.Battle;

/// <summary>
/// Runs a battle, in steps of 1/60 s, from its loading to its end. It owns the parties, the log and the timelines; each
/// of its files tells one topic, and most hold the states that belong to it.
/// </summary>
public sealed partial class BattleManager
    : SingletonComponentFast<BattleManager>, ILuaUnitManager
{
    /// <summary>Seconds after which a show that hasn't told its end counts as over.</summary>
    const float Patience = 20;

    [Authored] public BattleCameraManager CameraMng;
    [Authored] public BreakController BreakController;
    [Authored] public StatePlayManager StatePlayMng;
    [Authored("darkens the field behind menus")] public SceneObject BgMask;

    /// <summary>Stepped once a frame, in every state.</summary>
    readonly MiniStateMachines msm = new();

    IBattleScene scene;

    /// <summary>The one below the manager, unless another is set before <see cref="Init"/>.</summary>
    public IBattleHud Hud { get; set; }

    public BattleSetupInfo BattleInfo { get; private set; }
    public PlayerParty PlayerParty { get; private set; }

    /// <summary>Monsters, or in the arena another player's party.</summary>
    public BaseBattleParty EnemyParty { get; private set; }

    /// <summary>The player's first.</summary>
    public List<BaseBattleParty> PartyList { get; } = new(2);

    public UnitWalk AllUnits => new(PartyList);

    public BattleLogManager LogMng { get; private set; }
    public BattleLogRecorder? LogRec { get; private set; }
    public SkillTimeLinePlayerManager TimeLineMng { get; private set; }
    public SortManager SortMng { get; private set; }
    public BackGroundManager BgMng { get; private set; }
    public InputManager InputMng { get; private set; }

    // What has a state and rules of its own is an object.

    // The course of a battle, from wave to wave.
    public BattleLoading Loading { get; }
    public SavePoints SavePoints { get; }
    public WaveCourse Waves { get; }
    public Preparation Preparation { get; }
    public WaveEntry Entry { get; }
    public WaveExit Exit { get; }
    WonQuest Victory { get; }
    public LostBattle Defeat { get; }
    ResultStage Result { get; }

    // The arena.
    public ArenaBattle Arena { get; }
    public ArenaOpening ArenaIntro { get; }
    public WatchedReplay Replay { get; }
    public ReplayControls ReplayControls { get; }

    // What the fight is made of.
    public Terrain Terrain { get; }
    public Breaks Breaks { get; }
    public Specials Specials { get; }
    public Films Films { get; }
    public SkillTurns SkillTurns { get; } = new();
    public SkillsUnderWay SkillsUnderWay { get; } = new();
    public SkillIds SkillIds { get; }
    public LogEffects LogEffects { get; }
    public TimelineHost TimelineHost { get; }
    public Roster Roster { get; }
    public ScriptOrders ScriptOrders { get; }
    public FieldChanges Changes { get; }

    // What holds it.
    public TimeStops TimeStops { get; }
    public SlowMotion SlowMotion { get; } = new();
    public HitStop HitStop => field ??= new(CameraMng);
    public BattlePause Pause { get; }
    public BattleLessons Lessons { get; }

    // The player's hand.
    public Leadership Leadership { get; }
    public Steering Steering { get; }
    public Menus Menus { get; }
    public Dialogs Dialogs { get; }
    public Spotlight Spotlight { get; }

    // What is seen and heard of it.
    public CameraMoves CameraMoves { get; }
    public BattleSounds Sounds { get; }
    public PassiveLines PassiveLines { get; }

    /// <summary>Whom the player leads; in a replay whom he watches.</summary>
    public PlayerUnit? OperationUnit => Leadership.Unit;

    public bool IsArena { get; private set; }
    public bool IsPlayback { get; private set; }
    public bool IsRecording { get; private set; }

    /// <summary>The units keep their order of drawing.</summary>
    public bool DisableSort { get; set; }

    static DataManager Store => DataManager.Instance;
    static BattleDataInfo Progress => Store.BattleDataInfo;
    static CommonUIManager Common => CommonUIManager.Instance;
    static AssetManager Assets => AssetManager.Instance;
    static BulletManager Bullets => BulletManager.Instance;
    static EffectManager Effects => EffectManager.Instance;

    /// <summary>Null in quests without a script.</summary>
    static QuestLuaExecuter? QuestScript => QuestLuaExecuter.Instance;

    /// <summary>A script that has ended holds nothing, even if it left the battle paused.</summary>
    public static bool IsHeldByScript => QuestScript != null && QuestScript.IsRunning();

    /// <summary>The quest's script does, and the screen is the story's.</summary>
    static bool IsTellingStory => QuestScript != null && QuestScript.IsTellingOverBattle;

    /// <summary>Its objects are asked in every step: getters that made them would cost a tenth of the speed.</summary>
    public BattleManager()
    {
        Loading = new(this);
        SavePoints = new(this);
        Waves = new(this);
        Preparation = new(this);
        Entry = new(this);
        Exit = new(this);
        Victory = new(this);
        Defeat = new(this);
        Result = new(this);
        Arena = new(this);
        ArenaIntro = new(this);
        Replay = new(this);
        ReplayControls = new(this);
        Terrain = new(this);
        Breaks = new(this);
        Specials = new(this);
        Films = new(this);
        SkillIds = new(this);
        LogEffects = new(this);
        TimelineHost = new(this);
        Roster = new(this);
        ScriptOrders = new(this);
        Changes = new(this);
        TimeStops = new(this);
        Pause = new(this);
        Lessons = new(this);
        Leadership = new(this);
        Steering = new(this);
        Menus = new(this);
        Dialogs = new(this);
        Spotlight = new(this);
        CameraMoves = new(this);
        Sounds = new(this);
        PassiveLines = new(this);
    }

    public void Init(IBattleScene scene)
    {
        this.scene = scene;
        BattleStatics.Reset();
        BattleRandom.Seed(scene.Seed);
        BattleConstants.LoadDefineMst();
        Hud ??= Owner.GetBelow<IBattleHud>(includeInactive: true) ?? new QuietHud();
        CameraMng.Init(new CameraHost(this));
        Hud.Init(this);
        StatePlayMng.Initialize();
        MstManager.Instance.Init();
        Effects.Init();
        Bullets.Init(this);
        Bullets.cameraTrans = CameraMng.Transform;
        LogMng = new(this);
        LogMng.InitRandSeed(scene.Seed);
        TimeLineMng = new(TimelineHost);
        SortMng = new();
        SortMng.Init(this);
        BgMng = new();
        BgMng.Init(this, BattleConstants.BreakBGEffectID);
        InputMng = new();
        InputMng.Init(Hud);
        DieManager.Instance.Init(new DyingHost(this));
        PlayerParty = new(this, PartyType.Player);
        PartyList.Add(PlayerParty);
    }

    public void Dispose()
    {
        if (PartyList.Count == 0) return;
        StopRoutines();
        msm.Clear();
        initializedAll = false;
        ReplayControls.SetFast(false);
        BattleSounds.Release();
        DisposeScript();
        SkillsUnderWay.Clear();
        SortMng.Dispose();
        Hud.Dispose();
        CameraMng.Dispose();
        StatePlayMng.Dispose();
        foreach (var party in PartyList) party.Dispose();
        PartyList.Clear();
        BattleUtils.Clear();
        DieManager.Instance.Dispose();
        DieManager.Destroy();
        Effects.Dispose();
        EffectManager.Destroy();
        LogRec?.Dispose();
        LogRec = null;
        // No quest will come and let go of them.
        if (scene.IsUseQuestPhaseDirectior()) return;
        Assets.Dispose();
        AssetManager.Destroy();
    }

    public BaseBattleParty GetOpponentParty(PartyType yourType) =>
        yourType == PartyType.Player ? EnemyParty : PlayerParty;

    public ILuaUnit? GetLuaOperationUnit() => OperationUnit;

    public BattleLogManager GetLogManager() => LogMng;

    public static int GetBattleConfigValue(ConfigBattleType type) => Store.BattleSetting.GetValue(type);

    public void HideBg() => BgMng.HideBg();

    void SetupScript() => LuaGlobal.CreateInstance().Init(this, IsArena);

    static void DisposeScript() => LuaGlobal.CreateInstance().Init(null, false);

    MiniStateMachine StartMachine(string name, MiniStateMachine.UpdateFunc update)
    {
        var machine = msm.GetSM(name);
        machine.Start(update);
        return machine;
    }

    /// <summary>For waits that must have an end: true, and logged, once this one has lasted too long.</summary>
    public static bool IsOverdue(float seconds, string what)
    {
        if (seconds < Patience) return false;
        Vantrel.Log.Once($"The battle goes on without waiting longer for {what}.");
        return true;
    }

    /// <summary>From the next frame on, until it is so or overdue.</summary>
    static IEnumerator WaitFor(string what, Func<bool> isSo)
    {
        var waited = 0f;
        do
        {
            yield return null;
            waited += Time.Delta;
        }
        while (!isSo() && !IsOverdue(waited, what));
    }
}
