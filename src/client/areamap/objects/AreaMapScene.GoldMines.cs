/*
 * Places the gold mines and handles their discovery and harvest. A tap on a closed mine plays a
 * search effect, shows the find page and, from there, asks the server to open it, while a tap on
 * any other mine harvests it. The chosen mine is kept in selectedGoldMine, which the delayed call
 * and both states read. Each state sends its request once, on Enter, and returns to the main loop
 * after the answer.
 */
using Tessary.AreaMap;
using Tessary.Master;
using Signal = Ovrane.StateMachineDelegator.Signal;
using GoldMineInfo = Tessary.AreaMap.GoldMineInfo;

namespace Tessary.Scene;

public sealed partial class AreaMapScene
{
    const float MineDiscoveryTime = 0.5f;

    [Authored] Transform goldMineRoot;
    [Authored("template")] GoldMineEntity goldMineentity;
    [Authored("template")] GoldMineFindPage goldMineFindPage;

    readonly List<GoldMineEntity> goldMineGroups = [];
    GoldMineEntity selectedGoldMine;

    IEnumerator SetupGoldMines() => Populate(dataInfo.validityGoldMineMst, areaMapData.goldMineInfos,
        static (row, info) => row.GOLD_MINE_ID == info.GoldMineID, InstantiateGoldMineEntity);

    void InstantiateGoldMineEntity(GoldMineMst row, GoldMineInfo info)
    {
        var mine = PlaceAt(goldMineentity, $"goldMine{info.GoldMineID}", goldMineRoot,
            info.Position * AreaMapObjBase.PosScale);
        mine.SetMst(row);
        goldMineGroups.Add(mine);
    }

    void OnTapGoldMine(GoldMineEntity mine)
    {
        EnableTap(false);
        selectedGoldMine = mine;
        // Every state but Closed counts as harvestable here, whatever amount the mine holds.
        if (mine.state != FillingEntity.State.Closed)
        {
            Transition(StateGoldHarvestBySpot);
            return;
        }
        // Keeps touches out for the half second of the effect. DispGoldMineFindPage releases them,
        // so the two have to stay paired.
        HoldTouches(true);
        PlayAt(searchEffect, mine);
        CallLater(MineDiscoveryTime, DispGoldMineFindPage);
    }

    void DispGoldMineFindPage()
    {
        HoldTouches(false);
        // Works on a fresh copy, so the template stays unchanged for the next mine.
        SceneObject.Copy(goldMineFindPage)
            .StartModal(selectedGoldMine.Mst, selectedGoldMine.LvMst, () => Transition(StateOpenGoldMine));
    }

    void StateOpenGoldMine(Signal signal)
    {
        if (signal == Signal.Enter) Ask(new GoldMineOpen(selectedGoldMine.Id));
        if (!IsAnswered(signal)) return;
        // The mine is refreshed whether or not the call succeeded.
        selectedGoldMine.UpdateInfo();
        Transition(StateMainLoop);
    }

    void StateGoldHarvestBySpot(Signal signal)
    {
        if (signal == Signal.Enter) AskForHarvest(new GoldMineHarvest(selectedGoldMine.Id));
        if (!IsAnswered(signal)) return;
        selectedGoldMine.UpdateInfo();
        // The effect needs a successful call and more zel than before: 500 before and 500 after
        // plays nothing. The harvest is then handed to PlayGetEffect, and otherwise disposed of
        // here.
        if (call.Succeeded && Store.TotalZel > userInfoOrg.zel) selectedGoldMine.PlayGetEffect(harvest);
        else harvest?.Dispose();
        Transition(StateMainLoop);
    }
}
