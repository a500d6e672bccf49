/*
 * Checks the numbers that passives, support skills and monster traits lead to, and that units use
 * their skills unprompted. The tests start a battle with `Spar` or `Rig.Begin`; where blows or
 * boosts are measured, a `Duel` is built on it afterwards, which brings round values such as 1000
 * Atk. `Use` orders a skill and waits until it has run, so a status may be read right after it.
 */
using Tessary.Battle.Data;

namespace Vantrel.Tests;

/// <summary>The skills, passives and monsters of the sample world do what is told of them.</summary>
public sealed class WorldEffectTests : BattleTest
{
    /// <summary>
    /// The master id of the buff that Brolly's first skill gives; `FindByBuffMstID` returns an
    /// index, negative when the unit doesn't have it.
    /// </summary>
    const int Shelter = 3;

    /// <summary>
    /// The values are the whole status with the passive included, so a change to a dress's base
    /// value moves them too.
    /// </summary>
    [Theory]
    [InlineData(Ren, StatusType.Atk, 88)]
    [InlineData(Gou, StatusType.Def, 66)]
    [InlineData(Mio, StatusType.Critical, 15)]
    [InlineData(Yoru, StatusType.Mdef, 48)]
    public void APassiveIsPartOfTheStatus(int dress, StatusType type, int value)
    {
        Spar([new(dress)], Drop);
        Assert.Equal(value, Allies[0].GetMaxStatus(type, true));
    }

    [Fact]
    public void HinaSeesInTheDark()
    {
        Spar([new(Hina)], Drop);
        Assert.Equal(30 + 50, Allies[0].GetStatusParam().Status.ResistStat.Darkness);
    }

    /// <summary>
    /// All start from 1000, so 1100 is a raise of a tenth for both. Gou's skill raises his own Def
    /// by a fifth and leaves the friend at 1000.
    /// </summary>
    [Theory]
    [InlineData(Ren, 10103, StatusType.Atk, 1100, 1100)]
    [InlineData(Hina, 10203, StatusType.Def, 1100, 1100)]
    [InlineData(Gou, 10303, StatusType.Def, 1200, 1000)]
    [InlineData(Mio, 10403, StatusType.Atk, 1080, 1080)]
    public void ASupportSkillRaisesAValueForAWhileAndNotTwice(int dress, int skillId, StatusType type, int own,
        int friend)
    {
        Spar([new(dress), new(Yoru)], Drop);
        var d = new Duel(Rig);
        foreach (var unit in Allies)
        {
            unit.Status.UnitStatus.Def = 1000;
            // Marks the computed status as out of date, so that the new Def is taken into account.
            unit.Status.battleDirty = true;
        }
        var skill = d.Own.Status.SkillList.Find(skill => skill.SkillID == skillId)!;
        Assert.Single(ProcessUtils.GetSkillBuffs(d.Own, skill)!);

        // The second use must renew the buff, not add to it: 1100 stays 1100.
        for (var i = 0; i < 2; i++)
        {
            Use(d.Own, skill, d.Own);
            Assert.Equal([own, friend], Allies.Select(unit => unit.GetMaxStatus(type, true)));
        }
        Rig.Step(1200);
        Assert.All(Allies, unit => Assert.Equal(1000, unit.GetMaxStatus(type, true)));
    }

    [Fact]
    public void AnUmbrellaSheltersTheOtherUmbrellas()
    {
        Spar([new(Ren, 20)], Brolly, Drop, Brolly);
        var d = new Duel(Rig);
        // The user and the Drop between the umbrellas go without the buff. The sheltered one then
        // takes 630 to 700, which is 70 percent of a plain blow of 900 to 1000.
        Use(Enemies[0], Enemies[0].Status.SkillList[0], d.Own);
        Assert.Equal([false, false, true],
            Enemies.Select(unit => unit.Status.Buff.FindByBuffMstID(Shelter, out _) >= 0));
        Assert.InRange(d.Hit(d.Own, Enemies[2]), 630, 700);
    }

    [Fact]
    public void TheKettleHitsHarderWithHalfItsHpGone()
    {
        Spar([new(Ren)], Kettle);
        var d = new Duel(Rig);
        Assert.InRange(d.Hit(d.Foe, d.Own), 900, 1000);
        // Exactly half the HP is left, which is already enough for the bonus: 900 to 1000 becomes
        // 1170 to 1300, or 1.3 times as much.
        d.Foe.Status.DecHp(Duel.FullHp / 2, false);
        Assert.InRange(d.Hit(d.Foe, d.Own), 1170, 1300);
    }

    [Fact]
    public void TheScarecrowGuardsNowAndThen()
    {
        Spar([new(Ren)], Scarecrow);
        var d = new Duel(Rig);
        // Guarding is left to chance, so 40 blows are counted and the bounds kept wide: at least 4
        // must be weakened, and at least one must not.
        Assert.InRange(Enumerable.Range(0, 40).Count(_ => d.Hit() <= 500), 4, 39);
    }

    /// <summary>Against a party that stands firm and hits softly, each shows all that it can.</summary>
    [Theory]
    [InlineData(Drop)]
    [InlineData(Brolly)]
    [InlineData(Kettle)]
    [InlineData(Scarecrow)]
    [InlineData(Moth)]
    [InlineData(GreatClock)]
    public void EverybodyUsesAllHisSkillsByHimself(int monster)
    {
        // A second monster of the same kind gives skills that pass over their user, such as
        // Brolly's, somebody to land on.
        int[] monsters = monster == GreatClock ? [monster] : [monster, monster];
        Rig.Begin(new() { Party = [new(Ren), new(Hina), new(Gou)], Waves = [monsters], Hud = new QuietHud() });
        foreach (var unit in Battle.AllUnits)
        {
            unit.Status.UnitStatus.Hp = Duel.FullHp;
            Duel.Renew(unit);
        }
        Rig.Step(200);
        // Leaves one ally with a tenth of his HP, so that choices which depend on wounds can come
        // up.
        Allies[2].Status.DecHp(Duel.FullHp * 9 / 10, false);
        HashSet<int> used = [];
        // A unit without an active skill adds 0. That does no harm, because only known skills
        // missing from the set are looked for below.
        Rig.AfterFrame = () =>
            used.UnionWith(Allies.Concat(Enemies).Select(unit => unit.GetActiveSkill()?.SkillID ?? 0));
        Rig.Step(90 * 60);

        var known = Allies.Concat(Enemies).SelectMany(unit => unit.Status.SkillList.Append(unit.Status.NormalAttack!));
        Assert.Empty(known.Select(skill => skill.SkillID).Except(used));
        Assert.All(Allies.Concat(Enemies), unit => Assert.True(unit.Mind.Script!.isRunning));
    }

    /// <summary>
    /// The order takes effect in a later step, so the start of `Main` has to be awaited before its
    /// end; otherwise the second wait would be over at once.
    /// </summary>
    static void Use(BattleUnit unit, BattleSkill skill, BattleUnit target)
    {
        unit.Intent.LogApplyActionDecision(target, skill, Battle.TimeLineMng.GetNewPUID(), 1, ignoreCost: true);
        Rig.Until(() => unit.nowState == BattleUnit.UnitState.Main);
        Rig.Until(() => unit.nowState != BattleUnit.UnitState.Main);
        Rig.Step(10);
    }
}
