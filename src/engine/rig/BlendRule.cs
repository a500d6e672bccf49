namespace Vantrel.Rig;

/// <summary>How the picture passes from one rig camera to another, both by name.</summary>
public readonly record struct BlendRule(string From, string To, BlendStyle Style, float Seconds)
{
    /// <summary>Stands for every camera.</summary>
    public const string AnyCamera = "**ANY CAMERA**";

    /// <summary>Both names count more than one; without a match it is a cut.</summary>
    public static BlendRule Find(IReadOnlyList<BlendRule> rules, string from, string to)
    {
        var best = new BlendRule(from, to, BlendStyle.Cut, 0);
        var bestRank = 0;
        for (var i = 0; i < rules.Count; i++)
        {
            var rule = rules[i];
            var rank = Rank(rule.From, from) * 2 + Rank(rule.To, to) * 3;
            if (Rank(rule.From, from) > 0 && Rank(rule.To, to) > 0 && rank > bestRank)
            {
                best = rule;
                bestRank = rank;
            }
        }
        return best;
    }

    static int Rank(string pattern, string name) => pattern == name ? 2 : pattern == AnyCamera ? 1 : 0;
}
