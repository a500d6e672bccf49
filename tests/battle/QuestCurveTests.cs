namespace Vantrel.Tests;

/// <summary>A few battles catch a table that is far off; the benchmark "curve" has the rates.</summary>
public sealed class QuestCurveTests : BattleTest
{
    [Theory]
    [InlineData(0, 2, 1.0, 1.0)]
    [InlineData(1, 1, 1.0, 1.0)]
    [InlineData(2, 1, 1.0, 1.0)]
    [InlineData(3, 8, 0.1, 0.9)]
    public void EachQuestTakesOneToThreeMinutesAndOnlyTheLastIsClose(int step, int battles, double least, double most)
    {
        var (won, seconds) = QuestCurve.Play(Rig, QuestCurve.Steps[step].Quest, QuestCurve.Steps[step].Party, battles);
        Assert.InRange(won, least, most);
        Assert.InRange(seconds, 60, 180);
    }
}
