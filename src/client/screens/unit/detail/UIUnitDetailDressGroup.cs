/*
 * Builds a column of icons for the outfits whose LeaveType is 0 and keeps track of which one is
 * chosen. Setup notes only the outfit at the start; SetSelectedIcon has to follow, because until
 * then SelectedDressID is 0 and IsChanged is true for any real outfit. A tap only calls the
 * callback, so the choice moves when the owner calls SetSelectedIcon.
 */
namespace Tessary.UI.Unit;

/// <summary>The outfits of a unit, one below the other; nothing when it has only one.</summary>
public sealed class UIUnitDetailDressGroup : UIBase
{
    public delegate void ClickCallback(UIUnitDetailDressGroup group, UIUnitDressIcon icon);

    const float IconStep = 100;

    [Authored("switched off")] UIUnitDressIcon DressIconTemplate;

    readonly List<UIUnitDressIcon> dressIconsList = [];

    public int StartDressID { get; private set; }
    public int SelectedDressID { get; private set; }
    public bool IsChanged => StartDressID != SelectedDressID;
    public int Count => dressIconsList.Count;

    public void Setup(UIUnitData unitData, int unitDressId, ClickCallback clickCallback)
    {
        Clear();
        StartDressID = unitDressId;
        var dresses = unitData.dressInfo.FindAll(static dress => dress.LeaveType == 0);
        foreach (var dress in dresses.Count > 1 ? dresses : [])
        {
            var icon = SceneObject.Copy(DressIconTemplate, Transform);
            // Count is read before the icon is added: the first lies at 0, the second at -100.
            icon.Owner.Rect.AnchoredPosition = new(0, -IconStep * Count);
            icon.Owner.Name = $"dress_{dress.UnitDressID}";
            icon.Owner.Active = true;
            icon.Setup(new(dress.UnitDressID));
            icon.Get<UIProxyButton>()!.SetClickCallback(() => clickCallback(this, icon));
            dressIconsList.Add(icon);
        }
    }

    public void SetSelectedIcon(int unitDressId)
    {
        SelectedDressID = unitDressId;
        foreach (var icon in dressIconsList)
        {
            icon.SetSelectable(icon.DressID != unitDressId);
            icon.SetEnableSelected(icon.DressID == unitDressId);
        }
    }

    public void Clear()
    {
        foreach (var icon in dressIconsList) Destroy(icon.Owner);
        dressIconsList.Clear();
        // Both get the same value, so that IsChanged is false after clearing.
        StartDressID = SelectedDressID = 0;
    }
}
