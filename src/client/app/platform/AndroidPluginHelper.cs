using System.Web;

namespace Tessary;

/// <summary>The device as the game takes it to be.</summary>
public static class AndroidPluginHelper
{
    const int ApiLevel = 28;

    /// <summary>The address that the game was started by, if any.</summary>
    public static Uri? LaunchUrl { get; set; }

    public static bool IsApiLevelEqualOrGreater(int level) => ApiLevel >= level;

    /// <summary>Empty without an address; the value is null when the address lacks it.</summary>
    public static Dictionary<string, string?> GetUrlSchemeParameters() =>
        LaunchUrl is null ? [] : new() { ["qid"] = HttpUtility.ParseQueryString(LaunchUrl.Query)["qid"] };
}
