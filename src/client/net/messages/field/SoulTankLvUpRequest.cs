/*
 * Requests a tank level-up for one soul type, passing on the choice to use crystals.
 */
namespace Tessary.Connect;

[ServerAction("SOUL_TANK_LV_UP", "4Com8bIh", "CBzeBnapRsN5fqMJ", "KA3pvfTyspiTGGGz", RepeatsId = true, Error = "0405")]
public sealed class SoulTankLvUpRequest(int soulType, bool isUseCrystal)
    : UserRequest(T_OPE_SOUL_SPOT.GetJsonSoulTankLvUp(soulType, isUseCrystal));
