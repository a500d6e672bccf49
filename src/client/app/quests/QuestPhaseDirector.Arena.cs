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
        (QuestFailedScene, ArenaBattleEndScene, ArenaRetireAnchor) = (SceneTypes.Arena, clearedScene, retireAnchor);
        yield return null;
        NextQuestPhase();
    }

    /// <param name="remainings">Units that still stand: the player's, then the enemy's.</param>
    public void SendArenaResult(bool isWin, List<T_ARENA_BATTLE_UNIT_INFO.UnitInfo> unitInfos, int[] remainings,
        Action? callback)
    {
        var state = isWin ? ArenaBattleState.ArenaBattleStateStartWin : ArenaBattleState.ArenaBattleStateStartLose;
        SendArenaEnd(state, remainings, unitInfos, noBackDrop: false);
        StartRoutine(AfterReport(callback));
    }

    public void SendArenaRetire(Action? callback, int[]? remainings)
    {
        StaticSendArenaRetire(remainings, true);
        StartRoutine(AfterReport(callback));
    }

    /// <summary>Gives the battle up, whether or not it is being fought.</summary>
    /// <param name="remainings">All enemies stand, and nobody else, where none are given.</param>
    public static void StaticSendArenaRetire(int[]? remainings, bool noBackDrop) =>
        SendArenaEnd(ArenaBattleState.ArenaBattleStateStartLose, remainings ?? [0, PartySize], null, noBackDrop);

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
        var target = new ArenaSceneParameters { Anchor = isRetire ? ArenaRetireAnchor : "" };
        Leave(isRetire ? QuestFailedScene : ArenaBattleEndScene, target, ArenaEndFade);
        DestroyInstance();
    }

    static void SendArenaEnd(ArenaBattleState state, int[] remainings,
        List<T_ARENA_BATTLE_UNIT_INFO.UnitInfo>? unitInfos, bool noBackDrop)
    {
        ClearArenaResult();
        ConnectManager.Instance.AddRequest(
            new ArenaBattleEndRequest((int)state, remainings[0], remainings[1], unitInfos));
        ConnectManager.Instance.ConnectStart(true, noBackDrop);
    }
}
