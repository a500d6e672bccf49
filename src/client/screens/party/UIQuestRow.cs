/*
 * Fills one row of a quest list from a QuestMst, joining its master texts with the player's own
 * progress: whether the quest is cleared, and the best time.
 */
using Tessary.Data;
using Tessary.Master;
using Tessary.UI.Base;
using Tessary.Util;
using Vantrel;
using Vantrel.UI;

namespace Tessary.UI;

/// <summary>A quest of the list.</summary>
public sealed class UIQuestRow : UIItemRenderer
{
    [Authored] Label number;
    [Authored] Label nameText;
    [Authored] Label place;
    [Authored] Label explain;
    [Authored] Label bestTime;
    [Authored] SceneObject newMark;
    [Authored] SceneObject clearMark;

    public override void SetData(int index, object? data)
    {
        UserData = data;
        if (data is not QuestMst quest) return;
        var quests = MasterUtil.GetQuestMstAccessor();
        number.Text = $"{quest.STORY_NO}";
        nameText.Text = quest.NAMEValue(quests) ?? "";
        place.Text = MasterUtil.GetDungeonMst(quest.DUNGEON_ID).NAMEValue(MasterUtil.GetDungeonMstAccessor()) ?? "";
        explain.Text = MasterUtil.GetQuestExplainMst(quest.QUEST_ID)
            .EXPLAIN_SHORTValue(MasterUtil.GetQuestExplainMstAccessor()) ?? "";
        // The clear state is the switch that SWITCH_COMP names. The two marks are opposites, so
        // one of them shows and the other doesn't.
        var isCleared = DataManager.Instance.IsSwitch(quest.SWITCH_COMPValue(quests), false);
        newMark.Active = !isCleared;
        clearMark.Active = isCleared;
        // A quest without a record gives 0, which hides the time. The value is in milliseconds:
        // 83000 becomes 1 minute 23 seconds.
        var best = DataManager.Instance.UserQuestInfoList.GetValueOrDefault(quest.QUEST_ID).ClearBestTime;
        bestTime.Owner.Active = best > 0;
        bestTime.Text = string.Format(UiMsgUtil.GetUiMsg(QuestMsg.BestTime), TimeSpan.FromMilliseconds(best));
    }
}
