/*
 * Poses a figure from recorded frames. Init fetches the two shaders and has to come first;
 * UpdateController then lays pose i of a frame on part i, and Paint writes the texture coordinates
 * and the alpha into that part's mesh. The types below hold the record: a RindleTimeLine contains
 * motions, a motion its frames, and a frame its poses.
 */
using Vantrel.Assets;

namespace Tessary.Common.Rindle;

/// <summary>A figure of loose quads, each placed anew by every frame's record.</summary>
public sealed class RindleController : RindleControllerBase
{
    public enum ShaderType { Additive = 1, Blend = 2 }

    /// <summary>
    /// The object and both components must be set, as they are used without a check; only the
    /// filter's mesh may be missing.
    /// </summary>
    [AuthoredRecord]
    public struct RindleObjectParts
    {
        public SceneObject obj;
        public MeshRenderer renderer;
        public MeshFilter filter;
    }

    [Authored("the first one lies in front")] public RindleObjectParts[] objParts = [];

    Shader additive, blend;

    public override void Init()
    {
        base.Init();
        additive = Shader.Get("Rindle/Additive");
        blend = Shader.Get("Rindle/Alpha Blended");
        foreach (var part in objParts) part.renderer.SortingLayerName = "Battle";
    }

    public override void UpdateController(in TimeLineFrameRindle ev)
    {
        for (var i = 0; i < objParts.Length; i++)
        {
            var part = objParts[i];
            // Parts beyond the frame's poses are switched off, and a longer frame brings them
            // back. With Parts null the comparison is false, so the whole figure goes.
            part.obj.Active = i < ev.Parts?.Length;
            if (!part.obj.Active) continue;
            ref readonly var pose = ref ev.Parts![i];
            var place = part.obj.Transform;
            place.LocalPosition = pose.Positon;
            place.LocalScale = pose.Scale;
            place.LocalRotation = pose.Rotate;
            if (part.filter.Mesh != null) Paint(part.filter.Mesh, pose);
            // Any number but 1 blends, also the 0 of a default record.
            part.renderer.Material.Shader = pose.Shader == (int)ShaderType.Additive ? additive : blend;
            // The orders are 0, −1, −2 and so on, which keeps the first part in front.
            part.renderer.SortingOrder = -i;
        }
    }

    static void Paint(Mesh mesh, in TimeLineFrameRindleParts pose)
    {
        var vertices = mesh.Vertices;
        for (var i = 0; i < vertices.Length; i++)
        {
            // Vertices for which the pose has no UV keep the one they had.
            if (i < pose.UV?.Length) vertices[i].Uv0 = pose.UV[i];
            // As 0 counts as opaque, a quad is taken away by a shorter Parts and not by its alpha.
            vertices[i].Color = Color.White.WithAlpha(pose.Alpha == 0 ? 1 : pose.Alpha);
        }
        mesh.Changed();
    }
}

/// <summary>The motions of a figure of quads, frame by frame.</summary>
public sealed class RindleTimeLine : DataAsset
{
    public TimeLineData[] TimeLineDatas = [];
}

public struct TimeLineData
{
    public string MotionName;
    public int MaxFrame;
    public TimeLineFrameRindle[] RindleEvent;
    public TimeLineFrameEvent[] FrameEvent;
}

public struct TimeLineFrameRindle
{
    public int Frame, Delay;
    public TimeLineFrameRindleParts[]? Parts;
}

/// <summary>
/// Its index in Parts decides which quad it moves: the pose at 3 goes to objParts[3], and one
/// without such a quad is ignored.
/// </summary>
public struct TimeLineFrameRindleParts
{
    public Vector3 Positon, Scale;
    public Quaternion Rotate;
    public Vector2[]? UV;
    public int Shader;

    /// <summary>0 stands for 1.</summary>
    public float Alpha;
}

public enum TimeLineEventType { Collider, Anchor, Muzzle, Shadow }

public struct TimeLineFrameEvent
{
    public int Frame;
    public TimeLineEventType EventType;
    public int TargetNo;
    public string MazzuleName;
    public Vector3 Position, Scale, Rotation;
    public TimeLineFrameCollider Collider;
    public bool ShadowDisp;
}

/// <summary>
/// The numbers matter as well as the names: FigureStandIn stores DirectionY as 1 in the third
/// component of a vector.
/// </summary>
public enum ColliderDirection { DirectionX, DirectionY, DirectionZ }

public struct TimeLineFrameCollider
{
    public Vector3 Center;
    public float Radius, Height;
    public int Direction;
}
