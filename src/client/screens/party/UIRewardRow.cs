using Tessary.Data;
using Tessary.Util;
using Vantrel;
using Vantrel.UI;

namespace Tessary.UI;

/// <summary>An item that a quest has brought.</summary>
public sealed class UIRewardRow : Component
{
    [Authored] Image icon;
    [Authored] Label nameText;
    [Authored] Label count;
    [Authored] SceneObject firstClearMark;

    public void Show(ItemParam item, bool isFirstClear)
    {
        nameText.Text = ItemUtil.GetTypicalName(item, false) ?? "";
        count.Text = $"×{item.amount}";
        firstClearMark.Active = isFirstClear;
        Owner.Active = true;
        icon.Owner.Active = true;
        UIPageManager.Instance.LoadIcon(item, icon.Expect());
    }
}
