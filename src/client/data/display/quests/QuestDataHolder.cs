/*
 * Builds a new UIQuestData for a quest id from the master tables and the player's progress.
 * Nothing is cached here, so the result is a snapshot that doesn't follow later changes. GetQuest
 * first stores the caller's values, then Read fills in the rest through its helpers. Their order
 * matters: ReadMissions starts from clear, the status needs the outcome of both, and ReadEvent
 * runs only if the caller gave a schedule.
 */
using Tessary.Master;

namespace Tessary.UI.Data;

public static class QuestDataHolder
{
    /// <param name="detailDialog">What follows the id is for the list that shows the quest.</param>
    public static UIQuestData GetQuest(
        int questId, SceneObject? detailDialog = null, int diff = 0, DungeonEventScheduleMst? mst = null,
        LimitedEventScheduleMst? lmst = null, bool isHome = false)
    {
        // The schedules have to be in place before Read, which decides by them whether the event
        // part is read.
        var quest = new UIQuestData
        {
            id = questId,
            detail = detailDialog,
            difficult = diff,
            eventMst = mst,
            limitedMst = lmst,
            isHome = isHome,
        };
        Read(quest);
        return quest;
    }

    static void Read(UIQuestData quest)
    {
        var row = MasterUtil.GetQuestMst(quest.id);
        var dungeon = MasterUtil.GetDungeonMst(row.DUNGEON_ID);

        quest.name = row.NAMEValue()!;
        quest.caption =
            MasterUtil.GetQuestExplainMst(quest.id).EXPLAIN_SHORTValue();
        quest.order = row.DISPORDER;
        quest.category = (QuestCategory)row.QUEST_CATEGORY;
        quest.questType = (QuestType)row.QUEST_TYPE;
        quest.difficulty = row.DIFFICULTY;
        quest.difficultyLv = row.DIFFICULTY_LV;
        quest.clear = DataManager.Instance.IsSwitch(row.SWITCH_COMPValue(), true);
        quest.continueNotPossible = row.CONTINUE == 0;
        quest.dropItemInfo = row.DROP_ITEM_INFOValue();
        quest.firstReward = row.FIRST_REWARDValue();
        quest.adventureId = CommonUtil.SplitParamString(row.ADVENTURE_INFOValue(), UtilityConst.Colon);
        // Stores the terrain's type, not the row's id, whatever the field's name says; without a
        // terrain it stays 0.
        if (row.TERRAIN_EFFECT_ID != 0)
            quest.terrainEffectId = MasterUtil.GetTerrainEffectMst(row.TERRAIN_EFFECT_ID).TERRAIN_TYPE;
        if (row.RELATED_DRESS != 0)
        {
            quest.dressId = row.RELATED_DRESS;
            quest.bundleId = MasterUtil.GetCharacterMst(UnitUtil.GetCharacterId(quest.dressId, 0)).LIST_ICON_AB_ID;
        }
        quest.mapName = dungeon.NAMEValue();
        quest.dungeonSerialNum = dungeon.SERIAL_NUM;
        if (dungeon.USE_ORB_ID != 0)
            quest.OrbType = (OrbManager.OrbType)MasterUtil.GetOrbMst(dungeon.USE_ORB_ID).ORB_TYPE;

        ReadCampaign(quest);
        ReadPlayer(quest);
        ReadMissions(quest);
        // Complete is tested first, as it implies clear. A cleared quest without missions stays at
        // Clear, because ReadMissions leaves isMissionComplete false for it.
        quest.status = quest.isMissionComplete ? UIQuestData.Status.Complete
            : quest.clear ? UIQuestData.Status.Clear : UIQuestData.Status.New;
        if (quest.eventMst is not null || quest.limitedMst is not null) ReadEvent(quest, row, dungeon);
    }

