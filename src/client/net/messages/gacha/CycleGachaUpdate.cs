using static Tessary.ActionkeyConst;

namespace Tessary.Connect;

public sealed class CycleGachaUpdate()
    : UserRequest(AT_CYCLE_GACHA_UPDATE, ATK_CYCLE_GACHA_UPDATE, URL_CYCLE_GACHA_UPDATE);
