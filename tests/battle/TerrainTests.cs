/*
 * Fights waves on given terrains and measures what each does to the hero. The table cases pairs a
 * terrain with its presenter, a way to measure its outcome and the range allowed for it;
 * ItIsAnnouncedAndFelt runs through it. The outcome functions take a unit, and
 * SkillFilledInASecond also steps the rig itself. Deep has a test of its own, since it limits the
 * time of a wave.
 */
namespace Vantrel.Tests;

/// <summary>The world's terrains: each is announced by its own presenter, and does what that says.</summary>
public sealed class TerrainTests : BattleTest
{
    const int Deep = 2, Snow = 3, Kitchen = 4, Oven = 5, Mothballs = 6, Wax = 7, Grudge = 8, Seconds = 5;
    const int Untimed = 9902;

    /// <summary>
    /// Outcomes that are only true or false are given as 1 or 0, so their range is 1 to 1.
    /// </summary>
    static readonly Dictionary<int, (Type Presenter, Func<BattleUnit, int> Outcome, int Least, int Most)> cases = new()
    {
        [Snow] = (typeof(TerrainFxCold), SkillFilledInASecond, 690, 710),
        [Kitchen] = (typeof(TerrainFxHot), LostThousandths, 6, 18),
        [Oven] = (typeof(TerrainFxHeat), LostThousandths, 19, 36),
        [Mothballs] = (typeof(TerrainFxPoison), unit => unit.Status.IsBadStatus(BadStatusType.Poison) ? 1 : 0, 1, 1),
        [Wax] = (typeof(TerrainFxSeal), unit => unit.Status.IsDisabledMagic() ? 1 : 0, 1, 1),
        [Grudge] = (typeof(TerrainFxCurse), unit => unit.Status.IsBadStatus(BadStatusType.Curse) ? 1 : 0, 1, 1),
    };

    public static TheoryData<int> Terrains => [.. cases.Keys];

    [Theory, MemberData(nameof(Terrains))]
    public void ItIsAnnouncedAndFelt(int terrain)
    {
        var (presenter, outcome, least, most) = cases[terrain];
        Rig.Load(new()
        {
            Party = [new(Ren)], Waves = [[Drop], [Drop], [Drop]], Terrains = [terrain, terrain, terrain], Auto = false,
        });
        Rig.Until(() => Battle.Owner.GetBelow<TerrainFxBanner>() != null);
        Assert.IsType(presenter, Battle.Owner.GetBelow<TerrainFxBanner>());
        for (var wave = 1; wave <= 3; wave++)
        {
            // The number of the wave is asked too, because just after ForceWin the old wave may
            // still be in its main state.
            Rig.Until(() => Battle.IsNowState(BattleManager.StateType.Main) && Battle.WaveCount == wave);
            // Done in each wave, because the next one brings new foes with scripts of their own.
            foreach (var unit in Battle.AllUnits) unit.Mind.Script = null;
            // Starts each wave from full health, so the loss measured is that of this wave alone.
            Allies[0].Status.AddHp(Allies[0].GetMaxStatus(StatusType.Hp, true));
            Rig.Step(Seconds * 60);
            Assert.InRange(outcome(Allies[0]), least, most);
            Battle.ForceWin(questClear: false);
        }
        Assert.Empty(Rig.Warnings);
    }

    [Fact]
    public void AProcessShowsItsOwnTimelineOnWhomItHurts()
    {
        Rig.Begin(new() { Party = [new(Ren)], Waves = [[Drop]], Terrains = [Oven], Auto = false });
        foreach (var unit in Battle.AllUnits) unit.Mind.Script = null;
        var figure = Allies[0].Rindle.Rindle;
        // The hurt figure turns reddish while the timeline runs, and has to be white again when it
        // is over.
        Rig.Until(() => Battle.TimeLineMng.ActiveList.Count > 0 && figure.Color is { R: > 0.9f, B: < 0.5f }, Seconds);
        Rig.Until(() => Battle.TimeLineMng.ActiveList.Count == 0 && figure.Color == Color.White, 1);
    }

    [Fact]
    public void TheTimeUnderWaterBeginsWithEachWaveAndEndsWithTheWater()
    {
        Rig.Begin(new()
        {
            Quest = Untimed, Party = [new(Ren)], Waves = [[Drop], [Drop], [Drop]], Terrains = [Deep, Deep, 0],
            Auto = false,
        });
        // The expected limits of the three waves; the last has no water, and its range of 0 to 0
        // allows no time limit.
        foreach (var seconds in (int[])[180, 180, 0])
        {
            foreach (var unit in Battle.AllUnits) unit.Mind.Script = null;
            Assert.InRange(Battle.GetWaveRemainTime(), seconds * 0.99f, seconds);
            // Uses up about ten seconds, so a clock carried over would show about 170 and miss the
            // lower bound of 178.2.
            Rig.Step(600);
            Battle.ForceWin(questClear: false);
            // Main has to be left first, or the next wait would end in the old wave. After the
            // last wave the trial's end stands in for another Main.
            Rig.Until(() => !Battle.IsNowState(BattleManager.StateType.Main));
            Rig.Until(() => Battle.IsNowState(BattleManager.StateType.Main) || Rig.Trial.End != 0);
        }
    }

    /// <summary>
    /// The division cuts off, so a loss is rounded up: 299 of 300 points give 1000 - 996 = 4.
    /// </summary>
    static int LostThousandths(BattleUnit unit) =>
        1000 - 1000 * unit.Status.GetHp() / unit.GetMaxStatus(StatusType.Hp, true);

    static int SkillFilledInASecond(BattleUnit unit)
    {
        var before = Filled();
        Rig.Step(60);
        return Filled() - before;

        // Counts full stacks too, so a gauge that starts over isn't read as a loss: with a Max of
        // 1000, going from 900 to 600 and one stack is 1600 - 900 = 700.
        int Filled() => unit.Status.SkillList[0].Sp is var sp ? sp.Now + sp.NowStack * sp.Max : 0;
    }
}
