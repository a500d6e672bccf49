using Tessary.Data;
using Tessary.UI.Base;
using Tessary.Util;
using Vantrel;
using Vantrel.UI;

namespace Tessary.UI;

/// <summary>Another player, or a non-player character, who could support a quest.</summary>
public sealed class UISupportUnitPane : UIItemRenderer
{
    public sealed class Parameter(FreindLeadUnitInfo leadUnitInfo, bool isFriend)
    {
        public FreindLeadUnitInfo LeadUnitInfo { get; } = leadUnitInfo;
        public bool IsFriend { get; } = isFriend;
    }

    [Authored] UnitFigure figure;
    [Authored] Label unitName;
    [Authored] Label level;
    [Authored] Label player;
    [Authored] Label intro;
    [Authored] SceneObject friendMark;

    public override void SetData(int index, object? data)
    {
        UserData = data;
        if (data is not Parameter { LeadUnitInfo: var lead } support) return;
        figure.Show(lead.UnitDressID);
        unitName.Text = MasterUtil.GetUnitDressMst(lead.UnitDressID)
            .NAME_FULLValue(MasterUtil.GetUnitDressMstAccessor()) ?? "";
        level.Text = string.Format(UiMsgUtil.GetUiMsg(QuestMsg.Level), lead.UnitDressLV);
        player.Text = string.Format(UiMsgUtil.GetUiMsg(QuestMsg.PlayerRank), lead.HandleName, lead.TeamLv);
        intro.Text = lead.IntroMsg;
        friendMark.Active = support.IsFriend;
    }
}
