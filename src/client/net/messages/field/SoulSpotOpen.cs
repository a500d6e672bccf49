using static Tessary.ActionkeyConst;

namespace Tessary.Connect;

public sealed class SoulSpotOpen(int soulSpotId)
    : UserRequest(AT_SOUL_SPOT_OPEN, ATK_SOUL_SPOT_OPEN, URL_SOUL_SPOT_OPEN, T_OPE_SOUL_SPOT.GetJson(soulSpotId));
