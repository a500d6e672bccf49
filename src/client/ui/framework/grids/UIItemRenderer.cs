namespace Tessary.UI.Base;

/// <summary>Base of what lists and grids show for a data item.</summary>
public class UIItemRenderer : UIButtonBase
{
    /// <summary>Subclasses show the data in their own way; this one writes it out.</summary>
    public virtual void SetData(int index, object? data)
    {
        UserData = data;
        if (Owner.GetBelow<PlainText>(includeInactive: true) is { } text) text.Text = Owner.Name = $"{data}({index})";
    }
}
