/*
 * Feeds one vibration controller from two sources, each with its own slot and priority. Hits and
 * scripts start and stop theirs directly, while timelines register curves that are sampled step by
 * step. Only the last entry of the sorted list is sampled and counted on; when it ends it is
 * removed, and the next call turns to the one before it.
 */
using Ovrane.Timeline;
using Tessary.Battle.Vibration;

namespace Tessary.Battle;

/// <summary>Shakes of hits and scripts, and above them those of timelines.</summary>
public sealed partial class BattleCameraManager
{
    const int HitShake = 0, HitShakePriority = 1, TimelineShake = 1, TimelineShakePriority = 2;
    const float MasterSpeedScale = 8, DefaultShakeSpeed = 5, ShakeDecay = 0.2f;

    record struct TLVibrationContext(int puid, bool isForced, int length, TLVectorCurve cvAmplitude,
        TLFloatCurve? cvSpeed, int elapsed);

    readonly VibeController vibration = new();

    /// <summary>The newest timeline's stands last and runs; the others wait.</summary>
    readonly List<TLVibrationContext> vibrations = [];

    /// <summary>
    /// Time is in steps, and Fps, the seconds of one step, makes it the delay after which the shake
    /// fades. An unknown id does nothing.
    /// </summary>
    public void SetShake(int vibrationId)
    {
        if (MstManager.Instance.GetVibrationMst(vibrationId) is not { } row) return;
        StartShake(ShakeMode.Vertical, row.Width, row.Speed * MasterSpeedScale);
        StopShake(row.Time * BattleConstants.Fps, ShakeDecay);
    }

    public void StartShake(ShakeMode mode, float width, float speed) =>
        vibration.StartShake(HitShake, HitShakePriority, mode, width, speed);

    public void StopShake(float delay, float decay) => vibration.StopShake(HitShake, delay, decay);

    public void SetShakeOffset(Vector3 offset) => vibration.SetOffset(offset);

    public void SetTimelineShake(int puid, TLGeneralClip clip)
    {
        // In a last attack only the locked timeline may shake. Otherwise the conditions bite in
        // boss mode alone, where an unforced clip needs unit skill cameras enabled and no enemy's
        // skill in view.
        var isWanted = inLastAttack
            ? puid == lockedPuid
            : !BossCameraMode || clip.isForcedVibe || !IsEnemySkillCamera && EnableUnitSkillCamera;
        if (!isWanted) return;
        RegisterVibration(puid, clip, clip.isForcedVibe);
        UpdateVibrations();
    }

    static int CompareVibration(TLVibrationContext a, TLVibrationContext b) => a.puid - b.puid;

    void RegisterVibration(int puid, TLGeneralClip clip, bool isForced)
    {
        if (clip.shakeAmplitude is not { } amplitude) return;
        amplitude.Init();
        clip.shakeSpeed?.Init();
        // Keeps one entry per puid, so a timeline's new clip replaces its old one; going
        // backwards, a removal shifts no entry still to be checked.
        for (var i = vibrations.Count - 1; i >= 0; i--)
            if (vibrations[i].puid == puid) vibrations.RemoveAt(i);
        vibrations.Add(new(puid, isForced, clip.len, amplitude, clip.shakeSpeed, 0));
        vibrations.Sort(CompareVibration);
    }

    void UpdateVibrations()
    {
        if (vibrations is not [.., var last]) return;
        var time = BattleConstants.Fps * last.elapsed;
        var width = last.cvAmplitude.Evaluate(time);
        var speed = last.cvSpeed?.Evaluate(time, DefaultShakeSpeed) ?? DefaultShakeSpeed;
        if (last.elapsed == 0) vibration.StartShake(TimelineShake, TimelineShakePriority, width, speed);
        else vibration.SetParameter(TimelineShake, width, speed);
        // The entry is a struct and last a copy, so the count must be written back. With length 3
        // it samples steps 0, 1 and 2, and stops in that third call.
        if (++last.elapsed < last.length) vibrations[^1] = last;
        else
        {
            vibration.StopShake(TimelineShake, 0, ShakeDecay);
            vibrations.RemoveAt(vibrations.Count - 1);
        }
    }
}
