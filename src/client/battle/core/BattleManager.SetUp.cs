using Tessary.Battle.Log;

namespace Tessary.Battle;

/// <summary>From the description of a battle to the moment in which its first wave can begin.</summary>
public sealed partial class BattleManager
{
    /// <summary>Of a phase that announces its boss.</summary>
    const int BossWarningAnim = 1;

    /// <summary>Stays false when the battle can't be fought; the scene has been told to leave then.</summary>
    public bool initializedAll { get; private set; }

    /// <summary>At least 1.</summary>
    public static int PhaseNo => Math.Max(Progress.PhaseNo, 1);

    public IEnumerator SetUp(BattleSetupInfo info, bool isPreload)
    {
        BattleInfo = info;
        (IsRecording, IsPlayback) = (info.BattleType == BattleType.Arena, info.BattleType == BattleType.PlaybackArena);
        IsArena = IsRecording || IsPlayback;
        GameSound.UnloadAudio(GameSound.BattleUnloadLoadTypes);
        GameSound.RequestLoadAudioByLoadTypes([GameSound.LoadType.BattleCommon]);
        if (IsPlayback && !Replay.Load())
        {
            Abandon("The replay can't be read.");
            yield break;
        }
        if (FindStagePhase() is null)
        {
            Abandon($"The quest has no battle from phase {PhaseNo} on.");
            yield break;
        }
        ReadQuest();
        EnemyParty = IsArena ? new PlayerParty(this, PartyType.Enemy) : new EnemyParty(this);
        PartyList.Add(EnemyParty);
        Lessons.Check();
        Steering.ReadFeatures();
        CalcWaveCount();
        DisableSort = true;
        CameraMng.ShowCamera(false);
        SetupScript();
        RindleManager.Instance.PauseLoad(true);

        var resumes = scene.BeShouldResumeBattle(fetchOnly: true);
        if (resumes) BattleSave.Instance?.CheckForQuest();
        PlayerParty.CreateUnit(BattleInfo.UserInfo[0], 0, BattleInfo.IsDebugView);
        SavePoints.TakeOverUnits();
        Effects.LoadCommonEffect();
        LoadBadStatusSE();
        if (resumes) SavePoints.Preload();
        yield return LoadStageCommon(isFirst: true, isPreload);
        yield return LoadHud();
        yield return LoadEnvironments();
        yield return Loading.WaitForEffects();
        if (scene.BeShouldResumeBattle(fetchOnly: false) && !SavePoints.Load())
            Vantrel.Log.Warn("The saved battle was restored in part only.");
        if (OperationUnit != null) OperationUnit.Aim.SetDefaultTarget();
        initializedAll = true;
    }

    void ReadQuest()
    {
        var quest = IsArena ? default : MasterUtil.GetQuestMst(QuestRequest.QuestID);
        Rules = new(quest.BATTLE_TIME, !IsArena && (BattleDebug.IsActive || quest.CONTINUE != 0),
            !IsArena && (quest.QUEST_ID == 0 || quest.DISP_WAVE_EFFECT != 0), QuestPhaseDirector.IsTutorialQuest);
        Progress.QuestCleared = quest.QUEST_ID != 0
            && Store.UserQuestInfoList.GetValueOrDefault(quest.QUEST_ID).ClearCnt > 0;
    }

    IEnumerator LoadHud()
    {
        yield return null;
        Hud.LoadTemplates();
        while (Hud.IsLoadingTemplates) yield return null;
        Hud.SetUp();
        StatePlayMng.OnLoaded(Hud.battleLocal);
        BreakController.OnLoaded(Hud.battleLocal);
        Steering.Begin();
        Bullets.Create();
        while (Hud.IsLoading) yield return null;
    }

    static void LoadBadStatusSE()
    {
        foreach (var status in BattleConstants.BadStatusKeys) GameSound.RequestLoadAudio((uint)status.seId);
    }

    /// <summary>Tells the player that there is nothing to fight, and leaves.</summary>
    void Abandon(string why)
    {
        Vantrel.Log.Warn(why);
        Common.FadeOut(0, null);
        Dialogs.Tell(UiBuiltInMsg.MSG_BUILTIN_DATA_19000050, UiBuiltInMsg.MSG_BUILTIN_DATA_19000051,
            UiBuiltInMsg.MSG_BUILTIN_ARENA_003, () =>
        {
            if (IsArena) scene.AfterArenaBattle(isRetire: true);
            else scene.AfterBattle(isWin: false);
        });
    }

    /// <summary>The current phase, or the first battle after it.</summary>
    static QuestPhaseMst? FindStagePhase() =>
        Progress.GetPhaseMst(PhaseNo, forBattle: true) is { PhaseType: (int)QuestPhaseType.Battle } phase
            ? phase
            : null;

    /// <summary>The background, the enemies and the formations of the coming wave.</summary>
    IEnumerator LoadStageCommon(bool isFirst, bool isPreload)
    {
        var row = FindStagePhase() ?? throw new InvalidOperationException("No battle is left to load.");
        Progress.WaveBattleInfo.Init();
        CalcWaveCount();
        if (!isPreload || row.PhaseNo == PhaseNo) StartMusic();
        BgMng.pauseLoad = true;
        RindleManager.Instance.PauseLoad(true);
        Loading.BeginPhase(row);
        phase = new(row.PhaseNo, row.TerrainEffectID, scene.ShouldBeIgnoreLose())
        {
            OwesBossWarning = row.WaveStartAnimType == BossWarningAnim,
        };
        CreateEnemies(phase);
        yield return Loading.LoadFormations(isFirst, phase.No);
        yield return Loading.LoadUnits(isFirst, waitsForEffects: false);
        BgMng.pauseLoad = false;
        // The stage tells how far units and camera may go.
        yield return Loading.WaitForStage();
        CameraMng.StageLimitMin = new IntVector(BattleConstants.LimitMinX, 0, BattleConstants.LimitMinZ).ToVector3();
        CameraMng.StageLimitMax = new IntVector(BattleConstants.LimitMaxX, 0, BattleConstants.LimitMaxZ).ToVector3();
    }

    IEnumerator LoadEnvironments()
    {
        var row = GetCurrentQuestPhaseMst();
        yield return CameraMoves.Load(row);
        yield return Terrain.Load(phase!.TerrainEffectID);
        foreach (var party in PartyList) party.SetUnitMoveCurve();
    }

    void CreateEnemies(Phase loaded)
    {
        if (EnemyParty is PlayerParty rivals)
        {
            rivals.CreateUnit(BattleInfo.UserInfo[1], 1, BattleInfo.IsDebugView);
            return;
        }
        var info = BattleInfo.PhaseList.GetValueOrDefault(loaded.No);
        ((EnemyParty)EnemyParty).CreateUnit(info, BattleInfo.IsDebugView);
        loaded.Haunting = new(info, Hud);
    }
}
