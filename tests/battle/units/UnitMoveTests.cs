/*
 * Moves units by attack, script, path and stick and checks where they end, how long it takes and
 * what they do to others on the way. `Place` sets the positions, an order or a move starts the
 * walk, and `StepsTo`, `Course` or `Rig.Until` runs it to its end. Positions are in thousandths,
 * while a unit's radius is in whole units, so the radius is multiplied by 1000 before both are
 * compared.
 */
using Tessary.Battle.Log;
using Tessary.Common.Rindle;
using static Tessary.Battle.Unit.BattleUnit;

namespace Vantrel.Tests;

public sealed class UnitMoveTests : UnitTest
{
    /// <summary>
    /// The distance along x alone, from the hero's centre to the foe's edge; depth is checked
    /// apart.
    /// </summary>
    static int Gap => Math.Abs(Hero.GetPosition().x - Foe.GetPosition().x) - (int)(Foe.Rindle.GetRadius() * 1000);

    /// <summary>An attack that likes 3000, accepts 2000 to 4000, and 500 in depth unless it is radial.</summary>
    static void Approach(AccessType access, bool radial = false)
    {
        // Works on a copy, since the master row is shared and its ranges would otherwise stay
        // changed.
        var mst = Hero.Status.NormalAttack!.Mst.Clone();
        mst.AccessType = (int)access;
        mst.AccessRange = 3000;
        mst.AccessRangeMin = 2000;
        mst.AccessRangeMax = 4000;
        mst.AccessRangeZ = radial ? -1 : 500;
        Order(Hero, new(mst, 1, 0), Foe);
    }

    /// <summary>
    /// The start decides the mode. With the foe near x -3000, a hero at -1500 is too close and
    /// steps back, one at 0 has the right distance but at depth 2000 must step aside, and at depth
    /// 300 he may stay.
    /// </summary>
    [Theory]
    [InlineData(6500, 4000, AccessMode.Approach)]
    [InlineData(6800, -2500, AccessMode.Approach)]
    [InlineData(-1500, 0, AccessMode.BackStep)]
    [InlineData(0, 2000, AccessMode.SideStep)]
    [InlineData(0, 4000, AccessMode.LineMatchForMove)]
    [InlineData(-2500, 3000, AccessMode.Leave)]
    [InlineData(0, 300, AccessMode.Stay)]
    public void FromAnywhereItEndsInReachOnTheGround(int x, int z, AccessMode mode)
    {
        Place(Hero, x, z);
        Approach(AccessType.Move);
        StepsTo(Hero, UnitState.Access);
        Assert.Equal(mode, Hero.Movement.accessMode);
        // The place is read when the attack is about to begin, before the attack itself can move
        // anybody.
        Rig.Until(() => Hero.nextState == UnitState.Main);
        Assert.InRange(Gap, 1990, 4000);
        Assert.InRange(Hero.GetPosition().z, -650, 650);
        Assert.Equal(0, Hero.GetPosition().y);
    }

    [Theory]
    [InlineData(6000, 4000, -3000, 0)]
    [InlineData(-2500, 300, -3000, 0)]
    [InlineData(-6800, -2800, -6000, -2000)]
    public void ARadialSkillEndsOnItsCircleInsideTheStage(int x, int z, int foeX, int foeZ)
    {
        // Start points are counted from near the stage's corner. In the last row the foe stands
        // 1000 from both edges and the hero 200, so part of the circle lies outside and the end
        // point must be found on the rest.
        var corner = new IntVector(BattleConstants.LimitMinX + 7000, 0, BattleConstants.LimitMinZ + 3000);
        Place(Hero, x + corner.x, z + corner.z);
        Place(Foe, foeX + corner.x, foeZ + corner.z);
        Approach(AccessType.Move, radial: true);
        Rig.Until(() => Hero.nextState == UnitState.Main, 10);
        Assert.InRange((Hero.GetPosition() - Foe.GetPosition()).magnitude - Foe.Rindle.GetRadius() * 1000, 2800, 3200);
    }

    [Theory]
    [InlineData(9000, 4000)]
    [InlineData(0, 2000)]
    public void AWarpIsThereAtOnce(int x, int z)
    {
        Place(Hero, x, z);
        Approach(AccessType.Warp);
        // Two steps are all it takes from anywhere, with no walk between order and attack.
        Assert.Equal(2, StepsTo(Hero, UnitState.Main));
        Assert.InRange(Gap, 2000, 4000);
        Assert.InRange(Hero.GetPosition().z, -500, 500);
    }

    [Fact]
    public void AnApproachEndsWhenItsTargetDies()
    {
        Hero.Commands.TouchAttackBtn();
        StepsTo(Hero, UnitState.Access);
        Kill(Foe, Friend);
        // The list must not contain `Main`: the attack isn't carried out on a dead target.
        Assert.Equal([UnitState.Access, UnitState.Idle], Course(Hero));
    }

