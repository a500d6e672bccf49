/*
 * Draws one FacilityEntry and hands that entry back when its button is tapped. Show sets each
 * element anew, so nothing of an earlier entry remains.
 */
namespace Tessary.UI.Facilities;

/// <summary>An entry of a facility's list. What the player hasn't met yet shows as a shadow.</summary>
public sealed class UIFacilityRow : UIItemRenderer
{
    static readonly Color Shadow = new(0.3f, 0.26f, 0.45f, 0.45f);

    [Authored] Image icon;
    [Authored] Label nameText;
    [Authored] Label note;
    [Authored] UISliceBar gauge;
    [Authored] Label count;
    [Authored] UIRewardRow reward;
    [Authored] UIProxyButton receiveButton;
    [Authored] SceneObject doneMark;

    public void Show(FacilityEntry entry, Action<FacilityEntry> receive)
    {
        nameText.Text = entry.Name ?? "";
        note.Text = entry.Note ?? "";
        UIPageManager.Instance.LoadIcon(entry.Icon.Kind, entry.Icon.Number, 0, icon.Expect());
        icon.Color = entry.Count > 0 ? Color.White : Shadow;
        // Testing IsReached first caps the bar at 1 and keeps a goal of 0 from being divided by. 3
        // of 10 gives 0.3; without the cast it would be 0.
        gauge.fillAmount = entry.IsReached ? 1 : (float)entry.Count / entry.Goal;
        count.Text = $"{Math.Min(entry.Count, entry.Goal)}/{entry.Goal}";
        // Without a claim, reaching the goal is enough to be done. The reward's visibility below
        // depends on this.
        doneMark.Active = entry.Claim is null ? entry.IsReached : entry.IsReceived;
        reward.Owner.Active = entry.Reward is not null && !doneMark.Active;
        if (reward.Owner.Active) reward.Show(ItemUtil.getItemParam(entry.Reward));
        receiveButton.Owner.Active = entry.CanReceive;
        receiveButton.SetClickCallback(() => receive(entry));
    }
}
