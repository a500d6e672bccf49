/*
 * Draws the source into the destination through a vignette shader, with the colour, intensity and
 * smoothness set here.
 */
namespace Vantrel.Rendering;

/// <summary>Darkens the corners.</summary>
public sealed class Vignette : PostEffect
{
    static readonly int color = ShaderProperty.Id("_Color"), intensity = ShaderProperty.Id("_Intensity"),
        smoothness = ShaderProperty.Id("_Smoothness");

    Material? material;

    [Authored]
    public Color Color { get; set; } = Color.Black;

    [Authored("0 to 1")]
    public float Intensity { get; set; } = 0.4f;

    [Authored("0 to 1")]
    public float Smoothness { get; set; } = 0.5f;

    /// <summary>
    /// At zero intensity PostLayer skips the effect, and its copies too if no other one is active.
    /// </summary>
    public override bool IsActive => Enabled && Intensity > 0;

    public override void Render(RenderTexture source, RenderTexture destination)
    {
        material ??= new Material(Shader.Get("Hidden/Custom/Vignette"));
        // Set anew at each render, so changes at run time show.
        material.Set(color, Color);
        material.Set(intensity, Intensity);
        material.Set(smoothness, Smoothness);
        Graphics.Copy(source, destination, material);
    }
}
