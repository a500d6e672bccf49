using Tessary.Battle.Bullet;

namespace Tessary.Battle.Unit;

/// <summary>The bullets that a unit has fired and still answers for.</summary>
public sealed class FiredBullets(BattleUnit unit)
{
    /// <summary>A bullet that is out of use for so many steps is forgotten.</summary>
    const int SweepSteps = 1200;

    readonly List<BulletController> bullets = [];

    public void Add(BulletController bullet)
    {
        if (unit.Counter.IsRunning && bullet.hasCollision)
        {
            bullet.SkillType = BattleConstants.SkillTypeCounter;
            bullet.atkRatio = unit.Counter.Atk;
        }
        if (!bullets.Contains(bullet)) bullets.Add(bullet);
        if (bullet.GetSeId() is > 0 and var se)
            bullet.managedSoundHandle =
                unit.manager.Sounds.PlaySeWithPosition(se, unit.position, allowLoop: true, bullet.hasTimeStop);
    }

    public BulletController? Find(int buid)
    {
        foreach (var bullet in bullets)
            if (bullet.buid == buid) return bullet;
        return null;
    }

    public void Remove(BulletController bullet) => bullets.Remove(bullet);

    public void StopSound(uint handle, bool shortTime)
    {
        if (handle != 0) BattleUtils.StopSe(handle, shortTime ? 0.3f : 1);
    }

    /// <summary>They fly on without the unit.</summary>
    public void LetGo() => bullets.Clear();

    /// <summary>
    /// Ends those that last only as long as the unit's action. Each may take others off the list as it ends.
    /// </summary>
    public void EndWithAction()
    {
        for (var i = bullets.Count - 1; i >= 0; i = Math.Min(i, bullets.Count) - 1)
        {
            var bullet = bullets[i];
            if (bullet.DeleteOwnerStateChange()) bullets.Remove(bullet);
        }
    }

    public void Sweep()
    {
        for (var i = bullets.Count - 1; i >= 0; i--)
            if (!bullets[i].isUse && ++bullets[i].unusedElapsed >= SweepSteps) bullets.RemoveAt(i);
    }
}
