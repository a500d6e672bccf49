/*
 * Sends the CREATE_USER action without a table of its own.
 */
namespace Tessary.Connect;

[ServerAction("CREATE_USER", "avgp6I9P", "7QjZ0bjUkXw9bKra", "cml3VanprYdHx9HE", Error = "0102")]
public sealed class CreateUserRequest() : UserRequest;
