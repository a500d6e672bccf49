using static Tessary.ActionkeyConst;

namespace Tessary.Connect;

public sealed class GetResourceVersion() : UserRequest(AT_GET_RSC_VERSION, ATK_GET_RSC_VERSION, URL_GET_RSC_VERSION);
