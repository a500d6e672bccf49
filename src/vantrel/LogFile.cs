using System.Text.RegularExpressions;

namespace Vantrel.Program;

/// <summary>
/// What the console tells, kept for whoever wants to send it: nothing in it opens an account or names its user. The run
/// before stays beside it.
/// </summary>
sealed partial class LogFile : IDisposable
{
    const string Name = "log.txt", Former = "log.before.txt";

    /// <summary>In characters. The first lines tell most, and the last words always find room.</summary>
    const int Most = 1 << 18, MostLastWords = 1 << 14;

    static readonly string home = Environment.GetFolderPath(Environment.SpecialFolder.UserProfile);

    readonly StreamWriter file;
    int left = Most;

    LogFile(string folder)
    {
        FullPath = Path.Combine(folder, Name);
        if (File.Exists(FullPath)) File.Move(FullPath, Path.Combine(folder, Former), overwrite: true);
        // The next start may put it aside while this one still shows its last words.
        file = new StreamWriter(
            new FileStream(FullPath, FileMode.Create, FileAccess.Write, FileShare.Read | FileShare.Delete))
        {
            AutoFlush = true,
        };
    }

    public string FullPath { get; }

    /// <summary>None where it can't be written: the game does without.</summary>
    public static LogFile? TryOpen(string folder)
    {
        try
        {
            return new LogFile(folder);
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            Log.Warn($"No log is written: {fault.Message}");
            return null;
        }
    }

    public void Dispose() => file.Dispose();

    public void WriteLastWords(string text)
    {
        lock (file) left = MostLastWords;
        Write(text);
    }

    public void Write(string text)
    {
        text = Key.Replace(text, "…");
        if (home.Length > 1) text = text.Replace(home, "~");
        lock (file)
        {
            if (left <= 0) return;
            try
            {
                file.WriteLine(text.AsSpan(0, Math.Min(text.Length, left)));
                left -= text.Length;
            }
            // The disk is full.
            catch (IOException)
            {
                left = 0;
            }
        }
    }

    /// <summary>Ids of devices and transfers, tokens and keys.</summary>
    [GeneratedRegex("[0-9A-Fa-f]{8}(-[0-9A-Fa-f]{4}){3}-[0-9A-Fa-f]{12}|[0-9A-Fa-f]{12,}")]
    private static partial Regex Key { get; }
}
