/*
 * Checks what a hit does to HP, statuses and buffs, from the bare damage formula up to whole hits
 * with guards, barriers, last stands, counters and passives. TheCurve calls
 * ProcessUtils.CalcDamage alone; the other tests call Start, which opens a battle and wraps it in
 * a Duel. They give buffs or passives, strike, and compare the HP lost or left with numbers worked
 * out from 1000 attack and 100,000 HP. Damage is applied as the battle steps, so tests that lower
 * HP themselves call Settle before the next blow.
 */
using Tessary.Battle.Log;
using Tessary.Battle.Process;
using static Tessary.Battle.Common.ProcOpeType;
using static Tessary.Battle.Common.ProcTrigger;

namespace Vantrel.Tests;

public sealed class HitTests : BattleTest
{
    /// <summary>
    /// Powers and chances are counted in ten-thousandths, so 15000 is 1.5 times, while element
    /// resistance is in plain percent.
    /// </summary>
    const int All = ProcessWork.Pct100, Fire = (int)ElementType.Fire;

    static Duel Start()
    {
        // The battle must stand before the Duel is made, since its constructor steps Rig and
        // levels the units' values.
        Spar([new(Ren), new(Hina)], Drop, Drop);
        return new(Rig);
    }

    /// <summary>
    /// Fractions are dropped, not rounded: for 200 against 80 the curve gives 131.22, and times
    /// 2.106 and 0.95 that is 262.5, expected as 262. No attack gives 0 here, without the minimum
    /// of 1 that a whole hit keeps.
    /// </summary>
    [Theory]
    [InlineData(48, 6, false, 1, 0.9f, 37)]
    [InlineData(48, 6, false, 1, 1, 42)]
    [InlineData(48, 6, true, 1, 0.9f, 39)]
    [InlineData(48, 6, true, 1, 1, 44)]
    [InlineData(200, 80, false, 2.106f, 0.95f, 262)]
    [InlineData(200, 80, true, 2.106f, 0.95f, 310)]
    [InlineData(0, 80, false, 1, 1, 0)]
    public void TheCurve(int atk, int def, bool critical, float ratio, float spread, int damage) =>
        Assert.Equal(damage, ProcessUtils.CalcDamage(atk, def, critical, ratio, spread));

    [Fact]
    public void AHitWithEverything()
    {
        var d = Start();
        // Attack falls to 200 and defence rises to 80. The factors are 1.5 for the power, 1.2 for
        // the passive, 1.3 for the resistance of -30 and 0.9 for the reduction, together 2.106.
        d.Buff(d.Own, AtkEdit, -800).Buff(d.Own, OverrideElement, Fire).Passive(d.Own, OnCalcAttack, DmgPower, 2000);
        d.Buff(d.Foe, DefEdit, 80).Buff(d.Foe, ElemResist, Fire, -30).Buff(d.Foe, ReductionPhysDmg, 1000);
        int[] Hits() => [.. Enumerable.Range(0, 40).Select(_ => d.Hit(new Made(PhysDmg, 15000)))];

        // 131.22 · 2.106, times 0.9 to 1.
        var open = Hits();
        // Forty hits must come near both ends of the spread, 248.7 and 276.3, so a spread that is
        // too narrow fails as well as one too wide.
        Assert.InRange(open.Min(), 248, 253);
        Assert.InRange(open.Max(), 271, 276);
        // The guard takes 40% off, which leaves 0.6 of the same ends: 149.2 to 165.8.
        d.Buff(d.Foe, AutoGuard, All, 4000);
        Assert.All(Hits(), damage => Assert.InRange(damage, 149, 166));
    }

