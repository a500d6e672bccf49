using Ovrane.Localization;

namespace Tessary;

/// <summary>Interface texts in the player's language, with their values filled in.</summary>
static class Wording
{
    public const int Cancel = 40000001, Ok = 40000002, Yes = 40000007, No = 40000008, Times = 30000200;

    public static string Of(int id, params ReadOnlySpan<object?> values) => Fill(UiMsgUtil.GetUiMsg(id), values);

    public static string Of(UiMsg id, params ReadOnlySpan<object?> values) => Of((int)id, values);

    /// <param name="words">A text that stands in the code, in both languages: "はい|Yes".</param>
    public static string Of(string words, params ReadOnlySpan<object?> values) => Fill(Bilingual.Pick(words), values);

    /// <summary>What a player wrote, for a text that reads tags: here it has none.</summary>
    public static string Typed(string? text) => (text ?? "").Replace("<", "<\u200b");

    /// <param name="pattern">A text that is the pattern of a date.</param>
    /// <inheritdoc cref="UIConst.ToPlayersTime"/>
    public static string Date(int pattern, DateTime japaneseTime) =>
        UIConst.ToPlayersTime(japaneseTime).ToString(Of(pattern), CultureInfo.InvariantCulture);

    public static string Plain(int number) => number.ToString(CultureInfo.InvariantCulture);

    public static string Grouped(long number) => number.ToString("N0", CultureInfo.InvariantCulture);

    static string Fill(string text, ReadOnlySpan<object?> values) =>
        values.IsEmpty ? text : string.Format(CultureInfo.InvariantCulture, text, values);
}
