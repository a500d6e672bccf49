using static Tessary.Battle.Unit.BattleUnit;

namespace Tessary.Battle;

/// <summary>The camera stays close to a newly operated unit, for a moment or until its skill is over.</summary>
sealed class LeaderZoom
{
    enum Phase { None, In, Stay }

    Phase phase;
    float timer, heldTime, leastHeldTime;

    /// <summary>That unit has been seen doing something else.</summary>
    bool hasLeftSkill;

    /// <summary>The zoom stays while the unit uses its skill.</summary>
    public bool IsHeld { get; private set; }

    /// <param name="time">In seconds, of the way there.</param>
    public void Begin(float time)
    {
        phase = Phase.In;
        timer = time;
    }

    /// <param name="leastTime">In seconds, if its skill is over sooner.</param>
    public void Hold(float leastTime)
    {
        phase = Phase.In;
        timer = float.PositiveInfinity;
        IsHeld = true;
        heldTime = 0;
        leastHeldTime = leastTime;
        hasLeftSkill = false;
    }

    public void End()
    {
        IsHeld = false;
        phase = Phase.None;
    }

    /// <returns>It has been close for so long.</returns>
    public bool Step(float time, float stay)
    {
        if (phase == Phase.None) return false;
        if (phase == Phase.Stay) return (timer += time) >= stay;
        if ((timer -= time) < 0)
        {
            phase = Phase.Stay;
            timer = 0;
        }
        return false;
    }

    /// <param name="state">What the unit does.</param>
    /// <returns>The hold is over, and the camera goes back.</returns>
    public bool StepHold(float time, UnitState state)
    {
        heldTime += time;
        if (!hasLeftSkill && state is UnitState.Main or UnitState.Wait) return false;
        if (heldTime >= leastHeldTime || state == UnitState.Main) return true;
        hasLeftSkill = true;
        return false;
    }
}
