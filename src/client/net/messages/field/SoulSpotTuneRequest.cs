using static Tessary.ActionkeyConst;

namespace Tessary.Connect;

/// <summary>Raises a soul spot by a level.</summary>
public sealed class SoulSpotTuneRequest(int soulSpotId, bool isUseCrystal)
    : UserRequest(AT_SOUL_SPOT_TUNE, ATK_SOUL_SPOT_TUNE, URL_SOUL_SPOT_TUNE,
        T_OPE_SOUL_SPOT.GetJsonTune(soulSpotId, isUseCrystal))
{
    public override void OnKpiEvent() =>
        ReportFeat(AdSdk.TrackList.WorldmapSoulsopt, AdSdk.UserProfileList.ExpFlagWorldmapSaulspotStrengthen);
}
