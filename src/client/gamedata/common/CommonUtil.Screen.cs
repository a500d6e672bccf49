namespace Tessary.Util;

public static partial class CommonUtil
{
    /// <summary>Width by height of the screen that the interface is made for.</summary>
    public const float baseAspect = 0.5625f;

    public const float AdjusterRescale = 1.2f;

    /// <summary>Six hexadecimal digits.</summary>
    public static string ColorToUrlColor(Color c) => $"{(int)(c.R * 255):X2}{(int)(c.G * 255):X2}{(int)(c.B * 255):X2}";

    public static void CopyRGB(ref Color dest, Color src) => dest = src with { A = dest.A };

    public static Color ChangeColorAlpha(Color src, float a) => src with { A = a };

    /// <summary>0 for 0.</summary>
    public static float Inverse(float src, float factor) => src == 0 ? 0 : factor / src;

    public static Vector3 InverseVector(Vector3 src, float factor) =>
        new(Inverse(src.X, factor), Inverse(src.Y, factor), Inverse(src.Z, factor));

    public static Vector3 InverseVector(float src, float factor) => new(Inverse(src, factor));

    public static float GetCurrentAspect() => Screen.Aspect;

    /// <summary>How much narrower the screen is than the interface is made for; 1 for less than a hundredth.</summary>
    public static float GetAspectRate()
    {
        var aspect = GetCurrentAspect();
        return MathF.Abs(aspect - baseAspect) < 0.01f ? 1 : baseAspect / aspect;
    }

    /// <summary>
    /// A format with fewer bits a pixel where all graphics cards draw into it, as those of phones do.
    /// </summary>
    public static TextureFormat GetLessRenderTextureFormat(TextureFormat defaultFormat) =>
        OperatingSystem.IsAndroid() ? TextureFormat.Rgba4 : defaultFormat;

    /// <summary>Stretches a mask over the borders of tall screens.</summary>
    public static void SetAdjusterRescale(Transform trans) =>
        trans.LocalScale *= new Vector3(1, AdjusterRescale, 1);
}
