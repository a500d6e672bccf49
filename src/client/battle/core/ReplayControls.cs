/*
 * Turns the replay's buttons into pace and state. The OnTouch methods check whether the battle's
 * state allows the touch, while Pause and SetFast act without asking and both end in ApplyPace.
 */
using static Tessary.Battle.BattleManager;

namespace Tessary.Battle;

/// <summary>A replay's pace: double, paused, or left.</summary>
public sealed class ReplayControls(BattleManager battle)
{
    const int Duck = 100;

    public bool IsFast { get; private set; }
    public bool IsPaused { get; private set; }

    public void OnTouchFast(bool isOn)
    {
        if (!battle.IsNowState(StateType.Main)) return;
        BattleUtils.PlaySe2(BattleSoundIDs.Decide);
        SetFast(isOn);
    }

    public void OnTouchPause(bool isOn)
    {
        // Pausing needs the Main state, but going on is allowed in any, so a pause can't get
        // stuck.
        if ((isOn && !battle.IsNowState(StateType.Main)) || isOn == IsPaused) return;
        Pause(isOn);
        // The battle's own sounds are paused.
        GameSound.PlaySe(BattleSoundIDs.Decide);
    }

    public void OnTouchStop(bool isOn)
    {
        if (!battle.IsNowState(StateType.Main) || !isOn) return;
        BattleUtils.PlaySe2(BattleSoundIDs.Decide);
        battle.ReserveNextState(StateType.StopWatching);
    }

    public void Pause(bool isOn)
    {
        // Keeps Begin and End, and the ducking in and out, in pairs.
        if (isOn == IsPaused) return;
        IsPaused = isOn;
        ApplyPace();
        if (isOn)
        {
            battle.TimeStops.Begin(TimeStopCause.WatchingPause);
            GameSound.DuckInBgm(Duck);
        }
        else
        {
            battle.TimeStops.End(TimeStopCause.WatchingPause);
            GameSound.DuckOutBgm(Duck);
        }
    }

    public void SetFast(bool isOn)
    {
        IsFast = isOn;
        ApplyPace();
    }

    /// <summary>
    /// A pause doesn't set the scale to 0; the time stop holds the battle. IsFast is kept, so
    /// double pace returns afterwards.
    /// </summary>
    void ApplyPace() => Time.Scale = IsFast && !IsPaused ? 2 : 1;
}
