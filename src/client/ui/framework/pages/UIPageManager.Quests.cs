/*
 * Leads a chosen quest either to its story scene or, through the choice of a supporter and the
 * confirmed departure, into battle. ShowSupport picks the branch, the callbacks given to Road keep
 * the choice in fields, and Depart starts the routine that copies them into QuestRequest, asks the
 * server and changes the scene. QuestIDSelect must be set before the support callback runs, as the
 * quest's master data is looked up by it. The friend list and the event dungeon also open from
 * here, once their server call has returned.
 */
using Tessary.Master;

namespace Tessary.UI;

/// <summary>The common road from the choice of a quest to its story or battle.</summary>
public sealed partial class UIPageManager
{
    const float DepartureFade = 0.5f;
    const int SupportPlace = 3, ReturnToDungeon = 2, ReturnToQuest = 3, HardDifficulty = 1;

    /// <summary>
    /// At most one of the two is non-zero: isNpc decides which gets the chosen FriendID, and the
    /// other gets 0.
    /// </summary>
    int reinforceFriendID, reinforceNpcID;
    bool isNpc;

    /// <summary>Set by the application.</summary>
    public static IQuestRoad Road { get; set; }

    public int QuestIDSelect { get; private set; }
    public QuestMst SelectedQuestMst { get; private set; }

    /// <summary>Lists of quests call it with what was chosen.</summary>
    public void ShowSupport(UIQuestSelectPage.ButtonTypes type, int questId, int[]? advId, int category, int[]? npcId)
    {
        // Set before the branch because the support callback, PrepareQuestStart and StartQuest
        // read it later.
        QuestIDSelect = questId;
        if (type == UIQuestSelectPage.ButtonTypes.Adv) GoToStory(questId, advId ?? [], category);
        else if (type != UIQuestSelectPage.ButtonTypes.List) return;
        else if (CommonUtil.IsShowStorySkipDialog(questId))
            CommonUIManager.Instance.GetStorySkipDialog().EnterModal(() => ShowSupportList(questId, npcId), true);
        else ShowSupportList(questId, npcId);
    }

    /// <param name="npcId">Non-player characters to choose from; null for players.</param>
    public void ShowSupportList(int questId, int[]? npcId) => Road.ChooseSupport((selected, leadUnit) =>
    {
        // Only null means players; an empty array still counts as a choice among NPCs.
        isNpc = npcId is not null;
        reinforceFriendID = selected && !isNpc ? leadUnit.FriendID : 0;
        reinforceNpcID = selected && isNpc ? leadUnit.FriendID : 0;
        if (!selected)
        {
            // Both are cleared here because PrepareQuestStart later writes just the one that isNpc
            // selects.
            QuestRequest.SetRainforceFriendData(0, true);
            QuestRequest.SetRainforceNpcData(0, true);
        }
        SelectedQuestMst = MasterUtil.GetQuestMst(QuestIDSelect);
        Road.ConfirmDeparture(SelectedQuestMst, departure => Depart(questId, departure),
            selected ? [new SupportUnitInfo { Index = SupportPlace, LeadUnitInfo = leadUnit, IsNpc = isNpc }] : null);
    }, npcId);

    void Depart(int questId, Departure departure)
    {
        if (departure == Departure.TurnsBack)
        {
            Road.HideDeparture();
            return;
        }
        // The flag is true when the quest departs from a scene other than the area map.
        DataManager.Instance.LastQuestPlayParam.Set(questId, UIHost.Current.CurrentSceneType != SceneTypes.AreaMap);
        // The fade starts before the request; StateSceneChangeBattle waits for its end, or fades
        // out again if the quest doesn't start.
        CommonUIManager.Instance.FadeInBattle(DepartureFade, null, null);
        msm.Run(nameof(StateSceneChangeBattle),
            StateSceneChangeBattle(usesCrystals: departure == Departure.DepartsWithCrystals));
    }

