namespace Ovrane.Localization;

/// <summary>
/// The server doesn't know the player's language, and most tables have one column for a text. Such a text holds both
/// languages: "お知らせ|News". The game's master sheets and the replies' shown columns pick by themselves.
/// </summary>
public static class Bilingual
{
    const char Divider = '|', WideDivider = '｜';

    public static string Pick(string? text) => text is null ? "" : text[Half(text.IndexOf(Divider))];

    public static ReadOnlySpan<byte> Pick(ReadOnlySpan<byte> utf8Text) =>
        utf8Text[Half(utf8Text.IndexOf((byte)Divider))];

    /// <summary>Keeps what a player has written from being taken for two languages, or for a text's tags.</summary>
    public static string Escape(string text) => text.Replace(Divider, WideDivider).Replace('<', '＜');

    static Range Half(int divider) => divider < 0 ? .. : LanguageManager.IsEnglish ? (divider + 1).. : ..divider;
}
