/*
 * Supplies a built-in figure for a missing one and builds a bare timeline for a figure without its
 * own. Timeline reads the animations of the figure's skeleton, and Motion turns each into a
 * segment of the same name with one collider over its full length.
 */
using Ovrane.Timeline;
using Vantrel.Assets;
using Vantrel.Skeletal;

namespace Tessary.Common.Rindle;

/// <summary>What takes the place of a missing figure or timeline, so that the unit still acts and can be hit.</summary>
static class FigureStandIn
{
    /// <summary>
    /// Half the capsule's height, so that it reaches from 0 to 1.8.
    /// </summary>
    static readonly Vector3 Center = new(0, 0.9f, 0);

    /// <summary>Radius, height and axis.</summary>
    static readonly Vector3 Capsule = new(0.5f, 1.8f, (int)ColliderDirection.DirectionY);

    public static SceneObject Figure(string name)
    {
        Log.Once($"The figure \"{name}\" is missing.");
        return BuiltIn.Get<SceneObject>("Common/Rindle/RindleStandIn")!;
    }

    public static TLData Timeline(string name, SceneObject figure)
    {
        Log.Once($"The figure \"{name}\" has no timeline.");
        // The figure must carry a RindleSkeletalController. A skeleton without data gives a
        // timeline without motions.
        var skeleton = figure.Get<RindleSkeletalController>()!.GetSkeletal().Data;
        var timeline = new TLData { childs = skeleton != null ? [.. skeleton.Animations.Select(Motion)] : [] };
        timeline.Initialize();
        return timeline;
    }

    static TLBaseClip Motion(SkeletonAnimation animation)
    {
        // At least one frame, so that an animation of no length still has a collider.
        var frames = Math.Max((int)MathF.Round(animation.Duration * RindlePlayer.FramesPerSecond), 1);
        var collider = new TLColliderClip
        {
            len = frames,
            pos = TLVectorCurveHelper.CreateFromValue(0, Center),
            siz = TLVectorCurveHelper.CreateFromValue(0, Capsule),
        };
        return new TLBaseClip { name = animation.Name, type = TLClipType.Segment, len = frames, childs = [collider] };
    }
}
