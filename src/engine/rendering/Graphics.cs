namespace Vantrel.Rendering;

/// <summary>The graphics card, if there is one. Without it everything runs, only pictures stay empty.</summary>
public static class Graphics
{
    public static IGraphicsDevice? Device { get; set; }

    /// <summary>The one flat light of a stage; its materials say how much of it they take.</summary>
    public static Color AmbientLight { get; set; } = Color.Black;

    public static string DeviceName => Device?.Name ?? "None";
    public static string DeviceVendor => Device?.Vendor ?? "";
    public static string DeviceVersion => Device?.Version ?? "";

    /// <summary>Behind a cover, sends over what will be needed: else the frame that first shows it waits.</summary>
    public static void Prepare(Texture? texture)
    {
        if (Screen.IsCovered && texture != null) Device?.Prepare(texture);
    }

    /// <summary>Draws one texture over the whole of another, through a material where one is given.</summary>
    public static void Copy(Texture from, RenderTexture into, Material? through = null) =>
        Device?.Copy(from, into, through);

    internal static void Reset() => AmbientLight = Color.Black;
}
