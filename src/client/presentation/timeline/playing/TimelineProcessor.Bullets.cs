using Tessary.Battle.Bullet;

namespace Ovrane.Timeline;

// The bullets of a run and whom they hit, for the clips that come later. Those name a bullet by the id of its clip,
// its "local id"; 0 names none.
public sealed partial class TimelineProcessor
{
    record struct BulletEntry(int localId, int buid, Vector3 lastPos = default, bool hit = false, bool killed = false);

    /// <summary>A unit that one of the entries hit, and the run's frame when it was last reported.</summary>
    record struct HitUnit(int buid, ITLUnit unit, int frame);

    /// <param name="directHit">The latest such hit could knock back.</param>
    record struct BulletHitUnit(ITLUnit unit, int bulletID, bool directHit);

    record struct HangInfo(int bulletID, int frame);

    record struct DelayedAttractEntry(TLGeneralClip clip, ITLUnit unit, int frame);

    readonly List<BulletEntry> bulletEntries = [];
    readonly List<HitUnit> entryHits = [];
    readonly List<BulletHitUnit> hitUnits = [];
    readonly List<HangInfo> hangBullets = [];
    readonly List<DelayedAttractEntry> delayedAttractEntries = [];
    int hangFrame;

    /// <summary>-1 outside the skill's list, as for the next two.</summary>
    public static int GetSoundIDByIndex(SkillMst? skillMst, int soundID) => Packed.At(skillMst?.SoundIds, soundID, -1);

    public static int GetBulletIDByIndex(SkillMst? skillMst, int bulletID) =>
        Packed.At(skillMst?.BulletIds, bulletID, -1);

    /// <summary>Also writes the effect's colour trigger into the clip, where the skill gives one.</summary>
    public static int GetEffectIDByIndex(SkillMst? skillMst, int effID, TLBulletClip data)
    {
        if (skillMst?.EffectIds is not { } pairs || (uint)effID >= pairs.Length / 2) return -1;
        if (pairs[2 * effID + 1] >= 0) data.colorTrig = pairs[2 * effID + 1];
        return pairs[2 * effID];
    }

    /// <summary>Records a bullet that a clip has fired, or that a replay has fired for it.</summary>
    public void OnCreateBullet(TimelinePlayer? player, BulletController? bullet, TLBulletClip data)
    {
        if (bullet == null) return;
        if (data.id != 0) bulletEntries.Add(new BulletEntry(data.id, bullet.buid));
        if (data.stopAtEndTimeline) player?.AddManagedBullet(bullet);
    }

    public void OnBulletEvent(BulletController controller, BulletController.CallbackEvent type)
    {
        if (player == null) return;
        if (controller.HitUnit is { } struck) AddHitBullet(new(struck, controller.localId, controller.CanKnockBack));
        foreach (ref var entry in CollectionsMarshal.AsSpan(bulletEntries))
        {
            if (entry.buid != controller.buid) continue;
            if (controller.HitUnit is { } unit) AddEntryHit(new HitUnit(entry.buid, unit, frame));
            entry.lastPos = controller.GetPosition();
            if (type == BulletController.CallbackEvent.Kill) entry.killed = true;
            else entry.hit = true;
            return;
        }
    }

    /// <returns>False for a bullet that has not been fired.</returns>
    public bool GetBulletState(int localId, out bool hit, out bool killed)
    {
        var entry = GetBulletEntry(localId);
        hit = entry.hit;
        killed = entry.killed;
        return entry.localId != 0;
    }

    public bool IsBulletHit(int bulletID) => GetBulletEntry(bulletID).hit;

    public BulletController? GetBullet(int bulletID) =>
        GetBulletEntry(bulletID) is { localId: not 0 } entry ? Owner?.Bullets.Find(entry.buid) : null;

    /// <summary>Also one that its unit has let go of.</summary>
    public BulletController? FindBullet(int targID) =>
        BulletManager.IsValid ? BulletManager.Instance.FindBulletController(puid, targID) : null;

    /// <summary>The unit whose last hit by the bullet lies furthest back.</summary>
    public ITLUnit? GetBulletHitUnit(int bulletID)
    {
        var buid = GetBulletEntry(bulletID).buid;
        var earliest = default(HitUnit) with { frame = int.MaxValue };
        foreach (var hit in entryHits)
            if (hit.buid == buid && hit.frame < earliest.frame) earliest = hit;
        return earliest.unit;
    }

    /// <param name="lastPos">Where a bullet that is gone ended; else zero.</param>
    public BulletController? GetBulletOrPosition(int bulletID, out Vector3 lastPos)
    {
        var entry = GetBulletEntry(bulletID);
        lastPos = entry.killed ? entry.lastPos : default;
        return entry.killed ? null : GetBullet(bulletID);
    }

    internal void EventBullet(TimelinePlayer source, TLBulletClip data, ITLUnit? unit, ITLUnit? target)
    {
        if (manager == null || Owner == null || data.indexMode != indexMode) return;
        if (IsPlayback() && !setupParam.direct) return;
        var attached = data.muzzle.type == (int)BulletMuzzleAim.Bullet ? GetBulletEntry(data.muzzleBulletId) : default;
        OnCreateBullet(source, manager.OnEventBullet(source.iid, data, Owner, new BulletCreateParam
        {
            skillLv = SkillLv,
            actionID = setupParam.actionID,
            subUnit = unit,
            target = target,
            antiKB = IsHanging(data.id),
            direct = setupParam.direct,
            attachedBullet = attached.buid,
            attachIsDead = attached.killed,
            attachPos = attached.killed ? attached.lastPos : default,
            skillMst = SkillMst,
            processor = this,
        }), data);
    }

