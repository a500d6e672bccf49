using static Tessary.ActionkeyConst;

namespace Tessary.Connect;

public sealed class FriendSuggestRequest() : UserRequest(AT_FRIEND_SUGGEST, ATK_FRIEND_SUGGEST, URL_FRIEND_SUGGEST);
