/*
 * Checks how FlipButton counts clicks, switches and changes its look, and how UIDragEventDelegator
 * hands drags to a scroll view. The constructor builds a template that isn't live, with one
 * animation for each entry of names, and copies it onto the canvas. The place of a name in that
 * array sets the scale of its animation, and Look turns the scale back into the name.
 */
namespace Vantrel.Tests;

public class FlipButtonTests : ScreenTest
{
    /// <summary>Each animation leaves a size of its own.</summary>
    static readonly string[] names = ["Normal", "Highlight", "Selected", "Disabled", "Click"];

    readonly FlipButton button;
    int clicks;

    public FlipButtonTests()
    {
        var template = new SceneObject("button", live: false, rect: true);
        template.Add<Image>();
        template.Add<UISelectableAnimation>()
            .Fill(("presets", names.Index().Select(pair => new UISelectableAnimation.Anime
        {
            name = pair.Item,
            targets = [new()
            {
                // Aimed at the template itself, so copying has to redirect it to the copy, whose
                // scale Look reads.
                target = template, animScale = new() { enable = true, scale = new Vector3(1 + pair.Index / 10f) },
            }],
        }).ToArray()));
        template.Add<FlipButton>();
        button = template.Copy(Canvas.Transform).Get<FlipButton>()!;
        UIButtonBase.AddButtonCallback(button, () => clicks++);
        Play.Step(2);
    }

    /// <summary>
    /// A scale of 1.3 gives 3 and so "Disabled"; rounding takes up the error of the floats.
    /// </summary>
    string Look => names[(int)MathF.Round((button.Transform.LocalScale.X - 1) * 10)];

    [Fact]
    public void AClickCountsOnceInAMoment()
    {
        // With the game's time stopped, looks and clicks must still work.
        Time.Scale = 0;
        var at = Middle;
        Play.Land(at);
        Assert.Equal("Highlight", Look);
        Play.Lift(at);
        // This tap follows the first click too closely and isn't counted; after 14 more steps a
        // tap counts again.
        Play.Tap(button.Owner);
        Play.Step(2);
        Assert.Equal((1, "Normal"), (clicks, Look));
        Play.Step(12);
        Play.Tap(button.Owner);
        Assert.Equal(2, clicks);
        Play.Land(Vector2.One);
        // While another finger rests elsewhere on the screen, a second one can't click the button.
        Play.Tap(Middle, finger: 1);
        Play.Lift(Vector2.One);
        Assert.Equal(2, clicks);
    }

    [Fact]
    public void ASwitchKeepsItsLook()
    {
        button.Fill(("toggle", true));
        Play.Tap(button.Owner);
        Play.Step(2);
        Assert.Equal((true, "Selected"), (button.isOn, Look));
        button.selectable = false;
        Play.Step();
        Assert.Equal("Disabled", Look);
        // Waits out the pause between clicks, so that the next tap is refused only because the
        // button can't be selected.
        Play.Step(12);
        Play.Tap(button.Owner);
        Assert.Equal((true, 1), (button.isOn, clicks));
    }

    [Fact]
    public void DragsGoToAnotherScrollView()
    {
        var list = Put<ScrollView>("list", Canvas.Owner, 300);
        list.Content = Put<CanvasGroup>("content", list.Owner, 0, 0, 100, 300).Owner.Rect;
        var relay = Put<Image>("handle", Canvas.Owner, -200).Owner.Add<UIDragEventDelegator>();
        AuthoredMembers.Find(typeof(UIDragEventDelegator), "target")!.Set(relay, list);
        Play.Step();
        // The handle lies 200 left of the middle, well away from the list, so the content can only
        // move through the relay.
        var at = Middle - new Vector2(200, 0);
        Play.Drag(at, at + new Vector2(0, 40), 10);
        Assert.NotEqual(Vector2.Zero, list.Content.AnchoredPosition);
    }
}
