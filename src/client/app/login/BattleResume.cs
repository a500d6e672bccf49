using Tessary.Battle.Log;
using Vantrel.Platform;
using static Tessary.Battle.Log.BattleSave;
using static Tessary.Constants.Game.UiBuiltInMsg;

namespace Tessary.Scene;

/// <summary>Settles the battle that the last run left unfinished: the player goes on with it or gives it up.</summary>
public sealed class BattleResume(IBattles battles)
{
    /// <summary>Updates between the answer and the request.</summary>
    const int RestartDelay = 30;

    const int ArenaTimeoutMinutes = 10;

    bool hasReportedArena;

    /// <summary>The player is in the battle again.</summary>
    public bool HasStartedQuest { get; private set; }

    static DataManager Store => DataManager.Instance;

    /// <summary>Runs until nothing is left to settle.</summary>
    public IEnumerator Settle()
    {
        while (!HasStartedQuest && !hasReportedArena && CheckQuestToResume() is var result && result != Result.None)
        {
            yield return result switch
            {
                Result.Ok => StateResumeQuest(isSaved: true),
                Result.DataError => StateResumeDataError(),
                Result.VersionError => StateResumeVersionError(),
                // The program ended before the server's answer came: the quest has yet to begin.
                Result.MagicError => StateResumeQuest(isSaved: false),
                Result.ArenaTaskKilled => StateResumeArenaTaskKilled(),
                Result.ArenaTimeout => StateResumeArenaTimeout(),
                _ => StateResumeArenaWinLose(),
            };
        }
    }

    public Result CheckQuestToResume()
    {
        if (Store.QuestResumeInfo is { QuestId: not 0, QuestState: 0 })
            return CheckQuest(Store.QuestResumeInfo.QuestId);
        if (Store.UserArenaInfo.arena_battle_state == 0) return Result.None;
        if (battles.LoadSave(out var save) != Result.Ok || !save.IsArena
            || save.MagicNumber != Store.UserQuestStartInfo.QuestStartTime)
            return Result.None;
        var minutes = Math.Ceiling((Clock.UtcNow - save.StartTime).TotalMinutes);
        return save.Status switch
        {
            Status.ArenaStart => Result.ArenaTaskKilled,
            Status.ArenaWin => minutes < ArenaTimeoutMinutes ? Result.ArenaRequireWin : Result.ArenaTimeout,
            Status.ArenaLose => Result.ArenaRequireLose,
            _ => Result.None,
        };
    }

    Result CheckQuest(int questId)
    {
        var result = battles.LoadSave(out var save);
        if (result == Result.None || (result == Result.Ok
            && (!save.IsQuest || save.QuestId != questId
                || save.MagicNumber != Store.UserQuestStartInfo.QuestStartTime)))
            result = Result.MagicError;
        if (result != Result.Ok) battles.DiscardSave();
        QuestRequest.QuestID = questId;
        SetNpcResume(questId);
        return result;
    }

    /// <summary>In quests of limited events the first non-player character on the list supports the player.</summary>
    static void SetNpcResume(int questId)
    {
        var quest = MasterUtil.GetLimitedEventQuestMst(questId);
        if (quest.QUEST_ID != questId) return;
        foreach (var part in (quest.REIN_NPC_INFOValue() ?? "").Split(','))
        {
            if (!int.TryParse(part, CultureInfo.InvariantCulture, out var npcId)) continue;
            QuestRequest.SetRainforceNpcData(npcId, true);
            return;
        }
    }

    /// <param name="isSaved">It goes on where it was left; otherwise from its first phase.</param>
    IEnumerator StateResumeQuest(bool isSaved)
    {
        while (true)
        {
            var resumes = LoginQuestions.Ask(MSG_BUILTIN_RESUME_19000000, MSG_BUILTIN_RESUME_19000001,
                MSG_BUILTIN_RESUME_19000002, MSG_BUILTIN_RESUME_19000003);
            yield return resumes;
            if (resumes.Value) break;
            var retires = new Answer<bool>();
            yield return AskToRetire(retires);
            if (!retires.Value) continue;
            yield return StateAbortQuest();
            yield break;
        }
        for (var i = 0; i < RestartDelay; i++) yield return null;
        var restart = ServerCall.SendAlone(new QuestRequest.Restart());
        yield return restart;
        if (!restart.Succeeded) yield break;
        HasStartedQuest = true;
        QuestPhaseDirector.SetupAndStartQuest(QuestRequest.QuestID, forResume: isSaved);
    }

    IEnumerator StateResumeDataError() =>
        UpdateRetireSequence(MSG_BUILTIN_DATA_19000050, MSG_BUILTIN_DATA_19000051, MSG_BUILTIN_DATA_19000052);

    IEnumerator StateResumeVersionError() =>
        UpdateRetireSequence(MSG_BUILTIN_VERSION_19000100, MSG_BUILTIN_VERSION_19000101, MSG_BUILTIN_VERSION_19000102);

    IEnumerator StateResumeArenaTaskKilled() => StateAbortArena(MSG_BUILTIN_ARENA_002);

    IEnumerator StateResumeArenaTimeout() => StateAbortArena(MSG_BUILTIN_ARENA_010);

    /// <summary>Tells why the battle can't go on, again and again until the player gives it up.</summary>
    IEnumerator UpdateRetireSequence(UiBuiltInMsg title, UiBuiltInMsg text, UiBuiltInMsg button)
    {
        var retires = new Answer<bool>();
        while (!retires.Value)
        {
            yield return LoginQuestions.Tell(title, text, button);
            yield return AskToRetire(retires);
        }
        yield return StateAbortQuest();
    }

    static IEnumerator AskToRetire(Answer<bool> retires)
    {
        yield return Wait.Seconds(0.4f);
        var answer = LoginQuestions.Ask(MSG_BUILTIN_RESUME_19000004, MSG_BUILTIN_RESUME_19000005,
            MSG_BUILTIN_RESUME_19000006, MSG_BUILTIN_RESUME_19000007);
        yield return answer;
        retires.Give(answer.Value);
        if (!answer.Value) yield return Wait.Seconds(0.6f);
    }

    IEnumerator StateAbortQuest()
    {
        QuestRequest.QuestID = Store.QuestResumeInfo.QuestId;
        // Refused or not, the player has given up: asking again would keep them from ever getting home.
        yield return ServerCall.SendAlone(new QuestRequest.GiveUp());
        Store.QuestResumeInfo.QuestId = 0;
        battles.ExpireSave();
    }

    IEnumerator StateAbortArena(UiBuiltInMsg text)
    {
        yield return LoginQuestions.Tell(MSG_BUILTIN_ARENA_001, text, MSG_BUILTIN_ARENA_003);
        QuestRequest.QuestID = 0;
        yield return QuestPhaseDirector.StaticSendArenaRetire(null);
        battles.ExpireSave();
    }

    IEnumerator StateResumeArenaWinLose()
    {
        // A report that fails keeps its save, for the next login.
        hasReportedArena = true;
        yield return battles.FinishArena();
    }
}
