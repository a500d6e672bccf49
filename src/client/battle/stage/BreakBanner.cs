/*
 * Stamps a word onto the screen in timed steps and lets a second image glow over it. Show starts
 * or stops the sequence, and OnUpdate advances it; Play lines up Stamp, Ignite, Flare and Cool,
 * which only change colours, thresholds, scale and visibility. BreakBannerImage keeps those values
 * in fields and writes them to its own material in each update, so a step never touches a material
 * itself.
 */
namespace Tessary;

/// <summary>A word that is stamped onto the screen, flares up and cools down.</summary>
public sealed class BreakBanner : Component
{
    /// <summary>Thresholds at which all of a texture shows, and only its core.</summary>
    const float All = 0.01f, Core = 0.98f;

    [Authored] BreakBannerImage Body;
    [Authored] BreakBannerImage Glow;
    [Authored] Color Color = Color.White;
    [Authored] Color RimColor = Color.Black;
    [Authored] Color GlowColor = new(1, 0.9f, 0.1f);
    [Authored] float StartScale = 1.8f;
    [Authored] float EndScale = 0.7f;

    readonly MiniStateMachine sequence = new();
    bool CachedShow;

    public void Show(bool show)
    {
        // A repeated call with the same value must not restart a running sequence.
        if (show == CachedShow) return;
        CachedShow = show;
        Owner.Active = show;
        Body.Owner.Active = show;
        Glow.Owner.Active = false;
        sequence.Stop();
        if (!show) return;
        Body.Color = Color;
        Body.RimColor = GlowColor;
        Glow.Color = GlowColor;
        Glow.RimColor = GlowColor;
        Body.SetThresholds(Core, 1, Core, 1);
        // Sets the starting size and an alpha of 0.1 at once, so the word doesn't begin with what
        // the last run left behind.
        Stamp(0);
        sequence.Run(Play());
    }

    protected override void OnStart()
    {
        // A Show(true) that came before the start has already set the objects up, and hiding them
        // here would undo it.
        if (!CachedShow) Owner.Active = Body.Owner.Active = Glow.Owner.Active = false;
    }

    protected override void OnUpdate() => sequence.Update();

    static float Clamp01(float value) => Math.Clamp(value, 0, 1);

    IEnumerator Play()
    {
        yield return sequence.Over(0.2f, Stamp);
        Glow.Owner.Active = true;
        yield return sequence.Over(0.05f, Ignite);
        yield return sequence.Over(0.3f, Flare);
        yield return sequence.Over(0.5f, Cool);
        Glow.Owner.Active = false;
    }

    void Stamp(float share)
    {
        Transform.LocalScale = new(float.Lerp(StartScale, EndScale, share));
        // Fully opaque at half the step: a share of 0.25 gives 0.55, and from 0.5 on it stays 1.
        Body.Color.A = float.Lerp(0.1f, 1, Clamp01(2 * share));
    }

    void Ignite(float share)
    {
        Glow.SetThresholds(All, All, float.Lerp(Core, All, share), 1);
        Glow.Color.A = Clamp01(3 * share);
    }

    /// <summary>
    /// The sine rises and falls within the step, so the upper alpha threshold goes from 1 to 0.9
    /// and back to 1, where Cool picks it up.
    /// </summary>
    void Flare(float share) => Glow.SetThresholds(All, All, All, float.Lerp(1, 0.9f, MathF.Sin(MathF.PI * share)));

    void Cool(float share)
    {
        // Holds at 0 up to a share of 0.2 and reaches 1 at 0.4; at 0.3 it is 0.5. The glow is gone
        // at a third.
        var cooled = Clamp01((share - 0.2f) * 5);
        Glow.SetThresholds(All, All, float.Lerp(All, Core, share), 1);
        Glow.Color.A = Clamp01(1 - 3 * share);
        Body.SetThresholds(Core, 1, float.Lerp(Core, 0.87f, cooled), float.Lerp(1, 0.93f, cooled));
        Body.RimColor = Color.Lerp(GlowColor, RimColor, cooled);
    }
}

/// <summary>Shows as much of the image on its object as lies above its thresholds.</summary>
public sealed class BreakBannerImage : Component
{
    static readonly int keyThreshold = ShaderProperty.Id("_Threshold"), keyRimColor = ShaderProperty.Id("_RimColor");

    [Authored] public Color Color = Color.White;
    [Authored] public Color RimColor = Color.Black;
    [Authored] public float ColorThresholdMin = 0.3f, ColorThresholdMax = 0.5f;
    [Authored] public float AlphaThresholdMin = 0.1f, AlphaThresholdMax = 0.3f;

    Material? CachedMaterial;

    public void SetThresholds(float colorMin, float colorMax, float alphaMin, float alphaMax)
    {
        ColorThresholdMin = colorMin;
        ColorThresholdMax = colorMax;
        AlphaThresholdMin = alphaMin;
        AlphaThresholdMax = alphaMax;
    }

    public void ApplyParam()
    {
        if (CachedMaterial == null) return;
        var color = Spread(ColorThresholdMin, ColorThresholdMax);
        var alpha = Spread(AlphaThresholdMin, AlphaThresholdMax);
        CachedMaterial.Set(keyThreshold, new Vector4(color, alpha.X, alpha.Y));
        CachedMaterial.Set(keyRimColor, RimColor);
        CachedMaterial.Color = Color;

        // Turns a range into a factor and an offset: 0.3 to 0.5 gives (5, 1.5), and value × 5 −
        // 1.5 runs from 0 to 1 across it. An empty range gives (1, 0) instead of a division by
        // zero.
        static Vector2 Spread(float min, float max) => max > min ? new Vector2(1, min) / (max - min) : Vector2.UnitX;
    }

    protected override void OnStart()
    {
        // Its own copy, so that body and glow can hold different values. Without an image the
        // material stays null and ApplyParam does nothing.
        if (Get<Image>() is { } image) image.Material = CachedMaterial = new Material(image.MaterialForDrawing);
        ApplyParam();
    }

    protected override void OnUpdate() => ApplyParam();
}
