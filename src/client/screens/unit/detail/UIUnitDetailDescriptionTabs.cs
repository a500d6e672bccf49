/*
 * Switches between the pages of a unit's details and lets each page fill itself late. InitTabs has
 * to run before Setup, since it gives the pages the UIUnitDetail that they ask for values. Setup
 * marks every page as out of date and shows the chosen one again; a page then asks in OnLateUpdate
 * until the values are there, and calls Fill once. Flicks go from the page to the SwipeCallback,
 * which decides what happens; the tabs change only through ApplyTab.
 */
using Tessary.UI.Calc;

namespace Tessary.UI.Unit;

/// <summary>The tabs in the lower half of a unit's details, each with its page.</summary>
public sealed class UIUnitDetailDescriptionTabs : UIBase
{
    [Authored] UIProxyButton[] tabs = [];
    [Authored("in the order of the tabs, switched off")] UIUnitDetailDescriptionBase[] descriptions = [];

    public int TabCount => tabs.Length;
    public int TabIndex { get; private set; }

    public void InitTabs(UIUnitDetail detail, UIUnitDetailDescriptionBase.SwipeCallback swipe)
    {
        foreach (var (index, tab) in tabs.Index())
        {
            // Each pass has its own index, so each button opens its own page. There must be a page
            // for every tab.
            tab.SetClickCallback(() => ApplyTab(index));
            descriptions[index].Init(index, detail, swipe);
        }
    }

    /// <summary>Each page fills itself when it is next shown.</summary>
    public void Setup(UIUnitData unitData, int unitDressId)
    {
        foreach (var page in descriptions) page.ApplyData(unitData, unitDressId);
        // The chosen tab stays the same when the unit or the outfit changes.
        ApplyTab(TabIndex);
    }

    public void ApplyTab(int index)
    {
        SetTab(index);
        SelectPage(index);
    }

    /// <summary>Beside the one that is chosen.</summary>
    public UIUnitDetailDescriptionBase ShowDescription(int index)
    {
        // TabIndex stays as it is, so two pages are on until the next ApplyTab switches all but
        // one off.
        descriptions[index].Owner.Active = true;
        return descriptions[index];
    }

    public void SetSelectableTabs(bool enable)
    {
        // The chosen tab can't be selected even with enable true: of three tabs with TabIndex 1,
        // only 0 and 2 can.
        for (var i = 0; i < tabs.Length; i++) tabs[i].SetSelectable0(enable && i != TabIndex);
    }

    void SetTab(int index)
    {
        // Set first, because SetSelectableTabs reads it to leave out the chosen tab.
        TabIndex = index;
        for (var i = 0; i < tabs.Length; i++) tabs[i].SetIsOn(i == index);
        SetSelectableTabs(true);
    }

    void SelectPage(int index)
    {
        for (var i = 0; i < descriptions.Length; i++) descriptions[i].Owner.Active = i == index;
        // Brings a page that was moved aside back to its place.
        descriptions[index].Owner.Rect.AnchoredPosition = Vector2.Zero;
    }
}

/// <summary>A page of the tabs. It waits for the unit's values, and a flick over it brings its neighbour.</summary>
public abstract class UIUnitDetailDescriptionBase : UIBase, IBeginDrag, IDrag, IEndDrag
{
    /// <param name="direction">−1 to the left, 1 to the right.</param>
    public delegate void SwipeCallback(UIUnitDetailDescriptionBase desc, int direction);

    /// <summary>In screens a second.</summary>
    static readonly Vector2 SwipeVelocityThreshold = new(1.7f);

    [Authored("out of sight until it shows this outfit")] CanvasGroup values;

    SwipeCallback swipeCallback;
    UIUnitData? unitData;
    int unitDressId;
    bool requestUpdateParameter;
    double dragStartTime;
    Vector2 dragStartAnchor;

    public int Index { get; private set; }
    public UIUnitDetail UnitDetail { get; private set; }

    public virtual void Init(int index, UIUnitDetail detail, SwipeCallback swipe)
    {
        Index = index;
        UnitDetail = detail;
        swipeCallback = swipe;
    }

    /// <summary>The old values of the same outfit stay until the new ones are there.</summary>
    public void ApplyData(UIUnitData unitData, int unitDressId)
    {
        // Compared before the fields are overwritten. Only the alpha changes, so the page stays
        // active and can go on asking for its values.
        if (unitData != this.unitData || unitDressId != this.unitDressId) values.Alpha = 0;
        this.unitData = unitData;
        this.unitDressId = unitDressId;
        requestUpdateParameter = true;
    }

    public void OnBeginDrag(PointerEvent e)
    {
        dragStartTime = Time.Real;
        dragStartAnchor = e.Position;
        if (e.Pressed is { Exists: true } pressed && pressed.Get<UIProxyButton>() is { } button) button.ResetState();
    }

    public void OnDrag(PointerEvent e) { }

    public void OnEndDrag(PointerEvent e)
    {
        var swipe = UICommonUtil.CalcSwipeVector(
            e.Position - dragStartAnchor, (float)(Time.Real - dragStartTime), SwipeVelocityThreshold);
        // X is 0 when the movement doesn't count as a sideways flick; a vertical one is ignored.
        if (swipe.X != 0) swipeCallback(this, Math.Sign(swipe.X));
    }

    protected abstract void Fill(UIUnitData unit, UnitDressInfo dress, in UIUnitDressEnhanceParameter ability,
        in UIUnitDressEnhanceParameter equip, UIPassiveUnit passiveUnit);

    protected override void OnLateUpdate()
    {
        // The detail is asked only while a request is open, and again each time until it has the
        // values.
        if (!requestUpdateParameter || !UnitDetail.TryGetStatusParameter(out var ability, out var equip, out var unit))
            return;
        // Cleared before Fill, so that a request made during Fill isn't lost. unitData can't be
        // unset here, since only ApplyData opens a request.
        requestUpdateParameter = false;
        values.Alpha = 1;
        Fill(unitData!, unitData!.GetDressInfo(unitDressId), ability, equip, unit);
    }
}
