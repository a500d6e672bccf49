using static Tessary.ActionkeyConst;

namespace Tessary.Connect;

public sealed class FriendFavorite(int friendID, int isFavorite)
    : UserRequest(AT_FRIEND_FAVORITE, ATK_FRIEND_FAVORITE, URL_FRIEND_FAVORITE,
        T_OPE_FRIEND.GetJsonFriendFavorite(friendID, isFavorite));
