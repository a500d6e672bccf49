/*
 * Runs an arena battle as quest 0. Both start methods clear the phase and run BeginArena, which
 * stores the scenes and anchor to leave by and then calls NextQuestPhase. Results and retirements
 * go out through SendArenaEnd, and AfterReport calls back when the call is done, or destroys the
 * director if a scene change has begun. CloseArenaEnd leaves by the stored values, so they must be
 * set before it.
 */
using Tessary.Battle.Log;

namespace Tessary;

/// <summary>Battles of the arena, and recorded ones to watch.</summary>
public sealed partial class QuestPhaseDirector
{
    const int ArenaQuest = 0, PartySize = 4;
    const float ArenaEndFade = 0.01f;

    public static string ArenaRetireAnchor { get; private set; } = "";
    public static SceneTypes ArenaBattleEndScene { get; private set; } = SceneTypes.ArenaResult;

    public void StartArenaBattle()
    {
        Progress.ClearPhase();
        // Saved before the battle begins; StartArenaBattleWatch makes no such save.
        Battles.Save(BattleSave.Status.ArenaStart, true);
        StartRoutine(BeginArena(SceneTypes.ArenaResult, ""));
    }

    /// <param name="retireAnchor">Where in the arena the player goes on afterwards.</param>
    public void StartArenaBattleWatch(string retireAnchor)
    {
        Progress.ClearPhase();
        StartRoutine(BeginArena(SceneTypes.Arena, retireAnchor));
    }

    IEnumerator BeginArena(SceneTypes clearedScene, string retireAnchor)
    {
        Battles.Begin(ArenaQuest);
        QuestFailedScene = SceneTypes.Arena;
        ArenaBattleEndScene = clearedScene;
        ArenaRetireAnchor = retireAnchor;
        yield return null;
        // In the arena this looks up phase 1, whatever number the progress holds.
        NextQuestPhase();
    }

    /// <param name="remainings">Units that still stand: the player's, then the enemy's.</param>
    public void SendArenaResult(bool isWin, List<T_ARENA_BATTLE_UNIT_INFO.UnitInfo> unitInfos, int[] remainings,
        Action? callback)
    {
        // The enum's number is what goes out: 2 for a win, 3 for a loss. Retiring sends 3 as well.
        var state = isWin ? ArenaBattleState.ArenaBattleStateStartWin : ArenaBattleState.ArenaBattleStateStartLose;
        StartRoutine(AfterReport(SendArenaEnd(state, remainings, unitInfos, WaitingSign.Cover), callback));
    }

    public void SendArenaRetire(Action? callback, int[]? remainings)
    {
        StartRoutine(AfterReport(StaticSendArenaRetire(remainings, WaitingSign.Sign), callback));
    }

    /// <summary>Gives the battle up, whether or not it is being fought.</summary>
    /// <param name="remainings">All enemies stand, and nobody else, where none are given.</param>
    public static ServerCall StaticSendArenaRetire(int[]? remainings, WaitingSign sign = WaitingSign.Cover) =>
        SendArenaEnd(ArenaBattleState.ArenaBattleStateStartLose, remainings ?? [0, PartySize], null, sign);

    public static void ClearArenaResult()
    {
        var store = DataManager.Instance;
        store.ArenaBattleResultList.Clear();
        store.OpeArenaBattleLogUploadList.Clear();
        store.ArenaBattleEndResult = default;
    }

    /// <summary>Leaves an arena battle.</summary>
    public static void CloseArenaEnd(bool isRetire)
    {
        // Only a retirement hands the anchor on; otherwise the end scene opens with an empty one.
        var target = new ArenaSceneParameters { Anchor = isRetire ? ArenaRetireAnchor : "" };
        Leave(isRetire ? QuestFailedScene : ArenaBattleEndScene, target, ArenaEndFade);
        DestroyInstance();
    }

    /// <summary>
    /// Needs at least two entries in remainings: the player's count at 0, the enemy's at 1.
    /// </summary>
    static ServerCall SendArenaEnd(ArenaBattleState state, int[] remainings,
        List<T_ARENA_BATTLE_UNIT_INFO.UnitInfo>? unitInfos, WaitingSign sign)
    {
        // Emptied before the request is made, so nothing from an earlier battle is taken for its
        // answer.
        ClearArenaResult();
        DataManager.Instance.ArenaStakesBefore = DataManager.Instance.ArenaStakes;
        return ServerCall.SendAlone(
            new ArenaBattleEndRequest((int)state, remainings[0], remainings[1], unitInfos), sign);
    }
}
