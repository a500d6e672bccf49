/*
 * Wraps the framebuffers that drawing goes to, for a render texture or for the window. A texture
 * with several samples a pixel gets two: Bind draws into the multisampled one, and Resolve copies
 * that into the one holding the texture, which BindForReading does by itself. isResolved tells
 * whether that copy is done, and hasSolids whether the depth may hold anything since the last
 * whole clear. Both follow the calls made here, so depth written without PrepareDepth would go
 * unnoticed.
 */
using Silk.NET.OpenGL;

namespace Vantrel.Rendering.OpenGL;

/// <summary>Lets the card draw into a render texture, or into the window.</summary>
sealed class GLTarget : IDeviceCopy
{
    readonly GL gl;
    readonly GLTrash trash;
    readonly uint resolved, sampled, depth, color;
    readonly uint width, height;
    bool hasSolids = true, isResolved = true;

    public GLTarget(GL gl, GLTrash trash, RenderTexture texture, uint textureName)
    {
        this.gl = gl;
        this.trash = trash;
        width = (uint)texture.Width;
        height = (uint)texture.Height;
        resolved = gl.GenFramebuffer();
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, resolved);
        gl.FramebufferTexture2D(FramebufferTarget.Framebuffer, FramebufferAttachment.ColorAttachment0,
            TextureTarget.Texture2D, textureName, 0);
        if (texture.Samples > 1)
        {
            sampled = gl.GenFramebuffer();
            // This one stays bound, so with several samples the depth below is attached here, and
            // otherwise to the framebuffer with the texture.
            gl.BindFramebuffer(FramebufferTarget.Framebuffer, sampled);
            color = Attach(FramebufferAttachment.ColorAttachment0, InternalFormat.Rgba8, texture.Samples);
        }
        if (texture.HasDepth)
            depth = Attach(FramebufferAttachment.DepthAttachment, InternalFormat.DepthComponent24, texture.Samples);
        // New memory holds anything.
        Wipe();
    }

    /// <summary>The window's own picture. It is gone once it has been shown.</summary>
    public GLTarget(GL gl, GLTrash trash)
    {
        // resolved stays 0, OpenGL's name for the window's framebuffer, and with sampled at 0 too,
        // Resolve never has anything to do.
        this.gl = gl;
        this.trash = trash;
    }

    public bool BelongsTo(GLTrash other) => ReferenceEquals(trash, other);

    public void Bind()
    {
        isResolved = sampled == 0;
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, isResolved ? resolved : sampled);
    }

    public void BindForCopy()
    {
        // The copy lands in the texture itself, so a later Resolve must not cover it with older
        // samples.
        isResolved = true;
        gl.BindFramebuffer(FramebufferTarget.DrawFramebuffer, resolved);
    }

    public void BindForReading()
    {
        Resolve();
        gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, resolved);
    }

    /// <summary>Within the viewport.</summary>
    /// <param name="isWhole">The viewport covers the target.</param>
    public void Clear(ClearMode mode, Color clearColor, bool isWhole)
    {
        if (mode == ClearMode.Nothing) return;
        // Flat scenes leave the depth alone: no need to wipe it then.
        var bits = hasSolids ? ClearBufferMask.DepthBufferBit : 0;
        // OpenGL's clear obeys the depth mask, which PrepareDepth may have left off.
        if (hasSolids) gl.DepthMask(true);
        // After a partial clear, depth from outside the viewport is still there, so the flag
        // stays.
        if (isWhole) hasSolids = false;
        if (mode == ClearMode.Color)
        {
            var (r, g, b, a) = clearColor;
            // The target holds colours multiplied by alpha: (1, 0.5, 0, 0.5) is cleared to (0.5,
            // 0.25, 0, 0.5).
            gl.ClearColor(r * a, g * a, b * a, a);
            bits |= ClearBufferMask.ColorBufferBit;
        }
        if (bits != 0) gl.Clear(bits);
    }

    public void PrepareDepth(bool write)
    {
        // OpenGL writes no depth while the test is off, so the first write has to turn it on.
        hasSolids |= write;
        if (hasSolids) gl.Enable(EnableCap.DepthTest);
        else gl.Disable(EnableCap.DepthTest);
        gl.DepthMask(write);
    }

    /// <summary>Brings several samples a pixel down to the texture's one.</summary>
    public void Resolve()
    {
        if (isResolved) return;
        isResolved = true;
        // The scissor box would cut the copy as well.
        gl.Disable(EnableCap.ScissorTest);
        gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, sampled);
        gl.BindFramebuffer(FramebufferTarget.DrawFramebuffer, resolved);
        gl.BlitFramebuffer(0, 0, (int)width, (int)height, 0, 0, (int)width, (int)height,
            ClearBufferMask.ColorBufferBit, BlitFramebufferFilter.Nearest);
    }

    uint Attach(FramebufferAttachment place, InternalFormat format, int samples)
    {
        var buffer = gl.GenRenderbuffer();
        gl.BindRenderbuffer(RenderbufferTarget.Renderbuffer, buffer);
        if (samples > 1)
            gl.RenderbufferStorageMultisample(RenderbufferTarget.Renderbuffer, (uint)samples, format, width, height);
        else gl.RenderbufferStorage(RenderbufferTarget.Renderbuffer, format, width, height);
        gl.FramebufferRenderbuffer(FramebufferTarget.Framebuffer, place, RenderbufferTarget.Renderbuffer, buffer);
        return buffer;
    }

    public void Wipe()
    {
        Bind();
        gl.Disable(EnableCap.ScissorTest);
        gl.DepthMask(true);
        gl.ClearColor(0, 0, 0, 0);
        gl.Clear(ClearBufferMask.ColorBufferBit | ClearBufferMask.DepthBufferBit);
    }

    public void Dispose()
    {
        Release();
        GC.SuppressFinalize(this);
    }

    ~GLTarget() => Release();

    void Release()
    {
        // Only queues the names, since the finalizer's thread has no OpenGL context. Add skips 0,
        // so parts that were not made need no check. The texture is not owned here and is left
        // out.
        trash.Add(GLKind.Framebuffer, resolved);
        trash.Add(GLKind.Framebuffer, sampled);
        trash.Add(GLKind.Renderbuffer, depth);
        trash.Add(GLKind.Renderbuffer, color);
    }
}
