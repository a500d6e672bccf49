using static Tessary.ActionkeyConst;

namespace Tessary.Connect;

public sealed class CycleAreaUpdate() : UserRequest(AT_CYCLE_AREA_UPDATE, ATK_CYCLE_AREA_UPDATE, URL_CYCLE_AREA_UPDATE);