    /// <summary>Campaigns count for every quest; the last one that runs wins.</summary>
    static void ReadCampaign(UIQuestData quest)
    {
        quest.campaign = 0;
        foreach (var campaign in DataManager.Instance.DungeonCampaignScheduleMstList)
        {
            if (!UIConst.IsInsideTime(campaign.Startdate, campaign.Enddate)) continue;
            // There is no break, so a later running campaign replaces this one. An unreadable
            // Param counts as 1, whereas campaignParam stays 0 when no campaign runs.
            quest.campaign = campaign.DungeonCampaignType;
            quest.campaignParam =
                float.TryParse(campaign.Param, CultureInfo.InvariantCulture, out var param) ? param : 1;
        }
    }

    static void ReadPlayer(UIQuestData quest)
    {
        // For a quest without a record, bestTime stays 0 and the list of drops stays empty.
        if (!DataManager.Instance.UserQuestInfoList.TryGetValue(quest.id, out var info)) return;
        // Milliseconds become seconds, and whole hours are cut off: 3,725,000 gives 3725 and then
        // 125, which is 2:05.
        quest.bestTime = info.ClearBestTime / 1000 % 3600;
        // The empty text is handled apart, because Split would turn it into a list with one empty
        // item.
        quest.alreadyDropItemList =
            string.IsNullOrEmpty(info.DropItemInfo) ? [] : [.. info.DropItemInfo.Split(UtilityConst.Connma)];
    }

    static void ReadMissions(UIQuestData quest)
    {
        quest.isMissionComplete = false;
        // Only battle quests outside the sub category have missions. For others mission becomes
        // null, which callers must expect, while missionClear keeps its initial array of false
        // values.
        if (quest.questType != QuestType.QuestTypeBattle || quest.category == QuestCategory.QuestCategorySub)
        {
            quest.mission = null;
            return;
        }
        // Starts from clear and is then combined with each mission found, so one open mission, or
        // a quest not yet cleared, makes it false.
        quest.isMissionComplete = quest.clear;
        var missions = quest.mission = new UIQuestData.MissionData[UIQuestData.MissionCount];
        var cleared = quest.missionClear = new bool[missions.Length];
        var accessor = MasterUtil.GetQuestMissionMstAccessor();
        for (var i = 0; i < missions.Length; i++)
        {
            // Missions are numbered from 1 in the table but from 0 in the arrays. A missing row
            // leaves a default entry and doesn't keep the quest from being complete.
            if (!MasterUtil.GetMstByCompositID(accessor, quest.id, i + 1, out var row)) continue;
            cleared[i] = DataManager.Instance.IsSwitch(row.SWITCH_COMPValue(accessor), true);
            quest.isMissionComplete &= cleared[i];
            var reward = row.REWARDValue(accessor);
            // The text has type, id and amount, but MissionData takes the id before the type,
            // hence the order 1, 0, 2: "41:1001:5" gives item 1001 of type 41, five times.
            var item = new PackedText(reward);
            missions[i] = new(cleared[i], row.NAMEValue(accessor), reward,
                item.Number(1), (CmnItemType)item.Number(0), item.Number(2));
        }
    }

    static void ReadEvent(UIQuestData quest, QuestMst row, DungeonMst dungeon)
    {
        // A limited event takes precedence: if both schedules are given, SpecialBGM is 0. Without
        // one, eventMst must be set, which the condition in Read ensures.
        quest.SpecialBGM = quest.limitedMst is null ? quest.eventMst!.Value.SpecialBgm : 0;
        quest.UseOrbNum = row.USE_ORB_COUNT;
        quest.PlayCntLimitType = quest.PlayCntLimit = dungeon.DAILY_LIMIT;
        quest.KeyInfo = dungeon.KEY_INFOValue();
        quest.KeyOpenHour = dungeon.KEY_OPEN_SEC;
        // Supporters are read for limited events only; for a dungeon event NpcId stays null.
        if (quest.limitedMst is null) return;
        var limited = MasterUtil.GetLimitedEventQuestMst(quest.id);
        quest.NpcId = CommonUtil.SplitParamString(
            limited.REIN_NPC_INFOValue(), UtilityConst.Connma);
    }
}
