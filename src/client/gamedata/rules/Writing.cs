using System.Buffers;
using System.Text;

namespace Tessary.Rules;

/// <summary>What players write for others to read.</summary>
public static class Writing
{
    const int Joiner = 0x200D, Keycap = 0x20E3;

    /// <summary>
    /// Emoji of the basic plane that would show as boxes. The others, such as ☺ and ☕, are common signs in the fonts.
    /// </summary>
    static readonly SearchValues<char> boxes =
        SearchValues.Create("⌨☦☪♈♉♊♋♌♍♎♏♐♑♒♓♟♻⚔⚕⚖⚗⚙⚛⚜⚰⚱⛎⛑⛓⛲⛳⛴⛵⛷⛸⛹⛽✂✍✏✡✨✳✴❄❇❣❤➡➰➿⤴⤵⬅⬆⬇⭐⭕");

    /// <summary>An emoji that the game can't show, or a sign that emoji are put together with.</summary>
    public static bool IsEmoji(Rune sign) => sign.IsBmp
        ? sign.Value is Joiner or Keycap || boxes.Contains((char)sign.Value)
        : !Rune.IsLetter(sign);

    /// <summary>As many whole characters as fit, with their marks.</summary>
    /// <param name="length">In UTF-16 units.</param>
    public static string Cut(string text, int length)
    {
        var end = 0;
        while (end < text.Length)
        {
            var next = end + StringInfo.GetNextTextElementLength(text.AsSpan(end));
            if (next > length) break;
            end = next;
        }
        return text[..end];
    }
}
