/*
 * Fits the scroll area between its marks and then connects the rows to the skills of the outfit
 * worn now; a missing skill list counts as empty.
 */
namespace Tessary.UI.Unit;

/// <summary>All skills of a unit's present outfit, as a list. Its owner steps it.</summary>
public sealed class UnitDetailAbilityInfo : UIBase
{
    [Authored("marks between which list and mask are fitted")] UIRect listTop, listBottom, listViewBottom;
    [Authored] UIRect listMask, listRect;
    [Authored] LimitedScrollList scrollList;
    [Authored] UnitDetailAbilityinfoItem item;

    public void Init(UIUnitData unitData)
    {
        SetScrollListSize(listMask, listRect, listMask, listTop, listViewBottom, listBottom);
        var skills = unitData.GetNowDressInfo().skills ?? [];
        scrollList.Setup(item.Owner, skills.Count, 0);
        foreach (var (i, row) in scrollList.ScrollItems.Cast<UnitDetailAbilityinfoItem>().Index())
        {
            // Rows get a lookup by index instead of a fixed skill, so that one row can show
            // different skills while scrolling.
            row.SetUp(index => skills[index]);
            row.UpdateItem(i);
        }
    }

    public void UpdateLogic() => scrollList.UpdateLogic();
}