    [Fact]
    public void DamageKeepsItsBoundsAndMoreDefenceNeverRaisesIt()
    {
        var d = Start();
        var last = int.MaxValue;
        foreach (var def in (int[])[0, 1, 500, 1000, 3000, 50_000, 1_000_000])
        {
            d.Foe.Status.UnitStatus.Def = def;
            // Recalculates with the new defence and refills the HP, so that the loss is not cut
            // short by what earlier hits left.
            Duel.Renew(d.Foe);
            // The same seed gives the same spread for each defence. Without it a lucky roll
            // against 1 could beat an unlucky one against 0.
            BattleRandom.Seed(7);
            var damage = d.Hit(new Made(PhysDmg, 20 * All));
            Assert.InRange(damage, 1, Math.Min(last, BattleConstants.DamageLimit));
            last = damage;
        }
        Assert.Equal(1, last);
    }

    [Fact]
    public void SharesOfVeryLargeHpDoNotOverflow()
    {
        // Start runs before Enemies[0] is read, so this is the new battle's foe, which d can't
        // name yet. It gets 1,000,000 HP; times 5000 that is 5,000,000,000, more than an int
        // holds, if the share is multiplied before it is divided.
        var d = Start().Buff(Enemies[0], MaxHpEdit, 900_000);
        Assert.Equal(BattleConstants.DamageLimit, d.Hit(new Made(PctDmg, 0, 5000)));
    }

    [Fact]
    public void HitsOfOneStepSpareALifeTogether()
    {
        var d = Start();
        d.Foe.Status.DecHp(Duel.FullHp - 100, false);
        d.Settle();
        // No step runs between the three, so each is made while the foe still has 100 HP. Any one
        // alone would leave 30; their sum of 210 must still leave 1.
        for (var i = 0; i < 3; i++) ProcessUtils.DoSimpleDamage(Battle, d.Foe, 70, saveLife: true);
        d.Settle(40);
        Assert.Equal(1, d.Foe.Status.GetHp());
    }

    [Fact]
    public void AHealInTheSameStepLeavesALastStandForLater()
    {
        var d = Start().Buff(Enemies[0], Endure, 0, 1);
        d.Foe.Status.DecHp(Duel.FullHp - 500, false);
        d.Settle();
        // The heal is not settled, so it lands in the same step as the blow below: 500 + 3000 -
        // 1000 = 2500. Taken alone, the blow would have used up the last stand.
        ProcessUtils.DoBulletProcess(Battle, d.Aim(d.Foe, d.Foe, new Made(PctRecover, 3000, 0)), d.Foe, null);
        d.Hit(new Made(FixDmg, 1000, 1000));
        Assert.Equal(2500, d.Foe.Status.GetHp());
        // 5000 against 2500 is deadly, and the 1 HP left shows that the last stand was still
        // unused.
        d.Hit(new Made(FixDmg, 5000, 5000));
        Assert.Equal(1, d.Foe.Status.GetHp());
    }

    [Theory]
    [InlineData(Endure, 1, 0, 1)]
    [InlineData(Reraise, 2000, 200, 1, 0, 30)]
    public void EachLastStandHoldsOnceHoweverOftenItIsGiven(ProcOpeType ope, int left, params int[] values)
    {
        // Each Buff call makes a row with its own id, so these are two separate last stands, good
        // for two falls. Again repeats the second one under its old id, and that must not bring it
        // back.
        var d = Start().Buff(Allies[0], ope, values).Buff(Allies[0], ope, values);
        Assert.Equal((left, left), (AfterABlow(), AfterABlow()));
        d.Again();
        Assert.Equal(0, AfterABlow());

        int AfterABlow()
        {
            // A fall ends all others.
            foreach (var buff in d.Own.GetBuff().GetBank(1)) buff.isProtected = true;
            // Leaves 1 HP so that a plain blow is sure to be deadly, even after a revival with
            // 2000.
            d.Own.Status.DecHp(d.Own.Status.GetHp() - 1, false);
            d.Settle();
            d.Hit(d.Foe, d.Own);
            // Gives a revival time to happen before the HP is read.
            d.Settle(300);
            return d.Own.Status.GetHp();
        }
    }

