/*
 * Shows a boss warning for a fixed time: Play starts the countdown, and the late update calls the
 * callback and hides the object when it runs out.
 */
using Ovrane.Localization;

namespace Tessary.Battle.UI;

/// <summary>Announces a boss.</summary>
public class BossWarning : ProxySkeletal2D
{
    const float Duration = 2.8f;

    [Authored("is destroyed when it has played")] bool autoDelete;

    /// <summary>Seconds that it still shows.</summary>
    float left;

    /// <summary>Called once, at the end.</summary>
    public Action? animCallback;

    public void Play()
    {
        Enabled = true;
        Owner.Active = true;
        left = Duration;
        skeletal.IfExists?.Replay("anim");
    }

    public void Hide()
    {
        Enabled = false;
        Owner.Active = false;
        // Stops the countdown, so hiding by hand does not call the callback.
        left = 0;
        if (autoDelete) Destroy(Owner);
    }

    protected override void OnLateUpdate()
    {
        // Zero or less means that no countdown runs.
        if (left <= 0 || (left -= Time.Delta) > 0) return;
        var callback = animCallback;
        animCallback = null;
        callback?.Invoke();
        Hide();
    }
}
