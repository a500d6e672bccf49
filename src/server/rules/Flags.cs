using Tessary.Util;

namespace Vantrel.Server.Rules;

/// <summary>Flag texts, with flags named by lists of indexes, "3,7".</summary>
static class Flags
{
    /// <summary>True for an empty list.</summary>
    public static bool AreSet(string? flags, string? indexes) =>
        Array.TrueForAll(Numbers.List(indexes, ','), index => CommonUtil.CheckDecryptor(flags, index));

    public static void Set(ref string flags, string? indexes)
    {
        foreach (var index in Numbers.List(indexes, ',')) flags = CommonUtil.WriteDecrypter(flags, index);
    }

    public static void Clear(ref string flags, IEnumerable<int> indexes) =>
        flags = (CommonUtil.FlagDecryptor(flags) ?? []).Except(indexes).Aggregate("", CommonUtil.WriteDecrypter);
}
