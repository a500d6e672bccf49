namespace Tessary.UI.Base;

/// <summary>A list with rows of one kind: what a row shows of its entry, and what a tap on it does.</summary>
/// <param name="tapped">Null for rows that only show, or have buttons of their own.</param>
public sealed class Rows<TRow, TEntry>(UIItemGrid list, Action<TRow, TEntry> fill, Action<TEntry>? tapped = null)
    where TRow : UIItemRenderer
    where TEntry : notnull
{
    /// <summary>From the top of the list on.</summary>
    public void Show(IEnumerable<TEntry> entries)
    {
        list.Init();
        list.CreateItems([.. entries], Fill);
    }

    /// <summary>The list stays where it was scrolled to.</summary>
    public void Refresh(IEnumerable<TEntry> entries) => list.ReplaceItems([.. entries]);

    void Fill(UIItemRenderer renderer, int place, object? data)
    {
        var row = (TRow)renderer;
        var entry = (TEntry)data!;
        row.UserData = entry;
        row.Owner.Active = true;
        if (tapped is not null) row.Owner.Need<UIProxyButton>("").SetClickCallback(() => tapped(entry));
        fill(row, entry);
        row.Activate(true);
    }
}
