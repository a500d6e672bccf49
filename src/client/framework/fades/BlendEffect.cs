namespace Tessary.Common;

/// <summary>A full-screen effect that one number blends in.</summary>
/// <param name="shaderName">Has the property "_Blend".</param>
public abstract class BlendEffect(string shaderName) : PostEffect
{
    static readonly int blendId = ShaderProperty.Id("_Blend");

    [Authored("0 to 1")]
    public float blend = 0.5f;

    Material? material;

    public override bool IsActive => Enabled && blend > 0f;

    public override void Render(RenderTexture source, RenderTexture destination)
    {
        if (material == null) material = new Material(Shader.Get(shaderName));
        material.Set(blendId, blend);
        Graphics.Copy(source, destination, material);
    }
}
