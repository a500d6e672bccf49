using static Tessary.ActionkeyConst;

namespace Tessary.Connect;

public sealed class CreateUserRequest() : UserRequest(AT_CREATE_USER, ATK_CREATE_USER, URL_CREATE_USER);
