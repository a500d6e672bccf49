using Tessary.Battle.Bullet;

namespace Tessary.Battle.Unit;

// The bullets it has fired, and those that hit it.
public abstract partial class BattleUnit
{
    /// <summary>A bullet that is out of use for so many steps is forgotten.</summary>
    const int SweepSteps = 1200;

    /// <summary>What passives and processes count between bullets: for a wave, and for the whole quest.</summary>
    public readonly List<BulletWork> BulletWork = [], BulletWorkInQuest = [];

    readonly List<BulletController> bulletList = [];

    /// <summary>A replay only notes the hit: what came of it has records of its own.</summary>
    public bool ProcBulletHit(BulletController bullet)
    {
        if (manager.IsRecording) manager.LogMng.CreateBulletHitLog(this, bullet.tlPuid, bullet.buid);
        return manager.IsPlayback || ProcessUtils.DoBulletProcess(manager, bullet, this, null);
    }

    public void AddBullet(BulletController bullet)
    {
        if (Counter.IsRunning && bullet.hasCollision)
        {
            bullet.SkillType = BattleConstants.SkillTypeCounter;
            bullet.atkRatio = Counter.Atk;
        }
        if (!bulletList.Contains(bullet)) bulletList.Add(bullet);
        if (bullet.GetSeId() is > 0 and var se)
            bullet.managedSoundHandle = manager.PlaySeWithPosition(se, position, IsOperationUnit, true, true,
                bullet.hasTimeStop);
    }

    public BulletController? FindBulletByBUID(int buid)
    {
        foreach (var bullet in bulletList)
            if (bullet.buid == buid) return bullet;
        return null;
    }

    public void RemoveBullet(BulletController bullet) => bulletList.Remove(bullet);

    /// <summary>Lets its bullets fly on without it.</summary>
    public void ClearBullet() => bulletList.Clear();

    /// <summary>
    /// Ends the bullets that last only as long as its action. Each may take others off the list as it ends.
    /// </summary>
    public void DeleteBullet()
    {
        for (var i = bulletList.Count - 1; i >= 0; i = Math.Min(i, bulletList.Count) - 1)
        {
            var bullet = bulletList[i];
            if (bullet.DeleteOwnerStateChange()) bulletList.Remove(bullet);
        }
    }

    public void RemoveSound(uint soundHandle, bool shortTime)
    {
        if (soundHandle != 0) manager.StopSe(soundHandle, shortTime ? 0.3f : 1);
    }

    public BulletWork GetBulletWork(int affiliation, int localID, int processID, bool forQuest)
    {
        var works = forQuest ? BulletWorkInQuest : BulletWork;
        foreach (var work in works)
            if (work.Affiliation == affiliation && work.LocalId == localID && work.ProcessId == processID) return work;
        works.Add(new BulletWork { Affiliation = affiliation, LocalId = localID, ProcessId = processID });
        return works[^1];
    }

    public void ClearBulletWork() => BulletWork.Clear();

    void SweepBullet()
    {
        for (var i = bulletList.Count - 1; i >= 0; i--)
            if (!bulletList[i].isUse && ++bulletList[i].unusedElapsed >= SweepSteps) bulletList.RemoveAt(i);
    }
}
