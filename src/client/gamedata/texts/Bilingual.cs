using Ovrane.Localization;

namespace Tessary.Util;

/// <summary>
/// The server doesn't know the player's language, and most tables have one column for a text. Such a text may hold
/// both languages: "お知らせ|News".
/// </summary>
public static class Bilingual
{
    const char Divider = '|';

    public static string Pick(string? text) => text?.IndexOf(Divider) switch
    {
        null => "",
        < 0 => text,
        var at => LanguageManager.IsEnglish ? text[(at.Value + 1)..] : text[..at.Value],
    };
}
