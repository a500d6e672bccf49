/*
 * Checks a timed move between two points, set up either by duration or by speed and advanced by
 * the seconds passed to Interp.
 */
using Tessary.Common;

namespace Vantrel.Tests.Framework;

public class InterpVector3Tests
{
    static readonly Vector3 start = new(1, 0, 0), target = new(9, 0, 0);

    [Theory]
    [InlineData(InterpVector3.InterpType.Linear, 3)]
    [InlineData(InterpVector3.InterpType.EaseOut, 4.5f)]
    [InlineData(InterpVector3.InterpType.EaseIn, 1.5f)]
    [InlineData(InterpVector3.InterpType.EaseInOut, 2.25f)]
    public void AQuarterOfTheWay(InterpVector3.InterpType type, float x)
    {
        var move = new InterpVector3();
        move.SetParameterBySec(target, start, 2, type);
        // A quarter of the 8 units is 2, so Linear gives 3. EaseInOut follows 3t² - 2t³ = 0.15625,
        // which gives 2.25.
        Assert.Equal(x, move.Interp(0.5f).X, 1e-5f);
        Assert.True(move.IsRunning);
        Assert.Equal(target, move.Interp(1.5f));
        Assert.False(move.IsRunning);
        // A finished move answers zero, not its target, so callers must look at IsRunning first.
        Assert.Equal(Vector3.Zero, move.Interp(1));
    }

    [Fact]
    public void VelocityIsPerFrame()
    {
        var move = new InterpVector3();
        move.SetParameterByVelocity(target, start, 0.1f, InterpVector3.InterpType.Linear);
        // 8 units at 0.1 per frame are 80 frames, or 8 / 6 seconds at 60 frames per second.
        Assert.Equal(8 / 6f, move.GetTime, 1e-5f);
        move.SetParameterByVelocity(target, start, 0, InterpVector3.InterpType.Linear);
        Assert.Equal(target, move.Interp(0));
    }
}
