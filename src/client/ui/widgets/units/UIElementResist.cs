/*
 * Spreads resistances over UIDiffValue widgets by position; the other setups end in the one for an
 * array. Widgets without a value get 0.
 */
namespace Tessary.UI.Unit;

/// <summary>Resistances to the elements, from fire to darkness. Each setup tells whether there is any.</summary>
public class UIElementResist : UIBase
{
    [Authored] UIDiffValue[] attributes = [];

    public bool Setup(int[] elemValues)
    {
        for (var i = 0; i < attributes.Length; i++) attributes[i].Setup(i < elemValues.Length ? elemValues[i] : 0);
        // Asks the values and not the widgets, so one beyond the last widget counts too.
        return Array.Exists(elemValues, static value => value != 0);
    }

    /// <summary>
    /// This order has to match that of the widgets in attributes.
    /// </summary>
    public bool Setup(UnitResistElem elm) => Setup([elm.Fire, elm.Ice, elm.Tree, elm.Thunder, elm.Light, elm.Dark]);

    public bool Setup(UnitDressInfo dressInfo) => Setup(dressInfo.Param.ResistElem);

    public bool Setup(UIItemData itemData) => Setup(itemData.resistElms ?? []);

    public void ShowValues(bool show)
    {
        foreach (var attribute in attributes) attribute.Show(show);
    }
}
