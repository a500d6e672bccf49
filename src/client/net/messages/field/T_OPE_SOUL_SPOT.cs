/*
 * Builds the bodies for the soul spot and soul tank requests. Most methods list their columns
 * explicitly, so each body holds just what its action needs.
 */
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

[Wire("1Z8WIb3f")]
public sealed class T_OPE_SOUL_SPOT()
    : WireTable<T_OPE_SOUL_SPOT>(P_HARVEST_TYPE, P_SOUL_SPOT_ID)
{
    public static JsonKeyValue GetJson(int soulSpotId) => Row([P_SOUL_SPOT_ID], soulSpotId);

    public static JsonKeyValue GetJsonTune(int soulSpotId, bool isUseCrystal) =>
        Row([P_SOUL_SPOT_ID, P_ADDITION_DIA], soulSpotId, isUseCrystal);

    /// <summary>
    /// With no column list, values follow the constructor's order, so harvestType must stay first.
    /// </summary>
    public static JsonKeyValue GetJsonHarvestSingle(int harvestType, int soulSpotId) => Row(harvestType, soulSpotId);

    public static JsonKeyValue GetJsonHarvestMulti(int harvestType) => Row([P_HARVEST_TYPE], harvestType);

    public static JsonKeyValue GetJsonSoulTankLvUp(int soulType, bool isUseCrystal) =>
        Row([P_SOUL_TYPE, P_ADDITION_DIA], soulType, isUseCrystal);
}
