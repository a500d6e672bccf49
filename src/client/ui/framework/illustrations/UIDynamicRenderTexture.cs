namespace Tessary.UI.Common;

/// <summary>
/// A texture for one camera at a time to draw into. Those of one name are shared; whoever makes it destroys it.
/// </summary>
public class UIDynamicRenderTexture : Component
{
    bool managed;
    Camera? attachedCamera;

    public RenderTexture? renderTex { get; private set; }

    /// <param name="height">In pixels; 0 for the screen's.</param>
    /// <param name="aspect">Width by height; 0 for the screen's.</param>
    /// <param name="pot">Square, with smaller copies, to be drawn at any size.</param>
    /// <param name="low">With fewer bits a pixel where that helps.</param>
    /// <param name="mips">With smaller copies, which a blur needs.</param>
    public RenderTexture Create(string name, int height, float aspect, bool pot, bool low, bool mips = false)
    {
        if (renderTex != null) return renderTex;
        renderTex = RenderTexture.Find(name);
        managed = renderTex == null;
        if (renderTex != null) return renderTex;
        if (height == 0) height = Screen.Height;
        if (aspect == 0) aspect = Screen.Aspect;
        var format = low ? CommonUtil.GetLessRenderTextureFormat(TextureFormat.Rgba8) : TextureFormat.Rgba8;
        return renderTex = new RenderTexture(pot ? height : (int)MathF.Ceiling(aspect * height), height, format: format)
        {
            Name = name, HasMips = pot || mips,
        };
    }

    public void AttachRenderTex(Camera camera)
    {
        if (camera == attachedCamera || renderTex == null) return;
        DetachRenderTex();
        camera.Target = renderTex;
        attachedCamera = camera;
    }

    public void DetachRenderTex()
    {
        attachedCamera.IfExists?.Target = null;
        attachedCamera = null;
    }

    /// <summary>Copies the picture.</summary>
    /// <param name="texture">A new one without any; it must be as large.</param>
    public void GetTexture2D(ref Texture? texture)
    {
        if (renderTex == null) return;
        if (texture == null) texture = new Texture(renderTex.Width, renderTex.Height);
        texture.SetPixels(renderTex.ReadPixels());
    }

    public void Clear()
    {
        DetachRenderTex();
        if (!managed) return;
        Destroy(renderTex);
        renderTex = null;
        managed = false;
    }

    protected override void OnDestroyed() => Clear();
}
