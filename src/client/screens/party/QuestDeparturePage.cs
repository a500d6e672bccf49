/*
 * Shows the party for a quest and answers the caller through one callback. StartQuery fills the
 * page, opens it and sets up the deck view, which reports the costs of the shown deck to
 * OnDeckShown. From there, and whenever the store changes, ShowWhetherItLeaves sets the button and
 * the note. A press goes through the orb check and the soul window to Depart, which sends a
 * changed deck before it answers. The back button answers with TurnsBack.
 */
using Tessary.Master;
using Tessary.UI.EventDungeon;

namespace Tessary.UI;

/// <summary>The party before it leaves. It can still be changed, and shows what the journey costs.</summary>
public sealed class QuestDeparturePage : QuestRoadPage<QuestDeparturePage>
{
    [Authored] Image picture;
    [Authored] Label questName;
    [Authored("the place, or what keeps the party from leaving")] Label note;
    [Authored] UIDeckAssemble deckAssemble;
    [Authored] UIProxyButton departButton;
    [Authored("shown for quests that take orbs")] UIEventDungeonOrb orbs;

    Action<Departure> departureCallback;
    /// <summary>
    /// Kept so that the note can return to it once nothing hinders the party any more.
    /// </summary>
    string place = "";
    /// <summary>
    /// The soul costs belong to the deck last shown and are used when the button is pressed.
    /// </summary>
    int dungeonId, blueCost, redCost, orbCost;

    /// <param name="isHome">Has no effect.</param>
    public void StartQuery(QuestMst questMst, Action<Departure> departureCallback, SupportUnitInfo[]? supportUnitInfos)
    {
        Init();
        this.departureCallback = departureCallback;
        var quests = MasterUtil.GetQuestMstAccessor();
        var dungeon = MasterUtil.GetDungeonMst(questMst.DUNGEON_ID);
        questName.Text = questMst.NAMEValue(quests) ?? "";
        place = dungeon.NAMEValue() ?? "";
        UIPageManager.Instance.LoadIcon(IconCollectionType.questTab, dungeon.SERIAL_NUM, 0, picture.Expect());
        // A dungeon without an orb costs none, whatever count the quest has.
        orbCost = dungeon.USE_ORB_ID == 0 ? 0 : questMst.USE_ORB_COUNT;
        orbs.Owner.Active = orbCost > 0;
        orbs.SetOrb(dungeon.USE_ORB_ID);
        // Set before the deck view is set up, because its callback leads to ShowWhetherItLeaves,
        // which reads it.
        dungeonId = questMst.DUNGEON_ID;
        Open(Wording.Of(QuestMsg.Departure));
        deckAssemble.EventId = MasterUtil.GetLimitedEventQuestMst(questMst.QUEST_ID).EVENT_ID;
        deckAssemble.SetupForQuestDeparture(OnDeckShown, Guests(questMst.QUEST_ID, supportUnitInfos ?? []),
            UnitUtil.ParseForceJoinInfo(questMst.REQUIRE_UNIT_DRESS_INFOValue(quests)));
    }

    public override void HideByBackButton(PageContext context)
    {
        // The deck request gets no callback, so turning back does not wait for its result.
        deckAssemble.DeckEditRequest(null);
        base.HideByBackButton(context);
        departureCallback(Departure.TurnsBack);
    }

    /// <summary>An event may end while the party is being chosen.</summary>
    protected override void OnStoreChanged() => ShowWhetherItLeaves();

    protected override void OnInit()
    {
        base.OnInit();
        departButton.SetClickCallback(PressDepart);
    }

    /// <summary>Where both want a place, the support has it.</summary>
    static List<DeckSlot> Guests(int questId, SupportUnitInfo[] supports)
    {
        var characters = new List<QuestNpcInfo>();
        DataManager.Instance.SetNpcInfo(questId, characters);
        return
        [
            .. supports.Select(
                static support => PartyDetails.SlotOf(support.Index, support.LeadUnitInfo, support.IsNpc)),
            .. characters.Select(static npc => new DeckSlot(npc.Index, UnitDataHolder.GetNpcUnit(npc.NpcID), null)),
        ];
    }

    void OnDeckShown(int blue, int red)
    {
        blueCost = blue;
        redCost = red;
        ShowWhetherItLeaves();
    }

    /// <summary>
    /// An ended event outranks a missing outfit in the note, though either one disables the button.
    /// LackingDress is 0 when nothing is missing, and otherwise the id of the outfit to name.
    /// </summary>
    void ShowWhetherItLeaves()
    {
        var lacking = deckAssemble.LackingDress;
        var isOver = !EventSchedules.IsOffered(dungeonId);
        departButton.SetSelectable(lacking == 0 && !isOver, true);
        note.Text = isOver ? Wording.Of(EventMsg.Ended)
            : lacking == 0 ? place
            : Wording.Of(QuestMsg.LacksOutfit,
                ItemUtil.GetTypicalName(CmnItemType.CmnItemTypeUnitDress, lacking, false));
    }

    /// <summary>Souls that are lacking can be bought with crystals.</summary>
    void PressDepart()
    {
        // The cover may come up already.
        if (IsTransitionBusy() || CommonUIManager.Instance.IsFadeActive()) return;
        // With a cost of 3 and 2 orbs left, the recovery dialog opens and the departure stops
        // here; the player has to press again afterwards.
        if (orbs.IsFoundOrb && orbs.NowOrbCnt < orbCost)
        {
            orbs.OpenRecoveryDialog(isEmptyOrb: true);
            return;
        }
        CommonUIManager.Instance.OpenBuySoulByCrystalWindow(blueCost, redCost, () => Depart(Departure.Departs),
            usesCrystals =>
            {
                // A false answer leaves the page as it is.
                if (usesCrystals) Depart(Departure.DepartsWithCrystals);
            }, null);
    }

    /// <summary>Only with a party that the server knows.</summary>
    void Depart(Departure departure)
    {
        // A press during a running deck request is dropped, so the party cannot leave twice.
        if (deckAssemble.IsApiRequestBusy) return;
        // False means there is no change to send, so the answer can be given at once.
        if (!deckAssemble.ApplyDeckInfoList()) departureCallback(departure);
        else deckAssemble.DeckEditRequest(isSent =>
        {
            // If sending fails, nothing is answered and the player stays on the page.
            if (isSent) departureCallback(departure);
        });
    }
}
