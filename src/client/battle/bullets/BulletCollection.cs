using Ovrane.Timeline;

namespace Tessary.Battle.Common;

/// <summary>The bullet clips of a segment, for estimates of what a skill does.</summary>
public sealed class BulletCollection
{
    /// <param name="hitCount">How often it can hit one unit.</param>
    public readonly record struct BulletEntry(TLBulletClip clip, int hitCount);

    public readonly List<BulletEntry> bulletList = [];

    /// <summary>Each clip counts once, however many units have the skill.</summary>
    public void AddBullet(TLBulletClip clip, int hitCount)
    {
        if (!bulletList.Exists(entry => entry.clip == clip)) bulletList.Add(new BulletEntry(clip, hitCount));
    }
}
