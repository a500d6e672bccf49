namespace Ovrane.Localization;

/// <summary>The names are part of archive names.</summary>
public enum Language
{
    ja = 1,
    en = 2,
    fr = 3,
    it = 4,

    /// <summary>German.</summary>
    ge = 5,

    /// <summary>Spanish.</summary>
    sp = 6,
}
