/*
 * Puts single buffs on a unit and checks the value that each one changes, both while it lasts and
 * after it is gone. `Give` adds a buff by its flag and `Take` removes it by its id; both step the
 * battle once, so that the unit has worked out its values anew before they are read.
 */
using Tessary.Battle.Log;
using static Tessary.Battle.Unit.BattleUnit;

namespace Vantrel.Tests;

/// <summary>What a buff changes about a unit is gone again with the buff.</summary>
public sealed class UnitBuffTests : UnitTest
{
    static Buff Give(BattleUnit unit, BuffFlag flag, params int[] values)
    {
        // Lasts for one wave, so it can't run out during a test.
        var edit = new LogEditParam { Info = new() { LifeType = LifeType.Wave, Life = 1 } };
        var buff = unit.GetBuff().AddFlag(flag, edit, values, unit, 0, 0, ProcTrigger.OnAddedBuff)!;
        Rig.Step();
        return buff;
    }

    static void Take(BattleUnit unit, Buff buff)
    {
        unit.ProcLogRemoveBuff(buff.Info.BuffUID);
        Rig.Step();
    }

    /// <summary>
    /// Levels lead to fixed weights and not to a sum: 1 gives 200, 7 gives 5000, and a level as low
    /// as -9 gives 0. Without the buff the weight is 100.
    /// </summary>
    [Theory]
    [InlineData(1, 200)]
    [InlineData(7, 5000)]
    [InlineData(-9, 0)]
    public void Targetability(int level, int weight)
    {
        var buff = Give(Hero, BuffFlag.Targetability, level);
        Assert.Equal(weight, Hero.BuffEffects.Targetability);
        Take(Hero, buff);
        Assert.Equal(100, Hero.BuffEffects.Targetability);
    }

    [Fact]
    public void NoMagicGetsCheaperThanOnePoint()
    {
        var magic = Friend.Status.MagicList[0];
        // Takes 99 percent off, which would fall below the least cost of 1000, the value of one
        // point.
        var buff = Give(Friend, BuffFlag.MpCostID, Ember, 0, -9900);
        Assert.Equal(1000, magic.CurrentCost);
        Take(Friend, buff);
        Assert.Equal(magic.Cost, magic.CurrentCost);
    }

    [Fact]
    public void AFixedSpeedOverrulesEdits()
    {
        var usual = Hero.BuffEffects.Speed;
        // An edit of 10000 adds the full speed once more. It is still in force when the fixed
        // value comes and must not double the 10.
        Give(Hero, BuffFlag.SpdEdit, 0, 10000);
        Assert.Equal(2 * usual, Hero.BuffEffects.Speed);
        Give(Hero, BuffFlag.SpdFix, 10, 0);
        Assert.Equal(10, Hero.BuffEffects.Speed);
    }

    [Fact]
    public void ForbiddenSkillsRefuseTapAndScriptButLeaveMagic()
    {
        // The skill is filled first, so that a refusal can only come from the buff; the last tap
        // proves that it was ready.
        Hero.Status.SkillList[0].RecoveryFull();
        var buff = Give(Hero, BuffFlag.Uncontrol, 0);
        Hero.Commands.CanActionBySkillType(SkillType.SkillTypeNorm, out _, out _, out var byProcess, out _);
        Assert.Equal((true, false, true), (byProcess, Hero.Commands.TouchSkillBtn(0), Hero.CanUseMagic()));
        Take(Hero, buff);
        Assert.True(Hero.Commands.TouchSkillBtn(0));
    }

    /// <summary>
    /// The order counts: the unit's own type stays first and the added one comes after it.
    /// </summary>
    [Fact]
    public void AnAddedTypeFollowsItsOwn()
    {
        var own = Hero.GetCharType();
        var added = Foe.GetCharType();
        var buff = Give(Hero, BuffFlag.AddCharaType, (int)added);
        Assert.Equal([own, added], Hero.Status.CharTypes);
        Take(Hero, buff);
        Assert.Equal([own], Hero.Status.CharTypes);
    }
}
