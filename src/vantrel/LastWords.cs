using System.Text.RegularExpressions;
using Vantrel.Window;

namespace Vantrel.Program;

/// <summary>
/// Tells why the game can't start or go on: on the console, and in a message of the system's where somebody can close
/// it.
/// </summary>
sealed partial class LastWords(string[] arguments)
{
    const string Title = "Vantrel";
    const string NoPicture = "ゲームを表示できません。\nディスプレイと、OpenGL 3.3 に対応したドライバーが必要です。\n{0}"
        + "|The game can't be shown.\nIt needs a display, and a driver with OpenGL 3.3.\n{0}";
    const string Crash = "ゲームが異常終了しました。\n{0}|The game has crashed.\n{0}";
    const string CrashWithLog = "ゲームが異常終了しました。\n{0}\n\nくわしい記録はこのファイルにあります。\n{1}"
        + "|The game has crashed.\n{0}\n\nThis file tells more, to whoever can help:\n{1}";

    /// <summary>Somebody sits in front of it.</summary>
    readonly bool isWatched = string.IsNullOrEmpty(Environment.GetEnvironmentVariable("CI"))
        && !Array.Exists(arguments, static option => option is "--frames" or "--screenshot" or "--build");

    public LogFile? Log { get; set; }

    /// <summary>Wrong options are told where they were written, unless there is no console at all.</summary>
    public void TellMisuse(string text)
    {
        Console.Error.WriteLine($"{text}\n{Options.Help}");
        if (isWatched && Console.OpenStandardError() == Stream.Null) SystemMessage.Show(Title, text);
    }

    /// <summary>Needs none of the game's libraries.</summary>
    /// <param name="lacking">The files that are missing or cut off.</param>
    public void TellIncomplete(string[] lacking)
    {
        var text = StartException.Incomplete.In(PlayerLanguage.Find(arguments));
        Console.Error.WriteLine(text);
        if (isWatched && !Array.Exists(lacking, SystemMessage.Needs)) SystemMessage.Show(Title, text);
    }

    public void Tell(Exception fault)
    {
        var known = fault switch
        {
            StartException told => told,
            WindowException => new StartException(NoPicture, fault.Message),
            IOException or UnauthorizedAccessException => new StartException("{0}", fault.Message),
            _ => null,
        };
        if (fault is not StartException) Log?.WriteLastWords(fault.ToString());
        if (known is null) Console.Error.WriteLine(fault);
        var text = (known ?? TellCrash(fault.Message)).In(PlayerLanguage.Find(arguments));
        Console.Error.WriteLine(text);
        // Not every system breaks the lines itself.
        if (isWatched) SystemMessage.Show(Title, LongLine.Replace(text, "$1\n"));
    }

    StartException TellCrash(string why) => Log is null
        ? new StartException(Crash, why)
        : new StartException(CrashWithLog, why, Log.FullPath);

    /// <summary>What a narrow screen holds of a line, up to a space; a longer word stays whole.</summary>
    [GeneratedRegex(@"(?=.{71})(.{1,70}|\S+) ")]
    private static partial Regex LongLine { get; }
}
