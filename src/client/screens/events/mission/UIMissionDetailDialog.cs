/*
 * Fills a window from a single mission, its reward parsed once for both the name and the icon, and
 * sends nothing to the server.
 */
using Tessary.Battle.UI;
using Tessary.UI.Unit;

namespace Tessary.UI.Mission;

/// <summary>One mission: what it asks, until when, and for what.</summary>
public sealed class UIMissionDetailDialog : UICommonWindow
{
    [Authored] Label missionTitleText, missionDetailText, missionTermText, rewardNameText;
    [Authored] UIMissionProgress progressRoot;
    [Authored] UIItemIcon itemIcon;

    /// <param name="limitTime">Empty for a mission without an end.</param>
    public void EnterModal(string title, UIMissionData missionData, string limitTime)
    {
        var reward = ItemUtil.getItemParam(missionData.reward);
        missionTitleText.SetFitted(missionData.name);
        missionDetailText.Text = missionData.description ?? "";
        missionTermText.ShowText(limitTime);
        // Allows the progress but doesn't force it: a mission whose showProgress is false still
        // goes without. The numbers are taken as they stand on opening.
        progressRoot.Show(missionData, true);
        rewardNameText.Text = ItemUtil.GetTypicalName(reward, false) ?? "";
        StartModal(title, LayerTypes.High, true);
        itemIcon.ShowReward(reward);
    }
}
