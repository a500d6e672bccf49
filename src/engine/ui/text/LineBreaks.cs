using System.Buffers;

namespace Vantrel.UI;

/// <summary>
/// Where lines may end: after blanks and between Japanese characters, but for those that belong together.
/// </summary>
static class LineBreaks
{
    static readonly SearchValues<char> neverFirst = SearchValues.Create(
        ",.:;!?)]}’”»%°′″℃、。，．・：；！？）］｝〕〉》」』】〗〙〟％｡､｣･" +
        "ー〜～ゝゞ々ヽヾ゛゜ぁぃぅぇぉっゃゅょゎゕゖァィゥェォッャュョヮヵヶｧｨｩｪｫｬｭｮｯｰﾞﾟ");

    static readonly SearchValues<char> neverLast = SearchValues.Create("([{‘“«（［｛〔〈《「『【〖〘〝｢¥￥$＄#＃");

    static readonly SearchValues<char> inseparable = SearchValues.Create("…‥—―");

    public static bool IsBlank(char c) => c is ' ' or '\t' or '\u3000' or '\u200b';

    /// <summary>Whether a line may end after the first and the next begin with the second.</summary>
    public static bool Allowed(char last, char first)
    {
        if (IsBlank(first) || char.IsLowSurrogate(first)) return false;
        if (IsBlank(last)) return true;
        if (neverFirst.Contains(first) || neverLast.Contains(last)) return false;
        if (last == first && inseparable.Contains(last)) return false;
        return IsIdeographic(last) || IsIdeographic(first) || (last == '-' && char.IsLetter(first));
    }

    /// <summary>
    /// Whether a line that may begin with the second reads well there: Japanese phrases mostly end in hiragana and
    /// begin with something else.
    /// </summary>
    public static bool IsPhrase(char last, char first) =>
        IsBlank(last) || char.IsPunctuation(last)
            || (IsHiragana(last) && !IsHiragana(first) && last is not ('お' or 'ご'));

    static bool IsHiragana(char c) => c is >= 'ぁ' and <= 'ゖ';

    /// <summary>Stands alone instead of forming words: everything behind the alphabets.</summary>
    static bool IsIdeographic(char c) => c >= '\u2190';
}
