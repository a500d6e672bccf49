/*
 * Turns timeline clips into bullets and keeps the plain ones in circulation. PlayBulletEvent hands
 * the clip to an effect that is already playing, takes an effect from the EffectManager, or draws
 * a plain bullet from the queue; then it gives the bullet its ids, clip data, collision data and
 * first state. UpdateMe steps the plain ones until they end, and ReturnFree moves them from
 * activeList back to the queue. Init and Create prepare all this before the first clip. Lookups by
 * id try the plain bullets first and then ask the EffectManager.
 */
using Ovrane.Timeline;
using Tessary.Battle.Effect;
using Tessary.Common.Collision;

namespace Tessary.Battle.Bullet;

/// <summary>
/// Makes every bullet of a battle from its clip. It pools and steps the plain ones; those that show an effect belong
/// to the <see cref="EffectManager"/>.
/// </summary>
public sealed class BulletManager : SingletonComponentFast<BulletManager>
{
    public const int NumBulletPool = 64;
    /// <summary>
    /// For each shape, not for all together.
    /// </summary>
    public const int NumCollisionPool = 60;

    [Authored("becomes the first plain bullet, and is copied for the others")] public BulletController bulletTemplate;

    /// <summary>Of the battle's camera, for bullets that face it or hang on it.</summary>
    public Transform? cameraTrans;

    /// <summary>
    /// Free bullets, ready for GetBullet. A pooled bullet is either here or in activeList, not in
    /// both.
    /// </summary>
    readonly Queue<BulletController> queue = new(NumBulletPool);
    readonly List<BulletController> activeList = new(200);
    /// <summary>Made since the last step.</summary>
    readonly List<BulletController> lateUpdateList = [];
    // A bullet's end may end others, so all walks that can end one go over this copy.
    readonly List<BulletController> walked = new(200);
    /// <summary>
    /// Indexed by the value of CollisionShape; only the stacks from Sphere to Capsule are used.
    /// </summary>
    readonly Stack<Collision>[] collisionPools = [[], [], [], []];
    /// <summary>
    /// Made on first need and then reused. It enters neither the queue nor activeList, so it is not
    /// stepped.
    /// </summary>
    BulletController? preview;
    bool pauseFlg;
    /// <summary>
    /// The last id given out. NewBuid counts up first, so the first id is 1 and 0 stays free to
    /// mean none.
    /// </summary>
    int newBuid;

    public BattleManager Battle { get; private set; }

    /// <summary>
    /// Leaves the pools and the id counter as they are.
    /// </summary>
    public void Init(BattleManager battle)
    {
        Battle = battle;
        pauseFlg = false;
    }

    /// <summary>Fills the pools. They grow when they must.</summary>
    public void Create()
    {
        PoolCollision();
        // The template counts towards the pool, so an empty queue gets 63 clones besides it.
        bulletTemplate.InitBullet();
        queue.Enqueue(bulletTemplate);
        while (queue.Count < NumBulletPool) queue.Enqueue(Clone());
    }

    public int NewBuid() => ++newBuid;

    public int RetrieveBattleLog() => newBuid;

    /// <summary>
    /// Takes up the count of a log: after SetPlayback(41) the next new id is 42.
    /// </summary>
    public void SetPlayback(int buid) => newBuid = buid;

    /// <summary>
    /// Holds back only UpdateMe; bullets can still be played, blocked and stopped.
    /// </summary>
    public void Pause() => pauseFlg = true;

    public void Resume() => pauseFlg = false;

    public bool IsHitStop() => Battle != null && Battle.HitStop.IsOn;

    /// <returns>How many plain bullets live.</returns>
    public int GetCount(out int numFrees)
    {
        numFrees = queue.Count;
        return activeList.Count;
    }

