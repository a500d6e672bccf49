namespace Tessary.UI;

/// <summary>When a covered screen tells that it is loading.</summary>
public struct FadeInParam
{
    /// <summary>Seconds after the fade began.</summary>
    public float showLoadingDelay;

    /// <summary>The fade goes by real time.</summary>
    public bool unscaledTime;

    public void Init() => (showLoadingDelay, unscaledTime) = (2, false);
}
