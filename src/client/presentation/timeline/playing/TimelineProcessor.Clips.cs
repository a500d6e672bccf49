/*
 * Carries out clips and events for the timeline players by passing them on to the unit, the Owner
 * or the host in manager. The motion length methods also serve a player's Setup, which places the
 * level's end with them. Time stops are counted here and not in the player: ProcClip starts one,
 * UpdateTimeStops counts it out, and EndTimeStops closes those still running. Their starts and
 * ends on the host go in pairs under familyGuid.
 */
using Tessary.Battle;
using static Ovrane.Timeline.TLGeneralClip;

namespace Ovrane.Timeline;

// What a clip or an event does when its frame has come: one call on a unit or on the host.
public sealed partial class TimelineProcessor
{
    /// <summary>
    /// The frame counts up from 0 to the clip's len.
    /// </summary>
    record struct TimeStopInfo(TLGeneralClip clip, int frame);

    const float SoundFadeSeconds = 1;
    /// <summary>
    /// Bounds the count for a speed curve that stays at 0 and would not get to the motion's end.
    /// </summary>
    const int LongestMotion = 5000;

    readonly List<TimeStopInfo> timeStopInfo = [];

    /// <summary>Skips to the end of a camera sequence.</summary>
    /// <returns>False when no camera clip is still to come.</returns>
    public bool PlayFinalCamera()
    {
        if (!isPlaying || player == null || frame >= lastFrame) return false;
        var final = player.GetFinalCamera(frame);
        // The run jumps to its end even when no camera clip was found, so the search above has to
        // come first and use the old frame.
        frame = lastFrame;
        if (final == null) return false;
        SetCamera(final, Target, ignoreBlend: true);
        // Stops without clearing, so the level keeps its clips.
        player?.Stop(false);
        return true;
    }

    public static int CalcMotionLength(ITLUnit? unit, int motionId, int dataLen, bool isLoop, int startFrame,
        int endFrame, int skipFrame)
    {
        var whole = unit?.GetMotionMaxFrame(motionId) ?? 0;
        if (whole <= 0) return 0;
        // An endFrame of 1 or more wins, then a dataLen of 2 or more, then the whole motion. With
        // startFrame 10 and a motion of 60 frames, endFrame 40 gives 30 frames; without it a
        // dataLen of 20 gives 10, and a dataLen of 0 gives 50.
        var end = endFrame >= 1 ? endFrame : dataLen >= 2 ? dataLen : whole;
        // A loop has no end of its own, so dataLen alone sets its length. Skipping past the end
        // gives 0, not a negative number.
        return Math.Max((isLoop ? dataLen : Math.Min(end - startFrame, whole)) - skipFrame, 0);
    }

    /// <summary>The frames that it takes to play so many at the curve's speed.</summary>
    public static int CalcMotionLengthByCurve(int baseLen, TLFloatCurve? curve, int skipFrame)
    {
        if (curve == null || curve.IsEmpty) return baseLen;
        var count = 0;
        // Adds up the speed frame by frame until the motion is covered: 30 frames take 15 at a
        // steady speed of 2 and 60 at 0.5. The skip only shifts where the curve is read.
        for (var played = 0f; played < baseLen && count < LongestMotion; count++)
            played += curve.Evaluate(TLUtil.FrameToTime(skipFrame + count), 1);
        return count;
    }

    /// <returns>The handle of a sound that it started, else 0.</returns>
    internal uint FireEvent(TLBaseEvent data, ITLUnit? unit)
    {
        // Only a sound gives back a handle, so the player has nothing to stop later for the other
        // types. Show and Direction are passed over without a unit.
        switch (data.type)
        {
            case TLBaseEvent.Type.Sound: return EventSound(data);
            case TLBaseEvent.Type.GroundCancel: EventCancel(SkillCancelType.Ground, data.length); break;
            case TLBaseEvent.Type.SkyCancel: EventCancel(SkillCancelType.Sky, data.length); break;
            case TLBaseEvent.Type.Voice: PlayVoice(data.stringValue ?? "", data.floatValue); break;
            case TLBaseEvent.Type.CameraInt: EventCameraInt(data); break;
            case TLBaseEvent.Type.Collision: EventCollision(data, unit); break;
            case TLBaseEvent.Type.Show when unit != null: EventShow(data, unit); break;
            case TLBaseEvent.Type.Direction when unit != null: EventDirection(data, unit); break;
            case TLBaseEvent.Type.TargetMarker: EventTargetMarker(data, unit); break;
        }
        return 0;
    }

    internal void StopSound(uint handle) => manager?.StopSe(handle, SoundFadeSeconds);

