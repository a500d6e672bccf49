namespace Tessary.Scene;

/// <summary>Names a continent for a moment. One that comes up meanwhile waits its turn.</summary>
public sealed class AreaMapContinentName : Component
{
    const float fadeTime = 0.5f, dispTime = 2, idleTime = 2, FadedOut = 2 * fadeTime + dispTime;
    const int None = 0;

    [Authored] Label nameLabel;
    [Authored] CanvasGroup canvasGroup;

    int shownArea = None, waitingArea = None;
    float elapsed = float.PositiveInfinity;

    /// <param name="force">Even when it was the last one named.</param>
    public void SetContinent(int areaId, bool force)
    {
        if (force || areaId != shownArea) waitingArea = areaId;
    }

    public void Show(bool show) => Owner.Active = show;

    protected override void OnCreated() => canvasGroup.Alpha = 0;

    protected override void OnUpdate()
    {
        elapsed += Time.Delta;
        if (elapsed > FadedOut + idleTime && waitingArea != None)
        {
            shownArea = waitingArea;
            waitingArea = None;
            nameLabel.Text = MasterUtil.GetAreaMapMst(shownArea).NAMEValue() ?? "";
            if (nameLabel.Text.Length > 0) elapsed = 0;
        }
        canvasGroup.Alpha = Math.Clamp(Math.Min(elapsed, FadedOut - elapsed) / fadeTime, 0, 1);
    }
}
