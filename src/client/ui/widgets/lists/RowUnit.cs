using Vantrel;

namespace Tessary.UI;

/// <summary>A cell of a <see cref="RowItem"/>.</summary>
public abstract class RowUnit : Component
{
    public abstract void UpdateItem(int count);
}
