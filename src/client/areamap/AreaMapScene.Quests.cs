/*
 * Opens the two kinds of quest list: that of a dungeon on the map, and that of the events, which
 * asks the server first. JumpToQuest picks between them by the area of the quest's dungeon. The
 * fields selectedIconGroup, isHardPlaying and jumpParamID carry the choice into the states and
 * must be set before the transition. The last two are cleared once used, so that the next opening
 * doesn't inherit them.
 */
using Tessary.AreaMap;
using Tessary.UI.EventDungeon;
using Signal = Ovrane.StateMachineDelegator.Signal;

namespace Tessary.Scene;

/// <summary>The lists of quests. From the choice of one, the page manager's road leads on.</summary>
public sealed partial class AreaMapScene
{
    [Authored("in the page layer, off")] UIQuestSelectPage questSelectPage;

    AreaMapIconGroup selectedIconGroup;
    bool isHardPlaying;

    /// <summary>The quest that the list of events opens at.</summary>
    int jumpParamID;

    void JumpToQuest(AreaMapSceneParameters target)
    {
        // If the dungeon is neither an event nor has an icon here, nothing opens and the map
        // stays.
        var dungeon = MasterUtil.GetDungeonMst(MasterUtil.GetQuestMst(target.DispId).DUNGEON_ID);
        if (dungeon.AREA_ID == UIEventDungeonConst.EventAreaId)
        {
            jumpParamID = target.DispId;
            Transition(StateEventDungeonPage);
        }
        else if (IconOf(dungeon.DUNGEON_ID) is { } icon)
        {
            isHardPlaying = target.IsHardPlay;
            OnClickIcon(icon);
        }
    }

    void StateQuestListPage(Signal signal)
    {
        // All the work is done on entry. The way back to the main loop is ResumeByBackButton.
        if (signal != Signal.Enter) return;
        (UIPageManager.Road as QuestRoad)?.SetOrigin(questSelectPage, bgUI);
        questSelectPage.EnterModalStandAlone(selectedIconGroup.Id, selectedIconGroup.QuestIds, Pages.ShowSupport,
            OnShopBuy, onPreviewMap: OnPreview, isHard: isHardPlaying, conquestCalls: ConquestCalls);
        isHardPlaying = false;
    }

    void StateEventDungeonPage(Signal signal)
    {
        if (signal == Signal.Enter)
        {
            EnableTap(false);
            Ask(new CycleEventDungeonUpdate());
        }
        if (!IsAnswered(signal)) return;
        // The page is tried only after a successful answer. If either fails, the main loop takes
        // over again and turns taps back on.
        var isOpen = call.Succeeded
            && UIPageManager.Doors.Open(UIPageManager.Page.EventDungeon, new() { Param = jumpParamID });
        jumpParamID = 0;
        Transition(isOpen ? null : StateMainLoop);
    }

    void OnShopBuy(int shopId, int price)
    {
        var product = MasterUtil.GetDungeonShopMst(shopId).PRODUCT_INFOValue();
        // Money is checked first, then room, and only then is the request sent. Having exactly the
        // price is enough.
        if (Store.TotalZel < price) MapMsg.TellZelShort(MapMsg.CantAfford, LayerTypes.High);
        else if (CommonUtil.CheckPossesionOverflow(product, -1)) Common.OpenItemOverflowWarningDialog();
        else ServerCall.Send(new DungeonShopBuyRequest(shopId));
    }
}
