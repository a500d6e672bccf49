/*
 * Copies the picture through a material made from the shader that the derived class names. At a
 * blend of 0 or less the effect reports itself inactive.
 */
using Vantrel;
using Vantrel.Rendering;

namespace Tessary;

/// <summary>Blends the picture towards what a shader makes of it.</summary>
public abstract class BlendEffect(string shader) : PostEffect
{
    static readonly int blendProperty = ShaderProperty.Id("_Blend");

    Material? material;

    [Authored("0 to 1")] public float blend = 0.5f;

    public override bool IsActive => Enabled && blend > 0;

    public override void Render(RenderTexture source, RenderTexture destination)
    {
        // Made at the first render and then reused; blend is set each time, so changes show in the
        // next render.
        if (material == null) material = new Material(Shader.Get(shader));
        material.Set(blendProperty, blend);
        Graphics.Copy(source, destination, material);
    }
}
