namespace Tessary.UI;

/// <summary>Calls back once after a time. The owner updates it every frame.</summary>
public sealed class DelayAnim
{
    Action? callback;
    float duration;

    public bool IsBusy() => callback is not null;

    public void Start(float duration, Action callback)
    {
        this.duration = duration;
        this.callback = callback;
    }

    public void Update()
    {
        if (callback is not { } due || (duration -= Time.Delta) > 0) return;
        // It may start the next one.
        callback = null;
        due();
    }
}
