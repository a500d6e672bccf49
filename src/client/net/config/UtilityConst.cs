namespace Tessary.Constants;

/// <summary>The separators of packed texts and the formats of numbers and dates.</summary>
public static class UtilityConst
{
    public const char Connma = ',';
    public const char Colon = ':';
    public const char Slash = '/';
    public const char Hyphen = '-';
    public const char Atmark = '@';
    public const string NumConnma = "#,0";
    public const string DateTimeFormat = "yyyy-MM-dd HH:mm:ss";
    public const string DateTimeFormatYMD = "yyyyMMdd";
}
