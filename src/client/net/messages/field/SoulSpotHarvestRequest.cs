using static Tessary.ActionkeyConst;

namespace Tessary.Connect;

public enum SoulHarvestType { SoulHarvestTypeSingle = 1, SoulHarvestTypeMulti = 2 }

public sealed class SoulSpotHarvestRequest(SoulHarvestType harvestType, int soulSpotId = 0)
    : UserRequest(AT_SOUL_SPOT_HARVEST, ATK_SOUL_SPOT_HARVEST, URL_SOUL_SPOT_HARVEST,
        harvestType == SoulHarvestType.SoulHarvestTypeSingle
            ? T_OPE_SOUL_SPOT.GetJsonHarvestSingle((int)harvestType, soulSpotId)
            : T_OPE_SOUL_SPOT.GetJsonHarvestMulti((int)harvestType));
