using static Tessary.ActionkeyConst;

namespace Tessary.Connect;

public sealed class SoulTankLvUpRequest(int soulType, bool isUseCrystal)
    : UserRequest(AT_SOUL_TANK_LV_UP, AT_SOUL_TANK_LV_UP, URL_SOUL_TANK_LV_UP,
        T_OPE_SOUL_SPOT.GetJsonSoulTankLvUp(soulType, isUseCrystal));
