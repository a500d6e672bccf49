using Tessary.Master;

namespace Tessary.UI;

/// <summary>The common road from the choice of a quest to its story or battle.</summary>
public sealed partial class UIPageManager
{
    const float DepartureFade = 0.5f;
    const int SupportPlace = 3, ReturnToDungeon = 2, ReturnToQuest = 3, HardDifficulty = 1;

    int reinforceFriendID, reinforceNpcID;
    bool isNpc;
    /// <summary>What the state machines below wait for, one at a time.</summary>
    ServerCall? call;

    /// <summary>Set by the application.</summary>
    public static IQuestRoad Road { get; set; }

    public int QuestIDSelect { get; private set; }
    public QuestMst SelectedQuestMst { get; private set; }

    /// <summary>Lists of quests call it with what was chosen.</summary>
    public void ShowSupport(UIQuestSelectPage.ButtonTypes type, int questId, int[]? advId, int category, int[]? npcId)
    {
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
        isNpc = npcId is not null;
        reinforceFriendID = selected && !isNpc ? leadUnit.FriendID : 0;
        reinforceNpcID = selected && isNpc ? leadUnit.FriendID : 0;
        if (!selected)
        {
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
        DataManager.Instance.LastQuestPlayParam.Set(questId, UIHost.Current.CurrentSceneType != SceneTypes.AreaMap);
        CommonUIManager.Instance.FadeInBattle(DepartureFade, null, null);
        msm.GetSM("StateSceneChangeBattle").Start(
            sm => StateSceneChangeBattle(sm, usesCrystals: departure == Departure.DepartsWithCrystals));
    }

    void GoToStory(int questId, int[] advId, int category)
    {
        var quest = MasterUtil.GetQuestMst(questId);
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
        msm.GetSM("StateSceneChangeADV").Start(sm => StateSceneChangeADV(sm, advSceneParam));
    }

    public void ShowFriend() => msm.GetSM("StateFriend").Start(StateFriend);

    void CycleEvent(MiniStateMachine sm)
    {
        if (sm.phase == 0)
        {
            call = ServerCall.Send(new CycleEventDungeonUpdate());
            sm.phase++;
        }
        else if (call!.IsDone)
        {
            sm.Stop();
            if (call.LeadsAway) return;
            if (!Doors.Open(Page.EventDungeon, new() { Param = jumpPageParam })) RestoreDefault();
            jumpPageParam = 0;
        }
    }

    void StateFriend(MiniStateMachine sm)
    {
        if (sm.phase == 0)
        {
            call = ServerCall.Send(new FriendListRequest(0));
            sm.phase++;
        }
        else if (call!.IsDone)
        {
            sm.Stop();
            if (!call.LeadsAway) ShowPage(Page.Friend, true);
        }
    }

    void StateSceneChangeADV(MiniStateMachine sm, AdvSceneParameters advSceneParam)
    {
        if (sm.phase == 0)
        {
            call = ServerCall.SendChanges();
            sm.phase++;
        }
        else if (call is not { IsDone: false })
        {
            sm.Stop();
            if (call is { LeadsAway: true }) return;
            CommonUIManager.Instance.FadeIn(DepartureFade,
                () => UIHost.Current.PushScene(SceneTypes.Adv, advSceneParam), null,
                true);
            LeavePages();
        }
    }

    /// <summary>The server is asked while the screen is being covered.</summary>
    void StateSceneChangeBattle(MiniStateMachine sm, bool usesCrystals)
    {
        if (sm.phase == 0)
        {
            PrepareQuestStart();
            call = ServerCall.Send(new QuestRequest.StoryStart(usesCrystals));
            sm.phase++;
        }
        else if (sm.phase == 1)
        {
            if (!call!.IsDone) return;
            if (call.Succeeded) UIHost.Current.StartQuest(QuestIDSelect);
            sm.phase++;
        }
        else if (!CommonUIManager.Instance.IsFadeActive())
        {
            sm.Stop();
            if (call!.Succeeded) LeavePages();
            // The server didn't start the quest: the player stays.
            else if (!call.LeadsAway) CommonUIManager.Instance.FadeOut(DepartureFade, null);
        }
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
        ClearPageStack(false, true);
    }
}