    void GoToStory(int questId, int[] advId, int category)
    {
        var quest = MasterUtil.GetQuestMst(questId);
        // Decides where the story returns to: 2 gives the quest's dungeon, 3 the quest itself,
        // with the last argument true at DIFFICULTY 1. Another value, say 0, gives null, and the
        // return scene below becomes Home.
        AreaMapSceneParameters? place = quest.CLEAR_RETURN_SCENE switch
        {
            ReturnToDungeon => new(AreaMapSceneParameters.DispTypes.Dungeon, quest.DUNGEON_ID, false),
            ReturnToQuest => new(AreaMapSceneParameters.DispTypes.Quest, questId, quest.DIFFICULTY == HardDifficulty),
            _ => null,
        };
        var advSceneParam = new AdvSceneParameters(advId, place is null ? SceneTypes.Home : SceneTypes.AreaMap, place)
        {
            QuestId = questId, QuestCategory = category,
        };
        msm.Run(nameof(StateSceneChangeADV), StateSceneChangeADV(advSceneParam));
    }

    public void ShowFriend() => msm.Run(nameof(StateFriend), StateFriend());

    IEnumerator CycleEvent()
    {
        var call = ServerCall.Send(new CycleEventDungeonUpdate());
        yield return call;
        if (call.LeadsAway) yield break;
        // When the event page can't be opened, the default page is resumed instead. The parameter
        // is reset only afterwards, so a later opening doesn't reuse it.
        if (!Doors.Open(Page.EventDungeon, new() { Param = jumpPageParam })) RestoreDefault();
        jumpPageParam = 0;
    }

    IEnumerator StateFriend()
    {
        var call = ServerCall.Send(new FriendListRequest(0));
        yield return call;
        if (!call.LeadsAway) ShowPage(Page.Friend, true);
    }

    IEnumerator StateSceneChangeADV(AdvSceneParameters advSceneParam)
    {
        var call = ServerCall.SendChanges();
        yield return call;
        // A null call doesn't match this pattern, so the story then opens as well.
        if (call is { LeadsAway: true }) yield break;
        CommonUIManager.Instance.FadeIn(DepartureFade, () => UIHost.Current.PushScene(SceneTypes.Adv, advSceneParam),
            null, true);
        LeavePages();
    }

    /// <summary>The server is asked while the screen is being covered.</summary>
    IEnumerator StateSceneChangeBattle(bool usesCrystals)
    {
        // Must come before StoryStart is sent, since it fills the static QuestRequest with this
        // quest and supporter.
        PrepareQuestStart();
        var call = ServerCall.Send(new QuestRequest.StoryStart(usesCrystals));
        yield return call;
        if (call.Succeeded) UIHost.Current.StartQuest(QuestIDSelect);
        // The stack is kept until the fade has ended, so the title bar doesn't vanish while the
        // screen is still being covered.
        yield return Flows.Until(static () => !CommonUIManager.Instance.IsFadeActive());
        if (call.Succeeded) LeavePages();
        // The server didn't start the quest: the player stays.
        else if (!call.LeadsAway) CommonUIManager.Instance.FadeOut(DepartureFade, null);
    }

    void PrepareQuestStart()
    {
        QuestRequest.QuestID = QuestIDSelect;
        QuestRequest.QuestCategory = SelectedQuestMst.QUEST_CATEGORY;
        if (isNpc) QuestRequest.SetRainforceNpcData(reinforceNpcID, true);
        else QuestRequest.SetRainforceFriendData(reinforceFriendID, true);
        DataManager.Instance.BattleDataInfo.Clear();
    }

    /// <summary>The pages go with their scene.</summary>
    void LeavePages()
    {
        ShowTitleBar(false, "");
        // With autoShrink false no page is asked whether it may close, so none can hold up the
        // scene change; the second argument then has no effect.
        ClearPageStack(false, true);
    }
}
