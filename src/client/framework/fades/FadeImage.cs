/*
 * Draws the cover and passes its settings to a material of its own. Setting Range, as Fade does at
 * every step, updates the cut-out and switches the component on or off. Mask, colour and mirroring
 * reach the material together through UpdateMaskTexture, so FadeController sets the colour and the
 * mask first and calls it afterwards.
 */
namespace Tessary.Common;

/// <summary>The cover itself. Its shader cuts it out along a mask.</summary>
public class FadeImage : Graphic, IFade
{
    static readonly int maskTexId = ShaderProperty.Id("_MaskTex");
    static readonly int colorId = ShaderProperty.Id("_Color");
    static readonly int horzRevId = ShaderProperty.Id("_HorzRev");
    static readonly int vertRevId = ShaderProperty.Id("_VertRev");
    static readonly int rangeId = ShaderProperty.Id("_Range");

    [Authored("covers evenly without one", Optional = true)]
    Texture? maskTexture;

    [Authored("mirrors the mask")]
    bool horzReverse;

    [Authored("mirrors the mask")]
    bool vertReverse;

    [Authored("masks to choose from by index", Optional = true)]
    Texture?[] Textures = [];

    /// <summary>
    /// Follows the Range setter only; a direct call of UpdateMaskCutout leaves it as it was.
    /// </summary>
    float cutoutRange;
    Material? localMat;

    public float Range
    {
        get => cutoutRange;
        set
        {
            cutoutRange = value;
            UpdateMaskCutout(value);
        }
    }

    public bool HorzReverse
    {
        get => horzReverse;
        set
        {
            horzReverse = value;
            UpdateMaskTexture(maskTexture);
        }
    }

    public bool VertReverse
    {
        get => vertReverse;
        set
        {
            vertReverse = value;
            UpdateMaskTexture(maskTexture);
        }
    }

    /// <summary>Its own copy, so that covers don't share their range.</summary>
    public override Material MaterialForDrawing
    {
        get
        {
            // Copied from the base material on first use; later reads return the same copy, so the
            // properties set on it persist.
            if (localMat == null) localMat = new Material(base.MaterialForDrawing);
            return localMat;
        }
    }

    public void UpdateMaskCutout(float range)
    {
        // The shader's range runs the other way: a cover of 0.25 is sent as 0.75. At 0 the
        // component is disabled, and any cover above that enables it again.
        MaterialForDrawing.Set(rangeId, 1f - range);
        Enabled = range > 0f;
    }

    /// <summary>
    /// Doesn't store the texture: the mirror setters apply maskTexture again, so a mask meant to
    /// last must go through ChangeMaskTexture as well.
    /// </summary>
    public void UpdateMaskTexture(Texture? texture)
    {
        var material = MaterialForDrawing;
        material.Set(maskTexId, texture);
        material.Set(colorId, Color);
        material.Set(horzRevId, horzReverse ? 1f : 0f);
        material.Set(vertRevId, vertReverse ? 1f : 0f);
    }

    /// <summary>Shown from the next <see cref="UpdateMaskTexture"/> on.</summary>
    public void ChangeMaskTexture(Texture? texture) => maskTexture = texture;

    /// <summary>Ignored where there is no such mask.</summary>
    public void ChangeMaskTexture(int index)
    {
        // The bounds are checked before the element is read, and an ignored index keeps the
        // current mask. A valid one is applied at once, unlike in the other overload.
        if (index < 0 || index >= Textures.Length || Textures[index] == null) return;
        maskTexture = Textures[index];
        UpdateMaskTexture(maskTexture);
    }

    protected override void OnStart() => UpdateMaskTexture(maskTexture);
}
