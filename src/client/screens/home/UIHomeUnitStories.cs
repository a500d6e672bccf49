using Tessary.UI.Unit;
using Vantrel;

namespace Tessary.UI.Home;

/// <summary>The home's way to the units' episodes, with the number of outfits that have a new one.</summary>
public sealed class UIHomeUnitStories : Component
{
    [Authored] UIHomeIconMenu icon;

    bool wasHome;

    /// <summary>Any page may have led to a board, so it counts whenever the home comes back.</summary>
    protected override void OnUpdate()
    {
        var isHome = UIPageManager.IsValid && UIPageManager.Instance.activePage == UIPageManager.Page.Home;
        if (isHome && !wasHome)
        {
            var (episodes, fresh) = UIUnitStorySelectUnitPage.GetStoryNum();
            icon.Owner.Active = episodes > 0;
            icon.Setup(UnitMsg.Text(SkillMsg.Stories),
                static () => UIPageManager.Instance.PageJumpFromHome(UIPageManager.Page.UnitStoryUnitList, 0, null),
                fresh);
        }
        wasHome = isHome;
    }
}
