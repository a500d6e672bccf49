using System.Globalization;
using System.Text;
using Tessary.UI;
using static Tessary.Data.ResponseMessage;

namespace Vantrel.Server.Players;

/// <summary>What a player may write for others to read.</summary>
static class PlayerTexts
{
    /// <summary>Letters that show nothing.</summary>
    static readonly int[] blanks = [0x115F, 0x1160, 0x2800, 0x3164, 0xFFA0];

    /// <exception cref="Refusal">The player is to choose another name.</exception>
    public static void CheckName(string name, MasterRules rules)
    {
        var words = rules.All<NgwordMst>();
        if (name.Length > UIConst.UserNameMaxLength || !IsPlain(name) || !name.EnumerateRunes().Any(IsSeen)
            || name.EnumerateRunes().Any(Writing.IsEmoji)
            || words.Any(word => word.NGWORDValue(words) is { } text
                && name.Contains(text, StringComparison.OrdinalIgnoreCase)))
            throw new Refusal("この名前は使えません。|Please choose another name.", MSG_CMD.CMD_RETURN);
    }

    /// <exception cref="Refusal">The player is to write something else.</exception>
    public static void CheckGreeting(string greeting)
    {
        if (!IsPlain(greeting))
            throw new Refusal(
                "あいさつに改行や見えない文字は使えません。|A greeting can't have line breaks or invisible signs.", MSG_CMD.CMD_RETURN);
    }

    /// <summary>One line, in which nothing hides or turns round what stands beside it.</summary>
    static bool IsPlain(string text) => text.EnumerateRunes().All(static sign => IsJoiner(sign)
        || (!blanks.Contains(sign.Value) && Rune.GetUnicodeCategory(sign)
            is not (UnicodeCategory.Control or UnicodeCategory.Format or UnicodeCategory.LineSeparator
                or UnicodeCategory.ParagraphSeparator)));

    static bool IsSeen(Rune sign) => !IsJoiner(sign) && !Rune.IsWhiteSpace(sign)
        && Rune.GetUnicodeCategory(sign) is not (UnicodeCategory.NonSpacingMark or UnicodeCategory.EnclosingMark);

    /// <summary>Letters of some scripts, emoji and flags are made with them.</summary>
    static bool IsJoiner(Rune sign) => sign.Value is 0x200C or 0x200D or (>= 0xE0020 and <= 0xE007F);
}
