namespace Tessary.Battle.Common;

/// <summary>A gauge that fills with time, and may hold whole charges beside the one that is filling.</summary>
public sealed class TimerPoint
{
    public const float RecoveryCoefficient = 1000;

    public int Now;
    /// <summary>The points of one charge. A gauge without any never changes.</summary>
    public int Max;
    public int NowStack;
    public int MaxStack;

    readonly int recoveryTime;
    int elapsedTime;
    int recoveryValue;
    float recoveryFraction;

    /// <param name="time">Frames between two recoveries; 0 for none.</param>
    /// <param name="recovery">The points of one recovery.</param>
    public TimerPoint(int now, int max, int time, float recovery, int nowStack, int maxStack)
    {
        Now = now;
        Max = max;
        NowStack = nowStack;
        MaxStack = maxStack;
        recoveryTime = time;
        Recovery = recovery;
    }

    public float Recovery
    {
        get => recoveryValue / RecoveryCoefficient;
        set => recoveryValue = (int)(RecoveryCoefficient * value);
    }

    public bool IsMax => NowStack >= MaxStack && Now >= Max;

    /// <summary>In charges.</summary>
    public float ValueNormalized => (Max > 0 ? (float)Now / Max : 0) + NowStack;

    public bool UpdateMe() => TimeElapsedRecovery(0, 0);

    public bool UpdateMeWithAddMul(int add, int mul) => TimeElapsedRecovery(add, mul);

    /// <summary>One frame.</summary>
    /// <param name="add">In thousandths of a point.</param>
    /// <param name="mul">In ten-thousandths.</param>
    /// <returns>It recovered in this frame.</returns>
    public bool TimeElapsedRecovery(int add, int mul)
    {
        if (recoveryTime == 0 || IsMax || ++elapsedTime < recoveryTime) return false;
        IncPoint((mul * 0.0001f + 1) * (add + recoveryValue) / RecoveryCoefficient);
        elapsedTime = 0;
        return true;
    }

    /// <summary>A charge that is just full becomes a stack with the next point.</summary>
    public void IncPoint(float points)
    {
        if (Max == 0) return;
        var sum = recoveryFraction + points;
        var whole = MathF.Floor(sum);
        recoveryFraction = sum - whole;
        var now = Now + (long)whole;
        if (now > Max)
        {
            var stacks = NowStack + now / Max;
            now = stacks > MaxStack ? Max : now % Max;
            NowStack = (int)Math.Min(stacks, MaxStack);
        }
        Now = (int)Math.Clamp(now, 0, Max);
    }

    public void DecPoint(int points)
    {
        if (Max == 0) return;
        var rest = (long)Now - points;
        if (rest <= 0 && NowStack > 0)
        {
            var drawn = (int)Math.Clamp((Max - 1 - rest) / Max, 1, NowStack);
            NowStack -= drawn;
            rest += (long)drawn * Max;
        }
        Now = (int)Math.Clamp(rest, 0, Max);
    }

    public void FullCharge()
    {
        Now = Max;
        NowStack = MaxStack;
    }

    /// <param name="mul">A share of all that the gauge can hold.</param>
    public void Edit(int add, float mul)
    {
        if (Max == 0) return;
        var capacity = (float)Max * (MaxStack + 1);
        var total = Math.Max(recoveryFraction + (Now + Max * NowStack) + (capacity * mul + add), 0);
        if (total >= capacity)
        {
            FullCharge();
            recoveryFraction = 0;
        }
        else
        {
            Now = (int)total % Max;
            NowStack = (int)total / Max;
            recoveryFraction = total % 1;
        }
    }

    public void DropFraction()
    {
        recoveryFraction = 0;
        elapsedTime = 0;
    }
}
