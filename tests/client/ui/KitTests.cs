/*
 * Puts the sample widgets on the canvas and works them as a player would, by taps, drags and keys.
 * Show copies a template from the samples and gives it three frames to settle, after which a test
 * finds its parts by name or by the text they show. What counts is the state the widget reports
 * afterwards: clicks, chosen data, values or text.
 */
namespace Vantrel.Tests;

/// <summary>The widgets that screens are put together from, as they come out of the world's sources.</summary>
public class KitTests : ScreenTest
{
    public KitTests() => SampleWorld.Open();

    SceneObject Show(string template)
    {
        var shown = SampleWorld.Open("samples").Get<SceneObject>(template)!.Copy(Canvas.Transform);
        Play.Step(3);
        return shown;
    }

    [Fact]
    public void ButtonsAnswerUpToTheirEdges()
    {
        var button = Show("sample-buttons").FindBelow("main")!;
        var clicks = 0;
        button.Get<UIProxyButton>()!.SetClickCallback(() => clicks++);
        // The button's centre lies 300 above the middle. Half its size less gives the lower left
        // corner, and 2 units inwards puts the finger just inside it.
        var edge = Middle + new Vector2(0, 300) - new Vector2(button.Rect.Width,
            button.Rect.Height) / 2 + new Vector2(2);
        Play.Land(edge);
        Play.Step(20);
        Assert.InRange(button.Transform.LocalScale.X, 0.9f, 0.95f);
        // The button has shrunk under the finger by now, and letting go at the same spot must
        // still count as a click.
        Play.Lift(edge);
        Assert.Equal(1, clicks);
        Play.Step(30);
        Assert.Equal(1, button.Transform.LocalScale.X, 3);
    }

    [Fact]
    public void ListsScrollTheirRows()
    {
        var grid = Show("sample-list").GetBelow<UIItemGrid>()!;
        object? chosen = null;
        grid.TouchEvent = new TouchEventDelegator(null);
        grid.TouchEvent.Handler += (_, e) => chosen = e.item.UserData;
        Play.Tap("風の渡り廊下(1)");
        // The row's label has a number behind the name, but its data is the name alone.
        Assert.Equal("風の渡り廊下", chosen);
        Play.Drag(Middle, Middle + new Vector2(0, 400), 5);
        Play.Step(120);
        Assert.False(Play.Sees("風の渡り廊下(1)"));
        // The rows are reused while the list scrolls, so their number stays near what the view can
        // hold.
        Assert.InRange(grid.ScrollRect.Content!.ChildCount, 8, 12);
    }

    [Fact]
    public void ChoicesCanBeMade()
    {
        var screen = Show("sample-choices");
        Play.Tap("所持品だけ");
        Assert.True(screen.FindBelow("check")!.Get<UIProxyButton>()!.isOn);
        Play.Tap("新しい順");
        // A frame passes between opening the list and tapping an entry in it.
        Play.Step();
        Play.Tap("名前順");
        Assert.Equal(2, screen.FindBelow("choice")!.Get<DropDown>()!.Value);
        var slider = screen.FindBelow("slider")!;
        // The knob is dropped at the centre of its room, which is half of the range.
        Play.Drag(slider.FindBelow("room/knob")!, slider.FindBelow("room")!);
        Assert.Equal(0.5f, slider.Get<Slider>()!.Value, 2);
    }

    /// <summary>
    /// Whole emoji go together with their joiners and variation selectors, while plain signs such
    /// as ☺, ♥ and the digit 1 stay. The joiner mark inside the Persian word and the combining
    /// voiced mark behind か belong to the writing and must survive. Input made only of a joiner
    /// leaves an empty field.
    /// </summary>
    [Theory]
    [InlineData("ユイ👩🏽\u200d⚕\ufe0f🏃\u200d♂\ufe0f🇯🇵", "ユイ")]
    [InlineData("❤\ufe0f☺\ufe0f1\ufe0f\u20e3", "☺1")]
    [InlineData("葛\U000e0100ｶﾞ♥か\u3099", "葛ｶﾞ♥か\u3099")]
    [InlineData("می\u200cخواهم", "می\u200cخواهم")]
    [InlineData("\u200d", "")]
    public void FieldsTakeNeitherEmojiNorTheirRemains(string pasted, string kept)
    {
        var field = Show("sample-choices").FindBelow("field")!;
        Play.Tap(field);
        Clipboard.Write(pasted);
        Play.Press(Key.LeftControl, Key.V);
        Assert.Equal(kept, field.Get<InputField>()!.Text);
    }
}
