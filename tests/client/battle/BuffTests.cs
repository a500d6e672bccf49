/*
 * Checks how long buffs and their flags last, how a barrier is used up, and how edits combine into
 * a status. Buff is driven directly: ActivateFlag adds entries, while UpdateMe, Cleanup,
 * ReduceAmount or Deactivate ends them. UpdateMe returns true in the step in which the buff is
 * over.
 */
namespace Vantrel.Tests;

public sealed class BuffTests
{
    static readonly BuffCombineInfo second = new(BuffCombineType.SingleInt, 1);

    [Theory]
    [InlineData(1, 2)]
    [InlineData(5, 6)]
    [InlineData(-1, null)]
    public void AFrameBuffEndsInTheStepAfterItsLast(int life, int? endsAt)
    {
        var buff = new Buff { Info = new() { LifeType = LifeType.Frame, Life = life } };
        // The predicate ignores the number and only advances the buff by a step, stopping at the
        // first true. The cast to int? turns "not within 20 steps" into null instead of 0.
        Assert.Equal(endsAt, Enumerable.Range(1, 20).Cast<int?>().FirstOrDefault(_ => buff.UpdateMe()));
    }

    [Fact]
    public void AScriptKeepsAnEntryForEachFlagAndKey()
    {
        var buff = new Buff { byScript = true };
        foreach (int[] values in (int[][])[[1, 20], [2, 30], [1, 50]])
            buff.ActivateFlag(BuffFlag.ElemResist, second, LifeType.Ever, 0, values, 1);
        // The first value is the key: [1, 50] replaces [1, 20] in its place and [2, 30] gets an
        // entry of its own. Entry 0 does not come from these calls and outlasts Deactivate, hence
        // the count of 1 below.
        Assert.Equal([[1, 50], [2, 30]], buff.opes.Skip(1).Select(entry => entry.values));
        Assert.True(buff.CanCoexist);

        buff.Deactivate();
        Assert.Equal((1, -1, true), (buff.numFlags, buff.FindFlag(BuffFlag.ElemResist), buff.IsWaiting));
    }

    /// <summary>
    /// Each level here ends flags of its own kind and spares the next: Process spares Transient,
    /// Transient spares Simulate, Simulate spares Wave. The buff itself lasts for ever, yet without
    /// its only flag it is no longer active.
    /// </summary>
    [Theory]
    [InlineData(LifeType.Process, Buff.CleanLevel.Process, false)]
    [InlineData(LifeType.Transient, Buff.CleanLevel.Process, true)]
    [InlineData(LifeType.Transient, Buff.CleanLevel.Transient, false)]
    [InlineData(LifeType.Simulate, Buff.CleanLevel.Transient, true)]
    [InlineData(LifeType.Wave, Buff.CleanLevel.Simulate, true)]
    public void CleaningEndsWhatWasMeantForOneProcess(LifeType life, Buff.CleanLevel level, bool stays)
    {
        var buff = new Buff { Info = new() { LifeType = LifeType.Ever, Life = -1 } };
        buff.ActivateFlag(BuffFlag.OfcDmgPower, second, life, -1, null, 0);
        buff.Cleanup(level);
        Assert.Equal(stays, buff.IsActive);
    }

    [Fact]
    public void ABarrierAbsorbsUntilItIsUsedUp()
    {
        var buff = new Buff { Info = new() { LifeType = LifeType.Ever, Life = -1 } };
        buff.ActivateFlag(BuffFlag.KBBarrier, second, LifeType.Amount, -1, [100], 0);
        // The result is what gets past the barrier: 150 - 100 = 50, and a simulated hit leaves the
        // 100 untouched. Then 60 leaves 40, the next 60 lets 20 through, and the spent barrier
        // stops nothing.
        Assert.Equal((50, 100), (buff.ReduceAmount(150, simulated: true), buff.GetAmount()));
        Assert.Equal((0, 40), (buff.ReduceAmount(60, false), buff.GetAmount()));
        Assert.Equal(20, buff.ReduceAmount(60, false));
        Assert.True(buff.UpdateMe());
        Assert.Equal(60, buff.ReduceAmount(60, false));
    }

    /// <summary>
    /// The strongest stands in the middle, so keeping merely the first or the last would fail. For
    /// a debuff the lowest factor wins.
    /// </summary>
    [Theory]
    [InlineData(false, new[] { 3000, 5000, 1000 }, 5000)]
    [InlineData(true, new[] { -1000, -5000, -3000 }, -5000)]
    public void OfAGroupTheStrongestEditCounts(bool isDebuff, int[] factors, int strongest)
    {
        var slot = new BuffOption();
        foreach (var mul in factors) Buff.CombineOptionAddMul(ref slot, 1000, [0, mul], 0, 0, isDebuff);
        Assert.Equal(strongest, slot.AddMul.mul);
    }

    [Fact]
    public void EditsAreSummedExceptSuperArmourAndAFixedSpeed()
    {
        var status = new StatusParam { Hp = 1, Atk = 200, Spd = 100 };
        List<LogEditParam> edits =
        [
            new() { StatType = StatusType.Atk, Mul = 1000 }, new() { StatType = StatusType.Atk, Mul = 600 },
            new() { StatType = StatusType.SuperArmor, PostAdd = 30 },
            new() { StatType = StatusType.SuperArmor, PostAdd = 10 },
            new() { StatType = StatusType.CastSuperArmor, Add = 5 },
        ];
        ProcStatus.EvaluateAddMuls(ref status, edits);
        // Factors are ten-thousandths and are added before use: 200 * 1.16 = 232, where
        // compounding would give 233. Super armour takes the larger of 30 and 10, not their sum.
        Assert.Equal((232, 30, 5, 100), (status.Atk, status.SuperArmor, status.CastSuperArmor, status.Spd));

        ProcStatus.EvaluateAddMuls(ref status, [new() { StatType = LogEditParam.SpeedOverride, Add = 1, PostAdd = 7 }]);
        // The override's PostAdd becomes the speed outright; neither the old 100 nor Add counts.
        Assert.Equal(7, status.Spd);
    }
}