    [Theory]
    [InlineData(1000, 60)]
    [InlineData(-2000, 120)]
    [InlineData(0, 0)]
    public void AScriptsMoveTakesItsTime(int duration, int steps)
    {
        Hero.Movement.SetMoveCurve(null);
        Hero.Movement.ScriptMove(6000, 0, duration);
        var taken = -1;
        // The lambda counts its own calls. `++taken >= 0` always holds, so only the position
        // decides; starting from -1, the first look counts as 0. A duration of 1000 is one second,
        // or 60 steps.
        Rig.Until(() => ++taken >= 0 && Hero.GetPosition().x >= 5950);
        Assert.InRange(taken, steps - 2, steps + 3);
    }

    [Fact]
    public void AMoveBeyondTheStageEndsAtItsEdge()
    {
        // The target lies outside the stage; the move must still come to an end, exactly at the
        // limit.
        Hero.Movement.ScriptMove(25000, 0, -1);
        Course(Hero);
        Assert.Equal(BattleConstants.LimitMaxX, Hero.GetPosition().x);
    }

    [Fact]
    public void APathPassesItsPointsWithoutJumps()
    {
        IntVector[] points = [new(0, 0, 2000), new(2000, 0, 3000), new(4000, 0, -1000)];
        // The log takes the points as one flat list of x and z in turn.
        Battle.LogMng.CreatePathMoveLog(Foe, 0, [.. points.SelectMany(point => (int[])[point.x, point.z])], 6, 10000);
        List<IntVector> way = [];
        Course(Foe, () => way.Add(Foe.GetPosition()));
        // The whole way is recorded, so both can be checked: it comes within 100 of each point,
        // and no single step is longer than 250.
        Assert.All(points, point => Assert.Contains(way, place => (place - point).magnitude < 100));
        Assert.All(way.Zip(way.Skip(1)), step => Assert.InRange((step.Second - step.First).magnitude, 0, 250));
    }

    /// <summary>
    /// Both others start on the hero's very spot, one using a skill and one reeling from a blow.
    /// They have to give way while the hero doesn't move at all.
    /// </summary>
    [Fact]
    public void NobodyStaysOnTheLedUnitsSpot()
    {
        var spot = Hero.GetPosition();
        Place(Friend, spot.x, spot.z);
        Place(Foe, spot.x, spot.z);
        Order(Friend, Friend.Status.SkillList[0], OtherFoe, free: true);
        Foe.Blows.ProcLogDamage(Blow(1), Friend, false);
        StepsTo(Friend, UnitState.Main);
        Rig.Step(40);
        Assert.All((BattleUnit[])[Friend, Foe], one => Assert.InRange((one.GetPosition() - spot).magnitude, 600, 2500));
        Assert.Equal(spot, Hero.GetPosition());
    }

    [Fact]
    public void WhomNoBlowMaySendFlyingStandsFirmAmongOthers()
    {
        var spot = Foe.GetPosition();
        Foe.ForcedMove = ForcedMoveType.FullSuperArmor;
        // Only 300 apart, the two overlap. The armoured one keeps its place, so the other has to
        // do all the yielding.
        Place(OtherFoe, spot.x + 300, spot.z);
        Rig.Step(40);
        Assert.Equal(spot, Foe.GetPosition());
        Assert.NotEqual(spot.x + 300, OtherFoe.GetPosition().x);
    }

    [Fact]
    public void AWalkLeadsRoundWhoeverStandsInItsWay()
    {
        Place(Friend, 9000, 0);
        Friend.Movement.ScriptMove(-1000, 0, -1);
        var nearest = float.MaxValue;
        Course(Friend, () => nearest = MathF.Min(nearest, (Friend.GetPosition() - Hero.GetPosition()).magnitude));
        // The straight way would lead through the hero. The lower bound shows that the friend
        // keeps clear of him, the upper one that the detour stays small.
        Assert.InRange(nearest, 400, 1600);
        Assert.InRange((Friend.GetPosition() - new IntVector(-1000, 0, 0)).magnitude, 0, 150);
    }

    [Fact]
    public void TheStickSteersUntilItIsLetGo()
    {
        Battle.InputMng.SetInputVector(new(1, 0));
        Rig.Step(30);
        Assert.Equal((UnitState.Operation, DirectionType.Right), (Hero.nowState, Hero.Direction));
        Assert.True(Hero.GetPosition().x > 5000);
        // Letting go ends the walk within two steps, without a slow halt.
        Battle.InputMng.Stop(false);
        Assert.Equal(2, StepsTo(Hero, UnitState.Idle));
    }
}
