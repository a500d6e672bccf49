using Ovrane.Timeline;

namespace Tessary.Common.Rindle;

public enum AnchorType { Guard = 1, Icon, TargetTop, TargetCenter, TargetBottom }

/// <summary>The root of a figure: where it is hit, where its signs stand and where its shots leave it.</summary>
public abstract class RindleControllerBase : Billboard
{
    public const int defaultOrderInLayer = 120;

    static readonly string[] numberedMuzzles = [.. Enumerable.Range(0, 11).Select(static index => $"muzzle{index}")];

    [Authored("where a guard shows", Optional = true)] public SceneObject? guard;
    [Authored("where status icons stand", Optional = true)] public SceneObject? icon;
    [Authored("its x scale is the shadow's", Optional = true)] public SceneObject? shadow;
    [Authored(Optional = true)] public SceneObject? targetTop, targetCenter, targetBottom;
    [Authored("where bullets and effects start, found by name", Optional = true)] public SceneObject[] muzzle = [];
    [Authored("of the body, for keeping distance")] public float Radius = 2;

    public int orderInLayer;

    string[] muzzleNames = [];

    public float ScaledRadius { get; set; } = 2;

    public virtual void Init()
    {
        orderInLayer = defaultOrderInLayer;
        SetupBillboard();
        MakeMuzzleName();
        ScaledRadius = Radius;
    }

    public virtual void SetColor(Color color) { }
    public virtual Renderer? GetMeshRenderer() => null;
    public virtual bool IsValid() => true;
    public virtual void UpdateController(in TimeLineFrameRindle ev) { }
    public virtual void ApplyOrderInLayer() { }
    public virtual void PlayAnimation(string name, bool loop) { }
    public virtual void SetAnimationFrame(int frame) { }

    /// <summary>Over whatever it plays.</summary>
    public virtual void SetWincing(bool winces) { }

    public void SetUnitScale(float scale) => ScaledRadius = Radius * scale;

    public void MakeMuzzleName() =>
        muzzleNames = Array.ConvertAll(muzzle, static point => point != null ? point.Name : "");

    /// <summary>Takes over all points but the shadow's.</summary>
    public void Copy(RindleControllerBase other)
    {
        guard = other.guard;
        icon = other.icon;
        muzzle = other.muzzle;
        targetTop = other.targetTop;
        targetCenter = other.targetCenter;
        targetBottom = other.targetBottom;
        MakeMuzzleName();
    }

    public SceneObject? GetMuzzle(string? muzzuleName) =>
        Array.IndexOf(muzzleNames, muzzuleName) is >= 0 and var index ? muzzle[index] : null;

    public Transform? GetMuzzleTransform(uint muzzleIndex)
    {
        var point = GetMuzzle(muzzleIndex < numberedMuzzles.Length
            ? numberedMuzzles[muzzleIndex]
            : $"muzzle{muzzleIndex}");
        return point != null ? point.Transform : null;
    }

    public void UpdateAnchor(in TimeLineFrameEvent e) => MoveAnchor((AnchorType)e.TargetNo, e.Position);

    public void UpdateAnchor(TLAnchorClip clip, float time)
    {
        if (clip.pos != null) MoveAnchor((AnchorType)clip.targNo, clip.pos.Evaluate(time));
    }

    public void UpdateMuzzle(TLMuzzleClip clip, float time)
    {
        var point = GetMuzzle(clip.name);
        if (point == null) return;
        if (clip.pos != null) point.Transform.LocalPosition = clip.pos.Evaluate(time);
        if (clip.rot != null) point.Transform.LocalAngles = clip.rot.Evaluate(time);
        if (clip.scale != null) point.Transform.LocalScale = clip.scale.Evaluate(time, Vector3.One);
    }

    public void ChangeOrderInLayer(int layer)
    {
        if (orderInLayer == layer) return;
        orderInLayer = layer;
        ApplyOrderInLayer();
    }

    void MoveAnchor(AnchorType type, Vector3 position)
    {
        var anchor = type switch
        {
            AnchorType.Guard => guard,
            AnchorType.Icon => icon,
            AnchorType.TargetTop => targetTop,
            AnchorType.TargetCenter => targetCenter,
            AnchorType.TargetBottom => targetBottom,
            _ => null,
        };
        anchor.IfExists?.Transform.LocalPosition = position;
    }
}
