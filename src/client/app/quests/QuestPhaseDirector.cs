using Tessary.Battle;
using Tessary.Battle.Log;

namespace Tessary;

/// <summary>
/// Leads the player through a quest: its phases are stories and battles, whose scenes hand back to it when they end. It
/// runs the arena's battles in the same way, as a quest of one phase.
/// </summary>
public sealed partial class QuestPhaseDirector : SingletonComponent<QuestPhaseDirector>
{
    const float MusicFade = 2;
    const int HomeReturnScene = 1;

    public const SceneTypes QuestClearedScene = SceneTypes.BattleResult, AfterResultScene = SceneTypes.Home;

    /// <summary>Leads into the phase that comes next; whoever leads elsewhere takes its place.</summary>
    Routine? way;

    /// <summary>A phase was chosen and hasn't begun: an end that is reported now is that of the one before.</summary>
    bool isOnTheWay;

    bool startForResume, shouldBeResumeBattle;

    /// <summary>The server has been told of the quest's end: no phase follows any more.</summary>
    public bool IsReported { get; private set; }

    public static SceneTypes QuestFailedScene { get; private set; } = SceneTypes.Home;

    static BattleDataInfo Progress => DataManager.Instance.BattleDataInfo;

    static IBattles Battles => AppManager.Battles;

    static SceneController Controller => AppManager.Instance.SceneController;

    public static bool IsArena =>
        IsPlayback || DataManager.Instance.BattleSetupInfo is { BattleType: BattleType.Arena };

    public static bool IsPlayback => DataManager.Instance.BattleSetupInfo is { BattleType: BattleType.PlaybackArena };

    /// <summary>The player is on the quest that everybody starts with.</summary>
    public static bool IsTutorialQuest => IsInitialQuest(QuestRequest.QuestID);

    /// <summary>The server has told what the quest consists of.</summary>
    public static void SetupAndStartQuest(int questID, bool forResume)
    {
        QuestRequest.QuestID = questID;
        var store = DataManager.Instance;
        store.SetNpcInfo(questID, Progress.NpcList);
        store.BattleSetupInfo = store.CreateBattleSetupInfo();
        // The music by itself as well, or its player would take it for still playing.
        GameSound.FadeOutBgm(MusicFade);
        GameSound.FindSoundPlayer()?.FadeOut(MusicFade);
        Instance.StartQuestPhase(forResume);
        TellAnalytics(questID);
    }

    public void StartQuestPhase(bool forResume)
    {
        startForResume = shouldBeResumeBattle = forResume;
        Progress.ClearPhase();
        DataManager.Instance.QuestResultList.Clear();
        GetQuestPhaseInfo();
        if (forResume) Progress.PhaseNo = Battles.Restore();
        isOnTheWay = IsReported = false;
        Lead(Begin());
    }

    /// <summary>Completes what the server tells of the phases.</summary>
    public static void GetQuestPhaseInfo()
    {
        foreach (var row in MasterUtil.GetQuestPhaseMstList(QuestRequest.QuestID))
        {
            var index = row.PHASE_TYPE == (int)QuestPhaseType.Battle ? Progress.FindPhaseMst(row.PHASE_NO) : -1;
            if (index >= 0)
                Progress.QuestPhaseMstList[index] =
                    Progress.QuestPhaseMstList[index] with { WaveStartAnimType = row.WAVESTART_ANIM_TYPE };
        }
    }

    /// <summary>The battle scene is to go on with the battle that was saved.</summary>
    public bool BeShouldResumeBattle() => shouldBeResumeBattle;

    public void ClearResume() => shouldBeResumeBattle = false;

    protected override void OnUpdate() => Battles.UpdateScript();

    protected override void OnDestroyed() => Battles.End();

    IEnumerator Begin()
    {
        Battles.Begin(QuestRequest.QuestID);
        if (!startForResume) Battles.Save(BattleSave.Status.QuestStart, true);
        // The screen may still be on its way to being covered.
        do yield return null;
        while (CommonUIManager.Instance.IsFadeActive());
        yield return Battles.LoadEncounter();
        var quest = MasterUtil.GetQuestMst(QuestRequest.QuestID);
        QuestFailedScene = quest.FAIL_RETURN_SCENE == HomeReturnScene ? SceneTypes.Home : SceneTypes.AreaMap;
        if (quest.BATTLE_SCRIPT_ID != 0 && MasterUtil.GetResourceFile(quest.BATTLE_SCRIPT_ID, out var script, out _))
            yield return Battles.LoadScript(script);
        while (Battles.IsScriptRunning) yield return null;
        NextQuestPhase();
    }

    void Lead(IEnumerator steps)
    {
        StopRoutine(way);
        way = StartRoutine(steps);
    }

    static bool IsInitialQuest(int questId) =>
        int.TryParse(MasterUtil.GetDefineMstValue(DefineMstConst.DEFINE_INITIAL_QUEST_ID), out var initial)
        && initial != 0 && questId == initial;

    static void TellAnalytics(int questId)
    {
        var quest = MasterUtil.GetQuestMst(questId);
        var analytics = AppManager.Instance.Analytics;
        if (quest.QUEST_CATEGORY == (int)QuestCategory.QuestCategoryFree)
        {
            var dungeon = MasterUtil.GetDungeonMst(quest.DUNGEON_ID).NAMEValue();
            analytics.AnalyticsTrak(AdSdk.TrackList.EventStart, [dungeon ?? ""]);
        }
        else if (quest.QUEST_CATEGORY == (int)QuestCategory.QuestCategoryStory)
        {
            var name = quest.NAMEValue();
            analytics.AnalyticsTrak(AdSdk.TrackList.WorldmapStoryStart, [name ?? "", $"{questId}"]);
        }
    }
}
