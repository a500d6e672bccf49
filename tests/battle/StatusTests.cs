/*
 * Checks how health, bad statuses, passives and computed values hold up when a unit is hit,
 * replaced, cloned, added late or computed anew. Most tests use a Spar against a Scarecrow, change
 * one thing, step the rig past the moment when it could be undone, and compare with a value read
 * before. One test compares whole fights by their records instead.
 */
namespace Vantrel.Tests;

public sealed class StatusTests : BattleTest
{
    /// <summary>
    /// Steps after which a unit is taken to have finished appearing.
    /// </summary>
    const int Entrance = 180;

    [Fact]
    public void AMonsterThatIsHitInItsEntranceStaysHurt()
    {
        Spar([new(Ren)], Scarecrow);
        Rig.Step(Entrance);
        var monster = Enemies[0];
        var full = monster.Status.GetHp();
        // The monster has already come in once; a second entrance is started so that the blow
        // falls 10 steps into it.
        monster.Entrance.Appear(AppearType.Enemy, 0);
        Rig.Step(10);
        ProcessUtils.DoSimpleDamage(Battle, monster, 10, false);
        Rig.Step(Entrance);
        // The entrance must neither refill the health nor leave the monster stuck in its state.
        Assert.Equal((BattleUnit.UnitState.Idle, full - 10), (monster.nowState, monster.Status.GetHp()));
    }

    /// <summary>
    /// The flags say what is disabled: silence stops magic, a curse stops skills and a seal stops
    /// both.
    /// </summary>
    [Theory]
    [InlineData(BadStatusType.Silence, false, true)]
    [InlineData(BadStatusType.Curse, true, false)]
    [InlineData(BadStatusType.Seal, true, true)]
    public void ABadStatusDisablesForItsTime(BadStatusType type, bool skills, bool magic)
    {
        Spar([new(Ren)], Scarecrow);
        var status = Allies[0].Status;
        status.SetBadStatus(type, 60);
        // The status lasts 60 steps, so it is still there after 50 and gone after 70.
        Rig.Step(50);
        Assert.Equal((skills, magic), (status.IsDisabledSkill(), status.IsDisabledMagic()));
        Rig.Step(20);
        Assert.False(status.IsBadStatus(type) || status.IsDisabledSkill() || status.IsDisabledMagic());
    }

    [Fact]
    public void PoisonHurtsUntilItIsCured()
    {
        Spar([new(Ren)], Scarecrow);
        var status = Allies[0].Status;
        var full = status.GetHp();
        // Lasts far longer than the 600 steps watched below, so only the cure can be what stops
        // the loss.
        status.SetBadStatus(BadStatusType.Poison, 6000);
        Rig.Until(() => status.GetHp() < full);
        status.RecoveryBadStatus(BadStatusType.Poison);
        // Read after the cure, since poison may have hurt more than once before it.
        var left = status.GetHp();
        Rig.Step(600);
        Assert.Equal(left, status.GetHp());
    }

    /// <summary>
    /// Fights the same seeded battle twice, once with both computations repeated after frames in
    /// the main state. Equal records show that computing adds nothing up.
    /// </summary>
    [Fact]
    public void AStatusMayBeComputedAnewAtAnyTime()
    {
        Assert.Equal(Fight(null), Fight(unit =>
        {
            unit.Status.CalcUnitStatus1(false);
            unit.Status.CalcUnitStatus2(false);
        }));

        static List<string> Fight(Action<BattleUnit>? eachStep)
        {
            Rig.Load(Trials.Of(Umbrellas, seed: 5, level: 12));
            var watch = new BattleWatch(Rig);
            // Added with += so that a handler already in place keeps running.
            Rig.AfterFrame += () =>
            {
                // What waits for a unit in the log reaches it with the computing.
                if (eachStep == null || !Battle.IsNowState(BattleManager.StateType.Main) || Battle.LogMng.IsStock())
                    return;
                foreach (var party in Battle.PartyList) party.UnitList.ForEach(eachStep);
            };
            return watch.ToTheEnd().Records;
        }
    }

