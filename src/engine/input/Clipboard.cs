namespace Vantrel;

/// <summary>The text that cut, copy and paste share; the window connects it to the system's.</summary>
public static class Clipboard
{
    static string text = "";

    public static Func<string> Read { get; set; } = static () => text;

    public static Action<string> Write { get; set; } = static value => text = value;
}
