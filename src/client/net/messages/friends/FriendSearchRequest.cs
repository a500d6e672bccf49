using static Tessary.ActionkeyConst;

namespace Tessary.Connect;

/// <param name="id">The friend id as the player typed it; what is no number finds nobody.</param>
public sealed class FriendSearchRequest(string id) : UserRequest(AT_FRIEND_SEARCH, ATK_FRIEND_SEARCH, URL_FRIEND_SEARCH,
    T_OPE_FRIEND.GetJsonFriendSend(int.TryParse(id, CultureInfo.InvariantCulture, out var friendID) ? friendID : 0));
