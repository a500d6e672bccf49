/*
 * Turns the words of the command line into one set of choices that only this class can alter. Read
 * queues the words and hands each option's name to Take, which draws the value from the same queue
 * when the option has one; small parsers then convert it or throw a FormatException. Rules that
 * concern two options are checked after the last word, so their order on the command line doesn't
 * matter. An option given twice keeps its later value.
 */
using System.Globalization;
using Ovrane.Localization;

namespace Vantrel.Program;

/// <summary>What the command line asks for.</summary>
sealed class Options
{
    public const string Help = """
        vantrel [options]
          --language ja|en    the language of the interface, from now on
          --data FOLDER       where this player's files lie
          --port N            the local server's port, for a second player to join
          --server ADDRESS    play on another server; VANTREL_CONFIG_KEY holds its key
          --size WxH          the window's size in pixels
          --show TEMPLATE     show one template alone, and follow its sources
          --show battle-N     fight the battle of quest N at once, as a made-up player
                              or: battle-arena, battle-dash, battle-terrain-N
          --show quest-N      play the whole quest, with its stories and its script
          --show map          the whole map, with its grid and the areas' boxes
          --show story-NAME   play a story again and again
          --show hud-PART     show a part of the battle's display: panel, popups, icons, busy,
                              break, banners, results, summon or terrain
          --frames N          leave after N frames; a battle's count from the end of its opening
          --screenshot FILE   with --frames: save the last picture as PNG
          --no-lessons        a new player begins as if prologue and lessons were done
          --debug             with the developers' menu (F3, F4) and commands, as a player apart
          --scene NAME        with --debug: open that scene in place of title and home
          --build             build the world and leave
        """;

    public Language? Language { get; private set; }
    public string? DataFolder { get; private set; }
    /// <summary>
    /// Zero means not given, since NumberOf refuses 0; Read relies on that.
    /// </summary>
    public int Port { get; private set; }
    public string? Server { get; private set; }
    public (int Width, int Height)? Size { get; private set; }
    public string? Template { get; private set; }
    /// <summary>
    /// The largest int means not given, by which Read notices a --screenshot without --frames.
    /// </summary>
    public int Frames { get; private set; } = int.MaxValue;
    public string? Screenshot { get; private set; }
    public bool SkipsLessons { get; private set; }
    public bool Debugs { get; private set; }
    public string? Scene { get; private set; }
    public bool BuildsOnly { get; private set; }

    /// <exception cref="FormatException">Told to the player together with <see cref="Help"/>.</exception>
    public static Options Read(string[] arguments)
    {
        var options = new Options();
        // For "--port 5000 --debug" the loop takes "--port", Take removes "5000", and the loop
        // goes on with "--debug".
        for (var words = new Queue<string>(arguments); words.TryDequeue(out var name);) options.Take(name, words);
        if (options is { Screenshot: not null, Frames: int.MaxValue })
            throw new FormatException("--screenshot needs --frames.");
        if (options is { Scene: not null, Debugs: false }) throw new FormatException("--scene needs --debug.");
        if (options is { Server: not null, SkipsLessons: true } or { Server: not null, Port: > 0 })
            throw new FormatException("--port and --no-lessons are for the program that --server joins.");
        return options;
    }

    void Take(string name, Queue<string> words)
    {
        switch (name)
        {
            case "--language": Language = LanguageOf(Value()); break;
            // Made absolute at once, so a later change of the working directory can't move it.
            case "--data": DataFolder = Path.GetFullPath(Value()); break;
            case "--port": Port = NumberOf(Value(), ushort.MaxValue); break;
            case "--server": Server = Value(); break;
            case "--size": Size = SizeOf(Value()); break;
            case "--show": Template = Value(); break;
            case "--frames": Frames = NumberOf(Value(), int.MaxValue); break;
            case "--screenshot": Screenshot = Value(); break;
            case "--no-lessons": SkipsLessons = true; break;
            case "--debug": Debugs = true; break;
            case "--scene": Scene = Value(); break;
            case "--build": BuildsOnly = true; break;
            default: throw new FormatException($"There is no option \"{name}\".");
        }

        // Flags don't call this, so the word after them stays in the queue. The next word is taken
        // whatever it looks like, even with dashes in front; an empty one counts as missing.
        string Value() => words.TryDequeue(out var value) && value.Length > 0
            ? value
            : throw new FormatException($"{name} needs a value.");
    }

    /// <summary>
    /// The check comes first because Enum.Parse alone would also accept a number such as "1".
    /// </summary>
    static Language LanguageOf(string text) => text is "ja" or "en"
        ? Enum.Parse<Language>(text)
        : throw new FormatException($"There is no language \"{text}\".");

    /// <summary>
    /// Exactly two parts around a small x will do: "1280x720" gives (1280, 720), while "1280",
    /// "1280X720" and "1x2x3" are refused. Either side may be at most 32767.
    /// </summary>
    static (int, int) SizeOf(string text) => text.Split('x') is [var width, var height]
        ? (NumberOf(width, short.MaxValue), NumberOf(height, short.MaxValue))
        : throw new FormatException($"\"{text}\" is no size.");

    /// <summary>
    /// TryParse gives false for words and for numbers too big for an int, so they end in the same
    /// message as 0 or, for a port, 65536.
    /// </summary>
    static int NumberOf(string text, int most) =>
        int.TryParse(text, CultureInfo.InvariantCulture, out var number) && number > 0 && number <= most
            ? number
            : throw new FormatException($"\"{text}\" is no number from 1 to {most}.");
}
