using static Tessary.ActionkeyConst;

namespace Tessary.Connect;

public sealed class InitializeRequest() : UserRequest(AT_INITIALIZE, ATK_INITIALIZE, URL_INITIALIZE);
