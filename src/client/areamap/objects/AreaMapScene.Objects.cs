/*
 * Places the map's findable objects and gives out what they hold. SetupAreaObjects gets each model
 * either from the map's archive or from the ground scene that is already loaded. A tap then leads,
 * by the row's EXECUTE_TYPE, to a request to the server or to a story that sends the same request
 * when it is cleared. PushStory and OnScenePushCallback also serve the facilities.
 */
using Tessary.AreaMap;
using Tessary.Master;
using Tessary.Resources;
using Signal = Ovrane.StateMachineDelegator.Signal;

namespace Tessary.Scene;

public sealed partial class AreaMapScene
{
    const string EmbeddedMark = "am_obj_";
    /// <summary>
    /// The two values of EXECUTE_TYPE that react to a tap.
    /// </summary>
    const int FoundByTap = 1, FoundByStory = 2;

    [Authored] Transform areaObjectRoot;
    [Authored("template")] AreaObjectEntity areaObjectEntity;

    readonly List<AreaObjectEntity> areaObjectGroups = [];
    AreaObjectEntity selectedObject;

    IEnumerator SetupAreaObjects()
    {
        // Loads by object id. They are all started before the first is waited for, so that they
        // can run side by side.
        Dictionary<int, AssetBundleLoadAssetOperation> loadOpe = [];
        foreach (var info in areaMapData.areaObjectInfos)
        {
            var row = dataInfo.validityObjectMst.Find(row => row.AREA_OBJECT_ID == info.ObjectId);
            // Only a skeletal object with a name is loaded. The others go through FindEmbedded
            // below.
            if (row.AREA_OBJECT_TYPE == (int)AreaObjectType.AreaObjectTypeSkeletal && info.ObjectName != "")
                loadOpe[info.ObjectId] = AssetBundleManager.LoadAssetAsync(MapArchive, info.ObjectName,
                    typeof(SceneObject));
        }
        foreach (var load in loadOpe.Values) yield return load;
        yield return Populate(dataInfo.validityObjectMst, areaMapData.areaObjectInfos,
            static (row, info) => row.AREA_OBJECT_ID == info.ObjectId,
            (row, info) => InstantiateAreaObjectEntity(row, info, loadOpe.TryGetValue(info.ObjectId, out var load)
                ? load.GetAsset<SceneObject>()
                : FindEmbedded(info.ObjectName)));
        // Released only after Populate is done, because the entities take their models from these
        // loads.
        foreach (var load in loadOpe.Values) load.Dispose();
    }

    /// <summary>
    /// Null if the name lacks the mark, the ground scene isn't there, or nothing in it has exactly
    /// this name.
    /// </summary>
    SceneObject? FindEmbedded(string name)
    {
        if (!name.Contains(EmbeddedMark, StringComparison.Ordinal) || Scenes.Find(areamapName) is not { } ground)
            return null;
        // Searches depth first, each object before its children, so with equal names the first in
        // that order wins.
        return ground.Roots.SelectMany(All).FirstOrDefault(thing => thing.Name == name);

        static IEnumerable<SceneObject> All(SceneObject from) =>
            from.Transform.Children.SelectMany(static child => All(child.Owner)).Prepend(from);
    }

    void InstantiateAreaObjectEntity(AreaObjectMst row, AreaObjectInfo info, SceneObject? model)
    {
        // Uses the finer scale, unlike dungeons, facilities and mines, so positions can't be
        // copied between them unconverted.
        var thing = PlaceAt(areaObjectEntity, $"objectPoint{info.ObjectId}", areaObjectRoot,
            info.Position * AreaMapObjBase.FinePosScale);
        thing.SetMst(info, row, model);
        // Restores the opened look of an object found earlier, and needs the data from SetMst
        // first.
        if (IsOn(row.SWITCH_COMPValue())) thing.Opened();
        areaObjectGroups.Add(thing);
    }

    void OnTapAreaObject(AreaObjectEntity thing)
    {
        // Leaves before taps are turned off, so an object of another type doesn't block the map.
        if (thing.Mst.EXECUTE_TYPE is not (FoundByTap or FoundByStory)) return;
        EnableTap(false);
        selectedObject = thing;
        if (thing.Mst.EXECUTE_TYPE == FoundByTap) Transition(StateRetrieveAreaObject);
        else ToAdvAreaObject(thing.Id, thing.Mst.ADVENTURE_ID);
    }

    void StateRetrieveAreaObject(Signal signal)
    {
        if (signal == Signal.Enter) Ask(new AreaObjectFindRequest(selectedObject.Id));
        if (!IsAnswered(signal)) return;
        // Stands before the check for success, so that a failed call returns to the main loop too.
        Transition(StateMainLoop);
        if (!call.Succeeded) return;
        selectedObject.Opened();
        GameSound.PlaySe((uint)SeId.Receipt);
        var row = selectedObject.Mst;
        var texts = MasterUtil.GetAreaObjectMstAccessor();
        // The gained experience is passed as a callback, so ShowFind decides when it appears.
        ShowFind(row.NAMEValue(texts), row.REWARDValue(texts), 0, () => ShowGainedExp(UiMsg.MSG_UI_RANKUP_35000020),
            isAreaObj: true);
    }

    /// <summary>
    /// The find is reported only when the story is cleared. The callback holds the id itself, so it
    /// doesn't depend on selectedObject, which another tap may change.
    /// </summary>
    void ToAdvAreaObject(int objectId, int advId) => PushStory(new AdvSceneParameters(advId, SceneTypes.AreaMap, null)
    {
        ClearCallback = () => ServerCall.Send(new AreaObjectFindRequest(objectId)),
    });

    void PushStory(AdvSceneParameters advSceneParam) =>
        ScenePush(SceneTypes.Adv, advSceneParam, null, OnScenePushCallback);

    /// <summary>
    /// Static because it touches only the common interface and nothing of this map.
    /// </summary>
    static void OnScenePushCallback()
    {
        Common.HideCommonUI(false, CommonUIManager.ShowMode.All);
        Common.ShowBackButton(false, true);
    }
}
