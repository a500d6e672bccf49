/*
 * Leads a colour, an alpha or a camera's angle to an end value, each through a ValueTween made of
 * a getter, a setter and a mixing function. The ValueTween constructor enters itself in Tweens, so
 * the call alone gets it running. The start value is read when the tween begins, after any delay,
 * not when the method is called.
 */
using Vantrel.UI;

namespace Vantrel.Animation;

/// <summary>Tweens of what things look like.</summary>
public static class ColorTweens
{
    public static Tween FadeTo(this CanvasGroup target, float alpha, float seconds) =>
        new ValueTween<CanvasGroup, float>(
            target, static g => g.Alpha, static (g, v) => g.Alpha = v, Mix.Floats, alpha, seconds);

    /// <summary>
    /// Takes the current colour at each step and replaces only its alpha, so a hue changed
    /// meanwhile is kept.
    /// </summary>
    public static Tween FadeTo(this Graphic target, float alpha, float seconds) => new ValueTween<Graphic, float>(
        target, static g => g.Color.A, static (g, v) => g.Color = g.Color.WithAlpha(v), Mix.Floats, alpha, seconds);

    /// <summary>
    /// Writes alpha too: beside a FadeTo on the same graphic, the later write in a frame wins.
    /// </summary>
    public static Tween ColorTo(this Graphic target, Color end, float seconds) => new ValueTween<Graphic, Color>(
        target, static g => g.Color, static (g, v) => g.Color = v, Mix.Colors, end, seconds);

    public static Tween FadeTo(this SpriteRenderer target, float alpha, float seconds) =>
        new ValueTween<SpriteRenderer, float>(
            target, static r => r.Color.A, static (r, v) => r.Color = r.Color.WithAlpha(v), Mix.Floats, alpha, seconds);

    public static Tween ColorTo(this SpriteRenderer target, Color end, float seconds) =>
        new ValueTween<SpriteRenderer, Color>(
            target, static r => r.Color, static (r, v) => r.Color = v, Mix.Colors, end, seconds);

    public static Tween ColorTo(this Material target, Color end, float seconds) => new ValueTween<Material, Color>(
        target, static m => m.Color, static (m, v) => m.Color = v, Mix.Colors, end, seconds);

    public static Tween FieldOfViewTo(this Camera target, float degrees, float seconds) =>
        new ValueTween<Camera, float>(
            target, static c => c.FieldOfView, static (c, v) => c.FieldOfView = v, Mix.Floats, degrees, seconds);
}
