namespace Tessary.Common;

/// <summary>Widens cameras on screens that are taller than the design's 9 : 16.</summary>
public class CameraFovAdjuster : Component
{
    /// <summary>Width by height.</summary>
    const float baseAspect = 9f / 16f;

    const float Tolerance = 0.01f;

    /// <summary>What tall screens show more, less this share.</summary>
    const float TallShare = 0.95f;

    [Authored("empty for all on this object and below", Optional = true)]
    Camera?[] adjustCameras = [];

    [Authored("scaled along with the cameras", Optional = true)]
    Transform?[] adjustTransforms = [];

    /// <summary>Above 1 on screens taller than the design.</summary>
    public static float GetFOVScaleV()
    {
        var aspect = Screen.Aspect;
        return baseAspect - aspect >= Tolerance ? baseAspect / aspect * TallShare : 1f;
    }

    /// <summary>Below 1 on screens wider than the design.</summary>
    public static float GetFOVScaleH()
    {
        var aspect = Screen.Aspect;
        return aspect - baseAspect >= Tolerance ? baseAspect / aspect : 1f;
    }

    public static float GetFOVScaleVH()
    {
        var vertical = GetFOVScaleV();
        return vertical != 1f ? vertical : GetFOVScaleH();
    }

    public void Apply()
    {
        var scale = GetFOVScaleV();
        if (scale <= 1f) return;

        IEnumerable<Camera?> cameras = adjustCameras;
        if (adjustCameras.Length == 0) cameras = Owner.GetAllBelow<Camera>(includeInactive: true);
        foreach (var camera in cameras)
        {
            if (camera == null) continue;
            if (camera.Orthographic) camera.OrthographicSize *= scale;
            else camera.FieldOfView *= scale;
        }
        foreach (var target in adjustTransforms)
            target.IfExists?.LocalScale *= scale;
    }

    protected override void OnCreated() => Apply();
}
