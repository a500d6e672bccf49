/*
 * Places the soul spots and their labels on the map and runs what a tap on one starts.
 * OnTapSoulSpot stores the spot in selectedSoulSpot and branches on its state: a closed one plays
 * its discovery, shows the find page and is opened through the server, an empty one gets the
 * reinforcement window, and the others are harvested unless their tank is full. The two server
 * steps are states that ask on Enter, wait for the answer and return to StateMainLoop. The list
 * page shares the tank checks, Reinforce and UpdateSoulSpots.
 */
using Tessary.AreaMap;
using Tessary.Master;
using Tessary.Tutorial;
using Tessary.UI.AreaMap;
using Signal = Ovrane.StateMachineDelegator.Signal;

namespace Tessary.Scene;

/// <summary>A tapped soul spot is discovered, harvested or, while it is empty, raised.</summary>
public sealed partial class AreaMapScene
{
    const float soulZoomView = 35, SpotDiscoveryTime = 2, SpotGlideTime = 1;

    [Authored] Transform soulSpotRoot;
    [Authored] UIRect soulSpotInfoRoot;
    [Authored("leads the view to a spot")] UIRect MoveSoulSpotAim;
    [Authored("template")] SoulSpotEntity soulSpotEntity;
    [Authored("template")] SoulSpotInfoUI soulSpotInfo;
    [Authored("template")] SoulSpotFindPage soulSpotFindPage;
    [Authored("template")] SoulSpotReinforcementPage soulSpotReinforcementPage;
    [Authored("off")] SoulSpotListPage soulSpotListPage;

    readonly List<SoulSpotEntity> soulSpotGroups = [];
    readonly MultiTweener tweener = new();
    SoulSpotEntity selectedSoulSpot;
    int soulsBefore;

    /// <summary>A full tank takes no harvest; the player is offered a larger one.</summary>
    public bool IsMaxTank(SoulType type) => IsGetToMaxTank(type, 0);

    /// <summary>The same for a tank that this spot's harvest would fill.</summary>
    public bool IsGetToMaxTank(SoulType type, Data.SoulSpotInfo record, SoulSpotLvMst lvMst) =>
        IsGetToMaxTank(type, (int)SoulSpotUtil.calcAccumrateSoul(record, lvMst));

    /// <summary>
    /// Not a plain query: when it returns true it has also opened the offer to enlarge the tank.
    /// With 900 of 1000 in the tank, a harvest of 99 passes and one of 100 is stopped, as it would
    /// fill the tank exactly. A harvest of 0 is stopped only by a tank that is already full.
    /// </summary>
    public bool IsGetToMaxTank(SoulType type, int harvest)
    {
        var tank = SoulTank.Of(type);
        if (harvest < tank.Capacity - tank.Amount) return false;
        MessageBox.Confirm(MapMsg.TankFull, MapMsg.EnlargeTank, soulSpotListPage.OnClickSoulTankEnhance);
        return true;
    }

    /// <summary>After the server has changed the player's records.</summary>
    public void UpdateSoulSpots()
    {
        foreach (var spot in soulSpotGroups) spot.UpdateInfo();
    }

    /// <summary>Offers the spot's next level.</summary>
    /// <param name="raised">Called when the player has it.</param>
    public void Reinforce(int soulSpotId, Action? raised = null)
    {
        // Without a record there is no level to raise from, so nothing opens.
        if (!Store.FindSoulSpot(soulSpotId, out var record)) return;
        SceneObject.Copy(soulSpotReinforcementPage).StartModal(MasterUtil.GetSoulSpotMst(soulSpotId),
            MasterUtil.GetSoulSpotLvMst(soulSpotId, record.Lv), isUseCrystal =>
            {
                // Taken before the request goes out, ahead of the changes its answer brings.
                userInfoOrg = Store.UserTeamInfo;
                ServerCall.Send(this, new SoulSpotTuneRequest(soulSpotId, isUseCrystal), OnFinishSoulSpotReinforcement);
            });

        void OnFinishSoulSpotReinforcement()
        {
            // The spots reread their records first, so the effect plays on the new level and the
            // caller's callback finds the map up to date.
            UpdateSoulSpots();
            if (SoulSpotOf(soulSpotId) is { } spot) spot.PlayLevelupEffect();
            raised?.Invoke();
            ShowGainedExp(UiMsg.MSG_UI_RANKUP_35000018);
        }
    }

    SoulSpotEntity? SoulSpotOf(int id) => soulSpotGroups.Find(spot => spot.Id == id);

    IEnumerator SetupSoulSpots() => Populate(dataInfo.validitySoulSpotMst, areaMapData.soulSpotInfos,
        static (row, info) => row.SOUL_SPOT_ID == info.SoulSpotId, InstantiateSoulSpotEntity);

