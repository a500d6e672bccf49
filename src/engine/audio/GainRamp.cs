namespace Vantrel.Audio;

/// <summary>Two gains on their way to new values over a number of frames, so that no change clicks.</summary>
struct GainRamp(float left, float right, float toLeft, float toRight, int frames)
{
    readonly float stepLeft = (toLeft - left) / frames, stepRight = (toRight - right) / frames;

    public float Left { get; private set; } = left;
    public float Right { get; private set; } = right;

    public void Advance()
    {
        Left += stepLeft;
        Right += stepRight;
    }
}
