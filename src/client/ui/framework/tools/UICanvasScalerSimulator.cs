/*
 * Works out a size or a scale from the reference resolution and the match mode, at the start and
 * after each setter. Calculation uses SizeFor with the screen's aspect, or ScaleFor with the size
 * of the canvas above; both ask KeepsWidth which side of the reference holds. Writing the public
 * fields directly shows only after the next Calculation.
 */
namespace Tessary.UI;

/// <summary>
/// Gives a rectangle the size or scale that a canvas of some reference resolution would have on this screen, and
/// centres it on its own canvas.
/// </summary>
public class UICanvasScalerSimulator : CustomComponent
{
    public enum TargetType { RectSize = 0, Scale = 1 }

    public enum ScreenMatchModeType { MatchWidth = 0, MatchHeight = 1, Expand = 2, Shrink = 3 }

    [Authored] public TargetType target;
    [Authored("the own one without it", Optional = true)] public UIRect? targetRect;
    [Authored] public Vector2 referenceResolution = new(Screen.ReferenceWidth, Screen.ReferenceHeight);
    [Authored("which side of the reference is kept")] public ScreenMatchModeType screenMatchMode;

    public void SetReferenceResolution(Vector2 resolution)
    {
        referenceResolution = resolution;
        Calculation();
    }

    public void SetScreenMatchMode(ScreenMatchModeType type)
    {
        screenMatchMode = type;
        Calculation();
    }

    public void Calculation()
    {
        var rect = targetRect != null ? targetRect : Owner.Rect;
        var canvas = rect.Owner.GetAbove<Canvas>();
        // The cast prevents a whole-number division, where 1920 / 1080 would be 1. A size needs no
        // canvas, but scaling and centring are skipped without one.
        if (target == TargetType.RectSize) rect.SizeDelta = SizeFor((float)Screen.Width / Screen.Height);
        else if (canvas != null) rect.LocalScale = new Vector3(new Vector2(ScaleFor(canvas.Owner.Rect.Size)), 1);
        if (canvas != null) rect.Position = canvas.Transform.Position;
    }

    Vector2 SizeFor(float aspect)
    {
        var width = referenceResolution.X;
        var height = referenceResolution.Y;
        return KeepsWidth(aspect) ? new Vector2(width, width / aspect) : new Vector2(height * aspect, height);
    }

    /// <summary>
    /// The kept side decides the one factor for both axes: a canvas 500 wide against a reference
    /// 1000 wide gives 0.5.
    /// </summary>
    float ScaleFor(Vector2 canvas) => KeepsWidth(canvas.X / canvas.Y)
        ? canvas.X / referenceResolution.X
        : canvas.Y / referenceResolution.Y;

    /// <summary>The size then follows the screen's width, and the height what is left.</summary>
    bool KeepsWidth(float aspect)
    {
        var isWider = aspect >= referenceResolution.X / referenceResolution.Y;
        // Expand lets neither side fall below the reference, Shrink lets neither exceed it. With a
        // reference of 1000 by 500 (aspect 2) and a screen of aspect 1.6, Expand keeps the width
        // and SizeFor gives 1000 by 625; Shrink keeps the height and gives 800 by 500.
        return screenMatchMode switch
        {
            ScreenMatchModeType.MatchWidth => true,
            ScreenMatchModeType.MatchHeight => false,
            ScreenMatchModeType.Expand => !isWider,
            _ => isWider,
        };
    }

    protected override void OnStart() => Calculation();
}