    /// <returns>The frames that the motion will play.</returns>
    internal static int EventMotionChange(TLMotionClip data, ITLUnit? unit, int skipFrame)
    {
        // A negative skip counts as none. The unit enters at skip + startFrame, so 5 skipped from
        // a startFrame of 10 begins at 15.
        var skip = Math.Max(skipFrame, 0);
        var length = CalcMotionLength(unit, data.motionId, data.len, data.loop, data.startFrame, data.endFrame, skip);
        if (length > 0)
            unit?.ChangeMotion(data.motionId, data.loop, skip + data.startFrame, data.loop ? data.startFrame : 0,
                data.endFrame, data.speed);
        return length;
    }

    /// <summary>
    /// Only a move with an id is watched; 0 gives the unit no watcher.
    /// </summary>
    internal void EventMove(TLMoveClip data, ITLUnit? unit, int skipFrame) =>
        unit?.SetMoveEvent(data, data.id != 0 ? WatchMove(data.id) : null, Owner, (BulletMuzzleAim)data.muzzle,
            skipFrame);

    internal void EventScale(TLGeneralClip data, ITLUnit? unit, int skipFrame) =>
        unit?.SetScaleEvent(data, puid, skipFrame);

    internal void EventColorFade(TLColorFadeClip clip, ITLUnit? unit)
    {
        if (unit == null) return;
        // The unit itself fades unless the clip asks for those hit, names a bullet and the run has
        // a hit by any bullet. After that only units which the named bullet could knock back fade,
        // which may be none.
        if (!clip.hasCFlg(TLColorFadeClip.CFlags.targOnHit) || clip.bulletID == 0 || hitUnits.Count == 0)
        {
            unit.SetColorFadeEvent(clip, puid);
            return;
        }
        for (var i = 0; i < hitUnits.Count; i++)
            if (IsFirstDirectHit(i, clip.bulletID)) hitUnits[i].unit.SetColorFadeEvent(clip, puid);
    }

    internal void EventCamera(TLCameraClip data, ITLUnit? target)
    {
        if (!(ownerStateChanged && data.deleteOnStateChange)) SetCamera(data, target ?? Target, ignoreBlend: false);
    }

    internal void EventShake(TLGeneralClip data)
    {
        if (Owner != null) manager?.SetTimelineShake(Owner, puid, data);
    }

    internal void EventShowBg(bool showBg, TLGeneralClip parts) =>
        manager?.ShowBg(puid, showBg, parts.isGround, parts.isSky, parts.isEffect);

    /// <summary>A clip that acts in every frame that it lasts.</summary>
    internal void ProcClip(TLBaseClip clip, int absFrame, float localTime, ITLUnit? unit)
    {
        if (unit == null) return;
        if (clip.type != TLClipType.TimeStop) unit.ProcessTimelineClip(clip, absFrame, localTime);
        else if (clip is TLGeneralClip stop) StartTimeStop(stop);
    }

    /// <summary>Some only stop time for the unit that the player operates.</summary>
    internal bool AllowsTimeStop(TLBaseClip clip) =>
        clip is TLGeneralClip stop
            && (!stop.HasFlag(TimeStopFlags.EnableOnlyOpeUnit) || Owner is { IsOperationUnit: true });

    /// <summary>
    /// Looks through nested groups but not into disabled ones. It asks AllowsTimeStop as Sort does,
    /// so a stop that the player would not take up does not count.
    /// </summary>
    bool HasTimeStop(TLBaseClip timeline)
    {
        foreach (var clip in timeline.childs)
            if (!clip.disabled && (clip.type == TLClipType.TimeStop ? AllowsTimeStop(clip)
                : (clip.type == TLClipType.Generic || clip.IsGroupType()) && HasTimeStop(clip)))
                return true;
        return false;
    }

    void StartTimeStop(TLGeneralClip clip)
    {
        if (manager == null || Owner == null) return;
        // ProcClip comes here in each frame of the clip, so one that is already running must not
        // block the others again.
        foreach (var running in timeStopInfo)
            if (running.clip == clip) return;
        timeStopInfo.Add(new TimeStopInfo(clip, 0));
        manager.StartTimeStop(familyGuid, Owner, clip.HasFlag(TimeStopFlags.HideEffect),
            clip.HasFlag(TimeStopFlags.HideOpponents), clip.HasFlag(TimeStopFlags.HideAllOpponents),
            clip.HasFlag(TimeStopFlags.HideAllys), includeOwner: SkillMst?.SkillType == (int)SkillType.SkillTypeSummon);
    }

