/*
 * Sends a friend id together with isFavorite, passed on as an int.
 */
namespace Tessary.Connect;

[ServerAction("FRIEND_FAVORITE", "3k0dWv79", "2TzJxWpiEGBcHyFm", "rvcZcmM69NNCpl3b", Error = "0707")]
public sealed class FriendFavorite(int friendID, int isFavorite)
    : UserRequest(T_OPE_FRIEND.GetJsonFriendFavorite(friendID, isFavorite));
