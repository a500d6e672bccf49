using System.Numerics;
using Silk.NET.OpenGL;

namespace Vantrel.Rendering.OpenGL;

/// <summary>
/// Draws with OpenGL 3.3. All targets, the screen's picture included, hold colours multiplied by their alpha.
/// </summary>
public sealed partial class GLDevice : IGraphicsDevice
{
    readonly GL gl;
    readonly GLTrash trash;
    readonly GLMesh merged;
    readonly DrawBatches batches = new();
    readonly Dictionary<Shader, GLProgram> programs = [];
    RenderTexture screen;

    /// <param name="getAddress">Of an OpenGL function; the context must be current.</param>
    public GLDevice(Func<string, nint> getAddress)
    {
        gl = GL.GetApi(getAddress);
        trash = new GLTrash(gl);
        merged = new GLMesh(gl, trash);
        screen = new RenderTexture(Screen.Width, Screen.Height) { Name = "Screen" };
        gl.Enable(EnableCap.Blend);
        gl.DepthFunc(DepthFunction.Lequal);
    }

    public string Name => gl.GetStringS(StringName.Renderer);
    public string Vendor => gl.GetStringS(StringName.Vendor);
    public string Version => "OpenGL " + gl.GetStringS(StringName.Version);

    public void BeginFrame()
    {
        trash.Empty();
        if (screen.Width != Screen.Width || screen.Height != Screen.Height)
        {
            EngineObject.Destroy(screen);
            screen = new RenderTexture(Screen.Width, Screen.Height) { Name = "Screen" };
        }
        if (LeavesGaps()) TargetOf(screen).Wipe();
    }

    /// <summary>Whether the cameras of the screen leave parts of the former picture. Without cameras all of it stays.</summary>
    static bool LeavesGaps()
    {
        var found = false;
        foreach (var camera in Camera.Active)
        {
            if (camera.Target != null) continue;
            if (camera.ClearMode == ClearMode.Color && camera.Viewport == Rect.Unit) return false;
            found = true;
        }
        return found;
    }

    public void EndFrame()
    {
        if (gl.GetError() is not GLEnum.NoError and var fault) Log.Once($"OpenGL reports {fault}.");
    }

    public void Draw(Camera camera, DrawList list)
    {
        batches.Build(list);
        var target = camera.Target != null ? camera.Target : screen;
        var place = TargetOf(target);
        place.Bind();
        SetViewport(camera.PixelRect);
        place.Clear(camera.ClearMode, camera.ClearColor, isWhole: camera.Viewport == Rect.Unit);
        if (batches.Vertices.Length > 0) merged.Fill(batches.Vertices, batches.Indices, BufferUsageARB.StreamDraw);
        Draw(camera.ViewProjection, camera.PixelRect.Size, place);
        Finish(target, place);
    }

    void Draw(in Matrix4x4 view, Vector2 size, GLTarget place)
    {
        GLProgram? current = null;
        for (var i = 0; i < batches.Count; i++)
        {
            ref readonly var batch = ref batches[i];
            var program = ProgramOf(batch.Material.Shader);
            if (!ReferenceEquals(program, current)) program.Use(view, size);
            current = program;
            program.Set(batch, this);
            var shader = batch.Material.Shader;
            SetBlend(shader.Blend);
            var mesh = batch.Mesh is null ? merged : GLMesh.Of(batch.Mesh, gl, trash);
            if (shader.Depth == DepthMode.First) DrawDepth(mesh, batch, place);
            place.PrepareDepth(shader.Depth == DepthMode.Write);
            mesh.Draw(batch.FirstIndex, batch.IndexCount);
        }
    }

    void DrawDepth(GLMesh mesh, in DrawBatch batch, GLTarget place)
    {
        place.PrepareDepth(write: true);
        gl.ColorMask(false, false, false, false);
        mesh.Draw(batch.FirstIndex, batch.IndexCount);
        gl.ColorMask(true, true, true, true);
    }

    void SetBlend(BlendMode mode)
    {
        var (source, target) = mode switch
        {
            BlendMode.Additive => (BlendingFactor.One, BlendingFactor.One),
            BlendMode.Multiply => (BlendingFactor.DstColor, BlendingFactor.OneMinusSrcAlpha),
            BlendMode.None => (BlendingFactor.One, BlendingFactor.Zero),
            _ => (BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha),
        };
        gl.BlendFunc(source, target);
    }

    void SetViewport(Rect pixels)
    {
        var (x, y) = ((int)MathF.Round(pixels.XMin), (int)MathF.Round(pixels.YMin));
        var (width, height) = ((uint)(MathF.Round(pixels.XMax) - x), (uint)(MathF.Round(pixels.YMax) - y));
        gl.Enable(EnableCap.ScissorTest);
        gl.Viewport(x, y, width, height);
        gl.Scissor(x, y, width, height);
    }

    void Finish(RenderTexture target, GLTarget place)
    {
        place.Resolve();
        if (!target.HasMips) return;
        Bind(target, 0);
        gl.GenerateMipmap(TextureTarget.Texture2D);
    }

    internal void Bind(Texture texture, int unit) => GLTexture.Of(texture, gl, trash).Bind(texture, unit);

    GLTarget TargetOf(RenderTexture texture)
    {
        if (texture.DeviceTarget is GLTarget known && known.BelongsTo(trash)) return known;
        Bind(texture, 0);
        var made = new GLTarget(gl, trash, texture, GLTexture.Of(texture, gl, trash).Name);
        texture.DeviceTarget = made;
        return made;
    }

    GLProgram ProgramOf(Shader shader)
    {
        if (programs.TryGetValue(shader, out var known)) return known;
        GLProgram program;
        try
        {
            program = new GLProgram(gl, shader);
        }
        catch (ContentException fault) when (!ReferenceEquals(shader, Shader.Plain))
        {
            Log.Error($"{fault.Message} (drawn plain)");
            program = ProgramOf(Shader.Plain);
        }
        return programs[shader] = program;
    }
}