    /// <returns>None for a clip that neither hits nor shows anything.</returns>
    public BulletController? PlayBulletEvent(TLBulletClip clip, ITLUnit unit, BulletCreateParam param)
    {
        // A missing bullet id matters only to a clip that hits; one that only shows an effect goes
        // on.
        if (!TryGetBulletId(clip, param.skillMst, out var bulletId) && clip.hasCollision) return null;
        // A sudden hit is carried by a plain bullet, even when its clip names an effect.
        var showsEffect = clip.hasEffect && !(clip.hasCollision && clip.suddenHit);
        if (showsEffect && FindInherited(clip, param.processor) is var heir && heir != null)
        {
            // The heir keeps its buid and tlPuid and takes only the new clip's id, so
            // FindBulletController finds it under the old run and the new clip.
            heir.localId = clip.id;
            heir.AddTimelineProcessor(param.processor);
            heir.InitInheritance(clip);
            heir.SetUp(true);
            // Taken out first so that a unit which already holds it does not list it twice.
            unit.Bullets.Remove(heir);
            unit.Bullets.Add(heir);
            return heir;
        }

        var effect = showsEffect ? GetEffect(clip, param.skillMst) : null;
        if (effect == null && !clip.hasCollision) return null;
        // A blow must land also when its effect is missing.
        var bullet = effect != null ? effect : GetBullet();
        bullet.buid = param.buid != 0 ? param.buid : NewBuid();
        bullet.tlPuid = param.processor?.puid ?? 0;
        bullet.localId = clip.id;
        bullet.TargetUnit = param.target;
        // Must precede SetEventData, which asks the first processor for the units that earlier
        // bullets hit.
        bullet.AddTimelineProcessor(param.processor);
        bullet.SetEventData(clip, unit, cameraTrans, param);
        effect.IfExists?.SetEffectEvent();
        if (clip.hasCollision) Arm(bullet, bulletId, param);
        else bullet.SetDummyCollisionData(param.target, param.skillMst, param);
        // Comes after SetEventData, whose clip and Position it reads. It also sets the state to
        // Delay or Enable; until then the walks pass over the bullet.
        bullet.SetUp(false);
        unit.Bullets.Add(bullet);
        if (effect == null) lateUpdateList.Add(bullet);
        return bullet;
    }

    /// <summary>A bullet that only carries its hit, to work out what that would do. Good until the next call.</summary>
    public BulletController? MakePreview(TLBulletClip clip, ITLUnit unit, in BulletCreateParam param)
    {
        // No processor is added here, so units hit by earlier bullets do not stand in for the
        // target.
        if (!TryGetBulletId(clip, param.skillMst, out var bulletId)) return null;
        if (preview == null) preview = Clone();
        preview.SetEventData(clip, unit, null, param);
        Arm(preview, bulletId, param);
        return preview;
    }

    /// <summary>One step of the plain bullets, newest first. New ones take two.</summary>
    public void UpdateMe()
    {
        if (pauseFlg) return;
        // A bullet played between two calls is in both lists, so a clip of length 5 ends in its
        // fourth call, if nothing holds it up. One fired during this walk is missing from its copy
        // and gets its first step from the next walk.
        ForEachLive(activeList, 0, static (bullet, _) => bullet.UpdateMe());
        ForEachLive(lateUpdateList, 0, static (bullet, _) => bullet.UpdateMe());
        lateUpdateList.Clear();
    }

    public void Stop() => ForEachLive(activeList, 0, static (bullet, _) => bullet.Disable());

    /// <summary>
    /// Ends only bullets whose clip has deleteOnStateChange; the others outlive their timeline.
    /// </summary>
    public void DisableByTimelineGUID(int guid) =>
        ForEachLive(activeList, guid, static (bullet, id) => bullet.DisableByGUID(id));

    public void SetBlock(int puid, bool hideEffect)
    {
        // Walks the list itself, which holds only as long as OnChangeBlockGUID ends no bullet:
        // changing the list here would throw.
        foreach (var bullet in activeList) bullet.SetBlockGUID(puid, hideEffect);
    }

    public void ResetBlock(int puid)
    {
        foreach (var bullet in activeList) bullet.ResetBlockGUID(puid);
    }

    /// <summary>Ends what was to last only as long as a timeline. Effects may fade out in their own way.</summary>
    public void StopBulletsByBUID(ITLUnit unit, List<int> buids)
    {
        for (var i = buids.Count - 1; i >= 0; i--)
        {
            var bullet = unit.Bullets.Find(buids[i]);
            if (bullet == null) continue;
            if (bullet is BaseEffectController effect) effect.KickStopTrigger();
            else bullet.Disable();
            // An effect may still be fading, so it has to leave the unit's list here; a plain
            // bullet already left it in Clear.
            unit.Bullets.Remove(bullet);
        }
    }

    /// <summary>A plain bullet or an effect, as for the next.</summary>
    public BulletController? GetBulletByBUID(int buid)
    {
        // A freed bullet keeps its old buid, but it has left activeList, so a stale id does not
        // find it.
        for (var i = activeList.Count - 1; i >= 0; i--)
            if (activeList[i].buid == buid) return activeList[i];
        return EffectManager.IsValid ? EffectManager.Instance.GetBulletByBUID(buid) : null;
    }

    public BulletController? FindBulletController(int puid, int localId)
    {
        foreach (var bullet in activeList)
            if (bullet.tlPuid == puid && bullet.localId == localId) return bullet;
        return EffectManager.IsValid ? EffectManager.Instance.FindBulletController(puid, localId) : null;
    }

