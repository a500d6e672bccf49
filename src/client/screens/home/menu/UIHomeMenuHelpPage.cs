/*
 * Flattens the help table's tree into one list, each topic followed directly by what lies below
 * it.
 */
namespace Tessary.UI.Home;

/// <summary>How the game is played: topics, each with its articles below it.</summary>
public sealed class UIHomeMenuHelpPage : HomeMenuPage<UIHomeMenuHelpPage>
{
    const int NoParent = 0;

    protected override int Title => HomeMsg.Help;

    protected override IEnumerable<HomeMenuEntry> GetEntries() => EntriesBelow(NoParent);

    /// <summary>
    /// Goes depth first and ends at rows that no other row names as parent. The parent ids must not
    /// form a circle, or it would never end.
    /// </summary>
    static IEnumerable<HomeMenuEntry> EntriesBelow(int parentId)
    {
        foreach (var row in MasterUtil.GetHelpMstList().Where(row => row.PARENT_HELP_ID == parentId))
        {
            var name = row.NAMEValue();
            var url = row.URLValue();
            yield return string.IsNullOrEmpty(url)
                ? new(name ?? "")
                : Article(name, url, HomeMenuSymbol.Help);
            foreach (var entry in EntriesBelow(row.HELP_ID)) yield return entry;
        }
    }
}

sealed class HelpDoor() : HomeMenuPageDoor<UIHomeMenuHelpPage>(UIPageManager.Page.Help);
