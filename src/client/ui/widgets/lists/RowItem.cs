namespace Tessary.UI;

/// <summary>A row of cells that each show their number.</summary>
public sealed class RowItem : Component
{
    [Authored] UnitItemParam[] units = [];

    public void UpdateItem(int count)
    {
        foreach (var unit in units) unit.UpdateItem(count);
    }
}

/// <summary>A cell that shows its row's number, on a ground whose colour changes from row to row.</summary>
public sealed class UnitItemParam : Component
{
    [Authored] Image uiBackground;
    [Authored] Label text;
    [Authored] Color[] colors = [Color.White, new(0.9f, 0.9f, 1, 1)];

    public void UpdateItem(int count)
    {
        text.Text = (count + 1).ToString("00", CultureInfo.InvariantCulture);
        uiBackground.Color = colors[Math.Abs(count) % colors.Length];
    }
}
