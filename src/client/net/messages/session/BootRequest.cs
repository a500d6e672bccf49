using static Tessary.ActionkeyConst;

namespace Tessary.Connect;

public sealed class BootRequest() : UserRequest(AT_BOOT, ATK_BOOT, URL_BOOT);
