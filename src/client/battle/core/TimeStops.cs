/*
 * Halts and resumes bullets, effects and timelines while at least one cause is set, and the
 * battle's timer for a subset of the causes. Begin and End change one bit in each of two masks;
 * the managers and the timer are called just when their mask turns from zero to non-zero or back.
 * Plays of timelines are tracked apart, by puid: they hold the timer but leave IsAny as it is.
 */
using Tessary.Battle.Bullet;
using Tessary.Battle.Effect;

namespace Tessary.Battle;

public enum TimeStopCause
{
    Slomo = 1, Menu, Target, Break, CutIn, Summon, Final, QuestLua, WatchingPause, WatchingSuspend, Tutorial, Timeline,
}

/// <summary>Time stands still until the last cause is gone. Some of them hold the battle's clock, too.</summary>
public sealed class TimeStops(BattleManager battle)
{
    /// <summary>
    /// Slomo, Break, Final and QuestLua are not among them, so under these alone the timer runs on.
    /// </summary>
    static readonly int clockCauses = Bits(TimeStopCause.Menu, TimeStopCause.Target, TimeStopCause.WatchingPause,
        TimeStopCause.WatchingSuspend, TimeStopCause.Tutorial, TimeStopCause.Timeline, TimeStopCause.Summon,
        TimeStopCause.CutIn);

    /// <summary>A bit for each.</summary>
    int causes, causesForClock;

    readonly HashSet<int> plays = [];

    public bool IsAny => causes != 0;

    /// <summary>Those of timelines that stop everybody else. Their fight goes on, without its clock.</summary>
    public IReadOnlyCollection<int> Plays => plays;

    public bool IsByPlay => plays.Count > 0;

    public bool IsBy(params ReadOnlySpan<TimeStopCause> any) => (causes & Bits(any)) != 0;

    /// <summary>
    /// A cause is a bit, not a count: begun twice, it is gone after one End.
    /// </summary>
    public void Begin(TimeStopCause cause)
    {
        Set(causes | Bits(cause));
        HoldClock(cause);
    }

    public void End(TimeStopCause cause)
    {
        Set(causes & ~Bits(cause));
        ReleaseClock(cause);
    }

    public void EndAll()
    {
        Set(0);
        SetForClock(0);
    }

    public void BeginPlay(int puid)
    {
        // Add is false for a puid that is held already. The first play takes the clock, and the
        // last to go gives it back.
        if (plays.Add(puid) && plays.Count == 1) HoldForPlays(true);
    }

    public void EndPlay(int puid)
    {
        if (plays.Remove(puid) && !IsByPlay) HoldForPlays(false);
    }

    void HoldForPlays(bool hold)
    {
        if (hold) HoldClock(TimeStopCause.Timeline);
        else ReleaseClock(TimeStopCause.Timeline);
        battle.Hud.TimeStopBossBreak(hold);
    }

    /// <summary>
    /// &amp; binds before |, so a cause outside clockCauses adds no bit.
    /// </summary>
    void HoldClock(TimeStopCause cause) => SetForClock(causesForClock | Bits(cause) & clockCauses);

    void ReleaseClock(TimeStopCause cause) => SetForClock(causesForClock & ~Bits(cause));

    static int Bits(params ReadOnlySpan<TimeStopCause> causes)
    {
        var bits = 0;
        foreach (var cause in causes) bits |= 1 << (int)cause;
        return bits;
    }

    void Set(int wanted)
    {
        var wasStopped = IsAny;
        causes = wanted;
        // Target (bit 8) joined by Menu (bit 4) gives 12: time stood still before and still does,
        // so the managers aren't called again.
        if (IsAny == wasStopped) return;
        if (wasStopped)
        {
            BulletManager.Instance.Resume();
            EffectManager.Instance.Resume(PauseFlag.TimeStop);
            battle.TimeLineMng.Resume();
        }
        else
        {
            BulletManager.Instance.Pause();
            EffectManager.Instance.Pause(PauseFlag.TimeStop);
            battle.TimeLineMng.Pause();
        }
    }

    void SetForClock(int wanted)
    {
        if (wanted != 0 && causesForClock == 0) battle.battleTimer.Pause();
        else if (wanted == 0 && causesForClock != 0) battle.battleTimer.Resume();
        causesForClock = wanted;
    }
}
