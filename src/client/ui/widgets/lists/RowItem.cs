using Vantrel;

namespace Tessary.UI;

/// <summary>A row of cells that each show their number.</summary>
public sealed class RowItem : Component
{
    [Authored] RowUnit[] units = [];

    public void UpdateItem(int count)
    {
        foreach (var unit in units) unit.UpdateItem(count);
    }
}
