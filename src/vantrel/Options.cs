using System.Globalization;

namespace Vantrel.Program;

/// <summary>What the command line asks for.</summary>
sealed class Options
{
    public const string Help = """
        vantrel [options]
          --server ADDRESS    play on another server; VANTREL_CONFIG_KEY holds its key
          --frames N          leave after N frames
          --show TEMPLATE     show one template alone, and follow its sources
          --screenshot FILE   with --frames: save the last picture as PNG
        """;

    public string? Server { get; private set; }
    public int Frames { get; private set; } = int.MaxValue;
    public string? Screenshot { get; private set; }
    public string? Template { get; private set; }

    /// <exception cref="FormatException">Told to the player together with <see cref="Help"/>.</exception>
    public static Options Read(string[] arguments)
    {
        var options = new Options();
        for (var i = 0; i < arguments.Length; i += 2)
        {
            var value = i + 1 < arguments.Length ? arguments[i + 1] : null;
            switch (arguments[i])
            {
                case "--frames" when int.TryParse(value, CultureInfo.InvariantCulture, out var count) && count > 0:
                    options.Frames = count;
                    break;
                case "--server" when value is not null:
                    options.Server = value;
                    break;
                case "--show" when value is not null:
                    options.Template = value;
                    break;
                case "--screenshot" when value is not null:
                    options.Screenshot = value;
                    break;
                default:
                    throw new FormatException($"Can't read \"{arguments[i]} {value}\".");
            }
        }
        if (options is { Screenshot: not null, Frames: int.MaxValue })
            throw new FormatException("--screenshot needs --frames.");
        return options;
    }
}
