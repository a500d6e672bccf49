/*
 * Compares each MsgNo in templates and scenes with the ids of UI_MSG_MST, and reports those
 * without a row by file and line.
 */
using System.Text.RegularExpressions;
using Vantrel.Content.Build;

namespace Vantrel.Content.Checks;

/// <summary>A template's text by a number that UI_MSG_MST doesn't have stays empty.</summary>
static partial class MessageCheck
{
    public static IEnumerable<ContentException> Run(World world)
    {
        var numbers = world.Tables("UI_MSG_MST")
            .SelectMany(static table => table.Rows.Select(row => table.Cell(row, "UI_MSG_ID"))).ToHashSet();
        // Without this, a world that lacks the table would have all its numbers reported.
        if (numbers.Count == 0) return [];
        // Numbers are compared as text, 0 is let through, and lines are indexed from 0, hence the
        // added 1.
        return
            from file in world.Files
            where file.Extension is TemplateKind.FileExtension or ".scene"
            from line in file.Text.Split('\n').Index()
            from message in Message().Matches(line.Item)
            let number = message.Groups[1].Value
            where number != "0" && !numbers.Contains(number)
            select new ContentException(file.Place, line.Index + 1, $"MsgNo: UI_MSG_MST has no row {number}");
    }

    [GeneratedRegex(@"\bMsgNo=(\d+)")]
    private static partial Regex Message();
}
