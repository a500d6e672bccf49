namespace Tessary.Battle;

/// <summary>Lets a stage sink into its ambient colour and come back, and switches its weather.</summary>
public sealed class FxEnvironmentManager(Color? startColor = null)
{
    static readonly int ambientRatioId = ShaderProperty.Id("_AmbientRatio");

    readonly List<BgUtils.MaterialInfo> materials = [];

    /// <summary>Only its alpha counts: how much of the stage's own colours shows.</summary>
    public ColorInterpolator BgColor { get; } = new(startColor ?? Color.White);
    public Color LastColor { get; private set; } = Color.Clear;
    public float LastDissolve { get; private set; }

    public void Setup(Vantrel.Scene scene) => Setup([.. scene.Roots]);

    public void Setup(params SceneObject[] roots)
    {
        materials.Clear();
        BgUtils.GetSceneMaterials(materials, false, roots);
    }

    public void Interpolate(Color endColor, float duration)
    {
        BgColor.Interpolate(endColor, duration);
        if (duration == 0) Apply();
    }

    /// <summary>Shows with the next update.</summary>
    public void SetBgColor(Color color) => BgColor.SetColor(color);

    public void UpdateMe(float dt)
    {
        BgColor.UpdateMe(dt);
        Apply();
    }

    public void ShowFxLayer(bool show)
    {
        foreach (var info in materials)
            if (info.isFxLayer && info.renderer != null) info.renderer.Owner.Active = show;
    }

    void Apply()
    {
        var isFirst = LastColor == Color.Clear;
        if (!BgColor.ShouldBeUpdate(LastColor)) return;
        LastColor = BgColor.CurrentColor;
        // The materials are shared, and may still be as the last battle left them.
        if (1 - LastColor.A == LastDissolve && !isFirst) return;
        LastDissolve = 1 - LastColor.A;
        foreach (var info in materials)
            if (info.hasAmbientRatio) info.material.Set(ambientRatioId, LastDissolve);
    }
}

/// <summary>A colour on its way to another, evenly over a time.</summary>
public sealed class ColorInterpolator(Color current)
{
    Color oldColor = current;
    float interpDuration = 1, interpValue;
    bool isFirst = true;

    public Color TargetColor { get; private set; } = current;
    public Color CurrentColor => Color.Lerp(oldColor, TargetColor, interpValue);

    /// <param name="duration">Seconds.</param>
    public void Interpolate(Color color, float duration)
    {
        oldColor = CurrentColor;
        TargetColor = color;
        interpDuration = duration;
        interpValue = duration <= 0 ? 1 : 0;
    }

    public void SetColor(Color color)
    {
        oldColor = color;
        TargetColor = color;
        interpValue = 1;
    }

    public void UpdateMe(float dt)
    {
        if (interpValue < 1) interpValue = Math.Min(interpValue + dt / interpDuration, 1);
    }

    /// <summary>True the first time, and whenever the colour isn't that one.</summary>
    public bool ShouldBeUpdate(Color refColor)
    {
        var changed = isFirst || CurrentColor != refColor;
        isFirst = false;
        return changed;
    }
}
