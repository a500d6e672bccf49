namespace Tessary.Connect;

/// <param name="id">The friend id as the player typed it; what is no number finds nobody.</param>
[ServerAction("FRIEND_SEARCH", "a7Q8ivWG", "LERE6Z0iU6V0oASa", "P0X0SA7xi0dkAYoy", Error = "0704")]
public sealed class FriendSearchRequest(string id)
    : UserRequest(T_OPE_FRIEND.GetJsonFriendSend(
        int.TryParse(id, CultureInfo.InvariantCulture, out var friendID) ? friendID : 0));
