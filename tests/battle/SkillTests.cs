/*
 * Plays skills one at a time and compares what they do with two tables, Attacks and Helps. Prepare
 * sets up a battle in which some unit owns the skill, Settled waits until the units stand idle,
 * and Play orders the skill, waits for its end and checks that nothing of it is left over. The
 * test then reads hits, health or buffs from the units. NoSkillIsLeftOut holds the tables against
 * the master data, so a new skill below ProvingGround needs a row in one of them. Two further
 * tests cover the choice of a target by tap and the effects shown by a replay.
 */
using Tessary.Battle.Bullet;
using Tessary.Battle.Data;
using Tessary.Battle.Effect;

namespace Vantrel.Tests;

/// <summary>Every skill of the world, played once in a real battle.</summary>
public sealed class SkillTests : BattleTest
{
    /// <summary>No unit has it: the tests of summons play it.</summary>
    const int BeastSkill = 10590;

    /// <summary>From here on skills have quests that try them.</summary>
    const int ProvingGround = 99000;

    const int SturdyLevel = 20;
    /// <summary>
    /// Prepare tells by these bounds who has a skill: ids below the first belong to heroes, those
    /// from the second on to monsters, and those between are magic.
    /// </summary>
    const int FirstMagic = 20101, FirstMonsterSkill = 30101;

    // The rows divide a skill's power by these numbers.
    public static TheoryData<int, int, int> Attacks => new()
    {
        { 10100, 1, 0 }, { 10101, 3, 0 }, { 10102, 1, 0 }, { 10104, 3, 3 },
        { 10200, 1, 0 }, { 10201, 3, 0 },
        { 10300, 1, 0 }, { 10301, 1, 0 }, { 10302, 1, 0 }, { 10304, 3, 3 },
        { 10400, 1, 0 }, { 10401, 3, 0 }, { 10402, 4, 0 }, { 10404, 4, 4 },
        { 10500, 1, 0 }, { 10501, 1, 0 }, { 10503, 2, 2 }, { 10504, 4, 4 },
        { 20101, 2, 0 }, { 20102, 1, 0 }, { 20103, 1, 0 }, { 20104, 1, 0 },
        { 30101, 1, 0 }, { 30201, 1, 0 }, { 30202, 2, 0 }, { 30301, 1, 0 }, { 30302, 3, 0 }, { 30401, 1, 0 },
        { 30501, 1, 0 }, { 30601, 1, 0 }, { 30602, 1, 1 },
    };

    /// <summary>
    /// After the id come whether the skill heals, whether it reaches its user and whether it
    /// reaches a friend. A skill that doesn't heal is measured by buffs: 10103 gives one to both,
    /// while 10202 heals only the friend.
    /// </summary>
    public static TheoryData<int, bool, bool, bool> Helps => new()
    {
        { 10103, false, true, true }, { 10202, true, false, true }, { 10203, false, true, true },
        { 10204, true, true, true }, { 10303, false, true, false }, { 10403, false, true, true },
        { 10502, true, true, false }, { 20105, true, false, true }, { 20106, false, false, true },
    };

    [Theory]
    [MemberData(nameof(Attacks))]
    public void AnAttackHitsItsTargetAsOftenAsItsRowCountsOn(int skillId, int hits, int hitsOnOthers)
    {
        var user = Prepare(skillId);
        var target = user.GetOpponentUnitList()[0];
        var other = user.GetOpponentUnitList()[1];
        // Puts the second opponent near the user, on the side that the user faces, so that a skill
        // that strikes an area can reach it too.
        other.SetPosition(user.GetPosition() + new IntVector(user.IsPlayers ? 2000 : -2000, 0, 2000));
        Play(user, skillId, target, keepsAlive: true);
        Assert.Equal((hits, hitsOnOthers), (HitsOn(target), HitsOn(other)));
        // The user is in this list as well, so an attack may hurt neither friends nor the one who
        // makes it.
        Assert.All(user.Party.UnitList, friend => Assert.Equal(0, HitsOn(friend)));

        // One record can stand for several hits, so the counts are added up rather than the
        // records.
        static int HitsOn(BattleUnit unit) => unit.Status.Memory.Damages.Values.Sum(record => record.count);
    }

