namespace Ovrane.Sound;

/// <summary>A volume on its way to another one.</summary>
public sealed class VolumeFader(float value)
{
    /// <summary>A hitch is heard as a pause of the fade, not as a jump.</summary>
    const float LongestStep = 0.05f;

    float startValue, endValue = value, duration, elapsed;
    bool isBusy;

    public float curValue { get; private set; } = value;

    public void StartFade(float end, float duration)
    {
        if (duration <= 0)
        {
            curValue = end;
            endValue = end;
            isBusy = false;
        }
        else if (end != endValue)
        {
            startValue = curValue;
            endValue = end;
            this.duration = duration;
            elapsed = 0;
            isBusy = true;
        }
    }

    public void Update(float deltaTime)
    {
        if (!isBusy) return;
        elapsed += Math.Min(deltaTime, LongestStep);
        isBusy = elapsed < duration;
        curValue = isBusy ? float.Lerp(startValue, endValue, elapsed / duration) : endValue;
    }
}
