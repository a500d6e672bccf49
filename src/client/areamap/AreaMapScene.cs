using Tessary.AreaMap;
using Signal = Ovrane.StateMachineDelegator.Signal;

namespace Tessary.Scene;

/// <summary>
/// The country that the player travels. It lies in the plane of x and z; its main loop follows the finger, and what is
/// tapped leads through a state of its own back there.
/// </summary>
public sealed partial class AreaMapScene : BaseScene, IUIPage
{
    const string amCycleConnectStateName = "AMCycleConnectRequest";

    [Authored("the map camera")] Camera mapView;
    [Authored] AreaMapScrollRect scrollRect;
    [Authored("holds what stands on the ground, and effects")] Transform objects;
    [Authored("of the flat canvas with the icons")] CanvasGroup iconCanvasGroup;
    [Authored] AreaMapPage areaMapPage;

    readonly MiniStateMachines msm = new();
    AreaMapData areaMapData = new();
    DataInfo dataInfo;
    AreaMapBg bg;
    bool isEnableTap = true, showMap = true, enableBackKey;

    /// <summary>Of the state that the scene is in.</summary>
    ServerCall call;

    /// <summary>Goes out before the scene is left.</summary>
    ServerCall? changes;

    /// <summary>The player's rank before that call.</summary>
    UserTeamInfo userInfoOrg;

    /// <summary>Until it has arrived, or the server has refused it.</summary>
    IDisposable? harvest;

    static CommonUIManager Common => CommonUIManager.Instance;

    static UIPageManager Pages => UIPageManager.Instance;

    static DataManager Store => DataManager.Instance;

    public override SceneTypes GetSceneType() => SceneTypes.AreaMap;

    public override bool IsIdle() => Enabled && !isSequence;

    public override void OnBackKey()
    {
        if (enableBackKey) Common.OnClickBackButton();
    }

    /// <summary>Icons stay off while the interface is hidden, and come back with it.</summary>
    public void EnableTap(bool enabled)
    {
        isEnableTap = enabled;
        scrollRect.EnableDrag(false);
        EnableIcons(enabled && areaMapPage.IsVisible);
    }

    protected override void OnUpdate(float elapsedTime)
    {
        msm.Update();
        bg.isScrolling = scrollRect.isScrolling;
        if (interpAnim) UpdateInterpHeight();
        else UpdateViewMode();
        FollowSoulSpotAim();
        MapObjectCulling();
        FunctionManager.CheckAchieved();
    }

    protected override void OnDispose()
    {
        AppManager.Instance.TimeManager.UpdateSeconds -= CycleConnect;
        sequence?.Kill();
        if (CommonUIManager.IsValid) Common.SetTouchEnable(true, TouchFlags.AreaMapRelease);
        (UIPageManager.Road as QuestRoad)?.SetOrigin(null, null);
        PreviewMapUnloadAssets();
        bg.IfExists?.UnloadMap();
        RindleManager.Release();
    }

    void StateMainLoop(Signal signal)
    {
        if (signal == Signal.Enter) EnableTap(true);
        if (signal != Signal.Execute) return;
        scrollRect.EnableDrag(!Common.InputAdapter.IsPinch());
        AdjustMapCamera();
        UpdateLensflare();
        CheckRayHitArea();
        if (!scrollRect.Tapped) return;
        var point = scrollRect.GetTappedPoint();
        if (isEnableTap) CheckTap(mapView.ScreenToRay(point));
    }

    /// <summary>Only the nearest thing counts. Dungeons and facilities are buttons.</summary>
    void CheckTap(Ray ray)
    {
        if (Colliders.Find(ray, out _) is not { } hit) return;
        if (hit.Get<SoulSpotEntity>() is { Interactable: true } spot) OnTapSoulSpot(spot);
        else if (hit.Get<TreasureBoxEntity>() is { interactable: true } box) OnTapTreasureBox(box);
        else if (hit.Get<AreaObjectEntity>() is { Interactable: true } thing) OnTapAreaObject(thing);
        else if (hit.Get<GoldMineEntity>() is { Interactable: true } mine) OnTapGoldMine(mine);
    }

    void StateReturn(Signal signal)
    {
        if (!HasSentJobs(signal)) return;
        Pages.ClearPageStack(false, true);
        SceneShrink(SceneTypes.Home);
    }

    /// <summary>For states that leave the scene: the switches that were set here reach the server first.</summary>
    bool HasSentJobs(Signal signal)
    {
        if (signal != Signal.Enter) return signal == Signal.Execute && changes is not { IsDone: false };
        enableBackKey = false;
        EnableTap(false);
        changes = ServerCall.SendChanges();
        return false;
    }

    void Ask(BaseRequest request)
    {
        userInfoOrg = Store.UserTeamInfo;
        call = ServerCall.Send(request);
    }

    bool IsAnswered(Signal signal) => signal == Signal.Execute && call.IsDone;

    /// <summary>The header's purse waits for the harvest to arrive.</summary>
    void AskForHarvest(BaseRequest request)
    {
        harvest?.Dispose();
        if (Common.HeaderRenderer != null) harvest = Common.HeaderRenderer.PurseWaits.Take(true, this);
        Ask(request);
    }

    /// <summary>What the last call has brought, if anything.</summary>
    void ShowGainedExp(UiMsg reason)
    {
        var now = Store.UserTeamInfo;
        if (now.Exp > userInfoOrg.Exp || now.Lv > userInfoOrg.Lv)
            Common.StartGetExpEffect(now.Lv - userInfoOrg.Lv, CommonUtil.GetDeltaExp(now, userInfoOrg), reason, true,
                0);
    }

    /// <summary>While something is shown that moves the view.</summary>
    void HoldTouches(bool hold)
    {
        scrollRect.Enabled = !hold;
        Common.SetTouchEnable(!hold, TouchFlags.AreaMapRelease, this);
    }

    void CycleConnect(long now)
    {
        if (Store.OpeCycleAreaUpdate.NextCycleTime < now && !msm.IsActiveSM(amCycleConnectStateName))
            msm.Run(amCycleConnectStateName, CycleConnectRequest());
    }

    static IEnumerator CycleConnectRequest()
    {
        yield return Flows.Until(static () => !ConnectManager.IsAtWork);
        yield return ServerCall.Send(new CycleAreaUpdate());
    }
}
