/*
 * Draws each camera's list into its target. BeginFrame renews the screen's picture if the size
 * changed, Draw runs once for a camera, and Present shows the result unless it was drawn straight
 * into the window. Within Draw the order is fixed: build batches, bind, set the viewport, clear,
 * draw, finish. The targets, meshes and textures on the card are found through the engine objects
 * that own them and made at first use.
 */
using Silk.NET.OpenGL;

namespace Vantrel.Rendering.OpenGL;

/// <summary>
/// Draws with OpenGL 3.3. All targets, the screen's picture included, hold colours multiplied by their alpha.
/// </summary>
public sealed partial class GLDevice : IGraphicsDevice
{
    readonly GL gl;
    /// <summary>
    /// Takes the OpenGL names that are given up, to be emptied in BeginFrame. It also tells devices
    /// apart: copies made with another trash aren't used here.
    /// </summary>
    readonly GLTrash trash;
    /// <summary>
    /// Filled anew by each Draw with the merged items; meshes drawn on their own have their own
    /// copies.
    /// </summary>
    readonly GLMesh flat, full;
    readonly DrawBatches batches = new();
    /// <summary>
    /// One program for each variant, because clipping and showing a picture are switched by defines
    /// at compile time.
    /// </summary>
    readonly Dictionary<(Shader, bool IsClipped, bool ShowsPicture), GLProgram> programs = [];
    readonly Func<(int Width, int Height)>? windowSize;
    RenderTexture screen;
    bool isDirect;

    /// <param name="getAddress">Of an OpenGL function; the context must be current.</param>
    /// <param name="windowSize">
    /// In pixels. While it is about the screen's size, cameras draw straight into the window; without it they never do,
    /// and the picture can still be read after it was shown.
    /// </param>
    public GLDevice(Func<string, nint> getAddress, Func<(int Width, int Height)>? windowSize)
    {
        // Must come before MakeScreen, which asks it for the size.
        this.windowSize = windowSize;
        gl = GL.GetApi(getAddress);
        trash = new GLTrash(gl);
        flat = GLMesh.Flat(gl, trash);
        full = GLMesh.Full(gl, trash);
        screen = MakeScreen();
        gl.Enable(EnableCap.Blend);
        // Lets the same surface pass twice at equal depth, which DepthMode.First needs: its
        // colours follow its own depth.
        gl.DepthFunc(DepthFunction.Lequal);
    }

    public string Name => gl.GetStringS(StringName.Renderer);
    public string Vendor => gl.GetStringS(StringName.Vendor);
    public string Version => "OpenGL " + gl.GetStringS(StringName.Version);

    public void BeginFrame()
    {
        trash.Empty();
        // Also differs when only the way of drawing changes, direct or not, at the same size.
        if (ChooseSize() != (screen.Width, screen.Height, isDirect))
        {
            EngineObject.Destroy(screen);
            screen = MakeScreen();
        }
        // Without a camera that clears it all, the last frame's pixels would show through.
        if (!IsCovered()) TargetOf(screen).Wipe();
    }

    RenderTexture MakeScreen()
    {
        (var width, var height, isDirect) = ChooseSize();
        var made = new RenderTexture(width, height) { Name = "Screen" };
        // Set beforehand, so that TargetOf finds it and doesn't make a target with a texture.
        if (isDirect) made.DeviceTarget = new GLTarget(gl, trash);
        return made;
    }

    /// <summary>Two percent more pixels cost less than stretching the picture, and stay sharp.</summary>
    (int Width, int Height, bool IsDirect) ChooseSize()
    {
        // Without a window size the width is 0 and the screen is never direct. With a screen of
        // 1920 × 1080, a window of 1940 × 1090 is near (20 of at most 38.8, 10 of at most 21.8)
        // and is drawn at its own size; one 2000 wide isn't.
        var (width, height) = windowSize?.Invoke() ?? (0, 0);
        var isNear = Math.Abs(width - Screen.Width) <= width * 0.02f
            && Math.Abs(height - Screen.Height) <= height * 0.02f;
        return width > 0 && isNear ? (width, height, true) : (Screen.Width, Screen.Height, false);
    }

    /// <summary>Whether some camera clears the whole screen.</summary>
    static bool IsCovered()
    {
        foreach (var camera in Cameras.Ordered)
            if (camera.Target == null && camera.ClearMode == ClearMode.Color && camera.Viewport == Rect.Unit)
                return true;
        return false;
    }

    public void EndFrame()
    {
        // Asked once a frame, as asking after each call would make the driver wait.
        if (gl.GetError() is not GLEnum.NoError and var fault) Log.Once($"OpenGL reports {fault}.");
    }

    public void Draw(Camera camera, DrawList list)
    {
        batches.Build(list);
        var target = PictureOf(camera);
        var place = TargetOf(target);
        var part = PartOf(camera);
        place.Bind();
        SetViewport(part);
        place.Clear(camera.ClearMode, camera.ClearColor, isWhole: camera.Viewport == Rect.Unit);
        Draw(camera.ViewProjection, place, part);
        Finish(target, place);
    }