    public void ReturnFree(BulletController bullet)
    {
        // Only a bullet that was active is queued. An effect, the preview or a second return
        // changes nothing; queueing a bullet twice would give it to two uses at once.
        if (RemoveLast(activeList, bullet)) queue.Enqueue(bullet);
        // Spares a bullet that ended in the first walk its second step.
        RemoveLast(lateUpdateList, bullet);
    }

    public void SetCollision(BulletController bullet, CollisionShape shape)
    {
        // The shape of the last use is still held, so it goes back to its pool before another is
        // taken. A shape outside the range leaves the bullet with none.
        ReturnCollision(bullet);
        if (shape is >= CollisionShape.Sphere and <= CollisionShape.Capsule)
            bullet.collision = collisionPools[(int)shape].TryPop(out var free) ? free : NewCollision(shape);
    }

    public void ReturnCollision(BulletController bullet)
    {
        if (bullet.collision is not { } held) return;
        // The bullet does not keep its shape's value, so the type tells the pool. These cases must
        // match NewCollision, or a pool hands out the wrong shape.
        var shape = held switch
        {
            SphereCollision => CollisionShape.Sphere,
            BBoxCollision => CollisionShape.Box,
            _ => CollisionShape.Capsule,
        };
        collisionPools[(int)shape].Push(held);
        bullet.collision = null;
    }

    void PoolCollision()
    {
        for (var shape = CollisionShape.Sphere; shape <= CollisionShape.Capsule; shape++)
            while (collisionPools[(int)shape].Count < NumCollisionPool)
                collisionPools[(int)shape].Push(NewCollision(shape));
    }

    BulletController GetBullet()
    {
        if (!queue.TryDequeue(out var bullet)) bullet = Clone();
        activeList.Add(bullet);
        return bullet;
    }

    BulletController Clone()
    {
        var bullet = SceneObject.Copy(bulletTemplate, Transform);
        // Gives the copy its own transform and the state of an unused bullet.
        bullet.InitBullet();
        return bullet;
    }

    /// <summary>Walks may nest: each keeps its copy behind that of the outer one.</summary>
    void ForEachLive(List<BulletController> bullets, int argument, Action<BulletController, int> action)
    {
        // With three bullets in an outer walk, a nested one over the same list copies to places 3
        // to 5 and cuts them off again, so the outer indices stay valid.
        var first = walked.Count;
        walked.AddRange(bullets);
        // The state is read just before each action, because an earlier one may have ended this
        // bullet.
        for (var i = walked.Count - 1; i >= first; i--)
            if (walked[i].bulletState != BulletController.BulletState.Disable) action(walked[i], argument);
        walked.RemoveRange(first, walked.Count - first);
    }

    static bool TryGetBulletId(TLBulletClip clip, SkillMst? skill, out int bulletId)
    {
        bulletId = clip.bulletId;
        // In index mode the clip's number is an index that the skill turns into an id; false means
        // that it has none.
        return skill is not { IndexMode: true } || skill.GetBulletIdByIndex(ref bulletId);
    }

    static void Arm(BulletController bullet, int bulletId, in BulletCreateParam param) =>
        bullet.SetCollisionData(param.target, param.skillMst, MstManager.Instance.GetBulletMst(bulletId),
            param.skillMst == null ? null : MstManager.Instance.GetBulletLvMst(bulletId, param.skillLv), param);

    static bool RemoveLast(List<BulletController> bullets, BulletController bullet)
    {
        // Searches from the end, where the newest stand. RemoveAt keeps the order, on which the
        // walks from newest to oldest rely.
        var index = bullets.LastIndexOf(bullet);
        if (index >= 0) bullets.RemoveAt(index);
        return index >= 0;
    }

    /// <summary>
    /// Only effects can be taken over; for a plain bullet the cast gives null and a new one is
    /// made.
    /// </summary>
    static BaseEffectController? FindInherited(TLBulletClip clip, TimelineProcessor? processor) =>
        clip.inheritOtherEffect ? processor?.GetBullet(clip.inheritBulletId) as BaseEffectController : null;

    static BaseEffectController? GetEffect(TLBulletClip clip, SkillMst? skill)
    {
        var id = skill is { IndexMode: true }
            ? TimelineProcessor.GetEffectIDByIndex(skill, clip.effId, clip)
            : clip.effId;
        // A negative id means no effect.
        return id >= 0 && EffectManager.IsValid ? EffectManager.Instance.GetEffect(id) : null;
    }

    static Collision NewCollision(CollisionShape shape) => shape switch
    {
        CollisionShape.Sphere => new SphereCollision(),
        CollisionShape.Box => new BBoxCollision(),
        _ => new CapsuleCollision(),
    };
}