    void UpdateTimeStops()
    {
        for (var i = 0; i < timeStopInfo.Count; i++)
        {
            var info = timeStopInfo[i];
            // The entry is a copy and has to be written back. With a len of 3 the counts 1 and 2
            // are stored and 3 ends the stop.
            if (++info.frame < info.clip.len) timeStopInfo[i] = info;
            else
            {
                // Stepping back keeps the entry that moves into this place from being passed over.
                timeStopInfo.RemoveAt(i--);
                manager?.EndTimeStop(familyGuid);
            }
        }
    }

    /// <summary>Each running stop has blocked the others once, under the family's id.</summary>
    void EndTimeStops(ITimelineControlHost host, ITLUnit? owner)
    {
        // Counted before the list is emptied, since the host needs one call for each. With none
        // running it still gets a single call, under puid.
        var running = timeStopInfo.Count;
        timeStopInfo.Clear();
        for (var i = 0; i < running; i++) host.EndTimeStop(familyGuid);
        if (running == 0) host.EndTimeStop(puid);
    }

    void SetCamera(TLCameraClip clip, ITLUnit? target, bool ignoreBlend)
    {
        if (Owner == null) return;
        // The clip's targId has two meanings: a muzzle when the camera follows the owner or
        // target, a bullet's local id when it follows a bullet.
        var followsUnit = clip.targType is CameraTargetType.Owner or CameraTargetType.Target;
        manager?.SetTimelineCamera(Owner, clip, setupParam.funcNo, new TLCameraParam
        {
            processor = this,
            bulletID = clip.targType == CameraTargetType.Bullet ? clip.targId : 0,
            target = target as ICameraUnit,
            muzzle = followsUnit ? (BulletMuzzleAim)clip.targId : BulletMuzzleAim.None,
            cameraCtrl = TLCameraCtrl,
            ignoreBlend = ignoreBlend,
        });
        hasCamera = true;
    }

    void EventCancel(SkillCancelType type, int length) => Owner?.SetSkillCancelReceptionTime(type, length);

    void EventCameraInt(TLBaseEvent data) => callBackFunc?.Invoke(this, TimelineEvent.CameraInt, data.intValue);

    void EventCollision(TLBaseEvent data, ITLUnit? unit) => unit?.Presence.TouchBy(puid, data.intValue != 0);

    uint EventSound(TLBaseEvent data)
    {
        // A sound plays only in a run of its own index mode.
        if (manager == null || Owner == null || data.indexMode != indexMode) return 0;
        // In index mode the value is a place in the skill's list, and -1 from outside that list
        // ends as handle 0. Sounds longer than one frame may loop, and those are the ones that the
        // player keeps and stops.
        var soundId = indexMode ? GetSoundIDByIndex(SkillMst, data.intValue) : data.intValue;
        return soundId < 0
            ? 0
            : manager.PlaySeWithPosition(soundId, Owner.GetPosition(), allowLoop: data.length > 1, hasTimeStop);
    }

    void PlayVoice(string voiceTag, float volume)
    {
        if (Owner != null) manager?.PlayVoiceWithPosition(Owner, voiceTag, Owner.GetPosition(), volume);
    }

    void EventShow(TLBaseEvent data, ITLUnit unit)
    {
        var show = data.GetIntValueFlag(TLBaseEvent.ShowFlags.Show);
        var keep = data.GetIntValueFlag(TLBaseEvent.ShowFlags.Keep);
        if (keep) unit.Presence.ShowBy(puid, show);
        unit.Visibility.Show(show, forGood: keep);
        unit.Visibility.ShowShadow(data.GetIntValueFlag(TLBaseEvent.ShowFlags.ShowShadow), forGood: keep);
        if (!show || unit is not BattleUnit shown) return;
        // The layer's value does not change; it is set again, and the size applied, now that the
        // unit is shown.
        shown.SetLayer(shown.Layer);
        shown.Size.Apply();
    }

    /// <summary>
    /// One number carries both the direction, under DirTypeMask, and the flag for the sub units.
    /// </summary>
    static void EventDirection(TLBaseEvent data, ITLUnit unit) =>
        unit.SetDirection((TLBaseEvent.DirType)(data.intValue & TLBaseEvent.DirTypeMask),
            data.GetIntValueFlag(TLBaseEvent.DirFlags.ApplyToSub));

    void EventTargetMarker(TLBaseEvent data, ITLUnit? unit)
    {
        // The rings change for all allies of the chosen unit; without such a unit the list is
        // empty and nothing happens.
        var side = data.GetIntValueFlag(TLBaseEvent.TargMarkerFlags.Target) ? Target : unit;
        var marked = side?.GetAllyUnits() ?? [];
        for (var i = 0; i < marked.Count; i++)
            marked[i].Visibility.ShowRing(data.GetIntValueFlag(TLBaseEvent.TargMarkerFlags.Show), puid);
    }
}
