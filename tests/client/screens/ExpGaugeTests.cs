/*
 * Runs the experience gauge between two levels and checks the gain, the levels it reports and the
 * last text.
 */
using Tessary.UI.Unit;

namespace Vantrel.Tests;

public sealed class ExpGaugeTests : EngineTest
{
    /// <summary>
    /// The map gives what levels 1 to 3 need. From level 1 with 50 to level 3 with 30 the gain is
    /// 50 + 200 + 30 = 280, and 300 - 30 = 270 remain. Level 4 is the highest, so nothing remains
    /// there.
    /// </summary>
    [Theory]
    [InlineData(1, 20, 1, 70, 50, "1", "Next 30")]
    [InlineData(1, 0, 2, 0, 100, "1+ 2", "Next 200")]
    [InlineData(1, 50, 3, 30, 280, "1+ 2+ 3", "Next 270")]
    [InlineData(3, 290, 4, 0, 10, "3+ 4", "Next 0")]
    [InlineData(4, 0, 4, 0, 0, "4", "Next 0")]
    public void SmallStepsAndOneLongFrameEndAlike(
        int srcLv, int srcExp, int dstLv, int dstExp, int gain, string levels, string next)
    {
        // The long frame passes all levels in one step and must still report each of them.
        foreach (var frame in (float[])[0.016f, 60])
        {
            var gauge = new SceneObject("gauge", null, rect: true).Add<UIUnitDressExpAnimator>();
            var text = gauge.NextExpText = gauge.Owner.Add<Vantrel.UI.Label>();
            var told = new List<string>();
            var gained = gauge.Setup(new()
            {
                srcLv = srcLv, srcExp = srcExp, dstLv = dstLv, dstExp = dstExp, maxLv = 4, expMap = [100, 200, 300],
            }, (segment, _) => told.Add($"{segment.level}{(segment.hasLevelUp ? "+" : "")}"));
            Assert.Equal(gain, gained);
            gauge.StartAnimation();
            while (gauge.IsBusy) gauge.Advance(frame);
            Assert.Equal((levels, next), (string.Join(' ', told), text.Text));
        }
    }
}
