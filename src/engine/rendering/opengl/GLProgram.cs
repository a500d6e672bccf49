/*
 * Builds an OpenGL program from a Shader and feeds it while drawing. The constructor wraps the
 * source in the common frame, compiles, links and notes where the uniforms are; those starting
 * with "_" become material properties. Use sets what holds for the whole frame, and Set what
 * differs between batches. Use must come first, since OpenGL sets uniforms of the current program.
 */
using System.Text.RegularExpressions;
using Silk.NET.OpenGL;

namespace Vantrel.Rendering.OpenGL;

/// <summary>A compiled shader with the places of its uniforms.</summary>
sealed unsafe partial class GLProgram
{
    /// <summary>
    /// Unit is the texture unit, or −1 for numbers.
    /// </summary>
    readonly record struct Property(int Id, int Location, UniformType Type, int Unit);

    static readonly int colorId = ShaderProperty.Id("_Color");

    readonly GL gl;
    readonly uint program;
    readonly List<Property> properties = [];
    readonly int toScreen, toClip, clipRect, tint, mainPlace, time, ambient;
    readonly bool isClipped, isPlain;

    /// <summary>
    /// Finds line and text in the drivers' differing forms: "0(12) : error C1008: text" and
    /// "0:12(5): error: text" both give 12.
    /// </summary>
    [GeneratedRegex(@"^\s*\d+[:(](\d+)\)?(?:\(\d+\))?\s*:\s*(?:error\s*:?\s*)?(.*)", RegexOptions.Multiline)]
    private static partial Regex Message { get; }

    /// <exception cref="ContentException">The source doesn't compile.</exception>
    public GLProgram(GL gl, Shader shader, bool isClipped, bool showsPicture)
    {
        this.gl = gl;
        this.isClipped = isClipped;
        program = gl.CreateProgram();
        // The version has to come before the defines, as GLSL wants it ahead of all other code.
        var start =
            $"#version 330 core\n{(isClipped ? "#define CLIPPED\n" : "")}{(showsPicture ? "#define DRAWN\n" : "")}";
        var vertex = Compile(ShaderType.VertexShader, start + ShaderFrame.Vertex, shader);
        // Starts counting lines anew after the frame, so that numbers in the compiler's log fit
        // the shader's own source.
        var fragment = Compile(ShaderType.FragmentShader, $"{start}{ShaderFrame.Head}\n#line 1\n{shader.Source}",
            shader);
        gl.AttachShader(program, vertex);
        gl.AttachShader(program, fragment);
        gl.LinkProgram(program);
        // They stay alive while attached and go together with the program.
        gl.DeleteShader(vertex);
        gl.DeleteShader(fragment);
        if (gl.GetProgram(program, ProgramPropertyARB.LinkStatus) == 0)
            throw new ContentException(shader.File, 0, gl.GetProgramInfoLog(program).Trim());

        // A uniform the program doesn't use gives −1, and OpenGL ignores values set there; so
        // nothing needs checking later.
        toScreen = Locate("toScreen");
        toClip = Locate("toClip");
        clipRect = Locate("clipRect");
        tint = Locate("tint");
        mainPlace = Locate("mainPlace");
        time = Locate("time");
        ambient = Locate("ambient");
        // These don't multiply by "_Color" themselves; Set puts it into the tint for them.
        // EndsWith also covers a shader that has other lines before the plain source.
        isPlain = ReferenceEquals(shader, Shader.Colored)
            || shader.Source.EndsWith(PlainShader.Source, StringComparison.Ordinal);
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
        // Needed for the sampler units set below.
        gl.UseProgram(program);
        var units = 0;
        // Counts only active uniforms: one that is declared but has no effect may be missing and
        // costs nothing while drawing.
        var count = gl.GetProgram(program, ProgramPropertyARB.ActiveUniforms);
        for (var i = 0u; i < count; i++)
        {
            var name = gl.GetActiveUniform(program, i, out _, out var type);
            if (!name.StartsWith('_')) continue;
            // Textures get units 0, 1, 2 … in the order the driver lists them. The sampler is told
            // once; later only the textures on the units change.
            var unit = type == UniformType.Sampler2D ? units++ : -1;
            properties.Add(new Property(ShaderProperty.Id(name), Locate(name), type, unit));
            if (unit >= 0) gl.Uniform1(Locate(name), unit);
        }
    }

    public void Use()
    {
        gl.UseProgram(program);
        gl.Uniform1(time, Time.Now);
        gl.Uniform4(ambient, Graphics.AmbientLight.ToVector());
    }

    public void Set(in DrawBatch batch, in Matrix4x4 view, GLDevice device)
    {
        // Merged vertices already stand in the world, so they need only the view; a mesh of its
        // own is moved by its batch's matrix first.
        Set(toScreen, batch.Mesh is null ? view : batch.World * view);
        // One product for the batch here instead of one for each pixel; other shaders get the bare
        // tint and use "_Color" as they like.
        gl.Uniform4(tint, ((Color)batch.Tint).ToVector() * (isPlain ? batch.GetNumber(colorId) : Vector4.One));
        var scale = batch.Material.TextureScale;
        var offset = batch.Material.TextureOffset;
        gl.Uniform4(mainPlace, scale.X, scale.Y, offset.X, offset.Y);
        // Never null here: GLDevice picks a clipped program only for batches with a clip.
        if (isClipped) SetClip(batch.Clip!, batch.World);
        foreach (var property in properties)
            if (property.Unit >= 0) device.Bind(batch.GetTexture(property.Id), property.Unit);
            else SetNumber(property, batch.GetNumber(property.Id));
    }

    void SetClip(ClipArea clip, in Matrix4x4 world)
    {
        // Takes vertices through the world into the clip's own space, where its rectangle lies
        // straight even if the clip is turned.
        Set(toClip, world * clip.FromWorld);
        gl.Uniform4(clipRect, clip.Rect.XMin, clip.Rect.YMin, clip.Rect.XMax, clip.Rect.YMax);
    }

    void SetNumber(in Property property, Vector4 value)
    {
        // Numbers are all kept as Vector4, and smaller types use the leading components. Other
        // types are left alone.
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
