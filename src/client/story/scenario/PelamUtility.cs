/*
 * Holds constants shared by the story code, and conversions between what scenarios store and what
 * the engine takes: easings, colours, alignments and frame counts. The conversions keep no state,
 * and their switches answer a value outside the enum with a last, default arm. Start alone changes
 * an object, the InterpVector3 it is called on.
 */
namespace Ovrane.Pelam;

public static class PelamConstants
{
    /// <summary>Frames a second, for all that scenarios count in frames.</summary>
    public const float FrameTime = 60;
    /// <summary>
    /// Both are seconds: one frame is 1 / 60, about 0.0167, and two frames are about 0.0333.
    /// </summary>
    public const float FrameRate = 1 / FrameTime, HalfFPS = 2 / FrameTime;
    public const float CameraFovDefault = 70;
    public const float menuFadeDuration = 0.15f;

    public const string Archive = "adv", EffectArchive = "effect", MovieArchive = "movie";
    public const string ScenarioExtension = ".bin.bytes";
    public const string MasterFile = "pelammasterjson.json", EmotionFile = "ot_adv_emo";

    /// <summary>The render layers of dolls and effects, and of the weather.</summary>
    public const int ObjectLayer = 13, EnvEffectLayer = 25;

    public static readonly string[] MovieNames =
        ["Voskerad", "ot_mv01", "ot_mv02", "Marezun", "ot_mv03", "ot_mv04", "ot_mv05"];
}

public static class PelamUtility
{
    /// <summary>
    /// A colour needs all eight digits after the '#': "#FF0000" is too short and comes out white.
    /// </summary>
    const int SecondsFigures = 4, ColorDigits = 8;

    /// <summary>
    /// Expects t from 0 to 1 and doesn't clamp it; every curve keeps 0 at 0 and 1 at 1. A t of 0.25
    /// gives 0.0625 for EaseIn, 0.4375 for EaseOut and 0.15625 for EaseInOut.
    /// </summary>
    public static float CalcEase(float t, PelamEase ease) => ease switch
    {
        PelamEase.EaseIn => t * t,
        PelamEase.EaseOut => (2 - t) * t,
        PelamEase.EaseInOut => t * t * (3 - 2 * t),
        _ => t,
    };

    /// <summary>
    /// A new PelamEase needs an arm both here and in CalcEase, or it silently runs as linear.
    /// </summary>
    public static InterpVector3.InterpType ConvertInterpType(PelamEase ease) => ease switch
    {
        PelamEase.EaseIn => InterpVector3.InterpType.EaseIn,
        PelamEase.EaseOut => InterpVector3.InterpType.EaseOut,
        PelamEase.EaseInOut => InterpVector3.InterpType.EaseInOut,
        _ => InterpVector3.InterpType.Linear,
    };

    /// <summary>Red is the highest byte, alpha the lowest.</summary>
    public static Color ConvertIntToColor(int colorInt) =>
        new Color32((byte)(colorInt >> 24), (byte)(colorInt >> 16), (byte)(colorInt >> 8), (byte)colorInt);

    /// <summary>
    /// Channels are expected from 0 to 1, and fractions are cut off: 0.5 becomes 127. A red of 128
    /// or more sets the sign bit, so the number may be negative.
    /// </summary>
    public static int ConvertColorToInt(Color color) =>
        (int)(color.R * 255) << 24 | (int)(color.G * 255) << 16 | (int)(color.B * 255) << 8 | (int)(color.A * 255);

    /// <summary>White for anything but "#RRGGBBAA".</summary>
    public static Color ConvertStringToColor(string? colorStr) =>
        colorStr is ['#', ..] and { Length: > ColorDigits }
        && int.TryParse(colorStr.AsSpan(1, ColorDigits), NumberStyles.HexNumber, null, out var packed)
            ? ConvertIntToColor(packed)
            : Color.White;

    /// <summary>
    /// X8 writes the bits, not the sign, and pads with zeros: opaque red gives "#FF0000FF", which
    /// ConvertStringToColor can read.
    /// </summary>
    public static string ConvertColorToString(Color color) => $"#{ConvertColorToInt(color):X8}";

    public static TextAlignment ConvertTextAlignment(PelamTextAlignment alignment) => alignment switch
    {
        PelamTextAlignment.MidlineCenter => TextAlignment.MiddleCenter,
        PelamTextAlignment.MidlineLeft => TextAlignment.MiddleLeft,
        PelamTextAlignment.MidlineRight => TextAlignment.MiddleRight,
        PelamTextAlignment.TopLeft => TextAlignment.TopLeft,
        PelamTextAlignment.TopRight => TextAlignment.TopRight,
        PelamTextAlignment.BottomCenter => TextAlignment.BottomCenter,
        PelamTextAlignment.BottomLeft => TextAlignment.BottomLeft,
        PelamTextAlignment.BottomRight => TextAlignment.BottomRight,
        _ => TextAlignment.TopCenter,
    };

    /// <summary>
    /// A value halfway between two goes to the even digit: 0.125 at two figures is 0.12.
    /// </summary>
    public static float Round(float value, int roundFigure) => (float)Math.Round(value, roundFigure);

    /// <summary>
    /// 100 frames are 1.6667 seconds. A count of 0 means that none was given and yields the
    /// fallback, rounded too.
    /// </summary>
    public static float FrameCountToSec(int frameCount, float instead) =>
        Round(frameCount != 0 ? frameCount / PelamConstants.FrameTime : instead, SecondsFigures);

    /// <summary>Begins a move that takes its time, or as long as its speed in units a frame needs.</summary>
    public static void Start(this InterpVector3 move, Vector3 from, Vector3 to, PelamMoveType type, float speed,
        float time, PelamEase ease)
    {
        // The setters take the target before the start, the reverse of this method's own order.
        // Time ignores the speed, and Speed ignores the time.
        if (type == PelamMoveType.Time) move.SetParameterBySec(to, from, time, ConvertInterpType(ease));
        else if (type == PelamMoveType.Speed) move.SetParameterByVelocity(to, from, speed, ConvertInterpType(ease));
    }
}
