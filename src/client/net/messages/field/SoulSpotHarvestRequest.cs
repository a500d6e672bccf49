/*
 * Requests a soul harvest from one spot or from many.
 */
namespace Tessary.Connect;

public enum SoulHarvestType { SoulHarvestTypeSingle = 1, SoulHarvestTypeMulti = 2 }

/// <summary>
/// Type 1 sends the spot id too; for other types soulSpotId is ignored and only the type goes out.
/// </summary>
[ServerAction("SOUL_SPOT_HARVEST", "mfU57c2t", "bKvLroNC4MqylHpL", "7TnjXXNvtYeltSIs", Error = "0402")]
public sealed class SoulSpotHarvestRequest(SoulHarvestType harvestType, int soulSpotId = 0)
    : UserRequest(harvestType == SoulHarvestType.SoulHarvestTypeSingle
            ? T_OPE_SOUL_SPOT.GetJsonHarvestSingle((int)harvestType, soulSpotId)
            : T_OPE_SOUL_SPOT.GetJsonHarvestMulti((int)harvestType));