    [Fact]
    public void ABadStatusMeetsTheResistanceOfWhoeverGetsIt()
    {
        const int Rage = (int)BadStatusType.Rage, Poison = (int)BadStatusType.Poison;
        var d = Start().Buff(Allies[0], StatusResist, Poison, 2).Buff(Enemies[0], StatusResist, Rage, 2);
        // Both statuses go to the attacker, who resists only poison. Rage must stick although the
        // foe, whom the bullet hits, resists it.
        foreach (var status in (int[])[Rage, Poison])
            d.Hit(Duel.Blow, new(AddStat, status, 600) { To = ProcTargStat.SubjStat });
        Assert.True(d.Own.Status.IsBadStatus(BadStatusType.Rage));
        Assert.False(d.Own.Status.IsBadStatus(BadStatusType.Poison));
        // Scripts ask what came of it.
        Assert.Contains(new((int)AddStat, false), d.Bullet.ProcessSucceeds);
    }

    [Fact]
    public void AGuardThatABarrierMadeNeedlessIsOver()
    {
        var d = Start().Buff(Enemies[0], AutoGuard, All, 4000).Buff(Enemies[0], KBBarrier, 600);
        // The guard brings the blow down to 540 to 600, which the barrier of 600 takes whole.
        Assert.Equal(0, d.Hit());
        d.Foe.ProcLogRemoveBuff(new LogRemoveBuff(0, 0));
        // A guard left over from the first hit would show here as 540 to 600.
        Assert.InRange(d.Hit(), 900, 1000);
    }

    [Fact]
    public void ACountersPassiveIsShownWhenItBegins()
    {
        var d = Start();
        List<BtlLogType> shown = [];
        // Listens before the passive is given, so that showing it too early would be caught as
        // well.
        Battle.Processing += log =>
        {
            if (log.Type is BtlLogType.Counter or BtlLogType.ShowPassive) shown.Add(log.Type);
        };
        d.Passive(d.Own, new(Counter, All, 0) { When = WaveStart, To = ProcTargStat.SubjStat });
        var passive = d.Own.GetBuff().GetBank(1)[^1];
        passive.Info.PassiveID = 101;
        var chance = new BuffCombineInfo { type = BuffCombineType.Probability };
        passive.ActivateFlag(BuffFlag.Counter, chance, LifeType.Ever, -1, null, 1);
        d.Foe.SetPosition(d.Own.GetPosition() + new IntVector(1100, 0, 0));
        // Fixed damage is not countered, so neither log may have come by now.
        d.Hit(d.Foe, d.Own, new Made(FixDmg, 10, 10));
        Assert.Empty(shown);
        d.Hit(d.Foe, d.Own);
        Assert.Equal([BtlLogType.Counter, BtlLogType.ShowPassive], shown);
    }

    [Fact]
    public void PassivesOfBothSidesRunByPriorityAndEndWithTheHit()
    {
        var d = Start();
        d.Passive(d.Own, OnCalcAttack, DmgPower, All).Passive(d.Foe, OnCalcDamage, ReductionPhysDmg, 1000);
        d.Passive(d.Own, new(AtkEdit, 1000) { When = OnCalcAttack, To = ProcTargStat.BulletWork });
        // 1000 attack + 1000 from the bullet's edit, doubled by the power and cut by 10%, is 3600
        // at most. The second round would be higher if the edits of the first had stayed.
        for (var i = 0; i < 2; i++) Assert.InRange(d.Hit(), 3240, 3600);

        Assert.Null(ProcessWork.current);
        Assert.Equal(0, ProcessLuaExecuter.ProcNest);
        Assert.Equal(1000, d.Own.GetMaxStatus(StatusType.Atk, true));
        Assert.All(Allies.Concat(Enemies),
            unit => Assert.DoesNotContain(unit.GetBuff().GetBank(1), buff => buff.IsActive));
    }

