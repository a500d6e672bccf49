using Tessary.Master;

namespace Tessary.UI;

/// <summary>The common road from the choice of a quest to its story or battle.</summary>
public sealed partial class UIPageManager
{
    const float DepartureFade = 0.5f;
    const int SupportPlace = 3, ReturnToDungeon = 2, ReturnToQuest = 3, HardDifficulty = 1;

    int reinforceFriendID, reinforceNpcID;
    bool isNpc;
    ServerCall? questStart;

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
        Road.ConfirmDeparture(SelectedQuestMst, departs => Depart(questId, departs),
            selected ? [new SupportUnitInfo { Index = SupportPlace, LeadUnitInfo = leadUnit, IsNpc = isNpc }] : null);
    }, npcId);

    void Depart(int questId, bool departs)
    {
        if (!departs)
        {
            Road.HideDeparture();
            return;
        }
        DataManager.Instance.LastQuestPlayParam.Set(questId, UIHost.Current.CurrentSceneType != SceneTypes.AreaMap);
        CommonUIManager.Instance.FadeInBattle(DepartureFade,
            () => msm.GetSM("StateSceneChangeBattle").Start(StateSceneChangeBattle), null);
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
            ServerCall.Send(new CycleEventDungeonUpdate());
            sm.phase++;
        }
        else if (!ConnectManager.Instance.Connecting)
        {
            sm.Stop();
            if (!Doors.Open(Page.EventDungeon, new() { Param = jumpPageParam })) RestoreDefault();
            jumpPageParam = 0;
        }
    }

    void StateFriend(MiniStateMachine sm)
    {
        if (sm.phase == 0)
        {
            ServerCall.Send(new FriendListRequest(0));
            sm.phase++;
        }
        else if (!ConnectManager.Instance.Connecting)
        {
            sm.Stop();
            ShowPage(Page.Friend, true);
        }
    }

    void StateSceneChangeADV(MiniStateMachine sm, AdvSceneParameters advSceneParam)
    {
        if (sm.phase == 0)
        {
            RequestManager.Instance.BatchRequest(true, null);
            sm.phase++;
        }
        else if (!RequestManager.Instance.IsBusy)
        {
            sm.Stop();
            CommonUIManager.Instance.FadeIn(DepartureFade,
                () => UIHost.Current.PushScene(SceneTypes.Adv, advSceneParam), null,
                true);
            LeavePages();
        }
    }

    void StateSceneChangeBattle(MiniStateMachine sm)
    {
        if (sm.phase == 0)
        {
            PrepareQuestStart();
            questStart = ServerCall.Send(new QuestRequest.StoryStart());
            sm.phase++;
        }
        else if (!ConnectManager.Instance.Connecting)
        {
            sm.Stop();
            if (questStart is not { Succeeded: true })
            {
                // The server didn't start the quest: the player stays.
                CommonUIManager.Instance.FadeOut(DepartureFade, null);
                return;
            }
            UIHost.Current.StartQuest(QuestIDSelect);
            LeavePages();
        }
    }

    void PrepareQuestStart()
    {
        QuestRequest.QuestID = QuestIDSelect;
        QuestRequest.QuestCategory = SelectedQuestMst.QUEST_CATEGORY;
        if (isNpc) QuestRequest.SetRainforceNpcData(reinforceNpcID, true);
        else QuestRequest.SetRainforceFriendData(reinforceFriendID, true);
        JoinRunningCampaigns();
        DataManager.Instance.BattleDataInfo.Clear();
    }

    /// <summary>Names them in the next request to start a quest.</summary>
    public static void JoinRunningCampaigns()
    {
        QuestRequest.CampaignID = "";
        foreach (var campaign in DataManager.Instance.DungeonCampaignScheduleMstList)
            if (UIConst.IsInsideTime(campaign.Startdate, campaign.Enddate))
                QuestRequest.SetCampaign(campaign.DungeonCampaignScheduleId);
    }

    /// <summary>The pages go with their scene.</summary>
    void LeavePages()
    {
        ShowTitleBar(false, "");
        ClearPageStack(false, true);
    }
}
