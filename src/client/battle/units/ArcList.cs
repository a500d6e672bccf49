namespace Tessary.Battle.Unit;

/// <summary>What is left of a circle to choose from. Angles come and go in radians, and are kept in turns.</summary>
public sealed class ArcList
{
    readonly List<(float Start, float End)> arcs = [];

    /// <summary>Only the shorter arc between the two.</summary>
    public void SetAngles(float a, float b)
    {
        var low = NormalizeAngle(a);
        var high = NormalizeAngle(b);
        if (low > high) (low, high) = (high, low);
        arcs.Clear();
        arcs.Add(high - low > 0.5f ? (high - 1, low) : (low, high));
    }

    public void SetHalfCircle(float middle)
    {
        arcs.Clear();
        arcs.Add((NormalizeAngle(middle) - 0.25f, NormalizeAngle(middle) + 0.25f));
    }

    /// <summary>Cuts out all within the half width of an angle; false when nothing is left.</summary>
    public bool ClipAngle(float angle, float halfWidth)
    {
        var middle = NormalizeAngle(angle);
        var half = halfWidth / MathF.Tau;
        for (var turn = -1; turn <= 1; turn++)
            Cut(middle + turn - half, middle + turn + half);
        return arcs.Count > 0;
    }

    void Cut(float from, float to)
    {
        for (var i = arcs.Count - 1; i >= 0; i--)
        {
            var (start, end) = arcs[i];
            if (to <= start || from >= end) continue;
            if (start < from && to < end) arcs.Add((to, end));
            if (start < from) arcs[i] = (start, from);
            else if (to < end) arcs[i] = (to, end);
            else arcs.RemoveAt(i);
        }
    }

    /// <summary>Any of the angles left, each as likely as the other.</summary>
    public float SelectAngle()
    {
        var total = 0f;
        foreach (var (start, end) in arcs)
            total += end - start;
        var rest = BattleRandom.Fight.Range(0f, total);
        foreach (var (start, end) in arcs)
        {
            if (rest < end - start) return NormalizedToAngle(start + rest);
            rest -= end - start;
        }
        return NormalizedToAngle(arcs[^1].End);
    }

    static float NormalizeAngle(float angle) => angle / MathF.Tau - MathF.Floor(angle / MathF.Tau);

    static float NormalizedToAngle(float turns) => (turns > 0.5f ? turns - 1 : turns) * MathF.Tau;
}
