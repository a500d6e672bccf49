/*
 * Plays small series of battles through QuestCurve and holds the share won, and in one test the
 * length, within wide bounds. With so few battles the share moves in coarse steps, so the bounds
 * are best read as numbers of wins.
 */
namespace Vantrel.Tests;

/// <summary>A few battles catch a table that is far off; the benchmark "curve" has the rates.</summary>
public sealed class QuestCurveTests : BattleTest
{
    [Theory]
    [InlineData(0, 2, 0.5, 1.0)]
    [InlineData(1, 12, 0.65, 1.0)]
    [InlineData(2, 12, 0.3, 0.85)]
    public void ANewcomerGetsPastTheThirdQuestAndOftenPastTheFourth(int step, int battles, double least, double most)
    {
        var (_, quest, party) = QuestCurve.Newcomers[step];
        // For 12 battles, 0.65 asks for at least 8 wins, and 0.3 to 0.85 allows 4 to 10.
        Assert.InRange(QuestCurve.Play(Rig, quest, party, battles).Won, least, most);
    }

    [Theory]
    [InlineData(0, 2, 1.0)]
    [InlineData(1, 2, 0.5)]
    [InlineData(2, 4, 0.5)]
    [InlineData(3, 4, 0.25)]
    public void WhoUsesWhatTheQuestsBringWinsMostInOneToThreeMinutes(int step, int battles, double least)
    {
        var (won, seconds) = QuestCurve.Play(Rig, QuestCurve.Steps[step].Quest, QuestCurve.Steps[step].Party, battles);
        Assert.InRange(won, least, 1);
        Assert.InRange(seconds, 60, 180);
    }

    [Fact]
    public void EqualsInTheArenaWinAboutAsOftenAsTheyLose() =>
        Assert.InRange(QuestCurve.PlayArena(Rig, 16).Won, 0.2, 0.8);

    [Fact]
    public void ASensibleHandMostlyGetsANewcomerPastTheLastQuest()
    {
        var (_, quest, party) = QuestCurve.Newcomers[^1];
        // At least 5 of 8, with byHand set.
        Assert.InRange(QuestCurve.Play(Rig, quest, party, 8, byHand: true).Won, 0.6, 1);
    }
}
