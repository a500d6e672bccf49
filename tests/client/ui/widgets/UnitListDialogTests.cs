/*
 * Taps through the filter and sort dialogs for units and records what their callbacks report. Both
 * tests make a dialog from a template in the "ui" archive, open it with EnterModal, give it its
 * choices with Setup and wait Opening steps before the first tap.
 */
namespace Vantrel.Tests;

public class UnitListDialogTests : SharedUITest
{
    const int Opening = 25;

    /// <summary>Just after a press no other button takes one.</summary>
    void Tap(params ReadOnlySpan<string> buttons)
    {
        foreach (var button in buttons)
        {
            Play.Tap(button);
            Play.Step(2);
        }
    }

    static SceneObject Template(string name) => SampleWorld.Open("ui").Get<SceneObject>(name)!;

    [Fact]
    public void UnitsCanBeFilteredByTouch()
    {
        var groups = UIUnitFilterDialog.DefaultFilterDescriptorGroups;
        var chosen = new List<string>();
        var dialog = UIFilterDialogBase.CreateInstance(Template("unitFilterDialog"))!;
        // Writes how many toggles are on in each group, so "1 2 0" means one in the first and two
        // in the second. A second tap on "fire" takes it off again.
        dialog.EnterModal(LayerTypes.High, null, _ => chosen.Add("done"), null, filter =>
            chosen.Add(string.Join(' ', filter.Patterns.Select(static pattern => pattern.Count(static isOn => isOn)))));
        dialog.Setup(groups, new(groups), 3, 5);
        Play.Step(Opening);
        Tap("knight", "fire", "ice", "fire", "decide");
        Assert.Equal(["1 0 0", "1 1 0", "1 2 0", "1 1 0", "done"], chosen);
        Play.Step(Opening);
        Assert.False(Play.Sees("knight"));
    }

    [Fact]
    public void UnitsAreSortedByOneKey()
    {
        var chosen = new List<int>();
        var dialog = UISortDialogBase.CreateInstance(Template("unitSortDialog"))!;
        dialog.EnterModal(LayerTypes.High, null, null, sort => chosen.Add(sort.Index));
        dialog.Setup(UIUnitSortDialog.DefaultSortDescriptors, new());
        Play.Step(Opening);
        // The second tap on the key already chosen reports nothing, so two entries come from three
        // taps.
        Tap("mnd", "mnd", "hp");
        Assert.Equal([7, 2], chosen);
    }
}