    /// <summary>
    /// Attack becomes 2000 and the blow still strikes with its own 100%.
    /// </summary>
    [Fact]
    public void ABulletsOwnProcessBeforeTheFormulaLeavesItsPowerAlone() => Assert.InRange(
        Start().Hit(new(AtkEdit, 1000) { When = OnCalcAttack, To = ProcTargStat.BulletWork }, Duel.Blow), 1800, 2000);

    [Fact]
    public void AMissedProcessKeepsTheOthersFromActing()
    {
        var d = Start();
        // The poison has a full chance of its own, so only the miss before it can hold it back.
        Assert.Equal(0, d.Hit(Duel.Blow with { Chance = 0 }, new(AddStat, (int)BadStatusType.Poison, 600)));
        Assert.False(d.Foe.Status.IsBadStatus(BadStatusType.Poison));
    }

    [Fact]
    public void APreviewTellsAllHitsAndLeavesNoTrace()
    {
        var d = Start();
        d.Buff(d.Foe, AutoGuard, All, 5000).Buff(d.Foe, Endure, 0, 1).Buff(d.Foe, KBBarrier, 10)
            .Buff(d.Foe, Counter, All, 0);
        d.Passive(d.Own, OnCalcAttack, DmgPower, All).Foe.Status.DecHp(Duel.FullHp - 100, false);
        d.Settle();
        // Taken after the settling, so that a difference later can come only from the preview.
        var before = Traces();

        // Three hits of 14000 / 3 each, doubled by the passive and halved by the guard.
        Assert.True(ProcessUtils.CalcSkillValue(d.Own, d.Foe, d.Own.Status.SkillList[0], out var damage, out var heal));
        Assert.Equal((0, before), (heal, Traces()));
        // 1260 to 1400 in all; the lower bound leaves room for the fractions that the three hits
        // drop.
        Assert.InRange(damage, 1255, 1400);
        d.Settle(60);
        Assert.Equal((100, Duel.FullHp), (d.Foe.Status.GetHp(), d.Own.Status.GetHp()));
        // From 100 HP down to 1: the preview has not used up the last stand.
        Assert.Equal(99, d.Hit());

        string Traces() => string.Join(' ', Allies.Concat(Enemies).Select(unit => (
            unit.damageContext.GetHp(), unit.HitCounts.Hits, unit.Status.Guard.PhysicalShare,
            unit.Counter.IsReserved,
            string.Join(',', unit.GetBuff().GetBank(1).Select(buff => buff.IsActive ? buff.GetAmount() : -1)))));
    }

    [Fact]
    public void EveryBuffComesBackFromASaveAsTheOperationThatItWas()
    {
        var d = Start();
        // Gives a passive for each operation that has a flag, bound to a trigger that this test
        // doesn't raise.
        foreach (var row in ProcOpeInfo.list.Where(row => row.flags.Length > 0))
            d.Passive(d.Own, new(row.ope, 1, 0, 3) { When = AtGetItem });
        d.Buff(d.Own, AtkEdit, 50).Buff(d.Own, MaxMpEdit, 5).Buff(d.Own, ElemResist, Fire, 20);
        var buffs = Kinds();
        var status = d.Own.GetStatusParam().FinalStatus;

        // The whole save is collected before RestoreBuffs begins, so restoring can't disturb the
        // reading.
        d.Own.GetBuff().RestoreBuffs([.. d.Own.GetBuff().SaveRemainBuffs()]);
        // Forces the status to be worked out again from the restored buffs; otherwise the old
        // result could pass the comparison.
        d.Own.Status.battleDirty = true;
        d.Settle();
        Assert.Equal(buffs, Kinds());
        Assert.Equal(status, d.Own.GetStatusParam().FinalStatus);

        List<string> Kinds() =>
        [
            .. d.Own.GetBuff().GetBank(1).Select(buff =>
                $"{buff.ProcOpe!.GetType().Name} {buff.ProcOpe!.flag} {string.Join(',', buff.GetValues(0))}"),
        ];
    }
}
