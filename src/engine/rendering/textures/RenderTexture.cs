namespace Vantrel.Rendering;

/// <summary>A texture that cameras draw into. Its picture can be used from the next frame on.</summary>
public sealed class RenderTexture : Texture
{
    static readonly List<WeakReference<RenderTexture>> live = [];

    public RenderTexture(int width, int height, bool hasDepth = true, TextureFormat format = TextureFormat.Rgba8)
        : base(Math.Max(1, width), Math.Max(1, height), null, format)
    {
        HasDepth = hasDepth;
        live.RemoveAll(static known => !known.TryGetTarget(out _));
        live.Add(new WeakReference<RenderTexture>(this));
    }

    public bool HasDepth { get; }

    /// <summary>Per pixel while drawing: 1 or 2. Takes effect when the texture is first drawn into.</summary>
    public int Samples { get; init; } = 1;

    internal IDeviceCopy? DeviceTarget { get; set; }

    /// <summary>One that hasn't been destroyed, by its exact name.</summary>
    public static RenderTexture? Find(string name)
    {
        foreach (var known in live)
            if (known.TryGetTarget(out var texture) && texture != null && texture.Name == name) return texture;
        return null;
    }

    /// <summary>
    /// Reads the picture back, first row at the bottom; level 1 is half as wide and high, and so on. Without a graphics
    /// card everything is clear.
    /// </summary>
    public byte[] ReadPixels(int level = 0)
    {
        var size = Math.Max(1, Width >> level) * Math.Max(1, Height >> level) * 4;
        return Graphics.Device?.ReadPixels(this, level) ?? new byte[size];
    }

    protected override void DestroySelf()
    {
        base.DestroySelf();
        DeviceTarget?.Dispose();
        DeviceTarget = null;
    }
}
