using Vantrel.Animation;

namespace Vantrel.Effects;

/// <summary>What all effects have in common.</summary>
public static class EffectSystem
{
    static readonly HashSet<Camera> blind = [];
    static readonly List<Camera> billboards = [];
    static readonly Dictionary<Camera, IEffectView> views = [];

    internal static StepList Running { get; } = new();
    internal static List<EffectInstance> All { get; } = [];

    /// <summary>Fewer particles, for slow machines.</summary>
    public static bool LowSpec { get; set; }

    /// <summary>Any number but 0 tells once a second how much is going on.</summary>
    public static int DebugMode { get; set; }

    internal static float Density => LowSpec ? 0.5f : 1;

    /// <summary>The camera that particles face; without one, each camera that draws them.</summary>
    public static Camera? BillboardCamera => billboards.Count > 0 ? billboards[^1] : null;

    public static void PushBillboardCamera(Camera camera) => billboards.Add(camera);

    public static void PopBillboardCamera(Camera camera) => billboards.Remove(camera);

    /// <summary>Cameras draw the effects on the layers they see unless switched off here.</summary>
    public static void SetDrawing(Camera camera, bool on)
    {
        if (on) blind.Remove(camera);
        else blind.Add(camera);
    }

    /// <param name="view">Null for the plain way: all draw layers, unlit and upright.</param>
    public static void SetView(Camera camera, IEffectView? view)
    {
        if (view is null) views.Remove(camera);
        else views[camera] = view;
    }

    internal static bool IsDrawnBy(Camera camera) => !blind.Contains(camera);

    internal static IEffectView? ViewOf(Camera camera) => views.GetValueOrDefault(camera);

    public static EffectMemory MeasureMemory()
    {
        var report = new EffectMemory();
        var textures = new HashSet<Texture>();
        foreach (var effect in All) effect.AddTo(ref report, textures);
        foreach (var texture in textures) report.TextureSize += texture.Width * texture.Height * 4;
        return report;
    }

    internal static void Step()
    {
        Running.Run();
        if (DebugMode == 0 || (int)Time.Real == (int)(Time.Real - Time.UnscaledDelta)) return;
        var particles = 0;
        foreach (var effect in All) particles += effect.ParticleCount;
        Log.Info($"{Running.Count} of {All.Count} effects play, {particles} particles.");
    }

    public static void Clear()
    {
        All.Clear();
        Running.Clear();
        views.Clear();
        blind.Clear();
        billboards.Clear();
        LowSpec = false;
        DebugMode = 0;
    }
}

/// <summary>How one camera draws effects. It is asked each time.</summary>
public interface IEffectView
{
    /// <summary>Multiplies the particles that don't glow by themselves.</summary>
    Color Lighting { get; }

    /// <summary>Effects are mirrored about the horizontal middle of the picture.</summary>
    bool IsUpsideDown { get; }

    bool Draws(int effectLayer);
}
