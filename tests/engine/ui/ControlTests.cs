/*
 * Drives buttons, toggles and sliders with a simulated finger and checks their state, look and
 * events. Listeners write to heard, and a test compares that list with what should have been told,
 * in order. The last test works without a finger: it invokes an event on a copied object, to see
 * which target the binding reaches.
 */
namespace Vantrel.Tests;

public class ControlTests : PressTest
{
    static readonly Color gray = new(0.5f, 0.5f, 0.5f);
    /// <summary>
    /// Starts empty in each test, since xUnit creates a new instance of the class for every one.
    /// </summary>
    readonly List<object> heard = [];

    [Fact]
    public void ButtonsShowTheirStateAndFireOnRelease()
    {
        var button = PutImage<Button>("button", Canvas);
        var face = button.Owner.Get<Image>()!;
        button.Target = face;
        face.Color = Color.Red;
        button.Clicked.Add(() => heard.Add(button.State));
        Player.Land(Middle);
        // The look's tint is multiplied with the colour the face was given, not put in its place,
        // so red stays the base.
        Assert.Equal((ControlState.Pressed, Color.Red * button.PressedLook.Tint), (button.State, face.Color));
        Player.Move(Middle, Vector2.Zero, 1);
        // A held button that the finger has left is highlighted, no longer pressed. Coming back
        // before the lift still makes a click.
        Assert.Equal(ControlState.Highlighted, button.State);
        Player.Move(Vector2.Zero, Middle, 1);
        Player.Lift(Middle);
        Assert.Equal((ControlState.Normal, Color.Red), (button.State, face.Color));
        Assert.Equal([ControlState.Highlighted], heard);

        button.Interactable = false;
        Assert.Equal(Color.Red * gray, face.Color);
        // A colour set while the button is disabled becomes the new base, so enabling it shows
        // plain white and doesn't bring the red back.
        face.Color = Color.White;
        button.Interactable = true;
        Assert.Equal(Color.White, face.Color);
    }

    [Fact]
    public void GroupsAndOtherFingersKeepControlsStill()
    {
        var outer = Put<CanvasGroup>("outer", Canvas);
        var inner = Put<CanvasGroup>("inner", outer);
        var button = PutImage<Button>("button", inner);
        button.Clicked.Add(() => heard.Add("click"));
        outer.Interactable = false;
        Assert.Equal(ControlState.Disabled, button.State);
        Player.Tap(Middle);
        Assert.Empty(heard);
        // The inner group stops asking the outer one, which is still not interactable, and the
        // button works again.
        inner.IgnoreParentGroups = true;
        Assert.Equal(ControlState.Normal, button.State);
        // The first finger holds an empty corner. While it is down, the tap of finger 1 does
        // nothing.
        Player.Land(Vector2.One);
        Player.Tap(Middle, finger: 1);
        Player.Lift(Vector2.One);
        Assert.Empty(heard);
        Player.Tap(Middle);
        Assert.Single(heard);
    }

    [Fact]
    public void TogglesTellRealChangesOnly()
    {
        var toggle = PutImage<Toggle>("toggle", Canvas);
        toggle.Mark = Put<Image>("mark", toggle);
        toggle.ValueChanged.Add(value => heard.Add(value));
        Player.Tap(Middle);
        Assert.True(toggle.Mark.Enabled);
        // The tap has already switched it on, so this changes nothing and isn't told.
        toggle.IsOn = true;
        toggle.IsOn = false;
        Assert.False(toggle.Mark.Enabled);
        Assert.Equal([true, false], heard);
    }

    [Theory]
    [InlineData(BarDirection.LeftToRight, 0.7f)]
    [InlineData(BarDirection.RightToLeft, 0.3f)]
    public void SlidersFollowTheFingerInWholeSteps(BarDirection direction, float share)
    {
        var slider = PutImage<Slider>("slider", Canvas, 0, 0, 500, 40);
        var track = Put<Image>("track", slider, 0, 0, 400, 10);
        slider.Handle = Put<Image>("handle", track, 0, 0, 40, 40).Owner.Rect;
        slider.Fill = Put<Image>("fill", track, 0, 0, 0, 10).Owner.Rect;
        slider.Direction = direction;
        slider.WholeNumbers = true;
        slider.Min = 1;
        slider.Max = 11;
        slider.Value = 6;
        slider.ValueChanged.Add(value => heard.Add(value));
        // Six is halfway between 1 and 11, so the handle sits in the middle and the fill takes
        // half of the track's 400 units.
        Assert.Equal(0, slider.Handle.LocalPosition.X, 0.01);
        Assert.Equal(200, slider.Fill.Width, 0.01);

        // Held off its middle, the handle doesn't jump.
        Player.Drag(Middle + new Vector2(15, 0), Middle + new Vector2(95, 0), 8);
        // Ten steps on 400 units make 40 a step, so 80 to the right are two steps: 6 becomes 8
        // from left to right, or 4 the other way. Each step is told once.
        Assert.Equal(1 + share * 10, slider.Value);
        Assert.Equal(2, heard.Count);
        // One unit inside the track's left end and away from the handle, so the value jumps there.
        Player.Tap(Middle + new Vector2(-300 + 101, 0));
        Assert.Equal(direction == BarDirection.LeftToRight ? 1 : 11, slider.Value);
        // Lowering the maximum pulls the value along: 11 becomes 3, and 1 stays.
        slider.Max = 3;
        Assert.Equal(direction == BarDirection.LeftToRight ? 1 : 3, slider.Value);
    }

    [Fact]
    public void ContentTiesEventsToMethods()
    {
        var template = new SceneObject("panel", rect: true, live: false);
        var skills = template.Add<Skills>();
        var button = new SceneObject("button", template, rect: true, live: false).Add<Button>();
        // The binding names its method as text and carries the argument as text too; "3" arrives
        // as the number 3.
        button.Clicked.Bindings.Add(new EventBinding { Target = template, Method = "Use", Argument = "3" });
        button.Clicked.Add(() => heard.Add("listeners aren't copied"));
        var copy = template.Copy();
        copy.GetBelow<Button>()!.Clicked.Invoke();
        // The copied binding points to the copy of its target, so the template's own Skills stays
        // untouched.
        Assert.Equal(3, copy.Get<Skills>()!.Used);
        Assert.Equal(0, skills.Used);
        Assert.Empty(heard);
    }

    sealed class Skills : Component
    {
        public int Used;
        void Use(int index) => Used = index;
    }
}
