/*
 * Moves a slider by value and by touch and compares value, knob place and callbacks. The track is
 * 400 wide for values from 0 to 10, so one step is 40.
 */
namespace Vantrel.Tests;

public class SliderTests : ScreenTest
{
    readonly UISlider slider;
    readonly UIProxyButton knob;
    readonly List<string> told = [];

    public SliderTests()
    {
        var track = Put<Image>("track", Canvas.Owner, width: 400);
        knob = Put<Image>("knob", track.Owner, width: 40, height: 40).Owner.Add<UIProxyButton>();
        knob.useDrag = true;
        slider = track.Owner.Add<UISlider>().Fill(
            ("fillArea", track.Owner.Rect), ("handle", knob), ("maxValue", 10f), ("wholeNumbers", true));
        slider.SetCallback((e, changed) => told.Add($"{e} {changed.FillAmount}"));
        Play.Step();
    }

    [Fact]
    public void TheKnobLeadsTheValue()
    {
        slider.FillAmount = 3.2f;
        // Whole numbers round up, 3.2 to 4, and the knob lies at 4 * 40 - 200 = -40 from the
        // middle.
        Assert.Equal((4, -40), (slider.FillAmount, knob.Owner.Rect.AnchoredPosition.X));
        // The way up of 200 doesn't count.
        Play.Drag(Middle - new System.Numerics.Vector2(40, 0), Middle + new System.Numerics.Vector2(0, 200));
        Assert.Equal(["Begin 4", "Drag 5", "End 5"], told);
    }

    [Fact]
    public void AnEmptyRangeHasNoKnob()
    {
        slider.MaxValue = 0;
        slider.ApplyValue();
        Assert.False(knob.Owner.Active);
    }
}
