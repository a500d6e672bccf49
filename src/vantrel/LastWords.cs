using Ovrane.Localization;
using Tessary.Util;
using Vantrel.Window;

namespace Vantrel.Program;

/// <summary>
/// Tells why the game can't start or go on: on the console, and in a message of the system's where somebody can close
/// it.
/// </summary>
sealed class LastWords(string[] arguments)
{
    const string Title = "Vantrel";
    const string NoPicture = "ゲームを表示できません。\nディスプレイと、OpenGL 3.3 に対応したドライバーが必要です。\n{0}"
        + "|The game can't be shown.\nIt needs a display, and a driver with OpenGL 3.3.\n{0}";
    const string Crash = "ゲームが異常終了しました。\n{0}|The game has crashed.\n{0}";
    const string CrashWithLog = "ゲームが異常終了しました。\n{0}\n\nくわしい記録はこのファイルにあります。\n{1}"
        + "|The game has crashed.\n{0}\n\nThis file tells more, to whoever can help:\n{1}";

    /// <summary>Whoever asks for these doesn't sit in front of it.</summary>
    static readonly string[] unwatched = ["--frames", "--screenshot", "--build"];

    readonly bool isWatched = string.IsNullOrEmpty(Environment.GetEnvironmentVariable("CI"))
        && !arguments.Intersect(unwatched).Any();

    /// <summary>What the player has asked for in this run.</summary>
    public Language? Chosen { get; set; }

    public LogFile? Log { get; set; }

    /// <summary>Wrong options are told where they were written, unless there is no console at all.</summary>
    public void TellMisuse(string text)
    {
        Console.Error.WriteLine($"{text}\n{Options.Help}");
        if (isWatched && Console.OpenStandardError() == Stream.Null) SystemMessage.Show(Title, text);
    }

    public void Tell(Exception fault)
    {
        var known = fault switch
        {
            StartException told => told,
            DllNotFoundException => StartException.Incomplete,
            WindowException => new StartException(NoPicture, fault.Message),
            IOException or UnauthorizedAccessException => new StartException("{0}", fault.Message),
            _ => null,
        };
        if (fault is not StartException) Log?.WriteLastWords(fault.ToString());
        if (known is null) Console.Error.WriteLine(fault);
        var text = (known ?? TellCrash(fault.Message)).In(Chosen ?? SaveUtil.FindLanguage() ?? GuessLanguage());
        Console.Error.WriteLine(text);
        if (isWatched) SystemMessage.Show(Title, text);
    }

    StartException TellCrash(string why) => Log is null
        ? new StartException(Crash, why)
        : new StartException(CrashWithLog, why, Log.FullPath);

    /// <summary>Who has never chosen reads the game's first language, or what most others can read.</summary>
    static Language GuessLanguage() => SystemMessage.Language is null or "ja" ? Language.ja : Language.en;
}
