namespace Tessary.Scene;

/// <summary>
/// The content may overshoot its range by half a view, and is drawn back. What is shown never leaves the range: the
/// overshoot is squeezed into a soft border.
/// </summary>
public sealed partial class AreaMapScrollRect
{
    const float ReboundRate = 3, BounceLoss = 0.9f, WidthAllowance = 1.1f, Settled = 0.0001f;

    Vector2 contentPos, clipMin, clipMax, clipDecay, frustumSize;

    /// <summary>From the content back into the range.</summary>
    Vector2 rebound;

    public Vector2 ShownPosition => new(
        ClipPos(contentPos.X, clipMin.X, clipMax.X, clipDecay.X, frustumSize.X / 2),
        ClipPos(contentPos.Y, clipMin.Y, clipMax.Y, clipDecay.Y, frustumSize.Y / 2));

    public Vector2 GetContentPos() => contentPos;

    /// <summary>It stays there: nothing glides on or draws it back.</summary>
    public void SetContentPosition(Vector2 position)
    {
        contentPos = position;
        rebound = default;
        isScrolling = false;
    }

    /// <summary>Notes how much ground the camera would see straight down.</summary>
    public void FitViewportSizeToCamera(Camera camera)
    {
        var height = 2 * camera.Transform.Position.Y * MathF.Tan(camera.FieldOfView / 2 * Angles.ToRadians);
        frustumSize = new Vector2(height * camera.Aspect, height);
    }

    /// <summary>The range keeps the view within the rectangle; a wider view is held to its middle.</summary>
    /// <param name="pitch">Degrees from straight down.</param>
    /// <param name="decay">Widths of the soft border.</param>
    public void CalcFrustum(Camera camera, float pitch, Rect rect, Vector2 decay)
    {
        var half = camera.FieldOfView / 2 * Angles.ToRadians;
        var tilt = pitch * Angles.ToRadians;
        var height = camera.Transform.Position.Y;
        // The world's areas are laid out for a narrow window's rule, which gives a wide one no room at all.
        var sideways = camera.Aspect <= 1 ? MathF.Asin(MathF.Sin(half) * camera.Aspect)
            : MathF.Atan(MathF.Tan(half) * camera.Aspect);
        var side = height * MathF.Tan(sideways) * WidthAllowance;
        var min = new Vector2(side, height * MathF.Tan(half + tilt)) - rect.Size / 2;
        var max = rect.Size / 2 - new Vector2(side, height * MathF.Tan(half - tilt));
        var middle = (min + max) / 2;
        clipMin = Vector2.Min(min, middle);
        clipMax = Vector2.Max(max, middle);
        clipDecay = decay;
    }

    /// <summary>What is shown for a position along one axis.</summary>
    /// <param name="margin">How far it may overshoot.</param>
    public static float ClipPos(float x, float xmin, float xmax, float decay, float margin)
    {
        var band = Math.Clamp(decay, 0, (xmax - xmin) / 2);
        var inner = Math.Min(Math.Max(x, xmin + band), xmax - band);
        if (band <= 0) return inner;
        var beyond = Math.Min(Math.Abs(x - inner) / (band + margin), 1);
        return inner + MathF.CopySign(band * MathF.Log2(1 + beyond), x - inner);
    }

    void ClampContent(Vector2 position, bool rebounds)
    {
        contentPos = Vector2.Clamp(position, clipMin - frustumSize / 2, clipMax + frustumSize / 2);
        rebound = Vector2.Clamp(contentPos, clipMin, clipMax) - contentPos;
        if (!rebounds) return;
        var share = rebound.Length() < Settled ? 1 : Math.Min(ReboundRate * Time.Delta, 1);
        if (rebound.X * movingVelocity.X < 0 || rebound.Y * movingVelocity.Y < 0) movingVelocity *= BounceLoss;
        contentPos += rebound * share;
        rebound *= 1 - share;
    }
}
