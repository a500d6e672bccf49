/*
 * Links a combo to the shared pull-down list: a press opens the list with the current entry
 * marked, and Choose closes it and keeps the pick.
 */
namespace Tessary.UI.Sample;

/// <summary>A choice of texts in a pull-down list.</summary>
public class SampleChoice : Component
{
    [Authored] UICombo combo;
    [Authored] string[] choices = [];

    int chosen;

    protected override void OnStart()
    {
        combo.Text.Text = choices[chosen];
        combo.AddCallback(Open);
    }

    void Open()
    {
        var list = UIPulldown.GetInstance();
        list.Transform.SetParent(Owner.Parent!.Transform);
        list.Create(choices);
        list.StartSelect(combo.Transform.Position.AsVector2(), (int)combo.Owner.Rect.Width, chosen, Choose);
    }

    void Choose(int index)
    {
        UIPulldown.GetInstance().EndSelect();
        // The list is closed by now, so a negative index or the same entry just leaves the choice
        // as it was.
        if (index < 0 || index == chosen) return;
        chosen = index;
        combo.Text.Text = choices[index];
    }
}
