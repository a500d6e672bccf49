/*
 * Runs the easing curves through one shared theory, which takes a start, an end and a share of the
 * way. Two inner samples pin down the shape of a curve, and further calls check equal ends and the
 * values at 0 and 1. The range 1024 is 4 to the power of 5, so the polynomial samples come out
 * whole: InQuint at a quarter is 1024 / 1024 = 1.
 */
using Ovrane;

namespace Vantrel.Tests.Framework;

public class EasingTests
{
    /// <summary>Values at a quarter and at three quarters of the way from 0 to 1024, worked out by hand.</summary>
    public static TheoryData<Easing.CurveFunction, float, float> Curves => new()
    {
        { Easing.InQuad, 64, 576 },
        { Easing.OutQuad, 448, 960 },
        { Easing.InOutQuad, 128, 896 },
        { Easing.InCubic, 16, 432 },
        { Easing.OutCubic, 592, 1008 },
        { Easing.InOutCubic, 64, 960 },
        { Easing.InQuart, 4, 324 },
        { Easing.OutQuart, 700, 1020 },
        { Easing.InOutQuart, 32, 992 },
        { Easing.InQuint, 1, 243 },
        { Easing.OutQuint, 781, 1023 },
        { Easing.InOutQuint, 16, 1008 },
        { Easing.InSine, 77.9473f, 632.1334f },
        { Easing.OutSine, 391.8678f, 946.0527f },
        { Easing.InOutSine, 149.9613f, 874.0387f },
        { Easing.InExpo, 5.656854f, 181.01934f },
        { Easing.OutExpo, 842.98066f, 1018.34315f },
        { Easing.InOutExpo, 16, 1008 },
        { Easing.InCirc, 32.5134f, 346.6876f },
        { Easing.OutCirc, 677.3124f, 991.4866f },
        { Easing.InOutCirc, 68.5950f, 955.4050f },
    };

    /// <summary>
    /// Delegates cannot be serialized as test data, so the rows are read when the test runs, not at
    /// discovery.
    /// </summary>
    [Theory]
    [MemberData(nameof(Curves), DisableDiscoveryEnumeration = true)]
    public void Curve(Easing.CurveFunction curve, float quarter, float threeQuarters)
    {
        Assert.Equal(quarter, curve(0, 1024, 0.25f), 0.01f);
        Assert.Equal(threeQuarters, curve(0, 1024, 0.75f), 0.01f);
        Assert.Equal(7, curve(7, 7, 0.3f));
        // The ends may be missed slightly: an exponential curve starts at 2^-10 of the way, here
        // about -0.998.
        Assert.InRange(curve(-1, 1, 0), -1f, -0.99f);
        Assert.InRange(curve(-1, 1, 1), 0.99f, 1f);
    }
}