    [Fact]
    public void WhoJoinsInTheMiddleOfAWaveIsFilledOnce()
    {
        Spar([new(Ren), new(Gou)], Scarecrow);
        Assert.True(Battle.Roster.RemovePlayerUnit(1, AppearType.Fade, -1, 10, removeParty: true));
        // The place has to be empty before the same member is added again.
        Rig.Until(() => Allies.Count == 1, seconds: 2);
        var id = Battle.Roster.AddPlayerUnit(1, 1);
        // The new unit has to be loaded before it may appear, so the order is add, load, wait,
        // appear.
        Battle.Loading.StartUnits();
        Rig.Until(() => Battle.Loading.AreUnitsReady);
        Battle.Roster.AppearUnit(id, AppearType.Run, -1, 30);
        Rig.Until(() => Allies[1].IsExist && !Allies[1].IsBusy(), seconds: 5);
        var status = Allies[1].Status;
        Assert.True(status.IsMax(StatusType.Hp));
        // The unit came in full. Loss and bad status follow at once, and three steps later the
        // health must still be 100 below the maximum instead of being filled a second time.
        status.DecHp(100, false);
        status.SetBadStatus(BadStatusType.Rage, 100);
        Rig.Step(3);
        Assert.Equal(status.GetMaxStatus(StatusType.Hp, true) - 100, status.GetHp());
    }

    [Fact]
    public void AMonsterThatTakesAnothersNumbersKeepsItsPassivesOnce()
    {
        Spar([new(Ren)], Kettle, Kettle);
        Rig.Step(Entrance);
        var passives = Passives();
        Battle.Roster.ReplaceEnemyUnit(Enemies[0].GetUniqueID(), Enemies[1].DeckIndex, keepCurrentParam: true);
        Rig.Step(5);
        // The first value guards the second: without any passives at the start, equal counts would
        // prove nothing.
        Assert.Equal((true, passives), (passives > 0, Passives()));

        static int Passives() => Enemies[0].GetBuff().GetBank(0).Count + Enemies[0].GetBuff().GetBank(1).Count;
    }

    /// <summary>
    /// The same passives are tied once to the computing of the status and once to the start of a
    /// wave, and both must give the same numbers.
    /// </summary>
    [Theory]
    [InlineData(ProcTrigger.Status)]
    [InlineData(ProcTrigger.WaveStart)]
    public void APassiveWorksFromEitherStart(ProcTrigger start)
    {
        Spar([new(Ren)], Scarecrow);
        var d = new Duel(Rig);
        Made Own(ProcOpeType ope, params int[] values) =>
            new(ope, values) { When = start, To = ProcTargStat.SubjStat, Method = ProcMethod.Ever };
        d.Passive(d.Own, Own(ProcOpeType.SpRecovVal, 0, ProcessWork.Pct100));
        d.Passive(d.Own, Own(ProcOpeType.SpdFix, 40));
        var status = d.Own.Status;
        // Read before the status is computed, so that it is the plain rate that the passive of 100
        // percent doubles.
        var recovery = status.SkillList[0].Sp.Recovery;
        status.CalcUnitStatus1(false);
        status.CalcUnitStatus2(false);
        d.Own.OnActionStart(false, null, default);
        d.Settle();
        Assert.Equal(2 * recovery, status.SkillList[0].Sp.Recovery, 0.01f);
        Assert.Equal(25, d.Own.BuffEffects.Speed);
    }

    [Fact]
    public void ACloneIsAsStrongAsItsOriginal()
    {
        Spar([new(Ren)], Scarecrow);
        Rig.Step(Entrance);
        var original = Enemies[0];
        var clone = Battle.EnemyParty.CloneUnit(original);
        Rig.Step(Entrance);
        // Different ids make sure that two units are compared and not one with itself.
        Assert.NotEqual(original.GetUniqueID(), clone.GetUniqueID());
        Assert.Equal(original.Status.GetHp(), clone.Status.GetHp());
        Assert.Equal(original.GetMaxStatus(StatusType.Atk, true), clone.GetMaxStatus(StatusType.Atk, true));
    }
}
