/*
 * Runs whole fights frame by frame through the shared Rig and judges them by tallies rather than
 * by single moments. Begin sets one party against one wave, and Fight then steps 40 seconds,
 * refilling HP after each step and handing the frame to the caller's look. The test of equal sides
 * keeps its own loop, because it meets Rivals instead of a wave and counts actions per unit.
 */
using static Tessary.Battle.Unit.BattleUnit;

namespace Vantrel.Tests;

/// <summary>Nobody stands about, and between blows fighters stand ready.</summary>
public sealed class CrowdTests : BattleTest
{
    const int Seconds = 40;

    /// <summary>
    /// A unit in one of these states counts as acting; in any other state its action is over.
    /// </summary>
    static readonly UnitState[] acts = [UnitState.Access, UnitState.Standby, UnitState.Main];

    [Fact]
    public void EverybodyFightsAndBothSidesAreEqual()
    {
        Rig.Begin(new()
        {
            Party = [new(Ren, 9), new(Hina, 9), new(Gou, 9), new(Mio, 9)],
            Rivals = [new(Gou, 9), new(Mio, 9), new(Yoru, 9), new(Ren, 9)], Hud = new QuietHud(),
        });
        var blows = Allies.Concat(Enemies).ToDictionary(static unit => unit, static _ => 0);
        // Holds units whose present action is already counted, so an action of many frames adds
        // one. Thirty frames of Main count once; leaving the three states removes the unit, and
        // its next entry counts again.
        var busy = new HashSet<BattleUnit>();
        for (var i = 0; i < Seconds * 60; i++)
        {
            Rig.Step();
            foreach (var unit in blows.Keys)
            {
                unit.AddHp(short.MaxValue);
                if (!acts.Contains(unit.nowState)) busy.Remove(unit);
                else if (busy.Add(unit)) blows[unit]++;
            }
        }
        // With 40 seconds this asks for 10 to 40 actions from each unit, one every four seconds at
        // the slowest.
        Assert.All(blows.Values, static count => Assert.InRange(count, Seconds / 4, Seconds));
        // The cast matters: as integers 15 / 20 would be 0, not 0.75.
        Assert.InRange((double)blows[Enemies[0]] / blows[Allies[0]], 0.6, 1.7);
        Assert.All(Enemies, static rival => Assert.NotEqual(0, rival.GetNowStatus(StatusType.Ether, true)));
    }

    [Fact]
    public void WhoWaitsFacesTheFoesAndKeepsClearOfTheLedUnit()
    {
        const int Width = 1000;
        Begin([new(Ren, 9), new(Hina, 9), new(Gou, 9), new(Mio, 9)], Scarecrow, Brolly, Kettle);
        int waiting = 0, turned = 0, close = 0;
        Fight(() =>
        {
            foreach (var unit in Allies.Where(static one => !one.IsOperationUnit && one.nowState == UnitState.Idle))
            {
                waiting++;
                var looksLeft = unit.Direction == DirectionType.Left;
                // Counts a unit that has its back to all foes. Looking left with foes at greater x
                // gives true == true for each; a foe on the other side breaks the match, so a
                // surrounded unit isn't counted.
                if (Enemies.TrueForAll(foe => foe.position.x > unit.position.x == looksLeft)) turned++;
                if (Math.Abs(Battle.OperationUnit!.position.x - unit.position.x) < Width) close++;
            }
        });
        // If nobody waited, 0 / 0 gives NaN, which sorts below 0 and fails the range.
        Assert.InRange((double)turned / waiting, 0, 0.1);
        Assert.InRange((double)close / waiting, 0, 0.1);
    }

    [Fact]
    public void HelpComesAtOnce()
    {
        Begin([new(Ren, 9), new(Hina, 9), new(Gou, 9), new(Mio, 9)], Scarecrow, Scarecrow, Brolly, Brolly);
        Fight(static () => { });
        Allies[2].DecHp(Allies[2].Status.GetHp() * 3 / 4, true);
        Rig.Until(() => Allies[1].Intent.Skill is { IsValid: true } act
            && act.skill!.Mst.SkillRole == SkillRole.SkillRoleHeal, seconds: 5);
    }

    [Fact]
    public void UmbrellasGoForALedUnitThatIsAfterTheirFriend()
    {
        Begin([new(Ren, 9), new(Gou, 9)], Brolly, Brolly, Brolly);
        var helpers = new HashSet<BattleUnit>();
        // A helper is acting against the led unit while that unit aims at some other foe.
        Fight(() => helpers.UnionWith(Enemies.Where(static foe => acts.Contains(foe.nowState)
            && foe.TargetUnit == Battle.OperationUnit && Battle.OperationUnit!.TargetUnit != foe)));
        Assert.NotEmpty(helpers);
    }

    static void Begin(TrialUnit[] party, params int[] foes) =>
        Rig.Begin(new() { Party = party, Waves = [foes], Hud = new QuietHud() });

    /// <summary>Nobody falls.</summary>
    static void Fight(Action look)
    {
        for (var i = 0; i < Seconds * 60; i++)
        {
            Rig.Step();
            foreach (var unit in Battle.AllUnits) unit.AddHp(short.MaxValue);
            look();
        }
    }
}
