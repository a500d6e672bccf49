/*
 * Checks Curve alone, without an engine: how keys with slopes are evaluated, and how curves are
 * parsed from text. A key is given as time, value, slope before it and slope after it.
 */
namespace Vantrel.Tests;

public class CurveTests
{
    [Fact]
    public void FollowsTheSlopesOfItsKeys()
    {
        var curve = new Curve(new CurveKey(1, 2, 0, 3), new CurveKey(3, 4, -1, 0));
        // Halfway: (yA + yB) / 2 + d × (mA − mB) / 8.
        Assert.Equal(3 + 2 * (3 + 1) / 8f, curve.Evaluate(2), 1e-5f);
        Assert.Equal((2, 4), (curve.Evaluate(-5), curve.Evaluate(9)));
    }

    [Fact]
    public void AnInfiniteSlopeHoldsUntilTheNextKey()
    {
        var curve = new Curve(new CurveKey(0, 0, 0, float.PositiveInfinity), new CurveKey(0.5f, 1), new CurveKey(1, 5));
        Assert.Equal(0, curve.Evaluate(0.499f));
        Assert.Equal(1, curve.Evaluate(0.5f));
    }

    /// <summary>
    /// "smooth" must not overshoot: between 10 and 10 it stays at 10, where a slope of 5 through
    /// the middle key would give about 10.6. An empty text is 0 at any time.
    /// </summary>
    [Theory]
    [InlineData("0:0 1:10", 0.25f, 2.5f)]
    [InlineData("flat 0:0 1:10", 0.5f, 5)]
    [InlineData("step 0:1 1:10", 0.99f, 1)]
    [InlineData("smooth 0:0 1:10 2:0", 1, 10)]
    [InlineData("smooth 0:0 1:10 2:10", 1.5f, 10)]
    [InlineData("", 3, 0)]
    public void IsWrittenAsText(string text, float time, float expected) =>
        Assert.Equal(expected, Curve.Parse(text).Evaluate(time), 1e-4f);

    [Theory]
    [InlineData("0:0 1")]
    [InlineData("1:0 0:1")]
    [InlineData("soft 0:0")]
    public void TextMistakesAreTold(string text) => Assert.Throws<FormatException>(() => Curve.Parse(text));
}
