namespace Vantrel.Rendering;

/// <summary>
/// Stages are unlit: scenes carry lights for code that hands them on or switches them, not for drawing.
/// </summary>
public sealed class Light : Component
{
    [Authored]
    public Color Color { get; set; } = Color.White;

    [Authored]
    public float Intensity { get; set; } = 1;
}
