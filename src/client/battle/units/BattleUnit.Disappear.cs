/*
 * Takes a unit off the field in the manner its AppearType asks for and tells the caller when it is
 * gone. Disappear stores the request and asks for the Disappear state. On Enter,
 * UnitStateDisappear starts the matching motion on appearSM; on Execute it waits while UpdateShow
 * returns true, then hides the unit, leaves the state and calls back. The fields hold a single
 * request, so another call before the end replaces the callback of the first.
 */
using static Ovrane.StateMachineDelegator;

namespace Tessary.Battle.Unit;

// Leaving the field.
public abstract partial class BattleUnit
{
    Action<BattleUnit>? disappearCallback;

    public void Disappear(AppearType type, int duration, Action<BattleUnit>? callback)
    {
        (appearType, appearDuration, disappearCallback) = (type, duration, callback);
        // IsAway also makes ForceReset return early, so a unit on its way out is not put back to
        // idle.
        Presence.IsAway = shouldBeShowStatus = false;
        Presence.IsLeaving = true;
        RequestState(UnitState.Disappear);
    }

    /// <summary>
    /// Called once the unit is hidden, before IsLeaving is cleared and the callback runs.
    /// </summary>
    public virtual void OnDisappared() { }

    void UnitStateDisappear(Signal signal)
    {
        switch (signal)
        {
            case Signal.Enter:
                appearSM.Stop();
                // A dead unit, or type None, gets no motion here; the stop above has already ended
                // any earlier one.
                if (appearType != AppearType.None && Status.IsAlive) BeginDisappear();
                break;
            case Signal.Execute:
                if (UpdateShow()) break;
                Show(false, true, false);
                OnDisappared();
                Presence.IsLeaving = false;
                state.Transition(null);
                nowState = UnitState.None;
                // Comes last, so a state that the callback asks for is not wiped by the lines
                // above.
                Callbacks.CallOnce(ref disappearCallback, this);
                break;
        }
    }

    void BeginDisappear()
    {
        switch (appearType)
        {
            case AppearType.Quick:
                Show(false, true, true);
                appearSM.Run(Steps(0));
                break;
            case AppearType.Run:
                appearSM.Run(RunOut());
                break;
            case AppearType.Jump:
                appearSM.Run(JumpOut());
                break;
            case AppearType.Enemy:
                PlayAppearEffect(BattleConstants.MonsterAppearEffectID, 0, stopFrame: 70);
                appearSM.Run(Sink());
                break;
            case AppearType.Summon:
                PlayAppearEffect(BattleConstants.NpcAppearEffectID, SummonColor, stopFrame: 90);
                appearSM.Run(FadeInEffect());
                break;
            default:
                Rindle.SetDeathAlpha(0, appearDuration);
                // Darkening ends before the fade does: with a duration of 30 it takes 20 frames.
                Rindle.FadeDimmedColor(Color.Black, 2 * appearDuration / 3);
                appearSM.Run(Steps(appearDuration - 1));
                break;
        }
    }

    IEnumerator RunOut()
    {
        PlanWay(position.ToVector3(), CalcOutOfSightPosition(BattleUtils.OppositDir(Direction)));
        PlayMoveMotion();
        var fades = false;
        foreach (var time in SharesOf(appearDuration))
        {
            ApplyAppearPosition(time, 0);
            // The flag is set after the test, so the fade starts once, at the first share of 0.7
            // or more.
            if (!fades && time >= 0.7f) Rindle.SetDeathAlpha(0, 10);
            fades = time >= 0.7f;
            yield return null;
        }
        Arrive();
    }

    IEnumerator JumpOut()
    {
        PlanWay(position.ToVector3(), CalcOutOfSightPosition(Direction));
        foreach (var time in SharesOf(crouchTime))
        {
            Crouch(time, deepestAt: 0.8f);
            yield return null;
        }
        ApplyScale();
        yield return null;
        // The crouch is part of the duration: 40 frames with a crouch of 10 leave 30 for the
        // flight, whose second half is a 15-frame fade.
        var (flight, fades) = (appearDuration - crouchTime, false);
        foreach (var time in SharesOf(flight))
        {
            ApplyAppearPosition(time, appearJumpHeight * time);
            if (!fades && time >= 0.5f) Rindle.SetDeathAlpha(0, (int)(flight / 2));
            fades = time >= 0.5f;
            yield return null;
        }
        ApplyAppearPosition(1, appearJumpHeight);
        EndAppear(0);
    }

    IEnumerator Sink()
    {
        const int DarkenFrames = 20, SinkFrames = 30;
        Rindle.FadeDimmedColor(Color.Black, DarkenFrames);
        for (var step = 1; step < DarkenFrames + SinkFrames; step++)
        {
            // Negative until step 20, so the clamp keeps the full height while the unit darkens;
            // only then does it shrink.
            var sunk = Math.Clamp((step - DarkenFrames) / GrowFrames, 0, 1);
            SetLocalScale(1, Easing.OutCubic(1, 0, sunk), 1);
            yield return null;
        }
    }

    /// <summary>
    /// The unit itself fades out here: its alpha goes to 0 over 20 frames, hidden in the summoning
    /// effect.
    /// </summary>
    IEnumerator FadeInEffect()
    {
        const int FadeStart = 60, FadeFrames = 20;
        yield return Steps(FadeStart - 1);
        Rindle.SetDeathAlpha(0, FadeFrames);
        yield return Steps(MaterializeFrames - FadeStart);
    }
}
