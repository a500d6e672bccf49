using System.Numerics;
using System.Text.RegularExpressions;
using Silk.NET.OpenGL;

namespace Vantrel.Rendering.OpenGL;

/// <summary>A compiled shader with the places of its uniforms.</summary>
sealed unsafe partial class GLProgram
{
    readonly record struct Property(int Id, int Location, UniformType Type, int Unit);

    static readonly int mainTexture = ShaderProperty.Id("_MainTex");

    readonly GL gl;
    readonly uint program;
    readonly List<Property> properties = [];
    readonly int world, viewProjection, clipSpace, clipRect, clipSoftness, tint, mainPlace, screenSize, time, ambient, mainIsDrawn;

    [GeneratedRegex(@"^\s*\d+[:(](\d+)\)?(?:\(\d+\))?\s*:\s*(?:error\s*:?\s*)?(.*)", RegexOptions.Multiline)]
    private static partial Regex Message { get; }

    /// <exception cref="ContentException">The source doesn't compile.</exception>
    public GLProgram(GL gl, Shader shader)
    {
        this.gl = gl;
        program = gl.CreateProgram();
        var vertex = Compile(ShaderType.VertexShader, ShaderFrame.Vertex, shader);
        var fragment = Compile(ShaderType.FragmentShader, $"{ShaderFrame.Head}\n#line 1\n{shader.Source}", shader);
        gl.AttachShader(program, vertex);
        gl.AttachShader(program, fragment);
        gl.LinkProgram(program);
        gl.DeleteShader(vertex);
        gl.DeleteShader(fragment);
        if (gl.GetProgram(program, ProgramPropertyARB.LinkStatus) == 0)
            throw new ContentException(shader.File, 0, gl.GetProgramInfoLog(program).Trim());

        (world, viewProjection, clipSpace) = (Locate("world"), Locate("viewProjection"), Locate("clipSpace"));
        (clipRect, clipSoftness, tint) = (Locate("clipRect"), Locate("clipSoftness"), Locate("tint"));
        (mainPlace, screenSize, time) = (Locate("mainPlace"), Locate("screenSize"), Locate("time"));
        (ambient, mainIsDrawn) = (Locate("ambient"), Locate("mainIsDrawn"));
        FindProperties();
    }

    int Locate(string name) => gl.GetUniformLocation(program, name);

    uint Compile(ShaderType type, string source, Shader shader)
    {
        var part = gl.CreateShader(type);
        gl.ShaderSource(part, source);
        gl.CompileShader(part);
        if (gl.GetShader(part, ShaderParameterName.CompileStatus) != 0) return part;
        var log = gl.GetShaderInfoLog(part);
        var first = Message.Match(log);
        throw first.Success
            ? new ContentException(shader.File, int.Parse(first.Groups[1].Value), first.Groups[2].Value.Trim())
            : new ContentException(shader.File, 0, log.Trim());
    }

    void FindProperties()
    {
        gl.UseProgram(program);
        var units = 0;
        var count = gl.GetProgram(program, ProgramPropertyARB.ActiveUniforms);
        for (var i = 0u; i < count; i++)
        {
            var name = gl.GetActiveUniform(program, i, out _, out var type);
            if (!name.StartsWith('_')) continue;
            var unit = type == UniformType.Sampler2D ? units++ : -1;
            properties.Add(new Property(ShaderProperty.Id(name), Locate(name), type, unit));
            if (unit >= 0) gl.Uniform1(Locate(name), unit);
        }
    }

    public void Use(in Matrix4x4 view, Vector2 targetSize)
    {
        gl.UseProgram(program);
        Set(viewProjection, view);
        gl.Uniform2(screenSize, targetSize);
        gl.Uniform1(time, Time.Now);
        gl.Uniform4(ambient, Graphics.AmbientLight.ToVector());
    }

    public void Set(in DrawBatch batch, GLDevice device)
    {
        Set(world, batch.World);
        gl.Uniform4(tint, ((Color)batch.Tint).ToVector());
        var (scale, offset) = (batch.Material.TextureScale, batch.Material.TextureOffset);
        gl.Uniform4(mainPlace, scale.X, scale.Y, offset.X, offset.Y);
        SetClip(batch.Clip);
        foreach (var property in properties)
            if (property.Unit >= 0) SetTexture(property, batch, device);
            else SetNumber(property, batch);
    }

    void SetClip(ClipArea? clip)
    {
        Set(clipSpace, clip?.FromWorld ?? default);
        if (clip is null) gl.Uniform4(clipRect, -1f, -1f, 1f, 1f);
        else gl.Uniform4(clipRect, clip.Rect.XMin, clip.Rect.YMin, clip.Rect.XMax, clip.Rect.YMax);
        gl.Uniform2(clipSoftness, clip?.Softness ?? default);
    }

    void SetTexture(in Property property, in DrawBatch batch, GLDevice device)
    {
        var isMain = property.Id == mainTexture;
        var texture = isMain && batch.Texture is not null ? batch.Texture
            : batch.Overrides is { } over && over.Has(property.Id) ? over.GetTexture(property.Id)
            : batch.Material.Has(property.Id) ? batch.Material.GetTexture(property.Id)
            : batch.Material.Shader.Defaults.GetTexture(property.Id);
        if (texture == null) texture = Texture.White;
        if (isMain) gl.Uniform1(mainIsDrawn, texture is RenderTexture ? 1 : 0);
        device.Bind(texture, property.Unit);
    }

    void SetNumber(in Property property, in DrawBatch batch)
    {
        var value = batch.Overrides is { } over && over.Has(property.Id) ? over.GetVector(property.Id)
            : batch.Material.Has(property.Id) ? batch.Material.GetVector(property.Id)
            : batch.Material.Shader.Defaults.GetVector(property.Id);
        switch (property.Type)
        {
            case UniformType.Float: gl.Uniform1(property.Location, value.X); break;
            case UniformType.FloatVec2: gl.Uniform2(property.Location, value.X, value.Y); break;
            case UniformType.FloatVec3: gl.Uniform3(property.Location, value.X, value.Y, value.Z); break;
            case UniformType.FloatVec4: gl.Uniform4(property.Location, value); break;
        }
    }

    void Set(int location, in Matrix4x4 value)
    {
        // Row vectors in rows lie in memory like column vectors in columns.
        fixed (float* numbers = &value.M11) gl.UniformMatrix4(location, 1, false, numbers);
    }
}
