namespace Vantrel;

/// <summary>A mistake in a text source, told with its place.</summary>
public sealed class ContentException(string file, int line, string message)
    : Exception(line > 0 ? $"{file}({line}): {message}" : $"{file}: {message}")
{
    public string File { get; } = file;

    /// <summary>From 1; 0 speaks of the whole file.</summary>
    public int Line { get; } = line;
}
