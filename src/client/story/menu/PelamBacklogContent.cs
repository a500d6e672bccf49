/*
 * Keeps the lines of a story as plain text and shows them in a scrolling list. AddLog cleans and
 * stores a line, UIAdvLogList.SetUp turns the stored lines into item parameters, and each item
 * sets its own height from its text. Stack reads those heights, so it has to run after the items
 * are filled.
 */
using System.Text.RegularExpressions;

namespace Ovrane.Pelam;

public readonly record struct LogContent(string message, string name, bool isScreen);

/// <summary>All that was said so far, without its tags.</summary>
public sealed partial class PelamBacklogContent
{
    readonly List<LogContent> logs = [];

    public void AddLog(string message, string name, bool isScreen)
    {
        // Tags go first, so that spaces they leave at the edges of a line are trimmed too: "<b>Hi
        // </b>\n there" becomes "Hi\nthere".
        var lines = Tags().Replace(message, "").Trim().Split('\n', StringSplitOptions.TrimEntries);
        logs.Add(new(string.Join('\n', lines), name, isScreen));
    }

    /// <summary>
    /// This is the live list, so later calls of AddLog and Clear show through it.
    /// </summary>
    public IReadOnlyList<LogContent> GetLogs() => logs;
    public void Clear() => logs.Clear();

    [GeneratedRegex("<.*?>", RegexOptions.Singleline)]
    private static partial Regex Tags();
}

/// <summary>The log, newest line below. A name stands once over all that somebody says in a row.</summary>
public sealed class UIAdvLogList : UIItemGrid
{
    public void SetUp(IReadOnlyList<LogContent> logs)
    {
        var format = Wording.Of(UiMsg.MSG_UI_ADV_32200002);
        // Compares with the line just before: speakers A, A, B give A, nothing, B. An unnamed line
        // in between makes the name appear again.
        CreateItems([.. logs.Select(object? (line, i) => new UIAdvLogListItem.Parameter(
            line.name == "" || i > 0 && line.name == logs[i - 1].name ? "" : string.Format(null, format, line.name),
            line.message, line.isScreen))]);
        // Stack has to follow, because it replaces the positions set here.
        LayoutItems();
        Stack();
        ScrollRect.NormalizedPosition = Vector2.Zero;
    }

    /// <summary>Each line is as high as its text.</summary>
    void Stack()
    {
        float top = topMargin;
        for (var i = 0; GetRendererByOrder(i) is { Exists: true } item; i++)
        {
            var rect = item.Owner.Rect;
            rect.AnchorMin = rect.AnchorMax = rect.Pivot = new Vector2(0.5f, 1);
            rect.AnchoredPosition = new Vector2(0, -top);
            top += rect.Height + gap.Y;
        }
        // The loop adds a gap after the last row as well. With margins of 10, a gap of 5 and rows
        // of 40 and 60, top ends at 120 and the content is 125 high.
        ScrollRect.Content!.SetSize(1, top - gap.Y + bottomMargin);
    }
}

public sealed class UIAdvLogListItem : UIItemRenderer
{
    public sealed record Parameter(string name, string text, bool screen);

    [Authored("all hang from the top")] Label nameText, messText, screenText;

    public Parameter? CurrentParam => UserData as Parameter;

    public override void SetData(int index, object? data)
    {
        UserData = data;
        if (CurrentParam is not var (name, text, isScreen)) return;
        var label = isScreen ? screenText : messText;
        nameText.Text = name;
        label.Text = text;
        nameText.Owner.Active = name != "";
        screenText.Owner.Active = isScreen;
        messText.Owner.Active = !isScreen;
        var rect = label.Owner.Rect;
        var top = name != "" ? nameText.Owner.Rect.Height : 0;
        rect.SetSize(1, label.PreferredHeight);
        // The text hangs below the name: a name 30 high and a text of 50 put the label at -30 and
        // make the row 80 high.
        rect.AnchoredPosition = rect.AnchoredPosition with { Y = -top };
        Owner.Rect.SetSize(1, top + rect.Height);
    }
}
