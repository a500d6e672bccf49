using Tessary.Constants;
using Tessary.Constants.Game;
using Tessary.Master;
using Tessary.UI.Base;
using Tessary.Util;
using Vantrel;

namespace Tessary.UI;

/// <summary>Lists quests to choose one from.</summary>
public sealed class UIQuestSelectPage : QuestRoadPage<UIQuestSelectPage>
{
    /// <summary>What a list of quests was asked for.</summary>
    public enum ButtonTypes
    {
        Back = 0,
        /// <summary>A battle.</summary>
        List = 1,
        /// <summary>A story.</summary>
        Adv = 2,
        Detail = 3,
    }

    /// <param name="advId">Stories; null for none.</param>
    /// <param name="npcId">Non-player characters that may support the quest; null for none.</param>
    public delegate void SelectedCallback(ButtonTypes type, int questId, int[]? advId, int category, int[]? npcId);

    [Authored] UIItemGrid list;

    SelectedCallback selected;

    /// <param name="displayQuestIds">In the order of the list.</param>
    /// <param name="callback">Called for each choice; the page stays open below what follows.</param>
    public void EnterModalStandAlone(IEnumerable<int> displayQuestIds, SelectedCallback callback)
    {
        Init();
        selected = callback;
        list.TouchEvent = TouchEvent;
        list.CreateItems([.. displayQuestIds.Select(static id => (object)MasterUtil.GetQuestMst(id))]);
        Open(UiMsgUtil.GetUiMsg(QuestMsg.Quests));
    }

    public override void HideByBackButton(PageContext context)
    {
        base.HideByBackButton(context);
        selected(ButtonTypes.Back, 0, null, 0, null);
    }

    protected override void OnClickItem(object sender, TouchEventDelegator.ClickEvent e)
    {
        if (IsTransitionBusy() || e.type != EventType.Click || e.item.UserData is not QuestMst quest) return;
        var texts = MasterUtil.GetQuestMstAccessor();
        var isStory = quest.QUEST_TYPE == (int)QuestType.QuestTypeAdv;
        selected(isStory ? ButtonTypes.Adv : ButtonTypes.List, quest.QUEST_ID,
            isStory ? CommonUtil.SplitParamString(quest.ADVENTURE_INFOValue(texts), UtilityConst.Connma) : null,
            quest.QUEST_CATEGORY, null);
    }
}
