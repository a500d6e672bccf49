namespace Vantrel.Tests;

public class ShaderSourceTests : EngineTest
{
    [Fact]
    public void UniformsAreTheProperties()
    {
        var shader = new Shader("test", """
            // Draws nothing.
            #pragma blend additive
            #pragma depth write
            uniform sampler2D _MainTex;
            uniform sampler2D _DistTex;     // gray
            uniform vec4 _Color = vec4(1);
            uniform vec4 _Rect = vec4(0, -0.5, 1, 2);   // within the texture
            uniform float _Level = 0.5;
            uniform vec2 _Unset;
            vec4 shade() { return _Color; }
            """, "test.glsl");
        var material = new Material(shader);
        Assert.Equal((BlendMode.Additive, DepthMode.Write, false), (shader.Blend, shader.Depth, shader.ReadsAll));
        // A sampler without a comment falls back to white, while "// gray" picks the gray texture
        // for _DistTex.
        Assert.Same(Texture.White, material.MainTexture);
        Assert.Same(Texture.Gray, material.GetTexture(ShaderProperty.Id("_DistTex")));
        Assert.Equal(Color.White, material.Color);
        // Behind a uniform that isn't a texture, the comment is plain text and doesn't disturb the
        // value.
        Assert.Equal(new Vector4(0, -0.5f, 1, 2), material.GetVector(ShaderProperty.Id("_Rect")));
        Assert.Equal(0.5f, material.GetFloat(ShaderProperty.Id("_Level")));
        // A uniform without a value is still a property.
        Assert.True(material.Has(ShaderProperty.Id("_Unset")));
        Assert.False(material.Has(ShaderProperty.Id("_Other")));
    }

    [Theory]
    [InlineData("uniform vec4 _Color = vec4(1, 2);", "\"vec4(1, 2)\" is no vec4")]
    [InlineData("uniform float _A = half;", "\"half\" is no float")]
    [InlineData("uniform mat4 _M;", "can't be a mat4")]
    [InlineData("uniform sampler2D _T; // pink", "\"pink\" is no texture")]
    [InlineData("#pragma blend loudly", "unknown setting \"blend loudly\"")]
    public void MistakesAreToldWithTheirPlace(string line, string message)
    {
        var fault = Assert.Throws<ContentException>(() => new Shader("bad", "// A comment.\n" + line, "bad.glsl"));
        Assert.Equal((2, "bad.glsl"), (fault.Line, fault.File));
        Assert.Contains(message, fault.Message);
    }

    [Fact]
    public void ShadersOfTheWorldAreFoundByName()
    {
        Assert.True(Shader.Find("Hidden/Custom/Grayscale")!.Defaults.Has(ShaderProperty.Id("_Blend")));
        Assert.Null(Shader.Find("Nowhere"));
        // Find answers null for an unknown name, whereas Get falls back to the plain shader.
        Assert.Same(Shader.Plain, Shader.Get("Nowhere"));
    }
}
