using Vantrel.Effects;
using Vantrel.Skeletal;

namespace Tessary.Common;

/// <summary>Keeps an effect on a bone of a figure.</summary>
public sealed class SSTargetFollower : Component
{
    /// <summary>Without a figure the effect goes back to its own place.</summary>
    public void Setup(EffectInstance effect, SkeletonRenderer? skeleton, string boneName, Vector3 defaultScale)
    {
        if (Get<BoneFollower>() is { } follower)
        {
            follower.Figure = skeleton;
            follower.BoneName = boneName;
            follower.BaseScale = defaultScale;
            follower.FollowsDepth = follower.FollowsScale = false;
        }
        effect.Target = skeleton != null ? Transform : null;
    }

    public void Reset(EffectInstance effect) => Setup(effect, null, "", Vector3.One);
}