    /// <summary>Bullets knock nobody back: one clip's for so many frames, or all for the rest of the run.</summary>
    internal void SetHang(int frames, TLGeneralClip hang)
    {
        if (frames < 1) return;
        if (hang.HasFlag(TLGeneralClip.HangFlags.Bullet)) hangBullets.Add(new HangInfo(hang.targBulletID, frames));
        else hangFrame = Math.Max(hangFrame, frames);
    }

    internal void EventAttract(TLGeneralClip clip, ITLUnit? unit)
    {
        if (unit != null && !CheckAttractLog(clip, unit)) delayedAttractEntries.Add(new(clip, unit, clip.len));
    }

    internal void StopManagedBullets(List<int> buids)
    {
        if (Owner != null && BulletManager.IsValid) BulletManager.Instance.StopBulletsByBUID(Owner, buids);
    }

    /// <summary>The first of that clip; all zero for none.</summary>
    BulletEntry GetBulletEntry(int bulletID)
    {
        foreach (var entry in bulletEntries)
            if (entry.localId == bulletID) return entry;
        return default;
    }

    /// <summary>The unit that the bullet hit as its first, second and so on, from 0.</summary>
    ITLUnit? GetBulletHitUnit(int bulletID, int index)
    {
        var buid = GetBulletEntry(bulletID).buid;
        foreach (var hit in entryHits)
            if (hit.buid == buid && index-- == 0) return hit.unit;
        return null;
    }

    void AddHitBullet(BulletHitUnit hit)
    {
        var index = 0;
        while (index < hitUnits.Count && hitUnits[index] with { directHit = hit.directHit } != hit) index++;
        if (index < hitUnits.Count) hitUnits[index] = hit;
        else hitUnits.Add(hit);
    }

    void AddEntryHit(HitUnit hit)
    {
        var index = 0;
        while (index < entryHits.Count && entryHits[index] with { frame = hit.frame } != hit) index++;
        if (index < entryHits.Count) entryHits[index] = hit;
        else entryHits.Add(hit);
    }

    /// <summary>True once for each unit that the bullet (0: any) could knock back.</summary>
    bool IsFirstDirectHit(int index, int bulletID)
    {
        for (var i = 0; i <= index; i++)
        {
            var hit = hitUnits[i];
            if (hit.unit == hitUnits[index].unit && hit.directHit && (bulletID == 0 || hit.bulletID == bulletID))
                return i == index;
        }
        return false;
    }

    bool IsHanging(int bulletID)
    {
        foreach (var hang in hangBullets)
            if (bulletID != 0 && hang.bulletID == bulletID) return true;
        return hangFrame >= 1;
    }

    void UpdateBulletHitUnit(int delta)
    {
        for (var i = hangBullets.Count - 1; i >= 0; i--)
            if ((CollectionsMarshal.AsSpan(hangBullets)[i].frame -= delta) < 1) hangBullets.RemoveAt(i);
    }

    /// <returns>True when somebody is pulled.</returns>
    bool CheckAttractLog(TLGeneralClip clip, ITLUnit attacker)
    {
        var pulled = false;
        for (var i = 0; i < hitUnits.Count; i++)
        {
            if (!IsFirstDirectHit(i, clip.targBulletID)) continue;
            var bulletID = clip.muzzle == (int)BulletMuzzleAim.Bullet ? clip.muzzleBulletID : 0;
            var bullet = GetBulletOrPosition(bulletID, out var lastPos);
            manager?.CreateAttractLog(puid, attacker, hitUnits[i].unit, clip.guid, bullet == null ? 0 : bullet.buid,
                lastPos);
            pulled = true;
        }
        return pulled;
    }

    /// <summary>They don't run out before the run's first hit.</summary>
    void UpdateDelayedAttractEntries(int deltaFrame)
    {
        for (var i = delayedAttractEntries.Count - 1; i >= 0 && hitUnits.Count > 0; i--)
        {
            ref var entry = ref CollectionsMarshal.AsSpan(delayedAttractEntries)[i];
            if (CheckAttractLog(entry.clip, entry.unit) || (entry.frame -= deltaFrame) < 1)
                delayedAttractEntries.RemoveAt(i);
        }
    }

    void PauseManagedBullets(bool pause)
    {
        foreach (var entry in bulletEntries)
            if (FindLiveBullet(entry) is var bullet && bullet != null) bullet.PauseTimeline(pause);
    }

    /// <summary>A detached layer goes on from what its source has done.</summary>
    void CopyBulletsFrom(TimelineProcessor src)
    {
        hangBullets.AddRange(src.hangBullets);
        hangFrame = src.hangFrame;
        hitUnits.AddRange(src.hitUnits);
        foreach (var entry in src.bulletEntries)
            if (FindLiveBullet(entry) is var bullet && bullet != null) bullet.AddTimelineProcessor(this);
    }

    static BulletController? FindLiveBullet(in BulletEntry entry) =>
        BulletManager.IsValid ? BulletManager.Instance.GetBulletByBUID(entry.buid) : null;

    void ClearBullets()
    {
        if (timelinePaused) PauseManagedBullets(false);
        bulletEntries.Clear();
        entryHits.Clear();
        hitUnits.Clear();
        hangBullets.Clear();
        delayedAttractEntries.Clear();
        hangFrame = 0;
    }
}
