/*
 * Places the facilities and decides what a tap on one does. The first tap on a closed facility
 * only opens it, with effect and sound. A tap on an open one stores it in selectFacility and then
 * either plays a story that is due or goes straight to the facility's scene. Both ways read
 * selectFacility, so it has to be set before either starts.
 */
using Tessary.AreaMap;
using Tessary.Master;
using Signal = Ovrane.StateMachineDelegator.Signal;

namespace Tessary.Scene;

public sealed partial class AreaMapScene
{
    static readonly FaderParam FacilityFade = new(1, 0);

    [Authored] UIRect facilityRoot;
    [Authored("template")] FacilityEntity facilityEntity;

    readonly List<FacilityEntity> facilityGroups = [];
    FacilityEntity selectFacility;

    IEnumerator SetupFacilitys() => Populate(dataInfo.validityFacilityMst, areaMapData.facilityInfos,
        static (row, info) => row.AREA_FACILITY_ID == info.FacilityId, InstantiateFacilityEntity);

    void InstantiateFacilityEntity(AreaFacilityMst row, FacilityInfo info)
    {
        var facility = PlaceAt(facilityEntity, $"facility{info.FacilityId}", facilityRoot,
            info.Position * AreaMapObjBase.PosScale);
        // The extra position is scaled like the main one, so that both are in the map's units.
        facility.SetData(row, info.ExPos * AreaMapObjBase.PosScale);
        facility.SetButtonCallback(() => OnTapFacility(facility), scrollRect);
        facilityGroups.Add(facility);
    }

    void OnTapFacility(FacilityEntity facility)
    {
        if (!isEnableTap) return;
        if (!facility.IsOpen)
        {
            // Opening works even while the map's page is hidden, and brings it back. Entering
            // requires the page to be visible already.
            if (!areaMapPage.IsVisible) areaMapPage.Show(true);
            PlayAt(releaseEffect, facility);
            GameSound.PlaySe(UISoundIDs.AreaMapDungeonRelease);
            facility.Opened();
        }
        else if (areaMapPage.IsVisible)
        {
            selectFacility = facility;
            if (FacilityStory.Find(facility.FacilityType, facility.FacilityInfo) is { } story) StateAdv(story);
            else Transition(StateFacilityScenePush);
        }
    }

    void StateFacilityScenePush(Signal signal)
    {
        // Runs on each signal of the state, and the scene changes only once HasSentJobs agrees.
        if (HasSentJobs(signal)) ScenePush(SceneTypes.Facility, Entrance(false), FacilityFade, OnScenePushCallback);
    }

    void StateAdv(FacilityStory story)
    {
        // No state change takes place on this way, so taps are turned off here by hand.
        EnableTap(false);
        // The story's follow-up is fixed before it starts: either into the facility, or back to
        // the map, opened at this same facility.
        SceneParameters nextSceneParam = story.Enters
            ? Entrance(story.IsAdvEnd)
            : new AreaMapSceneParameters(AreaMapSceneParameters.DispTypes.Facility, selectFacility.FacilityId, false);
        var nextScene = story.Enters ? SceneTypes.Facility : SceneTypes.AreaMap;
        PushStory(new AdvSceneParameters(story.AdvId, nextScene, nextSceneParam) { ClearCallback = story.OnCleared });
    }

    /// <summary>
    /// The flag tells the facility whether a story has just ended. Entering directly passes false.
    /// </summary>
    FacilitySceneParameters Entrance(bool isAdvEnd) =>
        new(selectFacility.FacilityId, selectFacility.FacilityType, selectFacility.AreaID, isAdvEnd);
}
