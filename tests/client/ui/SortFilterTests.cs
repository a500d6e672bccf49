/*
 * Checks filtering and sorting at three levels: the Filter function with its parameters, the two
 * dialogs opened from sample templates, and the pane with its sort, filter, order and top buttons.
 * The dialog and pane tests pass callbacks that write to the shared calls list, so a callback that
 * must not come is checked as well as the order of the others. A dialog is entered, then set up,
 * then given Opening steps before anything is pressed.
 */
using static Tessary.UI.UIFilterDialogBase;
using static Tessary.UI.UISortDialogBase;

namespace Vantrel.Tests;

/// <summary>The two dialogs as lists use them: with a template, tables of their own and a live preview.</summary>
public class SortFilterTests : SharedUITest
{
    const int Opening = 25;

    readonly List<string> calls = [];

    /// <summary>Groups of even numbers, and of those from 3 on.</summary>
    static List<FilterDescriptorGroup> Groups() =>
    [
        new() { descriptors = new FilterDescriptor[6], funcFilterCheck = static (index, pattern) => pattern[0]
            && index % 2 == 1 },
        new() { GroupIndex = 1, descriptors = new FilterDescriptor[6], funcFilterCheck = static (index, _) =>
            index < 3 },
    ];

    T Open<T>(string template) where T : Component
    {
        var dialog = SampleWorld.Open("samples").Get<SceneObject>(template)!.Copy();
        dialog.Active = false;
        return dialog.Get<T>()!;
    }

    /// <summary>A button can be pressed once the last one has been let go for a moment.</summary>
    void Press(SceneObject target)
    {
        Play.Tap(target);
        Play.Step(2);
    }

    [Fact]
    public void GroupsWithoutAChoiceLetEverythingPass()
    {
        var groups = Groups();
        var param = new FilterParameter(groups);
        List<int> orders = [5, 1, 3, 4, 2, 0];
        // A check that returns true drops the entry. The second group's would drop 0, 1 and 2, so
        // the unchanged list shows that a group without a set flag is not asked.
        Assert.Equal(orders, Filter(groups, param, orders));
        param.SetFilterPattern(0, 0, true);
        Assert.Equal([4, 2, 0], Filter(groups, param, orders));
        // The second check ignores its pattern, so flag 5 only switches it on: of 4, 2 and 0 just
        // 4 is left.
        param.SetFilterPattern(1, 5, true);
        Assert.Equal([4], Filter(groups, param, orders));
        Assert.Equal(6, orders.Count);
        groups[0] = groups[0] with { funcFilterCheck = null };
        Assert.Equal([5, 3, 4], Filter(groups, param, orders));
        Assert.Null(Filter(groups, param, null));
    }

    [Fact]
    public void ParametersAreEqualWhenTheyChooseTheSame()
    {
        var param = new FilterParameter(Groups());
        var copy = new FilterParameter(param);
        // The result tells whether the flag changed.
        Assert.True(copy.SetFilterPattern(1, 2, true));
        Assert.False(copy.SetFilterPattern(1, 2, true));
        Assert.Equal((false, false, true), (param.Equals(copy), param.HasAnyFiltered(), copy.HasAnyFiltered(1)));
        copy.Reset();
        Assert.True(param.Equals(copy));
        // None of the new flags is set either; the length alone makes the two differ.
        copy.Patterns[1] = new bool[5];
        Assert.False(param.Equals(copy));
    }

    [Fact]
    public void TheFilterDialogWorksOnACopyAndTellsEachChange()
    {
        var groups = Groups();
        var param = new FilterParameter(groups);
        param.SetFilterPattern(0, 0, true);
        var dialog = Open<UIFilterDialogBase>("sample-filter");
        dialog.EnterModal(LayerTypes.High, d => calls.Add($"closed {d.StartParameter.HasAnyFiltered(0)}"),
            _ => calls.Add("decided"), _ => calls.Add("reset"),
            changed => calls.Add($"{changed.HasAnyFiltered(0)} {changed.HasAnyFiltered(1)}"));
        dialog.Setup(groups, param, 3, 6);
        Assert.Equal("Ice", groups[0].descriptors![1].Name);
        Play.Step(Opening);
        // The first group has flag 0 set from the start. Poison sets one in the second group (True
        // True), Fire takes the first one back (False True), and reset answers through its own
        // callback without a change being told.
        Press(Aim.Find("Poison"));
        Press(Aim.Find("Fire"));
        Press(Aim.Find("reset"));
        // Escape calls closed but not decided, and StartParameter still holds the choice the
        // dialog was opened with.
        Play.Press(Key.Escape);
        Play.Step(Opening);
        Assert.Equal(["True True", "False True", "reset", "closed True"], calls);
        Assert.True(param.GetFilterPattern(0, 0) && !param.HasAnyFiltered(1));
        Assert.False(Play.Sees("Poison"));
    }

    [Fact]
    public void TheSortDialogTellsANewKeyOnce()
    {
        var start = new SortParameter(1, SortOrder.Descending);
        SortParameter? kept = null;
        var dialog = Open<UISortDialogBase>("sample-sort");
        dialog.EnterModal(LayerTypes.High, _ => calls.Add("closed"),
            d => calls.Add($"decided {d.CurrentParameter.Index}"), param =>
        {
            kept = param;
            calls.Add($"{param.Index} {param.Order}");
        });
        dialog.Setup([], start);
        Play.Step(Opening);
        // This is the key the dialog starts with, so pressing it tells nothing; HP and DEF give 2
        // and 5.
        Press(Aim.Find("レベル"));
        Press(Aim.Find("HP"));
        // Kept aside to show that the press on DEF brings a new parameter and leaves the one told
        // before as it was.
        var first = kept;
        Press(Aim.Find("DEF"));
        Press(Aim.Find("decide"));
        Play.Step(Opening);
        Assert.Equal(["2 Descending", "5 Descending", "decided 5"], calls);
        Assert.Equal((1, 2), (start.Index, first!.Index));
    }

    [Fact]
    public void ThePanePassesPressesOnWhileItMay()
    {
        var pane = SampleWorld.Open("samples").Get<SceneObject>("sample-sort-pane")!.Copy(UI.GetLayer(LayerTypes.Upper))
            .FindBelow("pane")!.Get<UISortFilterPane>()!;
        pane.Setup(() => calls.Add("sort"), null, isOn => calls.Add($"order {isOn}"), () => calls.Add("top"));
        Play.Step(2);
        foreach (var name in new[] { "sort", "filter", "order", "top" }) Press(pane.Owner.FindBelow(name)!);
        // Setting the order from code does not call back, and after SetControllable(false, true)
        // neither sort nor order lets a press through.
        pane.SetSortOrderButton(false);
        pane.SetControllable(false, true);
        Press(pane.Owner.FindBelow("sort")!);
        Press(pane.Owner.FindBelow("order")!);
        Assert.Equal(["sort", "order True", "top"], calls);
    }
}
