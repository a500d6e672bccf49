namespace Vantrel;

public enum LogLevel { Info, Warning, Error }

/// <summary>One line a message. Repeated <see cref="Once"/> messages are told a single time.</summary>
public static class Log
{
    static readonly HashSet<string> told = [];

    /// <summary>Receives every message; the program writes them to the console, tests collect them.</summary>
    public static event Action<LogLevel, string>? Written;

    public static void Info(string text) => Written?.Invoke(LogLevel.Info, text);

    public static void Warn(string text) => Written?.Invoke(LogLevel.Warning, text);

    public static void Error(string text) => Written?.Invoke(LogLevel.Error, text);

    public static void Error(string where, Exception fault) => Error($"{where}: {fault}");

    public static void Once(string text)
    {
        lock (told)
            if (!told.Add(text)) return;
        Warn(text);
    }

    internal static void Reset()
    {
        lock (told) told.Clear();
    }
}
