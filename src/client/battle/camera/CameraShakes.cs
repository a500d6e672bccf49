/*
 * Runs two shakes on one VibeController: one for hits and scripts, and one of higher priority for
 * timelines. Follow files a timeline's clip, and StepTimelines plays the last wish one frame
 * further. BattleCameraManager calls UpdateMe before its state steps, so what StepTimelines sets
 * there reaches the target at the next update.
 */
using Ovrane.Timeline;
using Tessary.Battle.Vibration;

namespace Tessary.Battle;

/// <summary>Shakes of hits and scripts, and above them those of timelines.</summary>
public sealed class CameraShakes
{
    const int HitShake = 0, HitPriority = 1, TimelineShake = 1, TimelinePriority = 2;
    const float MasterSpeedScale = 8, DefaultSpeed = 5, Decay = 0.2f;

    record struct Wish(int Puid, int Length, TLVectorCurve Amplitude, TLFloatCurve? Speed, int Elapsed);

    readonly VibeController vibration = new();

    /// <summary>The newest timeline's stands last and runs; the others wait.</summary>
    readonly List<Wish> wishes = [];

    /// <param name="target">What is shaken.</param>
    public void UpdateMe(Transform target) => vibration.UpdateMe(BattleConstants.Fps, target);

    /// <param name="vibrationId">Of a row; one that doesn't exist does nothing.</param>
    public void Hit(int vibrationId)
    {
        if (MstManager.Instance.GetVibrationMst(vibrationId) is not { } row) return;
        Start(ShakeMode.Vertical, row.Width, row.Speed * MasterSpeedScale);
        // Called right after the start: the delay lets the shake run for row.Time, turned into
        // frames, before it fades.
        Stop(row.Time * BattleConstants.Fps, Decay);
    }

    public void Start(ShakeMode mode, float width, float speed) =>
        vibration.StartShake(HitShake, HitPriority, mode, width, speed);

    public void Stop(float delay, float decay) => vibration.StopShake(HitShake, delay, decay);

    public void SetOffset(Vector3 offset) => vibration.SetOffset(offset);

    /// <summary>A timeline has one at a time.</summary>
    public void Follow(int puid, TLGeneralClip clip)
    {
        if (clip.shakeAmplitude is { } amplitude)
        {
            amplitude.Init();
            clip.shakeSpeed?.Init();
            // One wish for each puid also keeps the order below free of ties.
            wishes.RemoveAll(wish => wish.Puid == puid);
            wishes.Add(new(puid, clip.len, amplitude, clip.shakeSpeed, 0));
            wishes.Sort(static (a, b) => a.Puid - b.Puid);
        }
        StepTimelines();
    }

    public void StepTimelines()
    {
        // This is a copy, so Elapsed lasts only once it is written back. Wishes further up the
        // list don't age.
        if (wishes is not [.., var last]) return;
        var time = BattleConstants.Fps * last.Elapsed;
        var width = last.Amplitude.Evaluate(time);
        // Without a speed curve the speed is 5.
        var speed = last.Speed?.Evaluate(time, DefaultSpeed) ?? DefaultSpeed;
        if (last.Elapsed == 0) vibration.StartShake(TimelineShake, TimelinePriority, width, speed);
        else vibration.SetParameter(TimelineShake, width, speed);
        // A Length of 3 plays frames 0, 1 and 2, then stops and leaves the list. A Length of 1 or
        // less starts and stops in the same step.
        if (++last.Elapsed < last.Length) wishes[^1] = last;
        else
        {
            vibration.StopShake(TimelineShake, 0, Decay);
            wishes.RemoveAt(wishes.Count - 1);
        }
    }
}
