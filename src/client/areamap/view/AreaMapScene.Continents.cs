namespace Tessary.Scene;

public sealed partial class AreaMapScene
{
    const float WaitInactivityTime = 1, RestingStep = 0.1f;

    Vector2? previousPos;
    float inactivityTime = WaitInactivityTime;

    /// <summary>
    /// Names the continent in the middle of the view: at first, and whenever the view has come to rest.
    /// </summary>
    void CheckRayHitArea()
    {
        var rests = Vector2.Distance(Aim, previousPos ?? Aim) < RestingStep;
        previousPos = Aim;
        inactivityTime = rests ? inactivityTime + Time.Delta : 0;
        // A new continent is announced first.
        if (inactivityTime < WaitInactivityTime || isSequence) return;
        foreach (var area in areaMapData.areaInfos)
        {
            if (!area.enabled || !area.Box.Contains(Aim)) continue;
            areaMapPage.SetShowContinent(area.AreaId, force: false);
            return;
        }
    }
}
