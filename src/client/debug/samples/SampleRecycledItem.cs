/*
 * Writes the entry's number, counted from 1, once the base class has taken the index; an inactive
 * item keeps its old text.
 */
namespace Tessary.UI.Sample;

/// <summary>Tells which entry it shows.</summary>
public class SampleRecycledItem : LimitedScrollItem
{
    [Authored] PlainText text;

    public override void UpdateItem(int index)
    {
        base.UpdateItem(index);
        if (Owner.Active) text.Text = (index + 1).ToString(CultureInfo.InvariantCulture);
    }
}
