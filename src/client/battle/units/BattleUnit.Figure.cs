/*
 * Plays the figure's motions through Rindle and tells where points of its body lie. PlayIdleMotion
 * is the usual way back to rest: it plays the entry motion once if showFirst is set, and the idle
 * loop after that, for the sub-units too. GetMuzzlePosition answers for the living figure, except
 * for the three saved points, which come from TargetCache.
 */
using Ovrane.Timeline;
using Tessary.Common.Rindle;

namespace Tessary.Battle.Unit;

// Its figure's motions and points.
public abstract partial class BattleUnit
{
    /// <summary>Where the target's body was when the skill began.</summary>
    public struct CacheTarget
    {
        public Vector3 Top;
        public Vector3 Center;
        public Vector3 Bottom;
    }

    /// <summary>A figure without a casting motion idles this fast instead.</summary>
    const float StandbyIdleSpeed = 2;

    /// <summary>Its next idle motion is its first.</summary>
    bool showFirst;

    public CacheTarget TargetCache;

    public void ChangeMotion(int motionId, bool loop, int skip, int loopFrame, int endFrame, TLFloatCurve? speedCv)
    {
        var name = MstManager.Instance.GetMotionMst(motionId);
        // An id without a name leaves the current motion and its speed curve as they are.
        if (string.IsNullOrEmpty(name)) return;
        if (name == RindleAnimeUtil.GetAnimationName(AnimationType.MAGIC_STANDBY) && !Rindle.Rindle.IsExistAnime(name))
        {
            PlayStandbyIdleMotion(loop, StandbyIdleSpeed);
        }
        else
        {
            // Undoes the speed of 2 that an earlier standby fallback may have left.
            Rindle.Rindle.MotionSpeed = 1;
            Rindle.PlayAnime(name, loop, skip, loopFrame, endFrame);
        }
        // Set for the fallback too, and with null when the clip has no curve, so the curve given
        // last is replaced.
        Rindle.SetSpeedCurve(speedCv, skip);
    }

    void PlayStandbyIdleMotion(bool loop, float speed)
    {
        Rindle.Rindle.MotionSpeed = speed;
        Rindle.PlayAnime(AnimationType.IDEL_LEFT, loop);
    }

    public int GetMotionMaxFrame(int motionId) => Rindle.GetMaxFrame(MstManager.Instance.GetMotionMst(motionId));

    public void PlayIdleMotion()
    {
        if (showFirst)
        {
            // Cleared before playing, so the entry motion comes once. Here every sub-unit plays
            // its own, whereas later only those with independentState are told to idle.
            showFirst = false;
            PlayInitMotion();
            foreach (var sub in SubUnits)
                sub.PlayInitMotion();
            return;
        }
        if (HasIdleMotion) Rindle.PlayAnime(AnimationType.IDEL_LEFT, true);
        foreach (var sub in SubUnits)
            if (sub.independentState) sub.PlayIdleMotion();
    }

    public void PlayInitMotion()
    {
        // With an entry timeline the idle loop is chained behind it; without one the loop starts
        // at once. A figure with neither gets no new motion.
        if (Rindle.Rindle.IsExistTimeline(RindleAnimeUtil.GetAnimationName(AnimationType.INIT)))
        {
            Rindle.PlayAnime(AnimationType.INIT, false);
            if (HasIdleMotion) Rindle.PlayChainAnime(AnimationType.IDEL_LEFT, true);
        }
        else if (HasIdleMotion)
        {
            Rindle.PlayAnime(AnimationType.IDEL_LEFT, true);
        }
    }

    public void PlayMoveMotion() => Rindle.PlayAnime(AnimationType.MOVE_LEFT, true);

    internal void CheckMoveMotion()
    {
        if (!Rindle.IsActiveAnime(AnimationType.MOVE_LEFT)) PlayMoveMotion();
    }

    bool HasIdleMotion => Rindle.Rindle.IsExistAnime(RindlePlayer.IdleMotionName);

    /// <summary>A unit that can't act keeps the pose it was caught in.</summary>
    public void ResetToIdle()
    {
        if (!IsActionDisabled) PlayIdleMotion();
    }

    public void ProcessTimelineClip(TLBaseClip clip, int absFrame, float localTime) =>
        Rindle.Rindle.ProcessTimelineClip(clip, absFrame, localTime);

    public CacheTarget GetTargetCache() => TargetCache;

    public Transform? GetMuzzleTransform(BulletMuzzleAim muzzle) =>
        IsValid() ? Rindle.GetMuzzleTransform(muzzle) : null;

    internal Vector3 Top => GetMuzzlePosition(BulletMuzzleAim.OwnerTop);
    internal Vector3 Center => GetMuzzlePosition(BulletMuzzleAim.OwnerCenter);

    public Vector3 GetMuzzlePosition(BulletMuzzleAim muzzle, BillboardLinkage linkage = BillboardLinkage.Linked)
    {
        // An invalid unit has no figure to ask, so each muzzle yields its logical position, while
        // GetMuzzleTransform yields null.
        if (!IsValid()) return position.ToVector3();
        // Relies on the three saved values lying side by side in the enum, Top first and Bottom
        // last. A value inserted between them would be answered with TargetCache.Bottom.
        if (muzzle is < BulletMuzzleAim.SaveTargTop or > BulletMuzzleAim.SaveTargBottom)
            return Rindle.GetMuzzlePosition(muzzle, linkage);
        var saved = muzzle switch
        {
            BulletMuzzleAim.SaveTargTop => TargetCache.Top,
            BulletMuzzleAim.SaveTargCenter => TargetCache.Center,
            _ => TargetCache.Bottom,
        };
        return linkage == BillboardLinkage.Unlinked ? Rindle.GetUnlinkedPosition(saved) : saved;
    }
}
