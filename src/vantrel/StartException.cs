using System.Globalization;

namespace Vantrel.Program;

/// <summary>The game can't start, and the player can do something about it.</summary>
/// <param name="words">In both languages: "Japanese|English".</param>
sealed class StartException(string words, params object[] values) : Exception(words)
{
    public string In(string language) =>
        string.Format(CultureInfo.InvariantCulture, Message.Split('|')[language == "ja" ? 0 : ^1], values);

    public static StartException Incomplete => new(
        "ゲームのファイルが足りないか、壊れています。\nゲームのフォルダーをもう一度コピーしてください。"
            + "|Some of the game's files are missing or damaged.\nCopy the game's folder again.");
}
