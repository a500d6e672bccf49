/*
 * Draws drifting, tinted quads straight through OpenGL. The constructor needs a current context
 * and sets up what stays: program, texture, vertex layout and indices. Step then moves each Drift,
 * rewrites all corners, uploads them in one go and draws them with one call before it swaps the
 * window.
 */
using Silk.NET.OpenGL;
using static SDL.SDL3;
using Texture = Vantrel.Rendering.Texture;

namespace Vantrel.Bench;

/// <summary>The same moving quads with as little as OpenGL needs: one array, one buffer, one draw call.</summary>
sealed unsafe class BareLoop
{
    const string VertexSource = """
        #version 330 core
        layout(location = 0) in vec2 place;
        layout(location = 1) in vec2 inUv;
        layout(location = 2) in vec4 inColor;
        out vec2 uv;
        out vec4 color;
        void main() { gl_Position = vec4(place, 0, 1); uv = inUv; color = inColor; }
        """;
    /// <summary>
    /// Multiplies the colour by its alpha, which the blend factors in Step count on. The two have
    /// to change together.
    /// </summary>
    const string FragmentSource = """
        #version 330 core
        in vec2 uv;
        in vec4 color;
        out vec4 result;
        uniform sampler2D picture;
        void main() { result = texture(picture, uv) * color; result.rgb *= result.a; }
        """;

    readonly GL gl = GL.GetApi(static name => SDL_GL_GetProcAddress(name));
    /// <summary>
    /// Its layout is what the attribute pointers describe: place at byte 0, uv at 8, colour at 16.
    /// Another order or type of fields needs other offsets there.
    /// </summary>
    record struct Corner(Vector2 Place, Vector2 Uv, Color32 Color);

    readonly Drift[] drifts;
    readonly Corner[] corners;
    readonly uint array, buffer, program, texture;
    readonly Vector2 half;

    public BareLoop(int count, Texture picture)
    {
        drifts = new Drift[count];
        corners = new Corner[count * 4];
        for (var i = 0; i < count; i++) drifts[i] = Drift.Random();
        // Clip space is two units wide, so half a quad's width there is the picture's share of the
        // screen: 72 of 720 pixels give 0.1.
        half = new Vector2((float)picture.Width / Screen.Width, (float)picture.Height / Screen.Height);

        program = gl.CreateProgram();
        gl.AttachShader(program, Compile(ShaderType.VertexShader, VertexSource));
        gl.AttachShader(program, Compile(ShaderType.FragmentShader, FragmentSource));
        gl.LinkProgram(program);

        texture = gl.GenTexture();
        gl.BindTexture(TextureTarget.Texture2D, texture);
        // Pinned only for the call, as OpenGL has taken its copy when TexImage2D returns.
        fixed (byte* pixels = picture.Pixels)
            gl.TexImage2D(TextureTarget.Texture2D, 0, InternalFormat.Rgba8, (uint)picture.Width, (uint)picture.Height,
                0,
                PixelFormat.Rgba, PixelType.UnsignedByte, pixels);
        // The default filter wants mipmaps, and only level 0 is uploaded. Without this line the
        // texture would be incomplete and not show.
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMinFilter, (int)GLEnum.Linear);

        array = gl.GenVertexArray();
        gl.BindVertexArray(array);
        buffer = gl.GenBuffer();
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, buffer);
        gl.EnableVertexAttribArray(0);
        gl.EnableVertexAttribArray(1);
        gl.EnableVertexAttribArray(2);
        gl.VertexAttribPointer(0, 2, VertexAttribPointerType.Float, false, (uint)sizeof(Corner), (void*)0);
        gl.VertexAttribPointer(1, 2, VertexAttribPointerType.Float, false, (uint)sizeof(Corner), (void*)8);
        // Normalised, so that bytes from 0 to 255 reach the shader as 0 to 1.
        gl.VertexAttribPointer(2, 4, VertexAttribPointerType.UnsignedByte, true, (uint)sizeof(Corner), (void*)16);
        // The vertex array remembers this binding, so it must be bound here, and Step gets the
        // indices back by binding the array alone.
        gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, gl.GenBuffer());
        gl.BufferData<int>(BufferTargetARB.ElementArrayBuffer, MakeIndices(count), BufferUsageARB.StaticDraw);
    }

    public void Step(float seconds)
    {
        for (var i = 0; i < drifts.Length; i++)
        {
            drifts[i].Step(seconds);
            // Places from -3.6 to 3.6 across and -6.4 to 6.4 up fill the screen: (1.8, -3.2)
            // becomes (0.5, -0.5).
            var place = drifts[i].Place / new Vector2(3.6f, 6.4f);
            var tint = drifts[i].Tint;
            // The corners go from lower left to upper left, upper right and lower right, the order
            // that MakeIndices expects. In the mixed corners, with binds tighter than +, so it
            // flips a side of half and not of the sum.
            corners[i * 4] = new Corner(place - half, Vector2.Zero, tint);
            corners[i * 4 + 1] = new Corner(place + half with { X = -half.X }, Vector2.UnitY, tint);
            corners[i * 4 + 2] = new Corner(place + half, Vector2.One, tint);
            corners[i * 4 + 3] = new Corner(place + half with { Y = -half.Y }, Vector2.UnitX, tint);
        }
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, 0);
        gl.Viewport(0, 0, (uint)Screen.Width, (uint)Screen.Height);
        // Without a depth test, later quads simply cover earlier ones.
        gl.Disable(EnableCap.DepthTest);
        gl.Disable(EnableCap.ScissorTest);
        gl.BlendFunc(BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha);
        gl.ClearColor(0, 0, 0, 1);
        gl.Clear(ClearBufferMask.ColorBufferBit);
        gl.UseProgram(program);
        // The shader's sampler is never set and so keeps its default, unit 0.
        gl.ActiveTexture(TextureUnit.Texture0);
        gl.BindTexture(TextureTarget.Texture2D, texture);
        gl.BindVertexArray(array);
        // Unlike the index buffer, this binding is not kept by the vertex array, and BufferData
        // writes to whatever is bound.
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, buffer);
        gl.BufferData<Corner>(BufferTargetARB.ArrayBuffer, corners, BufferUsageARB.StreamDraw);
        gl.DrawElements(PrimitiveType.Triangles, (uint)drifts.Length * 6, DrawElementsType.UnsignedInt, null);
        SDL_GL_SwapWindow(SDL_GL_GetCurrentWindow());
    }

    static int[] MakeIndices(int count)
    {
        var indices = new int[count * 6];
        // Two triangles share a quad's diagonal: j from 0 to 5 gives 0, 1, 2, 2, 3, 0, and for the
        // second quad 4, 5, 6, 6, 7, 4.
        for (var i = 0; i < count; i++)
            for (var j = 0; j < 6; j++) indices[i * 6 + j] = i * 4 + (j < 3 ? j : (j - 1) % 4);
        return indices;
    }

    uint Compile(ShaderType type, string source)
    {
        var part = gl.CreateShader(type);
        gl.ShaderSource(part, source);
        gl.CompileShader(part);
        return part;
    }
}
