namespace Tessary.Scene;

/// <summary>Names a continent for a moment. One that comes up meanwhile waits its turn.</summary>
public sealed class AreaMapContinentName : Component
{
    const float fadeTime = 0.5f, dispTime = 2, idleTime = 2, FadedOut = 2 * fadeTime + dispTime;
    const int None = -1;

    [Authored("one for each continent, in the order of their ids")] Label[] names = [];
    [Authored] CanvasGroup canvasGroup;

    int dispIndex = None, waitIndex = None;
    float elapsed = float.PositiveInfinity;

    /// <param name="force">Even when it was the last one named.</param>
    public void SetContinent(int index, bool force)
    {
        if (force || index != dispIndex) waitIndex = index;
    }

    public void Show(bool show) => Owner.Active = show;

    protected override void OnCreated() => canvasGroup.Alpha = 0;

    protected override void OnUpdate()
    {
        elapsed += Time.Delta;
        if (elapsed > FadedOut + idleTime && waitIndex != None)
        {
            (dispIndex, waitIndex) = (waitIndex, None);
            if ((uint)dispIndex < (uint)names.Length) elapsed = 0;
            for (var i = 0; i < names.Length; i++) names[i].Owner.Active = i == dispIndex;
        }
        canvasGroup.Alpha = Math.Clamp(Math.Min(elapsed, FadedOut - elapsed) / fadeTime, 0, 1);
    }
}
