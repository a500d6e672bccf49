/*
 * Lets the user pick one of several texts. A click opens the list: Open copies the pattern row
 * once per option and gives each copy a DropDownRow, whose click comes back through Choose, which
 * closes the list and writes Value. Losing the selection, being disabled and getting new options
 * close it too.
 */
namespace Vantrel.UI;

/// <summary>Shows one of several options and opens a list of them. Pressing anything else closes the list.</summary>
public class DropDown : Control, IPointerClick
{
    /// <summary>
    /// The copies for the open list; empty while it is closed.
    /// </summary>
    readonly List<DropDownRow> rows = [];
    int value;

    [Authored("shows the chosen option", Optional = true)]
    public TextGraphic? Caption { get; set; }

    [Authored("lies below this object, switched off until it opens")]
    public SceneObject? List { get; set; }

    [Authored("row with a text; lies in the list and is copied for each option")]
    public SceneObject? Row { get; set; }

    [Authored]
    public List<string> Options { get; set; } = [];

    /// <summary>Index of the chosen option.</summary>
    [Authored]
    public int Value
    {
        get => value;
        set
        {
            // Choosing the current option again raises no event.
            if (this.value == value) return;
            this.value = value;
            ShowChoice();
            // Values set before creation, such as those from content, change the choice silently.
            if (IsCreated) ValueChanged.Invoke(value);
        }
    }

    /// <summary>Called inside the write, by taps and by code alike.</summary>
    [Authored(Optional = true)] public EventList<int> ValueChanged = new();

    public bool IsOpen { get; private set; }

    public void SetOptions(IEnumerable<string> options)
    {
        // Open rows hold indices into the old options, so they have to go first. Value stays as it
        // is, and no event is raised.
        Close();
        Options = [.. options];
        ShowChoice();
    }

    public void Open()
    {
        if (IsOpen || List == null || Row == null) return;
        IsOpen = true;
        // The pattern must not show up among the options; Show switches each copy on.
        Row.Active = false;
        for (var i = 0; i < Options.Count; i++)
        {
            var row = Row.Copy(Row.Transform.Parent).Add<DropDownRow>();
            row.Show(this, i);
            rows.Add(row);
        }
        // Comes last, so the list appears with its rows filled.
        List.Active = true;
    }

    public void Close()
    {
        if (!IsOpen) return;
        IsOpen = false;
        foreach (var row in rows) Destroy(row.Owner);
        rows.Clear();
        if (List != null) List.Active = false;
    }

    public virtual void OnPointerClick(PointerEvent e)
    {
        if (e.Finger > 0 || !IsInteractable) return;
        if (IsOpen) Close();
        else Open();
    }

    public override void OnDeselect() => Close();

    internal void Choose(int index)
    {
        // Closes first, so that listeners of ValueChanged already find the list shut.
        Close();
        Value = index;
    }

    void ShowChoice()
    {
        // Value is not limited to the options; an index outside them shows an empty caption.
        if (Caption != null) Caption.Text = value >= 0 && value < Options.Count ? Options[value] : "";
    }

    protected internal override void OnCreated()
    {
        if (List != null) List.Active = false;
        ShowChoice();
    }

    protected internal override void OnDisabled()
    {
        base.OnDisabled();
        // Otherwise the list would still count as open when the control is enabled again.
        Close();
    }
}
