using static Tessary.ActionkeyConst;

namespace Tessary.Connect;

public sealed class CycleHomeUpdate() : UserRequest(AT_CYCLE_HOME_UPDATE, ATK_CYCLE_HOME_UPDATE, URL_CYCLE_HOME_UPDATE);
