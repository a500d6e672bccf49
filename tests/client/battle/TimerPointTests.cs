/*
 * Checks the gauge that fills with points and keeps whole fillings as stacks, and the skill that
 * recovers through one. Gauge makes one that holds 1000 points and at most two stacks, so a total
 * reads as points plus 1000 per stack. The tests cover filling, spending, fractions and bounds,
 * then a skill's recovery over sixty frames.
 */
using Tessary.Battle.Data;

namespace Vantrel.Tests;

public sealed class TimerPointTests
{
    /// <summary>
    /// Exactly 1000 stays as a full gauge and only more than that makes a stack. 5000 exceeds what
    /// fits, so both numbers stop at their limits.
    /// </summary>
    [Theory]
    [InlineData(1000, 1000, 0)]
    [InlineData(2500, 500, 2)]
    [InlineData(5000, 1000, 2)]
    public void WhatOverflowsBecomesStacks(int points, int now, int stacks)
    {
        var gauge = Gauge(0, 0);
        gauge.IncPoint(points);
        Assert.Equal((now, stacks), (gauge.Now, gauge.NowStack));
    }

    /// <summary>
    /// Stacks are broken up to pay: 500 + 2 * 1000 - 1700 = 800. A remainder of exactly 1000 stays
    /// as points, not as a stack, and a cost beyond the total leaves zero.
    /// </summary>
    [Theory]
    [InlineData(1000, 1, 1000, 1000, 0)]
    [InlineData(500, 1, 1000, 500, 0)]
    [InlineData(500, 0, 1000, 0, 0)]
    [InlineData(500, 2, 1700, 800, 0)]
    [InlineData(500, 1, 4200, 0, 0)]
    public void SpendingDrawsOnStacks(int before, int stacksBefore, int cost, int now, int stacks)
    {
        var gauge = Gauge(before, stacksBefore);
        gauge.DecPoint(cost);
        Assert.Equal((now, stacks), (gauge.Now, gauge.NowStack));
    }

    [Fact]
    public void FractionsAreCarriedBothWays()
    {
        var gauge = Gauge(500, 0);
        // Each step is less than a point, so the change shows only if the rest is kept: 8 * 0.25 =
        // 2.
        for (var i = 0; i < 8; i++) gauge.IncPoint(-0.25f);
        Assert.Equal(498, gauge.Now);
        for (var i = 0; i < 8; i++) gauge.IncPoint(0.25f);
        Assert.Equal(500, gauge.Now);
    }

    [Fact]
    public void NothingTakesItOutOfBounds()
    {
        var gauge = Gauge(0, 0);
        // The fixed seed repeats the same run. Amounts are negative about half the time, for
        // spending too.
        var dice = new Random(1);
        for (var i = 0; i < 5000; i++)
        {
            var amount = dice.Next(-4000, 4000);
            if (i % 3 == 0) gauge.IncPoint(amount + 0.3f);
            else if (i % 3 == 1) gauge.DecPoint(amount);
            else gauge.Edit(amount, dice.NextSingle() - 0.5f);
            Assert.InRange(gauge.Now, 0, gauge.Max);
            Assert.InRange(gauge.NowStack, 0, gauge.MaxStack);
        }
    }

    /// <summary>
    /// Factors are ten-thousandths: (1000 + 500) * 2 = 3000. An interval of 2000 multiplies by 1.2,
    /// while -2000 divides by it, giving 833. A factor below zero stops recovery and does not drain
    /// the gauge.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 0, 999)]
    [InlineData(0, 0, 2000, 1200)]
    [InlineData(0, 0, -2000, 833)]
    [InlineData(500, 10000, 0, 3000)]
    [InlineData(0, -20000, 0, 0)]
    public void ASkillRecoversInASecondWhatItsBuffsAllow(int add, int mul, int interval, int points)
    {
        var skill = new BattleSkill(new() { Sp = 9000 }, 1, 0)
        {
            SpRecovEdit = new(add, mul, 0), SpRecovInterval = interval,
        };
        skill.CalcSpRecover();
        for (var frame = 0; frame < 60; frame++) skill.UpdateMe();
        // One point of slack allows for rounding over sixty float additions.
        Assert.InRange(skill.Sp.Now, points - 1, points);
    }

    static TimerPoint Gauge(int now, int stacks) => new(now, 1000, 1, 16.666666f, stacks, 2);
}
