/*
 * Brings the map up, from loading to the first moment the player may act. OnSceneStart runs the
 * steps in a fixed order, since each builds on earlier ones: the rows in dataInfo split up the
 * layout, the layout gives things their places, and the starting view is sought among the icons
 * and facilities made by then. Populate, NewAnchor, Place and PlaceAt are the shared tools for
 * putting copies of templates on the ground or the flat canvas. Only at the end is the back key
 * released.
 */
using Tessary.AreaMap;
using Tessary.Resources;
using Vantrel.Assets;
using Vantrel.Effects;
using Vantrel.Platform;
using static Tessary.AreaMapSceneParameters;

namespace Tessary.Scene;

public sealed partial class AreaMapScene
{
    const string MapArchive = "areamap", UIArchive = "ui";
    const float MusicVolume = 0.9f, MusicChange = 1.5f, GroundHeight = 0.001f;
    /// <summary>
    /// How many things Populate makes before it lets a frame pass.
    /// </summary>
    const int instanceCycle = 100;

    /// <summary>The far view opens with this area.</summary>
    const int WorldViewAreaId = 103;

    static readonly Vector2 DefaultPlace = new(-3, 1);

    /// <summary>The scene with the ground.</summary>
    string areamapName = "";

    protected override void OnAwake() => AppManager.Instance.SetupResources();

    protected override IEnumerator OnSceneStart()
    {
        var app = AppManager.Instance;
        app.Analytics.AnalyticsTrak(AdSdk.TrackList.WorldmapTop, null);
        while (!app.IsSetupResourcesFinished) yield return null;
        ResourceUtil.InitClearEventDungeonCache();
        // Paired with the removal in OnDispose; without that, the time manager would go on calling
        // a scene that is gone.
        app.TimeManager.UpdateSeconds += CycleConnect;
        Common.BgScreen.Enable = false;
        Common.ShowTapEffect(false);
        yield return PlayMusic();
        areamapName = MasterUtil.GetWorldMst(Store.WorldID).PARAMValue() ?? "";
        bg = Owner.Add<AreaMapBg>();
        bg.SetupLoadBg(areamapName);
        SetupLensFlare();
        // Has to be there before the next step, which divides the layout by it, and before
        // SetupPages, which asks it for story that is left.
        dataInfo = PrepareData(Store.WorldID);
        yield return LoadDungeonData();
        yield return bg.AfterLoadBg(mapView.Owner, areamapName);
        yield return SetupDungeonIcon();
        yield return SetupSoulSpots();
        yield return SetupTreasures();
        yield return SetupAreaObjects();
        yield return SetupClouds();
        yield return SetupFacilitys();
        yield return SetupGoldMines();
        SetupScrollRect();
        ApplyCameraPitchAndHeight(0);
        yield return SetupPages();
        Graphics.Prepare(Capture);
        Transition(StateMainLoop);

        var target = SceneArgs.Parameters as AreaMapSceneParameters;
        // Comes after the icons and facilities are set up, because PlaceOf searches them.
        ReleasePerformance(PlaceOf(target));
        InitArea();
        AdjustMapCamera();
        MapObjectCulling();
        yield return bg.InitStreaming(mapView);
        // Only a quest opens a list. For a dungeon or a facility, the starting place is all that
        // the target decides.
        if (target is { DispType: DispTypes.Quest }) AfterPerformance(() => JumpToQuest(target));
        // Who comes back to a list sees the list at once.
        while (call is { IsDone: false }) yield return null;
        StateUpdate();
        FunctionManager.CheckAchieved();
        if (TutorialManager.Instance.CanStartTutorial) TutorialManager.Instance.StartRegisteredTutorial();
        EndTransitEffect();
        EnsureFade(GameConst.SceneFadeTime);
        // Until here OnBackKey and CanHideByBackButton both refuse, so nobody can leave a
        // half-built map.
        enableBackKey = true;
    }

    static IEnumerator PlayMusic()
    {
        GameSound.UnloadAudio(GameSound.AreaMapUnloadLoadTypes);
        GameSound.RequestLoadAudioByLoadTypes([GameSound.LoadType.Home, GameSound.LoadType.AreaMap]);
        while (!GameSound.IsReady) yield return null;
        // If no music is defined, none is started here.
        if (MasterUtil.GetDefineNumber(DefineMstConst.DEFINE_BGM_AREA_MAP) is { } music)
            GameSound.PlayBgm((uint)music, MusicVolume, MusicChange);
    }

    IEnumerator LoadDungeonData()
    {
        // Each world has a layout file of its own: world 2 reads AreaMapData_2.json. If the file
        // is missing, a default layout takes its place.
        using var load = AssetBundleManager.LoadAssetAsync(MapArchive, $"AreaMapData_{Store.WorldID}.json",
            typeof(TextAsset));
        yield return load;
        if (load.GetAsset<TextAsset>() is { } file) areaMapData = Json.Read<AreaMapData>(file.Text);
        else areaMapData.CreateDefault();
        areaMapData.Separation(dataInfo);
        foreach (var area in areaMapData.areaInfos)
            area.enabled = IsOn(MasterUtil.GetAreaMapMst(area.AreaId).SWITCH_NEEDValue());
    }

