namespace Vantrel.UI;

public enum InputContent
{
    Standard,
    /// <summary>0 to 9; full-width ones are taken as these.</summary>
    Digits,
    /// <summary>Any text, shown as dots and never copied.</summary>
    Password,
}
