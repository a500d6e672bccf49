/*
 * Chooses by fillMode and fillAmount which part the base class's BuildMesh draws. That method
 * scales the quad by Shown and, with clipUV, the picture's coordinates by Shown and uvScale.
 */
namespace Tessary.UI;

/// <summary>A masked picture that can be filled in part: a gauge of any outline.</summary>
public class AlphaMaskImage : AlphaMaskScrollImage
{
    public enum FillMode
    {
        LeftToRight = 0,
        TopToBottom = 1,
        BottomToTop = 2,
    }

    float fill = 1;

    [Authored("how often a drifting picture stands beside itself")] public Vector2 uvScale = Vector2.One;
    [Authored] public FillMode fillMode;

    [Authored("0 to 1")]
    public float fillAmount { get => fill; set => Reshape(ref fill, value); }

    protected override Vector2 Repeats => uvScale;

    /// <summary>
    /// Y grows upwards: TopToBottom at 0.25 starts at 0.75 and shows the top quarter.
    /// </summary>
    protected override Rect Shown => fillMode switch
    {
        FillMode.LeftToRight => new Rect(0, 0, fillAmount, 1),
        FillMode.TopToBottom => new Rect(0, 1 - fillAmount, 1, fillAmount),
        FillMode.BottomToTop => new Rect(0, 0, 1, fillAmount),
        _ => Rect.Unit,
    };
}