    /// <summary>It shows on the ground before it strikes.</summary>
    [Theory]
    [InlineData(4.7f, true)]
    [InlineData(5.3f, false)]
    public void WhoHasLeftTheGreatClocksRingIsntHit(float distance, bool isHit)
    {
        const int Rewind = 30602;
        var clock = Prepare(Rewind);
        var target = Allies[0];
        target.SetPosition(clock.GetPosition() + new IntVector(3500, 0, 0));
        var hp = target.Status.GetHp();
        // The target starts inside and is moved once the skill is under way, so it is the place at
        // the strike that decides. A target that is no longer idle, such as one that was hit, is
        // left where it is.
        Rig.AfterFrame = () =>
        {
            if (clock.nowState == BattleUnit.UnitState.Main && target.nowState == BattleUnit.UnitState.Idle)
                target.SetPosition(clock.GetPosition() + new IntVector(new Vector3(distance, 0, 0)));
        };
        // Has to pass false: with true, Play would replace the handler that moves the target, and
        // its healing would hide the damage.
        Play(clock, Rewind, target, keepsAlive: false);
        Assert.Equal(isHit, target.Status.GetHp() < hp);
    }

    [Theory]
    [MemberData(nameof(Helps))]
    public void HelpReachesWhomItIsFor(int skillId, bool heals, bool reachesUser, bool reachesFriend)
    {
        var user = Prepare(skillId);
        // Healing shows only on those who are hurt, so all begin at about half health.
        foreach (var unit in Battle.AllUnits) unit.Status.DecHp(unit.Status.GetHp() / 2, saveLife: true);
        BattleUnit[] units = [user, Allies[1], Enemies[0]];
        var before = Array.ConvertAll(units, Benefit);
        Play(user, skillId, reachesFriend ? Allies[1] : user, keepsAlive: false);
        // The last entry is the foe, whom no help may reach.
        Assert.Equal([reachesUser, reachesFriend, false], units.Select((unit, i) => Benefit(unit) > before[i]));

        int Benefit(BattleUnit unit) =>
            heals ? unit.Status.GetHp() : unit.Status.Buff.GetBank(UnitBuffBase.BattleBank).Count;
    }

    [Fact]
    public void ATapOnASkillMeansAFriendInNeedOrAFoeWhoeverWasTheTarget()
    {
        const int Glow = 10201, Cocoa = 10202;
        var led = Spar([new(Hina, SturdyLevel), new(Ren, SturdyLevel), new(Gou, SturdyLevel)], Drop).OperationUnit!;
        Rig.Step(180);
        // Allies[2] loses half and the others a quarter, so of 1000 points it keeps 500 against
        // their 750 and is the one in need.
        foreach (var friend in Allies) friend.DecHp(friend.Status.GetHp() / (friend == Allies[2] ? 2 : 4), true);
        var before = Allies[2].Status.GetHp();
        // Each tap is made with the wrong side as target: the healing skill aims at a foe, the
        // attack at a friend.
        Tap(Cocoa, Enemies[0]);
        Rig.Until(() => Allies[2].Status.GetHp() > before);
        // The first skill has to be over before the aim is changed for the second.
        Rig.Until(() => led.nowState == BattleUnit.UnitState.Idle);
        Tap(Glow, Allies[1]);
        Rig.Until(static () => Enemies[0].Status.Memory.Damages.Count > 0);

        void Tap(int skillId, BattleUnit target)
        {
            // The touch takes a position in the unit's skill list, not a skill id.
            var index = led.Status.SkillList.FindIndex(skill => skill.Mst.SkillId == skillId);
            led.Status.SkillList[index].RecoveryFull();
            led.Aim.SetTargetUnit(target);
            Battle.OnTouchSkill(index);
        }
    }

    [Fact]
    public void AReplayShowsEveryEffectAlsoThoseOfBranches()
    {
        const int FlockPlane = 1010402;
        TrialUnit[] party = [new(Mio, SturdyLevel), new(Hina, SturdyLevel), new(Gou, SturdyLevel)];
        var fought = Shown(new() { Party = party, Rivals = party, Hud = new QuietHud() }, chargesEther: true);
        // Makes sure that the effect of a branch was seen at all; otherwise the comparison below
        // would pass without having tried one.
        Assert.Contains(fought, shown => shown is { Skill: 10404, Effect: FlockPlane });
        // The replay may show more: a shot that hit in the step it was fired was never seen in the fight.
        fought.ExceptWith(Shown(new() { Replay = Battle.Arena.Recording, Hud = new QuietHud() }, chargesEther: false));
        // What remains was shown in the fight but not in the replay; extra effects of the replay
        // drop out of the subtraction.
        Assert.Empty(fought);

        // Begins a battle and gathers the effects that are active after each frame until it ends.
        // The set keeps one entry for each unit, skill and effect, so timing and repetition don't
        // count. A recording is replayed without charging by hand.
        static SortedSet<(int Buid, int Skill, int Effect)> Shown(TrialBattle trial, bool chargesEther)
        {
            var shown = new SortedSet<(int, int, int)>();
            Rig.Begin(trial);
            if (chargesEther) Allies[0].Status.AddEther(int.MaxValue / 2);
            Rig.AfterFrame = () => shown.UnionWith(from effect in EffectManager.Instance.ActiveEffects
                                                   where effect.SkillMst != null
                                                   select (effect.buid, effect.SkillMst!.SkillId, effect.EffectID));
            Rig.Finish();
            return shown;
        }
    }

