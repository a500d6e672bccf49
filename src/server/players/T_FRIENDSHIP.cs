using Tessary.Connect;
using static Tessary.ConnectkeyConst;

namespace Vantrel.Server.Players;

/// <summary>Only in the player's file.</summary>
public sealed class T_FRIENDSHIP() : RecordTable<T_FRIENDSHIP, Friendship>(nameof(T_FRIENDSHIP),
    Column(P_FRIEND_ID, (ref r) => ref r.FriendId),
    Column(P_STATE, (ref r) => ref r.State),
    Column(P_FAVORITE, (ref r) => ref r.IsFavorite));
