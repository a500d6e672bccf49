namespace Tessary.Common;

/// <summary>
/// Keeps assets that are still in use after their scene has gone, and destroys itself when they no longer are.
/// </summary>
public sealed class SuicideComponent : Component
{
    readonly List<EngineObject> resourceObjects = [];
    float delayTime;

    public void AddResourceObject(EngineObject asset) => resourceObjects.Add(asset);

    /// <param name="delay">In seconds; 0 keeps it for good.</param>
    public void StartSuicide(float delay)
    {
        delayTime = delay;
        Owner.Active = true;
    }

    protected override void OnUpdate()
    {
        if (delayTime <= 0) return;
        delayTime -= Time.Delta;
        if (delayTime > 0) return;
        resourceObjects.Clear();
        Destroy(Owner);
    }
}
