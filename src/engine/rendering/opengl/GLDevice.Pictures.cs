/*
 * Moves finished pictures about: between textures, from and to a camera's part of its target, into
 * the window and back into memory. Copies without a material go through framebuffer blits; the
 * rest draw one quad with the same batches and Draw as the cameras. Each path binds its own
 * targets and sets the scissor test itself, since the other paths leave it in different states.
 */
using Silk.NET.OpenGL;

namespace Vantrel.Rendering.OpenGL;

public sealed partial class GLDevice
{
    /// <summary>
    /// From −1 to 1 both ways, so with identity matrices it covers the whole viewport.
    /// </summary>
    static readonly Mesh whole = MakeWhole();
    readonly DrawList copyList = new();

    public void Copy(Texture from, RenderTexture into, Material? through)
    {
        var place = TargetOf(into);
        // Only a RenderTexture has a framebuffer to blit from. An ordinary texture is drawn, even
        // without a material.
        if (through is null && from is RenderTexture picture)
        {
            Blit(picture, WholeOf(from), into, WholeOf(into));
            return;
        }
        copyList.Add(new DrawItem
        {
            Mesh = whole,
            World = Matrix4x4.Identity,
            Material = through ?? Material.Plain,
            Texture = from,
        });
        batches.Build(copyList);
        copyList.Clear();
        place.Bind();
        // After Bind and before Clear: OpenGL clears the bound framebuffer, and only inside the
        // scissor set here.
        SetViewport(WholeOf(into));
        place.Clear(ClearMode.Color, Color.Clear, isWhole: true);
        Draw(Matrix4x4.Identity, place, WholeOf(into));
        Finish(into, place);
    }

    public void CopyPicture(Camera camera, RenderTexture into) =>
        Blit(PictureOf(camera), PartOf(camera), into, WholeOf(into));

    public void PutPicture(RenderTexture from, Camera camera) =>
        Blit(from, WholeOf(from), PictureOf(camera), PartOf(camera));

    RenderTexture PictureOf(Camera camera) => camera.Target != null ? camera.Target : screen;

    /// <summary>The viewport in pixels of the picture, which may be a little larger than the screen says.</summary>
    Rect PartOf(Camera camera)
    {
        // A viewport from (0.5, 0) with size (0.5, 1) on a picture of 1920 × 1080 becomes x 960, y
        // 0, width 960, height 1080.
        var size = WholeOf(PictureOf(camera)).Size;
        return new Rect(camera.Viewport.Min * size, camera.Viewport.Size * size);
    }

    static Rect WholeOf(Texture texture) => new(0, 0, texture.Width, texture.Height);

    void Blit(RenderTexture from, Rect part, RenderTexture into, Rect place)
    {
        var target = TargetOf(into);
        TargetOf(from).BindForReading();
        target.BindForCopy();
        // Blits obey the scissor test, so the last batch's rectangle would cut the copy.
        // SetViewport turns it on again.
        gl.Disable(EnableCap.ScissorTest);
        Blit(part, place);
        // The blit wrote the largest level only; the smaller ones would still show the old
        // picture.
        if (!into.HasMips) return;
        Bind(into, 0);
        gl.GenerateMipmap(TextureTarget.Texture2D);
    }

    /// <summary>
    /// Shows the screen's picture in the window, in the middle, with black bars where the shapes differ.
    /// </summary>
    public void Present(int windowWidth, int windowHeight)
    {
        // The cameras have already drawn into the window.
        if (isDirect) return;
        TargetOf(screen).BindForReading();
        gl.BindFramebuffer(FramebufferTarget.DrawFramebuffer, 0);
        gl.Disable(EnableCap.ScissorTest);
        var place = Letterbox.Fit(screen.Width, screen.Height, windowWidth, windowHeight);
        // Clears the whole window, which is seen only where the picture doesn't cover it.
        if (place.Width < windowWidth || place.Height < windowHeight)
        {
            gl.ClearColor(0, 0, 0, 1);
            gl.Clear(ClearBufferMask.ColorBufferBit);
        }
        Blit(WholeOf(screen), place);
    }

    void Blit(Rect from, Rect to)
    {
        // Rounds edges, not sizes, so that parts with a common edge meet without gap or overlap.
        static int Pixel(float edge) => (int)MathF.Round(edge);
        gl.BlitFramebuffer(Pixel(from.XMin), Pixel(from.YMin), Pixel(from.XMax), Pixel(from.YMax),
            Pixel(to.XMin), Pixel(to.YMin), Pixel(to.XMax), Pixel(to.YMax),
            ClearBufferMask.ColorBufferBit, BlitFramebufferFilter.Linear);
    }

    public byte[] ReadScreen()
    {
        var pixels = ReadRaw(screen, 0);
        // Every fourth byte is alpha. Setting it to 255 keeps the colours as they appear over
        // black.
        for (var i = 3; i < pixels.Length; i += 4) pixels[i] = 255;
        return pixels;
    }

    /// <summary>
    /// Divides the colours by their alpha again, as targets hold them multiplied. Stored 64 at
    /// alpha 128 gives 64 · 255 / 128 = 127. Rows come as OpenGL gives them, the lowest first.
    /// </summary>
    public byte[] ReadPixels(RenderTexture texture, int level)
    {
        var pixels = ReadRaw(texture, level);
        for (var i = 0; i < pixels.Length; i += 4)
        {
            var alpha = pixels[i + 3];
            // At 0 there is nothing to divide by, and at 255 nothing would change.
            if (alpha is 0 or 255) continue;
            // Additive drawing can leave a colour above its alpha: 200 at alpha 100 would give
            // 510, hence the limit.
            for (var part = i; part < i + 3; part++) pixels[part] = (byte)Math.Min(255, pixels[part] * 255 / alpha);
        }
        return pixels;
    }

    byte[] ReadRaw(RenderTexture texture, int level)
    {
        // Each level halves the size, but never below one pixel: width 256 at level 3 is 32.
        var width = Math.Max(1, texture.Width >> level);
        var height = Math.Max(1, texture.Height >> level);
        var pixels = new byte[width * height * 4];
        gl.PixelStore(PixelStoreParameter.PackAlignment, 1);
        TargetOf(texture).BindForReading();
        if (level == 0)
            gl.ReadPixels(0, 0, (uint)width, (uint)height, PixelFormat.Rgba, PixelType.UnsignedByte, pixels.AsSpan());
        else
        {
            Bind(texture, 0);
            // Textures with HasMips got their levels when drawing or copying finished; others get
            // them just for this reading.
            if (!texture.HasMips) gl.GenerateMipmap(TextureTarget.Texture2D);
            gl.GetTexImage(TextureTarget.Texture2D, level, PixelFormat.Rgba, PixelType.UnsignedByte, pixels.AsSpan());
        }
        return pixels;
    }

    static Mesh MakeWhole()
    {
        var mesh = new Mesh { Name = "Whole target" };
        mesh.AddQuad(new Rect(-1, -1, 2, 2), Rect.Unit, Color32.White);
        return mesh;
    }
}