    void InstantiateSoulSpotEntity(SoulSpotMst row, AreaMap.SoulSpotInfo info)
    {
        // Spot and label lie under different roots but get the same scaled position, which keeps
        // the label with its spot.
        var place = info.Position * AreaMapObjBase.PosScale;
        var spot = PlaceAt(soulSpotEntity, $"soulSpot{info.SoulSpotId}", soulSpotRoot, place);
        var label = PlaceAt(soulSpotInfo, $"soulInfo{info.SoulSpotId}", soulSpotInfoRoot, place);
        label.SetButtonCallback(() => OnTapSoulSpot(spot), scrollRect);
        spot.SetMst(row, label);
        soulSpotGroups.Add(spot);
    }

    void OnTapSoulSpot(SoulSpotEntity spot)
    {
        if (!isEnableTap) return;
        // Stored before the branches because the delayed find page and both server states read it
        // later, when the tapped spot is no longer passed along.
        selectedSoulSpot = spot;
        if (spot.state == FillingEntity.State.Closed)
        {
            // Touches stay held through the discovery effect; DispSoulSpotFindPage releases them
            // after SpotDiscoveryTime.
            HoldTouches(true);
            spot.PlayDiscoveryEffect();
            CallLater(SpotDiscoveryTime, DispSoulSpotFindPage);
        }
        else if (spot.state == FillingEntity.State.Empty)
        {
            GameSound.PlaySe((uint)SeId.Decision);
            Reinforce(spot.Id);
        }
        else if (!IsMaxTank(spot.SoulType)) Transition(StateSoulHarvestBySpot);
    }

    void DispSoulSpotFindPage()
    {
        HoldTouches(false);
        GameSound.PlaySe((uint)SeId.Achieve);
        SceneObject.Copy(soulSpotFindPage)
            .StartModal(selectedSoulSpot.Mst, selectedSoulSpot.LvMst, () => Transition(StateOpenSoulSpot));
        TutorialManager.Instance.TryStartTutorial(TutorialType.SoulSpot);
    }

    void StateOpenSoulSpot(Signal signal)
    {
        if (signal == Signal.Enter) Ask(new SoulSpotOpen(selectedSoulSpot.Id));
        if (!IsAnswered(signal)) return;
        selectedSoulSpot.UpdateInfo();
        ShowGainedExp(UiMsg.MSG_UI_RANKUP_35000017);
        Transition(StateMainLoop);
    }

    void StateSoulHarvestBySpot(Signal signal)
    {
        if (signal == Signal.Enter)
        {
            EnableTap(false);
            // The amount must be read before the request, since PlayGetEffect takes the gain as
            // the difference: 120 before and 150 after show 30.
            soulsBefore = SoulTank.Of(selectedSoulSpot.SoulType).Amount;
            AskForHarvest(new SoulSpotHarvestRequest(SoulHarvestType.SoulHarvestTypeSingle, selectedSoulSpot.Id));
        }
        if (!IsAnswered(signal)) return;
        selectedSoulSpot.UpdateInfo();
        Transition(StateMainLoop);
        // The flight plays only after a successful call; otherwise harvest is disposed here,
        // because no camera callback will come to do it.
        if (call.Succeeded) PlayGetEffect(selectedSoulSpot);
        else harvest?.Dispose();
    }

    void PlayGetEffect(SoulSpotEntity spot)
    {
        areaMapPage.SetGetSoulValue(SoulTank.Of(spot.SoulType).Amount - soulsBefore);
        Sequence? back = null;
        ZoomOn(spot, soulZoomView).Append(() =>
        {
            AreaMapPage.ShowHeader(true);
            areaMapPage.OnDisplayGetSoul();
            // Held in a local so that the camera callback disposes the harvest of this flight,
            // even if the field has been set anew by then.
            var flown = harvest;
            spot.PlayGetEffect(cameraCallback: () =>
            {
                flown?.Dispose();
                back = CameraBack();
            }, counted: () =>
            {
                // Touches return only when both the count and the camera's way back are over. If
                // the camera is still moving, Finish waits for it; if it has arrived, or no way
                // back was begun, Finish runs at once.
                if (back is { IsOver: false }) back.OnComplete(Finish);
                else Finish();
            });
        });

        void Finish()
        {
            HoldTouches(false);
            AreaMapPage.ShowHeader(areaMapPage.IsVisible);
        }
    }

    /// <summary>
    /// The tweener moves only the aim, from the present content position to the one for the spot;
    /// FollowSoulSpotAim carries that over to the scroll view. The pause given to Perform lasts as
    /// long as the glide. An id without a spot on the map does nothing.
    /// </summary>
    void OnClickMoveSoulSpot(int soulSpotId)
    {
        if (SoulSpotOf(soulSpotId) is not { } spot) return;
        tweener.Clear();
        tweener.AddTransform(MoveSoulSpotAim, scrollRect.GetContentPos(), CalcContentPos(PlaceOf(spot)));
        tweener.DoStart(SpotGlideTime, reverse: false, MultiTweener.InterpType.EaseOut);
        Perform(new Sequence().AppendPause(SpotGlideTime));
    }

    void FollowSoulSpotAim()
    {
        if (!tweener.IsBusy) return;
        // The tweener is advanced before the aim is read, so the view gets this step's position
        // and not the last one.
        tweener.Update();
        scrollRect.SetContentPosition(MoveSoulSpotAim.AnchoredPosition);
    }
}
