using Tessary.Battle.Log;
using Tessary.Scene;

namespace Tessary.Battle;

/// <summary>
/// A real battle that the server knows nothing of, for developers, tests and measurements: a quest's waves or an arena
/// match, made up from the master tables. Stories and the quest's script are left out. It needs a player who is
/// logged in.
/// </summary>
public sealed partial class TrialBattle : IBattleScene
{
    public enum Ending
    {
        None,
        Won,
        Lost,
        /// <summary>The arena's result was closed, or its replay.</summary>
        Left,
    }

    BattleScene scene;
    bool resumes;

    /// <summary>Gives the stages, the time limit and, unless there are <see cref="Waves"/>, the monsters.</summary>
    public int Quest { get; init; } = 11;

    public int Seed { get; init; } = 1;

    /// <summary>Null for the player's own deck.</summary>
    public TrialUnit[]? Party { get; init; }

    /// <summary>What a <see cref="Party"/> can summon.</summary>
    public int Beast { get; init; }

    /// <summary>The ids of the monsters, wave by wave.</summary>
    public int[][]? Waves { get; init; }

    /// <summary>Wave by wave, in place of those of the quest; the last one stays.</summary>
    public int[]? Terrains { get; init; }

    /// <summary>After a defeat the next wave comes, as if the story ignored it.</summary>
    public bool IgnoresDefeats { get; init; }

    /// <summary>Makes it a battle in the arena, which is recorded.</summary>
    public TrialUnit[]? Rivals { get; init; }

    /// <summary>Makes it the replay of this recording.</summary>
    public (byte[] Bytes, uint Crc)? Replay { get; init; }

    /// <summary>Makes it a developer's battle, which has its own waves and leads home.</summary>
    public DebugBattleInfo? Debug { get; init; }

    /// <summary>Goes on from the resume file, which a trial like this one has written.</summary>
    public bool Resumes { get; init; }

    /// <summary>The operated unit fights by itself, too.</summary>
    public bool Auto { get; init; } = true;

    /// <summary>Stands in for the scene's own display.</summary>
    public IBattleHud? Hud { get; init; }

    /// <summary>Null until the battle's scene is there.</summary>
    public BattleManager? Manager { get; private set; }

    /// <summary>The scene stays when it is over, unless it is a developer's battle.</summary>
    public Ending End { get; private set; }

    static DataManager Store => DataManager.Instance;

    /// <summary>Leaves the current scene for the battle's.</summary>
    public void Start() => AppManager.Instance.SceneController.GetCurrentScene()!
        .ScenePushWithPop(SceneTypes.Battle, new BattleSceneParameters { Trial = this }, new(0, 0));

    /// <summary>Called by the scene, when the battle before is gone and this one isn't yet set up.</summary>
    public void Prepare(BattleScene host)
    {
        scene = host;
        var isArena = Rivals is not null || Replay is not null;
        QuestRequest.QuestID = isArena ? 0 : Quest;
        QuestRequest.SetRainforceFriendData(0, false);
        UnlockControls();
        Store.BattleDataInfo.Clear();
        AppManager.Battles.Begin(QuestRequest.QuestID);
        Store.BattleSetupInfo = isArena ? SetUpArena() : Debug is null ? SetUpQuest() : SetUpDebug(Debug);
        BattleSave.DestroyInstance();
        resumes = Resumes && BattleSave.LoadFromFile() == BattleSave.Result.Ok;
        if (resumes) Store.BattleDataInfo.PhaseNo = AppManager.Battles.Restore();

        Manager = host.Owner.GetBelow<BattleManager>(includeInactive: true)!;
        if (Hud is not null)
        {
            if (Manager.Owner.GetBelow<IBattleHud>(includeInactive: true) is Component own) own.Owner.Active = false;
            Manager.Hud = Hud;
        }
        AppManager.Instance.StartRoutine(SetAuto(Manager));
    }

    bool IBattleScene.IsUseQuestPhaseDirectior() => false;

    bool IBattleScene.ShouldBeIgnoreLose() => IgnoresDefeats;

    bool IBattleScene.BeShouldResumeBattle(bool fetchOnly)
    {
        var answer = resumes;
        resumes &= fetchOnly;
        return answer;
    }

    void IBattleScene.SetVisible(bool visible) => scene.SetVisible(visible);

    void IBattleScene.AfterBattle(bool isWin) => End = isWin ? Ending.Won : Ending.Lost;

    void IBattleScene.GiveUp() => End = Ending.Lost;

    void IBattleScene.AfterArenaBattle(bool isRetire) => End = Ending.Left;

    void IBattleScene.ChangeHomeScene()
    {
        End = Ending.Left;
        if (Debug is not null) scene.ChangeHomeScene();
    }

    /// <summary>
    /// As if the player had had the first lesson and cleared the quest before. The server isn't told.
    /// </summary>
    void UnlockControls()
    {
        foreach (var function in (FuncitonList[])[FuncitonList.FunctionVirtualpad, FuncitonList.FunctionAutoDrive])
        {
            var row = MasterUtil.GetSwitchMst(int.Parse(MasterUtil.GetFunctionMstNeedSwitchValue((int)function)!));
            var switches = Store.UserSwitchTypeInfoList.GetValueOrDefault(row.SWITCH_TYPE);
            switches.SwitchInfo = CommonUtil.WriteDecrypter(switches.SwitchInfo, row.SWITCH_INDEX);
            Store.UserSwitchTypeInfoList[row.SWITCH_TYPE] = switches;
        }
        Store.UserQuestInfoList[Quest] = Store.UserQuestInfoList.GetValueOrDefault(Quest) with { ClearCnt = 1 };
        Store.BattleSetting.SetValue(ConfigBattleType.AutoControl, (int)AutoControlType.FullAuto);
    }

    /// <summary>Presses the button in the first step, if need be.</summary>
    IEnumerator SetAuto(BattleManager battle)
    {
        while (battle != null && !battle.waveStarted) yield return null;
        if (battle != null && battle.Steering.IsAutoBattle(false) != Auto) battle.OnTouchAutoBattle();
    }
}
