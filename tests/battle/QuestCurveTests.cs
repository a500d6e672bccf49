namespace Vantrel.Tests;

/// <summary>A few battles catch a table that is far off; the benchmark "curve" has the rates.</summary>
public sealed class QuestCurveTests : BattleTest
{
    [Theory]
    [InlineData(0, 2, 1.0, 1.0)]
    [InlineData(1, 4, 0.5, 1.0)]
    [InlineData(2, 24, 0.4, 0.95)]
    [InlineData(3, 8, 0.0, 0.9)]
    public void EachQuestTakesOneToThreeMinutesAndIsHarderThanTheLast(int step, int battles, double least, double most)
    {
        var (won, seconds) = QuestCurve.Play(Rig, QuestCurve.Steps[step].Quest, QuestCurve.Steps[step].Party, battles);
        Assert.InRange(won, least, most);
        Assert.InRange(seconds, 60, 180);
    }

    [Fact]
    public void EqualsInTheArenaWinAboutAsOftenAsTheyLose() =>
        Assert.InRange(QuestCurve.PlayArena(Rig, 16).Won, 0.2, 0.8);

    [Fact]
    public void ASensibleHandBeatsWhatAutomaticPlayMostlyLosesTo()
    {
        var (_, quest, party) = QuestCurve.Steps[^1];
        Assert.InRange(QuestCurve.Play(Rig, quest, party, 8, byHand: true).Won, 0.6, 1);
    }
}
