namespace Tessary.Common;

/// <summary>A timed move from one point to another, stepped by its owner.</summary>
public class InterpVector3
{
    public enum InterpType
    {
        Linear = 0,
        EaseOut = 1,
        EaseIn = 2,
        EaseInOut = 3,
    }

    const float FramesPerSecond = 60f;

    public Vector3 targetVector;
    public Vector3 startVector;

    /// <summary>Seconds so far.</summary>
    public float progress;

    /// <summary>Seconds in all.</summary>
    public float duration;

    public InterpType interpType;

    public float GetTime => duration;

    public bool IsRunning { get; private set; }

    public void SetParameterBySec(Vector3 target, Vector3 start, float time, InterpType type)
    {
        targetVector = target;
        startVector = start;
        duration = time;
        interpType = type;
        progress = 0f;
        IsRunning = true;
    }

    /// <param name="velocity">Units a frame, at 60 frames a second; 0 or less arrives at once.</param>
    public void SetParameterByVelocity(Vector3 target, Vector3 start, float velocity, InterpType type)
    {
        var time = velocity > 0f ? Vector3.Distance(start, target) / (velocity * FramesPerSecond) : 0f;
        SetParameterBySec(target, start, time, type);
    }

    /// <summary>The point after more seconds; the zero vector once the move has ended.</summary>
    public Vector3 Interp(float elapsed)
    {
        if (!IsRunning) return Vector3.Zero;
        progress += elapsed;
        var p = progress < duration ? MathF.Max(progress / duration, 0f) : 1f;
        var weight = interpType switch
        {
            InterpType.EaseOut => p * (2f - p),
            InterpType.EaseIn => p * p,
            InterpType.EaseInOut => p * p * (3f - 2f * p),
            _ => p,
        };
        return weight < 1f ? startVector + (targetVector - startVector) * weight : Finished();
    }

    /// <summary>Ends the move where it leads to.</summary>
    public Vector3 Finished()
    {
        IsRunning = false;
        return targetVector;
    }
}