    /// <param name="part">The viewport.</param>
    void Draw(in Matrix4x4 view, GLTarget place, Rect part)
    {
        // Uploaded once before the loop; the batches then draw ranges of these buffers.
        if (batches.Flat.IndexCount > 0)
            flat.Fill(batches.Flat.Vertices, batches.Flat.Indices, BufferUsageARB.StreamDraw);
        if (batches.Full.IndexCount > 0)
            full.Fill(batches.Full.Vertices, batches.Full.Indices, BufferUsageARB.StreamDraw);
        // What is set at the moment, to skip repeated changes. No clip at the start fits the
        // scissor that SetViewport has just opened.
        GLProgram? current = null;
        ClipArea? clip = null;
        Rect? open = null;
        for (var i = 0; i < batches.Count; i++)
        {
            ref readonly var batch = ref batches[i];
            var shader = batch.Shader;
            if (!ReferenceEquals(batch.Clip, clip))
            {
                clip = batch.Clip;
                // An area that has a rectangle in this view is cut by the scissor. If PlaceIn
                // gives null, the scissor opens to the whole viewport and the CLIPPED program cuts
                // instead.
                open = clip?.PlaceIn(view);
                SetScissor(part, open);
            }
            var program = ProgramOf(shader, clip is not null && open is null, batch.ShowsPicture);
            if (!ReferenceEquals(program, current)) program.Use();
            current = program;
            // Needed for each batch, even with the same program: its uniforms still hold the last
            // batch's values.
            program.Set(batch, view, this);
            SetBlend(shader.Blend);
            // A batch with its own mesh draws that; merged ones lie in the buffer whose layout
            // their shader reads.
            var mesh = batch.Mesh is not null ? GLMesh.Of(batch.Mesh, gl, trash) : shader.ReadsAll ? full : flat;
            // Depth alone first, then colour without writing depth: only the nearest surface
            // passes, so a translucent shape doesn't show its own back through its front.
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
        // The mask stays until changed, and would keep later draws and clears from writing colour.
        gl.ColorMask(true, true, true, true);
    }

    void SetBlend(BlendMode mode)
    {
        // The source factor is One because colours come multiplied by alpha: half-transparent red
        // (0.5, 0, 0, 0.5) over white gives 0.5 + 0.5 = 1 red and 0.5 green and blue.
        var (source, target) = mode switch
        {
            BlendMode.Additive => (BlendingFactor.One, BlendingFactor.One),
            BlendMode.None => (BlendingFactor.One, BlendingFactor.Zero),
            _ => (BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha),
        };
        gl.BlendFunc(source, target);
    }

    void SetViewport(Rect pixels)
    {
        var x = (int)MathF.Round(pixels.XMin);
        var y = (int)MathF.Round(pixels.YMin);
        // The size is the difference of rounded edges, so neighbouring viewports share their edge:
        // one ending and one starting at 960.5 both use 960.
        gl.Viewport(x, y, (uint)(MathF.Round(pixels.XMax) - x), (uint)(MathF.Round(pixels.YMax) - y));
        // Blit and Present turn the test off.
        gl.Enable(EnableCap.ScissorTest);
        SetScissor(pixels, null);
    }

    /// <summary>Leaves out what lies beyond, before any shader runs: pixels count by their middle.</summary>
    /// <param name="open">In the viewport, from −1 to 1; all of it without.</param>
    void SetScissor(Rect viewport, Rect? open)
    {
        var low = Vector2.Round(viewport.Min);
        var high = Vector2.Round(viewport.Max);
        if (open is { } area)
        {
            // Kept because low changes before high is worked out.
            var start = low;
            var half = (high - low) / 2;
            // From −1…1 to pixels: in a viewport from 0 to 800, −0.5 gives 0.5 · 400 = 200 and 0.5
            // gives 600. Max and Min keep the area inside the viewport.
            low = Vector2.Max(low, Vector2.Round(start + (area.Min + Vector2.One) * half));
            high = Vector2.Min(high, Vector2.Round(start + (area.Max + Vector2.One) * half));
        }
        // An area outside the viewport gives a negative size, which must not reach the cast to
        // uint; zero draws nothing.
        var size = Vector2.Max(high - low, Vector2.Zero);
        gl.Scissor((int)low.X, (int)low.Y, (uint)size.X, (uint)size.Y);
    }

    void Finish(RenderTexture target, GLTarget place)
    {
        // Before the mipmaps, which are made from the texture's finished picture.
        place.Resolve();
        if (!target.HasMips) return;
        Bind(target, 0);
        gl.GenerateMipmap(TextureTarget.Texture2D);
    }

    public void Prepare(Texture texture) => Bind(texture, 0);

    internal void Bind(Texture texture, int unit) => GLTexture.Of(texture, gl, trash).Bind(texture, unit);

    GLTarget TargetOf(RenderTexture texture)
    {
        // A target of another device doesn't count and is replaced.
        if (texture.DeviceTarget is GLTarget known && known.BelongsTo(trash)) return known;
        // The texture must exist on the card before a framebuffer can take its name. This changes
        // what unit 0 holds.
        Bind(texture, 0);
        var made = new GLTarget(gl, trash, texture, GLTexture.Of(texture, gl, trash).Name);
        texture.DeviceTarget = made;
        return made;
    }

    GLProgram ProgramOf(Shader shader, bool isClipped, bool showsPicture)
    {
        if (programs.TryGetValue((shader, isClipped, showsPicture), out var known)) return known;
        GLProgram program;
        try
        {
            program = new GLProgram(gl, shader, isClipped, showsPicture);
        }
        catch (ContentException fault) when (!ReferenceEquals(shader, Shader.Plain))
        {
            // The plain program is stored under the broken shader's key below, so the compiler
            // isn't asked again for each batch. If Plain itself fails, the exception passes on,
            // which ends the recursion.
            Log.Once($"{fault.Message} (drawn plain)");
            program = ProgramOf(Shader.Plain, isClipped, showsPicture);
        }
        return programs[(shader, isClipped, showsPicture)] = program;
    }
}
