/*
 * Asks for suggested friends and adds no values of its own.
 */
namespace Tessary.Connect;

[ServerAction("FRIEND_SUGGEST", "csD89bBI", "2gFAGykyKFvfP5Mk", "sgDa3QGhIm56TWPU", Error = "0711")]
public sealed class FriendSuggestRequest : UserRequest;