    /// <summary>
    /// The sequences are compared in order and only the tables are sorted, so the master rows have
    /// to come by ascending id. A skill that stands in both tables fails as well.
    /// </summary>
    [Fact]
    public void NoSkillIsLeftOut() =>
        Assert.Equal(
            MasterUtil.GetSkillMstAccessor().Select(row => row.SKILL_ID).Where(id => id < ProvingGround)
                .Except([BeastSkill]),
            Attacks.Select(row => row.Data.Item1).Concat(Helps.Select(row => row.Data.Item1)).Order());

    /// <returns>The unit that has the skill, with a friend and two opponents.</returns>
    static BattleUnit Prepare(int skillId)
    {
        // The third and fourth digits name the owner: 10203 / 100 is 102, which leaves 2, and
        // 30602 leaves 6.
        var owner = skillId / 100 % 100;
        if (skillId >= FirstMonsterSkill)
        {
            Spar([new(Ren, SturdyLevel), new(Hina, SturdyLevel)], owner, Drop);
            return Settled(Enemies[0]);
        }
        // Heroes' dresses lie at equal distances, so owner 1 gives Ren, 2 gives Hina and 3 lies as
        // far beyond Hina again. Magic isn't bound to an owner, so Hina is given it.
        var dress = skillId >= FirstMagic ? Hina : Ren + (Hina - Ren) * (owner - 1);
        // The friend is Ren unless Ren is the user, so the two differ in each case.
        Spar([new(dress, Magic: skillId >= FirstMagic ? [skillId] : null), new(dress == Ren ? Gou : Ren)],
            Brolly, Drop);
        return Settled(Allies[0]);
    }

    static BattleUnit Settled(BattleUnit user)
    {
        Rig.Until(() => Allies.Concat(Enemies).All(unit => unit.nowState == BattleUnit.UnitState.Idle));
        return user;
    }

    static void Play(BattleUnit user, int skillId, BattleUnit target, bool keepsAlive)
    {
        var status = user.Status;
        // The skill may be the normal attack, the special or one of the rest, and slots may be
        // empty. First throws if the unit doesn't have it.
        var skill = ((BattleSkill?[])[status.NormalAttack, status.SpecialSkill, status.GetSkillOrMagic(skillId)])
            .First(known => known?.SkillID == skillId)!;
        // Takes the place of any handler set before. Healing after each frame lets a skill of
        // several hits land them all.
        if (keepsAlive) Rig.AfterFrame = () =>
        {
            foreach (var unit in Battle.AllUnits) unit.Status.AddHp(short.MaxValue);
        };
        status.AddMp(int.MaxValue / 2);
        // Orders the skill directly, past buttons and costs, so neither gauges nor menus have a
        // say in the test.
        user.Intent.LogApplyActionDecision(target, skill, Battle.TimeLineMng.GetNewPUID(), 1, ignoreCost: true);
        // The user is idle at the start too, so waiting for Idle alone would end before the skill
        // began.
        Rig.Until(() => user.nowState == BattleUnit.UnitState.Main, 10);
        Rig.Until(() => user.nowState == BattleUnit.UnitState.Idle, 10);
        // Shots and effects may outlast the user's movement; they get 90 steps to go before the
        // leftovers are counted.
        Rig.Step(90);

        Assert.Empty(Rig.Warnings);
        Assert.Empty(Battle.TimeLineMng.ActiveList);
        Assert.Equal(0, BulletManager.Instance.GetCount(out _));
        Assert.Empty(EffectManager.Instance.ActiveEffects.Where(effect => effect.EventData != null)
            .Select(effect => effect.EffectID));
        Assert.False(Battle.TimeStops.IsByPlay);
        // The units have to be back on the ground and visible, also after skills that lift or hide
        // them.
        Assert.All(Allies.Concat(Enemies), unit => Assert.Equal((0, true), (unit.GetPosition().y, unit.Owner.Active)));
    }
}
