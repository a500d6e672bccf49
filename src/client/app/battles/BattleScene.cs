using Tessary.Battle;
using Tessary.Lua;

namespace Tessary.Scene;

/// <summary>Where all battles are fought, one phase after another. The battle manager does the fighting.</summary>
public sealed partial class BattleScene : BaseScene, IBattleScene
{
    const int CaveQuest = 902, UnderWaterQuest = 905, SnowPlaneQuest = 908;

    [Authored] BattleManager battle;

    /// <summary>The battle, from its set-up to the scene's end.</summary>
    BattleManager? mng;
    bool isStarted;

    static CommonUIManager Common => CommonUIManager.Instance;

    static SceneController Controller => AppManager.Instance.SceneController;

    /// <summary>The battle isn't ready yet.</summary>
    public bool IsLoading { get; private set; }

    public int Seed { get; } = (int)(Vantrel.Platform.Clock.UtcNow.Ticks / TimeSpan.TicksPerMillisecond);

    /// <summary>A battle that was only got ready sleeps until its start.</summary>
    protected override bool StaysAsleep => !isStarted;

    BattleSceneParameters? Parameters => SceneArgs.Parameters as BattleSceneParameters;

    public override SceneTypes GetSceneType() => SceneTypes.Battle;

    /// <summary>Fights the current phase; one that is being fought goes on.</summary>
    public void StartBattle(bool forceRestart)
    {
        RemoveAdvScene();
        if (!forceRestart && IsActiveAndEnabled && mng != null && !mng.Waves.ShouldBeStart) return;
        var parameters = Parameters ?? new BattleSceneParameters { NextScene = SceneTypes.QuestPhaseDirector };
        SetVisible(true);
        if (IsLoading)
        {
            parameters.Preload = false;
            SceneArgs.Parameters = parameters;
        }
        else Begin();
    }

    public void SetVisible(bool visible) => Owner.Active = visible;

    /// <summary>Opens the battle's menu.</summary>
    public override void OnBackKey()
    {
        if (!IsLoading && mng != null) mng.OnTouchBackKey();
    }

    protected override IEnumerator OnSceneStart()
    {
        IsLoading = true;
        AppManager.Instance.SetupResources();
        while (!AppManager.Instance.IsSetupResourcesFinished) yield return null;
        Common.ShowCommonUILayer(false);
        Common.ShowTapEffect(false);
        Common.BgScreen.Enable = false;
        if (UIPageManager.IsValid) UIPageManager.Instance.UnloadAllPages();
        else UIPageManager.Instance.Setup(null, null, false);
        var trial = Parameters?.Trial;
        trial?.Prepare(this);
        if (DataManager.Instance.BattleSetupInfo is not { } info) yield break;
        // The battle uncovers the screen itself, when there is something to see.
        faderParam.fadeInDuration = 0;
        BattleDebug.Reset(BattleDebug.DebugFlg.Active);
        BattleDebug.Set(BattleDebug.DebugFlg.FrameSkip);
        if (info.IsDebugView) BattleDebug.Set(BattleDebug.DebugFlg.Active);
        else GameSound.SetSceneReverb(ReverbOf(QuestRequest.QuestID));
        mng = battle;
        battle.Init(trial ?? (IBattleScene)this);
        yield return battle.SetUp(info, Parameters is { Preload: true });
        IsLoading = false;
        if (Parameters is { Preload: true } && battle.initializedAll) battle.HideBg();
        else Begin();
    }

    protected override void OnUpdate(float elapsedTime)
    {
        // Without the common interface nobody else looks after the key.
        if (!Common.Owner.ActiveInHierarchy && Input.WasPressed(Key.Escape))
        {
            if (Common.WindowManager.IsRegistered()) Common.WindowManager.OnBackKey();
            else OnBackKey();
        }
        mng.IfExists?.UpdateMe(elapsedTime);
    }

    protected override void OnSceneLateUpdate()
    {
        if (Enabled && mng != null) mng.LateUpdateMe();
    }

    protected override void OnApplicationPaused(bool paused)
    {
        if (!IsLoading && mng != null) mng.OnAppPause(paused);
    }

    protected override void OnDispose()
    {
        Common.BgScreen.Enable = true;
        mng.IfExists?.Dispose();
        mng = null;
    }

    void Begin()
    {
        Enabled = isStarted = true;
        mng.IfExists?.Waves.StartBattle();
    }

    /// <summary>The story that has led here; one that the quest's script tells over the battle stays.</summary>
    static void RemoveAdvScene()
    {
        if (QuestLuaExecuter.Instance is { IsTellingOverBattle: true }) return;
        if (Controller.GetScene<IStoryScene>() is not null) Controller.PopSceneByOverlap(nameof(SceneTypes.Adv));
    }

    static ReverbPreset ReverbOf(int questId) => questId switch
    {
        CaveQuest => ReverbPreset.Cave,
        UnderWaterQuest => ReverbPreset.UnderWater,
        SnowPlaneQuest => ReverbPreset.SnowPlane,
        _ => ReverbPreset.Off,
    };
}
