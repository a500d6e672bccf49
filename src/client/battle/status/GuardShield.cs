namespace Tessary.Battle.Unit;

/// <summary>What a unit's guard holds off before it breaks. It grows with the unit's HP.</summary>
public sealed class GuardShield
{
    BuffAddMul edit;

    public int Now { get; set; }
    public int Max { get; private set; }

    /// <summary>The shares that the guard took off the last hit.</summary>
    public float PhysicalShare { get; set; }

    public float MagicalShare { get; set; }

    public void Fill(int maxHp) => Now = Max = MaxFor(maxHp);

    /// <summary>A unit that took its gauges over from an earlier phase has never filled them.</summary>
    public void FitIfNew(int maxHp)
    {
        if (Max == 0) Max = MaxFor(maxHp);
    }

    public void Refill() => Now = Max;

    public void Wear(int value) => Now -= Math.Clamp(value, 0, Now);

    public void ForgetHit() => PhysicalShare = MagicalShare = 0;

    /// <summary>A change of the last value alone isn't applied.</summary>
    public void Edit(int maxHp, in BuffAddMul edit)
    {
        if (edit.add == this.edit.add && edit.mul == this.edit.mul) return;
        var before = MaxFor(maxHp);
        this.edit = edit;
        var gain = MaxFor(maxHp) - before;
        Max = Math.Max(Max + gain, 1);
        Now += Math.Max(gain, 0);
    }

    int MaxFor(int maxHp) => Math.Max(edit.Calc((int)(BattleConstants.GuardShieldRatio * maxHp)), 1);

    public void CopyFrom(GuardShield other)
    {
        Now = other.Now;
        Max = other.Max;
    }

    public int[] Save() => [Now, Max, edit.add, edit.mul, edit.postAdd];

    public void Restore(ReadOnlySpan<int> saved)
    {
        Now = saved[0];
        Max = saved[1];
        edit = new(saved[2], saved[3], saved[4]);
    }
}
