namespace Tessary.UI;

/// <summary>A number that counts up or down to its new value.</summary>
public struct IndicatorValue
{
    /// <summary>Smaller changes show at once.</summary>
    public static int UpdateImmidiateThreshold = 100;

    public int Value { get; private set; }
    public int MaxValue { get; private set; }

    /// <summary>While it counts.</summary>
    public int Current { get; private set; }

    int Dst, Src;
    float elapsedTime, timespan;

    /// <param name="duration">Seconds of the count.</param>
    public void SetValue(int value, int max, float duration)
    {
        (Dst, Value, MaxValue, elapsedTime) = (value, value, max, 0);
        var isNear = Math.Abs(value - Current) < UpdateImmidiateThreshold;
        if (isNear) Current = value;
        timespan = isNear ? 0 : duration;
        Src = Current;
    }

    /// <summary>True while it counts on.</summary>
    public bool UpdateLogic(float deltaTime)
    {
        if (Dst == Src) return false;
        elapsedTime = MathF.Min(elapsedTime + deltaTime, timespan);
        var share = timespan > 0 ? elapsedTime / timespan : 1;
        Current = (int)Easing.OutQuint(Src, Dst, share);
        if (share < 1 && Math.Abs(Dst - Current) >= UpdateImmidiateThreshold) return true;
        Src = Current = Dst;
        return false;
    }
}
