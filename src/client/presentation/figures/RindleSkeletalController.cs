using Vantrel.Skeletal;

namespace Tessary.Common.Rindle;

/// <summary>A figure of bones. Time doesn't move it: it shows the frame that it is told.</summary>
public sealed class RindleSkeletalController : RindleControllerBase
{
    /// <summary>Carries a pose just past its frame, so that keys which stand on the frame count.</summary>
    const float Nudge = 0.0001f;

    /// <summary>Brings each part before the one behind it, for the material that fades.</summary>
    const float SlotSpacing = -0.002f;

    [Authored] SkeletonRenderer skeletalAnimation;
    [Authored("while one can see through it", Optional = true)] Material? fadeMaterial;

    const int FaceTrack = 1;
    const string Wince = "wince";

    SortingGroup? sortingGroup;
    string animationName = "";
    bool frameUpdate;

    TrackEntry? Entry => skeletalAnimation.Figure.Tracks?[0];

    public override void Init()
    {
        base.Init();
        skeletalAnimation.Figure.IsManual = true;
        skeletalAnimation.Figure.SlotSpacing = SlotSpacing;
        ApplyOrderInLayer();
        sortingGroup = skeletalAnimation.Get<SortingGroup>();
        SetSortingGroupParam(skeletalAnimation.SortingLayer, orderInLayer);
    }

    public override void UpdateController(in TimeLineFrameRindle ev)
    {
        skeletalAnimation.Figure.Step(frameUpdate ? Nudge : 0);
        frameUpdate = false;
    }

    public override void SetAnimationFrame(int frame)
    {
        frameUpdate = true;
        if (Entry is { } entry) entry.Time = MathF.Round(frame / RindlePlayer.FramesPerSecond, 4);
    }

    public override void PlayAnimation(string name, bool loop)
    {
        if (!IsValid()) return;
        animationName = name;
        // A loop begins anew every few frames, and keeps its entry, and its pose until the next frame is set.
        if (Entry is { } entry && entry.Animation.Name == name) entry.Loops = loop;
        else skeletalAnimation.Figure.Play(name, loop);
    }

    public override void SetWincing(bool winces)
    {
        if (!winces) skeletalAnimation.Figure.Tracks?.Clear(FaceTrack);
        else if (IsExistAnimation(Wince)) skeletalAnimation.Figure.Tracks?.Play(FaceTrack, Wince, false);
    }

    public override void SetColor(Color color)
    {
        var fades = color.A < 1;
        var faded = skeletalAnimation.Color.A < 1;
        skeletalAnimation.Color = color;
        if (fadeMaterial == null || fades == faded) return;
        skeletalAnimation.SharedMaterial = fades ? fadeMaterial : null;
    }

    public override bool IsValid() => skeletalAnimation != null && skeletalAnimation.Figure.IsValid;
    public override void ApplyOrderInLayer() => skeletalAnimation.SortingOrder = orderInLayer;
    public override Renderer GetMeshRenderer() => skeletalAnimation;

    public void Show(bool show) => skeletalAnimation.Owner.Active = show;

    /// <summary>A figure without a group is sorted by its one renderer.</summary>
    public void SetSortingGroupParam(int layerID, int order)
    {
        if (sortingGroup != null)
        {
            sortingGroup.SortingLayer = layerID;
            sortingGroup.SortingOrder = order;
        }
        else
        {
            skeletalAnimation.SortingLayer = layerID;
            skeletalAnimation.SortingOrder = order;
        }
    }

    public SkeletonRenderer GetSkeletal() => skeletalAnimation;
    public void SetSkeletal(SkeletonRenderer skeleton) => skeletalAnimation = skeleton;
    public string GetCurrentAnimationName() => animationName;
    public bool IsExistAnimation(string name) => Find(name) is not null;

    /// <summary>Seconds; without a name, of what plays.</summary>
    public float GetAnimationLength(string? name = null) =>
        (string.IsNullOrEmpty(name) ? Entry?.Animation : Find(name))?.Duration ?? 0;

    SkeletonAnimation? Find(string name) =>
        skeletalAnimation.Data != null ? skeletalAnimation.Data.FindAnimation(name) : null;
}
