/*
 * Lets a caller have units picked from a UIUnitList2, and reports each pick through a callback.
 * StartQuery and EnterModal differ only in how they treat the title; both go through Enter, which
 * stores the callbacks, marks the current unit, opens the page and then starts the list. Picks
 * arrive in OnSelectItem, and EndQuery, which the back button also uses, closes the page and calls
 * the end callback.
 */
namespace Tessary.UI.Unit;

/// <summary>Asks for one of the player's units. It stays open until the caller ends the query.</summary>
public sealed class UIUnitSelectPage : UnitListPage<UIUnitSelectPage>
{
    public enum SelectType { Standard = 0, LongPressed = 1 }

    /// <param name="unit">The empty record for nobody.</param>
    public delegate void SelectedCallback(SelectType selectType, UIUnitData unit);

    public delegate void EndCallback();

    [Authored] UIUnitList2 unitList2;

    SelectedCallback? selectedCallback;
    EndCallback? endCallback;

    /// <summary>Keeps the title of the page below.</summary>
    public void StartQuery(
        UIUnitData? currentData, UIUnitList2.SelectParam? param, SelectedCallback? selected, EndCallback? end) =>
        Enter(currentData, param, selected, end, PageContext.ShowMode.Ignore);

    public void EnterModal(
        UIUnitData? currentData, UIUnitList2.SelectParam? param, SelectedCallback? selected, EndCallback? end) =>
        Enter(currentData, param, selected, end, PageContext.ShowMode.Show);

    public void EndQuery() => Close(() => endCallback?.Invoke());

    public override void HideByBackButton(PageContext context) => EndQuery();

    public override void ResumeByBackButton(PageContext context)
    {
        base.ResumeByBackButton(context);
        // This only sets a flag; the list rebuilds its items in its next OnUpdate.
        unitList2.ResumeSelect();
    }

    protected override void OnSelectItem(UIButtonBase item, bool isLongPress)
    {
        if (item is UIUnitIcon { UnitData: { } unit })
            selectedCallback?.Invoke(isLongPress ? SelectType.LongPressed : SelectType.Standard, unit);
    }

    void Enter(UIUnitData? currentData, UIUnitList2.SelectParam? param, SelectedCallback? selected, EndCallback? end,
        PageContext.ShowMode showTitle)
    {
        Init();
        selectedCallback = selected;
        endCallback = end;
        // The list takes its highlight from each unit's selected mark, so the selection is made
        // before the list is filled.
        UnitDataHolder.SelectUnit(currentData);
        Open(new PageContext
        {
            showTitle = showTitle,
            title = showTitle == PageContext.ShowMode.Show ? Wording.Of(UnitMsg.ChooseUnit) : null,
            showSubText = PageContext.ShowMode.Hide,
            showBackButton = PageContext.ShowMode.Show,
            showFooter = PageContext.ShowMode.Hide,
        });
        unitList2.TouchEvent = TouchEvent;
        // A null param becomes the default, with no deck and no remove panel. The current unit is
        // taken from currentData even when param holds another.
        unitList2.StartSelect((param ?? default) with { currentUnit = currentData });
    }
}