    /// <summary>Makes a thing for each row that has a place in the layout, a batch a frame.</summary>
    static IEnumerator Populate<TRow, TInfo>(List<TRow> rows, List<TInfo> places, Func<TRow, TInfo, bool> belongs,
        Action<TRow, TInfo> make) where TInfo : class
    {
        var made = 0;
        foreach (var row in rows)
        {
            // A row without a place is passed over and doesn't count towards the batch. If several
            // places fit, the first one wins.
            if (places.Find(place => belongs(row, place)) is not { } found) continue;
            make(row, found);
            // With 250 things made, it pauses after 100 and after 200.
            if (++made % instanceCycle == 0) yield return null;
        }
    }

    /// <param name="root">The ground's, or a part of the flat canvas.</param>
    static T NewAnchor<T>(string name, Transform root, Vector2 place) where T : AreaMapObjBase, new()
    {
        var anchor = new SceneObject(name, root.Owner, rect: root is UIRect) { Layer = root.Owner.Layer };
        // On the canvas the place is taken as x and y. On the ground its second number becomes z,
        // just above the plane: (-3, 1) lands at (-3, 0.001, 1).
        anchor.Transform.LocalPosition = root is UIRect ? new(place, 0) : new(place.X, GroundHeight, place.Y);
        return anchor.Add<T>();
    }

    /// <summary>A living copy, seen by the same camera as its parent.</summary>
    static T Place<T>(T template, Transform parent) where T : Component
    {
        var copy = SceneObject.Copy(template, parent);
        // The layer goes to the children too, or parts of the copy could be missed by the parent's
        // camera.
        copy.Owner.SetLayer(parent.Owner.Layer, recursive: true);
        copy.Owner.Active = true;
        return copy;
    }

    /// <summary>A living copy on an anchor of its own, which the culling switches.</summary>
    static T PlaceAt<T>(T template, string name, Transform root, Vector2 place) where T : Component =>
        Place(template, NewAnchor<AreaMapObjBase>(name, root, place).Transform);

    /// <summary>
    /// The reverse of placing on the ground: the height is dropped, so (4, 2, 7) gives (4, 7).
    /// </summary>
    static Vector2 PlaceOf(Component thing) => new(thing.Transform.Position.X, thing.Transform.Position.Z);

    IEnumerator SetupPages()
    {
        areaMapPage.Initialize();
        areaMapPage.SetProgressBtCallback(OnNewestDungeonMove);
        areaMapPage.SetProgressBtnActive(dataInfo.HasStoryLeft);
        areaMapPage.SetSoulSpotBtCallback(() => OpenAlone(() => soulSpotListPage.StartModal(OnClickMoveSoulSpot)));
        areaMapPage.SetEventBtCallback(() => OpenAlone(() => Transition(StateEventDungeonPage)));
        areaMapPage.SetConquestBtCallback(() => OpenAlone(ConquerEnterModal));
        areaMapPage.SetShowCallback(show =>
        {
            // Mirrors EnableTap: icons can be tapped only if the interface is shown and taps are
            // allowed, whichever of the two changes last.
            EnableIcons(show && isEnableTap);
            iconCanvasGroup.FadeTo(show ? 1 : 0, InterpTime);
        });
        // Layer and canvas are handed over before the pages are loaded, as that is where they are
        // made.
        Pages.PageLayer = pageLayer;
        Pages.PageCanvas = pageCanvas;
        yield return Pages.LoadAreaMapScenePages();
        Common.ShowCommonUILayer(true);
        Pages.ClearPageStack(false, false);
        Pages.Setup(this, new PageContext
        {
            showTitle = PageContext.ShowMode.Hide,
            showSubText = PageContext.ShowMode.Hide,
            showBackButton = PageContext.ShowMode.Show,
            showHeader = PageContext.ShowMode.Show,
            showFooter = PageContext.ShowMode.Hide,
            showHideGroup = PageContext.ShowMode.Show,
            showCommonImmediate = true,
        }, true);
    }

    /// <summary>Not while something else is about to open.</summary>
    void OpenAlone(Action open)
    {
        if (isEnableTap) open();
    }

    /// <summary>What the map was entered for; otherwise where the story goes on.</summary>
    Vector2 PlaceOf(AreaMapSceneParameters? target)
    {
        Component? thing = target?.DispType switch
        {
            DispTypes.Dungeon => IconOf(target.DispId),
            DispTypes.Quest => IconOf(MasterUtil.GetQuestMst(target.DispId).DUNGEON_ID),
            DispTypes.Facility => facilityGroups.Find(facility => facility.FacilityId == target.DispId),
            _ => null,
        };
        // Reached without a target, for the other types, and when the wanted thing isn't on this
        // map. If there is no story icon either, DefaultPlace is used.
        if (thing == null) thing = NewestStoryIcon;
        return thing != null ? PlaceOf(thing) : DefaultPlace;
    }

    void InitArea()
    {
        var area = MasterUtil.GetAreaMapMst(WorldViewAreaId);
        // The id is tested first because a row without switches counts as on; an empty row would
        // otherwise open the far view.
        enableWorldView = area.AREA_ID != 0 && IsOn(area.SWITCH_NEEDValue());
    }

    static void EndTransitEffect() => Common.TransitEffect.IfExists?.KickTrigger(EffectTrigger.End);
}
