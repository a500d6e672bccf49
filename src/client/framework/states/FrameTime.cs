namespace Ovrane;

/// <summary>The scaled time step of the current frame, in seconds.</summary>
static class FrameTime
{
    public static float Delta { get; set; }
}
