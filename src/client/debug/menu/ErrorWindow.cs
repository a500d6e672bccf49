using System.Text.RegularExpressions;

namespace Tessary.Debugging;

/// <summary>The controls of a window for errors, and the patterns of their lines. Nothing shows it.</summary>
public sealed partial class ErrorWindow : Component
{
    public const int MaxMsgLines = 5;

    [Authored] public UIRect showGroup;
    [Authored] public UIProxyButton alertButton, closeButton, clearButton;
    [Authored] public Label text;

    /// <summary>A call with its arguments, and what follows them.</summary>
    [GeneratedRegex(@"(.+)\(.*\)(.*)")]
    public static partial Regex regExp1A { get; }

    [GeneratedRegex(@"(.+)\(.*\)")]
    public static partial Regex regExp1B { get; }

    /// <summary>Where it was made.</summary>
    [GeneratedRegex(@".*\(at (.+)\)")]
    public static partial Regex regExp2A { get; }
}
