using static Tessary.ConnectkeyConst;

namespace Vantrel.Server.Players;

public sealed partial class Player
{
    /// <summary>The round in which the points of each limited event were earned.</summary>
    public readonly Records<T_EVENT_ROUND, EventRound> EventRounds = new((ref r) => ref r.EventId) { IsSecret = true };

    public readonly Rows<T_LEFT_ROUND, LeftRound> LeftRounds = new() { IsSecret = true };

    /// <summary>To whom the player has turned on that day. Former days are forgotten.</summary>
    public ref FriendUseInfo FriendUseOn(int day)
    {
        if (!FriendUse.Has(day)) FriendUse.Clear();
        return ref FriendUse[day];
    }

    public readonly Record<T_ARENA_VISIT, ArenaVisit> ArenaVisit = new() { IsSecret = true };
}

public struct EventRound
{
    public int EventId, Round;
}

/// <summary>
/// What the player had reached in a round of an event when another one began. It comes back with that round, if only
/// the machine's clock was wrong.
/// </summary>
public struct LeftRound
{
    public int EventId, Round, EventPoint, RankingPoint;
    /// <summary>The prizes that were taken, as flags, and the missions by their flags.</summary>
    public string Prizes, Missions;
    /// <summary>How often each quest was cleared, as "9111:2,9112:5".</summary>
    public string Clears;
}

/// <summary>
/// The last attack on the player's defence party, the shield that keeps others away, and whose choice the party is.
/// </summary>
public struct ArenaVisit
{
    public int Day;
    public bool IsUnread;
    /// <summary>By the clock that the machine had then.</summary>
    public string ShieldFrom, ShieldUntil;
    public bool HasPartyOfQuests;
}

/// <summary>Only in the player's file.</summary>
public sealed class T_EVENT_ROUND() : RecordTable<T_EVENT_ROUND, EventRound>(
    Column(P_EVENT_ID, (ref r) => ref r.EventId),
    Column(P_RESET_CNT, (ref r) => ref r.Round));

/// <summary>Only in the player's file.</summary>
public sealed class T_LEFT_ROUND() : RecordTable<T_LEFT_ROUND, LeftRound>(
    Column(P_EVENT_ID, (ref r) => ref r.EventId),
    Column(P_RESET_CNT, (ref r) => ref r.Round),
    Column(P_EVENT_POINT, (ref r) => ref r.EventPoint),
    Column(P_RANKING_POINT, (ref r) => ref r.RankingPoint),
    Column(P_REWARD_INFO, (ref r) => ref r.Prizes),
    Column(P_CLEAR_INFO, (ref r) => ref r.Missions),
    Column(P_ARCHIVE_INFO, (ref r) => ref r.Clears));

/// <summary>Only in the player's file.</summary>
public sealed class T_ARENA_VISIT() : RecordTable<T_ARENA_VISIT, ArenaVisit>(
    Column(P_LAST_ACCESS_YMD, (ref r) => ref r.Day),
    Column(P_STATE, (ref r) => ref r.IsUnread),
    Column(P_STARTDATE, (ref r) => ref r.ShieldFrom),
    Column(P_ENDDATE, (ref r) => ref r.ShieldUntil),
    Column(P_DECK_TYPE, (ref r) => ref r.HasPartyOfQuests));
