using Tessary.Connect;
using static Tessary.ConnectkeyConst;

namespace Vantrel.Server.Players;

/// <summary>Only in the player's file.</summary>
public sealed class T_QUEST_RUN() : RecordTable<T_QUEST_RUN, QuestRun>(nameof(T_QUEST_RUN),
    Column(P_REIN_FRIEND_ID, (ref r) => ref r.SupportFriendId),
    Column(P_RESET_CNT, (ref r) => ref r.ContinueCnt));
