/*
 * Keeps four shortcuts and two bookmark lists, and turns them into one text with colons between
 * its six pieces and back. The place of a piece decides its field, so the order in GetString and
 * the cases in ParseString must agree. The fields are plain values, so a changed copy leaves the
 * other as it was.
 */
namespace Tessary.Data;

/// <summary>The home menu's shortcuts (0 for an empty slot) and the book reader's bookmarks.</summary>
public struct MenuSetting
{
    public int impShortcut0;
    public int impShortcut1;
    public int impShortcut2;
    public int impShortcut3;
    /// <summary>Item ids as in "[12,40]"; empty when there is none.</summary>
    public string impBookmarkId;
    /// <summary>The page of each.</summary>
    public string impBookmarkPage;

    public MenuSetting() => Init();

    public void Init()
    {
        impShortcut0 = impShortcut1 = impShortcut2 = impShortcut3 = 0;
        impBookmarkId = impBookmarkPage = "";
    }

    public void ParseString(string? text)
    {
        // Resetting first leaves 0 or empty text wherever a piece is missing or doesn't fit.
        Init();
        var pieces = (text ?? "").Split(':');
        for (var i = 0; i < pieces.Length; i++)
        {
            var isNumber = int.TryParse(pieces[i], CultureInfo.InvariantCulture, out var shortcut);
            // A shortcut must be a number and a bookmark list must not be: "5:0:0:0:[12,40]:[1,3]"
            // fills every field, while a bare 12 in the fifth place is passed over. Pieces after
            // the sixth are ignored.
            switch (i, isNumber)
            {
                case (0, true): impShortcut0 = shortcut; break;
                case (1, true): impShortcut1 = shortcut; break;
                case (2, true): impShortcut2 = shortcut; break;
                case (3, true): impShortcut3 = shortcut; break;
                case (4, false): impBookmarkId = pieces[i]; break;
                case (5, false): impBookmarkPage = pieces[i]; break;
            }
        }
    }

    public readonly string GetString() =>
        $"{impShortcut0}:{impShortcut1}:{impShortcut2}:{impShortcut3}:{impBookmarkId}:{impBookmarkPage}";
}
