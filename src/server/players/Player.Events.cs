using static Tessary.ConnectkeyConst;

namespace Vantrel.Server.Players;

public sealed partial class Player
{
    /// <summary>The round in which the points of each limited event were earned.</summary>
    public readonly Records<T_EVENT_ROUND, EventRound> EventRounds = new((ref r) => ref r.EventId) { IsSecret = true };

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

/// <summary>The last attack on the player's defence party.</summary>
public struct ArenaVisit
{
    public int Day;
    public bool IsUnread;
}

/// <summary>Only in the player's file.</summary>
public sealed class T_EVENT_ROUND() : RecordTable<T_EVENT_ROUND, EventRound>(
    Column(P_EVENT_ID, (ref r) => ref r.EventId),
    Column(P_RESET_CNT, (ref r) => ref r.Round));

/// <summary>Only in the player's file.</summary>
public sealed class T_ARENA_VISIT() : RecordTable<T_ARENA_VISIT, ArenaVisit>(
    Column(P_LAST_ACCESS_YMD, (ref r) => ref r.Day),
    Column(P_STATE, (ref r) => ref r.IsUnread));
