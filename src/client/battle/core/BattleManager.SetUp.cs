/*
 * Brings a battle up in a coroutine that spans several frames and sets initializedAll as its last
 * act; until then UpdateMe and LateUpdateMe return at once. An unreadable replay or a quest
 * without a further wave ends it early through Abandon. Otherwise the quest's rules are read and
 * the parties built, and then stage, HUD, environments and effects are awaited one after the
 * other. A battle to be resumed is prepared before that loading and restored after it.
 */
using Tessary.Battle.Log;

namespace Tessary.Battle;

/// <summary>From the description of a battle to the moment in which its first wave can begin.</summary>
public sealed partial class BattleManager
{
    /// <summary>Stays false when the battle can't be fought; the scene has been told to leave then.</summary>
    public bool initializedAll { get; private set; }

    /// <summary>At least 1.</summary>
    public static int PhaseNo => Math.Max(Progress.PhaseNo, 1);

    public IEnumerator SetUp(BattleSetupInfo info, bool isPreload)
    {
        BattleInfo = info;
        IsRecording = info.BattleType == BattleType.Arena;
        IsPlayback = info.BattleType == BattleType.PlaybackArena;
        IsArena = IsRecording || IsPlayback;
        GameSound.UnloadAudio(GameSound.BattleUnloadLoadTypes);
        GameSound.RequestLoadAudioByLoadTypes([GameSound.LoadType.BattleCommon]);
        if (IsPlayback && !Replay.Load())
        {
            Abandon("The replay can't be read.");
            yield break;
        }
        if (WaveCourse.FindNext() is null)
        {
            Abandon($"The quest has no battle from phase {PhaseNo} on.");
            yield break;
        }
        ReadQuest();
        // Arena opponents are a PlayerParty too, only on the enemy side.
        EnemyParty = IsArena ? new PlayerParty(this, PartyType.Enemy) : new EnemyParty(this);
        PartyList.Add(EnemyParty);
        Lessons.Check();
        Steering.ReadFeatures();
        CalcWaveCount();
        // While this is set, LateUpdateMe leaves out the sorting.
        DisableSort = true;
        CameraMng.ShowCamera(false);
        SetupScript();
        RindleManager.Instance.PauseLoad(true);

        // Asked with fetchOnly here to prepare the loading; the call after the loading, without
        // it, leads to the restoring itself.
        var resumes = scene.BeShouldResumeBattle(fetchOnly: true);
        if (resumes) BattleSave.Instance?.CheckForQuest();
        PlayerParty.CreateUnit(BattleInfo.UserInfo[0], 0, BattleInfo.IsDebugView);
        SavePoints.TakeOverUnits();
        Effects.LoadCommonEffect();
        foreach (var status in BattleConstants.BadStatusKeys) GameSound.RequestLoadAudio((uint)status.seId);
        if (resumes) SavePoints.Preload();
        yield return Waves.LoadStage(isFirst: true, isPreload);
        yield return LoadHud();
        yield return Waves.LoadEnvironments();
        yield return Loading.WaitForEffects();
        if (scene.BeShouldResumeBattle(fetchOnly: false) && !SavePoints.Load())
            Vantrel.Log.Warn("The saved battle was restored in part only.");
        OperationUnit.IfExists?.Aim.SetDefaultTarget();
        // Must stay last: from here on UpdateMe runs states that use the units, the HUD and the
        // stage.
        initializedAll = true;
    }

    void ReadQuest()
    {
        // An arena has no quest, so the fields read as zero and the tests below turn both flags
        // off.
        var quest = IsArena ? default : MasterUtil.GetQuestMst(QuestRequest.QuestID);
        Rules = new(quest.BATTLE_TIME, !IsArena && (BattleDebug.IsActive || quest.CONTINUE != 0),
            !IsArena && (quest.QUEST_ID == 0 || quest.DISP_WAVE_EFFECT != 0), QuestPhaseDirector.IsTutorialQuest);
        // A quest without an entry yields a default whose ClearCnt is 0, so it counts as not
        // cleared.
        Progress.QuestCleared = quest.QUEST_ID != 0
            && Store.UserQuestInfoList.GetValueOrDefault(quest.QUEST_ID).ClearCnt > 0;
    }

    IEnumerator LoadHud()
    {
        yield return null;
        Hud.LoadTemplates();
        while (Hud.IsLoadingTemplates) yield return null;
        // Needs the templates, and comes before battleLocal is handed on below.
        Hud.SetUp();
        StatePlayMng.OnLoaded(Hud.battleLocal);
        BreakController.OnLoaded(Hud.battleLocal);
        Steering.Begin();
        Bullets.Create();
        while (Hud.IsLoading) yield return null;
    }

    /// <summary>Tells the player that there is nothing to fight, and leaves.</summary>
    void Abandon(string why)
    {
        Vantrel.Log.Warn(why);
        Common.FadeOut(0, null);
        Dialogs.Tell(UiBuiltInMsg.MSG_BUILTIN_DATA_19000050, UiBuiltInMsg.MSG_BUILTIN_DATA_19000051,
            UiBuiltInMsg.MSG_BUILTIN_ARENA_003, () =>
        {
            // An arena battle is left as a retirement, a quest as a loss.
            if (IsArena) scene.AfterArenaBattle(isRetire: true);
            else scene.AfterBattle(isWin: false);
        });
    }
}
