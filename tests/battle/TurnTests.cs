/*
 * Plays a fight of four against four step by step and counts how often a unit enters one of the
 * three busy states. The counts show that nobody is left out, and the set of busy units shows
 * that, besides the led unit, at most one acts at a time.
 */
using static Tessary.Battle.Unit.BattleUnit;

namespace Vantrel.Tests;

/// <summary>Blows take turns, and everybody gets one.</summary>
public sealed class TurnTests : BattleTest
{
    const int Seconds = 40, AtOnce = 1;

    [Fact]
    public void OfEightFightersFewStrikeAtOnceAndNobodyIsLeftOut()
    {
        Rig.Begin(new()
        {
            Party = [new(Ren, 9), new(Hina, 9), new(Gou, 9), new(Mio, 9)],
            Rivals = [new(Gou, 9), new(Mio, 9), new(Yoru, 9), new(Ren, 9)], Hud = new QuietHud(),
        });
        var blows = Allies.Concat(Enemies).ToDictionary(static unit => unit, static _ => 0);
        var busy = new HashSet<BattleUnit>();
        for (var i = 0; i < Seconds * 60; i++)
        {
            Rig.Step();
            foreach (var unit in blows.Keys)
            {
                // Refilled after each step, so that damage doesn't add up and end the fight early.
                unit.AddHp(short.MaxValue);
                // Add returns true only on entry, so an action of many steps counts once.
                if (unit.nowState is not (UnitState.Access or UnitState.Standby or UnitState.Main)) busy.Remove(unit);
                else if (busy.Add(unit)) blows[unit]++;
            }
            Assert.InRange(busy.Count(static unit => unit != Battle.OperationUnit), 0, AtOnce);
        }
        Assert.All(blows.Values, static count => Assert.InRange(count, 3, Seconds));
    }
}
