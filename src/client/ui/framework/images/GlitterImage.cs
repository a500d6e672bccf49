/*
 * Runs a two-phase cycle in OnUpdate: the image stays off while waiting, then fades in and out
 * while glinting. Both phases share curWait and elapsed, and a new random wait is drawn only after
 * a glint, so the first one uses delay for both. Play restarts the cycle at any moment, and
 * disabling the component ends it.
 */
namespace Tessary.UI;

/// <summary>Makes an image glint now and then. A glint lasts as long as the wait before it.</summary>
public class GlitterImage : Component
{
    enum Phase { Waiting = 1, Glinting = 2 }

    [Authored("shows the sprite of the glint", Optional = true)] public ChangeSpriteImage? changeImage;
    [Authored] public Image image;
    [Authored] public int spriteIndex;
    [Authored("seconds before the first glint")] public float delay;
    [Authored("seconds between glints")] public float minInterval = 1, maxInterval = 1;
    [Authored] public bool autoStart;

    bool isBusy, toStop;
    Phase phase;
    float curWait, elapsed;

    public void Play()
    {
        isBusy = true;
        toStop = false;
        elapsed = 0;
        curWait = delay;
        phase = Phase.Waiting;
        changeImage.IfExists?.SetImageSprite(spriteIndex);
        image.Enabled = false;
    }

    /// <summary>After the glint that runs.</summary>
    public void Stop()
    {
        // While waiting nothing is visible, so it ends at once; a running glint is left to fade
        // out, and Glint then sees toStop.
        if (phase == Phase.Glinting) toStop = true;
        else Hide();
    }

    public void Hide() => isBusy = image.Enabled = false;

    protected override void OnUpdate()
    {
        if (!isBusy) return;
        elapsed += Time.Delta;
        if (phase == Phase.Glinting) Glint();
        else if (elapsed >= curWait) Enter(Phase.Glinting);
    }

    void Glint()
    {
        var share = curWait > 0 ? elapsed / curWait : 1;
        if (share < 1)
        {
            // Half a sine wave: with a curWait of 2 seconds, alpha is about 0.71 after 0.5, 1
            // after 1 and near 0 towards the end.
            image.Color = image.Color with { A = MathF.Sin(share * MathF.PI) };
            return;
        }
        if (toStop)
        {
            Hide();
            return;
        }
        curWait = Rng.Range(minInterval, maxInterval);
        Enter(Phase.Waiting);
    }

    void Enter(Phase next)
    {
        phase = next;
        elapsed = 0;
        image.Enabled = next == Phase.Glinting;
    }

    protected override void OnEnabled()
    {
        if (autoStart) Play();
    }

    protected override void OnDisabled() => Hide();
}
