/*
 * Goes through a timeline's tree of clips, depth first, and asks for what playing it will need.
 * Walk hands events to one Visit and bullets to the other, which lets VisitHit deal with those
 * that collide. Effect timelines found through processes are registered with the AssetManager,
 * which then needs another round of loading. Given a skill, the walk also writes restart frames to
 * it and lists bullets on their segment.
 */
using Ovrane.Timeline;
using Tessary.Battle.Effect;

namespace Tessary.Battle.Common;

/// <summary>
/// Walks a loaded timeline and asks for the effects, sounds, rows and further timelines that it uses.
/// </summary>
/// <param name="silently">Bullets without a row are passed over, not reported.</param>
readonly struct TimelineAnalysis(AssetManager assets, BattleSkill? skill, SkillMst? row, bool silently)
{
    /// <summary>
    /// Numbers in the clips are then places in the skill's row, not ids. True only with a row,
    /// which is why row! holds wherever this was tested.
    /// </summary>
    bool IndexMode => row is { IndexMode: true };

    public void Walk(TLBaseClip level, TLBaseClip? segment = null)
    {
        // The nearest enclosing segment counts for all below it; the caller's own value is
        // untouched.
        if (level.type == TLClipType.Segment) segment = level;
        foreach (var clip in level.childs)
        {
            if (clip is TLEventClip track) Array.ForEach(track.events ?? [], Visit);
            else if (clip is TLMotionClip motion) MstManager.Instance.GetMotionMst(motion.motionId);
            else if (clip is TLBulletClip bullet && bullet.indexMode == IndexMode) Visit(bullet, segment);
            // Done for each child, so clips below a bullet of the other mode are still reached.
            Walk(clip, segment);
        }
    }

    void Visit(TLBaseEvent data)
    {
        // A restart frame is taken while the skill's is negative, so the first event wins: after
        // one at 30, another at 45 changes nothing.
        if (data.type == TLBaseEvent.Type.Sound && data.indexMode == IndexMode) RequestOwnSound(data.intValue);
        else if (data.type == TLBaseEvent.Type.GroundRestart && skill?.GroundReStartFrame < 0)
            skill.GroundReStartFrame = data.start;
        else if (data.type == TLBaseEvent.Type.SkyRestart && skill?.SkyReStartFrame < 0)
            skill.SkyReStartFrame = data.start;
    }

    void Visit(TLBulletClip clip, TLBaseClip? segment)
    {
        // A refused hit also leaves out the clip's effect and sound.
        if (clip.hasCollision && !VisitHit(clip, segment)) return;
        // In index mode effect 3 is read from item 6 of the row. LoadEffect ignores an id of 0.
        if (clip.hasEffect) assets.LoadEffect(IndexMode ? Packed.At(row!.EffectIds, 2 * clip.effId, 0) : clip.effId);
        if (clip.useSe) RequestOwnSound(clip.seId);
    }

    /// <returns>False for a clip that will fire nothing.</returns>
    bool VisitHit(TLBulletClip clip, TLBaseClip? segment)
    {
        var id = clip.bulletId;
        if (IndexMode && !row!.GetBulletIdByIndex(ref id)) return false;
        var bullet = MstManager.Instance.GetBulletMst(id, silently);
        if (silently && bullet.BulletId != id) return false;
        // While as many show, those before them fade.
        foreach (var hit in bullet.Effects ?? [])
            EffectManager.Instance.LoadEntry(hit.HitEffect, 2 * BattleConstants.GetHitEffectLimits());
        RequestSound(bullet.HitSe);
        // Processes depend on the skill's level, so without a skill they are left out, yet the
        // clip's effect and sound still load.
        if (skill == null) return true;

        foreach (var process in MstManager.Instance.GetBulletLvMst(id, skill.SkillLv).ProcessInfos)
            assets.CheckProcess(process.ProcessID);
        // Options of another kind are left alone and the bullet is not listed. A length of 30 with
        // interval 10 makes 3 hits; an interval below 1 counts as 1 hit, which also avoids
        // dividing by zero.
        if (segment != null && (segment.options ??= new BulletCollection()) is BulletCollection bullets)
            bullets.AddBullet(clip, clip.deleteOnHit || clip.hitInterval < 1 ? 1 : clip.len / clip.hitInterval);
        return true;
    }

    void RequestOwnSound(int number) =>
        RequestSound(IndexMode ? TimelineProcessor.GetSoundIDByIndex(row, number) : number);

    static void RequestSound(int id)
    {
        // The test precedes the cast, which would turn a negative id into a huge one.
        if (id > 0) GameSound.RequestLoadAudio((uint)id);
    }
}
