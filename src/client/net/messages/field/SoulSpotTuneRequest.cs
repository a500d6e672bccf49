/*
 * Sends the soul spot's id with the choice to use crystals, and ties the action to world map
 * tracking through OnKpiEvent.
 */
namespace Tessary.Connect;

/// <summary>Raises a soul spot by a level.</summary>
[ServerAction("SOUL_SPOT_TUNE", "F8UBXp0N", "X3Wk5CWMgyxCXSsj", "nc6VAQpB7G8bdqpQ", Error = "0403")]
public sealed class SoulSpotTuneRequest(int soulSpotId, bool isUseCrystal)
    : UserRequest(T_OPE_SOUL_SPOT.GetJsonTune(soulSpotId, isUseCrystal))
{
    public override void OnKpiEvent() =>
        ReportFeat(AdSdk.TrackList.WorldmapSoulsopt, AdSdk.UserProfileList.ExpFlagWorldmapSaulspotStrengthen);
}
