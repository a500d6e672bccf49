/*
 * Switches the glow image on and off and lets clips drive its colours. SetGlow decides the switch
 * when it is called, and UpdateGlow, run from OnUpdate, copies changed clip colours into the
 * cached ones. ApplyGlow passes the cached colours to the image while the glow is on, then shows
 * or hides it.
 */
namespace Tessary.UI.Base;

public partial class UIButtonBase
{
    [Authored("around the widget while it is highlighted or pressed", Optional = true)] public UIGlowImage? glowImage;

    /// <summary>Clips lead these; the glow follows.</summary>
    public Color animGlowColor = Color.White;
    public Color animGlowKnockedOutColor = Color.White with { A = 0 };

    protected Color glowColor = Color.Clear, glowKnockedOutColor = Color.Clear;
    protected bool glowOn;

    /// <summary>A highlighted or pressed widget always glows.</summary>
    public virtual void SetGlow(int isOn)
    {
        var on = isOn != 0 || hilited || pressed;
        if (glowOn == on) return;
        glowOn = on;
        ApplyGlow();
    }

    /// <summary>Leaves the switch itself.</summary>
    public void ShowGlow(bool show) => glowImage.IfExists?.Owner.Active = show;

    protected virtual void UpdateGlow()
    {
        if (animColor != cachedColor)
        {
            cachedColor = animColor;
            ApplyColorChange(animColor);
        }
        // The cached colours follow the clips even while the glow is off, so switching it on shows
        // the latest copied ones.
        if (animGlowColor == glowColor && animGlowKnockedOutColor == glowKnockedOutColor) return;
        glowColor = animGlowColor;
        glowKnockedOutColor = animGlowKnockedOutColor;
        if (glowOn) ApplyGlow();
    }

    void ApplyGlow()
    {
        if (glowImage == null) return;
        if (glowOn)
        {
            glowImage.SetColor(glowColor);
            glowImage.SetKnockedOutColor(glowKnockedOutColor);
            glowImage.ApplyRect();
        }
        ShowGlow(glowOn);
    }
}
