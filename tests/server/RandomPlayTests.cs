/*
 * Runs a thousand random moves for each seed; any fault returned becomes the failure message.
 */
namespace Vantrel.Tests;

public sealed class RandomPlayTests
{
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    public void TheGameSurvivesARandomHandOnABadLine(int seed)
    {
        if (RandomPlay.Run(SampleWorld.Folder, seed, moves: 1000) is { } fault) Assert.Fail(fault);
    }
}
