using static Tessary.ActionkeyConst;

namespace Tessary.Connect;

/// <param name="harvestType">1 for the one spot, 2 for all of them.</param>
public sealed class SoulSpotHarvestRequest(int harvestType, int soulSpotId = 0)
    : UserRequest(AT_SOUL_SPOT_HARVEST, ATK_SOUL_SPOT_HARVEST, URL_SOUL_SPOT_HARVEST)
{
    public const int OneSpot = 1, AllSpots = 2;

    protected override void CreateOperation() => AddBody(
        T_OPE_SOUL_SPOT.ClassName(),
        harvestType == OneSpot
            ? T_OPE_SOUL_SPOT.GetJsonHarvestSingle(harvestType, soulSpotId)
            : T_OPE_SOUL_SPOT.GetJsonHarvestMulti(harvestType));
}
